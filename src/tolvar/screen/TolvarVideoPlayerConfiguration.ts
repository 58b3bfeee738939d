/*
 * Builds the player's configuration in three steps that finalize runs in order: base records are
 * made, the device's tuning changes them, and then they are handed to handler and plug-in
 * factories whose fragments buildConfig joins. The records are shared state of the class, so a
 * step that runs too early works on unset or untuned values. Realm settings, device flags and the
 * item's ads decide which plug-ins are taken, and some of those are imported on demand. The
 * getters give out the records themselves, not copies.
 */
import { ConsentManager } from '../../core/consent';
import { environmentDefault } from '../../core/http/apiEnvironment';
import { appVersionInfo } from '../../core/platform/appVersion';
import { platformBuildEnv } from '../../core/platform/buildEnv';
import { deviceFlags, PLAYER_NAMES } from '../../core/platform/deviceFlags';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import {
  AvailabilityState,
  CurrentProgrammePlaybackStatus,
  DisplayMode,
} from '../../core/realm/enums';
import { $storage } from '../../core/storage';
import { AdProviderTypes } from '../../data/content/enums';
import { i18nLanguages } from '../../i18n/languages';
import { pubnubChannels } from '../../live/channels';
import { pubnubVCIDConfig } from '../../live/config';
import {
  MUX_SDK_URL,
  MuxKeys,
  SHAKA_MUX_SDK_URL,
  TEXT_TRACK_ID,
  UNKNOWN_PPID,
} from '../../playback/helpers/playerConstants';
import { addDashHandlerAsync } from '../handlers/dash/addDashHandlerAsync';
import type { DashHandlerConfig } from '../handlers/dash/createConfig';
import { addHlsHandlerAsync, type HlsHandlerConfig } from '../handlers/hls/addHlsHandlerAsync';
import type { CodecReplacements } from '../handlers/replaceCodecs';
import { addShakaHandlerAsync } from '../handlers/shaka/addShakaHandlerAsync';
import { addConfig, buildConfig, type ConfigFragment, type PlayerConfig } from '../player/config';
import { GooglePalTypes } from '../player/enums';
import { defaultGetCanonicalLocale } from '../player/localization';
import { getAdvertisingInfoOnWebTvs } from '../plugins/ads/advertisingInfo';
import type { GooglePalConfiguration } from '../plugins/ads/GooglePalPlugin';
import { addYospaceSsaiPlugin } from '../plugins/ads/YospaceSsaiPlugin';
import { addMuxPlugin } from '../plugins/mux/addMuxPlugin';
import {
  addSubtitlePolicyPlugin,
  type SubtitlePolicyConfiguration,
} from '../plugins/subtitle-policy/SubtitlePolicyPlugin';
import {
  addUserPreferencesPlugin,
  type UserPreferencesConfiguration,
} from '../plugins/user-preferences/UserPreferencesPlugin';
import { addNuvraVcidPlugin, type VcidConfiguration } from '../plugins/vcid/NuvraVcidPlugin';
import { addNuvraSourceResolver } from './sourceResolver';

/** The stream's ads, and the item's public page, by which advertisers know it. */
export type AdInformation = { ads?: { provider?: unknown }; descriptionUrl?: string };

type DashConfig = NonNullable<DashHandlerConfig['dashConfig']>;
/**
 * Makes streaming required, so that the tuning below can write into it without a check.
 */
type DashConfiguration = { dashConfig: DashConfig & Required<Pick<DashConfig, 'streaming'>> };
type HlsConfiguration = Required<HlsHandlerConfig>;
type ShakaConfiguration = {
  shakaConfig: { abr: { defaultBandwidthEstimate: number }; streaming?: Record<string, number> };
};

/**
 * Makes a new record at each call, so one configuration's changes don't reach another.
 */
const shakaWithEstimate = (defaultBandwidthEstimate: number): ShakaConfiguration => ({
  shakaConfig: { abr: { defaultBandwidthEstimate } },
});

