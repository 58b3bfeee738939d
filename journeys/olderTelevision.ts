import { mkdirSync } from 'node:fs';
import { expect, onTestFinished } from 'vitest';
import { startDemo } from '../demo/server.ts';
import { now, pageClock } from './clock.ts';
import { openOlderBrowser } from './olderBrowser.ts';

/** Keeps every rule of which the browser understood nothing. */
const NOTE_UNKNOWN_STYLES = `
  window.unknownStyles = [];
  const { insertRule } = CSSStyleSheet.prototype;
  CSSStyleSheet.prototype.insertRule = function (text, place) {
    const index = insertRule.call(this, text, place);
    const { style } = this.cssRules[index];
    if (style && !style.length && /{.+}/.test(text)) unknownStyles.push(text.replace(/^[^{]+/, ''));
    return index;
  };`;

/** What a television can do without. */
const HARMLESS = /scrollbar-width|backdrop-filter/;

/** As `openTelevision`, with a browser of 2018; it is sent on by the page of the web build. */
export async function openOlderTelevision({
  page = '/web/',
  tenant = 'built-in',
  before = '',
} = {}) {
  const demo = await startDemo({ port: 0, dist: 'dist/test', now });
  const browser = await openOlderBrowser();
  onTestFinished(async ({ task }) => {
    if (task.result?.state === 'fail') {
      mkdirSync('journeys/results', { recursive: true });
      const name = task.name.replace(/\W+/g, '-').toLowerCase();
      await browser.screenshot(`journeys/results/${name}.png`).catch(() => undefined);
    }
    await browser.close();
    await demo.close();
  });
  await browser.prepare(pageClock() + NOTE_UNKNOWN_STYLES + before);
  await browser.open(`${demo.url}${page}${page.includes('?') ? '&' : '?'}tenant=${tenant}`);

  const focused = () =>
    browser.evaluate<string | null>(`(() => {
      const { focusKey, testid } = (document.querySelector('[data-focused="true"]') || {}).dataset || {};
      return focusKey || testid || null;
    })()`);

  return {
    ...browser,
    focused,
    async hasFocus(expected: RegExp) {
      await expect.poll(focused).toMatch(expected);
    },
    /** The place of an element, or of the one with focus: left, top, width and height. */
    place: (selector = '[data-focused="true"]') =>
      browser.evaluate<[number, number, number, number] | null>(`(() => {
        const element = document.querySelector(${JSON.stringify(selector)});
        const box = element && element.getBoundingClientRect();
        return box && [box.left, box.top, box.width, box.height].map(Math.round);
      })()`),
    text: (testId: string) =>
      browser.evaluate<string | undefined>(
        `(document.querySelector('[data-testid="${testId}"]') || {}).textContent`,
      ),
    /** Fails when the browser could not run or draw something. */
    async hasUnderstood() {
      const styles = await browser.evaluate<string[]>('unknownStyles');
      expect(styles.filter((text) => !HARMLESS.test(text))).toEqual([]);
      expect(browser.errors).toEqual([]);
    },
  };
}
