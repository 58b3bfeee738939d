/** Of 0 to 1: below this brightness a colour counts as dark. */
const DARK_BELOW = 0.6;

const FILE = '@nuvratechnology/plenar/components/Button/utils';

/** Of "rgb(1, 2, 3)" and "#010203". */
export function getRGBValues(color: string): { r: number; g: number; b: number } {
  if (color.startsWith('#')) {
    // In "#0a141e" the pairs at 1, 3 and 5 give 10, 20 and 30; anything after them is ignored.
    const pairAt = (start: number) => Number.parseInt(color.slice(start, start + 2), 16);
    return { r: pairAt(1), g: pairAt(3), b: pairAt(5) };
  }
  // The bracket is part of the test, so "rgba(" is refused too.
  if (!color.startsWith('rgb(')) {
    throw new Error(`>>>>Error: getRGBValues ~ file: ${FILE} ~ Passed in invalid color`);
  }
  const parts = color.slice('rgb('.length).split(',');
  if (parts.length !== 3) {
    throw new Error(`>>>>Error: isColorDark ~ file: ${FILE} ~ Invalid RGB format`);
  }
  // `parseInt` skips leading blanks and stops at the bracket: " 3)" gives 3.
  const [r, g, b] = parts.map((part) => Number.parseInt(part, 10)) as [number, number, number];
  return { r, g, b };
}

export function isColorDark(color: string): boolean {
  const { r, g, b } = getRGBValues(color);
  // Green weighs most, yet pure green gives 0.587 and still counts as dark.
  return (0.299 * r + 0.587 * g + 0.114 * b) / 255 < DARK_BELOW;
}
