import type { Item } from './types.ts';

/** Small letters without accents and vowel marks, so that "Ines" finds Inês. */
export const plain = (text: unknown) =>
  String(text ?? '')
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase();

/** The start of a title counts most, then the start of one of its words, then any part of one. */
const rankInTitle = (title: string, word: string) => {
  if (title.startsWith(word)) return 5;
  if (title.includes(` ${word}`)) return 4;
  return title.includes(word) ? 3 : 0;
};

export type Searchable = {
  item: Item;
  /** In every language that has one. */
  titles: string[];
  /** Who made it. */
  names: string[];
};

/** How well an item answers the words; 0 if one of them is nowhere. No words are answered by all. */
export function rank({ item, titles, names }: Searchable, query: string) {
  const text = plain(query).trim();
  if (!text) return 1;
  const shown = titles.map(plain);
  const whole = Math.max(...shown.map((title) => rankInTitle(title, text)));
  if (whole > 0) return whole + 5;
  const people = plain(names.join(' | '));
  const about = plain(`${item.description} ${item.genre}`);
  const ranks = text.split(/\s+/).map((word) => {
    const inTitle = Math.max(...shown.map((title) => rankInTitle(title, word)));
    if (inTitle > 0) return inTitle;
    if (rankInTitle(people, word) >= 4) return 2;
    // One or two letters are somewhere in every description.
    return word.length > 2 && about.includes(word) ? 1 : 0;
  });
  return Math.min(...ranks);
}
