/*
 * Opens the programme guide from the sidebar and walks through it with the arrow keys, in time and
 * from channel to channel, and plays what it finds. `openGuide` is the common start; it leaves
 * focus on a programme of the first channel. Many steps are polls that press a key themselves
 * until the wanted focus is reached, as the number of presses depends on the programmes. Changed
 * labels on the time bar serve as the sign that the guide has moved. The last test starts from a
 * row of Home instead.
 */
import { expect, test } from 'vitest';
import { now } from './clock.ts';
import { openTelevision, type Television, WEB_STORAGE_PREFIX } from './harness.ts';
import { chooseTab, goToRow } from './home.ts';
import { leavePicture } from './picture';

/**
 * In milliseconds: 2 × 60 × 60 × 1000.
 */
const TWO_HOURS = 7_200_000;
/**
 * Leaves the end of the key open, as it differs from programme to programme.
 */
const FIRST_CHANNEL = /^EPG_CHANNEL_PROGRAMME-GALL-10001\.201-/;

/**
 * `menuSide` is the arrow that leads to the sidebar: left, or right when the layout is mirrored.
 */
async function openGuide(tv: Television, menuSide: string) {
  await tv.hasFocus(/HERO/);
  // Looks before it presses, so that a poll that comes round again doesn't press on once the
  // sidebar has focus.
  const isInMenu = async () => {
    if (!(await tv.focused())?.startsWith('SIDE_NAV_BAR')) await tv.press(menuSide);
    return tv.focused();
  };
  await expect.poll(isInMenu).toMatch(/^SIDE_NAV_BAR/);
  // Its title follows in the viewer's language.
  await chooseTab(tv, /^SIDE_NAV_BAR-EPG-/);
  await tv.hasFocus(FIRST_CHANNEL);
}

/** How far each programme's start is from the nearest quarter of an hour of the time bar, in pixels. */
const getOffsets = ({ page }: Television, isRTL: boolean) =>
  page.evaluate((isRTL) => {
    // Where the layout is mirrored, time runs to the left. The negated right edge makes later
    // starts greater in both directions: edges at 1700 and 1300 become -1700 and -1300, still 400
    // apart and rising.
    const startOf = (element: Element) => {
      const { left, right } = element.getBoundingClientRect();
      return isRTL ? -right : left;
    };
    const slots = [...document.querySelectorAll('[data-testid="epg-time"]')].map(startOf);
    const [first = 0, second = 0] = slots;
    // Labels stand half an hour apart, so half their distance is a quarter. The four labels
    // expected below thus span two hours.
    const quarter = (second - first) / 2;
    return [...document.querySelectorAll('[data-testid^="programme-item-"]')].map((cell) => {
      // With a quarter of 200 pixels, a cell 603 pixels from the first label is at 3.015 quarters.
      // It is 0.015 away from 3, which gives 3 pixels.
      const place = (startOf(cell) - first) / quarter;
      return Math.abs(place - Math.round(place)) * quarter;
    });
  }, isRTL);

