/*
 * Keeps an analytics script for each stream handler and drives it from the player's events. A new
 * handler gets the Shaka or the default script, unless it is Chromecast's. A load request notes
 * the time and hooks up the ad plug-ins; a load start begins watching if the item's custom data
 * has a mux entry. Events from outside or from ads go to the current handler's script, and those
 * that come too early can wait for MONITORING. Scripts are detached when their handler's element
 * or the player goes.
 */
import { VIDEO_ANALYTICS_SCRIPTS } from '../../../core/http/deployment';
import { isChromecastHandler, isShakaHandler } from '../../handlers/guards';
import { EventProxy, type SubscriptionContext } from '../../player/EventProxy';
import { CastStates, EventTypes, LibraryState } from '../../player/enums';
import { errorToString, removeUndefinedProps } from '../../player/helpers';
import type { Player } from '../../player/Player';
import type { Logger, PlayerEvents, Plugin, StreamHandler } from '../../player/types';
import { isGoogleImaClientSidePlugin, isYospaceSsaiPlugin, MUX_PLUGIN_ID } from '../guards';
import { tellImaAds, tellYospaceAds } from './adEvents';
import { configureAudioTrackLanguageTracking } from './audioLanguage';
import { DefaultMuxSdk } from './DefaultMuxSdk';
import { isCustomDataWithMux } from './guards';
import { MuxPluginEvents, type MuxPluginPayloads } from './MuxPluginEvents';
import type { MuxSdk } from './MuxSdk';
import { ShakaMuxSdk } from './ShakaMuxSdk';
import {
  type MuxData,
  MuxEventNames,
  type MuxMonitorOptions,
  type MuxPluginConfig,
  type MuxSettings,
} from './types';

const CASTING = 'CastStates.CONNECTED is connected.';

/**
 * Reports each playback to the video analytics service. What can't be told yet waits until the
 * service watches; nothing that fails here disturbs the picture.
 */
export class MuxPlugin implements Plugin {
  private readonly events: EventProxy<MuxPluginPayloads>;
  readonly on: EventProxy<MuxPluginPayloads>['on'];
  readonly once: EventProxy<MuxPluginPayloads>['once'];
  readonly off: EventProxy<MuxPluginPayloads>['off'];

  private readonly logger: Logger;
  private readonly config: MuxSettings;
  /**
   * Filled when a handler is created and emptied when its element is destroyed. A Chromecast
   * handler has no entry, so lookups by the current handler must cope with undefined.
   */
  private readonly sdks = new Map<StreamHandler, MuxSdk>();
  private readonly subscriptions: SubscriptionContext<PlayerEvents>;
  /**
   * Taken anew at each load request and sent as player_init_time. It is undefined before the first
   * request and after destroy.
   */
  private loadRequestTime?: number;
  /**
   * These two flags are set once and not reset, so repeated load requests don't subscribe to the
   * same ad plug-in twice and report its events double.
   */
  private isAttachedToImaAds = false;
  private isAttachedToYospaceAds = false;

  constructor(
    private player: Player,
    config: MuxPluginConfig,
  ) {
    this.logger = player.getServices().log.createLogger('MuxPlugin');
    this.config = this.createConfig(config);
    this.events = new EventProxy(this.logger);
    this.on = this.events.on;
    this.once = this.events.once;
    this.off = this.events.off;
    this.subscriptions = player
      .createSubscriptionContext()
      .on(EventTypes.DESTROYING, () => this.destroy())
      .on(EventTypes.LOAD_REQUEST, () => this.onLoadRequest())
      .on(EventTypes.LOAD_START, () => this.onLoadStart())
      .on(EventTypes.HANDLER_CREATED, (_, { handler }) => this.onHandlerCreated(handler))
      .on(EventTypes.HANDLER_ELEMENT_DESTROYING, (_, { handler }) => this.destroyMux(handler));
    // Has to come after this.on is assigned, because the tracking subscribes to this plug-in's
    // MONITORING event at once.
    const { audioLanguageTrackingField } = this.config;
    if (audioLanguageTrackingField) {
      configureAudioTrackLanguageTracking(player, this, audioLanguageTrackingField);
    }
  }

  /**
   * Missing keys bring a warning but don't stop the plug-in. Undefined values are dropped before
   * the spread so that they can't wipe out a default: a config with debug undefined still ends up
   * with debug false.
   */
  private createConfig(config: MuxPluginConfig): MuxSettings {
    if (!config.environmentKey) this.logger.warn('Missing `environmentKey` from the config.');
    if (!config.playerName) this.logger.warn('Missing `playerName` from the config.');
    return {
      debug: false,
      lazyLoadLibrary: false,
      muxSdkUrl: VIDEO_ANALYTICS_SCRIPTS.core,
      shakaMuxSdkUrl: VIDEO_ANALYTICS_SCRIPTS.shaka,
      ...removeUndefinedProps(config),
    };
  }

  createSubscriptionContext = () => this.events.createSubscriptionContext();

  getId = () => MUX_PLUGIN_ID;

