/*
 * Walks through the slides of the heroes with the arrow keys, and back to them from a page they
 * opened. The first test checks focus and active slide after every press, as the two can go apart.
 */
import { describe, expect, test } from 'vitest';
import { openTelevision } from './harness';

/** How long an unhurried viewer looks before the next press: a slide that has just come stays. */
const LOOK_IN_MS = 500;

describe.each(['androidtv', 'web'] as const)('heroes in the %s build', (build) => {
  test('arrows lead through the buttons to the next slide, and from the first one out', async () => {
    const tv = await openTelevision({
      build,
      page: `${build === 'web' ? '/web' : ''}/gallery.html?show=Heroes`,
    });
    await tv.hasFocus(/PRIMARY/);
    // Key, button that has focus then, and active slide counted from zero. To the right, each
    // slide gives both its buttons before the next; to the left from the first button, focus goes
    // to the first button of the slide before. At the last slide's end a press changes nothing.
    const steps: [key: string, button: RegExp, slide: number][] = [
      ['ArrowRight', /SECONDARY/, 0],
      ['ArrowRight', /PRIMARY/, 1],
      ['ArrowRight', /SECONDARY/, 1],
      ['ArrowRight', /PRIMARY/, 2],
      ['ArrowRight', /SECONDARY/, 2],
      ['ArrowRight', /SECONDARY/, 2],
      ['ArrowLeft', /PRIMARY/, 2],
      ['ArrowLeft', /PRIMARY/, 1],
      ['ArrowLeft', /PRIMARY/, 0],
      ['ArrowLeft', /^MENU/, 0],
    ];
    const dots = tv.page.locator('[data-testid^="hero-slide-indicator"]');
    const activeSlide = async () => {
      const ids = await dots.evaluateAll((all) => all.map((dot) => dot.dataset.testid));
      // Gives -1 while no dot is active, and the poll goes on.
      return ids.findIndex((id) => id?.endsWith('-active'));
    };
    for (const [key, button, slide] of steps) {
      await tv.page.waitForTimeout(LOOK_IN_MS);
      await tv.press(key);
      await tv.hasFocus(button);
      await expect.poll(activeSlide).toBe(slide);
    }
    expect(tv.errors).toEqual([]);
  });

  test('back leads to the button that opened the page', async () => {
    const tv = await openTelevision({ build });
    await tv.hasFocus(/PRIMARY/);
    await tv.press('ArrowRight', 'Enter');
    await tv.hasFocus(/^PLAYLIST/);
    await tv.press('Escape');
    await tv.hasFocus(/SECONDARY/);
  });
});
