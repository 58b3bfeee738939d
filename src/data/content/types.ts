import type { AvailabilityState } from '../../core/realm/enums';
import type { EPGChannelItem, EPGProgrammeAnswer, EPGProgrammeItem } from '../guide/types';
import type {
  AccessTypes,
  BucketType,
  ComputedReleaseStates,
  ComputedReleaseType,
  ContentDownloadPermissions,
  DisplayLiveBadge,
  DisplayMode,
  EContentType,
  ONLINE_PLAYBACK_STATUS,
  OriginalBucketType,
  PlaylistImageTypes,
  PlaylistTypes,
  PluginType,
  RowTypes,
  VideoContentReleaseState,
  VideoStates,
} from './enums';

export type Id = string | number;

/** Where a list goes on. */
export type Paging = {
  /** Of the last element received; sent back for the next page. */
  lastSeen: Id | null;
  moreDataAvailable: boolean;
  /** Only on lists of the version-2 API. */
  page?: number;
};

type EpisodeInformation = {
  season?: Id;
  seasonNumber?: number;
  episodeNumber?: number;
  seriesInformation?: { id: Id };
};

export type ComputedRelease = {
  type: ComputedReleaseType;
  computedState?: ComputedReleaseStates;
  /** ISO 8601. */
  scheduledAt?: string;
  description?: string;
  state?: VideoContentReleaseState;
};

/** Of a season or playlist. */
type UpcomingRelease = { computedReleases?: ComputedRelease[] };

/** The channel and programmes of a live item that is a linear channel. */
export type ProgrammingInfo = {
  channelId?: number;
  channelLogoUrl?: string;
  secondaryChannelLogoUrl?: string;
  /** ISO dates as served, milliseconds after a live update: read them with `convertISOToUnix`. */
  currentProgramme?: EPGProgrammeAnswer | EPGProgrammeItem;
  nextProgramme?: EPGProgrammeAnswer | EPGProgrammeItem;
  programmes?: EPGProgrammeItem[];
  programmesLoadedFrom?: number;
};

/**
 * What every card, hero, row and player shows. Stored as its source gives it, under its type, "."
 * and its id. Lengths of items are in seconds, times in epoch milliseconds.
 */
export type ContentItem = Partial<Omit<EPGChannelItem, 'accessLevel'>> & {
  id: Id;
  type: EContentType;
  title?: string;
  description?: string;
  thumbnailUrl?: string;
  coverUrl?: string;
  smallCoverUrl?: string;
  posterUrl?: string;
  titleUrl?: string;
  maxHeight?: number;
  duration?: number;
  watchProgress?: number;
  watchedAt?: string | number;
  favourite?: boolean;
  contentDownload?: { permission: ContentDownloadPermissions };
  isDownloadable?: boolean;
  episodeInformation?: EpisodeInformation;
  computedReleases?: ComputedRelease[];
  premiereRelease?: ComputedRelease;
  countdownDuration?: Id | null;
  onlinePlayback?: ONLINE_PLAYBACK_STATUS;
  vodCount?: number;
  videosCount?: number;
  seasonCount?: number;
  episodeCount?: number;
  playlistType?: PlaylistTypes;
  upcomingReleases?: UpcomingRelease | UpcomingRelease[];
  sectionName?: string;
  live?: boolean;
  startDate?: number;
  endDate?: number;
  location?: string;
  localBroadcasters?: { name: string; logo?: string }[];
  audioOnly?: boolean;
  displayLiveBadge?: DisplayLiveBadge;
  programmingInfo?: ProgrammingInfo;
  epgItem?: { title: string; startTime: number; duration: number };
  favouriteChannel?: boolean;
  subEvents?: Record<string, unknown>[];
  plugins?: { type: PluginType; configuration: Record<string, unknown> }[];
  adsConfiguration?: { adUnits: unknown[] };
  watchContext?: { type: string; id: Id }[];
  accessLevel?: AccessTypes;
  /** Present when the item was fetched with playback details. */
  playerUrlCallback?: string;
  /** A file with the small pictures of the timeline. */
  thumbnailsPreview?: string;
  eventId?: Id;
  /** Derived when a row is drawn, never stored. */
  state?: VideoStates;
};

type RowTypeData = {
  rowType?: RowTypes;
  title?: string;
  description?: string;
  textAlignment?: string;
  playlistImageType?: PlaylistImageTypes;
  displayPosters?: boolean;
  hideMetadata?: boolean;
  videoDurationDisplayMode?: DisplayMode;
  rowCount?: number;
  background?: {
    imageUrl?: string;
    gradientTop?: boolean;
    gradientRight?: boolean;
    gradientBottom?: boolean;
    gradientLeft?: boolean;
  };
};

/** What a playlist row carries of its playlist. */
type PlaylistFields = {
  id?: Id;
  title?: string;
  description?: string;
  coverUrl?: string;
  smallCoverUrl?: string;
  metaFields?: Record<string, unknown>;
  socialSharingDetail?: Record<string, unknown>;
  tags?: unknown[];
};

type Row = PlaylistFields & {
  exid?: string | null;
  name: string;
  section?: string;
  paging: Paging;
  rowTypeData?: RowTypeData;
  backgroundVideoState?: AvailabilityState;
};

/** A row as the server sends it, with its items. */
export type ServerBucket = Row & {
  bucketId?: string;
  type: OriginalBucketType;
  contentList: ContentItem[];
};

/** One row of a section; it lists keys, never items. */
export type ContentBucket = Row & {
  bucketId: string;
  type: BucketType;
  originalType?: OriginalBucketType;
  contentList: string[];
  isFetching?: boolean;
  isFetchingNext?: boolean;
  error?: boolean;
  /** Guide rows: more programmes are under way; how far they may reach. */
  isFetchingNextProgrammes?: boolean;
  maxProgrammeWindow?: number;
  maxProgrammeWindowSecs?: number;
  /** When the row was loaded anew in its place: it then may differ in more than a count. */
  renewedAt?: number;
};

/** A row with its items in place of their keys. */
export type DenormalizedBucket = Omit<ContentBucket, 'contentList'> & {
  contentList: ContentItem[];
};

export type BucketShortcuts = {
  /** Their order is the order of the rows they name. */
  items: { exid: string; [other: string]: unknown }[];
  paging: Paging;
  isFetchingNext?: boolean;
};

/** One page of content. */
export type SectionState = {
  /** In display order. */
  bucketIds: string[];
  bucketShortcuts: BucketShortcuts;
  heroes: Record<string, unknown>[] | null;
  background?: Record<string, unknown>;
  paging: Paging;
  /** True from the start: a section never asked for reads as loading. */
  isFetching: boolean;
  /** Tells one that is on its way from one that nobody wants yet. */
  isAsked?: boolean;
  /** What is stored is out of date; after a failure it is asked for again with the next visit. */
  renewal?: 'due' | 'failed';
  isFetchingNext: boolean;
  error: boolean;
  /** The service said no: asking again is no help. */
  isRefused?: boolean;
  sectionHasBackgroundVideo: boolean;
  seo?: Record<string, unknown>;
};

/** The videos of a live event, or with a tag. */
export type ContentListState = {
  contentList: string[];
  isFetching: boolean;
  isFetchingNext: boolean;
  error: boolean;
  paging: Paging;
};

export type ContentState = {
  sections: Record<string, SectionState>;
  buckets: Record<string, ContentBucket>;
  contents: Record<string, ContentItem>;
  events: Record<string, ContentListState>;
  tags: Record<string, ContentListState>;
};
