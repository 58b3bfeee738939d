import { BehaviorSubject } from 'rxjs';
import { registerTestControl } from '../../device/testing';
import { DebugOverlay } from '../debug/DebugOverlay';
import { Changes } from './Changes';
import type { PlayerConfig, PluginDefinition } from './config';
import { DEFAULT_CONFIG } from './defaultConfig';
import { EventProxy } from './EventProxy';
import { AutoplayOptions, type BandwidthUsage, CastStates, EventTypes } from './enums';
import { HandlerHost } from './HandlerHost';
import { getEl } from './helpers';
import { createInterceptorService } from './interceptors';
import { startLoading } from './loading';
import { createLocalizationService } from './localization';
import { createLogService } from './log';
import { Playback } from './Playback';
import { PluginHost } from './PluginHost';
import { Queue } from './Queue';
import { createSourceManager } from './sources';
import { clamp } from './time';
import { readTimeline } from './timeline';
import type {
  AudioTrack,
  LevelState,
  MediaInfo,
  PlayerError,
  PlayerEvents,
  PlayerServices,
  Plugin,
  QualityLevel,
  Range,
  StreamHandler,
  TextTrack,
} from './types';

const VERSION = '1.0.0';
/** Seconds before the end of a recording from where any engine still finds a picture to end with. */
const LAST_INSTANT = 0.5;

let players = 0;

let mounted: Player | undefined;
function mount(player?: Player) {
  mounted = player;
  registerTestControl('webPlayer', { player });
}

/**
 * Plays one item at a time. Every operation is a plain function: it works when taken out of the
 * player.
 */
export class Player extends EventProxy<PlayerEvents> {
  private readonly id = ++players;
  private readonly root: HTMLElement;
  private readonly config: PlayerConfig;
  private readonly services: PlayerServices;
  private readonly handlers: HandlerHost;
  private readonly plugins: PluginHost;
  private readonly debugOverlay: DebugOverlay;
  private readonly changes = new Changes(this);
  private playback?: Playback;
  private isDestroyed = false;

  private volume = 1;
  private isMuted: boolean;
  private bandwidthUsage: BandwidthUsage;
  private rootSize?: ResizeObserver;

  readonly queue: Queue;

  constructor(root: HTMLElement | string, config: Partial<PlayerConfig> = {}) {
    super();
    const element = getEl(root);
    if (!element) throw new Error(`There is no element "${root}" to play in.`);
    this.root = element;
    this.config = { ...DEFAULT_CONFIG, ...config };
    const log = createLogService(() => this.config.logging);
    this.logger = log.createLogger('Player');
    this.services = {
      log,
      localization: createLocalizationService(() => this.config.localization),
      interceptor: createInterceptorService(),
      sourceManager: createSourceManager(() => this.config.sourceResolvers),
      displaySettings: new BehaviorSubject({}),
    };
    this.isMuted = this.config.muted ?? false;
    this.bandwidthUsage = this.config.bandwidthUsage.defaultValue;
    this.handlers = new HandlerHost(this, (handler) => {
      handler.setVolume(this.volume);
      handler.setIsMuted(this.isMuted);
      handler.setCurrentBandwidthUsage(this.bandwidthUsage);
    });
    this.queue = new Queue(this);
    if (globalThis.ResizeObserver) {
      this.rootSize = new ResizeObserver(() => this.emit(EventTypes.RESIZE));
      this.rootSize.observe(element);
    }
    if (this.config.mountToWindow) mount(this);
    this.debugOverlay = new DebugOverlay(this);
    this.plugins = new PluginHost(this, log.createLogger('Plugins'));
    this.plugins.addAll(this.config.plugins);
  }

  // Loading

  /** Ends when the item is ready, or another takes its place; fails when it can't be played. */
  load = (mediaInfo: MediaInfo): Promise<void> => {
    if (this.isDestroyed) return Promise.resolve();
    this.playback?.finish();
    const playback = new Playback(this, this.changes, mediaInfo);
    this.playback = playback;
    this.emit(EventTypes.LOAD_REQUEST, { mediaInfo });
    if (!playback.isOver) {
      this.getHandler().reset();
      startLoading(this, playback, this.handlers);
    }
    return playback.readiness;
  };

