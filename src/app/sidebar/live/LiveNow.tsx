/*
 * Draws a heading line with an optional dot for live content. The caller's label wins over the
 * usual words, while the dot depends on isLive alone, so a custom label can appear with or without
 * it.
 */
import { StyleSheet, View } from 'react-native';
import { TTS_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { Text } from '../../../ui/components/Text';

/**
 * Used for the size and the view box alike, so the dot's drawing is shown at a scale of one to
 * one.
 */
const DOT_SIZE = 16;

type Props = {
  isLive?: boolean;
  /** A label key in place of the usual words. */
  label?: string;
};

/** The heading of what is on now. */
export function LiveNow({ isLive = false, label }: Props) {
  const { translate } = useTranslate();
  // An empty label counts as none: the text then falls back to the live or the now-playing words.
  const text = translate(label || (isLive ? TTS_LABELS.PLAYING_LIVE : TTS_LABELS.NOW_PLAYING));
  return (
    <View style={styles.row}>
      {isLive && (
        <Icon
          name={IconName.LIVE_DOT}
          width={DOT_SIZE}
          height={DOT_SIZE}
          viewBox={`0 0 ${DOT_SIZE} ${DOT_SIZE}`}
          style={styles.dot}
        />
      )}
      <Text style={[styles.text, { textTransform: theme.TEXT_TRANSFORM }]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  dot: { marginEnd: Styles.GUTTER },
  text: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE_BIG,
  },
});
