/*
 * Plays DASH streams, and Smooth Streaming through an add-on, by driving a dash.js player on the
 * element of the base class. The engine is created once and lives through many loads: `load`
 * registers the listeners and starts it, the first initialized stream applies the wish to play and
 * the start position, and `reset` undoes this for the next one. Engine events are turned into the
 * player's errors, levels and duration changes. `isInitialized` guards the calls that need a
 * source, and `mustPlay` carries the viewer's wish across the time before the stream exists.
 */
import type { MediaPlayerClass, MediaPlayerSettingClass, StreamInfo } from 'dashjs';
import * as dashjs from 'dashjs';
import {
  BehaviorSubject,
  distinctUntilChanged,
  filter,
  firstValueFrom,
  map,
  merge,
  race,
  Subject,
  switchMap,
  take,
  takeUntil,
  throttleTime,
} from 'rxjs';
import { PARTS_ABOUT_TO_GO } from '../../../device/video/range';
import { BandwidthUsage, ErrorTypes } from '../../player/enums';
import { compareDurationChangeEvents, errorToString } from '../../player/helpers';
import type { Player } from '../../player/Player';
import { clamp } from '../../player/time';
import type { AudioTrack, Logger, MediaInfo, QualityLevel, Range } from '../../player/types';
import { canPlayDashType, DASH_HANDLER_FRIENDLY_NAME, DASH_HANDLER_ID } from '../guards';
import { HtmlVideoHandlerBase } from '../HtmlVideoHandlerBase';
import { createConfig, type DashHandlerConfig, PATIENT_WITH_MANIFESTS } from './createConfig';
import { DashAudioTrackController } from './DashAudioTrackController';
import { DashLevels } from './DashLevels';
import { DashTextTrackController } from './DashTextTrackController';
import {
  fromEngine,
  hasStream,
  readRepresentation,
  readSource,
  replaceCodecsInManifests,
  watchRefusals,
} from './engine';

const { events, errors } = dashjs.MediaPlayer;

/**
 * Codes that `handleError` reports as a total failure, since nothing can be played after them.
 */
const UNPLAYABLE: number[] = [
  errors.MANIFEST_LOADER_PARSING_FAILURE_ERROR_CODE,
  errors.MANIFEST_ERROR_ID_PARSE_CODE,
  errors.MANIFEST_LOADER_LOADING_FAILURE_ERROR_CODE,
  errors.DOWNLOAD_ERROR_ID_MANIFEST_CODE,
  errors.MANIFEST_ERROR_ID_NOSTREAMS_CODE,
  // A television without the codecs.
  errors.MEDIASOURCE_TYPE_UNSUPPORTED_CODE,
];
/**
 * Codes for a part that didn't arrive; `handleError` makes them a source error unless the part
 * belongs to a text track.
 */
const PARTS_MISSING: number[] = [
  errors.DOWNLOAD_ERROR_ID_CONTENT_CODE,
  errors.DOWNLOAD_ERROR_ID_INITIALIZATION_CODE,
];

const isSmoothStreaming = (type: string) => /ms-sstr/i.test(type);

const UNIDENTIFIED = 'An unidentified error of the DASH engine has occurred.';

type EngineErrorEvent = {
  error?: { code: number; message: string; data?: { request?: { mediaType?: string } } };
};

export class DashHandler extends HtmlVideoHandlerBase {
  static override canPlayType = canPlayDashType;

  override audioTrackController: DashAudioTrackController;
  private readonly dash: MediaPlayerClass;
  private readonly log: Logger;
  /**
   * Kept so that `reset` can bring the engine back to them after `PATIENT_WITH_MANIFESTS` and
   * other changes made while playing.
   */
  private readonly settings: MediaPlayerSettingClass;
  private readonly dvrChecks = new Subject<void>();
  private readonly levels: DashLevels;
  /** Seconds of one part of the stream. */
  private readonly targetDuration: BehaviorSubject<number>;
  /** The engine has a stream to play. */
  private isInitialized = false;
  private isLive = false;
  /**
   * The latest wish of `play` or `pause`, carried out again in `handleStreamInitialized`.
   */
  private mustPlay = false;

