/*
 * Starts an old Chromium and steers it over its debugging protocol. The browser is unpacked,
 * spawned with a profile folder of its own, and prints its address; that leads to its page and to
 * a socket over which numbered orders go out and answers and events come back. Navigation, keys,
 * scripts and screenshots are all built on that one order function, while errors thrown in the
 * page gather in a shared list. Whoever opens a browser must call close, which ends the process
 * and removes the folder.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { createReadStream, createWriteStream, existsSync, mkdtempSync, renameSync } from 'node:fs';
import { chmod, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { setTimeout as sleep } from 'node:timers/promises';
import { createBrotliDecompress } from 'node:zlib';
import WebSocket from 'ws';

/** A browser of 2018, as televisions of the years after have it. Today's Playwright can't steer it. */

const FLAGS = [
  '--headless',
  '--no-sandbox',
  '--single-process',
  '--no-zygote',
  '--disable-gpu',
  '--hide-scrollbars',
  '--lang=en-US',
  '--autoplay-policy=no-user-gesture-required',
  '--remote-debugging-port=0',
];

/** What a remote's keys are called in the page. */
const KEYS: Record<string, number> = {
  ArrowLeft: 37,
  ArrowUp: 38,
  ArrowRight: 39,
  ArrowDown: 40,
  Enter: 13,
  Escape: 27,
  MediaPlay: 415,
  MediaFastForward: 417,
};

/** Unpacked once, beside its package. */
async function unpackBrowser() {
  const home = dirname(createRequire(import.meta.url).resolve('chrome-aws-lambda/package.json'));
  const browser = join(home, 'chromium');
  if (existsSync(browser)) return browser;
  // Written under a name of this process and renamed when complete, so that another process that
  // unpacks at the same time never finds half a browser.
  const part = `${browser}.${process.pid}`;
  const packed = createReadStream(join(home, 'bin/chromium.br'));
  await pipeline(packed, createBrotliDecompress(), createWriteStream(part));
  await chmod(part, 0o755);
  renameSync(part, browser);
  return browser;
}

/** The address on which the browser takes orders, which it prints when it is up. */
const getAddress = (browser: ChildProcess) =>
  new Promise<string>((resolve, reject) => {
    let output = '';
    // The text may come in pieces, so it is gathered and searched again with each one; it also
    // serves the error message if the browser exits early.
    browser.stderr?.on('data', (text) => {
      output += text;
      const [, address] = /DevTools listening on (ws:\S+)/.exec(output) ?? [];
      if (address) resolve(address);
    });
    browser.on('error', reject);
    browser.on('exit', () => reject(new Error(`The older browser did not start.\n${output}`)));
  });

/** Its first page comes a moment after the browser. */
async function getPages(host: string): Promise<[{ webSocketDebuggerUrl: string }]> {
  const pages = await (await fetch(`http://${host}/json`)).json();
  if (pages.length) return pages;
  // An empty list means too early: ask again after 20 milliseconds, for as long as it takes.
  await sleep(20);
  return getPages(host);
}

type Message = { id?: number; method?: string; params?: object; result?: object; error?: object };

async function connect(address: string, onEvent: (name: string, params: object) => void) {
  const socket = new WebSocket(address, { perMessageDeflate: false });
  await new Promise((resolve, reject) => socket.on('open', resolve).on('error', reject));
  const waiting = new Map<number, (answer: Message) => void>();
  let last = 0;
  socket.on('message', (data) => {
    const message: Message = JSON.parse(String(data));
    // Events have a method and go to the listener; answers have the id of their order and wake the
    // one who waits.
    if (message.method) onEvent(message.method, message.params ?? {});
    else waiting.get(message.id ?? 0)?.(message);
  });
  return async function order<Answer = object>(method: string, params = {}): Promise<Answer> {
    last += 1;
    // A copy, because other orders may raise the counter while this one waits.
    const id = last;
    socket.send(JSON.stringify({ id, method, params }));
    // Entered right after sending, in the same turn, so the answer can't arrive before there is
    // someone waiting.
    const { result, error } = await new Promise<Message>((resolve) => waiting.set(id, resolve));
    waiting.delete(id);
    if (error) throw new Error(`${method}: ${JSON.stringify(error)}`);
    return result as Answer;
  };
}

export type OlderBrowser = Awaited<ReturnType<typeof openOlderBrowser>>;

/** An empty browser with one page, until `close` is called. */
export async function openOlderBrowser({ width = 1920, height = 1080 } = {}) {
  const folder = mkdtempSync(join(tmpdir(), 'older-browser-'));
  const flags = [...FLAGS, `--window-size=${width},${height}`, `--user-data-dir=${folder}`];
  const browser = spawn(await unpackBrowser(), [...flags, 'about:blank'], {
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  const { host } = new URL(await getAddress(browser));
  const [page] = await getPages(host);
  // Kept here and not in the page, so errors from before a navigation still count.
  const errors: string[] = [];
  const order = await connect(page.webSocketDebuggerUrl, (name, params) => {
    if (name !== 'Runtime.exceptionThrown') return;
    const { exceptionDetails: details } = params as {
      exceptionDetails: { text: string; exception?: { description?: string } };
    };
    errors.push(details.exception?.description ?? details.text);
  });
  await order('Page.enable');
  await order('Runtime.enable');

  async function evaluate<Value>(script: string): Promise<Value> {
    // The script may give a promise, which is awaited, and its value comes back as a copy: it
    // should give plain data, not an element.
    const { result, exceptionDetails } = await order<{
      result: { value: Value };
      exceptionDetails?: { exception?: { description?: string } };
    }>('Runtime.evaluate', { expression: script, returnByValue: true, awaitPromise: true });
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description);
    return result.value;
  }

  return {
    /** Errors that nothing on the page caught. */
    errors,
    order,
    evaluate,
    open: (address: string) => order('Page.navigate', { url: address }),
    /** Runs a script in every page from now on, before its own. */
    prepare: (source: string) => order('Page.addScriptToEvaluateOnNewDocument', { source }),
    async press(...keys: string[]) {
      for (const key of keys) {
        // A letter gets the code of its capital: a becomes 65. A further key with a name needs an
        // entry in KEYS, or its first letter would count.
        const code = KEYS[key] ?? key.toUpperCase().charCodeAt(0);
        const event = { key, code: key, windowsVirtualKeyCode: code };
        await order('Input.dispatchKeyEvent', { type: 'rawKeyDown', ...event });
        await order('Input.dispatchKeyEvent', { type: 'keyUp', ...event });
      }
    },
    async screenshot(path: string) {
      const { data } = await order<{ data: string }>('Page.captureScreenshot');
      await writeFile(path, data, 'base64');
    },
    async close() {
      browser.removeAllListeners('exit');
      browser.kill('SIGKILL');
      // It may still be writing.
      await sleep(50);
      await rm(folder, { recursive: true, force: true, maxRetries: 3 });
    },
  };
}
