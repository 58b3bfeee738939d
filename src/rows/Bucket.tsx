/*
 * Draws one row of a page: a picture behind it if the bucket has one, a header if it is featured
 * or inline, and the list of cards. Bucket turns its data into cards and flags and hands them to
 * VideoList, which deals with presses and paging. Focus is reported the other way: the row's index
 * goes up to the page, the card's index to useRowBoundary. The row is memoised with a comparison
 * of its own, which decides what makes it draw again.
 */
import { memo, useCallback, useContext, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isEqual } from '../core/values';
import { BucketType, type HorizontalAlignment } from '../data/content/enums';
import {
  hasBucketImage,
  isBucketDurationEnabled,
  isBucketMetadataHidden,
  isBucketPoster,
  isBucketRowTypeFeatured,
  isBucketRowTypeInline,
  isPlaylistImageTypeNone,
  isPlaylistImageTypeTitle,
  showAsFeaturedBucket,
} from '../data/content/predicates';
import { ContentSelectors } from '../data/content/selectors';
import type { ContentItem, DenormalizedBucket } from '../data/content/types';
import { FocusContainer } from '../focus/FocusContainer';
import { FocusGuide } from '../focus/FocusGuide';
import { FocusKeys } from '../focus/focusKeys';
import { ScreenContainerContext, useTrapFocusForwardProps } from '../focus/ScreenContainer';
import { useStore } from '../store/useStore';
import { getSourceImage } from '../theme/images';
import { Styles } from '../theme/styles';
import { ImageBackground } from '../ui/components/ImageBackground';
import { useVisibleContainerWidth } from '../ui/useVisibleContainerWidth';
import { FeaturedHeader } from './FeaturedHeader';
import { FullOverlay } from './FullOverlay';
import { HeroGradient } from './HeroGradient';
import { getRowItems, getRowTitle, isRowOfNothing } from './rowItems';
import { useRowBoundary } from './useRowBoundary';
import { type CardPress, VideoList } from './VideoList';

type Props = {
  data: DenormalizedBucket;
  /** Its place on the page. */
  index: number;
  section: string;
  items?: readonly ContentItem[];
  onCardPress?: CardPress;
  /** Stands in for the content store, for rows that are not kept there. */
  fetchNextPage?: () => void;
  /**
   * Can turn durations on where the bucket's data does not, but false cannot turn them off.
   */
  showDurationTag?: boolean;
  isRelatedBucket?: boolean;
  /** Headings over the first row of each part of the schedule, by row. */
  scheduleSubSections?: Record<string, { label: string }>;
  isLastBucket?: boolean;
  /**
   * Passed on to the list as isInView, and compared below, so the row draws again when focus comes
   * near or leaves.
   */
  isNearFocus?: boolean;
  /** The first card takes focus when the screen shows. */
  shouldFocusFirstRow?: boolean;
  nextFocusUp?: number;
  /**
   * Should stay the same function between renders: a new one makes the row draw again.
   */
  onRowFocusChange?: (index: number) => void;
  containerStyles?: StyleProp<ViewStyle>;
  videoListContainerStyles?: StyleProp<ViewStyle>;
  /**
   * The space before the first card. Without it VideoList uses CARDS_START.
   */
  contentOffset?: number;
  flatListWidth?: number;
  footerFillOffset?: number;
};

/**
 * The picture comes first, then the overlay, then the gradients, because later siblings are
 * painted over earlier ones.
 */
function RowBackground({ data, section }: Pick<Props, 'data' | 'section'>) {
  const { visibleWidth } = useVisibleContainerWidth();
  // The colour the picture fades into. Without one HeroGradient takes the realm's colour, or else
  // black.
  const color = useStore(
    (state) => ContentSelectors.getSection(state, section).background?.colour as string | undefined,
  );
  const imageUrl = data.rowTypeData?.background?.imageUrl;
  // Shared by the wrapper and the picture so that both have the same width. The height follows
  // from top and bottom being 0, so the layer is as tall as the row.
  const layer = [styles.background, { width: visibleWidth }];
  return (
    <View style={layer}>
      <ImageBackground
        source={getSourceImage(imageUrl, visibleWidth, 'AUTO')}
        style={layer}
        imageStyle={styles.picture}
      />
      <FullOverlay />
      <HeroGradient left top right bottom layerStyle={styles.gradient} color={color} />
    </View>
  );
}

/**
 * True keeps the row as it was drawn. A change in props that are not compared here, such as the
 * paging in data, shows only once something compared changes too; that is why VideoList reads the
 * paging from the store when it asks for a page.
 */
const isSameRow = (before: Props, after: Props) =>
  before.isNearFocus === after.isNearFocus &&
  before.isLastBucket === after.isLastBucket &&
  before.onRowFocusChange === after.onRowFocusChange &&
  // A row that changes its place must tell the list of the new one.
  before.index === after.index &&
  isEqual(before.data.contentList, after.data.contentList) &&
  isEqual(before.containerStyles, after.containerStyles);