  destroy = () => {
    // Without an argument this detaches the scripts of all the handlers still in the map.
    // Unsubscribing then keeps later player events from creating or starting new ones.
    this.destroyMux();
    this.subscriptions.unsubscribe();
    this.loadRequestTime = undefined;
  };

  // The script of each handler

  private getMuxSdk = (handler = this.player.getHandler()) => this.sdks.get(handler);

  getIsMonitoring = (): boolean => this.getMuxSdk()?.getIsMonitoring() ?? false;

  /**
   * A handler without a script, such as Chromecast's, reads as NOT_LOADED.
   */
  getLibraryState = (): LibraryState =>
    this.getMuxSdk()?.libraryLoader.getLibraryState() ?? LibraryState.NOT_LOADED;

  loadLibrary = async (): Promise<void> => {
    // Resolves without loading when the current handler has no script.
    await this.getMuxSdk()?.libraryLoader.loadLibrary();
  };

  private onHandlerCreated(handler: StreamHandler) {
    // No script is made for casting, and the earlier handler's script stays the one listened to.
    if (isChromecastHandler(handler)) return;
    const { LIBRARY_STATE_CHANGED, MONITORING } = MuxPluginEvents;
    // Only the newest handler's script is listened to.
    for (const { libraryLoader, onMonitoring } of this.sdks.values()) {
      // Detached before the new script is attached, or an older handler's script would still raise
      // events in this plug-in's name.
      this.events.detach(LIBRARY_STATE_CHANGED, libraryLoader.onLibraryStateChanged);
      this.events.detach(MONITORING, onMonitoring);
    }
    // Shaka's script sits on the engine, the other on the page element, so the handler decides the
    // class.
    const Sdk = isShakaHandler(handler) ? ShakaMuxSdk : DefaultMuxSdk;
    const sdk = new Sdk(this.player, handler, this.config);
    const { getLibraryState, onLibraryStateChanged } = sdk.libraryLoader;
    // Listeners learn the new script's state even if it doesn't change afterwards, for example
    // when the library is already there from an earlier handler.
    this.events.emit(LIBRARY_STATE_CHANGED, { state: getLibraryState() });
    this.events.attach(LIBRARY_STATE_CHANGED, onLibraryStateChanged);
    this.events.attach(MONITORING, sdk.onMonitoring);
    this.sdks.set(handler, sdk);
  }

  private destroyMux(handler?: StreamHandler) {
    // With a handler, just its script goes; without one, each script in the map does. A handler
    // that has no script is passed over.
    for (const each of handler ? [handler] : [...this.sdks.keys()]) {
      this.sdks.get(each)?.destroy();
      this.sdks.delete(each);
    }
  }

  // Watching an item

  private onLoadRequest() {
    this.loadRequestTime = Date.now();
    // Tried at each load request, so an ad plug-in that wasn't found at one load can still be
    // hooked up at a later one.
    this.attachToGoogleImaClientSidePlugin();
    this.attachToYospaceSsaiPlugin();
  }

  private onLoadStart() {
    const customData = this.player.getMediaInfo()?.customData;
    // An item without a mux entry isn't watched by itself; the owner can still call monitor with
    // data of its own.
    if (!isCustomDataWithMux(customData)) return;
    this.logger.info('Found Mux metadata in `mediaInfo`, initializing Mux.');
    // The entry may be there with an undefined value, in which case monitor falls back to empty
    // data. The promise isn't awaited, since monitor logs a script's failure instead of passing it
    // on.
    this.monitor(customData.mux?.data);
  }

  private getIsCastConnected = () => this.player.getCastState() === CastStates.CONNECTED;

  monitor = async (data: MuxData = {}): Promise<void> => {
    // The data isn't kept while casting. Watching starts with a later call, such as the one made
    // at the next load start.
    if (this.getIsCastConnected()) {
      this.logger.info(`${CASTING} Mux initialization is deferred.`);
      return;
    }
    const options = this.getConfig(data);
    try {
      // A script that can't be loaded rejects here. Catching it keeps playback from being
      // affected; the plug-in just stays without monitoring.
      await this.getMuxSdk()?.monitor(options);
    } catch (error) {
      this.logger.error(`Failed to start monitoring! ${errorToString(error)}`);
    }
  };

