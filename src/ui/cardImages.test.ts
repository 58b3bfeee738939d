/*
 * Checks how picture addresses are resized, decoded and recognised as SVG, and which pictures a
 * playlist card takes for each image type.
 */
import { expect, it } from 'vitest';
import { PlaylistImageTypes } from '../data/content/enums';
import type { ContentItem } from '../data/content/types';
import { getPlaylistCardImage, getSourceImage, getSourceUri, isSVGUrl } from './cardImages';

const STORE = 'https://pictures.test/original/a.jpg';

// 604 is twice 302, the even number after 301, and 600 is twice 300. A side of 0 leaves the
// address as it was.
it.each([
  // Node's window is small, where twice the size is asked for.
  ['an odd side', [300.4, 301], 'https://pictures.test/600x604/a.jpg'],
  ['a side left to the resizer', ['AUTO', 800], 'https://pictures.test/AUTOx1600/a.jpg'],
  ['a missing side', [301, 0], STORE],
] as const)('asks for a picture with %s', (_, [width, height], uri) => {
  expect(getSourceImage(STORE, width, height)).toEqual({ uri });
});

it('reads addresses as servers write them', () => {
  expect(getSourceUri('https://a.test/caf%C3%A9%20x%2F.jpg').uri).toBe(
    'https://a.test/café x%2F.jpg',
  );
  // A lone percent sign is no valid escape and would make decodeURI throw, so the address must
  // come back unchanged.
  expect(getSourceUri('https://a.test/100%.jpg').uri).toBe('https://a.test/100%.jpg');
  expect(getSourceUri(null).uri).toBeUndefined();
  expect(['/a.SVG?b=1', '/a.svg.png', undefined].map(isSVGUrl)).toEqual([true, false, false]);
});

it.each([
  [PlaylistImageTypes.TITLE, 'small', 'cover'],
  [PlaylistImageTypes.POSTER, 'poster', 'poster'],
  [PlaylistImageTypes.NONE, 'thumbnail', 'thumbnail'],
])('picks the pictures of a playlist shown by its %s', (type, primary, focused) => {
  // There is no titleUrl here, so the TITLE case shows the fallback to the small cover at rest.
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
