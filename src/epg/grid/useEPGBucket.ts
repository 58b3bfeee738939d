/*
 * Keeps a past, a current and a future range of hours for each guide on a page, and requests
 * programmes as they change. The moves read the ranges through the latest ref, send a request to
 * the store and then set the new ranges in the reducer; visible ranges and live lines are derived
 * from those. Effects cover what no press starts: guides that arrive later, a return after the
 * hours have run out, and channels added while other hours are in sight. The handler for presses
 * on a card stands apart and uses none of this state.
 */
import {
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useReducer,
  useRef,
  useState,
} from 'react';
import { $realm } from '../../core/realm';
import { ContentActions } from '../../data/content/actions';
import type { DenormalizedBucket, Id } from '../../data/content/types';
import type { EPGProgrammeItem } from '../../data/guide/types';
import type { PlayContent, PlayRequest } from '../../data/playback/types';
import { playVideoHandler } from '../../navigation/playbackFlow';
import { getStore } from '../../store';
import { getFuture, getNearestHalfHour, getPast } from '../cards/epgcards/time';
import { LIVE_INDICATOR_INTERVAL, TIME_RANGE_TO_PAGINATE } from '../epgConstants';
import { type EPGGridRow, isBucketEPGChannel } from '../epgSectionUtils';
import {
  type EPGBucketTimeRange,
  type EPGTimeRange,
  filterEPGChannelsWithoutTimeRanges,
  findLiveIndicatorPositionByBucketId,
  findTimeRangeByBucketId,
  findVisibleTimeRangeByBucketId,
  getLiveIndicatorPositionsFromTimeRanges,
  getPresentTimeRange,
  getVisibleTimeRanges,
  mapEPGTimeRanges,
} from '../epgTimeUtils';

type TimeRanges = ReturnType<typeof mapEPGTimeRanges>;
type State = { timeRanges: TimeRanges };
type Action = {
  type: 'SET_TIME_RANGE';
  bucketId: string;
  timeRange: EPGBucketTimeRange;
};

/** Which hours each guide of a page shows. */
function epgBucketTimeRangeReducer(state: State, action: Action): State {
  if (action.type !== 'SET_TIME_RANGE') {
    console.warn(`Unhandled action: ${(action as { type: string }).type}`);
    return state;
  }
  const { bucketId, timeRange } = action;
  // Takes the old entry out before adding the new one, so the bucket ends up with exactly one. The
  // entry moves to the end, so ranges must be looked up by id and not by index.
  const others = state.timeRanges.filter((entry) => entry.bucketId !== bucketId);
  return { timeRanges: [...others, { bucketId, timeRange }] };
}

const timeRangeCreator =
  (dispatch: (action: Action) => void) => (timeRange: EPGBucketTimeRange, bucketId: string) =>
    dispatch({ type: 'SET_TIME_RANGE', timeRange, bucketId });

const shift = (
  { past, current, future }: EPGBucketTimeRange,
  move: (range: EPGTimeRange, span: number) => EPGTimeRange,
): EPGBucketTimeRange => ({
  past: move(past, TIME_RANGE_TO_PAGINATE),
  current: move(current, TIME_RANGE_TO_PAGINATE),
  future: move(future, TIME_RANGE_TO_PAGINATE),
});

/** Two hours earlier; near the present, the window falls back into step with it. */
function getEarlier(range: EPGBucketTimeRange): EPGBucketTimeRange {
  const now = Date.now();
  const { fromTs } = range.current;
  const isPastPresent = fromTs - TIME_RANGE_TO_PAGINATE < getNearestHalfHour(now);
  // At 11:17, going back from 12:30 would give 10:30, before the present half hour, so the present
  // range is returned. From 14:30 the result is a plain 12:30, and a window that has already begun
  // is also just shifted. If no present range can be had, the shift applies as well.
  return (fromTs > now && isPastPresent && getPresentTimeRange()) || shift(range, getPast);
}

/**
 * Compares by value, so two separately built ranges can match; two missing ranges count as the
 * same.
 */
