import { Animated, Platform, type TextStyle } from 'react-native';
import { Colors } from './theme';

const LINE_HEIGHT = 1.3;
const TAG_TEXT_COLOR = '#9D9E9F';
const ARABIC = 'ar';

type Labels = Partial<Record<string, { value: string }>>;

/** A label goes before a literal text, even where it has no text. */
export function getText(text?: string, labels?: Labels, label?: string): string | undefined {
  return label && labels ? labels[label]?.value : text || '';
}

export const getTextColor = (color: string | undefined, isInsideTags: boolean) =>
  isInsideTags ? (color ?? TAG_TEXT_COLOR) : color;

export const getLineHeight = (fontSizeMultiplier: number, fontSize: number) =>
  Math.round(fontSizeMultiplier * fontSize * LINE_HEIGHT);

/** Ends a text after so many lines where the platform's own text does not. */
export const getTextEllipsis = (
  fontSizeMultiplier: number,
  fontSize: number,
  lineCount: number,
  color?: string,
) =>
  ({
    display: '-webkit-box',
    WebkitBoxOrient: 'vertical',
    WebkitLineClamp: lineCount,
    maxHeight: getLineHeight(fontSizeMultiplier, fontSize) * lineCount,
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    color: color || Colors.WHITE,
  }) as unknown as TextStyle;

/** Devices know best how high a line of Arabic is. */
export const isLineHeightApplicable = (language?: string) =>
  language !== ARABIC || Platform.OS === 'web';

export const isNativeTVArabicLineHeight = (language?: string) =>
  language === ARABIC && !!Platform.isTV;

export function startAnimation(value: Animated.Value, toValue: number, duration: number) {
  Animated.timing(value, { toValue, duration, useNativeDriver: true }).start();
}

/** "EN" of "en-GB". */
export const getLanguageCode = (languageTag: string) =>
  (languageTag.split('-')[0] ?? '').toUpperCase();

/** Tells 0 from nothing given. */
export const getNumberValue = <Value>(value: Value, fallback: number) =>
  value === 0 ? 0 : value || fallback;

export type Token = { key: string; value: string | number };

export const reduceTokens = (tokens: readonly Token[]): Record<string, string | number> =>
  Object.fromEntries(tokens.map(({ key, value }) => [key, value]));
