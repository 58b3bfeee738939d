/*
 * Wraps a video element as a stream handler and gives defaults for what an engine may do better.
 * The element travels through the `elements` subject: event streams, text tracks and getters all
 * follow whichever element it holds, and do without when it holds none. `load` stores the media
 * object, whose identity later tells a late answer from a current one, and `reset` clears it and
 * ends pending waits. `init` has to come before playback calls can have an effect, and `destroy`
 * removes the element and completes the subjects.
 */
import {
  BehaviorSubject,
  distinctUntilChanged,
  filter,
  firstValueFrom,
  fromEvent,
  map,
  merge,
  NEVER,
  type Observable,
  race,
  Subject,
  switchMap,
} from 'rxjs';
import {
  TextTrackController,
  type TextTrackControllerConfig,
} from '../captions/TextTrackController';
import { AUTO_LEVEL } from '../player/defaultConfig';
import { AutoplayOptions, type BandwidthUsage, CanPlaySource, ErrorTypes } from '../player/enums';
import { compareDurationChangeEvents, isFatal, normalizeTextTrackLang } from '../player/helpers';
import type { Player } from '../player/Player';
import { clamp } from '../player/time';
import type {
  AudioTrack,
  AudioTrackState,
  Dimensions,
  DurationChangeEvent,
  LevelState,
  MediaInfo,
  PlayerError,
  QualityLevel,
  Range,
  ResolvedSource,
  Source,
  StreamHandler,
  TextTrack,
  TextTrackState,
} from '../player/types';

/**
 * Plays through a video element of the page. A subclass brings the engine: it calls
 * `configureEvents` and then `init` at the end of its constructor.
 */
export abstract class HtmlVideoHandlerBase implements StreamHandler {
  /**
   * A subclass that can play something puts its own check in this place.
   */
  static canPlayType(_type: string): CanPlaySource {
    return CanPlaySource.NO;
  }

  mediaInfo?: MediaInfo;
  /** The target of a seek under way. */
  seekingTo?: number;
  isBeingDestroyed = false;
  textTrackController: TextTrackController;
  audioTrackController?: { destroy(): void };
  readonly dataSaverMaxBandwidth: number;

  private readonly id: string;
  private readonly friendlyName: string;
  private readonly player: Player;
  /**
   * Undefined before `init` and again after `destroy`. It stands above the event fields because
   * their initializers call `fromElement`, which reads it at once.
   */
  private readonly elements = new BehaviorSubject<HTMLVideoElement | undefined>(undefined);
  private bandwidthUsage: BandwidthUsage;

  readonly elementSource: Observable<HTMLVideoElement | undefined> = this.elements;
  readonly readySource = new Subject<{ isReady: boolean }>();
  private readonly resets = new Subject<void>();
  private readonly errors = new Subject<PlayerError>();

  readonly onReady: Observable<{ isReady: boolean }> = this.readySource;
  readonly onReset: Observable<void> = this.resets;
  readonly onError: Observable<PlayerError> = this.errors;
  readonly onLoadedData = this.fromElement('loadeddata');
  readonly onPlay = this.fromElement('play');
  readonly onPlaying = this.fromElement('playing');
  readonly onPause = this.fromElement('pause');
  readonly onWaiting = this.fromElement('waiting');
  readonly onEnded = this.fromElement('ended');
  readonly onTimeUpdate = this.fromElement('timeupdate');
  readonly onSeeking = this.fromElement('seeking');
  readonly onSeeked = this.fromElement('seeked');
  readonly onVolumeChange = this.fromElement('volumechange');
  readonly onRateChange = this.fromElement('ratechange');
  readonly onResize = this.fromElement('resize');
  /**
   * The ranges are read when the event comes, so they show the buffer as it is then.
   */
  readonly onProgress = this.fromElement('progress').pipe(
    map(() => ({ bufferedRanges: this.getBufferedRanges() })),
  );

  // A subclass may put others in their place.
  onAudioTrackChange: Observable<AudioTrackState> = NEVER;
  onLevelChange: Observable<LevelState> = NEVER;
  onDurationChange: Observable<DurationChangeEvent> = NEVER;

  constructor({ id, friendlyName, player }: { id: string; friendlyName: string; player: Player }) {
    const { bandwidthUsage } = player.getConfig();
    this.id = id;
    this.friendlyName = friendlyName;
    this.player = player;
    this.bandwidthUsage = bandwidthUsage.defaultValue;
    this.dataSaverMaxBandwidth = bandwidthUsage.dataSaverMaxBandwidth;
    // The config reads `this.player`, so the assignments above have to come first. An override of
    // `getTextTrackConfig` runs here before the fields of its subclass are set.
    this.textTrackController = new TextTrackController(this.getTextTrackConfig());
  }