  constructor(player: Player, config?: DashHandlerConfig) {
    super({ id: DASH_HANDLER_ID, friendlyName: DASH_HANDLER_FRIENDLY_NAME, player });
    const { log, localization } = player.getServices();
    this.log = log.createLogger('DashHandler');
    this.targetDuration = new BehaviorSubject(player.getConfig().defaultTargetDuration);

    const { dashConfig = {} } = createConfig(config, player.getConfig());
    // `replaceCodecs` is split off here: it goes to `replaceCodecsInManifests` below, and the
    // engine's settings are built from the rest.
    const { replaceCodecs: codecs, ...capabilities } = dashConfig.streaming?.capabilities ?? {};
    this.settings = { ...dashConfig, streaming: { ...dashConfig.streaming, capabilities } };
    this.dash = dashjs.MediaPlayer().create();
    this.dash.updateSettings(this.settings);
    // The getters of this class read `this.levels`, which doesn't exist yet, so the starting
    // values have to come from `super`.
    this.levels = new DashLevels(this.dash, player.getConfig(), {
      currentLevel: super.getCurrentLevel(),
      currentLevelVariant: super.getCurrentLevelVariant(),
      frameRate: super.getFrameRate(),
      levelVariants: super.getLevelVariants(),
      levels: super.getLevels(),
    });
    watchRefusals(this.dash, this.handleRefusal);
    if (codecs) replaceCodecsInManifests(this.dash, codecs);

    this.audioTrackController = new DashAudioTrackController({
      dash: this.dash,
      localizationService: localization,
    });
    // The base constructor has already made a controller; it is let go before the one for this
    // engine takes its place.
    this.textTrackController.destroy();
    this.textTrackController = new DashTextTrackController({
      ...this.getTextTrackConfig(),
      dash: this.dash,
    });
    // Has to follow the controllers and `levels`, because `configureEvents` reads their streams at
    // once.
    this.configureEvents();
    this.init();
  }

  override configureEvents() {
    super.configureEvents();
    this.onAudioTrackChange = this.audioTrackController.onAudioTrackChange;
    // A live window moves constantly, so it is read at most about once per part. With parts of 4
    // seconds, the first signal is read at once and the last of a burst when the 4 seconds are
    // over. A new part length starts a new throttle.
    const windowChanges = this.targetDuration.pipe(
      switchMap((seconds) =>
        this.dvrChecks.pipe(
          throttleTime(seconds * 1000, undefined, { leading: true, trailing: true }),
        ),
      ),
      map(() => this.readDuration()),
    );
    // Each source drops its repeats or reads anew on its own, so the merged stream is compared
    // once more to keep equal readings from going out twice.
    this.onDurationChange = merge(this.onDurationChange, windowChanges).pipe(
      distinctUntilChanged(compareDurationChangeEvents),
    );
    this.onLevelChange = this.levels.onChange;
  }

  override getEngineVersion() {
    return this.dash.getVersion();
  }
  override getEngine() {
    return this.dash;
  }
  /** The library itself. */
  getDashJs() {
    return dashjs;
  }
  override getSourceUrl() {
    return readSource(this.dash) ?? super.getSourceUrl();
  }

  // Loading

