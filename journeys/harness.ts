import { mkdirSync } from 'node:fs';
import { type Browser, chromium, type Page } from 'playwright-core';
import { afterAll, expect, onTestFinished } from 'vitest';
import type { LoggedRequest } from '../demo/controls.ts';
import { startDemo } from '../demo/server.ts';
import { findChromium } from '../scripts/prepare.mjs';
import { now, pageClock } from './clock.ts';

export type TelevisionOptions = {
  build?: 'androidtv' | 'web';
  /** A page of its own in place of the app, such as "/device.html". */
  page?: string;
  tenant?: string;
  /** Signs this account in before the app loads. */
  signedIn?: { id: string; secret: string };
  size?: { width: number; height: number };
  /** What the television's browser calls itself. */
  userAgent?: string;
};

export type Television = Awaited<ReturnType<typeof openTelevision>>;

export const WEB_STORAGE_PREFIX = 'nuvra-tv_zop.parvel_';

let browser: Promise<Browser> | undefined;

function openBrowser() {
  browser ??= chromium.launch({
    executablePath: findChromium(),
    args: [
      '--autoplay-policy=no-user-gesture-required',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
    ],
  });
  return browser;
}

afterAll(async () => {
  await (await browser)?.close();
  browser = undefined;
});

async function signIn(url: string, account: { id: string; secret: string }) {
  const answer = await fetch(`${url}/api/v2/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(account),
  });
  if (!answer.ok) throw new Error(`${account.id} was refused with ${answer.status}`);
  return (await answer.json()) as { authorisationToken: string; refreshToken: string };
}

/** Puts texts into the page's storage before its first load, and only then. */
async function storeOnce(page: Page, items: Record<string, string>) {
  await page.addInitScript((stored) => {
    if (sessionStorage.getItem('journey')) return;
    sessionStorage.setItem('journey', 'started');
    for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value);
  }, items);
}

/**
 * A television of one's own: a fresh back end on a free port and an empty browser. It closes with
 * the test; a failed test leaves a screenshot in journeys/results.
 */
export async function openTelevision(options: TelevisionOptions = {}) {
  const { build = 'androidtv', tenant = 'classic', signedIn } = options;
  const demo = await startDemo({ port: 0, dist: 'dist/test', now });
  const url = demo.url.replace(/\/$/, '');
  const context = await (await openBrowser()).newContext({
    viewport: options.size ?? { width: 1920, height: 1080 },
    locale: 'en-US',
    userAgent: options.userAgent,
  });
  const clockScript = await context.addInitScript(pageClock());
  const page = await context.newPage();
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));

  onTestFinished(async ({ task }) => {
    if (task.result?.state === 'fail') {
      mkdirSync('journeys/results', { recursive: true });
      const name = task.name.replace(/\W+/g, '-').toLowerCase();
      await page.screenshot({ path: `journeys/results/${name}.png` }).catch(() => undefined);
      if (errors.length) console.error(`Errors on the page:\n${errors.join('\n')}`);
    }
    // An answer that is still on its way to the page would end the run as a fault.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    await context.close();
    await demo.close();
  });

  async function control<T = unknown>(method: string, path: string, body?: unknown): Promise<T> {
    const answer = await fetch(`${url}/demo/${path}`, {
      method,
      headers: body === undefined ? {} : { 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`/demo/${path} answered ${answer.status}`);
    const text = await answer.text();
    return (text ? JSON.parse(text) : undefined) as T;
  }

  const focused = () =>
    page.evaluate(() => {
      const element = document.querySelector<HTMLElement>('[data-focused="true"]');
      return element?.dataset.focusKey ?? element?.dataset.testid ?? null;
    });

  await control('POST', 'tenant', { name: tenant });
  if (signedIn) {
    const pair = await signIn(url, signedIn);
    const prefix = build === 'web' ? WEB_STORAGE_PREFIX : '';
    await storeOnce(page, {
      [`${prefix}authToken`]: pair.authorisationToken,
      [`${prefix}refresh`]: pair.refreshToken,
      [`${prefix}realm`]: 'zop.parvel',
    });
  }
  await page.goto(url + (options.page ?? (build === 'web' ? '/web/' : '/')));

  return {
    page,
    url,
    /** Errors that nothing on the page caught. */
    errors,
    /**
     * Makes the page's time a journey's to move on, with `page.clock`: at once, and from the next
     * load on. Two clocks set on one page would add up.
     */
    async holdClock() {
      await clockScript.dispose();
      await page.clock.install({ time: now() });
    },
    /** Presses keys one after the other, as a thumb does. */
    async press(...keys: string[]) {
      for (const key of keys) await page.keyboard.press(key);
    },
    focused,
    /** Waits until the element with this focus key or test id, or one that matches, has focus. */
    async hasFocus(expected: string | RegExp) {
      const matcher = typeof expected === 'string' ? expected : expect.stringMatching(expected);
      await expect.poll(focused).toEqual(matcher);
    },
    /** The requests so far whose path holds this text, oldest first. */
    requests: (path: string) =>
      control<LoggedRequest[]>('GET', `requests?path=${encodeURIComponent(path)}`),
    /** The back end's test controls: `tv.demo('publish', { channel, message })`. */
    demo: (name: string, body: unknown = {}) => control('POST', name, body),
  };
}