/** Codecs that the console refuses by name though it plays them, each with the name that it takes. */
const PLAYSTATION_CODECS: CodecReplacements = [
  ['avc1.4d4029', 'avc1'],
  ['avc1.4d402a', 'avc1'],
  ['avc1.640029', 'avc1'],
  ['avc1.64002a', 'avc1'],
];

const getPlayerName = () => PLAYER_NAMES[deviceFlags.PLATFORM] ?? 'TV Web App';

/**
 * The environment's key is a default here; tuneMuxConfiguration replaces it when finalize is given
 * an analytics key.
 */
const createMuxConfiguration = (): MuxConfiguration => ({
  audioLanguageTrackingField: 'custom_3',
  environmentKey: MuxKeys[environmentDefault],
  playerName: getPlayerName(),
  playerVersion: appVersionInfo.appVersionInternalPrefixed,
  deviceCategory: 'tv',
  deviceManufacturer: platformBuildEnv.BRAND,
  deviceName: Platform.deviceModel,
  shakaMuxSdkUrl: SHAKA_MUX_SDK_URL,
  muxSdkUrl: MUX_SDK_URL,
});
type MuxConfiguration = {
  audioLanguageTrackingField: string;
  environmentKey: string;
  playerName: string;
  playerVersion: string;
  deviceCategory: string;
  deviceManufacturer: string;
  deviceName: string;
  shakaMuxSdkUrl: string;
  muxSdkUrl: string;
  /** Milliseconds. */
  minimumRebufferDuration?: number;
  sustainedRebufferThreshold?: number;
};

/** What the ad service is told of the viewer and the item. */
async function createPalConfiguration(descriptionUrl: string): Promise<GooglePalConfiguration> {
  // The lookups run one after another, and a rejection in one rejects finalize too, before
  // playerConfiguration is set.
  const token = await $storage.getDecodedToken();
  const advertisingInfo = getAdvertisingInfoOnWebTvs();
  const isTrackingEnabled = await ConsentManager.isTrackingEnabled();
  const { tcString, USPrivacy } = await ConsentManager.getOneTrustConsentStrings();
  // Either missing tracking consent or the device's own limit turns isDntEnabled on. With consent
  // given and no advertising info it is !true || !!undefined, so false. A missing ads id falls
  // back to UNKNOWN_PPID.
  return {
    isDntEnabled: !isTrackingEnabled || !!advertisingInfo?.isLATEnabled,
    tcfString: tcString,
    uspString: USPrivacy,
    type: GooglePalTypes.GOOGLE_PAL_WEB,
    nonceRequestConfig: {
      iconsSupported: $realm.data.settings.palSdkConfiguration?.whyThisAdIcon === DisplayMode.SHOW,
      playerType: getPlayerName(),
      playerVersion: appVersionInfo.appVersionInternalPrefixed,
      ppid: token.ads?.id || UNKNOWN_PPID,
      continuousPlayback: false,
      descriptionUrl,
      url: descriptionUrl,
    },
  };
}

/**
 * How the web player is made for one playback: after the device, the tenant, the viewer and the
 * item. Its records stand after `finalize`, which may be called again.
 */
export class TolvarVideoPlayerConfiguration {
  /**
   * Unset until finalize fills them. Before that the DASH, HLS and Shaka getters throw, since they
   * reach into the record, and the others return undefined.
   */
  private dashConfiguration!: DashConfiguration;
  private hlsConfiguration!: HlsConfiguration;
  private shakaConfiguration!: ShakaConfiguration;
  private muxConfiguration!: MuxConfiguration;
  private subtitlePolicyConfiguration!: SubtitlePolicyConfiguration;
  private userPreferencesConfiguration!: UserPreferencesConfiguration;
  private vcidConfiguration!: VcidConfiguration;
  private playerConfiguration!: PlayerConfig;