  /** For a subclass whose engine has text tracks of its own. */
  protected getTextTrackConfig(): TextTrackControllerConfig {
    const { player, elementSource } = this;
    const config = player.getConfig();
    const { log, localization, displaySettings } = player.getServices();
    return {
      createLogger: log.createLogger,
      localizationService: localization,
      elementSource,
      playerId: player.getId(),
      displaySettings,
      textTrackContainer: config.htmlTextTrackContainer,
      useHtmlTextTracks: config.useHtmlTextTracks,
      enableWebVttStylesWithHtmlTextTracks: config.enableWebVttStylesWithHtmlTextTracks,
      htmlTextTrackTextTrackCueClassName: config.htmlTextTrackTextTrackCueClassName,
      htmlTextTrackVttCueClassName: config.htmlTextTrackVttCueClassName,
    };
  }

  protected fromElement(type: string): Observable<unknown> {
    // A new element takes the listeners off the old one. Without an element the stream stays
    // silent but open, so a subscription made before `init` works afterwards.
    return this.elements.pipe(
      switchMap((element): Observable<unknown> => (element ? fromEvent(element, type) : NEVER)),
    );
  }

  /**
   * Both events lead to a complete reading, and one that equals the last is dropped. The getters
   * run at the event, so overrides in a subclass take part.
   */
  configureEvents(): void {
    this.onDurationChange = merge(
      this.fromElement('durationchange'),
      this.fromElement('loadedmetadata'),
    ).pipe(
      map(() => this.readDuration()),
      distinctUntilChanged(compareDurationChangeEvents),
    );
  }

  protected readDuration(): DurationChangeEvent {
    return {
      canDvr: this.getCanDvr(),
      duration: this.getDuration(),
      isLive: this.getIsLive(),
      seekableDuration: this.getSeekableDuration(),
      seekableRange: this.getSeekableRange(),
      startDate: this.getStartDate(),
    };
  }

  /** Puts the picture into the player. */
  init(): void {
    const element = document.createElement('video');
    element.className = 'kq-video';
    element.playsInline = true;
    // Caption files may stand on another server.
    element.crossOrigin = 'anonymous';
    Object.assign(element.style, {
      position: 'absolute',
      inset: '0',
      width: '100%',
      height: '100%',
    });
    // As the first child it lies beneath positioned siblings that come later, unless a z-index
    // says otherwise.
    this.player.getRootElement().prepend(element);
    this.elements.next(element);
  }

  async load(media: MediaInfo): Promise<void> {
    // Set before anything is awaited, because `tellWhenReady` and subclasses compare against this
    // very object to see whether their load still stands.
    this.mediaInfo = media;
    for (const track of media.textTracks ?? []) this.textTrackController.addTextTrack(track);
  }

  /** Subclasses let go of the stream first. */
  reset(): void {
    // Cleared before `resets` fires, so that a listener finds no old media or seek target, and a
    // late `loadedmetadata` of the old stream announces nothing.
    this.mediaInfo = undefined;
    this.seekingTo = undefined;
    for (const track of this.getElement()?.querySelectorAll('track') ?? []) track.remove();
    this.textTrackController.reset();
    // Ends the waits in `untilReady` and `seekTo`, which would otherwise hang on a stream that is
    // gone.
    this.resets.next();
  }

  startDestroying(): void {
    this.isBeingDestroyed = true;
  }

  destroy(): void {
    this.startDestroying();
    this.textTrackController.destroy();
    this.audioTrackController?.destroy();
    this.getElement()?.remove();
    // This has to precede the completion below: the undefined makes `switchMap` take the listeners
    // off the element. Completing `elements` first would leave the inner listeners in place.
    this.elements.next(undefined);
    for (const source of [this.elements, this.readySource, this.resets, this.errors]) {
      source.complete();
    }
  }

  // For subclasses

  /** Ends when the stream is ready, another takes its place, or it can't be played. */
  protected async untilReady(): Promise<void> {
    const failure = this.onError.pipe(filter(isFatal));
    // Call it before the step that may make the stream ready, as these subjects don't repeat past
    // events. A fatal error resolves the promise too, so the caller learns of it from `onError`.
    // Should `destroy` complete the subjects first, the default value keeps `firstValueFrom` from
    // rejecting.
    await firstValueFrom(race(this.onReady, this.onReset, failure), { defaultValue: undefined });
  }

