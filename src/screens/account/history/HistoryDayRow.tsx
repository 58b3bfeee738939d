/*
 * Draws one row of watched videos, headed by the date when it is the first row of its day. The
 * rows come from getDayRows, which puts the same timestamp on each row of a day, so isFirstDateRow
 * alone decides whether the date shows. The cards themselves are left to CardRow, which gets the
 * videos, the key builders and the play handler.
 */
import { StyleSheet, View } from 'react-native';
import type { ContentItem } from '../../../data/content/types';
import { FocusKeys } from '../../../focus/focusKeys';
import { useTrapFocusForwardProps } from '../../../focus/ScreenContainer';
import { getLocalisedDateTime } from '../../../i18n/dates';
import { playVideoHandler } from '../../../navigation/playbackFlow';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { getBaseVideoCardProps } from '../../../ui/cardImages';
import { VideoCard } from '../../../ui/components/cards/VideoCard';
import { Text } from '../../../ui/components/Text';
import { CardRow } from '../grid/CardGrid';
import type { DayRow } from './dayRows';

const cardProps = getBaseVideoCardProps(false);

/**
 * Takes the item first and returns the handler, so playback starts only when that handler runs. An
 * item without episodeInformation passes through with seasonId and seriesId undefined.
 */
const play =
  ({ id, type, subEvents, state, episodeInformation }: ContentItem) =>
  () =>
    playVideoHandler({
      adConfig: { iuLevelFour: ROUTE_NAMES.History },
      content: {
        id,
        type,
        subEvents,
        state,
        seasonId: episodeInformation?.season,
        seriesId: episodeInformation?.seriesInformation?.id,
      },
    });

/**
 * Neither index nor rowCount is read here: both reach CardRow through the rest object place, as
 * would any further prop that isn't destructured.
 */
type Props = DayRow & { index: number; rowCount: number };

export function HistoryDayRow({ isFirstDateRow, videos, timestamp, ...place }: Props) {
  const forwardTrap = useTrapFocusForwardProps();
  return (
    <View {...forwardTrap}>
      {isFirstDateRow && (
        <Text heading style={styles.date}>
          {getLocalisedDateTime(timestamp)}
        </Text>
      )}
      <CardRow
        {...place}
        items={videos}
        keyExtractor={({ id }) => `${id}`}
        itemFocusKey={({ id }) => `${FocusKeys.HISTORY_VIDEO_CARD}-${id}`}
        onEnterPress={play}
        renderItem={({ item, focused }) => (
          <VideoCard {...cardProps} data={item} focused={focused} />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  date: {
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_BIGGER,
    marginStart: Styles.GUTTER,
    marginTop: Styles.GUTTER_SMALL,
    textTransform: theme.TEXT_TRANSFORM,
  },
});
