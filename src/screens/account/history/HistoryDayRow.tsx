import { StyleSheet, View } from 'react-native';
import type { ContentItem } from '../../../data/content/types';
import { FlatListWebCompatible } from '../../../focus/FlatListWebCompatible';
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
import { calculateFocusGuideFooter } from '../grid/gridRows';
import type { DayRow } from './dayRows';

const cardProps = getBaseVideoCardProps(false);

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

type Props = DayRow & { index: number; rowCount: number };

export function HistoryDayRow({ isFirstDateRow, videos, timestamp, index, rowCount }: Props) {
  const forwardTrap = useTrapFocusForwardProps();
  return (
    <View {...forwardTrap}>
      {isFirstDateRow && (
        <Text heading style={styles.date}>
          {getLocalisedDateTime(timestamp)}
        </Text>
      )}
      <View style={styles.row}>
        <FlatListWebCompatible
          horizontal
          scrollEnabled={false}
          data={videos}
          keyExtractor={({ id }) => `${id}`}
          itemFocusKey={({ id }) => `${FocusKeys.HISTORY_VIDEO_CARD}-${id}`}
          onEnterPress={play}
          hasFramedCards
          cardStyle={styles.cell}
          contentContainerStyle={styles.cards}
          forceFocus={index === 0}
          isLastBucket={index === rowCount - 1}
          lastFocusGuideHeight={calculateFocusGuideFooter(rowCount)}
          renderItem={({ item, focused }) => (
            <VideoCard {...cardProps} data={item} focused={focused} />
          )}
        />
      </View>
    </View>
  );
}

const WIDTH = Styles.DEVICE_WIDTH - Styles.SIDEBAR_EXPANDED;

const styles = StyleSheet.create({
  date: {
    color: theme.WHITE_COLOR,
    fontSize: Styles.FONT_SIZE_BIGGER,
    marginStart: Styles.GUTTER,
    marginTop: Styles.GUTTER_SMALL,
    textTransform: theme.TEXT_TRANSFORM,
  },
  row: { flexDirection: 'row', width: WIDTH },
  cards: { padding: Styles.GUTTER, width: WIDTH },
  cell: { paddingEnd: Styles.GUTTER_BIG },
});
