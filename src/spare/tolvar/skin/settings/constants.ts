/*
 * Holds the choices that the caption pages offer and what each stands for. Rows are drawn from the
 * arrays and from the keys of the tables, so the order here is the order on the page. A label is
 * both the text of a row and the key by which its value is found again.
 */
import type { ColorName } from './enums';

/** Also tells what belongs to the settings. */
export const CLASSNAME = 'kq-settings';

export const COLORS: readonly ColorName[] = [
  'WHITE',
  'YELLOW',
  'GREEN',
  'CYAN',
  'BLUE',
  'MAGENTA',
  'RED',
  'BLACK',
];

export const OPACITY_LEVELS: Readonly<Record<string, number>> = {
  '0%': 0,
  '25%': 0.25,
  '50%': 0.5,
  '75%': 0.75,
  '100%': 1,
};

export const FONT_FAMILIES = [
  'Arial',
  'Verdana',
  'Lucida',
  'Times New Roman',
  'Courier',
  'Impact',
  'Trebuchet',
  'Georgia',
] as const;

/** Multiples of the usual size. */
export const FONT_SIZES: Readonly<Record<string, number>> = {
  '50%': 0.5,
  '75%': 0.75,
  '100%': 1,
  '150%': 1.5,
  '200%': 2,
  '300%': 3,
  '400%': 4,
};

type EdgeStyle = { cssProperty: string; cssValue: string; label: string };

/**
 * Several shadows become one `text-shadow` value: "Depressed" gives `rgb(204 204 204) 1px 1px,
 * rgb(34 34 34) -1px -1px`.
 */
const edge = (label: string, ...shadows: string[]): EdgeStyle => ({
  cssProperty: 'textShadow',
  cssValue: shadows.join(', '),
  label,
});

const DARK = 'rgb(34 34 34)';

export const CHARACTER_EDGE_STYLE: Readonly<Record<string, EdgeStyle>> = {
  None: edge('none', 'none'),
  'Drop Shadow': edge(
    'dropShadow',
    `${DARK} 1.68889px 1.68889px 2.53333px`,
    `${DARK} 1.68889px 1.68889px 3.37778px`,
    `${DARK} 1.68889px 1.68889px 4.22222px`,
  ),
  Raised: edge(
    'raised',
    `${DARK} 1px 1px`,
    `${DARK} 1.5px 1.5px`,
    `${DARK} 2px 2px`,
    `${DARK} 2.5px 2.5px`,
  ),
  Depressed: edge('depressed', 'rgb(204 204 204) 1px 1px', `${DARK} -1px -1px`),
  Outline: edge('outline', ...Array<string>(5).fill(`${DARK} 0px 0px 1.68889px`)),
};

/** A colour as the viewer chose it; the player reads `value` alone. */
export type TextTrackColorSetting = {
  identifier: ColorName;
  value: string;
  /**
   * Undefined when a colour was chosen before any opacity.
   */
  opacityLabel?: string;
};

/**
 * The pages fall back on `identifier` and `opacityLabel` while the viewer has set nothing; they
 * work out `value` anew.
 */
export const DEFAULT_BACKGROUND_OPACITY: TextTrackColorSetting = {
  identifier: 'BLACK',
  value: '#000',
  opacityLabel: '100%',
};

export const DEFAULT_FONT_OPACITY: TextTrackColorSetting = {
  identifier: 'WHITE',
  value: '#fff',
  opacityLabel: '100%',
};