const isSameRange = (one?: EPGTimeRange, other?: EPGTimeRange) =>
  one?.fromTs === other?.fromTs && one?.toTs === other?.toTs;

const requestProgrammes = (bucketId: string, { fromTs: from, toTs: to }: EPGTimeRange) =>
  getStore()?.dispatch(ContentActions.fetchEPGNextProgrammesRequest({ bucketId, from, to }));

export type EPGPressPayload = PlayRequest & {
  content: PlayContent & { pastProgramme?: EPGProgrammeItem };
};

/** What is on plays; what has been on only where the tenant lets it be watched again. */
function handlePressEPGCard({ content, adConfig }: EPGPressPayload, channelId: Id): void {
  const { pastProgramme } = content;
  // Without a pastProgramme none of these checks apply and the press goes straight to playback;
  // with one, any of the three conditions is enough to ignore the press.
  if (pastProgramme) {
    const isGap = pastProgramme.episode === '';
    const isToCome = pastProgramme.startDate > Date.now();
    if (!$realm.isEpgPlaybackContentStatusEnabled || isToCome || isGap) return;
  }
  playVideoHandler({ content: { ...content, channelId }, adConfig });
}

type FirstNewChannel = { bucketId: string; epgChannelsCount: number; lastSeenIndex: number };

type Options = {
  sectionId: string;
  /** The section itself loads more rows. */
  isFetchingNext: boolean;
  buckets: readonly (DenormalizedBucket | EPGGridRow)[];
  /** When the page was last loaded anew in its place. */
  renewedAt?: number;
};

