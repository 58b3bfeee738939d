import { memo, useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../core/platform/Platform';
import { ContentActions } from '../data/content/actions';
import { EContentType, type PlaylistImageTypes } from '../data/content/enums';
import { isContentPlaylist } from '../data/content/predicates';
import { displayGeoblocked } from '../data/content/sectionRequests';
import type { ContentItem, Id } from '../data/content/types';
import { NowAndNextCard } from '../epg/cards/NowAndNextCard';
import { navigateToLiveChannel } from '../epg/epgTimeUtils';
import { FlatListWebCompatible, type FocusListProps } from '../focus/FlatListWebCompatible';
import { FocusKeys } from '../focus/focusKeys';
import { useTranslate } from '../i18n/TranslationContext';
import type { AdConfig } from '../navigation/playbackFlow';
import { getStore } from '../store';
import { useStore } from '../store/useStore';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { getBaseVideoCardProps } from '../ui/cardImages';
import { PlaylistCard } from '../ui/components/cards/PlaylistCard';
import { SectionCard } from '../ui/components/cards/SectionCard';
import { VideoCard } from '../ui/components/cards/VideoCard';
import { LoadingCard } from '../ui/components/LoadingCard';
import { Text } from '../ui/components/Text';
import { requestRowPage } from './pageThrottle';
import { RowTitle } from './RowTitle';
import { getCardKind } from './rowItems';
import { CARDS_START, TITLE_START } from './rowMargins';
import { useWatched } from './useWatched';

const RESULT_PER_PAGE = 15;
/** A held arrow passes so many cards until further ones have come and are drawn. */
const CARDS_AHEAD = 15;

export type CardPress = (item: ContentItem, isPlaylistCard: boolean, adConfig: AdConfig) => void;

type Props = Pick<
  FocusListProps,
  'nextFocusUp' | 'isLastBucket' | 'footerFillOffset' | 'onIndexFocusChange'
> & {
  items: ContentItem[];
  bucketId: string;
  section: string;
  title: string;
  /** The key of a heading over this and the following rows. */
  scheduleSubSectionLabel?: string;
  hasMoreContent: boolean;
  lastSeen?: Id | null;
  isFetchingNext?: boolean;
  /** Stands in for the content store, for rows that are not kept there. */
  fetchNextPage?: () => void;
  onCardPress?: CardPress;
  /** The first element of the row. */
  listHeader?: FocusListProps['ListHeaderComponent'];
  isDurationEnabled?: boolean;
  isMetadataHidden?: boolean;
  isPosterBucket?: boolean;
  isPlaylistStyleBucket?: boolean;
  isPlaylistLandscape?: boolean;
  playlistImageType?: PlaylistImageTypes;
  isFeaturedBucket?: boolean;
  isInlineBucket?: boolean;
  isNowNextBucket?: boolean;
  isFirstBucket?: boolean;
  shouldFocusFirstRow?: boolean;
  /** Near enough to the focus for its pictures to load. */
  isInView?: boolean;
  contentOffset?: number;
  flatListWidth?: number;
};

/** The stored row as it is now: a row is not drawn again for a change of its paging alone. */
const getStoredRow = (bucketId: string) => getStore()?.getState().content.buckets[bucketId];

function PagingIndicator({
  bucketId,
  isFetchingNext,
}: {
  bucketId: string;
  isFetchingNext: boolean;
}) {
  const isFetching = useStore(
    ({ content }) => content.buckets[bucketId]?.isFetchingNext ?? isFetchingNext,
  );
  return isFetching ? <LoadingCard paginatingRow /> : null;
}

/** Gives the function that asks for the row's next page, no page twice unless it failed. */
function useNextPage({ bucketId, section, lastSeen, fetchNextPage }: Props) {
  const lastRequested = useRef<Id>(undefined);
  const requestPage = () => {
    if (fetchNextPage) {
      fetchNextPage();
      return;
    }
    const { paging, error, isFetchingNext } = getStoredRow(bucketId) ?? {};
    const cursor = paging ? paging.lastSeen : lastSeen;
    const isAsked = cursor && cursor === lastRequested.current && (!error || isFetchingNext);
    if (paging?.moreDataAvailable === false || isAsked) return;
    lastRequested.current = cursor ?? undefined;
    getStore()?.dispatch(
      ContentActions.fetchContentNextPageRequest({
        section,
        bucketId,
        sectionProps: { resultPerPage: RESULT_PER_PAGE, displayGeoblocked },
      }),
    );
  };
  // Whoever goes on along a row is not held back: each of its pages waits for the one before.
  return () => (lastRequested.current ? requestPage() : requestRowPage(requestPage));
}

/** Plays what runs on a channel now, and reads the channel again once it has been left. */
async function openLiveChannel({ eventId, accessLevel }: ContentItem, adConfig: AdConfig) {
  if (!eventId) return;
  const content = { id: eventId, type: EContentType.LIVE };
  await navigateToLiveChannel({ content: { ...content, accessLevel }, adConfig });
  if (Platform.isWebBased) return;
  getStore()?.dispatch(ContentActions.fetchContentByIdRequest({ ...content, force: true }));
}

/** The cards of one row, under its title. */
export const VideoList = memo(function VideoList(props: Props) {
  const { bucketId, section, title, scheduleSubSectionLabel, onCardPress } = props;
  const { isPosterBucket, isNowNextBucket = false, isInView = true, isMetadataHidden } = props;
  const items = useWatched(props.items);
  const { translate } = useTranslate();
  const [cardProps] = useState(() => getBaseVideoCardProps(isPosterBucket));
  const fetchNext = useNextPage(props);

  const handleIndexFocus = (index: number, isFocused: boolean) => {
    props.onIndexFocusChange?.(index, isFocused);
    // With the first step along the row: who only passes through it needs no more cards.
    const isAlong = isFocused && index > 0 && index > items.length - CARDS_AHEAD;
    if (isAlong && props.hasMoreContent && !props.fetchNextPage) fetchNext();
  };

  const handlePress = useCallback(
    (item: ContentItem) => () => {
      if (isNowNextBucket) {
        openLiveChannel(item, { iuLevelFour: section, neighbourhood: title });
        return;
      }
      onCardPress?.(item, isContentPlaylist(item), { iuLevelFour: section, row: title });
    },
    [isNowNextBucket, onCardPress, section, title],
  );

  const renderCard = (item: ContentItem, index: number, focused = false) => {
    switch (getCardKind(item, isNowNextBucket)) {
      case 'nothing':
        return null;
      case 'nowAndNext':
        return (
          <NowAndNextCard
            index={index}
            content={item}
            isFocused={focused}
            isInView={isInView}
            isLastCard={index === items.length - 1}
          />
        );
      case 'playlist':
        return (
          <PlaylistCard
            data={item}
            focused={focused}
            isMetadataHidden={isMetadataHidden}
            isPoster={isPosterBucket}
            isPlaylistStyle={props.isPlaylistStyleBucket}
            isPlaylistLandscape={props.isPlaylistLandscape}
            playlistImageType={props.playlistImageType}
          />
        );
      case 'section':
        return <SectionCard data={item} focused={focused} isMetadataHidden={isMetadataHidden} />;
      case 'video':
        return (
          <VideoCard
            {...cardProps}
            data={item}
            focused={focused}
            isDurationEnabled={props.isDurationEnabled}
            isMetadataHidden={isMetadataHidden}
            isPoster={isPosterBucket}
          />
        );
    }
  };

  const cardStyle = [
    styles.card,
    props.isFeaturedBucket && styles.featuredCard,
    isNowNextBucket && Platform.isTVOS && styles.nowNextCard,
  ];
  return (
    <View>
      {scheduleSubSectionLabel ? (
        <Text style={[styles.subSection, props.isFirstBucket && styles.firstSubSection]}>
          {translate(scheduleSubSectionLabel)}
        </Text>
      ) : null}
      {!props.isFeaturedBucket && !props.isInlineBucket && <RowTitle title={title} />}
      <FlatListWebCompatible
        horizontal
        data={items}
        renderItem={({ item, index, focused }) => renderCard(item, index, focused)}
        hasFramedCards
        cardStyle={cardStyle}
        ListHeaderComponent={props.listHeader}
        ListFooterComponent={
          <PagingIndicator bucketId={bucketId} isFetchingNext={Boolean(props.isFetchingNext)} />
        }
        canPaginate={props.hasMoreContent}
        fetchNext={fetchNext}
        focusKeyItemType={`${FocusKeys.VIDEO_LIST}-${section}-${bucketId}`}
        // Wherever a card moves to in its row, the focus goes with it.
        keyExtractor={({ type, id }) => `${type}-${id}`}
        onEnterPress={handlePress}
        onIndexFocusChange={handleIndexFocus}
        forceFocus={props.shouldFocusFirstRow}
        isLastBucket={props.isLastBucket}
        nextFocusUp={props.nextFocusUp}
        footerFillOffset={props.footerFillOffset}
        listTitle={title}
        extraData={isNowNextBucket ? isInView : undefined}
        style={[styles.list, props.flatListWidth ? { width: props.flatListWidth } : undefined]}
        contentContainerStyle={{
          paddingStart: props.contentOffset ?? CARDS_START,
          // The last card stands clear of the screen's edge as the first one does of the sidebar.
          paddingEnd: CARDS_START,
        }}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  subSection: {
    color: theme.TITLE_COLOR,
    fontFamily: theme.TERTIARY_FONT,
    fontSize: Styles.FONT_SIZE_BIGGER,
    fontWeight: 'bold',
    textTransform: theme.TEXT_TRANSFORM,
    paddingStart: TITLE_START,
    paddingTop: Styles.GUTTER_LARGE,
    paddingBottom: Styles.GUTTER_BIG,
  },
  firstSubSection: { paddingTop: 0 },
  list: { maxWidth: '100%', marginEnd: 0 },
  card: {
    alignItems: 'center',
    paddingVertical: Styles.GUTTER,
    paddingHorizontal: Styles.GUTTER_SMALL,
  },
  featuredCard: { paddingBottom: Styles.GUTTER + Styles.FEATURED_BUCKET_PADDING_BOTTOM },
  nowNextCard: { paddingEnd: Styles.GUTTER_SMALL + Styles.GUTTER },
});