test.each([
  { build: 'androidtv', isRTL: false },
  { build: 'web', isRTL: true },
] as const)(
  'the guide shows what is on, moves by two hours and plays ($build, right to left: $isRTL)',
  async ({ build, isRTL }) => {
    // Opens a page other than the app first: storage belongs to the origin, so language and
    // direction can be set before the app loads.
    const tv = await openTelevision({ build, page: '/device.html', tenant: 'languages' });
    const prefix = build === 'web' ? WEB_STORAGE_PREFIX : '';
    await tv.page.evaluate(
      ([key, locale, direction]) => {
        // The locale's key carries the web build's prefix, while the direction's key is the same
        // in both builds.
        localStorage.setItem(key as string, locale as string);
        localStorage.setItem('device:layoutDirection', direction as string);
      },
      [`${prefix}SELECTED_LOCALE`, isRTL ? 'ar_AE' : 'en_US', JSON.stringify({ forced: isRTL })],
    );
    await tv.page.goto(tv.url + (build === 'web' ? '/web/' : '/'));
    const [back, forward] = isRTL ? ['ArrowRight', 'ArrowLeft'] : ['ArrowLeft', 'ArrowRight'];
    await openGuide(tv, back as string);
    const onAir = (await tv.focused()) ?? '';

    const hours = tv.page.getByTestId('epg-time');
    expect(await hours.count()).toBe(4);
    const offsets = await getOffsets(tv, isRTL);
    // Guards the next check: the maximum of an empty list is -Infinity, which would pass as well.
    expect(offsets.length).toBeGreaterThan(5);
    // A programme leaves a pixel free on each side.
    expect(Math.max(...offsets)).toBeLessThan(1.5);

    // How many programmes lie before the edge is not fixed, so each poll goes one further until
    // the boundary has focus.
    const atEdge = async () => {
      if (!(await tv.focused())?.includes('BOUNDARY')) await tv.press(forward as string);
      return tv.focused();
    };
    await expect.poll(atEdge).toBe('EPG_CHANNEL_RIGHT_BOUNDARY-GALL-10001.201');

    const before = await hours.allTextContents();
    await tv.press('Enter');
    // The labels must have changed before anything else is read, or the old span would be checked.
    await expect.poll(() => hours.allTextContents()).not.toEqual(before);
    await expect.poll(() => tv.requests('/epg/content/programmes')).toHaveLength(1);
    const [request] = await tv.requests('/epg/content/programmes');
    const [from, to] = [request?.query.from, request?.query.to].map((time) =>
      Date.parse(`${time}`),
    );
    // A `from` or `to` that is missing parses to NaN, which fails this comparison. `from` must
    // also lie after the present: what is already known is not asked for again.
    expect((to as number) - (from as number)).toBeGreaterThanOrEqual(TWO_HOURS);
    expect(from).toBeGreaterThan(now());
    await tv.hasFocus('EPG_CHANNEL_RIGHT_BOUNDARY-GALL-10001.201');

    // What comes later can't be played yet.
    await tv.press(back as string);
    await tv.hasFocus(FIRST_CHANNEL);
    await tv.press('Enter');

    // Over the time controls, whose middle one leads back to the present.
    await tv.press('ArrowUp');
    // That the arrow still reaches the time controls shows that Enter opened no player over the
    // guide.
    await tv.hasFocus(/^EPG_TIME_SELECTOR/);
    while (!(await tv.focused())?.endsWith('epgToday')) await tv.press(back as string);
    await tv.press('Enter');
    await expect.poll(() => hours.allTextContents()).toEqual(before);
    await tv.press('ArrowDown');
    // Coming down may lead to a programme later than the one on air. This steps back to it, so
    // focus must not land before it.
    const atPresent = async () => {
      if ((await tv.focused()) !== onAir) await tv.press(back as string);
      return tv.focused();
    };
    await expect.poll(atPresent).toBe(onAir);
    // Nothing has asked for this event so far, so the request that follows comes from the next
    // press.
    expect(await tv.requests('/event/2001')).toEqual([]);
    await tv.press('Enter');
    await expect.poll(() => tv.requests('/event/2001')).not.toEqual([]);
    await tv.page.locator('video').first().waitFor();
    expect(tv.errors).toEqual([]);
  },
);