  override async load(media: MediaInfo) {
    await super.load(media);
    const element = this.getElement();
    if (!element) throw new Error('Failed to get HTMLVideoElement.');
    const { url, contentType = '' } = await this.resolveSource(media.source);
    // The engine takes it up by itself.
    if (isSmoothStreaming(contentType)) await import('dashjs/mss');
    // Resolving the source and importing take time. If a reset or another load came in between,
    // going on would start the old stream over the new one.
    if (this.mediaInfo !== media) return;
    // Subscribed before the engine starts, as an early ready signal or error would otherwise be
    // missed.
    const isReady = this.untilReady();
    const { startFrom } = media;
    // A date is left out here, because it can't be converted before the stream's window is known;
    // `handleStreamInitialized` seeks to it.
    const start = typeof startFrom === 'number' && startFrom > 0 ? startFrom : undefined;

    this.applyBandwidthUsage();
    this.dash.on(events.STREAM_INITIALIZING, this.handleStreamInitializing);
    // Stands before `handleStreamInitialized`, whose seek to a date uses the seekable range, which
    // in turn depends on the length of a part.
    this.dash.on(events.STREAM_INITIALIZED, this.updateTargetDuration);
    this.dash.on(events.STREAM_INITIALIZED, this.handleStreamInitialized);
    this.dash.on(events.ERROR, this.handleError);
    this.dash.on(events.QUALITY_CHANGE_REQUESTED, this.levels.handleQualityChangeRequested);
    this.dash.on(events.METRIC_ADDED, this.handleMetricAdded);
    // The `false` turns off the engine's own autoplay; `handleAutoplay` decides about that below.
    this.dash.initialize(element, url, false, start);
    // Streams that need the exact time name their own server for it.
    this.dash.clearDefaultUTCTimingSources();
    // Has to be set before `handleAutoplay`, since `play` returns at once without it.
    this.isInitialized = true;

    this.handleAutoplay(media.autoplay);
    if (this.hasInitialAudioTrackSelection()) {
      // The choice waits until something is buffered and is made once per load. A reset before
      // that cancels it, so it can't touch the next stream.
      this.onProgress
        .pipe(
          filter(({ bufferedRanges }) => bufferedRanges.length > 0),
          take(1),
          takeUntil(this.onReset),
        )
        .subscribe(() => this.selectInitialAudioTrack());
    }
    await isReady;
  }

  private handleStreamInitializing = ({ streamInfo }: { streamInfo?: StreamInfo }) => {
    // An endless manifest means live. Without stream information it counts as on demand.
    this.isLive = streamInfo?.manifestInfo.duration === Number.POSITIVE_INFINITY;
  };

  private handleStreamInitialized = async () => {
    // The engine tells of this for further periods too, but the start position must be applied
    // just once. `updateTargetDuration` stays registered and follows the later periods.
    this.dash.off(events.STREAM_INITIALIZED, this.handleStreamInitialized);
    const media = this.mediaInfo;
    if (!media) return;
    // What was asked of an element without a stream is forgotten when the stream comes.
    if (this.mustPlay) this.dash.play();
    else this.dash.pause();
    const start = this.getStartPositionFromMediaInfo();
    // A numeric start went to the engine in `load`; only a date needs a seek now.
    if (start instanceof Date) await this.seekTo(start);
    // The seek may have ended because of a reset, in which case the ready signal would belong to
    // another stream.
    if (this.mediaInfo !== media) return;
    // Holds until the next `reset` restores the original settings.
    this.dash.updateSettings(PATIENT_WITH_MANIFESTS);
    this.levels.sync();
    this.tellWhenReady();
  };

  override reset() {
    const { dash } = this;
    // The handlers are fields rather than methods, so these are the same function objects that
    // `load` registered and the engine can find them.
    dash.off(events.STREAM_INITIALIZING, this.handleStreamInitializing);
    dash.off(events.STREAM_INITIALIZED, this.updateTargetDuration);
    dash.off(events.STREAM_INITIALIZED, this.handleStreamInitialized);
    dash.off(events.ERROR, this.handleError);
    dash.off(events.QUALITY_CHANGE_REQUESTED, this.levels.handleQualityChangeRequested);
    dash.off(events.METRIC_ADDED, this.handleMetricAdded);
    this.levels.reset();
    this.mustPlay = false;
    // During destruction this is skipped, as `destroy` disposes of the whole engine right after.
    // Without a source there is nothing to detach.
    if (this.isInitialized && !this.isBeingDestroyed) {
      // A whole reset would also forget what plug-ins have added to the engine.
      dash.attachSource('');
      dash.updateSettings(this.settings);
      this.isInitialized = false;
    }
    // Comes last, so that listeners of `onReset` find the engine already freed of its stream.
    super.reset();
  }

