import type { BehaviorSubject, Observable } from 'rxjs';
import type {
  AutoplayOptions,
  BandwidthUsage,
  CastStates,
  ErrorTypes,
  InterceptorTypes,
  LogoPositions,
  SourceTypes,
} from './enums';

/*
 * Times are seconds, moments are dates. A handler speaks media time, that of its element. Everyone
 * else speaks stream time: the same on demand, while on a live stream 0 is where live playback
 * stands and -60 is a minute ago.
 */

export type Range = { start: number; end: number };

export type AudioTrack = { id: number; label: string; lang: string };
/** `src` tells a file of its own from a track that came with the stream. */
export type TextTrack = { kind: string; label: string; lang: string; src?: string };

export type QualityLevel = {
  id: number;
  width: number;
  height: number;
  /** Bits per second. */
  bitrate: number;
  label: string;
};

export type LevelState = {
  currentLevel: QualityLevel;
  currentLevelVariant: number;
  frameRate?: number;
  levelVariants: number;
  /** The last one is `AUTO_LEVEL`. */
  levels: QualityLevel[];
};

export type DurationChangeEvent = {
  canDvr: boolean;
  duration: number;
  isLive: boolean;
  seekableDuration: number;
  seekableRange: Range;
  startDate?: Date;
};

export type PlayerError = { type: ErrorTypes; message: string; nativeEvent?: unknown };

export type UrlSource = { sourceType: typeof SourceTypes.URL; url: string; contentType?: string };
export type ResolvableSource = {
  sourceType: typeof SourceTypes.RESOLVABLE;
  id: string;
  resolutionType: string;
  customData?: Record<string, unknown>;
};
export type Source = UrlSource | ResolvableSource;

export type ResolvedSource = {
  url: string;
  contentType?: string;
  ads?: unknown;
  adsConfiguration?: unknown;
};

export type SourceResolver = {
  resolutionType: string;
  resolve(source: ResolvableSource): Promise<ResolvedSource>;
};

export type Logo = {
  url?: string;
  position?: LogoPositions;
  alt?: string;
  className?: string;
  width?: string;
  height?: string;
  maxWidth?: string;
  maxHeight?: string;
};
export type VodAnnotation = { start: number; label: string; thumbnailUrl: string };
/** In stream time. */
export type AdBreak = { startTime: number; duration: number; isWatched: boolean };

export type MediaInfo = {
  source: Source;
  autoplay?: AutoplayOptions;
  /** Seconds of stream time, or a moment of a live stream. */
  startFrom?: number | Date;
  /** Caption files beside the stream. */
  textTracks?: TextTrack[];
  customData?: {
    mux?: { data: Record<string, unknown> };
    seekableRangeLimits?: { start?: Date; end?: Date };
    [key: string]: unknown;
  };
  metadata?: {
    logo?: Logo;
    title?: string;
    posterUrl?: string;
    isAudioOnly?: boolean;
    vodAnnotations?: VodAnnotation[];
  };
};

/** Only these members are read; others are kept for the menus that set them. */
export type TextTrackDisplaySettings = {
  fontFamily?: string;
  fontSize?: { value: string };
  fontColor?: { value: string };
  backgroundColor?: { value: string };
  windowColor?: { value: string };
  characterEdgeStyle?: { cssProperty: string; cssValue: string };
  [key: string]: unknown;
};

export type AudioTrackState = { audioTracks: AudioTrack[]; currentAudioTrack?: AudioTrack };
export type TextTrackState = { textTracks: TextTrack[]; currentTextTrack?: TextTrack };
export type Dimensions = { videoWidth: number; videoHeight: number };

/** What the player tells, in stream time. */
export type PlayerEvents = {
  loadrequest: { mediaInfo: MediaInfo };
  loadstart: { mediaInfo: MediaInfo; source: ResolvedSource };
  handlercreated: { handler: StreamHandler };
  handlerdestroying: { handler: StreamHandler };
  handlerelementcreated: { handler: StreamHandler };
  handlerelementdestroying: { handler: StreamHandler };
  ready: undefined;
  loadeddata: undefined;
  /** Nothing is loaded any more. */
  reset: undefined;
  destroying: undefined;
  play: undefined;
  playing: undefined;
  pause: undefined;
  waiting: undefined;
  ended: undefined;
  timeupdate: { currentTime: number; currentDate?: Date };
  seeking: { seekingTo: number };
  seeked: { currentTime: number };
  durationchange: DurationChangeEvent;
  audiotrackchange: AudioTrackState;
  texttrackchange: TextTrackState;
  levelchange: LevelState & { bandwidthUsage: BandwidthUsage };
  volumechange: { volume: number; isMuted: boolean };
  ratechange: { playbackRate: number };
  queuechange: undefined;
  caststatechange: { castState: CastStates };
  resize: undefined;
  error: PlayerError;
};

