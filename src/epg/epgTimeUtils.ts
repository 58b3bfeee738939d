/*
 * Decides which stretch of time each guide shows and turns times into widths and positions on its
 * grid; it also opens a live channel. The rows of a section yield one range for each guide, kept
 * with its bucketId, in epoch milliseconds. The range in sight is then written as a pair of ISO
 * strings, and card widths and the live line are worked out from that pair. How far back
 * programmes can be played depends on a setting of the realm and on the clock, read anew at each
 * call.
 */
import { $realm } from '../core/realm';
import { $authentication } from '../core/session';
import { SessionState } from '../core/session/sessionState';
import { getContentInfo } from '../data/content/contentInfo';
import { AccessTypes } from '../data/content/enums';
import type { ContentItem, DenormalizedBucket } from '../data/content/types';
import { convertToDay, HALF_HOUR, isBetween, isToday } from '../i18n/dates';
import { TRANSLATION_LABELS } from '../i18n/labelKeys';
import { translate } from '../i18n/translationService';
import { navigate } from '../navigation/navigationService';
import { type AdConfig, playVideoHandler } from '../navigation/playbackFlow';
import { ROUTE_NAMES, STACK_NAMES } from '../navigation/routeConstants';
import { whileHere } from '../navigation/whileHere';
import { DAY_TIME, type EPGTimeRange, getNearestHalfHour, ONE_HOUR } from './cards/epgcards/time';
import { EPG_TIMESLOT_WIDTH, TIME_RANGE_TO_PAGINATE } from './epgConstants';
import { type EPGGridRow, isBucketEPGChannel } from './epgSectionUtils';

export type { EPGTimeRange };

/** What the guide shows, with the equal stretches before and after it. */
export type EPGBucketTimeRange = Record<'past' | 'current' | 'future', EPGTimeRange>;
/** Start and end in ISO 8601. */
type VisibleTimeRange = [start: string, end: string];

type TimeRangeEntry = { bucketId: string; timeRange: EPGBucketTimeRange };
type VisibleTimeRangeEntry = { bucketId: string; visibleTimeRange: VisibleTimeRange };
/** How far the live line stands from the start of the programmes. */
type LiveIndicatorEntry = { bucketId: string; liveIndicatorPosition: number };

const LOOK_AHEAD = 7 * DAY_TIME;

type LiveChannel = Pick<ContentItem, 'id' | 'type' | 'accessLevel'> & {
  channelId?: string | number;
};

/** Plays a channel, or leads to the login that opens it. */
export async function navigateToLiveChannel({
  content,
  adConfig,
}: {
  content: LiveChannel;
  adConfig?: AdConfig;
}): Promise<void> {
  const isLoggedIn = $authentication.sessionState === SessionState.LOGGED_IN;
  // Content with any other access level goes on to playback, even for someone who is signed out.
  if (!isLoggedIn && content.accessLevel === AccessTypes.GRANTED_ON_SIGN_IN) {
    navigate(STACK_NAMES.Authentication, { screen: ROUTE_NAMES.Login });
    return;
  }
  const info = await whileHere(content.id, getContentInfo(content.id, content.type));
  if (!info) return;
  // The loaded content takes the place of the caller's, but channelId is set from the caller's,
  // even if that is undefined.
  playVideoHandler({
    ...info,
    adConfig,
    content: { ...info.content, channelId: content.channelId },
  });
}

// --- How far the guide reaches ---

const daysUpTo = (from: number, to: number) => Math.max(0, Math.ceil((to - from) / DAY_TIME));

/** From the oldest programme that can still be watched to the last one announced. */
function getTimes(isFromFullHour = false) {
  const now = Date.now();
  // Without the setting the reach is 0 hours, and the oldest start that can be watched is the
  // present moment.
  const start = new Date(now - ($realm.dataRaw.epgDvrHoursLive ?? 0) * ONE_HOUR);
  if (isFromFullHour) start.setMinutes(0, 0);
  const from = start.valueOf();
  const to = now + LOOK_AHEAD;
  const midnight = convertToDay(now);
  // firstTimeIndex counts half hours of the local day from a full hour: a start at 18:15 gives 36.
  // Days are rounded up, so part of a day counts as one, and the 1 added ahead stands for today.
  // With midnight at the start of today, 20:15 and seven days ahead give 1 + 7 = 8.
  return {
    now,
    from,
    to,
    midnight,
    firstTimeIndex: start.getHours() * 2,
    renderDaysBehind: daysUpTo(from, midnight),
    renderDaysAhead: 1 + daysUpTo(midnight + DAY_TIME, to),
  };
}

/**
 * Only the start counts, with both limits included. At 20:15 with a reach of 2 hours, starts from
 * 18:15 to 20:15 pass; one at 18:00 doesn't, however late the programme ends.
 */
export function isProgrammePlayable(start: number): boolean {
  const { from, now } = getTimes();
  return from <= start && start <= now;
}

export const showPreviousArrow = (visibleStart: number) => visibleStart >= getTimes().from;
export const showNextArrow = (visibleEnd: number) => visibleEnd <= getTimes().to;

// --- The range in sight ---

const getPastTimeRange = (
  { fromTs }: EPGTimeRange,
  span = TIME_RANGE_TO_PAGINATE,
): EPGTimeRange => ({ fromTs: fromTs - span, toTs: fromTs });

