/*
 * Provides a stream handler driven by the test instead of by media. What it plays is described by
 * a FakeStream; the player's calls change plain fields and are sent on as events, and the main
 * ones are also noted in calls. Loading and held seeks are promises whose resolvers are kept in
 * fields, so that a test can decide when they end. Unless told to wait, a load runs through ready,
 * loaded data and autoplay by itself.
 */
import { Subject } from 'rxjs';
import { handler } from '../player/config';
import { AUTO_LEVEL } from '../player/defaultConfig';
import { AutoplayOptions, BandwidthUsage, CanPlaySource, SourceTypes } from '../player/enums';
import type { Player } from '../player/Player';
import type {
  AudioTrack,
  AudioTrackState,
  LevelState,
  MediaInfo,
  PlayerError,
  QualityLevel,
  Range,
  StreamHandler,
  TextTrack,
  TextTrackState,
} from '../player/types';

/** What a `FakeHandler` makes of an address: times are media time. */
export type FakeStream = {
  /**
   * Taken as 60 when left out.
   */
  duration?: number;
  isLive?: boolean;
  /** On demand it is the whole length. */
  range?: Range;
  startDate?: Date;
  /**
   * Where playback stands after loading; it wins over the start that the media asks for.
   */
  time?: number;
  audioTracks?: AudioTrack[];
  textTracks?: TextTrack[];
  levels?: QualityLevel[];
  element?: HTMLElement;
  /** The stream can't be played. */
  error?: PlayerError;
  /** The test itself calls `tellReady` and `tellLoadedData`. */
  waits?: boolean;
};

/**
 * A handler without an engine: nothing moves unless the test says so. It stands on the real player,
 * so that what is tested on it is the player's own behaviour.
 *
 *     const player = new Player(root, { handlers: [fakeHandler({ duration: 60 })] });
 *     await player.load(film);
 *     fakeHandlerOf(player).moveTo(12);
 */
export class FakeHandler implements StreamHandler {
  /**
   * Accepts every type, so a test needs no fitting source.
   */
  static canPlayType(_type: string): CanPlaySource {
    return CanPlaySource.PROBABLY;
  }

  /** What it was asked to do, oldest first: `['load', 'play', 'seekTo 12']`. */
  readonly calls: string[] = [];
  time = 0;
  range: Range = { start: 0, end: 0 };
  isPaused = true;
  /** With this on, a seek lasts until `finishSeek`. */
  holdsSeeks = false;

  /**
   * Set while an address is loaded; without it the duration of a stream on demand is 0 and nothing
   * counts as live.
   */
  private url?: string;
  private audioTrack?: AudioTrack;
  private textTrack?: TextTrack;
  private level = AUTO_LEVEL;
  private variant = 0;
  private usage: BandwidthUsage = BandwidthUsage.AUTO;
  private volume = 1;
  private muted = false;
  private rate = 1;
  /**
   * Resolves the promise that load waits for; calling it again does no harm, as a promise settles
   * once.
   */
  private loading?: () => void;
  /**
   * Resolves the seek that is being held.
   */
  private seeking?: () => void;

  constructor(
    readonly player: Player,
    readonly stream: FakeStream = {},
  ) {}

  onReady = new Subject<{ isReady: boolean }>();
  onLoadedData = new Subject<void>();
  onPlay = new Subject<void>();
  onPlaying = new Subject<void>();
  onPause = new Subject<void>();
  onWaiting = new Subject<void>();
  onEnded = new Subject<void>();
  onTimeUpdate = new Subject<void>();
  onSeeking = new Subject<void>();
  onSeeked = new Subject<void>();
  onDurationChange = new Subject<void>();
  onAudioTrackChange = new Subject<AudioTrackState>();
  onTextTrackChange = new Subject<TextTrackState>();
  onLevelChange = new Subject<LevelState>();
  onVolumeChange = new Subject<void>();
  onRateChange = new Subject<void>();
  onResize = new Subject<void>();
  onError = new Subject<PlayerError>();

  // For the test

  tellReady() {
    // Subscribers hear of readiness before the caller of load goes on.
    this.onReady.next({ isReady: true });
    this.loading?.();
  }

  tellLoadedData() {
    // The tracks are told first, so that they are known when the loaded data is announced.
    this.onAudioTrackChange.next(this.audioState());
    this.onTextTrackChange.next(this.textState());
    this.onLoadedData.next();
  }

  /** Playback has come to this time. */
  moveTo(time: number) {
    this.time = time;
    this.onTimeUpdate.next();
  }

  /** The window of a live stream moves on. */
  slideTo(range: Range) {
    this.range = range;
    this.onDurationChange.next();
  }

  finishSeek() {
    // Without a held seek this does nothing.
    this.seeking?.();
  }

  fail(error: PlayerError) {
    this.onError.next(error);
  }

  // For the player

  getId = () => 'fake';
  getFriendlyName = () => 'Fake';
  getEngineVersion = () => '1';
  getEngine = (): unknown => undefined;
  getElement = () => this.stream.element;
  getSourceUrl = () => this.url;
  getDimensions = () => ({ videoWidth: 1920, videoHeight: 1080 });
  getBufferedRanges = (): Range[] => [];
  getCurrentTime = () => this.time;
  getSeekableRange = () => this.range;
  /**
   * A live stream is endless even before loading; on demand the length is 0 until an address is
   * loaded.
   */
  getDuration = () =>
    this.stream.isLive ? Number.POSITIVE_INFINITY : this.url ? (this.stream.duration ?? 60) : 0;
  getStartDate = () => this.stream.startDate;
  getIsLive = () => !!this.url && !!this.stream.isLive;
  getIsPaused = () => this.isPaused;