  private getConfig(data: MuxData): MuxMonitorOptions {
    // The current time stands in when no load request was seen. The check below reads the field
    // itself, because the local variable is never empty by then.
    const { config, logger, loadRequestTime = Date.now() } = this;
    if (!this.loadRequestTime) {
      logger.warn('Player init time is not set! Value will not be measured accurately.');
    }
    // A key in the item's data is enough, since that data is spread last: with key A in the config
    // and B in the item, B is sent.
    if (!config.environmentKey && !data.env_key) {
      logger.error('Missing `environmentKey` from the config.');
    }
    const software = config.playerSoftwareName ?? this.getPlayerSoftwareName();
    // Built afresh on each call, which matters because DefaultMuxSdk writes engine references into
    // the object it gets.
    const options: MuxMonitorOptions = {
      debug: config.debug,
      data: {
        env_key: config.environmentKey,
        player_name: config.playerName,
        player_version: config.playerVersion,
        player_software: software,
        player_software_name: software,
        player_software_version: config.playerSoftwareVersion ?? this.getPlayerSoftwareVersion(),
        player_init_time: loadRequestTime,
        ...removeUndefinedProps({
          viewer_device_category: config.deviceCategory,
          viewer_device_manufacturer: config.deviceManufacturer,
          viewer_device_model: config.deviceModel,
          viewer_device_name: config.deviceName,
          sub_property_id: config.subPropertyId,
          viewer_user_id: config.userId,
          player_mux_plugin_name: config.muxPluginName,
          player_mux_plugin_version: config.muxPluginVersion,
          viewer_os_family: config.operatingSystem,
          viewer_os_version: config.operatingSystemVersion,
        }),
        // The item has the last word.
        ...data,
      },
      ...removeUndefinedProps({
        minimumRebufferDuration: config.minimumRebufferDuration,
        sustainedRebufferThreshold: config.sustainedRebufferThreshold,
      }),
    };
    logger.debug('Mux config:', options);
    return options;
  }

  private getPlayerSoftwareName = () => `Tolvar / ${this.player.getHandler().getFriendlyName()}`;

  private getPlayerSoftwareVersion = () =>
    `${this.player.getVersion()} / ${this.player.getHandler().getEngineVersion()}`;

  // Telling the service

  /** Whether it was told. */
  emit = (event: MuxEventNames, data?: MuxData): boolean => {
    // False both when the handler has no script and when the script isn't attached yet.
    const isTold = this.getMuxSdk()?.emit(event, data) ?? false;
    if (!isTold) {
      this.logger.debug(
        `Mux is not initialized. Will not emit event: '${event}' data: ${JSON.stringify(data)}`,
      );
    }
    return isTold;
  };

  emitFatalError = (code: string | number, message: string): boolean =>
    this.emit(MuxEventNames.ERROR, { player_error_code: code, player_error_message: message });

  /** What can't be told now is told once the service watches. */
  scheduleEmit = (event: MuxEventNames, data?: MuxData): void => {
    // Told right away if possible, so a caller needn't know whether watching has begun.
    if (this.emit(event, data)) return;
    this.logger.debug(`Delaying '${event}' event until next monitoring session is started.`);
    // The data is kept as given now, but the script is looked up again when MONITORING arrives, so
    // the event goes to the handler that is current at that moment.
    this.events.once(MuxPluginEvents.MONITORING, () => this.emit(event, data));
  };

  /** Another programme in the same stream. */
  setProgram = async (data: MuxData): Promise<void> => {
    const customData = this.player.getMediaInfo()?.customData;
    if (isCustomDataWithMux(customData)) {
      this.logger.info('Updating the Mux metadata in the media info');
      // Replaces data whole, so no key of the former programme lingers, and keeps the other fields
      // of the entry. This happens while casting too, and a load start that reads this media info
      // begins with the new programme.
      customData.mux = { ...customData.mux, data };
    }
    const event = MuxEventNames.PROGRAM_CHANGE;
    // Asked before emitting, so that casting gets its own warning. The script is called directly
    // rather than through this.emit, whose debug message would be added to the warning.
    if (this.getIsCastConnected()) {
      this.logger.warn(`${CASTING} Will not emit MuxEventTypes.PROGRAM_CHANGE.`);
    } else if (!this.getMuxSdk()?.emit(event, data)) {
      this.logger.warn(`You cannot emit a ${event} before initializing Mux.`);
    }
  };

  updateVideoMetadata = async (data: MuxData): Promise<void> => {
    const sdk = this.getMuxSdk();
    // The data travels with a heartbeat. A script that exists but isn't attached drops it without
    // a word, so callers who come early must hold it themselves, as the audio language tracking
    // does.
    if (sdk) sdk.emit(MuxEventNames.HEARTBEAT, data);
    else this.logger.warn('Failed to update video metadata! MUX SDK is not initialized!');
  };

  // Ads

  private attachToGoogleImaClientSidePlugin() {
    if (this.isAttachedToImaAds) return;
    const plugin = this.player.findPlugin(isGoogleImaClientSidePlugin);
    if (!plugin) {
      this.logger.debug('GoogleImaClientSidePlugin cannot be found on the player.');
      return;
    }
    this.logger.debug('Attaching IMA Client-side specific listeners...');
    this.isAttachedToImaAds = true;
    // Passing scheduleEmit rather than emit keeps ad events that come before the service watches,
    // such as the request for ads ahead of the programme.
    tellImaAds(plugin, this.scheduleEmit, this.logger);
  }

  private attachToYospaceSsaiPlugin() {
    if (this.isAttachedToYospaceAds) return;
    const plugin = this.player.findPlugin(isYospaceSsaiPlugin);
    if (!plugin) {
      this.logger.debug('YospaceSsaiPlugin cannot be found on the player.');
      return;
    }
    this.logger.debug('Attaching Yospace SSAI specific listeners...');
    this.isAttachedToYospaceAds = true;
    tellYospaceAds(plugin, this.scheduleEmit, this.logger);
  }
}
