import tinycolor from 'tinycolor2';

export const Color = {
  /** The colours of a gradient: one colour at several opacities. */
  gradientFrom: (color: string, opacities: readonly number[]): string[] =>
    opacities.map((opacity) => tinycolor(color).setAlpha(opacity).toRgbString()),
};