  reset = async (): Promise<void> => {
    this.playback?.finish();
    this.playback = undefined;
    this.getHandler().reset();
    this.emit(EventTypes.RESET);
  };

  destroy = async (): Promise<void> => {
    if (this.isDestroyed) return;
    this.isDestroyed = true;
    this.emit(EventTypes.DESTROYING);
    this.plugins.endAll();
    this.playback?.finish();
    this.playback = undefined;
    this.handlers.end();
    this.debugOverlay.destroy();
    this.rootSize?.disconnect();
    if (mounted === this) mount();
    this.removeAllListeners();
  };

  // Playing

  play = async (): Promise<void> => {
    if (this.playback?.isPending) this.playback.autoplay = AutoplayOptions.YES;
    else await this.getHandler().play();
  };

  pause = async (): Promise<void> => {
    if (this.playback?.isPending) this.playback.autoplay = AutoplayOptions.NO;
    else this.getHandler().pause();
  };

  /** For plug-ins that know of an end which the stream doesn't, or that it can't be played. */
  endPlayback = (error?: PlayerError): void => {
    if (error) {
      this.playback?.fail(error);
    } else {
      this.getHandler().pause();
      this.playback?.tellEnded();
    }
  };

  /** A target outside the seekable range means its nearest end; a recording then plays its last. */
  seekTo = async (target: number | Date): Promise<void> => {
    const { playback } = this;
    if (!playback) return;
    if (!playback.isReady) await playback.readiness.catch(() => {});
    if (playback.isOver || playback.failure) return;
    const { range, origin, isLive } = readTimeline(this.getHandler(), this);
    const last = isLive ? range.end : Math.max(range.start, range.end - LAST_INSTANT);
    const wanted = typeof target === 'number' ? target : this.getTimeOf(target);
    if (!Number.isFinite(wanted)) return;
    const mediaTime = clamp(wanted + origin, range.start, last);
    const seekingTo = mediaTime - origin;
    playback.tellSeeking(seekingTo);
    await this.getHandler().seekTo(mediaTime);
    if (playback.seekingTo === seekingTo) playback.tellSeeked();
  };

  /** A moment in stream time. */
  private getTimeOf(date: Date): number {
    const now = this.getCurrentDate();
    return now ? this.getCurrentTime() + (date.getTime() - now.getTime()) / 1000 : Number.NaN;
  }

  // Time

  getCurrentTime = (): number =>
    this.getHandler().getCurrentTime() - readTimeline(this.getHandler(), this).origin;

  getCurrentDate = (): Date | undefined => {
    const handler = this.getHandler();
    const start = handler.getStartDate();
    if (start) return new Date(start.getTime() + handler.getCurrentTime() * 1000);
    return this.getIsLive() ? new Date(Date.now() + this.getCurrentTime() * 1000) : undefined;
  };

  getStartDate = (): Date | undefined => this.getHandler().getStartDate();

  getDuration = (): number =>
    this.getIsLive() ? this.getSeekableDuration() : this.getHandler().getDuration();

  getSeekableRange = (): Range => {
    const { range, origin } = readTimeline(this.getHandler(), this);
    return { start: range.start - origin, end: range.end - origin };
  };

  getSeekableDuration = (): number => {
    const { start, end } = this.getSeekableRange();
    return end - start;
  };

  getIsLive = (): boolean => this.getHandler().getIsLive();

  /** Whether the position can be moved, on demand too. */
  getCanDvr = (): boolean => readTimeline(this.getHandler(), this).canDvr;

  // State

  getIsPlaying = (): boolean =>
    !!this.playback?.isReady && !this.getIsPaused() && !this.getHasEnded();

  getIsPaused = (): boolean => this.getHandler().getIsPaused();

  getIsBuffering = (): boolean => this.playback?.isBuffering ?? false;

  getHasEnded = (): boolean => this.playback?.hasEnded ?? false;

  getLoadState = () => {
    const { isReady = false, hasLoaded = false, hasPlayed = false, failure } = this.playback ?? {};
    return { isReady, hasLoaded, hasPlayed, hasFailed: !!failure };
  };

