import type { Ref } from 'react';

type CoreControlsState = 'ACTIVE' | 'INACTIVE' | 'HIDDEN';

export type SubtitleFile = { language: string; type: string; uri: string };

/** A stretch that the viewer may leap over, in seconds. */
export type SkipMarker = { startTime: number; stopTime: number; type: string };

/** Where playback may go, in milliseconds since the epoch. */
export type SeekableRange = { start?: number; end?: number; seekToStart?: boolean };

export type Watermark = {
  logoUrl: string;
  logoPosition: string;
  /** The side of the player that the size is a share of. */
  logoStaticDimension: 'width' | 'height';
  logoPlayerSizeRatio: number;
};

/** A part of the app that was registered by name and is shown in a band of its own. */
export type PlugIn = {
  name: string;
  height: number;
  initialProps: { componentId: string; type: string };
};

export type NowPlaying = {
  title?: string;
  channelLogoUrl?: string;
  dateFormat?: string;
  startDate?: number;
  endDate?: number;
};

/** What to play and how. A new `id`, `uri` or `session` starts afresh; nothing else does. */
export type NativeVideoSource = {
  id: string;
  uri: string;
  /** Tells one start of the same address from another by its identity. */
  session?: object;
  contentType?: string;
  type?: 'mpd' | 'm3u8';
  live?: boolean;
  duration?: string;
  channelId?: string;
  channelName?: string;
  playlistId?: string;
  seriesId?: string;
  isAudioOnly?: boolean;
  nowPlaying?: NowPlaying;
  /** Files beside the stream; without them the stream's own subtitles are offered. */
  subtitles?: SubtitleFile[];
  /** Empty for none. */
  selectedSubtitleTrack?: string;
  /** The viewer's own choice; comes before the selected one wherever the stream has it. */
  chosenSubtitleTrack?: string;
  shouldSaveSubtitleSelection?: boolean;
  /** The first that the stream speaks is taken. */
  preferredAudioTracks?: string[];
  /** The one that is taken of several in that language. */
  chosenAudioName?: string;
  /** The subtitles that come with a sound where there would be none. */
  tracksPolicy?: { items: { audio: string; subtitle: string }[] };
  limitedSeekableRange?: SeekableRange;
  skipMarkers?: SkipMarker[] | null;
  /** A BIF file. */
  thumbnailsPreview?: string;
  metadata?: Watermark;
  plugins?: { bottom?: PlugIn };
  ads?: { adUnits: unknown[] };
  aps?: { testMode: boolean };
  ima?: object;
  config?: { muxData?: object };
};

export type NativeVideoMetadata = {
  title?: string;
  description?: string;
  thumbnailUrl?: string;
  channelLogoUrl?: string;
  type?: string;
};

export type PlayerButtons = {
  annotations?: boolean;
  epg?: boolean;
  favourite?: boolean;
  stats?: boolean;
  watchlist?: boolean;
};

export type RelatedVideo = {
  id: string | number;
  type: string;
  title?: string;
  thumbnailUrl?: string;
  duration?: number;
};

export type RelatedVideos = {
  items: RelatedVideo[];
  /** Where the playing one stands in the full list. */
  headIndex: number;
};

type PlayerTheme = {
  colors?: { primary?: string; secondary?: string };
  fonts?: { primary?: string; secondary?: string };
};

export type TrackChange = { nativeEvent: { language?: string; name?: string } };

export type NativeVideoHandle = {
  /** Takes effect at once, without drawing. */
  setNativeProps(props: { paused?: boolean; controls?: boolean }): void;
  seekTo(seconds: number): void;
  /** In seconds; none before it is known where the picture begins. */
  getPosition(): number | undefined;
  /** When that was on air, in milliseconds since the epoch; none for recordings. */
  getDate(): number | undefined;
  /** To what was on air then, in milliseconds since the epoch. */
  seekToDate(date: number): void;
  /** Begins at a stored position. */
  seekToResume(seconds: number): void;
  replaceAdTagParameters(ima: object): void;
};

export type NativeVideoEvents = {
  onLoad?: () => void;
  /** Both in seconds, `currentDate` since the epoch. */
  onProgress?: (event: { currentTime: number; currentDate: number }) => void;
  onEnd?: () => void;
  /** Playback cannot go on. */
  onError?: () => void;
  onBehindLiveWindowError?: () => void;
  /** Comes in pairs, at the start and at the end of a wait. */
  onBuffer?: () => void;
  /** The picture is there: at first, after each wait and after each seek. */
  onReadyForDisplay?: () => void;
  onPlaybackRateChange?: (event: { playbackRate: number }) => void;
  onVideoAboutToEnd?: (event: { isAboutToEnd: boolean }) => void;
  onRequireAdParameters?: () => void;
  onAudioTrackChanged?: (event: TrackChange) => void;
  onSubtitleTrackChanged?: (event: TrackChange) => void;
};

type NativeVideoPresses = {
  onEpgIconClick?: () => void;
  onStatsIconClick?: () => void;
  onAnnotationsButtonClick?: () => void;
  onWatchlistButtonClick?: () => void;
  onFavouriteButtonClick?: () => void;
  onRelatedVideosIconClicked?: () => void;
  onRelatedVideoClicked?: (item: { id: string | number; type: string }) => void;
  onReloadCurrentSource?: () => void;
};

export type NativeVideoProps = NativeVideoEvents &
  NativeVideoPresses & {
    ref?: Ref<NativeVideoHandle>;
    source: NativeVideoSource;
    /** Off, nothing of the player can be seen or focused but the picture. */
    controls?: boolean;
    mediaKeys?: boolean;
    live?: boolean;
    hasStats?: boolean;
    buttons?: PlayerButtons;
    isFavourite?: boolean;
    metadata?: NativeVideoMetadata;
    nowPlaying?: NowPlaying;
    relatedVideos?: RelatedVideos | null;
    translations?: Record<string, string>;
    theme?: PlayerTheme;
    colorProgressBar?: string;
    labelFontName?: string;
    locale?: string;
    hideAdUiElements?: boolean;
    isWhyThisAdIconEnabled?: boolean;
    resizeMode?: 'contain' | 'cover';
    playInBackground?: boolean;
    /** Milliseconds without a key. */
    overlayAutoHideTimeout?: number;
    stateMiddleCoreControls?: CoreControlsState;
    subtitleHorizontalPadding?: number;
  };
