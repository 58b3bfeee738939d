/*
 * Presses keys on the gallery's pages, and in one test in the app itself, and checks which element
 * has focus afterwards. Each test opens a television of its own, brings focus to a known element
 * and goes on from there, so its later presses depend on the earlier ones. Where focus may take
 * time to settle, `hasFocus` polls; where it must be right as soon as the press is done, `focused`
 * is read once. What focus alone can't show, such as draws and presses, comes from the page's own
 * notes through `notesOf`.
 */
import { describe, expect, test } from 'vitest';
import { openTelevision, type Television } from './harness';

/**
 * Leads from a part and a name to a function that gives the notes as texts. `notesOf` turns a
 * missing part or name into an empty list.
 */
type Page = { __device: Record<string, Record<string, () => string[]>> };

/** What a part of the page has noted. */
const notesOf = (tv: Television, part: string, name: string) =>
  tv.page.evaluate(
    ([part, name]) => (globalThis as unknown as Page).__device[part]?.[name]?.() ?? [],
    [part, name] as const,
  );

describe.each(['androidtv', 'web'] as const)('focus in the %s build', (build) => {
  const open = (part: string) =>
    openTelevision({
      build,
      page: `${build === 'web' ? '/web' : ''}/gallery.html?show=${part}`,
    });

  /** Among 12 rows of 20 cards, on the first one. */
  async function openRows() {
    const tv = await open('Focus');
    // Keys are row and card counted from zero, so `11-19` is the last of the 12 × 20 cards.
    await tv.page.waitForSelector('[data-focus-key="11-19"]');
    await tv.hasFocus(/^MENU/);
    await tv.press('ArrowRight');
    // Coming from the menu may lead to any row. The loop only goes up, so it needs focus to be in
    // the first column.
    while ((await tv.focused()) !== '0-0') await tv.press('ArrowUp');
    return tv;
  }

  test('every press moves, and draws the two cards concerned and nothing else', async () => {
    const tv = await openRows();
    const steps = { ArrowRight: '0-1', ArrowDown: '1-1', ArrowUp: '0-1', ArrowLeft: '0-0' };
    let before = '0-0';
    // Throws away what was drawn on the way here, so that each later take holds the draws of one
    // press.
    await notesOf(tv, 'focusPage', 'takeDrawn');
    for (const [key, after] of Object.entries(steps)) {
      await tv.press(key);
      expect(await tv.focused()).toBe(after);
      // Sorted, as the order of the two draws doesn't matter. After ArrowDown from `0-1` the notes
      // must be exactly `0-1` and `1-1`: a third card, or one drawn twice, fails.
      expect((await notesOf(tv, 'focusPage', 'takeDrawn')).sort()).toEqual([before, after].sort());
      before = after;
    }
    // 19 presses reach the last of 20 cards; the other six must neither wrap round nor leave the
    // row.
    await tv.press(...Array(25).fill('ArrowRight'));
    expect(await tv.focused()).toBe('0-19');
    expect(await tv.page.locator('[data-focused="true"]').count()).toBe(1);
  });

  test('a layer keeps focus in and gives it back where it was', async () => {
    const tv = await openRows();
    // Two down and two to the right of `0-0` is `2-2`, the card that must have focus again once
    // the layer has closed.
    await tv.press('ArrowDown', 'ArrowDown', 'ArrowRight', 'ArrowRight', 'Enter');
    await tv.hasFocus('close');
    await tv.press('ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown');
    expect(await tv.focused()).toBe('close');
    await tv.press('Enter');
    await tv.hasFocus('2-2');
  });

  test('stays on the screen when its element changes, and goes to the next screen', async () => {
    const tv = await open('FocusChanges');
    await tv.hasFocus('opens');
    // Pairs of the element to press and those that may have focus after its change. Several
    // neighbours will do when the element goes away, but one that only changes its key must keep
    // focus under the new one.
    const changes: [element: string, after: RegExp][] = [
      ['gets new key', /^has new key$/],
      ['is removed', /^(gets new key|is hidden)$/],
      ['is hidden', /^(opens|is removed|is disabled|last)$/],
      ['is disabled', /^(opens|is hidden|last)$/],
    ];
    for (const [element, after] of changes) {
      // The last change may have left focus above or below the next element. Going up to `opens`
      // first lets the search run downwards only.
      while ((await tv.focused()) !== 'opens') await tv.press('ArrowUp');
      while ((await tv.focused()) !== element) await tv.press('ArrowDown');
      await tv.press('Enter');
      await tv.hasFocus(after);
    }
    while ((await tv.focused()) !== 'opens') await tv.press('ArrowUp');
    // It takes a while to load. Meanwhile only the sidebar is there.
    await tv.press('Enter');
    await tv.hasFocus('preferred');
  });

  test('lists scroll along, ask for more near their end and are found again', async () => {
    const tv = await open('FocusLists');
    await tv.hasFocus('row0-card0-0');
    await tv.press(...Array(12).fill('ArrowDown'));
    await tv.hasFocus('row11-card0-0');
    const card = tv.page.locator('[data-focus-key="row11-card0-0"]');
    // The picture is 1080 pixels high, so a top edge above 1000 shows that the list has scrolled
    // along with focus.
    await expect.poll(async () => (await card.boundingBox())?.y).toBeLessThan(1000);

    await tv.press(...Array(14).fill('ArrowRight'));
    // Up to card 14 nothing may be asked for. The step to card 15 is the first that asks.
    expect(await notesOf(tv, 'focusLists', 'read')).toEqual([]);
    await tv.press('ArrowRight', 'Enter');
    const after = ['next of row11', 'press card15'];
    await expect.poll(() => notesOf(tv, 'focusLists', 'read')).toEqual(after);
    // Each step asks once, and on the last card, where a page may have failed, the press itself.
    await tv.press(...Array(5).fill('ArrowRight'));
    // `read` leaves the notes in place, so the two from before come first and five more follow.
    const more = [...after, ...Array(5).fill('next of row11')];
    await expect.poll(() => notesOf(tv, 'focusLists', 'read')).toEqual(more);

    await tv.press(...Array(20).fill('ArrowLeft'));
    await tv.hasFocus(/^MENU/);
    await tv.press('ArrowRight');
    await tv.hasFocus(/^row11-/);
  });

  test('a screen that returns has focus on the card it was on', async () => {
    const tv = await openTelevision({ build });
    await tv.hasFocus(/HERO_ACTIONS_PRIMARY/);
    await tv.press('ArrowDown');
    await tv.hasFocus(/^VIDEO_LIST-home/);
    // Keeps the full key, so that the end checks for this very card and not just for the list.
    const card = (await tv.focused()) ?? '';
    await tv.press('ArrowLeft');
    await tv.hasFocus(/^SIDE_NAV_BAR/);
    while (!(await tv.focused())?.includes('BROWSE')) await tv.press('ArrowDown');
    await tv.press('Enter');
    await tv.hasFocus(/^VIDEO_LIST-browse/);
    await tv.press('Escape');
    await tv.hasFocus(card);
  });

  test('a key that is let go elsewhere presses nothing, then or later', async () => {
    const tv = await open('FocusChanges');
    await tv.hasFocus('opens');
    while ((await tv.focused()) !== 'last') await tv.press('ArrowDown');
    // From here the page's time moves only through `runFor`, so the length of the hold doesn't
    // depend on how fast the test runs.
    await tv.holdClock();
    await tv.page.keyboard.down('Enter');
    await tv.press('ArrowUp');
    // Focus moved up while the key was down, so the release reaches another element than the press
    // did.
    await tv.page.keyboard.up('Enter');
    await tv.press('ArrowDown');
    await tv.page.clock.runFor(2500);
    // Empties the notes, so that the last check covers just the fresh press, which must count
    // exactly once.
    await notesOf(tv, 'focusChanges', 'take');
    await tv.press('Enter');
    await tv.page.clock.runFor(100);
    expect(await notesOf(tv, 'focusChanges', 'take')).toEqual(['press last']);
  });

  test('the gallery opens with something to see, and its menu leads to the rest', async () => {
    const tv = await openTelevision({
      build,
      page: `${build === 'web' ? '/web' : ''}/gallery.html`,
    });
    await tv.hasFocus('MENU-Cards');
    await tv.page.getByText('Harbour Lights').first().waitFor();
    while ((await tv.focused()) !== 'MENU-WebPlayerItems') await tv.press('ArrowDown');
    await tv.press('ArrowUp', 'ArrowUp', 'ArrowUp', 'Enter');
    // The text of the first page must go, which shows that the menu has replaced the page and not
    // added to it.
    await tv.page.getByText('Harbour Lights').first().waitFor({ state: 'detached' });
    expect(tv.errors).toEqual([]);
  });
});