const getFutureTimeRange = (
  { toTs }: EPGTimeRange,
  span = TIME_RANGE_TO_PAGINATE,
): EPGTimeRange => ({ fromTs: toTs, toTs: toTs + span });

/** Around the present half hour, or that of another day; nothing without a time. */
export function getPresentTimeRange(
  day?: number,
  isOwnTime = false,
): EPGBucketTimeRange | undefined {
  // A time that falls on today is replaced by the present one unless isOwnTime is set, so its hour
  // is then ignored.
  const isNow = !isOwnTime && (day === undefined || isToday(day));
  const fromTs = getNearestHalfHour(isNow ? Date.now() : (day ?? 0));
  // Catches a missing day with isOwnTime set, which became 0, and also NaN, on which toISOString
  // would throw later.
  if (!fromTs) return undefined;
  const current = { fromTs, toTs: fromTs + TIME_RANGE_TO_PAGINATE };
  // The three stretches are equally long and meet edge to edge: at 20:15 UTC the current one is
  // 20:00 to 22:00, with 18:00 to 20:00 before it and 22:00 to 24:00 after.
  return { past: getPastTimeRange(current), current, future: getFutureTimeRange(current) };
}

export const getVisibleTimeRange = ({ current }: EPGBucketTimeRange): VisibleTimeRange => [
  new Date(current.fromTs).toISOString(),
  new Date(current.toTs).toISOString(),
];

export const getVisibleTimeRanges = (entries: readonly TimeRangeEntry[]): VisibleTimeRangeEntry[] =>
  entries.map(({ bucketId, timeRange }) => ({
    bucketId,
    visibleTimeRange: getVisibleTimeRange(timeRange),
  }));

/** One range for each guide among the rows. */
export function mapEPGTimeRanges(
  rows: readonly (DenormalizedBucket | EPGGridRow)[],
): TimeRangeEntry[] {
  // The two rows above the channels carry the first channel's programmes and can pass the filter
  // as well; the set brings all rows of a guide down to one id, in the order of the rows.
  const bucketIds = new Set(rows.filter(isBucketEPGChannel).map(({ bucketId }) => bucketId));
  return [...bucketIds].flatMap((bucketId) => {
    const timeRange = getPresentTimeRange();
    return timeRange ? [{ bucketId, timeRange }] : [];
  });
}

/**
 * The first match wins. A missing list is treated as an empty one, so the lookups built on this
 * give undefined.
 */
const findEntry = <Entry extends { bucketId: string }>(
  bucketId: string,
  entries: readonly Entry[] = [],
) => entries.find((entry) => entry.bucketId === bucketId);

export const findTimeRangeByBucketId = (id: string, entries: readonly TimeRangeEntry[]) =>
  findEntry(id, entries)?.timeRange;
export const findVisibleTimeRangeByBucketId = (
  id: string,
  entries: readonly VisibleTimeRangeEntry[],
) => findEntry(id, entries)?.visibleTimeRange;
export const findLiveIndicatorPositionByBucketId = (
  id: string,
  entries?: readonly LiveIndicatorEntry[],
) => findEntry(id, entries)?.liveIndicatorPosition;

export const filterEPGChannelsWithoutTimeRanges = (
  bucketIds: readonly string[],
  entries: readonly TimeRangeEntry[],
) => bucketIds.filter((id) => !findEntry(id, entries));

// --- Places in the grid ---

/** The width of what is in sight of a programme; the caller knows that some of it is. */
export function getCardWidth(start: number, end: number, [from, to]: VisibleTimeRange): number {
  // Cuts the programme to the range in sight. With 20:00 to 22:00 visible, one from 19:30 to 20:30
  // keeps 30 minutes.
  const visibleStart = Math.max(Date.parse(from), start);
  const visibleEnd = Math.min(Date.parse(to), end);
  // One millisecond is taken off the end, so those 30 minutes come out just under one slot wide.
  // The lower limit of 0 prevents a negative width when nothing is in sight.
  return EPG_TIMESLOT_WIDTH * (Math.max(0, visibleEnd - 1 - visibleStart) / HALF_HOUR);
}

/**
 * Fifteen minutes after the visible start gives half a slot. A start still to come would give a
 * negative position, so the ranges are filtered by the present time before this is called.
 */
const getForwardPosition = (visibleStart: string) =>
  ((Date.now() - Date.parse(visibleStart)) / HALF_HOUR) * EPG_TIMESLOT_WIDTH;

/** Only a guide that shows the present moment has a live line. */
export const getLiveIndicatorPositionsFromTimeRanges = (
  entries: readonly VisibleTimeRangeEntry[],
): LiveIndicatorEntry[] =>
  entries
    .filter(({ visibleTimeRange: [from, to] }) => isBetween(new Date().toISOString(), from, to))
    .map(({ bucketId, visibleTimeRange: [from] }) => ({
      bucketId,
      liveIndicatorPosition: getForwardPosition(from),
    }));

/**
 * Without an episode the label says that there is no programme guide, and the time is left out.
 */
export const getAccessibilityLabel = (episode: string | undefined, time: string) =>
  episode ? `${episode} - ${time}` : translate(TRANSLATION_LABELS.NO_PROGRAMME_GUIDE);
