import type { MediaPlayerClass } from 'dashjs';
import { isDashHandler, isShakaHandler } from '../../../../tolvar/handlers/guards';
import { EventProxy, type SubscriptionContext } from '../../../../tolvar/player/EventProxy';
import {
  AutoplayOptions,
  CastStates,
  EventTypes,
  ReplayState,
  SourceTypes,
} from '../../../../tolvar/player/enums';
import { errorToString, getEl } from '../../../../tolvar/player/helpers';
import { Player } from '../../../../tolvar/player/Player';
import type {
  AudioTrack,
  Logger,
  MediaInfo,
  PlayerEvents,
  StreamHandler,
  TextTrack,
} from '../../../../tolvar/player/types';
import {
  REPLAY_PLUGIN_ID,
  type ReplayPlugin as Replay,
  ReplayEvents,
  type ReplayPluginEvents,
} from '../../../../tolvar/plugins/guards';
import { ResponseCacheController } from './ResponseCacheController';

export type ReplayPluginConfig = {
  /** The element in which replays are shown, or its id. */
  rootEl?: HTMLElement | string;
  /** Bytes of the stream that are kept, so that a replay needn't load them again. */
  maxCacheSize?: number;
  /** Milliseconds for which the picture of a replay goes on after its end. */
  pauseDelay?: number;
};

type ShakaHandler = StreamHandler & { getShaka(): unknown };

/** Ends early when the signal says so. */
const wait = (milliseconds: number, signal?: AbortSignal) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, milliseconds);
    signal?.addEventListener('abort', () => {
      clearTimeout(timer);
      resolve();
    });
  });

/**
 * Shows the last seconds again while the stream goes on: a second player, silent until then, has the
 * same item loaded and takes sound and captions for as long as the replay lasts.
 */
export class ReplayPlugin extends EventProxy<ReplayPluginEvents> implements Replay {
  private state: ReplayState = ReplayState.NOT_AVAILABLE;
  private internalPlayer?: Player;
  private readonly cache?: ResponseCacheController;
  private media?: MediaInfo;
  /** The replay in progress, until its picture stands; it is aborted when it needn't go on. */
  private replay?: AbortController;
  /** What the stream's own player has lent to the replay. */
  private lent?: { isMuted: boolean; textTrack?: TextTrack };
  private readonly subscriptions: SubscriptionContext<PlayerEvents>;
  private readonly log: Logger;

  constructor(
    private parent: Player,
    private config: ReplayPluginConfig = {},
  ) {
    const log = parent.getServices().log.createLogger('ReplayPlugin');
    super(log);
    this.log = log;
    if (config.maxCacheSize) this.cache = new ResponseCacheController(config.maxCacheSize);
    this.media = parent.getMediaInfo();
    this.internalPlayer = this.createInternalPlayer();
    this.subscriptions = parent
      .createSubscriptionContext()
      .on(EventTypes.DESTROYING, () => this.destroy())
      .on(EventTypes.LOAD_REQUEST, this.forgetMedia)
      .on(EventTypes.RESET, this.forgetMedia)
      .on(EventTypes.HANDLER_DESTROYING, this.forgetMedia)
      .on(EventTypes.LOAD_START, (_, { mediaInfo, source: { url, contentType } }) => {
        // From the same address, what one player has loaded is at hand for the other.
        const source = { sourceType: SourceTypes.URL, url, contentType };
        this.media = { ...mediaInfo, source };
        if (this.internalPlayer) this.loadMedia(this.internalPlayer);
      })
      .on(EventTypes.HANDLER_CREATED, (_, { handler }) =>
        this.configureCache(handler, { writeToCache: true }),
      )
      .on(EventTypes.VOLUME_CHANGE, (_, { volume }) => this.internalPlayer?.setVolume(volume))
      .on(EventTypes.AUDIO_TRACK_CHANGE, (_, { currentAudioTrack }) =>
        this.shareAudioTrack(currentAudioTrack),
      );
  }

  getId = () => REPLAY_PLUGIN_ID;
  getState = (): ReplayState => this.state;
  getInternalPlayer = (): Player | undefined => this.internalPlayer;
  getIsCastConnected = (): boolean => this.parent.getCastState() === CastStates.CONNECTED;

  private setState(state: ReplayState) {
    if (state === this.state) return;
    this.log.debug(`Setting state to ${state}`);
    this.state = state;
    this.emit(ReplayEvents.REPLAY_STATE_CHANGED, { state });
  }

  // The second player

  setRootElement = (rootEl: HTMLElement | string): void => {
    if (rootEl === this.config.rootEl && this.internalPlayer) return;
    this.config = { ...this.config, rootEl };
    this.finishReplay();
    this.internalPlayer?.destroy();
    this.setState(ReplayState.NOT_AVAILABLE);
    this.internalPlayer = this.createInternalPlayer();
  };

