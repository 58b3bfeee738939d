import type {
  EContentType,
  SkipMarkerType,
  SubtitleFormats,
  WatermarkDimension,
  WatermarkPosition,
} from '../../content/enums';
import type { ContentItem, Id } from '../../content/types';

export type StreamEntry = {
  url: string;
  ads?: Record<string, unknown>;
  subtitles?: { format: SubtitleFormats; language: string; url: string }[];
  [other: string]: unknown;
};

/** Where the streams of an item are, in the one form that sessions and players read. */
export type StreamInfo = {
  hls?: StreamEntry[];
  dash?: StreamEntry[];
  smoothStreaming?: unknown[];
  ads?: Record<string, unknown>;
  /** WebVTT files; `json` announces live annotations. */
  annotations?: { titles?: string; thumbnails?: string; json?: unknown };
  skipMarkers?: { startTimeMs: number; stopTimeMs: number; skipMarkerType: SkipMarkerType }[];
  watermark?: {
    imageUrl: string;
    position: WatermarkPosition;
    display: { dimension: WatermarkDimension; percentage: number };
  };
  /** What only live answers carry. */
  legacy?: Record<'description' | 'duration' | 'eventId' | 'statusCode', unknown>;
};

export type SessionVideo = ContentItem & StreamInfo;

export type Chapter = {
  /** Whole seconds from the start. */
  position: number;
  name: string;
  thumbnail: string | null;
};

/** What a session takes from its request as it is. */
type PassedThrough = {
  sessionId: Id;
  seasonId?: Id;
  playlistId?: Id;
  adConfig?: Record<string, unknown>;
  resumePosition?: number;
  requestSourceEventType?: string;
};

type PlaybackDetails = { includePlaybackDetails?: 'NONE' | 'URL' | 'ALL' };

export type VideoSessionRequest = PassedThrough &
  PlaybackDetails & {
    videoId: Id;
    videoType: EContentType;
    shouldFetchUpNext?: boolean;
    /** How many items up next. */
    size?: number;
    watchlistId?: Id;
    watchlistOwnerId?: Id;
  };

export type VideoSessionAnswer = PassedThrough & {
  streamInfo: StreamInfo;
  annotations: Chapter[];
  video: SessionVideo;
};

/** `error` is one of the session's own error codes, or what was thrown. */
export type VideoSessionFailure = { sessionId: Id; error: unknown };

export type VideoSessionReload = PlaybackDetails & {
  sessionId: Id;
  shouldUpdateSource?: boolean;
  onFailure?: () => void;
};

export type VideoSessionReloaded = {
  sessionId: Id;
  video: SessionVideo;
  /** Left out when the stream in use is to go on. */
  streamInfo?: StreamInfo;
};

export type CurrentVideo = Partial<ContentItem> & { seekPosition?: number };