  // Tracks

  getAudioTracks = (): AudioTrack[] => this.getHandler().getAudioTracks();
  getCurrentAudioTrack = (): AudioTrack | undefined => this.getHandler().getCurrentAudioTrack();
  /** Nothing keeps the present one. */
  setCurrentAudioTrack = (track?: AudioTrack): void => {
    if (track) this.getHandler().setCurrentAudioTrack(track);
  };

  getTextTracks = (): TextTrack[] => this.getHandler().getTextTracks();
  getCurrentTextTrack = (): TextTrack | undefined => this.getHandler().getCurrentTextTrack();
  /** Nothing switches captions off. */
  setCurrentTextTrack = (track?: TextTrack): void => this.getHandler().setCurrentTextTrack(track);

  setHtmlTextTrackContainer = (container: HTMLElement | string): void => {
    this.config.htmlTextTrackContainer = container;
    this.getHandler().setHtmlTextTrackContainer(container);
  };

  // Quality

  getLevelState = (): LevelState => {
    const handler = this.getHandler();
    return {
      currentLevel: handler.getCurrentLevel(),
      currentLevelVariant: handler.getCurrentLevelVariant(),
      frameRate: handler.getFrameRate(),
      levelVariants: handler.getLevelVariants(),
      levels: handler.getLevels(),
    };
  };

  setCurrentLevel = (level: QualityLevel, variant?: number): void => {
    this.getHandler().setCurrentLevel(level);
    if (variant !== undefined) this.getHandler().setCurrentLevelVariant(variant);
  };

  getCurrentBandwidthUsage = (): BandwidthUsage => this.bandwidthUsage;

  setCurrentBandwidthUsage = (usage: BandwidthUsage): void => {
    this.bandwidthUsage = usage;
    this.getHandler().setCurrentBandwidthUsage(usage);
    this.changes.tellLevels();
  };

  // Speed and sound

  getPlaybackRate = (): number => this.getHandler().getPlaybackRate();
  setPlaybackRate = (rate: number): void => this.getHandler().setPlaybackRate(rate);

  getVolume = (): number => (this.handlers.hasOne ? this.getHandler().getVolume() : this.volume);

  setVolume = (volume: number): void => {
    this.volume = clamp(volume, 0, 1);
    this.getHandler().setVolume(this.volume);
    this.changes.tellVolume();
  };

  getIsMuted = (): boolean =>
    this.handlers.hasOne ? this.getHandler().getIsMuted() : this.isMuted;

  setIsMuted = (muted: boolean): void => {
    this.isMuted = muted;
    this.getHandler().setIsMuted(muted);
    this.changes.tellVolume();
  };

  // What it is made of

  getId = (): number => this.id;
  getVersion = (): string => VERSION;
  /** The live record: what is written into it holds. */
  getConfig = (): PlayerConfig => this.config;
  getServices = (): PlayerServices => this.services;
  getRootElement = (): HTMLElement => this.root;
  getDimensions = () => this.getHandler().getDimensions();
  getHandler = (): StreamHandler => this.handlers.current;
  getMediaInfo = (): MediaInfo | undefined => this.playback?.media;
  getSourceUrl = (): string | undefined => this.getHandler().getSourceUrl();
  getCastState = (): CastStates => CastStates.DISABLED;
  getCastHandler = (): StreamHandler | undefined => undefined;

  toggleDebugOverlay = (): void => this.debugOverlay.toggle();

  /** Ends the one that had the name. */
  addPlugin = (definition: PluginDefinition): Plugin => {
    const plugin = this.plugins.add(definition);
    // Whoever prepared it may come after the viewer has left.
    if (this.isDestroyed) this.plugins.endAll();
    return plugin;
  };
  findPlugin = <P extends Plugin>(guard: (plugin: Plugin) => plugin is P): P | undefined =>
    this.plugins.all().find(guard);
  getPluginByName = (name: string): Plugin | undefined => this.plugins.get(name);
  getPluginByType = <P extends Plugin>(type: new (...args: never[]) => P): P | undefined =>
    this.plugins.all().find((plugin): plugin is P => plugin instanceof type);
}
