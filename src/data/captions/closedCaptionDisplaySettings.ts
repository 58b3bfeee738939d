/*
 * Holds the choices a viewer has for styling captions and the style that applies before anything
 * is chosen. Fixed tables pair an identifier with the value for the renderer, and the exported
 * getters turn a table into options by stamping each row with the field asked for. The default
 * style is written out separately and repeats identifiers and values from those tables, so a
 * change to a table row may need the same change there. Identifiers link the parts: opacities are
 * looked up by them, and colours, edges, sizes and fonts also take their labels from them.
 */
import { TTS_LABELS } from '../../i18n/labelKeys';

/** The ten fields of a caption style. The font family goes by "fontStyle", here and in storage. */
export const DisplaySettingFieldType = {
  FONT_SIZE: 'fontSize',
  FONT_COLOR: 'fontColor',
  FONT_FAMILY: 'fontStyle',
  FONT_OPACITY: 'fontOpacity',
  WINDOW_COLOR: 'windowColor',
  WINDOW_OPACITY: 'windowOpacity',
  BACKGROUND_COLOR: 'backgroundColor',
  CHARACTER_EDGE_STYLE: 'characterEdgeStyle',
  CHARACTER_EDGE_COLOR: 'characterEdgeColor',
  BACKGROUND_OPACITY: 'backgroundOpacity',
} as const;
/**
 * The union of the stored names, such as 'fontSize' or 'fontStyle', not of the upper-case keys. It
 * shares its name with the constant, so one import gives both.
 */
export type DisplaySettingFieldType =
  (typeof DisplaySettingFieldType)[keyof typeof DisplaySettingFieldType];

const Field = DisplaySettingFieldType;

/** One value of one field. */
export type DisplaySettingOption = {
  /**
   * Needed because the same colour or opacity can belong to several fields: '0,0,0' alone doesn't
   * say whether it is for the window or the background.
   */
  type: DisplaySettingFieldType;
  /** Tells the option from the others of its table. */
  identifier: string;
  /** As the caption renderer takes it, but a colour, which is its three numbers only. */
  value: string;
  /** Its own name in a list of options; its field's name in a style. */
  label: string;
  /**
   * True when the label is a key to look up in the translations, false when it is shown as it
   * stands, such as '75%' or 'Casual'.
   */
  shouldTranslateLabel: boolean;
  /** Edge styles only; the second with the edge's colour filled in. */
  cssProperty?: string;
  /**
   * The getters below leave this unset, as the edge's colour isn't known to them. The default
   * style can set it outright, because 'none' has no colour to fill in.
   */
  cssValue?: string;
  /** Font families only. */
  fontVariant?: string;
};

/** One complete caption style. */
export type CaptionDisplayOptions = Record<DisplaySettingFieldType, DisplaySettingOption>;

/** The label keys that name the fields. */
const DisplaySettingLabel = {
  FONT_SIZE: TTS_LABELS.FONT_SIZE,
  FONT_STYLE: TTS_LABELS.FONT_TYPE,
  FONT_COLOR: TTS_LABELS.FONT_COLOR,
  FONT_OPACITY: TTS_LABELS.FONT_OPACITY,
  WINDOW_COLOR: TTS_LABELS.WINDOW_COLOR,
  WINDOW_OPACITY: TTS_LABELS.WINDOW_OPACITY,
  CHARACTER_EDGE_STYLE: TTS_LABELS.CHARACTER_EDGE_STYLE,
  CHARACTER_EDGE_COLOR: TTS_LABELS.CHARACTER_EDGE_COLOR,
  BACKGROUND_COLOR: TTS_LABELS.BACKGROUND_COLOR,
  BACKGROUND_OPACITY: TTS_LABELS.BACKGROUND_OPACITY,
} as const;

/** A colour's label key is its identifier too. */
const DisplaySettingColourLabel = {
  WHITE: 'closedCaptionColourWhite',
  BLACK: 'closedCaptionColourBlack',
  RED: 'closedCaptionColourRed',
  GREEN: 'closedCaptionColourGreen',
  BLUE: 'closedCaptionColourBlue',
  YELLOW: 'closedCaptionColourYellow',
  MAGENTA: 'closedCaptionColourMagenta',
  CYAN: 'closedCaptionColourCyan',
} as const;

