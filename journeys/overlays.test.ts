/*
 * Layers opened from the gallery are tried in both builds: who gets the keys while one is open,
 * while it works and after it has gone. The shared opening waits until the entries are there and
 * moves the focus from the menu into them; open then walks down to an entry by its exact name,
 * which must lie at or below the focus. The checks rest mainly on focus keys, since focus tells
 * which layer the remote belongs to.
 */
import { describe, expect, test } from 'vitest';
import { openTelevision } from './harness';

describe.each(['androidtv', 'web'] as const)('a layer over the screen in the %s build', (build) => {
  async function openOverlays() {
    const page = `${build === 'web' ? '/web' : ''}/gallery.html?show=Overlays`;
    const tv = await openTelevision({ build, page });
    await tv.hasFocus(/^MENU/);
    await tv.page.locator('[data-focus-key="OVERLAY-Error"]').waitFor();
    await tv.press('ArrowRight');
    const open = async (name: string) => {
      while ((await tv.focused()) !== `OVERLAY-${name}`) await tv.press('ArrowDown');
      await tv.press('Enter');
    };
    return { tv, open };
  }

  test('has the remote to itself, also while it works, and gives the focus back', async () => {
    const { tv, open } = await openOverlays();
    await open('Question that fails');
    await tv.hasFocus('OVERLAY_GENERIC_MESSAGE');
    await tv.press('ArrowUp', 'ArrowLeft');
    expect(await tv.focused()).toBe('OVERLAY_GENERIC_MESSAGE');
    await tv.press('Enter');
    await tv.page.getByTestId('loading-icon').waitFor();
    await tv.press('ArrowDown', 'Enter', 'ArrowLeft');
    // While the work goes on nothing has the focus, and the three presses must not reach the
    // entries beneath.
    expect(await tv.focused()).toBeNull();
    await tv.hasFocus('OVERLAY_GENERIC_ACTION');
    expect(await tv.page.getByText('An error occurred').count()).toBe(2);
    await tv.press('Enter');
    await tv.hasFocus('OVERLAY-Question that fails');
  });

  test('whose script did not come is asked for again with the next press', async () => {
    const { tv, open } = await openOverlays();
    const script = /assets\/LanguageToggleOverlay-/;
    await tv.page.route(script, (route) => route.abort());
    await open('Languages');
    await tv.page.getByText('Sorry, something went wrong.').waitFor();
    // Let through again before the press, so that the second request can succeed.
    await tv.page.unroute(script);
    await tv.press('Enter');
    await tv.hasFocus(/en-US$/);
  });

  test('is not closed by the work of one that has gone', async () => {
    const { tv, open } = await openOverlays();
    // With the clock held, the work of the question stays unfinished until 2000 milliseconds are
    // run below, when its layer has gone and another is open.
    await tv.holdClock();
    await open('Question');
    await tv.hasFocus('OVERLAY_GENERIC_MESSAGE');
    await tv.press('Enter');
    await tv.page.getByTestId('loading-icon').waitFor();
    await tv.press('Escape');
    await tv.hasFocus('OVERLAY-Question');
    await open('Languages');
    await tv.hasFocus(/en-US$/);
    await tv.page.clock.runFor(2000);
    // Moving on within the languages shows that they are still open and have the remote.
    await tv.press('ArrowRight');
    await tv.hasFocus(/fr-FR$/);
    await tv.press('Escape');
    await tv.hasFocus('OVERLAY-Languages');
  });

  test('gives the back key to what was opened within it first', async () => {
    const { tv, open } = await openOverlays();
    await open('Fight card');
    await tv.hasFocus('EVENT_LIST-41');
    await tv.press('ArrowDown', 'Enter');
    const figures = tv.page.getByText('Reach');
    await expect.poll(() => figures.count()).toBe(1);
    await tv.press('Escape');
    await expect.poll(() => figures.count()).toBe(0);
    await tv.hasFocus('EVENT_LIST-42');
    await tv.press('Escape');
    await tv.hasFocus('OVERLAY-Fight card');
  });

  test('is read to its end with up and down when its text is longer than the screen', async () => {
    const page = `${build === 'web' ? '/web' : ''}/gallery.html?show=Alerts`;
    const tv = await openTelevision({ build, page });
    await tv.hasFocus('ALERT_BUTTON_Agree');
    const isInSight = (marker: string) =>
      tv.page.getByText(marker, { exact: true }).evaluate((element) => {
        const { x, y, height } = element.getBoundingClientRect();
        // The topmost element at a point just inside the left edge, halfway down: for a box at
        // 100, 200 with a height of 40 that is 101, 220. Text that is covered or scrolled off the
        // screen gives another element or null.
        return document.elementFromPoint(x + 1, y + height / 2) === element;
      });
    expect([await isInSight('1.'), await isInSight('30.')]).toEqual([true, false]);
    const presses = Array.from({ length: 12 }, () => 'ArrowDown');
    await tv.press(...presses);
    await expect.poll(() => isInSight('30.')).toBe(true);
    await tv.press(...presses.map(() => 'ArrowUp'));
    await expect.poll(() => isInSight('1.')).toBe(true);
    await tv.hasFocus('ALERT_BUTTON_Agree');
  });
});
