/*
 * Turns the chosen caption options into styles and into updates for the caption renderer. Colours
 * are stored as bare triples with the opacity in an option of its own, so the builders join the
 * two into one rgba value. An edge style is a template into which the edge colour is filled. The
 * same helpers serve the whole style and the single change, which keeps both in agreement. Two
 * lookups complete this: the options offered for a field, and the filling up of an incomplete
 * style.
 */
import {
  type CaptionDisplayOptions,
  type DisplaySettingFieldType,
  type DisplaySettingOption,
  defaultDisplayOptions,
  getCharacterStyles,
  getColoursByOpacity,
  getFontFamilies,
  getFontSizes,
  getOpacitiesByIdentifier,
} from './closedCaptionDisplaySettings';

type Style = CaptionDisplayOptions;

/**
 * Both parts are texts put in as they stand: "255,0,0" and "0.75" give "rgba(255,0,0,0.75)".
 */
const getColourValue = (triple: string, alpha: string) => `rgba(${triple},${alpha})`;

/**
 * An edge option that names no CSS property is drawn as a text shadow.
 */
const getEdgeProperty = ({ cssProperty = 'textShadow' }: DisplaySettingOption) => cssProperty;

/** The shadow of an edge style in a colour, which is always opaque. */
const getEdge = (template: string, triple: string) =>
  template.replaceAll('{{colorValue}}', getColourValue(triple, '1'));

export const getBackgroundStyles = ({
  backgroundColor,
  backgroundOpacity,
}: Pick<Style, 'backgroundColor' | 'backgroundOpacity'>) => ({
  backgroundColor: getColourValue(backgroundColor.value, backgroundOpacity.value),
});

export const getWindowStyles = ({
  windowColor,
  windowOpacity,
}: Pick<Style, 'windowColor' | 'windowOpacity'>) => ({
  backgroundColor: getColourValue(windowColor.value, windowOpacity.value),
});

/**
 * The key of the edge is computed, because the edge option itself may say which CSS property draws
 * it.
 */
export const getFontStyles = ({
  fontColor,
  fontSize,
  fontStyle,
  fontOpacity,
  characterEdgeStyle,
  characterEdgeColor,
}: Omit<Style, 'windowColor' | 'windowOpacity' | 'backgroundColor' | 'backgroundOpacity'>): Record<
  string,
  string
> => ({
  color: getColourValue(fontColor.value, fontOpacity.value),
  fontSize: fontSize.value,
  fontFamily: fontStyle.value,
  [characterEdgeStyle.cssProperty ?? 'textShadow']: getEdge(
    characterEdgeStyle.value,
    characterEdgeColor.value,
  ),
});

/** One change as the caption renderer takes it. */
type CaptionUpdate =
  | { fontFamily: string }
  | {
      /**
       * Every member is optional here, though each update made below sets just one.
       */
      [Member in
        | 'fontColor'
        | 'fontSize'
        | 'backgroundColor'
        | 'windowColor']?: DisplaySettingOption;
    }
  | { characterEdgeStyle: DisplaySettingOption & { cssProperty: string; cssValue: string } };

/**
 * The renderer knows no opacities and no edge colour: each goes into the colour or edge it belongs
 * to, whose present value stands in `current`.
 */
export function formatToCCDisplaySetting(
  option: DisplaySettingOption,
  current: Style,
): CaptionUpdate | undefined {
  // The rest of the chosen option is kept, its type included: semi-opaque chosen over red yields a
  // fontColor whose type is still "fontOpacity" and whose value is "rgba(255,0,0,0.75)".
  const inColour = (triple: string, alpha: string) => ({
    ...option,
    value: getColourValue(triple, alpha),
  });
  switch (option.type) {
    case 'fontStyle':
      // The font goes out as a bare text, not as an option.
      return { fontFamily: option.value };
    case 'fontColor':
      return { fontColor: inColour(option.value, current.fontOpacity.value) };
    case 'fontOpacity':
      return { fontColor: inColour(current.fontColor.value, option.value) };
    case 'fontSize':
      return { fontSize: option };
    case 'backgroundColor':
      return { backgroundColor: inColour(option.value, current.backgroundOpacity.value) };
    case 'backgroundOpacity':
      return { backgroundColor: inColour(current.backgroundColor.value, option.value) };
    case 'characterEdgeStyle':
      // The option's value remains the template; cssValue carries it with the present edge colour
      // filled in.
      return {
        characterEdgeStyle: {
          ...option,
          cssProperty: getEdgeProperty(option),
          cssValue: getEdge(option.value, current.characterEdgeColor.value),
        },
      };
    case 'characterEdgeColor':
      // The edge in use is spread here, not the chosen colour, so the update names the edge style
      // and only its cssValue takes the new colour.
      return {
        characterEdgeStyle: {
          ...current.characterEdgeStyle,
          cssProperty: getEdgeProperty(current.characterEdgeStyle),
          cssValue: getEdge(current.characterEdgeStyle.value, option.value),
        },
      };
    case 'windowColor':
      return { windowColor: inColour(option.value, current.windowOpacity.value) };
    case 'windowOpacity':
      return { windowColor: inColour(current.windowColor.value, option.value) };
    default:
      // An option of an unknown type, for instance from stored data, yields no update.
      return undefined;
  }
}

/**
 * The record type demands an entry for every field, so a new field does not compile until it has
 * its list. Each getter is handed the field's type, as several fields share one getter.
 */
const OPTIONS: Record<
  DisplaySettingFieldType,
  (type: DisplaySettingFieldType) => DisplaySettingOption[]
> = {
  fontStyle: getFontFamilies,
  fontColor: getColoursByOpacity,
  backgroundColor: getColoursByOpacity,
  characterEdgeColor: getColoursByOpacity,
  windowColor: getColoursByOpacity,
  fontOpacity: getOpacitiesByIdentifier,
  backgroundOpacity: getOpacitiesByIdentifier,
  windowOpacity: getOpacitiesByIdentifier,
  fontSize: getFontSizes,
  characterEdgeStyle: getCharacterStyles,
};

/** What the viewer may choose for the field of this option. */
export const getCurrentTabOptions = ({ type }: Pick<DisplaySettingOption, 'type'>) =>
  Object.hasOwn(OPTIONS, type) ? OPTIONS[type](type) : undefined;

/** A stored style in full: what it lacks is as in the default one. */
export const formatDisplaySettings = (style: Partial<Style>): Style =>
  Object.fromEntries(
    Object.entries(defaultDisplayOptions).map(([key, option]) => [
      key,
      { ...option, ...style[key as DisplaySettingFieldType] },
    ]),
  ) as Style;