/**
 * The keys must match the label keys above, and their order is the order in which the colours are
 * offered. A bare triple leaves the opacity to its own field: '255,0,0' and '0.75' can be joined
 * as rgba(255,0,0,0.75).
 */
const COLOURS: Record<string, string> = {
  closedCaptionColourWhite: '255,255,255',
  closedCaptionColourBlack: '0,0,0',
  closedCaptionColourRed: '255,0,0',
  closedCaptionColourGreen: '0,255,0',
  closedCaptionColourBlue: '0,0,255',
  closedCaptionColourYellow: '255,255,0',
  closedCaptionColourMagenta: '255,0,255',
  closedCaptionColourCyan: '0,255,255',
};

/**
 * These strings are also the keys of OPACITIES. If one is renamed here alone, its lookup finds
 * nothing and the option gets an empty value.
 */
const DisplaySettingOpacityIdentifier = {
  TRANSPARENT: 'transparent',
  SEMI_TRANSPARENT: 'semi_transparent',
  SEMI_OPAQUE: 'semi_opaque',
  OPAQUE: 'opaque',
} as const;

/**
 * Joined to the identifiers by the upper-case names, so both objects need the same keys.
 * SEMI_OPAQUE, for example, gives 'semi_opaque', the label '75%' and the value '0.75'.
 */
const DisplaySettingOpacityLabel = {
  TRANSPARENT: '0%',
  SEMI_TRANSPARENT: '25%',
  SEMI_OPAQUE: '75%',
  OPAQUE: '100%',
} as const;

/**
 * Keyed by the identifier rather than by the upper-case name. The values are fractions of one, as
 * CSS takes an alpha.
 */
const OPACITIES: Record<string, string> = {
  transparent: '0',
  semi_transparent: '0.25',
  semi_opaque: '0.75',
  opaque: '1',
};

/** Shares of 3rem. */
const FontSizeIdentifier = {
  SMALLER: '50%',
  SMALL: '75%',
  STANDARD: '100%',
  LARGE: '150%',
  LARGER: '175%',
  LARGEST: '200%',
} as const;

/**
 * Each value is worked out by hand from its share: 75% of 3rem is 2.25rem and 175% is 5.25rem. A
 * new base size means changing every row, and the '3rem' of the default style too.
 */
const FONT_SIZES = [
  { identifier: FontSizeIdentifier.SMALLER, value: '1.5rem' },
  { identifier: FontSizeIdentifier.SMALL, value: '2.25rem' },
  { identifier: FontSizeIdentifier.STANDARD, value: '3rem' },
  { identifier: FontSizeIdentifier.LARGE, value: '4.5rem' },
  { identifier: FontSizeIdentifier.LARGER, value: '5.25rem' },
  { identifier: FontSizeIdentifier.LARGEST, value: '6rem' },
];

const IFontFamilyIdentifier = {
  DEFAULT: 'Default',
  MONOSPACED_SERIF: 'Monospaced Serif',
  PROPORTIONAL_SERIF: 'Proportional Serif',
  MONOSPACED_SANS_SERIF: 'Monospaced Sans-Serif',
  PROPORTIONAL_SANS_SERIF: 'Proportional Sans-Serif',
  CASUAL: 'Casual',
  CURSIVE: 'Cursive',
  SMALL_CAPITALS: 'Small Capitals',
} as const;

const Family = IFontFamilyIdentifier;

/** The renderer's own font, else a published one, else any of the kind. */
const family = (
  identifier: string,
  name: string,
  fallback: string,
  generic: string,
  fontVariant = 'none',
) => ({
  identifier,
  value: `"ostrel-CC-${name}-font", "${fallback}", ${generic}`,
  fontVariant,
});

/**
 * The default names no font of its own, so it is written out instead of going through `family`.
 * The casual row, for instance, becomes "ostrel-CC-Casual-font", "Handlee", casual, tried from
 * left to right. Small capitals alone set a variant, which still shapes the text when its last
 * resort, plain sans-serif, is used.
 */
