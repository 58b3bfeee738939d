/*
 * Checks the style for a picture in a room, with and without a font unit.
 */
import { expect, it } from 'vitest';
import { fitToPicture } from './fitToPicture';

const film = { width: 1920, height: 1080 };
const UNIT = 7 / 240;

// Ratios are rounded to hundredths: 1080 / 1920 = 0.5625 counts as 0.56, so a width of 1000 gives
// a height of 560. 1083 / 1920 = 0.5641 counts as 0.56 too, hence no bars. A picture of 0 by 0
// gives NaN, which is neither greater nor less.
it.each([
  ['fills a room of its shape', film, film, ['auto', 'auto', 'initial', '56.00px']],
  [
    'leaves bars above and below',
    film,
    { width: 1000, height: 1000 },
    ['auto', '560px', 'auto 0', '29.17px'],
  ],
  [
    'leaves bars beside it',
    { width: 1000, height: 500 },
    { width: 2000, height: 500 },
    ['1000px', 'auto', '0 auto', '29.166666666666668px'],
  ],
  [
    'overlooks a hair’s breadth',
    film,
    { width: 1920, height: 1083 },
    ['auto', 'auto', 'initial', '56.00px'],
  ],
  ['has no size yet', { width: 0, height: 0 }, film, ['auto', 'auto', 'initial', '56.00px']],
])('a picture that %s', (_, picture, room, [width, height, margin, fontSize]) => {
  expect(fitToPicture(picture, room, UNIT)).toEqual({ width, height, margin, fontSize });
  expect(fitToPicture(picture, room)).toEqual({ width, height, margin });
});