  async finalize(
    userId?: string,
    analyticsKey?: string,
    thumbnailsUrl?: string,
    adInformation?: AdInformation,
  ): Promise<void> {
    // Starts from new records, so a second call carries over nothing of the first call's key or
    // tuning.
    this.initConfigurations(userId);
    // Has to stand between the two: the first step would overwrite the tuning, and the third
    // passes the records on.
    this.tuneConfigurations(analyticsKey);
    const builders = await this.preparePlayerConfigurationBuilders(thumbnailsUrl, adInformation);
    this.playerConfiguration = buildConfig(...builders);
  }

  getDashConfiguration = () => this.dashConfiguration.dashConfig;
  getHlsConfiguration = () => this.hlsConfiguration.hlsConfig;
  getShakaConfiguration = () => this.shakaConfiguration.shakaConfig;
  getMuxConfiguration = () => this.muxConfiguration;
  getSubtitlePolicyConfiguration = () => this.subtitlePolicyConfiguration;
  getUserPreferenceConfiguration = () => this.userPreferencesConfiguration;
  getVcidConfiguration = () => this.vcidConfiguration;
  getConfiguration = () => this.playerConfiguration;

  // As on any device

  initConfigurations(userId?: string) {
    this.initDashConfiguration();
    this.initHlsConfiguration();
    this.initMuxConfiguration();
    this.initShakaConfiguration();
    this.initSubtitlePolicyConfiguration();
    this.initUserPreferenceConfiguration();
    this.initVcidConfiguration(userId);
  }

  initDashConfiguration() {
    this.dashConfiguration = {
      dashConfig: { streaming: { buffer: { fastSwitchEnabled: false } } },
    };
  }

  initHlsConfiguration() {
    this.hlsConfiguration = {
      hlsConfig: {
        debug: false,
        initialLiveManifestSize: 1,
        abrEwmaFastLive: 2,
        abrEwmaSlowLive: 12,
        maxBufferSize: 18_000_000,
        maxBufferLength: 12,
        maxMaxBufferLength: 18,
        backBufferLength: 20,
      },
    };
  }

  initMuxConfiguration() {
    this.muxConfiguration = createMuxConfiguration();
  }

  initShakaConfiguration() {
    this.shakaConfiguration = shakaWithEstimate(10_000_000);
  }

  initSubtitlePolicyConfiguration() {
    const { audioSubtitleLanguages } = $realm.data.settings;
    this.subtitlePolicyConfiguration = {
      subtitlePolicy: audioSubtitleLanguages?.audioToSubtitleLanguages,
    };
  }

  initUserPreferenceConfiguration() {
    const { name, settings } = $realm.data;
    // The name is part of the storage key below, so a realm without one is refused rather than let
    // share a key with others. The throw makes finalize reject before tuning and before a plug-in
    // is loaded. A realm named 'abc' gets the key 'tolvar-user-preferences-abc'.
    if (!name) {
      const problem = name === '' ? 'empty' : 'not defined';
      throw new Error(`Realm name is not configured correctly: ${problem}`);
    }
    this.userPreferencesConfiguration = {
      localStorageKey: `tolvar-user-preferences-${name}`,
      persistTextTrackSelection: settings.persistClosedCaptions === AvailabilityState.ENABLED,
    };
  }

  initVcidConfiguration(userId?: string) {
    // Without a user id exid is undefined, and the plug-in's getUserId hands on that undefined.
    this.vcidConfiguration = {
      exid: userId,
      pubNubApiKey: pubnubVCIDConfig.subscribeKey,
      pubNubChannel: pubnubChannels.vcid(),
    };
  }

  // As this device needs it

