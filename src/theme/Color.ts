import { processColor } from 'react-native';

/** Red, green and blue, each up to 255; all none for a text that names no colour. */
function channelsOf(color: string): [number, number, number] {
  const value = Number(processColor(color) ?? 0);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

/** Up to this brightness, from 0 to 255, white is easier to read on a colour than black. */
const DARK = 128;

export const Color = {
  withOpacity: (color: string, opacity: number) =>
    `rgba(${channelsOf(color).join(', ')}, ${opacity})`,

  /** The colours of a gradient: one colour at several opacities. */
  gradientFrom: (color: string, opacities: readonly number[]): string[] =>
    opacities.map((opacity) => Color.withOpacity(color, opacity)),

  isDark(color: string): boolean {
    const [red, green, blue] = channelsOf(color);
    return red * 0.299 + green * 0.587 + blue * 0.114 < DARK;
  },
};
