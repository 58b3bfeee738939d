/*
 * Plays DASH by joining a Shaka engine to the shared video element handler. A load resolves the
 * source, opens it in the engine and then applies what was asked for meanwhile, such as playing or
 * a start date. The flag isLoaded decides whether questions and errors concern a running stream;
 * reset clears it and empties the engine for the next one. After each wait in loading, mediaInfo
 * is compared with the media at hand, so that an overtaken load stops quietly. Errors go through
 * one filter that leaves passing network trouble to retries and the monitor.
 */
import { delay, firstValueFrom, map, merge } from 'rxjs';
import shaka from 'shaka-player/dist/shaka-player.dash';
import { AUTO_LEVEL } from '../../player/defaultConfig';
import { BandwidthUsage, ErrorTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import type { AudioTrack, LevelState, MediaInfo, QualityLevel } from '../../player/types';
import { canPlayShakaType, SHAKA_HANDLER_FRIENDLY_NAME, SHAKA_HANDLER_ID } from '../guards';
import { HtmlVideoHandlerBase } from '../HtmlVideoHandlerBase';
import { createConfig, type ShakaHandlerConfig } from './createConfig';
import {
  fromEngine,
  getEnumValueAsString,
  readActiveVariant,
  readBitrate,
  readQualities,
  type ShakaError,
  type ShakaPlayer,
} from './engine';
import { NetworkErrorMonitor } from './NetworkErrorMonitor';
import { ShakaAudioTrackController } from './ShakaAudioTrackController';
import { ShakaEvents } from './ShakaEvents';

const { Code, Category, Severity } = shaka.util.Error;

/** Seconds between two attempts on a network that is gone. */
const RETRY_PAUSE = 3;

/** Milliseconds that the engine takes to notice that a stream has begun. */
const SETTLING = 300;

export class ShakaHandler extends HtmlVideoHandlerBase {
  static override canPlayType = canPlayShakaType;

  override audioTrackController: ShakaAudioTrackController;
  private readonly engine: ShakaPlayer;
  private readonly monitor: NetworkErrorMonitor;
  /**
   * The subscription to the engine's errors, ended in destroy.
   */
  private readonly failures;
  /**
   * The configured ceiling, kept so that it can be restored after data saving.
   */
  private readonly maxBandwidth: number;
  /**
   * True from a successful engine load until the next reset.
   */
  private isLoaded = false;
  /**
   * Remembers a wish to play that came before the stream was loaded; open fulfils it.
   */
  private mustPlay = false;
  private chosenLevel = AUTO_LEVEL;

  constructor(player: Player, config?: ShakaHandlerConfig) {
    super({ id: SHAKA_HANDLER_ID, friendlyName: SHAKA_HANDLER_FRIENDLY_NAME, player });
    // The polyfills patch browser interfaces that the engine relies on, so they go in before it is
    // built.
    shaka.polyfill.installAll();
    this.engine = new shaka.Player();
    const { capLevelToPlayerSize, defaultBandwidthEstimate } = player.getConfig();
    this.engine.configure({
      abr: { defaultBandwidthEstimate, restrictToElementSize: capLevelToPlayerSize },
      streaming: { failureCallback: this.tryAgain },
    });
    const { shakaConfig = {} } = createConfig(config);
    // Applied second, so that settings given by the caller override those taken from the player.
    this.engine.configure(shakaConfig);
    // Read back from the engine after both configurations, so it holds the limit really in force.
    this.maxBandwidth = this.engine.getConfiguration().abr.restrictions.maxBandwidth;

    this.audioTrackController = new ShakaAudioTrackController({
      shaka: this.engine,
      localizationService: player.getServices().localization,
    });
    this.monitor = new NetworkErrorMonitor(this.engine);
    this.monitor.onSustainedNetworkError.subscribe(() =>
      this.fail('The network fails again and again.'),
    );
    this.failures = fromEngine<{ detail: ShakaError }>(this.engine, ShakaEvents.ERROR).subscribe(
      ({ detail }) => this.handleError(detail),
    );
    // Needs the engine and the audio controller, so both are made first.
    this.configureEvents();
    this.init();
    const element = this.getElement();
    // With false the engine doesn't prepare a media source yet, but waits for a load.
    if (element) this.engine.attach(element, false);
  }

  override configureEvents() {
    super.configureEvents();
    const on = (...types: ShakaEvents[]) =>
      merge(...types.map((type) => fromEngine(this.engine, type)));
    this.onAudioTrackChange = this.audioTrackController.onAudioTrackChange;
    this.onLevelChange = on(
      ShakaEvents.ABR_STATUS_CHANGED,
      ShakaEvents.ADAPTATION,
      ShakaEvents.TRACKS_CHANGED,
      ShakaEvents.VARIANT_CHANGED,
    ).pipe(map(() => this.readLevels()));
    // Extends the stream that the base class has just set, hence the call to super at the top.
    this.onDurationChange = merge(
      this.onDurationChange,
      on(ShakaEvents.MANIFEST_UPDATED).pipe(map(() => this.readDuration())),
    );
  }

  override getEngineVersion() {
    return shaka.Player.version;
  }
  override getEngine() {
    return this.engine;
  }
  /** The library itself. */
  getShaka() {
    return shaka;
  }
  override getSourceUrl() {
    return this.engine.getAssetUri() ?? undefined;
  }

  // Loading

  override async load(media: MediaInfo) {
    await super.load(media);
    const { url } = await this.resolveSource(media.source);
    // Another load or a reset may have come during the waits; this one then ends without touching
    // the engine.
    if (this.mediaInfo !== media) return;
    // The wait is set up before opening, so that readiness can't slip by unnoticed.
    const isReady = this.untilReady();
    this.handleAutoplay(media.autoplay);
    // Not awaited: open reports its own failures, and load ends with readiness instead.
    this.open(media, url);
    await isReady;
  }

  private async open(media: MediaInfo, url: string) {
    const start = this.getStartPositionFromMediaInfo();
    try {
      // Naming the type spares the engine from guessing it by the address.
      await this.engine.load(url, start, 'application/dash+xml');
    } catch (error) {
      // Being interrupted by a newer load or a reset also rejects, but is no failure to report.
      if (this.mediaInfo === media) this.fail(describe(error as ShakaError), error, true);
      return;
    }
    if (this.mediaInfo !== media) return;
    this.isLoaded = true;
    // Only live streams know moments.
    if (start instanceof Date && !this.getIsLive()) this.seekTo(start);
    if (this.hasInitialAudioTrackSelection()) this.selectInitialAudioTrack();
    // A browser may refuse to start playback; the rejection is swallowed so that loading goes on.
    if (this.mustPlay) this.play().catch(() => {});
    this.tellWhenReady();
  }

  override reset() {
    const element = this.getElement();
    // Without media there is nothing to unload, so the engine and the element are left alone
    // below.
    const wasUsed = !!this.mediaInfo;
    this.isLoaded = false;
    this.mustPlay = false;
    super.reset();
    if (!wasUsed) return;
    this.chosenLevel = AUTO_LEVEL;
    // A fixed quality had switched adaptation off; the next stream starts with it on again.
    this.engine.configure({ abr: { enabled: true } });
    // What it still was about to do fails, and may.
    this.engine.unload(false).catch(() => {});
    // The engine takes its time, but the picture has to go at once.
    element?.removeAttribute('src');
    // Taking away the address isn't enough: load makes the element let go of its old media.
    element?.load();
  }

  override destroy() {
    this.startDestroying();
    // Unloading needs a living engine, so this comes before the engine is destroyed.
    this.reset();
    this.monitor.destroy();
    this.failures.unsubscribe();
    this.engine.destroy();
    super.destroy();
  }

  // Errors

  private handleError(error: ShakaError) {
    // While it loads, the loading itself fails.
    if (!this.isLoaded || error.severity !== Severity.CRITICAL || this.isPassing(error)) return;
    this.fail(describe(error), error);
  }

  /** The network may come back. The monitor says when it is too late. */
  private isPassing({ category, code, data }: ShakaError) {
    // On demand, a 404 is final and ends the stream at once, while a 503 or a missing answer
    // passes. In a live stream even a 404 passes, as a segment may simply not be there yet.
    const isRefused = code === Code.BAD_HTTP_STATUS && data[1] >= 400 && data[1] < 500;
    return category === Category.NETWORK && (!isRefused || this.getIsLive());
  }

  private tryAgain = (error: ShakaError) => {
    // Errors that don't pass aren't retried here; handleError reports the critical ones.
    if (this.isPassing(error)) this.engine.retryStreaming(RETRY_PAUSE);
  };

  private fail(message: string, nativeEvent?: unknown, isTotal = false) {
    // After a reset no stream is left that an error could belong to.
    if (!this.mediaInfo) return;
    const type = isTotal ? ErrorTypes.TOTAL_FAILURE : ErrorTypes.SOURCE_ERROR;
    this.emitError({ type, message, nativeEvent });
  }

  // Playing

  /** An element that is asked before its stream comes forgets it. */
  override async play() {
    // Set even when the stream is loaded, and cleared by pause, so a pause before loading ends
    // cancels the wish.
    this.mustPlay = true;
    if (this.isLoaded) await super.play();
  }

  override pause() {
    this.mustPlay = false;
    super.pause();
  }

  /** Before a stream has begun, the engine leaps back from any other place to what it has loaded. */
  override async seekTo(target: number | Date) {
    // Only the state with metadata but no frame makes the seek wait. A missing element counts as
    // begun, since undefined differs from the constant.
    const hasBegun = this.getElement()?.readyState !== HTMLMediaElement.HAVE_METADATA;
    if (!hasBegun) {
      // A reset ends the wait too, and the default value keeps it from rejecting if both streams
      // complete without a value.
      const beginning = merge(this.onLoadedData.pipe(delay(SETTLING)), this.onReset);
      await firstValueFrom(beginning, { defaultValue: undefined });
    }
    await super.seekTo(target);
  }

  override getIsLive() {
    return this.isLoaded && this.engine.isLive();
  }
  override getSeekableRange() {
    return this.isLoaded ? this.engine.seekRange() : super.getSeekableRange();
  }
  override getStartDate() {
    // Both false, for a stream that isn't live, and null become undefined.
    return (this.getIsLive() && this.engine.getPresentationStartTimeAsDate()) || undefined;
  }

  // Sound

  override getAudioTracks() {
    return this.audioTrackController.getAudioTracks();
  }
  override getCurrentAudioTrack() {
    return this.audioTrackController.getCurrentAudioTrack();
  }
  override setCurrentAudioTrack(track?: AudioTrack) {
    this.audioTrackController.setCurrentAudioTrack(track);
    // The engine chooses the picture that goes with the sound anew.
    this.selectQuality();
  }

  // Quality

  private readLevels = (): LevelState => ({
    currentLevel: this.getCurrentLevel(),
    currentLevelVariant: this.getCurrentLevelVariant(),
    frameRate: this.getFrameRate(),
    levelVariants: this.getLevelVariants(),
    levels: this.getLevels(),
  });

  override getLevels(): QualityLevel[] {
    // Variants without a picture id or size are skipped. One of 1920 by 1080 gets the label 1080p,
    // and the automatic level closes the list.
    const pictures = readQualities(this.engine).flatMap((variant) => {
      const { videoId, width, height } = variant;
      return videoId !== null && width && height
        ? [{ id: videoId, width, height, bitrate: readBitrate(variant), label: `${height}p` }]
        : [];
    });
    return [...pictures, AUTO_LEVEL];
  }
  override getCurrentLevel() {
    return this.chosenLevel;
  }
  override getFrameRate() {
    return readActiveVariant(this.engine)?.frameRate ?? undefined;
  }

  override setCurrentLevel(level: QualityLevel) {
    // Stored first, because selectQuality and the level events read it. Adaptation goes off before
    // the variant is selected, or the engine could soon switch away from it.
    this.chosenLevel = level;
    // The engine tells of it.
    this.engine.configure({ abr: { enabled: level.id === AUTO_LEVEL.id } });
    this.selectQuality();
  }

  private selectQuality() {
    // The candidates already have the current sound, so the picture changes alone. If no variant
    // has the chosen id, nothing is selected.
    const variant = readQualities(this.engine).find(
      ({ videoId }) => videoId === this.chosenLevel.id,
    );
    if (variant && !variant.active) this.engine.selectVariantTrack(variant);
  }

  override setCurrentBandwidthUsage(usage: BandwidthUsage) {
    super.setCurrentBandwidthUsage(usage);
    const isSaving = usage === BandwidthUsage.DATA_SAVER;
    // Saving can only lower the limit: with a saver limit of 1,000,000 and a configured 800,000 it
    // stays at 800,000.
    const maxBandwidth = isSaving
      ? Math.min(this.dataSaverMaxBandwidth, this.maxBandwidth)
      : this.maxBandwidth;
    this.engine.configure({ abr: { restrictions: { maxBandwidth } } });
  }
}

/**
 * An error 1001 whose data holds 404 in second place reads BAD_HTTP_STATUS 404. A code without a
 * name is shown as its number.
 */
const describe = ({ code, data }: ShakaError) =>
  `${getEnumValueAsString(Code, code) || code}${data?.[1] ? ` ${data[1]}` : ''}`;
