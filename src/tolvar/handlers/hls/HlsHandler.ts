import Hls, {
  type ErrorData,
  ErrorDetails,
  Events,
  ErrorTypes as HlsErrorTypes,
  type Level,
  type LevelDetails,
  type MediaPlaylist,
} from 'hls.js';
import { map, merge, Subject } from 'rxjs';
import { PART_EDGE, PARTS_ABOUT_TO_GO } from '../../../device/video/range';
import { isRefused, RETRY_PAUSE, waitForParts } from '../../../device/video/waitForParts';
import { AUTO_LEVEL } from '../../player/defaultConfig';
import { BandwidthUsage, ErrorTypes } from '../../player/enums';
import type { Player } from '../../player/Player';
import { clamp } from '../../player/time';
import type {
  AudioTrack,
  AudioTrackState,
  LevelState,
  MediaInfo,
  QualityLevel,
  Range,
} from '../../player/types';
import { canPlayHlsType, HLS_HANDLER_FRIENDLY_NAME, HLS_HANDLER_ID } from '../guards';
import { HtmlVideoHandlerBase } from '../HtmlVideoHandlerBase';
import { LiveEdge } from '../LiveEdge';
import type { HlsHandlerConfig } from './addHlsHandlerAsync';
import { loaderReplacing } from './loaderReplacing';

/** A stream that breaks again so soon after a repair is given up. */
const REPAIR_PAUSE = 10_000;

const MANIFEST_ERRORS: ErrorDetails[] = [
  ErrorDetails.MANIFEST_LOAD_ERROR,
  ErrorDetails.MANIFEST_LOAD_TIMEOUT,
  ErrorDetails.MANIFEST_PARSING_ERROR,
  ErrorDetails.MANIFEST_INCOMPATIBLE_CODECS_ERROR,
];

export class HlsHandler extends HtmlVideoHandlerBase {
  static override canPlayType = canPlayHlsType;

  private readonly hls: Hls;
  private readonly audioChanges = new Subject<AudioTrackState>();
  private readonly levelChanges = new Subject<LevelState>();
  private readonly windowChanges = new Subject<void>();
  private readonly liveEdge = new LiveEdge();
  private details?: LevelDetails;
  private repairedAt = 0;
  private mustPlay = false;
  private retry?: ReturnType<typeof setTimeout>;

  constructor(player: Player, config: HlsHandlerConfig = {}) {
    super({ id: HLS_HANDLER_ID, friendlyName: HLS_HANDLER_FRIENDLY_NAME, player });
    const { replaceCodecs, ...hlsConfig } = config.hlsConfig ?? {};
    const { capLevelToPlayerSize, defaultBandwidthEstimate } = player.getConfig();
    this.hls = new Hls({
      capLevelToPlayerSize,
      abrEwmaDefaultEstimate: defaultBandwidthEstimate,
      // The first picture comes sooner without a trial of the network.
      testBandwidth: false,
      startFragPrefetch: true,
      // Where a stream begins anew its parts overlap a little: the engine would load both in turn.
      maxBufferHole: 0.25,
      autoStartLoad: false,
      // Where the stream opens late, it would begin anew at the live position, or never.
      interstitialsController: undefined,
      ...(replaceCodecs && { pLoader: loaderReplacing(replaceCodecs) as never }),
      ...hlsConfig,
    });
    waitForParts(this.hls);
    this.onAudioTrackChange = this.audioChanges;
    this.onLevelChange = this.levelChanges;
    this.listen();
    this.configureEvents();
    this.init();
    this.fromElement('error').subscribe(() => this.handlePictureError());
  }

  override configureEvents() {
    super.configureEvents();
    this.onDurationChange = merge(
      this.onDurationChange,
      this.windowChanges.pipe(map(() => this.readDuration())),
    );
  }

  private listen() {
    const { hls } = this;
    hls.on(Events.MANIFEST_PARSED, () => this.start());
    hls.on(Events.MEDIA_ATTACHED, () => this.playOn());
    hls.on(Events.LEVEL_UPDATED, (_event, { details }) => this.readDetails(details));
    hls.on(Events.LEVEL_SWITCHED, () => this.tellLevels());
    hls.on(Events.AUDIO_TRACKS_UPDATED, () => this.tellAudio());
    hls.on(Events.AUDIO_TRACK_SWITCHED, () => this.tellAudio());
    hls.on(Events.ERROR, (_event, data) => this.handleError(data));
  }

