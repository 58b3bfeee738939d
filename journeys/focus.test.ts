import { describe, expect, test } from 'vitest';
import { openTelevision } from './harness';

/** A page of 12 rows of 20 cards, driven as a viewer does. */
describe.each(['androidtv', 'web'] as const)('focus in the %s build', (build) => {
  const open = async () => {
    const page = `${build === 'web' ? '/web' : ''}/gallery.html?show=Focus`;
    const tv = await openTelevision({ build, page });
    await tv.page.waitForSelector('[data-focus-key="11-19"]');
    await tv.press('ArrowRight');
    await tv.hasFocus(/^\d+-\d+$/);
    return tv;
  };

  test('every press counts, and draws only the two cards concerned', async () => {
    const tv = await open();
    await tv.press('ArrowDown');
    const row = Number((await tv.focused())?.split('-')[0]);
    const read = () =>
      tv.page.evaluate(() => ({ ...(globalThis as never as { __drawn: object }).__drawn }));
    const before = (await read()) as { commits: number };
    await tv.press(...Array(5).fill('ArrowRight'));
    await tv.hasFocus(new RegExp(`^${row}-[56]$`));
    expect(((await read()) as { commits: number }).commits - before.commits).toBeLessThanOrEqual(
      10,
    );
    expect(await tv.page.locator('[data-focused="true"]').count()).toBe(1);
  });

  test('a layer keeps focus in and gives it back where it was', async () => {
    const tv = await open();
    await tv.press('ArrowDown', 'ArrowRight');
    const opener = (await tv.focused()) ?? '';
    await tv.press('Enter');
    await tv.hasFocus('close');
    await tv.press('ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown');
    await tv.hasFocus('close');
    await tv.press('Enter');
    await tv.hasFocus(opener);
  });
});