/** Plays one kind of stream. All its times are media time. */
export interface StreamHandler {
  getId(): string;
  getFriendlyName(): string;
  getEngineVersion(): string;
  getEngine(): unknown;
  /** Stands in the player's root element from the handler's making to its end. */
  getElement(): HTMLElement | undefined;
  getSourceUrl(): string | undefined;
  getDimensions(): Dimensions;
  getBufferedRanges(): Range[];

  getCurrentTime(): number;
  /** The end of a live stream's range is its live position: it moves evenly with the clock. */
  getSeekableRange(): Range;
  getDuration(): number;
  /** The clock at media time 0, when the stream tells. */
  getStartDate(): Date | undefined;
  getIsLive(): boolean;
  getIsPaused(): boolean;

  /**
   * Takes a plain address, plays it according to `autoplay`, and ends when the stream is ready or
   * `reset` comes first. A stream that can't be played is told by `onError`.
   */
  load(media: MediaInfo): Promise<void>;
  play(): Promise<void>;
  pause(): void;
  /** Ends when the picture stands there. */
  seekTo(target: number | Date): Promise<void>;
  /** Lets go of the stream: no picture, no request, no report is left of it. */
  reset(): void;
  destroy(): void;

  getAudioTracks(): AudioTrack[];
  getCurrentAudioTrack(): AudioTrack | undefined;
  setCurrentAudioTrack(track?: AudioTrack): void;
  getTextTracks(): TextTrack[];
  getCurrentTextTrack(): TextTrack | undefined;
  setCurrentTextTrack(track?: TextTrack): void;
  setHtmlTextTrackContainer(container: HTMLElement | string): void;

  getCurrentLevel(): QualityLevel;
  getCurrentLevelVariant(): number;
  getFrameRate(): number | undefined;
  getLevelVariants(): number;
  getLevels(): QualityLevel[];
  setCurrentLevel(level: QualityLevel): void;
  setCurrentLevelVariant(variant: number): void;
  getCurrentBandwidthUsage(): BandwidthUsage;
  setCurrentBandwidthUsage(usage: BandwidthUsage): void;

  getPlaybackRate(): number;
  setPlaybackRate(rate: number): void;
  getVolume(): number;
  setVolume(volume: number): void;
  getIsMuted(): boolean;
  setIsMuted(muted: boolean): void;

  // Its reports. The player listens from the handler's making to its end, and reads the rest from
  // the getters above. Whatever is told between `reset` and the next `load` is ignored.
  /** True when duration, range, levels and seeking answer for the new stream. */
  onReady: Observable<{ isReady: boolean }>;
  /** The first picture is there, and the lists of tracks stand. */
  onLoadedData: Observable<unknown>;
  onPlay: Observable<unknown>;
  onPlaying: Observable<unknown>;
  onPause: Observable<unknown>;
  onWaiting: Observable<unknown>;
  onEnded: Observable<unknown>;
  onTimeUpdate: Observable<unknown>;
  /** `getCurrentTime` gives the target by then. */
  onSeeking: Observable<unknown>;
  onSeeked: Observable<unknown>;
  onDurationChange: Observable<unknown>;
  onAudioTrackChange: Observable<AudioTrackState>;
  onTextTrackChange: Observable<TextTrackState>;
  onLevelChange: Observable<LevelState>;
  onVolumeChange: Observable<unknown>;
  onRateChange: Observable<unknown>;
  /** The picture has another size. */
  onResize: Observable<unknown>;
  onError: Observable<PlayerError>;
}

/** The player makes a plug-in with itself and the plug-in's configuration. */
export interface Plugin {
  getId?(): string;
  /** May be called twice. */
  destroy?(): void;
}

type LogMethod = (message: string, ...more: unknown[]) => void;
export type Logger = { debug: LogMethod; info: LogMethod; warn: LogMethod; error: LogMethod };
export type CreateLogger = (name: string) => Logger;

export type TrackType = 'audio' | 'text';
export type LocalizationService = {
  formatLanguageCode(type: TrackType, code: string): string;
  formatLanguageLabel(type: TrackType, code: string, label?: string): string;
};

/** What each interceptor changes. */
export type Intercepted = {
  STREAM_TIME_TO_CONTENT_TIME: number;
  CONTENT_TIME_TO_STREAM_TIME: number;
  MEDIA_INFO: MediaInfo;
  RESOLVED_SOURCE: ResolvedSource;
};

export type PlayerServices = {
  log: { createLogger: CreateLogger };
  localization: LocalizationService;
  interceptor: {
    runInterceptors<K extends InterceptorTypes>(kind: K, value: Intercepted[K]): Intercepted[K];
    /** Gives what takes it away again. */
    add<K extends InterceptorTypes>(
      kind: K,
      change: (value: Intercepted[K]) => Intercepted[K],
    ): () => void;
  };
  /** May be replaced. */
  sourceManager: { resolve(source: Source): Promise<ResolvedSource> };
  /** How captions look. */
  displaySettings: BehaviorSubject<TextTrackDisplaySettings>;
};
