/*
 * Loads the items of one row and hands them to the shared Bucket component in the shape it
 * expects. The strategy hook picks the source by the row's type, and an effect asks for the first
 * page if there are no items yet. Paging and presses go through callbacks made once, which read
 * the current strategy and row from a ref renewed on every render.
 */
import debounce from 'lodash.debounce';
import { useContext, useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import {
  BucketType,
  ContentSection,
  PlaylistImageTypes,
  RowTypes,
  ViewType,
} from '../../../data/content/enums';
import { getPlaylistBucketId } from '../../../data/content/transformers';
import type { ContentItem, DenormalizedBucket, Id, Paging } from '../../../data/content/types';
import { getActiveRoute } from '../../../navigation/navigationService';
import type { AdapterProps } from '../../../plenar/adapter';
import { Bucket } from '../../../rows/Bucket';
import { Styles } from '../../../theme/styles';
import { ComposedPageContext } from '../../page/ComposedPageContext';
import { gutter } from '../../page/composedTheme';
import { openBucketItem } from './bucketPress';
import { BUCKET_PADDING_HORIZONTAL, CARDS_OFFSET, styles } from './styles';
import { useContentStrategy } from './useContentStrategy';

type Attributes = { id?: Id; type?: string; items?: ContentItem[]; paging?: Partial<Paging> };

/**
 * The first press acts at once, and each further one renews the pause: of presses at 0, 600 and
 * 1200 ms only the first opens something.
 */
const PRESS_PAUSE_IN_MS = 1000;
/**
 * One shared array, since a new [] in each render would make the memoised data below change every
 * time.
 */
const NO_ITEMS: ContentItem[] = [];

/** The row's look; its heading is an element of its own. */
const ROW = {
  section: 'PLAYLIST',
  type: BucketType.VOD,
  rowTypeData: {
    background: {},
    hideMetadata: false,
    rowCount: 1,
    rowType: RowTypes.BASIC,
    playlistImageType: PlaylistImageTypes.TITLE,
    videoDurationDisplayMode: 'SHOW',
  },
};

const LIST_WIDTH = Styles.DEVICE_WIDTH - (Platform.isWebBased ? gutter : gutter / 2);
const wrapperStyle = [
  styles.bucketWrapper,
  {
    height:
      Styles.COMPOSED_BUCKET_HEIGHT_NO_TITLE + (Platform.isWebBased ? -Styles.PADDING_TINY : 0),
  },
];

/** The "bucket" element: a row whose items the app loads itself. Another row starts afresh. */
export const ComposedBucket = (props: AdapterProps<Attributes>) => (
  <ComposedRow key={props.id} {...props} />
);

/**
 * It is keyed by id, so a new id mounts it again, with a new bucket id and a new first request.
 */
function ComposedRow({ id, type, items, paging }: AdapterProps<Attributes>) {
  const isRelated = type === ViewType.RELATED;
  const { watchlistId, seriesId } = useContext(ComposedPageContext);
  const strategy = useContentStrategy({
    id,
    type,
    viewItems: isRelated ? items : undefined,
    viewPagingDetails: paging,
  });
  // Worked out once and kept: without an id it is built from the key of the route active at that
  // moment, and it does not follow later navigation.
  const [bucketId] = useState(() => getPlaylistBucketId(id ?? getActiveRoute()?.key ?? ''));

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once, when the row is first drawn
  useEffect(() => {
    // A related row that came with items does not ask again, and a row of unknown type has no
    // strategy and asks for nothing.
    if (strategy?.items.length === 0) strategy.fetchContent();
  }, []);

  // The callbacks below are created in the first render only. Without this ref they would keep the
  // paging cursor and row of that render.
  const latest = useRef({ strategy, row: {} });
  latest.current = { strategy, row: { id, type, watchlistId, seriesId } };
  // For the row's life: its cards compare them.
  const [operations] = useState(() => ({
    fetchNextPage() {
      const now = latest.current.strategy;
      // Nothing is requested while a page is on its way or when no more is known to exist.
      if (now?.moreDataAvailable && !now.isFetching) now.fetchNextPage();
    },
    handleCardPress: debounce(
      (item: ContentItem) => openBucketItem(item, latest.current.row),
      PRESS_PAUSE_IN_MS,
      { leading: true, trailing: false },
    ),
  }));

  const { items: contentList = NO_ITEMS, isFetching = false } = strategy ?? {};
  const { lastSeen, moreDataAvailable = false } = strategy ?? {};
  const data = useMemo(
    () =>
      ({
        ...ROW,
        bucketId,
        exid: bucketId,
        contentList,
        isFetching,
        paging: { moreDataAvailable, lastSeen },
      }) as unknown as DenormalizedBucket,
    [bucketId, contentList, isFetching, moreDataAvailable, lastSeen],
  );
  // An empty row takes no space, yet it stays mounted, so it appears once its first items arrive.
  if (contentList.length === 0) return null;
  return (
    <View style={wrapperStyle}>
      <Bucket
        data={data}
        index={0}
        isNearFocus
        items={contentList}
        section={ContentSection.PLAYLIST}
        onCardPress={operations.handleCardPress}
        fetchNextPage={operations.fetchNextPage}
        containerStyles={styles.container}
        videoListContainerStyles={styles.videoListContainer}
        contentOffset={CARDS_OFFSET}
        flatListWidth={LIST_WIDTH}
        footerFillOffset={Platform.isTVOS ? 2 * BUCKET_PADDING_HORIZONTAL : 0}
        showDurationTag
        isRelatedBucket={isRelated}
      />
    </View>
  );
}
