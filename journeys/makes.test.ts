/*
 * The same journey runs once for each of two makes of television: from Home through a film's
 * details to its picture, and back with the make's own key. The make is given both in the address
 * and in the user agent, and the key is sent as an event made in the page, by its number alone. A
 * film counts as playing once its time has passed one second; errors gathered on the way are
 * looked at last.
 */
import { expect, test } from 'vitest';
import { openTelevision, type Television } from './harness.ts';

/** A remote's key that only its make knows, by its code. */
const pressCode = ({ page }: Television, keyCode: number) =>
  page.evaluate((code) => {
    for (const type of ['keydown', 'keyup']) {
      // Both events bubble from the body, so listeners on the document or window can hear them as
      // well.
      const event = new KeyboardEvent(type, { keyCode: code, bubbles: true, cancelable: true });
      document.body.dispatchEvent(event);
    }
  }, keyCode);

test.each([
  {
    make: 'tizen',
    back: 10009,
    userAgent:
      'Mozilla/5.0 (SMART-TV; LINUX; Tizen 8.0) AppleWebKit/537.36 (KHTML, like Gecko) 108.0.5359.1/8.0 TV Safari/537.36',
  },
  {
    make: 'webos',
    back: 461,
    userAgent:
      'Mozilla/5.0 (Web0S; Linux/SmartTV) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/108.0.5359.211 Safari/537.36 WebAppManager',
  },
])('$make: from Home to a film and back by its own key', async ({ make, back, userAgent }) => {
  const page = `/web/?tv=${make}`;
  const tv = await openTelevision({ build: 'web', page, tenant: 'built-in', userAgent });
  await tv.hasFocus(/HERO/);
  await tv.press('Enter');
  await tv.hasFocus(/_elements\[0\]-actions\[0\]/);
  await tv.press('Enter');
  const video = tv.page.locator('#videoplayer video');
  const position = () => video.evaluate((element: HTMLVideoElement) => element.currentTime);
  await expect.poll(() => video.count()).toBe(1);
  await expect.poll(position).toBeGreaterThan(1);
  if (make === 'tizen') {
    // Samsung's televisions have a switch of their own for captions.
    await tv.page.evaluate(() => {
      const { __device } = window as unknown as {
        __device: { host: { changeCaptionSettings: (isOn: boolean) => void } };
      };
      __device.host.changeCaptionSettings(true);
    });
    await tv.page.locator('.text-track-cue__text').first().waitFor();
  }
  // The first press may only take the controls away.
  await expect
    .poll(async () => {
      // Pressing is part of the poll: it goes on until Home has the focus again.
      await pressCode(tv, back);
      return tv.focused();
    })
    .toMatch(/^Home.*HERO/);
  expect(tv.errors).toEqual([]);
});