const FONT_FAMILIES = [
  { identifier: Family.DEFAULT, value: 'sans-serif', fontVariant: 'none' },
  family(Family.MONOSPACED_SERIF, 'MonospacedSerif', 'Courier Prime', 'monospace'),
  family(Family.PROPORTIONAL_SERIF, 'ProportionalSerif', 'PT Serif Caption', 'serif'),
  family(Family.MONOSPACED_SANS_SERIF, 'MonospacedSansSerif', 'PT Mono', 'monospace'),
  family(Family.PROPORTIONAL_SANS_SERIF, 'ProportionalSansSerif', 'PT Sans Caption', 'sans-serif'),
  family(Family.CASUAL, 'Casual', 'Handlee', 'casual'),
  family(Family.CURSIVE, 'Cursive', 'Dancing Script', 'cursive'),
  family(Family.SMALL_CAPITALS, 'SmallCapitals', 'Marcellus SC', 'sans-serif', 'small-caps'),
];

/** An edge's label key is its identifier too. */
const CharacterEdgeLabels = {
  NO_EDGE: 'closedCaptionNone',
  MEDIUM_EDGE: 'closedCaptionEdgeMedium',
  RAISED_EDGE: 'closedCaptionEdgeRaised',
  DEPRESSED: 'closedCaptionEdgeDepressed',
  UNIFORM: 'closedCaptionEdgeUniform',
  DROP_SHADOW: 'closedCaptionEdgeDropShadow',
} as const;

/**
 * Every edge is drawn as a text shadow, so choosing another one replaces the last, and 'none'
 * removes it. The value is still a template wherever it holds the colour placeholder.
 */
const edge = (identifier: string, value: string) => ({
  identifier,
  cssProperty: 'textShadow',
  value,
});

/**
 * Marks where the edge's colour belongs. Whatever fills it in must replace every occurrence, as a
 * raised edge has three.
 */
const COLOUR = '{{colorValue}}';

/**
 * The look comes from the offsets. Raised stacks three shadows along one diagonal, depressed sets
 * two at opposite corners, uniform has no offset and a 10px blur, and the drop shadow keeps one
 * offset while its blur grows.
 */
const CHARACTER_EDGE_STYLES = [
  edge(CharacterEdgeLabels.NO_EDGE, 'none'),
  edge(CharacterEdgeLabels.MEDIUM_EDGE, `2px 2px ${COLOUR}`),
  edge(
    CharacterEdgeLabels.RAISED_EDGE,
    `${COLOUR} 1px 1px, ${COLOUR} 1.5px 1.5px, ${COLOUR} 2px 2px`,
  ),
  edge(CharacterEdgeLabels.DEPRESSED, `${COLOUR} 1px 1px, ${COLOUR} -1px -1px`),
  edge(CharacterEdgeLabels.UNIFORM, `${COLOUR} 0px 0px 10px`),
  edge(
    CharacterEdgeLabels.DROP_SHADOW,
    `${COLOUR} 1.33333px 1.33333px 2px, ${COLOUR} 1.33333px 1.33333px 2.66667px, ${COLOUR} 1.33333px 1.33333px 3.33333px`,
  ),
];

/**
 * Reads only keys the table itself has. A plain index with a word such as 'constructor' would
 * return something inherited from Object.prototype instead of undefined.
 */
const own = (table: Record<string, string>, key: string) =>
  Object.hasOwn(table, key) ? table[key] : undefined;

const getOpacityValue = (identifier: string) => own(OPACITIES, identifier);

/**
 * The label here names the field, so it is translated even for a font size, whose own label '100%'
 * is not. `more` is spread last and can therefore override anything before it.
 */
const initial = (
  type: DisplaySettingFieldType,
  label: string,
  identifier: string,
  value: string,
  more?: Partial<DisplaySettingOption>,
): DisplaySettingOption => ({
  type,
  identifier,
  value,
  label,
  shouldTranslateLabel: true,
  ...more,
});

const { BLACK, WHITE } = DisplaySettingColourLabel;
const { OPAQUE, SEMI_OPAQUE, TRANSPARENT } = DisplaySettingOpacityIdentifier;