  load = async (media: MediaInfo) => {
    this.calls.push('load');
    const { duration = 60, range, time, error, waits, textTracks = [] } = this.stream;
    const { source, startFrom, autoplay } = media;
    // A source that isn't an address leaves this undefined, and the duration then stays 0.
    this.url = source.sourceType === SourceTypes.URL ? source.url : undefined;
    // Tracks with a src are taken to come from an earlier load and are dropped, so that loading
    // twice doesn't pile them up. The result is written into the stream object given by the test.
    this.stream.textTracks = [
      ...textTracks.filter((track) => !track.src),
      ...(media.textTracks ?? []),
    ];
    this.range = range ?? { start: 0, end: duration };
    // With time 5 and startFrom 12 it begins at 5, without time at 12. A start given as a date
    // isn't converted: live begins at the end of the range, on demand at 0.
    this.time =
      time ?? (typeof startFrom === 'number' ? startFrom : this.stream.isLive ? this.range.end : 0);
    // The error goes out as an event; load itself resolves and never tells of readiness.
    if (error) {
      this.fail(error);
      return;
    }
    // Has to exist before tellReady is called below, or there would be nothing to resolve and load
    // would hang.
    const done = new Promise<void>((resolve) => {
      this.loading = resolve;
    });
    if (!waits) {
      this.tellReady();
      this.tellLoadedData();
      // Only an explicit NO prevents playing; media without the setting plays too.
      if (autoplay !== AutoplayOptions.NO) await this.play();
    }
    // For a stream that waits, this lasts until tellReady, reset or destroy.
    await done;
  };

  play = async () => {
    this.calls.push('play');
    // Set before the events, so that subscribers who ask already see the new state.
    this.isPaused = false;
    this.onPlay.next();
    this.onPlaying.next();
  };

  pause = () => {
    this.calls.push('pause');
    this.isPaused = true;
    this.onPause.next();
  };

  seekTo = async (target: number | Date) => {
    this.calls.push(`seekTo ${target}`);
    // A date is noted in calls but leaves the time where it is.
    this.time = typeof target === 'number' ? target : this.time;
    this.onSeeking.next();
    // While held, the new time already shows and onSeeking is out, but onSeeked comes only after
    // finishSeek.
    if (this.holdsSeeks) {
      await new Promise<void>((resolve) => {
        this.seeking = resolve;
      });
    }
    this.onSeeked.next();
  };

  reset = () => {
    this.calls.push('reset');
    this.url = undefined;
    this.isPaused = true;
    this.time = 0;
    this.range = { start: 0, end: 0 };
    // Frees a load that still waits, so that its caller doesn't hang after the stream is gone.
    this.loading?.();
  };

  destroy = () => {
    this.calls.push('destroy');
    this.loading?.();
  };

  private audioState(): AudioTrackState {
    return { audioTracks: this.getAudioTracks(), currentAudioTrack: this.getCurrentAudioTrack() };
  }

  getAudioTracks = () => this.stream.audioTracks ?? [];
  /**
   * Until one is chosen the first track counts as current, and choosing undefined goes back to
   * that.
   */
  getCurrentAudioTrack = () => this.audioTrack ?? this.getAudioTracks()[0];
  setCurrentAudioTrack = (track?: AudioTrack) => {
    this.audioTrack = track;
    this.onAudioTrackChange.next(this.audioState());
  };

  private textState(): TextTrackState {
    return { textTracks: this.getTextTracks(), currentTextTrack: this.textTrack };
  }

  getTextTracks = () => this.stream.textTracks ?? [];
  /**
   * Unlike sound, text has no fallback: without a choice there is no current track.
   */
  getCurrentTextTrack = () => this.textTrack;
  setCurrentTextTrack = (track?: TextTrack) => {
    this.textTrack = track;
    this.onTextTrackChange.next(this.textState());
  };
  setHtmlTextTrackContainer = () => {};

  private tellLevels() {
    this.onLevelChange.next({
      currentLevel: this.level,
      currentLevelVariant: this.variant,
      levelVariants: 1,
      levels: this.getLevels(),
    });
  }

  getCurrentLevel = () => this.level;
  getCurrentLevelVariant = () => this.variant;
  getFrameRate = () => undefined;
  getLevelVariants = () => 1;
  /**
   * The automatic level is always there, last, even when the stream names no levels.
   */
  getLevels = () => [...(this.stream.levels ?? []), AUTO_LEVEL];
  setCurrentLevel = (level: QualityLevel) => {
    this.level = level;
    this.tellLevels();
  };
  setCurrentLevelVariant = (variant: number) => {
    this.variant = variant;
    this.tellLevels();
  };
  getCurrentBandwidthUsage = () => this.usage;
  setCurrentBandwidthUsage = (usage: BandwidthUsage) => {
    // No event follows; a test reads the value back through the getter.
    this.usage = usage;
  };

  getPlaybackRate = () => this.rate;
  setPlaybackRate = (rate: number) => {
    this.rate = rate;
    this.onRateChange.next();
  };
  getVolume = () => this.volume;
  setVolume = (volume: number) => {
    this.volume = volume;
    this.onVolumeChange.next();
  };
  getIsMuted = () => this.muted;
  setIsMuted = (muted: boolean) => {
    this.muted = muted;
    // Muting shares the event of the volume.
    this.onVolumeChange.next();
  };
}

/** A definition for `handlers` of the player's configuration. */
export const fakeHandler = (stream?: FakeStream) =>
  handler({ Handler: FakeHandler, config: stream });

/**
 * The cast checks nothing: the player must have been configured with fakeHandler, and have a
 * handler by now.
 */
export const fakeHandlerOf = (player: Player) => player.getHandler() as FakeHandler;