  override destroy() {
    // The flag has to be up before `reset` looks at it. The base goes last, because `reset` still
    // needs its subjects and its element.
    this.startDestroying();
    this.reset();
    for (const stream of [this.dvrChecks, this.targetDuration]) stream.complete();
    this.levels.destroy();
    this.dash.destroy();
    this.isInitialized = false;
    super.destroy();
  }

  private handleError = (event: EngineErrorEvent) => {
    this.log.error('The engine failed.', event);
    // An event without an error object gets code 0 and the general message, and is told as
    // UNKNOWN.
    const { code = 0, message = UNIDENTIFIED, data } = event.error ?? {};
    let type: ErrorTypes = ErrorTypes.UNKNOWN;
    if (UNPLAYABLE.includes(code)) type = ErrorTypes.TOTAL_FAILURE;
    // A film plays on without its captions.
    if (PARTS_MISSING.includes(code) && data?.request?.mediaType !== 'text') {
      type = ErrorTypes.SOURCE_ERROR;
    }
    this.emitError({ type, message, nativeEvent: event });
  };

  private handleRefusal = ({ isManifest, status }: { isManifest: boolean; status: number }) => {
    // An answer that arrives after a reset concerns no loaded stream and is dropped.
    if (!this.mediaInfo) return;
    this.emitError({
      type: isManifest ? ErrorTypes.TOTAL_FAILURE : ErrorTypes.SOURCE_ERROR,
      message: `The server refused ${isManifest ? 'the manifest' : 'a part of the stream'}: ${status}`,
    });
  };

  // Playing

  override async play() {
    if (!this.isInitialized || !this.getIsPaused()) return;
    this.mustPlay = true;
    const started = this.onPlay.pipe(map(() => true));
    // The engine's `play` gives no promise to wait for, so a refusal by the browser is learnt from
    // this event.
    const refused = fromEngine(this.dash, events.PLAYBACK_NOT_ALLOWED).pipe(map(() => false));
    // A reset or an error ends the wait as if playing were allowed: it isn't an autoplay refusal,
    // and errors have gone out through `onError` already.
    const isOver = merge(this.onReset, this.onError).pipe(map(() => true));
    // Has to listen before `dash.play()` is called. If `destroy` completes the sources, the
    // default true lets the call end quietly.
    const isAllowed = firstValueFrom(race(started, refused, isOver), { defaultValue: true });
    this.dash.play();
    if (await isAllowed) return;
    const message = 'play() failed due to autoplay restrictions.';
    this.emitError({ type: ErrorTypes.AUTO_PLAY_FAILURE, message });
    throw new Error(message);
  }

  override pause() {
    // Set even without a source, so that a stream still being initialized comes up paused.
    this.mustPlay = false;
    if (this.isInitialized) this.dash.pause();
  }

  /**
   * Doesn't reject: failures are logged, and a reset or an error of the stream ends the wait like
   * an arrival.
   */
  override async seekTo(target: number | Date) {
    let time: number | undefined;
    try {
      const { start, end } = this.getSeekableRange();
      time = clamp(typeof target === 'number' ? target : this.dateToTime(target), start, end);
      // The engine doesn't move, and tells nothing, when it stands there.
      if (time === this.getCurrentTime()) return;
      const arrival = firstValueFrom(race(this.onSeeked, this.onReset, this.onError), {
        defaultValue: undefined,
      });
      this.seekingTo = time;
      // On a live stream the engine counts from the start of the window.
      this.dash.seek(this.dash.isDynamic() ? time - this.dash.getDvrSeekOffset(0) : time);
      await arrival;
    } catch (error) {
      this.log.error(`Failed to perform seek operation! ${errorToString(error)}`);
    }
    // Another seek may have begun.
    if (this.seekingTo === time) this.seekingTo = undefined;
  }