test.each(['androidtv', 'web'] as const)(
  'what has been on plays from its beginning, where the tenant keeps it (%s)',
  async (build) => {
    const tv = await openTelevision({ build, tenant: 'catch-up' });
    await openGuide(tv, 'ArrowLeft');
    const onAir = await tv.focused();
    await tv.press('ArrowLeft');
    await tv.hasFocus(/^EPG_CHANNEL_LEFT_BOUNDARY/);
    // A locator looks anew each time it is used, so `getFirst` gives the first programme as the
    // guide stands at that moment, also after it has moved.
    const first = tv.page.locator('[data-focus-key^="EPG_CHANNEL_PROGRAMME-GALL-10001.201-"]');
    const getFirst = () => first.first().getAttribute('data-focus-key');
    const hours = tv.page.getByTestId('epg-time');
    // A long programme goes back further than the next two hours.
    while ((await getFirst()) === onAir) {
      const before = await hours.allTextContents();
      await tv.press('Enter');
      // Without this wait the loop could read the old programmes again and go back a step too far.
      await expect.poll(() => hours.allTextContents()).not.toEqual(before);
      await tv.hasFocus(/^EPG_CHANNEL_LEFT_BOUNDARY/);
    }
    await tv.press('ArrowRight');
    // Until its programmes have come, there is one without a number.
    await tv.hasFocus(/201-\d{7}-/);
    expect(await tv.focused()).toBe(await getFirst());
    const programme = await tv.focused();
    await tv.press('Enter');
    const video = tv.page.locator('video').first();
    // Seconds between the playing position and the end of what can be sought. It is 0 until the
    // video has data to go on with: `seekable.end(0)` throws while there is no range, and a poll
    // for a large delay can't pass early.
    const getDelay = () =>
      video.evaluate((one: HTMLVideoElement) =>
        one.readyState > 2 ? one.seekable.end(0) - one.currentTime : 0,
      );
    await expect.poll(getDelay, { timeout: 30_000 }).toBeGreaterThan(1000);
    await tv.hasFocus(/^PLAYER_/);
    // It ends where it ended.
    expect(await tv.page.locator('[data-focus-key="PLAYER_GO_LIVE"]').count()).toBe(0);
    // Two presses within a second count as one.
    const getPlace = () => video.evaluate((one: HTMLVideoElement) => one.currentTime);
    const begunAt = await getPlace();
    // Playing on for more than a second sets the coming Back apart from the Enter that started the
    // video.
    await expect.poll(getPlace).toBeGreaterThan(begunAt + 1);
    await leavePicture(tv);
    await tv.hasFocus(programme ?? '');

    // A break of the app leaves the viewer where they were.
    await tv.press('Enter');
    await expect.poll(getDelay, { timeout: 30_000 }).toBeGreaterThan(1000);
    // Moves 600 seconds on from the beginning. Starting over after the break would then be off by
    // about 600, well beyond the 300 allowed below.
    await video.evaluate((one: HTMLVideoElement) => {
      one.currentTime += 600;
      // The player knows of the new place once the picture goes on from there.
      return new Promise((resolve) => {
        const listenOnce = { once: true };
        one.addEventListener(
          'seeked',
          () => one.addEventListener('timeupdate', resolve, listenOnce),
          listenOnce,
        );
      }).then(() => undefined);
    });
    // Set by the poll itself; the wait for more than 0 keeps the value of a video that isn't ready
    // from being taken.
    let delay = 0;
    await expect.poll(async () => (delay = await getDelay())).toBeGreaterThan(0);
    await tv.page.evaluate(`__device.appState.set('background')`);
    await expect.poll(() => video.count()).toBe(0);
    await tv.page.evaluate(`__device.appState.set('active')`);
    // While the new video loads, its delay counts as 0 and the change equals `delay`. That is
    // about 400 or more here, 1000 less the 600 skipped, so the poll goes on waiting.
    const getChange = async () => Math.abs((await getDelay()) - delay);
    await expect.poll(getChange, { timeout: 30_000 }).toBeLessThan(300);
    expect(tv.errors).toEqual([]);
  },
);

test('more channels follow the last one, and the time bar stays in sight', async () => {
  const tv = await openTelevision();
  await openGuide(tv, 'ArrowLeft');
  while (!(await tv.focused())?.startsWith('EPG_LOAD_MORE')) await tv.press('ArrowDown');
  await tv.press('Enter');
  await tv.hasFocus(/^EPG_CHANNEL_PROGRAMME-GALL-10001\.208-/);
  // Each poll presses once more, so the waiting itself leads from channel 208 to 213.
  const goOn = async () => {
    await tv.press('ArrowDown');
    return tv.focused();
  };
  await expect.poll(goOn).toMatch(/10001\.213/);
  const hour = tv.page.getByTestId('epg-time').first();
  await expect.poll(async () => (await hour.boundingBox())?.y).toBeLessThan(200);
  // Together with the check before, this holds the first label between 54 and 200 pixels from the
  // top, although the list has scrolled.
  expect((await hour.boundingBox())?.y).toBeGreaterThan(54);

  // The first channels are drawn anew on the way up, and leave the focus where it is.
  for (let channel = 212; channel > 201; channel -= 1) {
    await tv.press('ArrowUp');
    // Waits after each press, from 212 up to 202, so that a jump of focus shows at the channel
    // where it happens.
    await tv.hasFocus(new RegExp(`10001\\.${channel}-`));
  }
});

test('a channel of the row of what is on now plays, however often it is pressed', async () => {
  const tv = await openTelevision();
  await tv.hasFocus(/HERO/);
  const card = await goToRow(tv, 'NOWN');
  await tv.press('Enter', 'Enter');
  await tv.page.locator('video').first().waitFor();
  // Two quick presses must still end away from the card, with the video there.
  await expect.poll(() => tv.focused()).not.toBe(card);
});
