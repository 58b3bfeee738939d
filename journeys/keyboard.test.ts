/*
 * Types into the gallery's fields, by remote on the keyboard on the screen and in one test with a
 * real one, and checks both the preview and what the field gets. `openFor` leaves focus on the
 * first key, where typing begins. `hasText` polls, as a text may follow its key late.
 */
import { describe, expect, test } from 'vitest';
import { openTelevision, type Television, type TelevisionOptions } from './harness';
import { pressKey } from './typing';

const MAIL = 'MAIL-TEXT_INPUT-EMAIL';
const SECRET = 'SECRET-TEXT_INPUT-PIN';
const SEARCH = 'SEARCH-TEXT_INPUT-Search';
const FIRST_KEY = 'CUSTOM_KEYBOARD_1-1';

const textOf = (tv: Television, id: string) => tv.page.getByTestId(id).textContent();
const hasText = (tv: Television, id: string, text: string) =>
  expect.poll(() => textOf(tv, id)).toBe(text);

describe.each(['androidtv', 'web'] as const)('the on-screen keyboard in the %s build', (build) => {
  /** With the keyboard open for a field. */
  async function openFor(field: string, options: TelevisionOptions = {}) {
    const page = `${build === 'web' ? '/web' : ''}/gallery.html?show=Keyboard`;
    const tv = await openTelevision({ build, page, ...options });
    await tv.page.getByTestId('mail').waitFor();
    await tv.hasFocus(/^MENU/);
    await tv.press('ArrowRight');
    // The way from the menu may lead to any field. Going up to the first one lets the second loop
    // find each field downwards.
    while ((await tv.focused()) !== SECRET) await tv.press('ArrowUp');
    while ((await tv.focused()) !== field) await tv.press('ArrowDown');
    await tv.press('Enter');
    await tv.hasFocus(FIRST_KEY);
    return tv;
  }

  test('writes an address, and gives it to the field on Back', async () => {
    const tv = await openFor(MAIL);
    // While nothing is written, the preview shows the field's label.
    expect(await textOf(tv, 'text-preview')).toBe('EMAIL');
    // At the left edge focus must stay on the keyboard.
    await tv.press('ArrowLeft');
    expect(await tv.focused()).toBe(FIRST_KEY);
    await tv.press('Enter');
    await hasText(tv, 'text-preview', 'q');
    // Shift holds for one letter: `Z` is followed by a small `x`.
    await pressKey(tv, '{shift}');
    await pressKey(tv, 'Z');
    await pressKey(tv, 'x');
    await pressKey(tv, '.com');
    // Takes away one character, not the whole of the last key: `.com` becomes `.co`.
    await pressKey(tv, '{bksp}');
    await hasText(tv, 'text-preview', 'qZx.co');
    await tv.press('Escape');
    await tv.hasFocus(MAIL);
    // The field's text holds its label too, `EMAIL`, directly before what was written.
    await hasText(tv, 'mail', 'EMAILqZx.co');
    await hasText(tv, 'error-message', 'AN ADDRESS HAS AN @');
    await tv.press('Enter');
    await hasText(tv, 'text-preview', 'qZx.co');
    expect(tv.errors).toEqual([]);
  });

  test('tells a search field of every key, and shows no secret', async () => {
    const tv = await openFor(SEARCH);
    expect(await tv.page.getByTestId('text-preview').count()).toBe(0);
    expect(await tv.page.getByTestId('character-id-.com').count()).toBe(0);
    await tv.press('Enter', 'Enter');
    await hasText(tv, 'query', 'qq');
    await pressKey(tv, '{enter}');
    await tv.hasFocus(SEARCH);
    // The secret field lies above the search field.
    await tv.press('ArrowUp', 'Enter');
    await tv.hasFocus(FIRST_KEY);
    await hasText(tv, 'text-preview', '●●●●');
    // Dots on the screen are not enough: the page's markup must not hold the digits either.
    expect(await tv.page.content()).not.toContain('4711');
  });
});

test('types with a real keyboard as well, and leaves the keys that write nothing', async () => {
  const tv = await openTelevision({ build: 'web', page: '/web/gallery.html?show=Keyboard' });
  await tv.page.getByTestId('mail').waitFor();
  await tv.hasFocus(/^MENU/);
  await tv.press('ArrowRight');
  while ((await tv.focused()) !== MAIL) await tv.press('ArrowDown');
  await tv.press('Enter');
  await tv.hasFocus(FIRST_KEY);
  // `a`, `B` and `@` remain. F2, Control and Control+v write nothing, and Backspace takes the `7`
  // away again.
  await tv.press('a', 'F2', 'Control', 'Control+v', 'Shift+B', '7', 'Backspace', '@');
  await hasText(tv, 'text-preview', 'aB@');
  // The key on the screen that has focus is for the remote.
  await tv.press('Enter');
  // Enter ends the writing and does not press the focused key, which would have added a `q`.
  await tv.hasFocus(MAIL);
  await hasText(tv, 'mail', 'EMAILaB@');
});