  override getEngineVersion() {
    return Hls.version;
  }
  override getEngine() {
    return this.hls;
  }
  /** The library itself. */
  getHlsJs() {
    return Hls;
  }
  override getSourceUrl() {
    return this.hls.url ?? undefined;
  }

  // Loading

  override async load(media: MediaInfo) {
    await super.load(media);
    const { url } = await this.resolveSource(media.source);
    const element = this.getElement();
    if (!element || this.mediaInfo !== media) return;
    const isReady = this.untilReady();
    this.hls.loadSource(url);
    this.hls.attachMedia(element);
    this.handleAutoplay(media.autoplay);
    await isReady;
  }

  /** The manifest is there: what is known of the viewer's wishes saves loading twice. */
  private start() {
    this.applyBandwidthUsage();
    if (this.hasInitialAudioTrackSelection()) this.selectInitialAudioTrack();
    this.loadFromStart();
  }

  private loadFromStart() {
    const position = this.getStartPositionFromMediaInfo();
    this.hls.startLoad(typeof position === 'number' ? position : -1);
  }

  /** Loads on after a failure. By itself the engine forgets a start or a leap that it hasn't reached. */
  private loadOn() {
    const element = this.getElement();
    if (element?.readyState) {
      this.hls.startLoad(element.currentTime);
      return;
    }
    if (this.getPlayer().getLoadState().isReady) {
      // A repair has emptied the element: now the engine alone knows the place.
      this.hls.startLoad();
      return;
    }
    // The parts of a live stream have moved on: where it begins is looked up anew.
    if (this.getIsLive()) this.details = undefined;
    this.loadFromStart();
  }

  private readDetails(details: LevelDetails) {
    const isFirst = !this.details;
    this.details = details;
    if (details.live && details.advanced) this.liveEdge.see(details.edge);
    this.windowChanges.next();
    if (isFirst) this.begin();
  }

  private begin() {
    const position = this.getStartPositionFromMediaInfo();
    if (position instanceof Date) {
      // Only now the moment has a place in the stream.
      const { start, end } = this.getSeekableRange();
      const time = clamp(this.dateToTime(position), start, end);
      this.hls.stopLoad();
      this.hls.startLoad(this.getPlaceWithinPart(time));
    }
    this.tellWhenReady();
  }

  /** Where two parts meet, the engine may take the picture of one, wait for the sound of the other, and never begin. */
  private getPlaceWithinPart(time: number) {
    const part = this.details?.fragments.find(({ end }) => end > time + PART_EDGE);
    return part ? Math.max(time, part.start + PART_EDGE / 2) : time;
  }

  override reset() {
    clearTimeout(this.retry);
    this.mustPlay = false;
    this.details = undefined;
    this.liveEdge.forget();
    this.hls.stopLoad();
    this.hls.detachMedia();
    super.reset();
  }

  override destroy() {
    this.startDestroying();
    this.reset();
    this.hls.destroy();
    super.destroy();
  }

  // Playing

  override async play() {
    this.mustPlay = true;
    await super.play();
  }

  override pause() {
    this.mustPlay = false;
    super.pause();
  }

  /** A repair, also one of the engine's own, gives the element its stream anew, and so stops it. */
  private playOn() {
    if (this.details && this.mustPlay) this.play().catch(() => {});
  }

  // Errors

  /** The engine is silent about parts that only the decoder finds damaged. */
  private handlePictureError() {
    const { message } = this.getElement()?.error ?? {};
    if (message === undefined) return;
    this.handleError({
      type: HlsErrorTypes.MEDIA_ERROR,
      details: ErrorDetails.MEDIA_SOURCE_REQUIRES_RESET,
      fatal: true,
      error: new Error(message),
    } as ErrorData);
  }

  private handleError(data: ErrorData) {
    if (!data.fatal || !this.mediaInfo) return;
    // No repair brings a television the codecs that it lacks.
    const isRepairable =
      data.type === HlsErrorTypes.MEDIA_ERROR &&
      data.details !== ErrorDetails.MANIFEST_INCOMPATIBLE_CODECS_ERROR;
    if (isRepairable && Date.now() - this.repairedAt > REPAIR_PAUSE) {
      this.repairedAt = Date.now();
      this.hls.recoverMediaError();
      // An error that it can't get past stops the engine: by itself it would load nothing more.
      if (!this.hls.loadingEnabled) this.loadOn();
      return;
    }
    const isOfManifest = MANIFEST_ERRORS.includes(data.details);
    if (data.type === HlsErrorTypes.NETWORK_ERROR && !isOfManifest && !isRefused(data)) {
      // The network may come back; the player says when it is too late.
      clearTimeout(this.retry);
      this.retry = setTimeout(() => this.loadOn(), RETRY_PAUSE);
      return;
    }
    this.hls.stopLoad();
    this.emitError({
      type: isOfManifest ? ErrorTypes.TOTAL_FAILURE : ErrorTypes.SOURCE_ERROR,
      message: `${data.details}: ${data.error.message}`,
      nativeEvent: data,
    });
  }