  /** The stream is ready as soon as the element knows its length. */
  protected tellWhenReady(): void {
    const element = this.getElement();
    const media = this.mediaInfo;
    // Speaks up only while the same media object is loaded. The first check matters after a reset,
    // when both sides could be undefined and thus equal.
    const tell = () =>
      media && media === this.mediaInfo && this.readySource.next({ isReady: true });
    // A `readyState` of 0 means that no metadata has come; from 1 on the event has passed and
    // waiting for it would be in vain.
    if (element?.readyState) tell();
    else element?.addEventListener('loadedmetadata', tell, { once: true });
  }

  getPlayer(): Player {
    return this.player;
  }

  resolveSource(source: Source): Promise<ResolvedSource> {
    return this.player.getServices().sourceManager.resolve(source);
  }

  emitError(error: PlayerError): void {
    this.errors.next(error);
  }

  handleAutoplay(autoplay?: AutoplayOptions): void {
    // A refusal is told as an error event.
    if (autoplay !== AutoplayOptions.NO) this.play().catch(() => {});
  }

  getStartPositionFromMediaInfo(): number | Date | undefined {
    const { startFrom } = this.mediaInfo ?? {};
    // Zero, negative numbers and NaN count as no start position, so 0 gives undefined and 12 gives
    // 12. A date passes unchanged and is left for the caller to convert.
    return typeof startFrom === 'number' && !(startFrom > 0) ? undefined : startFrom;
  }

  /** The configured languages that the viewer is to hear, unless told otherwise. */
  hasInitialAudioTrackSelection(): boolean {
    return this.player.getConfig().defaultInitialAudioTrack.length > 0;
  }

  selectInitialAudioTrack(): void {
    const tracks = this.getAudioTracks();
    // The order of the configuration decides, not that of the tracks: with sv, en configured and
    // the tracks en, sv, the Swedish one is chosen. Without a match the current track stays.
    const wanted = this.player
      .getConfig()
      .defaultInitialAudioTrack.map(normalizeTextTrackLang)
      .map((lang) => tracks.find((track) => normalizeTextTrackLang(track.lang) === lang))
      .find((track) => track);
    if (wanted) this.setCurrentAudioTrack(wanted);
  }

  dateToTime(date: Date): number {
    // With a start date, a moment 90 seconds after it becomes 90. Without one, the end of the
    // seekable range is taken for the present: if it ends at 600, a date 30 seconds ago becomes
    // 570.
    const start = this.getStartDate()?.getTime();
    return start === undefined
      ? this.getSeekableRange().end + (date.getTime() - Date.now()) / 1000
      : (date.getTime() - start) / 1000;
  }

  getCanDvr(): boolean {
    const { dvrMinDuration } = this.player.getConfig();
    // On demand this is true at once. A live stream needs a window at least `dvrMinDuration` long.
    return !this.getIsLive() || this.getSeekableDuration() >= dvrMinDuration;
  }

  getSeekableDuration(): number {
    const { start, end } = this.getSeekableRange();
    return end - start;
  }

  // A stream handler

  getId(): string {
    return this.id;
  }
  getFriendlyName(): string {
    return this.friendlyName;
  }
  abstract getEngineVersion(): string;
  abstract getEngine(): unknown;

  getElement(): HTMLVideoElement | undefined {
    return this.elements.value;
  }
  getSourceUrl(): string | undefined {
    return this.getElement()?.currentSrc || undefined;
  }
  getDimensions(): Dimensions {
    const { videoWidth = 0, videoHeight = 0 } = this.getElement() ?? {};
    return { videoWidth, videoHeight };
  }
  getBufferedRanges(): Range[] {
    return toRanges(this.getElement()?.buffered);
  }
  getCurrentTime(): number {
    return this.getElement()?.currentTime ?? 0;
  }
  getSeekableRange(): Range {
    const ranges = toRanges(this.getElement()?.seekable);
    // Spans from the first range to the last and ignores gaps between: 0 to 10 and 20 to 30 give 0
    // to 30. Without ranges both ends are 0.
    return { start: ranges[0]?.start ?? 0, end: ranges.at(-1)?.end ?? 0 };
  }
  getDuration(): number {
    // Before the metadata the element says NaN, which becomes 0. Infinity passes through, and
    // `getIsLive` depends on that.
    return this.getElement()?.duration || 0;
  }
  getStartDate(): Date | undefined {
    return undefined;
  }
  getIsLive(): boolean {
    return this.getDuration() === Number.POSITIVE_INFINITY;
  }
  getIsPaused(): boolean {
    return this.getElement()?.paused ?? true;
  }