/** White on a dark ground, to be read on any picture. Its order is the order in which the fields are listed. */
export const defaultDisplayOptions: CaptionDisplayOptions = {
  fontStyle: initial(Field.FONT_FAMILY, DisplaySettingLabel.FONT_STYLE, 'Default', 'sans-serif'),
  fontColor: initial(Field.FONT_COLOR, DisplaySettingLabel.FONT_COLOR, WHITE, '255,255,255'),
  fontOpacity: initial(Field.FONT_OPACITY, DisplaySettingLabel.FONT_OPACITY, OPAQUE, '1'),
  fontSize: initial(Field.FONT_SIZE, DisplaySettingLabel.FONT_SIZE, '100%', '3rem'),
  backgroundColor: initial(
    Field.BACKGROUND_COLOR,
    DisplaySettingLabel.BACKGROUND_COLOR,
    BLACK,
    '0,0,0',
  ),
  backgroundOpacity: initial(
    Field.BACKGROUND_OPACITY,
    DisplaySettingLabel.BACKGROUND_OPACITY,
    SEMI_OPAQUE,
    '0.75',
  ),
  characterEdgeStyle: initial(
    Field.CHARACTER_EDGE_STYLE,
    DisplaySettingLabel.CHARACTER_EDGE_STYLE,
    CharacterEdgeLabels.NO_EDGE,
    'none',
    { cssProperty: 'textShadow', cssValue: 'none' },
  ),
  characterEdgeColor: initial(
    Field.CHARACTER_EDGE_COLOR,
    DisplaySettingLabel.CHARACTER_EDGE_COLOR,
    BLACK,
    '0,0,0',
  ),
  windowColor: initial(Field.WINDOW_COLOR, DisplaySettingLabel.WINDOW_COLOR, BLACK, '0,0,0'),
  windowOpacity: initial(
    Field.WINDOW_OPACITY,
    DisplaySettingLabel.WINDOW_OPACITY,
    TRANSPARENT,
    '0',
  ),
};

type Type = DisplaySettingFieldType;

// The options of a field. Each carries the field it is asked for, as several share one table.

export const getOpacitiesByIdentifier = (type: Type): DisplaySettingOption[] =>
  (['TRANSPARENT', 'SEMI_TRANSPARENT', 'SEMI_OPAQUE', 'OPAQUE'] as const).map((name) => ({
    type,
    identifier: DisplaySettingOpacityIdentifier[name],
    value: getOpacityValue(DisplaySettingOpacityIdentifier[name]) ?? '',
    label: DisplaySettingOpacityLabel[name],
    shouldTranslateLabel: false,
  }));

/**
 * Label and identifier are both the table's key. The field is the only input, so each colour field
 * is offered the same list.
 */
export const getColoursByOpacity = (type: Type): DisplaySettingOption[] =>
  Object.entries(COLOURS).map(([label, value]) => ({
    type,
    value,
    identifier: label,
    label,
    shouldTranslateLabel: true,
  }));

/**
 * The least a row must have. Rows may carry more, such as `fontVariant` or `cssProperty`, and
 * `toOptions` copies those along although this type doesn't mention them.
 */
type TableEntry = Pick<DisplaySettingOption, 'identifier' | 'value'>;

/**
 * Spreading makes a new object for each row, so changing an option leaves the shared table as it
 * was.
 */
const toOptions = (table: TableEntry[], type: Type, shouldTranslateLabel: boolean) =>
  table.map((entry) => ({ ...entry, type, label: entry.identifier, shouldTranslateLabel }));

/**
 * The percentage is shown as it stands, while the rem size beside it is what gets applied.
 */
export const getFontSizes = (type: Type): DisplaySettingOption[] =>
  toOptions(FONT_SIZES, type, false);

export const getFontFamilies = (type: Type): DisplaySettingOption[] =>
  toOptions(FONT_FAMILIES, type, false);

/**
 * An edge's identifier is a translation key, hence the true. The value still has its placeholder,
 * to be filled once a colour is known.
 */
export const getCharacterStyles = (type: Type): DisplaySettingOption[] =>
  toOptions(CHARACTER_EDGE_STYLES, type, true);