  // Time

  override getIsLive() {
    return !!this.details?.live;
  }

  override getSeekableRange(): Range {
    const { details, hls } = this;
    if (!details) return { start: 0, end: 0 };
    const { fragmentStart, edge, live, targetduration } = details;
    if (!live) return { start: 0, end: this.getDuration() };
    const latency = hls.targetLatency ?? 3 * targetduration;
    const position = (this.liveEdge.read() ?? edge) - latency;
    // While playlists fail, the picture goes on to the last part: that is the newest there is.
    const newest = Math.max(edge - targetduration, this.getCurrentTime());
    const end = clamp(position, fragmentStart, newest);
    // The first parts are about to go, and with them the engine would leap to the live position.
    const start = this.getPlaceWithinPart(fragmentStart + PARTS_ABOUT_TO_GO * targetduration);
    return { start: Math.min(start, end), end };
  }

  override getStartDate() {
    const dated = this.details?.fragments.find(({ programDateTime }) => programDateTime);
    return dated?.programDateTime
      ? new Date(Math.round(dated.programDateTime - dated.start * 1000))
      : undefined;
  }

  // Sound

  private tellAudio() {
    this.audioChanges.next({
      audioTracks: this.getAudioTracks(),
      currentAudioTrack: this.getCurrentAudioTrack(),
    });
  }

  private parseAudioTrack = ({ id, name, lang = '' }: MediaPlaylist): AudioTrack => {
    const { localization } = this.getPlayer().getServices();
    return {
      id,
      label: localization.formatLanguageLabel('audio', lang, name),
      lang: localization.formatLanguageCode('audio', lang),
    };
  };

  override getAudioTracks() {
    return this.hls.audioTracks.map(this.parseAudioTrack);
  }

  override getCurrentAudioTrack() {
    const current = this.hls.audioTracks[this.hls.audioTrack];
    return current && this.parseAudioTrack(current);
  }

  override setCurrentAudioTrack(track?: AudioTrack) {
    if (track) this.hls.audioTrack = track.id;
  }

  // Quality

  private tellLevels() {
    this.levelChanges.next({
      currentLevel: this.getCurrentLevel(),
      currentLevelVariant: this.getCurrentLevelVariant(),
      frameRate: this.getFrameRate(),
      levelVariants: this.getLevelVariants(),
      levels: this.getLevels(),
    });
  }

  override getLevels(): QualityLevel[] {
    const pictures = this.hls.levels.flatMap((level, id) =>
      level.width && level.height ? [toQualityLevel(level, id)] : [],
    );
    return [...pictures, AUTO_LEVEL];
  }

  override getCurrentLevel(): QualityLevel {
    const { autoLevelEnabled, loadLevel } = this.hls;
    const level = this.getLevels().find(({ id }) => id === loadLevel);
    return (!autoLevelEnabled && level) || AUTO_LEVEL;
  }

  override getFrameRate() {
    return this.hls.levels[this.hls.loadLevel]?.frameRate || undefined;
  }

  override setCurrentLevel(level: QualityLevel) {
    this.hls.nextLevel = level.id;
    this.tellLevels();
  }

  override setCurrentBandwidthUsage(usage: BandwidthUsage) {
    super.setCurrentBandwidthUsage(usage);
    this.applyBandwidthUsage();
  }

  private applyBandwidthUsage() {
    const { hls, dataSaverMaxBandwidth } = this;
    const isSaving = this.getCurrentBandwidthUsage() === BandwidthUsage.DATA_SAVER;
    // Both ways to cap the quality write to the same place.
    hls.capLevelToPlayerSize = !isSaving && this.getPlayer().getConfig().capLevelToPlayerSize;
    const affordable = hls.levels.filter(({ bitrate }) => bitrate <= dataSaverMaxBandwidth);
    if (isSaving) hls.autoLevelCapping = Math.max(affordable.length - 1, 0);
    else if (!hls.capLevelToPlayerSize) hls.autoLevelCapping = -1;
  }
}

const toQualityLevel = ({ width, height, bitrate }: Level, id: number): QualityLevel => ({
  id,
  width,
  height,
  bitrate,
  label: `${height}p`,
});
