import { describe, expect, test } from 'vitest';
import { openTelevision } from './harness';

/** An unhurried press: the heroes take one step for it, and are ready for the next one after it. */
const PRESS = { delay: 250 };

describe.each(['androidtv', 'web'] as const)('heroes in the %s build', (build) => {
  test('arrows lead through the buttons to the next slide, and from the first one out', async () => {
    const tv = await openTelevision({
      build,
      page: `${build === 'web' ? '/web' : ''}/gallery.html?show=Heroes`,
    });
    await tv.hasFocus(/PRIMARY/);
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
    for (const [key, button, slide] of steps) {
      await tv.page.keyboard.press(key, PRESS);
      await tv.hasFocus(button);
      const dots = tv.page.locator('[data-testid^="hero-slide-indicator"]');
      const ids = await dots.evaluateAll((all) => all.map((dot) => dot.dataset.testid));
      expect(ids.findIndex((id) => id?.endsWith('-active'))).toBe(slide);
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