/** The state of all guides on a page: the hours they show, and what is asked of the service. */
export function useEPGBucket({ sectionId, isFetchingNext, buckets, renewedAt }: Options) {
  // Reads the rows only on the first render; guides in later rows get their range from an effect
  // below.
  const [{ timeRanges }, dispatch] = useReducer(epgBucketTimeRangeReducer, buckets, (rows) => ({
    timeRanges: mapEPGTimeRanges(rows),
  }));
  const visibleTimeRanges = useMemo(() => getVisibleTimeRanges(timeRanges), [timeRanges]);
  const [focusOnFirstNewChannel, setFocusOnFirstNewChannel] = useState<FirstNewChannel | null>(
    null,
  );
  /** Waits for channels while it shows other hours than theirs will be. */
  const pendingBucket = useRef<string>(undefined);
  // Refreshed in every render, since the operations are created once and would otherwise keep
  // seeing the first render's ranges.
  const latest = useRef({ timeRanges, isFetchingNext });
  latest.current = { timeRanges, isFetchingNext };

  // The initialiser's result is kept, so these functions have a stable identity and can stand in
  // dependency lists without setting off effects. They also hold on to the sectionId of the first
  // render.
  const [operations] = useState(() => {
    const setTimeRange = timeRangeCreator(dispatch);
    const find = (bucketId: string) => findTimeRangeByBucketId(bucketId, latest.current.timeRanges);
    return {
      getAndUpdateTimeRange(bucketId: string, skipFetch = false) {
        const timeRange = getPresentTimeRange();
        if (!timeRange) return;
        if (!skipFetch) requestProgrammes(bucketId, timeRange.current);
        setTimeRange(timeRange, bucketId);
      },
      // Each move also asks for the hours that the next one would show.
      moveForward(bucketId: string) {
        const last = find(bucketId);
        if (!last) return;
        const { past, current, future } = shift(last, getFuture);
        // From 10:30 this shows 12:30 to 14:30 and asks from 12:30 to the end of the future range.
        requestProgrammes(bucketId, { fromTs: current.fromTs, toTs: future.toTs });
        setTimeRange({ past, current, future }, bucketId);
      },
      moveBack(bucketId: string) {
        const last = find(bucketId);
        if (!last) return;
        const { past, current, future } = getEarlier(last);
        requestProgrammes(bucketId, { fromTs: past.fromTs, toTs: current.toTs });
        setTimeRange({ past, current, future }, bucketId);
      },
      handleEPGVerticalPagination:
        (lastSeenIndex: number) =>
        (lastSeen: Id | null | undefined, epgChannelsCount: number, bucketId: string) => {
          // Set even when the section is already loading, so the focus target is remembered
          // although no page request goes out.
          setFocusOnFirstNewChannel({ bucketId, epgChannelsCount, lastSeenIndex });
          if (!latest.current.isFetchingNext) {
            getStore()?.dispatch(
              ContentActions.fetchContentNextPageRequest({
                section: sectionId,
                bucketId,
                bucketProps: { resultPerPage: CHANNELS_PER_PAGE, lastSeen },
              }),
            );
          }
          const isPresent = isSameRange(find(bucketId)?.current, getPresentTimeRange()?.current);
          // The programme request has to wait for the new rows, and the effect on buckets.length
          // picks it up. At the present hours nothing is noted, so nothing is asked later.
          if (!isPresent) pendingBucket.current = bucketId;
        },
      handleResetFocusOnFirstNewChannel: () => setFocusOnFirstNewChannel(null),
    };
  });

  // A guide that comes with a later page of rows opens on the present like the others.
  useEffect(() => {
    const bucketIds = new Set(buckets.filter(isBucketEPGChannel).map(({ bucketId }) => bucketId));
    for (const bucketId of filterEPGChannelsWithoutTimeRanges([...bucketIds], timeRanges)) {
      operations.getAndUpdateTimeRange(bucketId, true);
    }
  }, [buckets, timeRanges, operations]);

  // Who comes back when the hours in sight have gone by sees the present ones.
  const seenAt = useRef(Date.now());
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each return
  useEffect(() => {
    const now = Date.now();
    for (const { bucketId, timeRange } of latest.current.timeRanges) {
      const { toTs } = timeRange.current;
      // With a window up to 12:30, a last run at 12:10 and the time now 12:40, the guide jumps to
      // the present. A window that was already over at the last run stays, so past hours chosen on
      // purpose are kept.
      if (seenAt.current < toTs && toTs <= now) operations.getAndUpdateTimeRange(bucketId);
    }
    seenAt.current = now;
  }, [renewedAt]);

  // New channels come with the present programmes only.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the channels are there once the rows are more
  useEffect(() => {
    const bucketId = pendingBucket.current;
    const range = bucketId && findTimeRangeByBucketId(bucketId, latest.current.timeRanges);
    // Cleared even if no range was found, so one wait leads to one request at most.
    pendingBucket.current = undefined;
    if (range) requestProgrammes(bucketId, range.current);
  }, [buckets.length]);

  const [liveLines, setLiveLines] = useState(() =>
    getLiveIndicatorPositionsFromTimeRanges(visibleTimeRanges),
  );
  // With the new hours, not a frame after them.
  useLayoutEffect(() => {
    const update = () => {
      const lines = getLiveIndicatorPositionsFromTimeRanges(visibleTimeRanges);
      // Keeps the old array when both are empty, so that a page without live lines is not drawn
      // again at each tick.
      setLiveLines((last) => (last.length || lines.length ? lines : last));
    };
    update();
    const timer = setInterval(update, LIVE_INDICATOR_INTERVAL);
    // Without this the timer of earlier hours would go on setting their positions.
    return () => clearInterval(timer);
  }, [visibleTimeRanges]);

  return {
    ...operations,
    focusOnFirstNewChannel,
    handlePressEPGCard,
    findTimeRange: useCallback(
      (bucketId: string) => findTimeRangeByBucketId(bucketId, timeRanges),
      [timeRanges],
    ),
    findVisibleTimeRange: useCallback(
      (bucketId: string) => findVisibleTimeRangeByBucketId(bucketId, visibleTimeRanges),
      [visibleTimeRanges],
    ),
    findLiveIndicatorPosition: useCallback(
      (bucketId: string) => findLiveIndicatorPositionByBucketId(bucketId, liveLines),
      [liveLines],
    ),
  };
}

/**
 * Can stand below its use because it is read only when a handler runs, after the module has
 * loaded.
 */
const CHANNELS_PER_PAGE = 6;

export type EPGBuckets = ReturnType<typeof useEPGBucket>;
