import { memo, useMemo } from 'react';
import {
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { TRANSLATION_LABELS } from '../i18n/labelKeys';
import { useIsRTL } from '../i18n/RTLContext';
import { useTranslate } from '../i18n/TranslationContext';
import type { DrawingProps } from './artwork';
import { IconName } from './IconName';
import { IconRegistry } from './IconRegistry';
import { styles } from './styles';

export type IconProps = Omit<DrawingProps, 'style'> &
  ViewProps & {
    name: IconName;
    /** What a text badge says, or a label after a drawing. */
    text?: string;
    /** For the text of a text badge. */
    textStyle?: StyleProp<TextStyle>;
  };

const BADGE_LABELS: ReadonlyMap<string, string> = new Map([
  [IconName.LIVE, TRANSLATION_LABELS.LIVE],
  [IconName.PREMIERE, TRANSLATION_LABELS.PREMIERE_BADGE_TITLE],
]);

/** The icons that point along the reading direction. */
const MIRRORED_NAMES: readonly IconName[] = [
  IconName.LOGOUT,
  IconName.LEFT_ARROW,
  IconName.RIGHT_ARROW,
];
const MIRRORED: ViewStyle = { transform: [{ rotateY: '180deg' }] };

const REDRAW_PROPS = [
  'fill',
  'fillOpacity',
  'height',
  'name',
  'text',
  'viewBox',
  'width',
] as const satisfies readonly (keyof IconProps)[];

/** Icons stand on every card: a style that is made anew at each draw must not draw them again. */
const looksTheSame = (previous: IconProps, next: IconProps) =>
  REDRAW_PROPS.every((key) => Object.is(previous[key], next[key]));

/** Any icon of the app, by its name: a drawing, or a short text on a plate. */
export const Icon = memo(function Icon(props: IconProps) {
  const { name, text, style, textStyle } = props;
  const { translate } = useTranslate();

  if (name === IconName.TEXT) {
    if (!text) {
      if (__DEV__) console.error('Provide the text prop to show a valid Text icon');
      return null;
    }
    return <Badge text={text} style={style} textStyle={textStyle} />;
  }

  const label = BADGE_LABELS.get(name);
  if (label) {
    return <Badge text={translate(label).toUpperCase()} style={[styles.liveContainer, style]} />;
  }
  return <DrawnIcon {...props} />;
}, looksTheSame);

type BadgeProps = { text: string; style: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> };

const Badge = ({ text, style, textStyle }: BadgeProps) => (
  <View style={[styles.container, style]}>
    <Text style={[styles.textIcon, textStyle]}>{text}</Text>
  </View>
);

function DrawnIcon({
  name,
  text,
  width,
  height,
  fill,
  viewBox,
  fillOpacity,
  style,
  textStyle: _,
  ...viewProps
}: IconProps) {
  const isMirrored = useIsRTL() && MIRRORED_NAMES.includes(name);
  const Drawing = IconRegistry.get(name);
  const drawing = useMemo(
    () => Drawing && <Drawing {...{ width, height, fill, viewBox, fillOpacity }} />,
    [Drawing, width, height, fill, viewBox, fillOpacity],
  );
  if (!drawing) return null;
  return (
    <View {...viewProps} style={[style, isMirrored && MIRRORED]}>
      {drawing}
      {text ? <Text style={styles.textNextToIcon}>{text}</Text> : null}
    </View>
  );
}
