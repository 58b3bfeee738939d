/*
 * Draws one row of a programme guide, choosing its shape by two flags on the row's data: the
 * hours, the day selector, or else a channel. A channel's programmes are prepared for the current
 * time range before EPGChannel gets them, and the last row may give way to a button that asks for
 * more channels. Moves through time and further pages go up through handlers that take the
 * bucketId, while loading state is read from the store. Rows that gain focus report their index,
 * and the time bar compares its own index with the last focused one to decide whether to hide.
 */
import { memo, useCallback, useMemo, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentSelectors } from '../../data/content/selectors';
import type { Id } from '../../data/content/types';
import { glide } from '../../device/motion';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusGuide, useFocusGuideDestinationRef } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { currentFocusKeyRef } from '../../focus/state';
import { getFromDateFN } from '../../i18n/dates';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { getState } from '../../store';
import { useStore } from '../../store/useStore';
import { Styles } from '../../theme/styles';
import { EPG_PAGE_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { Text } from '../../ui/components/Text';
import { EPG_MARGIN_LEFT } from '../epgConstants';
import { type EPGGridRow, getEPGFocusKey, isEPGFocused } from '../epgSectionUtils';
import { type EPGBucketTimeRange, navigateToLiveChannel } from '../epgTimeUtils';
import { EPGChannel } from './EPGChannel';
import { EPGLoadMore } from './EPGLoadMore';
import { EPGTimebar } from './EPGTimebar';
import { EPGTimeSelector } from './EPGTimeSelector';
import type { FocusedRow } from './focusedRow';
import { prepareProgrammes } from './prepareProgrammes';
import { TimeSelectHandlerAction } from './timeSelect';
import type { EPGBuckets } from './useEPGBucket';
import { useGuideColor } from './useGuideColor';

const DATE_PATTERN = 'E, do MMM';
const FADE_IN_MS = 250;
/** Televisions cut off so much at the top, where the time bar may come to stand. */
const SAFE_MARGIN = Styles.DEVICE_HEIGHT * 0.05;

/**
 * The handlers' types are picked from EPGBuckets, so a changed signature there shows up here when
 * types are checked.
 */
type Props = Pick<
  EPGBuckets,
  | 'getAndUpdateTimeRange'
  | 'handleEPGVerticalPagination'
  | 'handlePressEPGCard'
  | 'handleResetFocusOnFirstNewChannel'
  | 'moveBack'
  | 'moveForward'
> & {
  /** One row of a guide: its time controls, its time bar or a channel. */
  channel: EPGGridRow;
  /**
   * Goes into focus keys and handler calls, and finds the bucket in the store.
   */
  bucketId: string;
  /** Its place on the page. */
  index: number;
  section: string;
  /**
   * Only `current` is read here, for the range that programmes are prepared for.
   */
  timeRange: EPGBucketTimeRange;
  visibleTimeRange: [start: string, end: string];
  liveIndicatorPosition?: number;
  /** The first programme takes focus. */
  forceFocus: boolean;
  onRowFocusChange: (index: number) => void;
  /**
   * Cancels the upward shift that the date selector gets as the first thing on a page.
   */
  isHeroDirectlyAbove: boolean;
  /**
   * Lives outside React's state and is subscribed to, so a move of focus redraws the time bar only
   * when its answer changes.
   */
  lastFocusedRow: FocusedRow;
};

/**
 * Reads the store at the moment of the call without subscribing, so it suits handlers and not
 * rendering.
 */
const getBucket = (bucketId: string) => ContentSelectors.getBucketById(getState(), bucketId);

/** Whether the viewer has gone on to what stands below the guide. */
function useIsGuideLeft({ lastFocusedRow, index, channel, bucketId }: Props): boolean {
  // Subscribed to, unlike getBucket, because the end of a fetch must bring a new answer even if
  // focus stays where it is.
  const isLoading = useStore((state) =>
    Boolean(ContentSelectors.getBucketById(state, bucketId)?.isFetchingNext),
  );
  // The answer is worked out again when lastFocusedRow notifies or the row renders. The focus key
  // read inside is a plain ref and brings about no update by itself.
  return useSyncExternalStore(lastFocusedRow.subscribe, () => {
    // Before any row had focus the index counts as 0, so the guide is not left. For a time bar at
    // index 4, a last row of 2 or 4 ends here with false, and only 5 or more goes on to the checks
    // below.
    if ((lastFocusedRow.get() ?? 0) <= index || isLoading) return false;
    // A visit to the side menu is not leaving the guide, though focus is then outside its channels
    // too.
    const isInMenu = currentFocusKeyRef.current.startsWith(FocusKeys.SIDE_NAV_BAR);
    return !isInMenu && !isEPGFocused(channel.categoryId as Id);
  });
}

/** The date and the hours. It may stay on top while the channels scroll below it. */
function TimeIndicatorRow(props: Props) {
  const [from, to] = props.visibleTimeRange;
  // Hiding changes the opacity alone, so the row keeps its height and the channels below do not
  // jump.
  const isHidden = useIsGuideLeft(props);
  const backgroundColor = useGuideColor(props.section);
  return (
    <View style={[styles.timeIndicator, { opacity: isHidden ? 0 : 1, backgroundColor }]}>
      <Text numberOfLines={1} style={styles.date}>
        {getFromDateFN(from, DATE_PATTERN)}
      </Text>
      <EPGTimebar from={from} to={to} />
    </View>
  );
}

function DateSelectorRow(props: Props) {
  const { channel, bucketId, index, visibleTimeRange, isHeroDirectlyAbove, onRowFocusChange } =
    props;
  const { moveBack, moveForward, getAndUpdateTimeRange } = props;
  // Both parts must come from one call: the ref goes down to the time selector, and the
  // destinations go to the full-width guide around it.
  const { destinations, ref } = useFocusGuideDestinationRef();
  // Serves as the container's key and as the prefix given to the time selector. The preferred
  // child is this key, an underscore and the EPG_TODAY label, so the three uses must change
  // together.
  const focusKey = getEPGFocusKey(FocusKeys.EPG_TIME_SELECTOR, bucketId, channel.id);
  const handleFocusChange = useCallback(
    (hasFocus: boolean) => {
      // Losing focus is not reported, so the page hears only of the row that was entered.
      if (hasFocus) onRowFocusChange(index);
    },
    [onRowFocusChange, index],
  );
  // The later style wins, so the row is pulled up by GUTTER_BIG in place of being pushed down by
  // GUTTER_BIGGER.
  const isTopOfPage = index === 0 && !isHeroDirectlyAbove;
  return (
    <View
      style={[styles.dateSelector, isTopOfPage && styles.topOfPage]}
      testID={EPG_PAGE_ID.DATE_SELECTOR_WRAPPER}
    >
      <FocusGuide destinations={destinations} isEnabledForAndroid style={styles.focusGuide}>
        <FocusContainer
          focusKey={focusKey}
          preferredChildFocusKey={`${focusKey}_${TRANSLATION_LABELS.EPG_TODAY}`}
          onFocusChange={handleFocusChange}
        >
          <EPGTimeSelector
            focusKeyPrefix={focusKey}
            visibleTimeRange={visibleTimeRange}
            focusableRef={ref}
            goToToday={() => getAndUpdateTimeRange(bucketId)}
            handleFetchRequest={(action) => () =>
              action === TimeSelectHandlerAction.NEXT ? moveForward(bucketId) : moveBack(bucketId)
            }
          />
        </FocusContainer>
      </FocusGuide>
    </View>
  );
}

function ChannelRow(props: Props) {
  const { channel, bucketId, index, timeRange, onRowFocusChange, moveBack, moveForward } = props;
  // Taken out as two values, so that the memo compares these and not the object that holds them.
  const { fromTs, toTs } = timeRange.current;
  // EPGChannel is memoised, and a new object on every render would make it draw all its programmes
  // again.
  const prepared = useMemo(
    () => ({
      ...channel,
      programmes: prepareProgrammes(channel.programmes ?? [], { fromTs, toTs }),
    }),
    [channel, fromTs, toTs],
  );
  const handleFocusBoundaryPress = useCallback(
    (action: TimeSelectHandlerAction) => {
      // Presses during a fetch are dropped, not queued. The state is read at the press, so the
      // callback need not change when a fetch starts or ends.
      if (getBucket(bucketId)?.isFetchingNext) return;
      if (action === TimeSelectHandlerAction.NEXT) moveForward(bucketId);
      else moveBack(bucketId);
    },
    [bucketId, moveBack, moveForward],
  );
  const { forceFocus, handleResetFocusOnFirstNewChannel } = props;
  // EPGChannel calls this again when its identity changes while the row has focus, so it must stay
  // stable and bear repetition. The reset handler is called only while the row is being forced to
  // take focus.
  const handleRowFocusChange = useCallback(() => {
    if (forceFocus) handleResetFocusOnFirstNewChannel();
    onRowFocusChange(index);
  }, [forceFocus, handleResetFocusOnFirstNewChannel, onRowFocusChange, index]);
  return (
    <EPGChannel
      channel={prepared}
      bucketId={bucketId}
      section={props.section}
      visibleTimeRange={props.visibleTimeRange}
      liveIndicatorPosition={props.liveIndicatorPosition}
      forceInitialFocus={props.forceFocus}
      isHeroDirectlyAbove={props.isHeroDirectlyAbove}
      handlePressEPGCard={props.handlePressEPGCard}
      navigateToLiveChannel={navigateToLiveChannel}
      handleFocusBoundaryPress={handleFocusBoundaryPress}
      onRowFocusChange={handleRowFocusChange}
    />
  );
}

/** The last channel makes room for a button as long as there are more of them. */
function ChannelOrMoreRow(props: Props) {
  const { channel, bucketId, index, onRowFocusChange, handleEPGVerticalPagination } = props;
  // Gives a plain boolean, so the row redraws only when it flips. Once a fetch has started the
  // button is gone and the channel itself is drawn in its place.
  const canLoadMore = useStore((state) => {
    if (!channel.showFooter) return false;
    const bucket = ContentSelectors.getBucketById(state, bucketId);
    return Boolean(bucket?.paging?.moreDataAvailable && !bucket.isFetchingNext);
  });
  if (!canLoadMore) return <ChannelRow {...props} />;
  // The paging mark is read at the press, so it is the store's newest and not the one from the
  // last render.
  const loadMore = () =>
    handleEPGVerticalPagination(channel.epgChannelNumber)(
      getBucket(bucketId)?.paging?.lastSeen,
      channel.epgChannelsCount,
      bucketId,
    );
  return (
    // The key that every channel's row is found by.
    <FocusContainer focusKey={`${FocusKeys.EPG_CHANNEL}-${channel.id}`}>
      <EPGLoadMore
        focusKey={getEPGFocusKey(FocusKeys.EPG_LOAD_MORE, bucketId, channel.id)}
        onPress={loadMore}
        onFocus={(focused) => focused && onRowFocusChange(index)}
      />
    </FocusContainer>
  );
}

/** Any of the rows that a guide on a section's page is made of. */
export const EPGBucket = memo(function EPGBucket(props: Props) {
  // The time bar is checked first and would win if both flags were set.
  const { isTimeIndicator, isDateSelector } = props.channel;
  if (isTimeIndicator) return <TimeIndicatorRow {...props} />;
  if (isDateSelector) return <DateSelectorRow {...props} />;
  return <ChannelOrMoreRow {...props} />;
});

/**
 * The time bar's top padding and the cut in the date selector's bottom margin are the same
 * SAFE_MARGIN. Where one follows the other, the gap seen between them stays one GUTTER, less the
 * overlap of 1, so change the two together.
 */
const styles = StyleSheet.create({
  timeIndicator: {
    // Over the row above, so that no line shows between them.
    marginTop: -1,
    paddingTop: SAFE_MARGIN,
    ...glide('opacity', FADE_IN_MS),
  },
  date: {
    marginStart: EPG_MARGIN_LEFT,
    marginBottom: Styles.GUTTER_SMALL,
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_BIG,
  },
  dateSelector: {
    width: Styles.DEVICE_WIDTH - Styles.SIDEBAR_COLLAPSED,
    marginTop: Styles.GUTTER_BIGGER,
    marginBottom: Styles.GUTTER - SAFE_MARGIN,
  },
  topOfPage: { marginTop: -Styles.GUTTER_BIG },
  focusGuide: { width: '100%' },
});