/** One row of a page: its picture, its header and its cards. */
export const Bucket = memo(function Bucket(props: Props) {
  // The default replaces undefined only: an empty list passed in stays empty and does not bring
  // back contentList.
  const { data, index, section, items = data.contentList, isRelatedBucket } = props;
  const { isLastBucket = false, onRowFocusChange } = props;
  const { bucketId, rowTypeData, paging } = data;
  const { hasSidebar } = useContext(ScreenContainerContext);
  const forwardTrap = useTrapFocusForwardProps();
  // The two results belong together: the list reports which card has focus, and the container
  // around it gets the boundary props.
  const { boundary, onIndexFocusChange } = useRowBoundary(isLastBucket);

  // Memoised so that VideoList, itself memoised, gets the same array for as long as the items are
  // the same.
  const cards = useMemo(() => getRowItems(items, isRelatedBucket), [items, isRelatedBucket]);
  // An empty title gives way to the bucket's name as well, not only a missing one. The featured
  // header below does not do this and shows an empty title instead.
  const rowTitle = rowTypeData?.title || data.name;
  const title = useMemo(() => getRowTitle(rowTitle ?? ''), [rowTitle]);

  const handleFocusChange = useCallback(
    (hasFocus: boolean) => {
      // Only gaining focus is reported, so a move from row 2 to row 3 gives one call from here,
      // with 3.
      if (hasFocus) onRowFocusChange?.(index);
    },
    [onRowFocusChange, index],
  );

  const isFeatured = isBucketRowTypeFeatured(data);
  const isInline = isBucketRowTypeInline(data);
  // Settles the spacing of the row alone; whether there is a header depends on the two flags
  // above.
  const isShownAsFeatured = showAsFeaturedBucket(data);
  // One element for two places: above the list when featured, the first element in the list when
  // inline. It is memoised because in the second case it is a prop of VideoList, where a new
  // element would force another drawing. For other rows it is false.
  const header = useMemo(
    () =>
      (isFeatured || isInline) && (
        <FeaturedHeader
          isInline={isInline}
          title={rowTypeData?.title ?? ''}
          description={rowTypeData?.description ?? ''}
          textAlignment={rowTypeData?.textAlignment as HorizontalAlignment | undefined}
        />
      ),
    [isFeatured, isInline, rowTypeData],
  );

  // Must stay below all the hooks: a return before them would change their number between renders
  // once items arrive, which React does not allow.
  if (isRowOfNothing(items)) return null;

  // Later styles win, so containerStyles can override the ones before it. Entries that are false
  // are skipped.
  const containerStyle = [
    styles.container,
    isShownAsFeatured && styles.featuredContainer,
    hasSidebar && styles.besideSidebar,
    props.containerStyles,
  ];
  return (
    <View testID={`${data.exid}-${index}`} style={isShownAsFeatured && styles.featured}>
      <View {...forwardTrap} trapFocusDown={isLastBucket} style={containerStyle}>
        {hasBucketImage(data) && <RowBackground data={data} section={section} />}
        <FocusGuide autoFocus>
          <View style={props.videoListContainerStyles}>
            {isFeatured && header}
            <FocusContainer
              focusKey={`${FocusKeys.BUCKET}-${bucketId}`}
              onFocusChange={handleFocusChange}
              {...boundary}
            >
              <VideoList
                listHeader={isInline && header ? header : undefined}
                bucketId={bucketId}
                section={section}
                items={cards}
                title={title}
                hasMoreContent={paging.moreDataAvailable}
                lastSeen={paging.lastSeen}
                isFetchingNext={data.isFetchingNext}
                fetchNextPage={props.fetchNextPage}
                onCardPress={props.onCardPress}
                isDurationEnabled={isBucketDurationEnabled(data) || props.showDurationTag}
                isFeaturedBucket={isFeatured}
                isInlineBucket={isInline}
                isMetadataHidden={isBucketMetadataHidden(data)}
                isPosterBucket={isBucketPoster(data)}
                isPlaylistStyleBucket={isPlaylistImageTypeNone(data)}
                isPlaylistLandscape={isPlaylistImageTypeTitle(data)}
                playlistImageType={rowTypeData?.playlistImageType}
                isNowNextBucket={data.type === BucketType.EPG_NOW_NEXT}
                isFirstBucket={index === 0}
                isInView={props.isNearFocus}
                isLastBucket={isLastBucket}
                scheduleSubSectionLabel={props.scheduleSubSections?.[bucketId]?.label}
                shouldFocusFirstRow={props.shouldFocusFirstRow}
                nextFocusUp={props.nextFocusUp}
                onIndexFocusChange={onIndexFocusChange}
                contentOffset={props.contentOffset}
                flatListWidth={props.flatListWidth}
                footerFillOffset={props.footerFillOffset}
              />
            </FocusContainer>
          </View>
        </FocusGuide>
      </View>
    </View>
  );
}, isSameRow);

/**
 * Beside a sidebar the row may be as wide as the device less the collapsed sidebar. The background
 * has no width here because RowBackground sets it from the visible width, which is known only when
 * drawing.
 */
const styles = StyleSheet.create({
  featured: { marginVertical: Styles.PADDING_SMALLER },
  container: { marginTop: Styles.GUTTER_BIG },
  featuredContainer: { paddingTop: Styles.PADDING, paddingBottom: Styles.PADDING_SMALLER },
  besideSidebar: { maxWidth: Styles.DEVICE_WIDTH - Styles.SIDEBAR_COLLAPSED },
  background: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  picture: { width: '100%', height: '100%' },
  gradient: { height: '100%' },
});