  tuneConfigurations(analyticsKey?: string) {
    if (analyticsKey) this.tuneMuxConfiguration(analyticsKey);
    // The first flag that is set wins, so the order matters if a device sets two. A device with
    // none keeps the base values, such as the estimate of 10,000,000.
    if (deviceFlags.isVizio) this.tuneConfigurationForVizio();
    else if (deviceFlags.isPanasonic) this.tuneConfigurationForPanasonic();
    else if (deviceFlags.isPlaystation4) this.tuneConfigurationForPlaystation4();
    else if (deviceFlags.isTizen) this.tuneConfigurationForTizen();
    else if (deviceFlags.isWebOs) {
      // Old webOS gets both steps. They touch different records: the first lowers the Shaka
      // estimate to 5,000,000, the second sets HLS and Mux fields, so an old set ends with all
      // three changed.
      if (deviceFlags.isOldWebOs) this.tuneConfigurationForWebOs3and4();
      this.tuneConfigurationForWebOs();
    }
  }

  tuneMuxConfiguration(key: string) {
    this.muxConfiguration.environmentKey = key;
  }

  tuneConfigurationForVizio() {
    this.shakaConfiguration = shakaWithEstimate(5_000_000);
  }

  tuneConfigurationForPanasonic() {
    const { shakaConfig } = shakaWithEstimate(10_000_000);
    const streaming = { bufferBehind: 6, bufferingGoal: 9, rebufferingGoal: 6 };
    this.shakaConfiguration = { shakaConfig: { ...shakaConfig, streaming } };
    // Replaces the whole streaming record, so the base's fastSwitchEnabled is gone afterwards. A
    // change to the base buffer values therefore has no effect here.
    this.dashConfiguration.dashConfig.streaming = {
      buffer: { bufferTimeAtTopQuality: 24, bufferPruningInterval: 6, bufferToKeep: 6 },
      abr: { maxBitrate: { video: 5_000_000 } },
    };
  }

  tuneConfigurationForPlaystation4() {
    // This record and the DASH one point at the same constant array, so a change made through one
    // would show in the other and in later configurations.
    this.hlsConfiguration.hlsConfig.replaceCodecs = PLAYSTATION_CODECS;
    // Adds capabilities beside buffer, so fastSwitchEnabled stays false on this device.
    this.dashConfiguration.dashConfig.streaming.capabilities = {
      replaceCodecs: PLAYSTATION_CODECS,
    };
  }

  tuneConfigurationForTizen() {
    this.shakaConfiguration = shakaWithEstimate(5_000_000);
  }

  tuneConfigurationForWebOs3and4() {
    this.shakaConfiguration = shakaWithEstimate(5_000_000);
  }

  tuneConfigurationForWebOs() {
    Object.assign(this.hlsConfiguration.hlsConfig, {
      maxBufferHole: 4,
      highBufferWatchdogPeriod: 4,
    });
    Object.assign(this.muxConfiguration, {
      minimumRebufferDuration: 2000,
      sustainedRebufferThreshold: 4000,
    });
  }

  // The parts of the player

