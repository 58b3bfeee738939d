/*
 * Draws a small translated label in one corner of the parent box. The position string is split
 * into one vertical and one horizontal edge, and both get the same offset. The colour behind the
 * text alone tells a running programme from a later one.
 */
import { StyleSheet, View } from 'react-native';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { Styles } from '../../theme/styles';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { Text } from '../../ui/components/Text';

/**
 * White at 30 percent, so the picture shines through behind the white text.
 */
const LATER_COLOR = 'rgba(255, 255, 255, 0.3)';

type Props = {
  /** Bright; a programme that will be live later is only hinted at. */
  isLiveNow?: boolean;
  /**
   * `start` and `end` follow the reading direction, so the badge changes sides in right-to-left
   * layouts.
   */
  position?: 'top-start' | 'top-end' | 'bottom-start' | 'bottom-end';
  /** From the corner's edges. */
  offset?: number;
};

/** "Live" in a corner of the picture that it is drawn in. */
export function LiveBadge({
  isLiveNow = false,
  position = 'bottom-end',
  offset = Styles.GUTTER,
}: Props) {
  const { translate } = useTranslate();
  // Sets one edge of each axis: `top-end` with an offset of 8 becomes `{ top: 8, end: 8 }`. The
  // other two edges stay unset, so the badge keeps the size of its text.
  const place = {
    [position.startsWith('top') ? 'top' : 'bottom']: offset,
    [position.endsWith('start') ? 'start' : 'end']: offset,
  };
  const backgroundColor = isLiveNow ? theme.ERROR_COLOR : LATER_COLOR;
  return (
    <View style={styles.layer} testID={GENERIC_TEST_ID.LIVE_BADGE}>
      <View style={[styles.badge, place, { backgroundColor }]}>
        <Text numberOfLines={1} style={[styles.text, { textTransform: theme.TEXT_TRANSFORM }]}>
          {translate(TRANSLATION_LABELS.LIVE)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', width: '100%', height: '100%' },
  badge: {
    position: 'absolute',
    zIndex: 2,
    borderRadius: Styles.BORDER_RADIUS,
    paddingVertical: Styles.PADDING_SMALLER,
  },
  text: {
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_SMALLER,
    fontWeight: 'bold',
    textAlign: 'center',
    paddingHorizontal: Styles.PADDING_SMALLER,
  },
});
