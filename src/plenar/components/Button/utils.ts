import { ButtonType } from '../../elements';
import { Colors } from '../../theme';

const FILE = '@nuvratechnology/plenar/components/Button/utils';
const DARK_BELOW = 0.6;

const TEXT_TYPES: string[] = [ButtonType.PRIMARY, ButtonType.SECONDARY, ButtonType.TERTIARY];

/** Of "rgb(1, 2, 3)" and "#010203". */
export function getRGBValues(color: string): { r: number; g: number; b: number } {
  if (color.startsWith('rgb(')) {
    const parts = color.replace('rgb(', '').replace(')', '').replace(/\s/g, '').split(',');
    if (parts.length !== 3) {
      throw new Error(`>>>>Error: isColorDark ~ file: ${FILE} ~ Invalid RGB format`);
    }
    const [r = Number.NaN, g = Number.NaN, b = Number.NaN] = parts.map((part) =>
      Number.parseInt(part, 10),
    );
    return { r, g, b };
  }
  if (color.startsWith('#')) {
    const [r = Number.NaN, g = Number.NaN, b = Number.NaN] = [1, 3, 5].map((start) =>
      Number.parseInt(color.slice(start, start + 2), 16),
    );
    return { r, g, b };
  }
  throw new Error(`>>>>Error: getRGBValues ~ file: ${FILE} ~ Passed in invalid color`);
}

export function isColorDark(color: string): boolean {
  const { r, g, b } = getRGBValues(color);
  return (0.299 * r + 0.587 * g + 0.114 * b) / 255 < DARK_BELOW;
}

export function getTextColor(type: string, isFocused: boolean, isDisabled: boolean): string {
  if (isDisabled) return Colors.GREY_DARKER;
  return isFocused && TEXT_TYPES.includes(type) ? '#000000' : '#ffffff';
}
