import { Subscription, throttleTime } from 'rxjs';
import type { Changes } from './Changes';
import { ErrorTypes, EventTypes } from './enums';
import type { Player } from './Player';
import type { MediaInfo, PlayerError, StreamHandler } from './types';

const isFatal = (error: PlayerError) =>
  error.type === ErrorTypes.SOURCE_ERROR || error.type === ErrorTypes.TOTAL_FAILURE;

/** Seconds by which a picture may land beside the place that was asked for. */
const SEEK_TOLERANCE = 2;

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

  /** Ends when the stream is ready or another takes its place, and fails when it can't be played. */
  readonly readiness: Promise<void>;
  private settle!: { resolve(): void; reject(error: Error): void };

  private end = new AbortController();
  private reports = new Subscription();
  private lastTold = 0;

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
    this.settle.resolve();
  }

  follow(handler: StreamHandler) {
    const { player, changes, reports } = this;
    changes.forget();
    const on = (stream: StreamHandler['onPlay'], report: () => void) =>
      reports.add(stream.subscribe(report));

    reports.add(handler.onReady.subscribe(({ isReady }) => isReady && this.tellReady()));
    on(handler.onLoadedData, () => {
      if (this.hasLoaded) return;
      this.hasLoaded = true;
      player.emit(EventTypes.LOADED_DATA);
    });
    on(handler.onPlay, () => player.emit(EventTypes.PLAY));
    on(handler.onPlaying, () => {
      this.hasPlayed = true;
      this.hasEnded = false;
      this.isBuffering = false;
      player.emit(EventTypes.PLAYING);
    });
    on(handler.onPause, () => {
      this.isBuffering = false;
      player.emit(EventTypes.PAUSE);
    });
    on(handler.onWaiting, () => {
      this.isBuffering = true;
      player.emit(EventTypes.WAITING);
    });
    on(handler.onEnded, () => {
      this.hasEnded = true;
      this.isBuffering = false;
      player.emit(EventTypes.ENDED);
    });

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
      const target = player.getCurrentTime();
      const isKnown =
        this.seekingTo !== undefined && Math.abs(this.seekingTo - target) < SEEK_TOLERANCE;
      if (!isKnown) this.tellSeeking(target);
    });
    on(handler.onSeeked, () => this.tellSeeked());

    on(handler.onDurationChange, () => changes.tellDuration());
    reports.add(
      handler.onAudioTrackChange.subscribe((state) =>
        player.emit(EventTypes.AUDIO_TRACK_CHANGE, state),
      ),
    );
    reports.add(
      handler.onTextTrackChange.subscribe((state) =>
        player.emit(EventTypes.TEXT_TRACK_CHANGE, state),
      ),
    );
    on(handler.onLevelChange, () => changes.tellLevels());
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
    this.changes.tellDuration();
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
    if (this.seekingTo === undefined) return;
    this.seekingTo = undefined;
    this.player.emit(EventTypes.SEEKED, { currentTime: this.player.getCurrentTime() });
  }

  fail(error: PlayerError) {
    if (this.isOver || this.failure) return;
    if (isFatal(error)) {
      this.failure = error;
      this.isBuffering = false;
      this.settle.reject(new Error(error.message, { cause: error }));
    }
    this.player.emit(EventTypes.ERROR, error);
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
