/*
 * Measures how fast the built app starts and answers key presses in a slowed browser, and prints a
 * table for each page. The demo serves both builds, and measure opens a new browser for each
 * pairing of page and build. There watchPresses runs before the app and collects times in a global
 * of the page, which readNotes fetches afterwards. The builds have to stand in dist beforehand.
 */
import { type CDPSession, chromium, type Page } from 'playwright-core';
import { startDemo } from '../demo/server.ts';
import { findChromium } from './prepare.mjs';

/** The main thread of a cheap television, in times slower than this machine. */
const SLOWDOWN = 6;
const PRESSES = 40;
/**
 * Milliseconds after each press, so that one answer is normally over before the next key. Forty
 * presses take at least 10 seconds.
 */
const PAUSE = 250;

/** Notes when each press was, and when the first frame with focus elsewhere was ready. */
function watchPresses() {
  const times: number[] = [];
  // 0 means that no press is waiting for its answer.
  let pressedAt = 0;
  let last: Element | null = null;
  const notes = { startedAt: 0, times };
  Object.assign(window, { bench: notes });
  // Before the app hears of it: it moves the focus at once.
  window.addEventListener(
    'keydown',
    (event) => {
      // The event's time runs on the same clock as performance.now, so the two can be subtracted.
      // Time the event spent waiting for a busy thread is included.
      pressedAt = event.timeStamp;
    },
    true,
  );
  new MutationObserver(() => {
    const focused = document.querySelector('[data-focused="true"]');
    if (!focused || focused === last) return;
    last = focused;
    const from = pressedAt;
    // Cleared at once, so that a focus that moves twice after one press is timed once.
    pressedAt = 0;
    // The callback runs just before the frame is drawn; the timeout within it comes after that
    // work, so the cost of the frame counts too.
    requestAnimationFrame(() =>
      setTimeout(() => {
        notes.startedAt ||= performance.now();
        // The first focus comes without a press: it sets the start and adds no time.
        if (from) times.push(performance.now() - from);
      }),
    );
  }).observe(document, { subtree: true, childList: true, attributeFilter: ['data-focused'] });
}

const readNotes = (page: Page) =>
  page.evaluate(() => (window as unknown as { bench: ReturnType<typeof noNotes> }).bench);
const noNotes = () => ({ startedAt: 0, times: [] as number[] });

/**
 * Sorts a copy and takes the place rounded down: of 40 times, 0.5 gives index 19 and 0.95 index
 * 37. An empty list gives NaN.
 */
const at = (times: number[], part: number) =>
  [...times].sort((one, other) => one - other)[Math.floor(part * (times.length - 1))] ?? Number.NaN;

/**
 * Has to be called before the page is opened. The type of a request is known with its response and
 * its size only at the end, so the two are joined by the id.
 */
async function countScripts(session: CDPSession) {
  const scripts = new Set<string>();
  let bytes = 0;
  await session.send('Network.enable');
  session.on('Network.responseReceived', ({ requestId, type }) => {
    if (type === 'Script') scripts.add(requestId);
  });
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength;
  });
  return () => bytes;
}

type Press = (key: string) => Promise<void>;

/** Where the presses are measured, and the way there from the heroes of Home. */
const PAGES = {
  Home: async (press: Press) => {
    for (const key of ['ArrowDown', 'ArrowDown']) await press(key);
  },
  Guide: async (press: Press, page: Page) => {
    await press('ArrowLeft');
    while (!(await page.$('[data-focused="true"][data-focus-key="SIDE_NAV_BAR-EPG-GUIDE"]'))) {
      await press('ArrowDown');
    }
    await press('Enter');
    await page.waitForSelector('[data-focused="true"][data-focus-key^="EPG_CHANNEL_PROGRAMME"]');
    await page.waitForTimeout(2000);
  },
};

async function measure(url: string, goThere: (press: Press, page: Page) => Promise<void>) {
  const browser = await chromium.launch({
    executablePath: findChromium(),
    // Here it would be played by the processor, at the cost of every frame.
    args: ['--disable-gpu'],
  });
  const page = await browser.newPage({ viewport: { width: 1920, height: 1080 } });
  const session = await page.context().newCDPSession(page);
  const getBytes = await countScripts(session);
  await page.addInitScript(watchPresses);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.goto(url);
  await page.waitForFunction(
    () => (window as unknown as { bench: { startedAt: number } }).bench.startedAt > 0,
  );
  const { startedAt } = await readNotes(page);
  // Read before any key is pressed, so scripts that a page loads later are left out.
  const bytes = getBytes();

  const press = async (key: string) => {
    await page.keyboard.press(key);
    await page.waitForTimeout(PAUSE);
  };
  await page.waitForTimeout(2000);
  await goThere(press, page);
  // Presses on the way to the page are timed as well; this many are cut off below.
  const before = (await readNotes(page)).times.length;
  const [there, back] =
    goThere === PAGES.Guide ? ['ArrowDown', 'ArrowUp'] : ['ArrowRight', 'ArrowLeft'];
  // Five steps there and five back, so every ten presses end where they began and the focus does
  // not run into the end of a row.
  for (let count = 0; count < PRESSES; count += 1) await press(count % 10 < 5 ? there : back);
  const times = (await readNotes(page)).times.slice(before);
  await browser.close();
  return {
    'start (ms)': Math.round(startedAt),
    'press, median (ms)': Math.round(at(times, 0.5)),
    'press, 95 % (ms)': Math.round(at(times, 0.95)),
    'presses that moved': `${times.length} of ${PRESSES}`,
    'scripts at the start (kB)': Math.round(bytes / 1000),
  };
}

const demo = await startDemo({ port: 0, dist: 'dist' });
for (const [name, goThere] of Object.entries(PAGES)) {
  console.log(`\n${name} with the processor slowed ${SLOWDOWN} times:`);
  console.table({
    'Android TV': await measure(demo.url, goThere),
    web: await measure(`${demo.url.replace(/\/$/, '')}/web/`, goThere),
  });
}
await demo.close();
process.exit(0);
