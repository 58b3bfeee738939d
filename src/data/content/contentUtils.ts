import { getNumberOfDaysBetween, hoursBetween } from '../../i18n/dates';
import type { EPGProgrammeItem } from '../guide/types';
import {
  AccessTypes,
  ComputedReleaseStates,
  ComputedReleaseType,
  type EContentType,
  VideoStates,
  VideoTypesConstants,
} from './enums';
import { PLACEHOLDER_EPG_PROGRAMME } from './epgProgrammeUtils';
import { getLocalisedValue, type LocalisedField } from './localisedValue';
import { isContentLive, isContentTypeLive, isContentVod } from './predicates';
import { convertISOToUnix } from './time';
import type { ComputedRelease, ContentItem } from './types';

// --- Kinds of content ---

/** A row answer has both; a section answer has no type. */
function isBucket(answer: object): boolean {
  const { paging, type } = answer as { paging?: unknown; type?: unknown };
  return Boolean(paging && type);
}
export const isBucketResponse = isBucket;

type PlaybackType = 'VOD' | 'LIVE' | 'PLAYLIST';

/** How an item of the type is played; null for what can't be played itself. */
export function getContentType(type: EContentType | string): PlaybackType | null {
  return (VideoTypesConstants as Record<string, PlaybackType | undefined>)[type] ?? null;
}

export const isVod = (type: EContentType) => getContentType(type) === 'VOD';

export function getIsUpcomingEvent(
  type: EContentType,
  live?: boolean,
  startDate?: number | null,
): boolean {
  if (getContentType(type) !== 'LIVE' || live) return false;
  return !startDate || startDate >= Date.now();
}

/** The state that a card shows. It depends on the clock and the viewer, so it is never stored. */
export function getVideoPlaybackState(item: ContentItem): VideoStates {
  if (item.accessLevel === AccessTypes.DENIED) return VideoStates.LOCKED;
  if (isContentVod(item)) {
    // An item without either number was never watched, though the two are equal.
    if (!item.watchProgress) return VideoStates.VOD;
    return item.duration === item.watchProgress ? VideoStates.VOD_ENDED : VideoStates.VOD_STARTED;
  }
  if (isContentLive(item)) return item.live ? VideoStates.LIVE_STARTED : VideoStates.LIVE_UPCOMING;
  return VideoStates.VOD;
}

const ENDPOINTS = {
  getData: { live: '/event', vod: '/vod' },
  getPlaybackUrl: { live: '/stream/event', vod: '/stream/vod' },
};

export function getContentEndpoint(type: EContentType, purpose: keyof typeof ENDPOINTS): string {
  return ENDPOINTS[purpose][isContentTypeLive(type) ? 'live' : 'vod'];
}

// --- Rows ---

// --- Watched videos by day ---

/** 0 when it is not known; a text that is no date tells nothing. */
const watchedTime = (item: ContentItem) => new Date(item.watchedAt ?? 0).valueOf() || 0;

interface DayGroup {
  /** Local midnight; 0 for videos without a known day, which the history leaves out. */
  timestamp: number;
  videos: ContentItem[];
}

export function groupVideosByDay(items: readonly ContentItem[]): DayGroup[] {
  const groups: DayGroup[] = [];
  const undated = items.filter((item) => !watchedTime(item));
  const dated = items.filter(watchedTime).sort((a, b) => watchedTime(b) - watchedTime(a));
  for (const video of dated) {
    const timestamp = new Date(watchedTime(video)).setHours(0, 0, 0, 0);
    const last = groups.at(-1);
    if (last?.timestamp === timestamp) last.videos.push(video);
    else groups.push({ timestamp, videos: [video] });
  }
  return undated.length ? [...groups, { timestamp: 0, videos: undated }] : groups;
}

// --- Guide programmes ---

const PLACEHOLDER_DURATION = 5_400_000;

/** Ninety empty minutes before the first programme of a channel. */
export function generatePlaceholderProgramme(first: EPGProgrammeItem): EPGProgrammeItem {
  return {
    ...PLACEHOLDER_EPG_PROGRAMME,
    duration: PLACEHOLDER_DURATION,
    endDate: first.startDate,
    startDate: first.startDate - PLACEHOLDER_DURATION,
    id: first.startDate + Math.floor(Math.random() * 10_001),
  } as EPGProgrammeItem;
}

/** A programme as a now-playing message carries it. */
export interface LocalisedProgramme {
  startDate: string | number;
  endDate: string | number;
  description?: LocalisedField;
  episode?: LocalisedField;
  genre?: LocalisedField;
  programme?: LocalisedField;
}

export function getProgrammeFromMessage<Programme extends LocalisedProgramme>(
  programme: Programme,
  locale: string,
) {
  return {
    ...programme,
    duration: convertISOToUnix(programme.endDate) - convertISOToUnix(programme.startDate),
    description: getLocalisedValue(programme.description, locale),
    episode: getLocalisedValue(programme.episode, locale),
    genre: getLocalisedValue(programme.genre, locale),
    programme: getLocalisedValue(programme.programme, locale),
  };
}

function getContentUpcomingReleaseLabelKey(days: number, state: ComputedReleaseStates): string {
  const key = `releaseState_${state}`;
  if (state !== ComputedReleaseStates.PLANNED) return key;
  if (days === 0) return `${key}_today`;
  return days === 1 ? `${key}_singular` : key;
}

/** The release badge of a card: a label key with its tokens. */
export function getContentUpcomingReleaseTag(releases?: readonly ComputedRelease[] | null) {
  const release =
    releases?.find(({ type }) => type === ComputedReleaseType.GENERAL) ?? releases?.[0];
  if (!release?.computedState) return undefined;
  const now = new Date().toISOString();
  // What is coming soon, or just out, needs no date to say so.
  const scheduledAt = release.scheduledAt ?? now;
  const days = getNumberOfDaysBetween(now, scheduledAt);
  return {
    label: getContentUpcomingReleaseLabelKey(days, release.computedState),
    payload: {
      days: String(days),
      hoursLeft: String(Math.abs(hoursBetween(now, scheduledAt))),
      title: release.description,
    },
  };
}