  /**
   * Rejects only when the browser forbids playback, after telling `onError`. Other failures
   * resolve quietly, so a resolved promise doesn't prove that the video plays.
   */
  async play(): Promise<void> {
    try {
      await this.getElement()?.play();
    } catch (error) {
      // Other failures are those of the stream, or a pause that came in between.
      if ((error as DOMException).name !== 'NotAllowedError') return;
      const message = 'play() failed due to autoplay restrictions.';
      this.emitError({ type: ErrorTypes.AUTO_PLAY_FAILURE, message, nativeEvent: error });
      throw new Error(message, { cause: error });
    }
  }

  pause(): void {
    this.getElement()?.pause();
  }

  async seekTo(target: number | Date): Promise<void> {
    const element = this.getElement();
    // Without metadata there is no seekable range yet, and clamping would turn every target into
    // 0.
    if (!element?.readyState) return;
    const { start, end } = this.getSeekableRange();
    // A target outside the window lands on its nearer end: 700 in a range of 0 to 600 becomes 600.
    const time = clamp(typeof target === 'number' ? target : this.dateToTime(target), start, end);
    // Subscribed before the position is set, so the `seeked` event can't slip by. A reset ends the
    // wait as well.
    const arrival = firstValueFrom(race(this.onSeeked, this.onReset), { defaultValue: undefined });
    this.seekingTo = time;
    element.currentTime = time;
    await arrival;
    // A later seek may have stored its own target meanwhile, which must not be wiped by this one.
    if (this.seekingTo === time) this.seekingTo = undefined;
  }

  /**
   * Without an engine that knows its tracks the list is empty, so `selectInitialAudioTrack` finds
   * nothing to choose.
   */
  getAudioTracks(): AudioTrack[] {
    return [];
  }
  getCurrentAudioTrack(): AudioTrack | undefined {
    return undefined;
  }
  setCurrentAudioTrack(_track?: AudioTrack): void {}

  get onTextTrackChange(): Observable<TextTrackState> {
    return this.textTrackController.onTextTrackChange;
  }
  getTextTracks(): TextTrack[] {
    return this.textTrackController.getTextTracks();
  }
  getCurrentTextTrack(): TextTrack | undefined {
    return this.textTrackController.getCurrentTextTrack();
  }
  setCurrentTextTrack(track?: TextTrack): void {
    this.textTrackController.setCurrentTextTrack(track);
  }
  setHtmlTextTrackContainer(container: HTMLElement | string): void {
    this.textTrackController.setTextTrackContainer(container);
  }

  getCurrentLevel(): QualityLevel {
    return AUTO_LEVEL;
  }
  getCurrentLevelVariant(): number {
    return 0;
  }
  getFrameRate(): number | undefined {
    return undefined;
  }
  getLevelVariants(): number {
    return 1;
  }
  getLevels(): QualityLevel[] {
    return [];
  }
  /**
   * Nothing to choose here: the base offers no levels and reports the automatic one as current.
   */
  setCurrentLevel(_level: QualityLevel): void {}
  setCurrentLevelVariant(_variant: number): void {}
  getCurrentBandwidthUsage(): BandwidthUsage {
    return this.bandwidthUsage;
  }
  setCurrentBandwidthUsage(usage: BandwidthUsage): void {
    // Merely remembered; a subclass that can limit its bitrate has to apply it.
    this.bandwidthUsage = usage;
  }

  getPlaybackRate(): number {
    // While there is no element, the getters for rate, volume and mute answer 1, 1 and false, and
    // their setters do nothing, so a value set that early is lost.
    return this.getElement()?.playbackRate ?? 1;
  }
  setPlaybackRate(rate: number): void {
    const element = this.getElement();
    if (element) element.playbackRate = rate;
  }
  getVolume(): number {
    return this.getElement()?.volume ?? 1;
  }
  setVolume(volume: number): void {
    const element = this.getElement();
    if (element) element.volume = volume;
  }
  getIsMuted(): boolean {
    return this.getElement()?.muted ?? false;
  }
  setIsMuted(muted: boolean): void {
    const element = this.getElement();
    if (element) element.muted = muted;
  }
}

/**
 * Copies the browser's list into plain objects, which can be kept and compared. No list gives an
 * empty array.
 */
const toRanges = (ranges?: TimeRanges): Range[] =>
  Array.from({ length: ranges?.length ?? 0 }, (_, index) => ({
    start: ranges?.start(index) ?? 0,
    end: ranges?.end(index) ?? 0,
  }));
