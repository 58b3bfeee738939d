import type { Television } from './harness';

/** Moves by rows, then along the row, to the key that types or does this. */
export async function pressKey(tv: Television, key: string) {
  const place = await tv.page
    .getByTestId(`character-id-${key}`)
    .first()
    .getAttribute('data-focus-key');
  const placeOf = (text?: string | null) => (text ?? '').replace(/^\D+/, '').split('-').map(Number);
  const [row = 0, column = 0] = placeOf(place);
  for (let presses = 0; presses < 30; presses++) {
    const [nowRow = 0, nowColumn = 0] = placeOf(await tv.focused());
    if (nowRow < row) await tv.press('ArrowDown');
    else if (nowRow > row) await tv.press('ArrowUp');
    else if (nowColumn !== column) await tv.press(nowColumn < column ? 'ArrowRight' : 'ArrowLeft');
    else return tv.press('Enter');
  }
  throw new Error(`${key} can't be reached`);
}

/** Presses the letters of a word, then the key that submits it. */
export async function typeWord(tv: Television, word: string) {
  await tv.hasFocus(/^CUSTOM_KEYBOARD/);
  for (const letter of word) await pressKey(tv, letter);
  await pressKey(tv, '{enter}');
  // The field has its focus back a moment before: a press would meet the keyboard.
  await tv.page.getByTestId('character-id-{enter}').first().waitFor({ state: 'hidden' });
}
