import { processColor } from 'react-native';

/** Red, green and blue, each up to 255; all none for a text that names no colour. */
function channelsOf(color: string): [number, number, number] {
  const value = Number(processColor(color) ?? 0);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

/** Up to this brightness, from 0 to 255, white is easier to read on a colour than black. */
const DARK = 128;

/** So many steps of a shade look like none. */
const SHADE_STEPS = 12;

/** Where a curve stands that the values pull to themselves, from the first to the last. */
const curveAt = (values: readonly number[], way: number): number =>
  values.length < 2
    ? (values[0] ?? 0)
    : curveAt(
        values.slice(1).map((value, index) => {
          const last = values[index] ?? 0;
          return last + (value - last) * way;
        }),
        way,
      );

export const Color = {
  withOpacity: (color: string, opacity: number) =>
    `rgba(${channelsOf(color).join(', ')}, ${opacity})`,

  /** The colours of a gradient: one colour at several opacities. */
  gradientFrom: (color: string, opacities: readonly number[]): string[] =>
    opacities.map((opacity) => Color.withOpacity(color, opacity)),

  /** As `gradientFrom`, but softly: over a picture no line shows where the colour begins. */
  shadeFrom: (color: string, opacities: readonly number[]): string[] =>
    Array.from({ length: SHADE_STEPS + 1 }, (_, step) =>
      Color.withOpacity(color, Number(curveAt(opacities, step / SHADE_STEPS).toFixed(3))),
    ),

  isDark(color: string): boolean {
    const [red, green, blue] = channelsOf(color);
    return red * 0.299 + green * 0.587 + blue * 0.114 < DARK;
  },
};
