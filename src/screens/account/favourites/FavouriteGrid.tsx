/*
 * Draws the favourites as a grid of focusable cards, plays the one that is pressed and requests
 * the next page when the list asks for it. On mount it chooses the card to take focus from a ref
 * that its parent owns, and every card that gains focus writes its id back there, so the place
 * outlasts this component. Further pages go through the store and arrive as a longer list of
 * videos.
 */
import { type RefObject, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTrack } from '../../../analytics/AnalyticsContext';
import { FavoritesEvents } from '../../../analytics/events/browsing';
import { removeProtectedData } from '../../../analytics/removeProtectedData';
import { ContentActions } from '../../../data/content/actions';
import { ContentSection, EContentType, Endpoints } from '../../../data/content/enums';
import type { ContentItem, Id } from '../../../data/content/types';
import { FlatListWebCompatible } from '../../../focus/FlatListWebCompatible';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { playVideoHandler } from '../../../navigation/playbackFlow';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { getStore } from '../../../store';
import { ACCOUNT_PAGE_CARDS_PER_ROW } from '../../../theme/grid';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { getBaseVideoCardProps } from '../../../ui/cardImages';
import { VideoCard } from '../../../ui/components/cards/VideoCard';
import { LoadingCard } from '../../../ui/components/LoadingCard';

const cardProps = getBaseVideoCardProps(false);

/**
 * Serves both the request and, passed through removeProtectedData, the analytics event.
 */
const NEXT_PAGE = {
  bucketId: `${EContentType.VOD}.${ContentSection.FAVOURITE}`,
  endpoint: Endpoints.FAVOURITE,
  section: ContentSection.FAVOURITE,
};

const play = ({ id, type, subEvents, state }: ContentItem) =>
  playVideoHandler({
    adConfig: { iuLevelFour: ROUTE_NAMES.Favourites },
    content: { id, type, subEvents, state },
  });

type Props = {
  videos: ContentItem[];
  canPaginate: boolean;
  isFetchingNext: boolean;
  /** The card to come back to; one that is no favourite any more gives way to the first. */
  lastFocused: RefObject<Id | undefined>;
};

export function FavouriteGrid({ videos, canPaginate, isFetchingNext, lastFocused }: Props) {
  const track = useTrack();
  // Worked out once, on mount. With ids 7, 8, 9 and 9 focused last, the index is 2; if the last
  // one is gone, or none was focused yet, findIndex gives -1 and Math.max turns it into 0.
  const [startIndex] = useState(() =>
    Math.max(
      0,
      videos.findIndex(({ id }) => id === lastFocused.current),
    ),
  );
  // Held as an id and not as an index, so that the claim to focus stays with the same card when
  // cards before it come or go. Focus moving later does not change it.
  const [startId] = useState(videos[startIndex]?.id);

  // The event is tracked before the request is dispatched; without a store only the request is
  // dropped.
  const fetchNext = () => {
    track(FavoritesEvents.LOAD_MORE, removeProtectedData(NEXT_PAGE));
    getStore()?.dispatch(ContentActions.fetchContentNextPageRequest(NEXT_PAGE));
  };
  const renderCard = (item: ContentItem) => (
    <View style={styles.cell}>
      <FocusableElement
        focusKey={`${FocusKeys.FAVOURITE}_${FocusKeys.FAVOURITE_VIDEO_CARD}_${item.id}`}
        testID={`${item.type}-${item.id}`}
        accessibilityLabel={item.title}
        isFramed
        forceFocus={item.id === startId}
        onFocusChange={(isFocused) => {
          // Only gaining focus is noted. When focus leaves the grid, the last card therefore stays
          // remembered.
          if (isFocused) lastFocused.current = item.id;
        }}
        onEnterPress={() => play(item)}
      >
        {(focused) => <VideoCard {...cardProps} data={item} focused={focused} />}
      </FocusableElement>
    </View>
  );
  // All loaded videos count as the initial render, so that the card to come back to is asked for
  // at once, however far down it is.
  return (
    <View style={styles.clip}>
      <FlatListWebCompatible
        data={videos}
        numColumns={ACCOUNT_PAGE_CARDS_PER_ROW}
        isVerticalParent
        shouldScroll
        canPaginate={canPaginate}
        fetchNext={fetchNext}
        focusKeyItemType={FocusKeys.FAVOURITE_VIDEO_CARD}
        keyExtractor={({ id }) => `${id}`}
        initialNumToRender={videos.length}
        ListFooterComponent={
          isFetchingNext ? (
            <View style={styles.loading}>
              <LoadingCard />
            </View>
          ) : null
        }
        renderItem={({ item }) => renderCard(item)}
        contentContainerStyle={styles.content}
        columnWrapperStyle={styles.row}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  clip: { flex: 1, overflow: 'hidden', paddingBottom: Styles.GUTTER_LARGE },
  content: { padding: Styles.GUTTER, backgroundColor: theme.BACKGROUND_COLOR },
  row: { paddingVertical: Styles.PADDING_SMALL },
  cell: { height: Styles.CARD_HEIGHT, marginEnd: Styles.GUTTER },
  loading: { paddingStart: Styles.GUTTER },
});