  /** The code of these plug-ins is loaded only where they are needed. */
  async preparePlayerConfigurationBuildersByPlatformAndRealmSettings(
    thumbnailsUrl?: string,
    { ads, descriptionUrl = '' }: AdInformation = {},
  ): Promise<ConfigFragment[]> {
    const { currentProgramPlaybackStatus, palSdkConfiguration } = $realm.data.settings;
    const { isPanasonic, isTizen, isOldWebOs } = deviceFlags;
    // One of the two handlers is taken, never both: Shaka on Panasonic, Tizen and old webOS, the
    // DASH handler elsewhere. Newer webOS thus gets DASH, though part of its tuning is shared with
    // the old. HLS is added by the caller.
    const builders = [
      isPanasonic || isTizen || isOldWebOs
        ? addShakaHandlerAsync(this.shakaConfiguration)
        : addDashHandlerAsync(this.dashConfiguration),
    ];
    // A status that is not set differs from DISABLED too, so the plug-in is left out just where
    // the tenant disables it.
    if (currentProgramPlaybackStatus !== CurrentProgrammePlaybackStatus.DISABLED) {
      const { addLimitSeekableRangePlugin } = await import(
        '../plugins/seekable-range/LimitSeekableRangePlugin'
      );
      // TolvarVideoPlayerService looks this plug-in up by the name 'lsr', so the two must agree.
      builders.push(addLimitSeekableRangePlugin('lsr'));
    }
    // Without this plug-in the service's loadBifs can only warn, so the address has to be known
    // already when finalize runs.
    if (thumbnailsUrl) {
      const { addBifPlugin } = await import('../plugins/bif/PreviewsPlugin');
      builders.push(addBifPlugin('bif'));
    }
    if (ads?.provider === AdProviderTypes.DIRECT_MANIFEST) {
      const { addDirectManifestSsaiPlugin } = await import(
        '../plugins/ads/DirectManifestSsaiPlugin'
      );
      builders.push(addDirectManifestSsaiPlugin('direct-manifest-ssai'));
    }
    const hasPal = palSdkConfiguration?.enableMode === AvailabilityState.ENABLED;
    // Needs both the tenant's setting and a Yospace stream. Token and consent are looked up inside
    // the branch, so other playbacks don't wait for them.
    if (hasPal && ads?.provider === AdProviderTypes.YOSPACE) {
      const { addGooglePalPlugin } = await import('../plugins/ads/GooglePalPlugin');
      builders.push(addGooglePalPlugin('google-pal', await createPalConfiguration(descriptionUrl)));
    }
    return builders;
  }

  async preparePlayerConfigurationBuilders(
    thumbnailsUrl?: string,
    adInformation?: AdInformation,
  ): Promise<ConfigFragment[]> {
    const { languageCode } = Platform.formattedLocale;
    // The order of the fragments is the order of handlers and plug-ins in the result: HLS first,
    // then the DASH or Shaka handler with the conditional plug-ins, then those that are always
    // there.
    return [
      addHlsHandlerAsync(this.hlsConfiguration),
      ...(await this.preparePlayerConfigurationBuildersByPlatformAndRealmSettings(
        thumbnailsUrl,
        adInformation,
      )),
      addNuvraVcidPlugin('vcid', this.vcidConfiguration),
      addMuxPlugin('mux', this.muxConfiguration),
      addSubtitlePolicyPlugin('subtitle-policy', this.subtitlePolicyConfiguration),
      addUserPreferencesPlugin('user-preferences', this.userPreferencesConfiguration),
      addYospaceSsaiPlugin('yospace-ssai'),
      addConfig({
        mountToWindow: true,
        htmlTextTrackContainer: TEXT_TRACK_ID,
        htmlTextTrackTextTrackCueClassName: 'text-track-cue__text',
        useHtmlTextTracks: true,
        defaultBandwidthEstimate: 10_000_000,
        localization: {
          displayLanguage: { audio: languageCode, text: languageCode },
          getCanonicalLocale: this.getCanonicalLocale,
        },
      }),
      addNuvraSourceResolver(),
    ];
  }

  /** Streams name languages by three letters too, where the browser only knows those of two. */
  getCanonicalLocale = (code: string): string | undefined => {
    // A result of three letters still has to be translated. The code is tried again in lower case
    // before the lookup, so that 'GER' ends as 'de' just like 'ger'.
    let locale = defaultGetCanonicalLocale(code);
    if (locale?.length === 3) locale = defaultGetCanonicalLocale(code.toLowerCase());
    // A result such as 'en-US', or undefined for a code that can't be read, needs no lookup.
    if (locale?.length !== 3) return locale;
    // iso3Map leads to an entry of languageNames, whose iso2 is the answer: 'ger' becomes 'de'. An
    // unknown code such as 'xyz' finds no entry and keeps its three letters.
    return i18nLanguages.languageNames[i18nLanguages.iso3Map[locale] ?? '']?.iso2 ?? locale;
  };
}