  private createInternalPlayer(): Player | undefined {
    const { parent, config } = this;
    const element = config.rootEl && getEl(config.rootEl);
    if (!element) {
      if (config.rootEl) this.log.warn(`Root element '${config.rootEl}' cannot be found.`);
      else this.log.info('No root element provided.');
      return undefined;
    }
    this.log.info('Root element has been set to: ', element);
    const { debug, handlers, useHtmlTextTracks } = parent.getConfig();
    const player = new Player(element, {
      capLevelToPlayerSize: true,
      debug,
      handlers,
      useHtmlTextTracks,
      // The captions belong to its picture.
      htmlTextTrackContainer: element,
      defaultAutoplay: AutoplayOptions.NO,
      muted: true,
    });
    player.setVolume(parent.getVolume());
    const { sourceManager, displaySettings } = parent.getServices();
    Object.assign(player.getServices(), { sourceManager, displaySettings });
    player.on(EventTypes.HANDLER_CREATED, (_, { handler }) =>
      this.configureCache(handler, { readFromCache: true }),
    );
    this.loadMedia(player);
    return player;
  }

  private configureCache(
    handler: StreamHandler,
    access: { writeToCache?: boolean; readFromCache?: boolean },
  ) {
    if (isDashHandler(handler)) {
      this.cache?.configureDash(handler.getEngine() as MediaPlayerClass, access);
    } else if (isShakaHandler(handler)) {
      const shaka = (handler as ShakaHandler).getShaka();
      this.cache?.configureShaka(shaka as never, handler.getEngine() as never, access);
    }
  }

  private shareAudioTrack(track?: AudioTrack) {
    if (track && !this.getIsCastConnected()) this.internalPlayer?.setCurrentAudioTrack(track);
  }

  private forgetMedia = () => {
    this.media = undefined;
    this.finishReplay();
    this.internalPlayer?.reset();
    this.setState(ReplayState.NOT_AVAILABLE);
  };

  private async loadMedia(player: Player) {
    const { media } = this;
    this.log.debug('Loading media', media);
    this.cache?.release();
    if (!media) return;
    try {
      await player.load({ ...media, autoplay: AutoplayOptions.NO });
      // Or else another item has come, or none.
      if (!player.getLoadState().isReady) return;
      // The viewer's language may have been chosen before this player had any.
      this.shareAudioTrack(this.parent.getCurrentAudioTrack());
      this.setState(ReplayState.IDLE);
    } catch (error) {
      this.log.error(`Loading media failed: ${errorToString(error)}`);
    }
  }

  // Replays

  /** Ends with the replay, however that ends. */
  startReplay = async (startFrom: number, duration: number): Promise<void> => {
    const player = this.internalPlayer;
    if (!player || this.state === ReplayState.NOT_AVAILABLE) {
      throw new Error('Replay is not available!');
    }
    if (this.state !== ReplayState.IDLE) this.emit(ReplayEvents.REPLAY_INTERRUPTED);
    this.replay?.abort();
    const replay = new AbortController();
    const { signal } = replay;
    this.replay = replay;
    this.setState(ReplayState.LOADING);
    try {
      await player.seekTo(startFrom);
      if (signal.aborted) return;
      this.lend(player);
      await player.play();
      if (signal.aborted) return;
      this.setState(ReplayState.PLAYING);
      this.emit(ReplayEvents.REPLAY_STARTED, { startFrom, duration });
      await wait(duration * 1000, signal);
    } finally {
      await this.finishReplay(replay);
    }
  };

  cancelReplay = (): void => {
    this.finishReplay();
  };

  private async finishReplay(replay = this.replay) {
    const isRunning = this.state === ReplayState.LOADING || this.state === ReplayState.PLAYING;
    if (!isRunning || !replay || replay !== this.replay) return;
    const player = this.internalPlayer;
    replay.abort();
    this.takeBack();
    this.setState(ReplayState.IDLE);
    this.emit(ReplayEvents.REPLAY_ENDED);
    if (this.config.pauseDelay) await wait(this.config.pauseDelay);
    if (replay !== this.replay) return;
    this.replay = undefined;
    player?.pause();
  }

  /** A replay that takes over from another has what that one was lent. */
  private lend(player: Player) {
    const { parent } = this;
    this.lent ??= { isMuted: parent.getIsMuted(), textTrack: parent.getCurrentTextTrack() };
    parent.setCurrentTextTrack();
    player.setCurrentTextTrack(this.lent.textTrack);
    player.setIsMuted(this.lent.isMuted);
    parent.setIsMuted(true);
  }

  private takeBack() {
    const { lent, parent, internalPlayer } = this;
    if (!lent) return;
    this.lent = undefined;
    internalPlayer?.setIsMuted(true);
    internalPlayer?.setCurrentTextTrack();
    parent.setIsMuted(lent.isMuted);
    parent.setCurrentTextTrack(lent.textTrack);
  }

  destroy = (): void => {
    const wasPlaying = this.state === ReplayState.PLAYING;
    this.subscriptions.unsubscribe();
    this.replay?.abort();
    this.replay = undefined;
    this.takeBack();
    this.internalPlayer?.destroy();
    this.internalPlayer = undefined;
    this.cache?.release();
    this.setState(ReplayState.NOT_AVAILABLE);
    if (wasPlaying) this.emit(ReplayEvents.REPLAY_ENDED);
  };
}
