import { Subscription, throttleTime } from 'rxjs';
import type { Changes } from './Changes';
import { type AutoplayOptions, ErrorTypes, EventTypes } from './enums';
import { isFatal, normalizeTextTrackLang } from './helpers';
import type { Player } from './Player';
import type { MediaInfo, PlayerError, StreamHandler, TextTrack } from './types';

/** Milliseconds without a sign of life after which a stream counts as broken. */
const PATIENCE = 90_000;

/** Seconds by which a picture may land beside the place that was asked for. */
const SEEK_TOLERANCE = 2;

const isSameLanguage = (track: TextTrack, lang: string) =>
  normalizeTextTrackLang(track.lang) === normalizeTextTrackLang(lang);

/** One item from its request to its end. Turns what the handler reports into the player's events. */
export class Playback {
  isReady = false;
  hasLoaded = false;
  hasPlayed = false;
  hasEnded = false;
  isBuffering = false;
  /** In stream time, while a seek is under way. */
  seekingTo?: number;
  /** Ends playback; nothing is told after it. */
  failure?: PlayerError;
  /** No handler has it yet. */
  isPending = true;
  /** What the viewer asked for before it could be done. */
  autoplay?: AutoplayOptions;

  /** Ends when the stream is ready or another takes its place, and fails when it can't be played. */
  readonly readiness: Promise<void>;
  private settle!: { resolve(): void; reject(error: Error): void };

  private end = new AbortController();
  private reports = new Subscription();
  private lastTold = 0;
  private patience?: ReturnType<typeof setTimeout>;

  constructor(
    private player: Player,
    private changes: Changes,
    readonly media: MediaInfo,
  ) {
    this.readiness = new Promise((resolve, reject) => {
      this.settle = { resolve, reject };
    });
  }

  get signal() {
    return this.end.signal;
  }

  get isOver() {
    return this.end.signal.aborted;
  }

  finish() {
    this.end.abort();
    this.reports.unsubscribe();
    this.setBuffering(false);
    this.settle.resolve();
  }

  /** Engines ask again for what failed. Should one do so for good, this ends it. */
  expectProgress(isExpected = true) {
    clearTimeout(this.patience);
    if (!isExpected) return;
    const from = this.player.getCurrentTime();
    this.patience = setTimeout(() => {
      // Some televisions don't say when they play on.
      if (this.hasPlayed && this.player.getCurrentTime() > from) return;
      this.fail({ type: ErrorTypes.SOURCE_ERROR, message: 'The stream has stopped answering.' });
    }, PATIENCE);
  }

  private setBuffering(isBuffering: boolean) {
    this.isBuffering = isBuffering;
    this.expectProgress(isBuffering);
  }

  follow(handler: StreamHandler) {
    const { player, changes, reports } = this;
    this.isPending = false;
    changes.forget();
    const on = (stream: StreamHandler['onPlay'], report: () => void) =>
      reports.add(stream.subscribe(report));

    reports.add(handler.onReady.subscribe(({ isReady }) => isReady && this.tellReady()));
    on(handler.onLoadedData, () => {
      if (this.hasLoaded) return;
      this.hasLoaded = true;
      this.selectInitialTextTrack();
      player.emit(EventTypes.LOADED_DATA);
    });
    on(handler.onPlay, () => player.emit(EventTypes.PLAY));
    on(handler.onPlaying, () => {
      this.hasPlayed = true;
      this.hasEnded = false;
      this.setBuffering(false);
      player.emit(EventTypes.PLAYING);
    });
    on(handler.onPause, () => {
      this.setBuffering(false);
      player.emit(EventTypes.PAUSE);
    });
    on(handler.onWaiting, () => {
      this.setBuffering(true);
      player.emit(EventTypes.WAITING);
    });
    on(handler.onEnded, () => this.tellEnded());

    on(
      handler.onTimeUpdate.pipe(throttleTime(250, undefined, { trailing: true, leading: true })),
      () => this.tellTime(),
    );
    // A live stream whose picture stands falls behind, and its element is silent about it.
    const clock = setInterval(() => {
      if (player.getIsLive() && Date.now() - this.lastTold > 900) this.tellTime();
    }, 1000);
    reports.add(() => clearInterval(clock));

    on(handler.onSeeking, () => {
      // Until the first picture the engine looks for its start.
      if (!this.hasLoaded) return;
      const target = player.getCurrentTime();
      const isKnown =
        this.seekingTo !== undefined && Math.abs(this.seekingTo - target) < SEEK_TOLERANCE;
      if (!isKnown) this.tellSeeking(target);
    });
    on(handler.onSeeked, () => this.tellSeeked());

    on(handler.onDurationChange, () => this.isReady && changes.tellDuration());
    reports.add(handler.onAudioTrackChange.subscribe((state) => changes.tellAudio(state)));
    reports.add(handler.onTextTrackChange.subscribe((state) => changes.tellText(state)));
    on(handler.onLevelChange, () => this.isReady && changes.tellLevels());
    on(handler.onVolumeChange, () => changes.tellVolume());
    on(handler.onRateChange, () =>
      player.emit(EventTypes.RATE_CHANGE, { playbackRate: player.getPlaybackRate() }),
    );
    on(handler.onResize, () => player.emit(EventTypes.RESIZE));
    reports.add(handler.onError.subscribe((error) => this.fail(error)));
  }

  tellReady() {
    if (this.isReady || this.isOver || this.failure) return;
    this.isReady = true;
    this.expectProgress(!this.hasPlayed && !this.player.getIsPaused());
    this.changes.tellDuration();
    this.changes.tellLevels();
    this.player.emit(EventTypes.READY);
    this.settle.resolve();
  }

  tellSeeking(seekingTo: number) {
    if (!this.isReady) return;
    this.seekingTo = seekingTo;
    this.hasEnded = false;
    this.player.emit(EventTypes.SEEKING, { seekingTo });
  }

  tellSeeked() {
    if (this.seekingTo === undefined || this.isOver) return;
    this.seekingTo = undefined;
    this.player.emit(EventTypes.SEEKED, { currentTime: this.player.getCurrentTime() });
  }

  tellEnded() {
    if (this.hasEnded || this.isOver || this.failure) return;
    this.hasEnded = true;
    this.setBuffering(false);
    this.player.emit(EventTypes.ENDED);
  }

  fail(error: PlayerError) {
    if (this.isOver || this.failure) return;
    if (isFatal(error)) {
      this.failure = error;
      this.reports.unsubscribe();
      this.setBuffering(false);
      this.settle.reject(new Error(error.message, { cause: error }));
    }
    this.player.emit(EventTypes.ERROR, error);
    // Nothing plays on behind the message.
    if (this.failure && !this.isOver) this.player.getHandler().pause();
  }

  private selectInitialTextTrack() {
    const { player } = this;
    if (player.getCurrentTextTrack()) return;
    const tracks = player.getTextTracks();
    const wanted = player
      .getConfig()
      .defaultInitialTextTrack.map((lang) => tracks.find((track) => isSameLanguage(track, lang)))
      .find((track) => track);
    if (wanted) player.setCurrentTextTrack(wanted);
  }

  private tellTime() {
    if (!this.isReady || this.failure) return;
    this.lastTold = Date.now();
    this.player.emit(EventTypes.TIME_UPDATE, {
      currentTime: this.player.getCurrentTime(),
      currentDate: this.player.getCurrentDate(),
    });
  }
}