  // Time

  override getIsLive() {
    // Known from the manifest, since this engine's live streams need not give the element an
    // endless duration.
    return this.isLive;
  }

  override getSeekableRange(): Range {
    const range = this.getCurrentDVRInfo()?.range;
    if (!range) return super.getSeekableRange();
    const end = this.dash.getDvrSeekOffset(range.end);
    // From the first parts, which are about to go, the engine would leap to the live position.
    const start = range.start + PARTS_ABOUT_TO_GO * this.getTargetDuration();
    // If the window is shorter than the parts held back, `start` would pass `end`; the minimum
    // makes the range empty at `end` instead.
    return { start: Math.min(start, end), end };
  }

  override getStartDate() {
    // Gives `dateToTime` its zero point. On demand it is undefined.
    return this.getCurrentDVRInfo()?.manifestInfo.availableFrom;
  }

  private getCurrentDVRInfo() {
    // Null on demand or before a stream exists, which sends `getSeekableRange` to the ranges of
    // the element.
    return this.isLive && hasStream(this.dash)
      ? this.dash.getDashMetrics().getCurrentDVRInfo()
      : null;
  }

  private handleMetricAdded = ({ metric }: { metric: string }) => {
    // Metrics of many kinds arrive here; this one tells that the live window has moved.
    if (metric === 'DVRInfo') this.dvrChecks.next();
  };

  getTargetDuration() {
    return this.targetDuration.value;
  }

  private updateTargetDuration = () =>
    this.targetDuration.next(this.getTargetDurationFromRepresentation());

  private getTargetDurationFromRepresentation() {
    const { defaultTargetDuration } = this.getPlayer().getConfig();
    const representation =
      readRepresentation(this.dash, 'video') ?? readRepresentation(this.dash, 'audio');
    if (representation?.fragmentDuration) return representation.fragmentDuration;
    this.log.debug(`Failed to get target duration. Defaulting to ${defaultTargetDuration}s.`);
    return defaultTargetDuration;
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
  }

  // Quality

  override getCurrentLevel() {
    return this.levels.value.currentLevel;
  }
  override getCurrentLevelVariant() {
    return this.levels.value.currentLevelVariant;
  }
  override getFrameRate() {
    return this.levels.value.frameRate;
  }
  override getLevelVariants() {
    return this.levels.value.levelVariants;
  }
  override getLevels() {
    return this.levels.value.levels;
  }
  override setCurrentLevel(level: QualityLevel) {
    this.levels.choose(level);
  }
  override setCurrentLevelVariant(variant: number) {
    this.levels.chooseVariant(variant);
  }

  override setCurrentBandwidthUsage(usage: BandwidthUsage) {
    super.setCurrentBandwidthUsage(usage);
    // The base has to store the new value first, because `applyBandwidthUsage` reads it back.
    this.applyBandwidthUsage();
  }

  private applyBandwidthUsage() {
    const isSaving = this.getCurrentBandwidthUsage() === BandwidthUsage.DATA_SAVER;
    // Leaving the saving mode returns to the configured limit, or to -1 if there was none.
    this.levels.limit(isSaving ? this.getMaximumBitrateRestriction() : this.configuredMaximum);
  }

  /** In kbit/s, -1 for none. */
  private get configuredMaximum() {
    return this.settings.streaming?.abr?.maxBitrate?.video ?? -1;
  }

  private getMaximumBitrateRestriction() {
    // The division brings the value to the engine's kbit/s: 1500000 becomes 1500. With a
    // configured maximum of 1000 the result is 1000. A maximum of -1 must stay out of `Math.min`,
    // where it would win and lift the limit, so the result is 1500.
    const saving = this.dataSaverMaxBandwidth / 1000;
    return this.configuredMaximum > 0 ? Math.min(this.configuredMaximum, saving) : saving;
  }
}
