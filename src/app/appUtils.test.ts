/*
 * Checks helpers that screens share: picture addresses, count labels, the back key, comparisons of
 * values and decoding of text. Nothing is rendered; the locale is stubbed and navigation is a
 * small fake.
 */
import { expect, it, vi } from 'vitest';
import { Platform } from '../core/platform/Platform';
import { getKeyFromValue, inVicinityOf, isNonEmptyObj } from '../core/values';
import { getTranslatedNumberAgreementLabel } from '../data/content/countLabels';
import { PlaylistImageTypes } from '../data/content/enums';
import type { ContentItem } from '../data/content/types';
import { decodeHTMLEntities } from '../data/core/text';
import { handleBackButton } from '../focus/backKey';
import { getPlaylistCardImage, getSourceImage, getSourceUri, isSVGUrl } from '../ui/cardImages';

const STORE = 'https://pictures.test/original/a.jpg';

// Sides become even before they are doubled: 300.4 counts as 300 and gives 600, while 301 counts
// as 302 and gives 604. AUTO passes through as it is, and a side of 0 leaves the address
// unchanged.
it.each([
  // Node's window is small, where twice the size is asked for.
  ['an odd side', [300.4, 301], 'https://pictures.test/600x604/a.jpg'],
  ['a side left to the resizer', ['AUTO', 800], 'https://pictures.test/AUTOx1600/a.jpg'],
  ['a missing side', [301, 0], STORE],
] as const)('asks for a picture with %s', (_, [width, height], uri) => {
  expect(getSourceImage(STORE, width, height)).toEqual({ uri });
});

it('reads addresses as servers write them', () => {
  // The escaped slash stays escaped, since decoding it would add a level to the path.
  expect(getSourceUri('https://a.test/caf%C3%A9%20x%2F.jpg').uri).toBe(
    'https://a.test/café x%2F.jpg',
  );
  // A lone percent sign is no valid escape, so the address has to come back as it was instead of
  // throwing.
  expect(getSourceUri('https://a.test/100%.jpg').uri).toBe('https://a.test/100%.jpg');
  expect(getSourceUri(null).uri).toBeUndefined();
  // Case and query do not matter, but the last extension does.
  expect(['/a.SVG?b=1', '/a.svg.png', undefined].map(isSVGUrl)).toEqual([true, false, false]);
});

it.each([
  [PlaylistImageTypes.TITLE, 'small', 'cover'],
  [PlaylistImageTypes.POSTER, 'poster', 'poster'],
  [PlaylistImageTypes.NONE, 'thumbnail', 'thumbnail'],
])('picks the pictures of a playlist shown by its %s', (type, primary, focused) => {
  // Each address names its own field, so the result shows which one was picked.
  const item = {
    smallCoverUrl: 'small',
    coverUrl: 'cover',
    posterUrl: 'poster',
    thumbnailUrl: 'thumbnail',
  } as unknown as ContentItem;
  expect(getPlaylistCardImage(item, type)).toEqual({
    primaryImageSource: { uri: primary },
    focusedImageSource: { uri: focused },
  });
});

it('counts in the grammar of the language', () => {
  const count = (locale: string, number: number) => {
    vi.spyOn(Platform, 'locale').mockReturnValue(locale);
    return getTranslatedNumberAgreementLabel(number, 'VOD_SEASON');
  };
  // Arabic has a form of its own for two. The three labels must differ, or the comparisons below
  // would prove little.
  const [singular, plural, dual] = [count('en_US', 1), count('en_US', 0), count('ar_AE', 2)];
  expect(new Set([singular, plural, dual]).size).toBe(3);
  // Arabic uses the singular noun from 11 and the plural for 3 to 10.
  expect([count('ar_AE', 11), count('ar_AE', 7), count('en_US', 2)]).toEqual([
    singular,
    plural,
    plural,
  ]);
  vi.restoreAllMocks();
});

it('keeps a screen in place until its back key is given back', () => {
  // Holds the listeners now registered; the function that addListener returns takes its listener
  // out again.
  const removals = new Set<(event: { preventDefault: () => void }) => void>();
  const navigation = {
    addListener(_type: string, listener: (event: { preventDefault: () => void }) => void) {
      removals.add(listener);
      return () => removals.delete(listener);
    },
  };
  // Plays an attempt to leave: the screen is kept if a listener calls preventDefault.
  const isKept = () => {
    const preventDefault = vi.fn();
    for (const tell of removals) tell({ preventDefault });
    return preventDefault.mock.calls.length > 0;
  };
  const release = handleBackButton(navigation as never, () => true);
  expect(isKept()).toBe(true);
  release();
  expect(isKept()).toBe(false);
  // With false as third argument the screen may leave, even though the callback returns true.
  const releaseOpen = handleBackButton(navigation as never, () => true, false);
  expect(isKept()).toBe(false);
  releaseOpen();
});

it('tells near from far, and something from nothing', () => {
  // A value is not in its own vicinity: 4 is near 5, while 5 itself and 7 are not.
  expect([5, 4, 7].map((value) => inVicinityOf(value, 5))).toEqual([false, true, false]);
  // The two extra arguments widen the range enough to take in 7.
  expect(inVicinityOf(7, 5, 1, 2)).toBe(true);
  // Having a key is what counts, not its value, and an array does not pass as an object.
  expect([{ a: 0 }, {}, [1], null].map(isNonEmptyObj)).toEqual([true, false, false, false]);
  expect(getKeyFromValue({ a: 1, b: 2 }, 2)).toBe('b');
  // An entity the decoder does not know, here &euro;, is left as written.
  expect(decodeHTMLEntities('&quot;A&quot; &amp; &lt;b&gt;&nbsp;&#039;&euro;')).toBe(
    `"A" & <b> '&euro;`,
  );
});
