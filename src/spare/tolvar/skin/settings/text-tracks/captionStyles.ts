/*
 * Describes each side of the captions' look as data, so that one page can serve them all.
 * `getChoice` reads from the player's settings the row to tick, and `getChange` turns a row's
 * label into the settings to send. Colour and opacity pages work on the same field, each keeping
 * the other's half.
 */
import type { TextTrackDisplaySettings } from '../../../../../tolvar/player/types';
import {
  CHARACTER_EDGE_STYLE,
  COLORS,
  DEFAULT_BACKGROUND_OPACITY,
  DEFAULT_FONT_OPACITY,
  FONT_FAMILIES,
  FONT_SIZES,
  OPACITY_LEVELS,
  type TextTrackColorSetting,
} from '../constants';
import type { ColorName, TextTrackOption } from '../enums';
import { getColorAsRgba, getOpacityValueFromLabel } from '../utils';

/** One side of how captions look: what can be chosen, what is, and what a choice changes. */
export type CaptionStyle = {
  title: string;
  choices: readonly string[];
  /**
   * Undefined leaves all rows without a tick.
   */
  getChoice(settings: TextTrackDisplaySettings): string | undefined;
  /**
   * Returns just the field that changes, not the whole settings.
   */
  getChange(choice: string, settings: TextTrackDisplaySettings): TextTrackDisplaySettings;
};

type ColorField = 'fontColor' | 'backgroundColor' | 'windowColor';

const getColor = (settings: TextTrackDisplaySettings, field: ColorField) =>
  settings[field] as TextTrackColorSetting | undefined;

/**
 * "YELLOW" with "50%" gives `rgba(255, 255, 0, 0.5)`. Without a label the colour is opaque, and
 * the label stays undefined.
 */
function makeColor(identifier: ColorName, opacityLabel?: string): TextTrackColorSetting {
  const value = getColorAsRgba(identifier, getOpacityValueFromLabel(opacityLabel));
  return { identifier, value, opacityLabel };
}

/** A new colour is as opaque as the one before. */
const color = (title: string, field: ColorField): CaptionStyle => ({
  title,
  choices: COLORS,
  getChoice: (settings) => getColor(settings, field)?.identifier,
  getChange: (choice, settings) => ({
    [field]: makeColor(choice as ColorName, getColor(settings, field)?.opacityLabel),
  }),
});

/**
 * The preset stands in for what isn't set yet: choosing "25%" for a font without a colour gives
 * white at 0.25, while background and window start from black.
 */
const opacity = (
  title: string,
  field: ColorField,
  preset = DEFAULT_BACKGROUND_OPACITY,
): CaptionStyle => ({
  title,
  choices: Object.keys(OPACITY_LEVELS),
  getChoice: (settings) => getColor(settings, field)?.opacityLabel ?? preset.opacityLabel,
  getChange: (choice, settings) => ({
    [field]: makeColor(getColor(settings, field)?.identifier ?? preset.identifier, choice),
  }),
});

export const CAPTION_STYLES: Record<TextTrackOption, CaptionStyle> = {
  FONT_FAMILY: {
    title: 'Font family',
    choices: FONT_FAMILIES,
    getChoice: ({ fontFamily }) => fontFamily,
    getChange: (fontFamily) => ({ fontFamily }),
  },
  FONT_COLOR: color('Font colour', 'fontColor'),
  FONT_SIZE: {
    title: 'Font size',
    choices: Object.keys(FONT_SIZES),
    getChoice: ({ fontSize }) => (fontSize as { identifier?: string } | undefined)?.identifier,
    // "150%" becomes `1.5em`; the identifier is kept so that `getChoice` can find the row again.
    getChange: (identifier) => {
      const fontSize = { identifier, value: `${FONT_SIZES[identifier]}em` };
      return { fontSize };
    },
  },
  BACKGROUND_COLOR: color('Background color', 'backgroundColor'),
  BACKGROUND_OPACITY: opacity('Background opacity', 'backgroundColor'),
  WINDOW_COLOR: color('Window colour', 'windowColor'),
  WINDOW_OPACITY: opacity('Window opacity', 'windowColor'),
  CHARACTER_EDGE_STYLE: {
    title: 'Character Edge Style',
    choices: Object.keys(CHARACTER_EDGE_STYLE),
    // This is the key of the table, such as "Drop Shadow", and not the `label` inside its entry,
    // which wouldn't match a row.
    getChoice: ({ characterEdgeStyle }) =>
      (characterEdgeStyle as { label?: string } | undefined)?.label,
    getChange: (label) => {
      // A label that the table doesn't have gives an empty property and value.
      const { cssProperty = '', cssValue = '' } = CHARACTER_EDGE_STYLE[label] ?? {};
      const characterEdgeStyle = { cssProperty, cssValue, label };
      return { characterEdgeStyle };
    },
  },
  FONT_OPACITY: opacity('Font opacity', 'fontColor', DEFAULT_FONT_OPACITY),
};
