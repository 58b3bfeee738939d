/*
 * Draws one programme as a focusable-looking row: picture on one side, start time, title and
 * optional description on the other. A badge joins the time while the programme is running. That
 * is judged against the clock when the row renders, and no timer here renders it again.
 */
import { StyleSheet, View } from 'react-native';
import type { ExternalEPGItem } from '../../../data/guide/types';
import { getLocalisedTime } from '../../../i18n/dates';
import { useTranslate } from '../../../i18n/TranslationContext';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { CardFrame } from '../../../ui/components/cards/FocusIndicator';
import { ImageBackground } from '../../../ui/components/ImageBackground';
import { ImagePlaceholder } from '../../../ui/components/ProgressiveImage';
import { Text } from '../../../ui/components/Text';

/**
 * Whole numbers, since the same size goes into the picture request and the layout.
 */
const WIDTH = Math.round(Styles.CARD_WIDTH);
/**
 * Also the height of the row, so the picture fills it from top to bottom.
 */
const HEIGHT = Math.round(Styles.CARD_HEIGHT);

/**
 * The start counts, the end does not: a start of 1000 with a duration of 500 is on air from 1000
 * to 1499, and at 1500 the next programme may take over. Both are in milliseconds, like
 * Date.now(). Without a duration the span is empty, so the answer is false at any time.
 */
const isOnAir = ({ startTime, duration }: ExternalEPGItem, now = Date.now()) =>
  startTime <= now && now < startTime + (duration ?? 0);

/** One programme: when it is on, and what it is about. */
export function EPGContentRow({ event, focused }: { event: ExternalEPGItem; focused: boolean }) {
  const { translate } = useTranslate();
  // Either the smaller font or `false`, which adds no style.
  const isSmall = Styles.DEVICE_WIDTH < Styles.WIDTH_1080P && styles.small;
  return (
    <CardFrame focused={focused}>
      <View style={styles.row}>
        <ImageBackground
          source={getSourceImage(event.thumbnailImage, WIDTH, HEIGHT)}
          width={WIDTH}
          height={HEIGHT}
          placeholder={ImagePlaceholder.VIDEO}
          showPlaceholder
        />
        <View style={styles.texts}>
          <View style={styles.time}>
            <Text>{getLocalisedTime(event.startTime)}</Text>
            {isOnAir(event) && (
              <Text style={styles.badge}>{translate('liveNow').toUpperCase()}</Text>
            )}
          </View>
          <Text subheading numberOfLines={2} style={isSmall}>
            {event.title}
          </Text>
          {event.description ? (
            <Text numberOfLines={2} style={isSmall}>
              {event.description}
            </Text>
          ) : null}
        </View>
      </View>
    </CardFrame>
  );
}

/**
 * The badge needs its hidden overflow for the background to follow the rounded corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: HEIGHT, backgroundColor: theme.BLACK_TRANSLUCENT },
  texts: { flex: 1, padding: Styles.GUTTER_SMALL, justifyContent: 'center' },
  time: { flexDirection: 'row', alignItems: 'center', columnGap: Styles.GUTTER },
  small: { fontSize: Styles.FONT_SIZE_SMALL },
  badge: {
    paddingHorizontal: Styles.GUTTER_SMALL,
    borderRadius: Styles.BORDER_RADIUS,
    overflow: 'hidden',
    color: theme.WHITE_COLOR,
    backgroundColor: theme.ERROR_COLOR,
    fontSize: Styles.FONT_SIZE_SMALLER,
  },
});
