/*
 * Tells the ad service whether it may store data, and puts a nonce into items whose ads come from
 * Yospace. `init` works out the consent and passes it on only when it has changed; `addAdUnit`
 * asks for a nonce and writes it into the item. A new nonce opens a session, and playback start
 * and end are reported only while one is open. Failures are logged and not thrown, so ads cannot
 * stop a video.
 */
import { ConsentManager } from '../../core/consent';
import { sendError } from '../../core/log/crashReporting';
import { appVersionInfo } from '../../core/platform/appVersion';
import { platformBuildEnv } from '../../core/platform/buildEnv';
import { PLAYER_NAMES } from '../../core/platform/deviceFlags';
import { Platform } from '../../core/platform/Platform';
import { SupportedFeatures } from '../../core/platform/supportedFeatures';
import { $realm } from '../../core/realm';
import { AdProviderTypes, EContentType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import type { SessionVideo } from '../../data/playback/video/types';
import { type AdNonceRequest, adNonces } from '../../device/adNonces';
import { getAdvertisingId } from '../../device/advertisingId';
import { getScreenSize } from '../../device/screen';
import { requestTrackingPermission } from '../../device/trackingPermission';
import { UNKNOWN_PPID } from '../helpers/playerConstants';
import { isConsentTrackingEnabled } from './consentStrings';
import { type AdUnit, SERVER_SIDE_INSERTION, type StreamAds } from './sourceHelpers';

const PLAYER_NAME = 'Native TV App';
/** The parameter of the ad request that carries a nonce. */
const NONCE_KEY = 'givn';

/**
 * The checks run in order and the first refusal ends them, so tvOS viewers are not asked for
 * permission once consent to tracking is missing.
 */
async function isStorageAllowedNow(): Promise<boolean> {
  if (!(await ConsentManager.isTrackingEnabled())) return false;
  if (Platform.isTVOS) {
    // Anything but `granted`, an undecided answer included, counts as a refusal.
    if ((await requestTrackingPermission()) !== 'granted') return false;
  } else if (SupportedFeatures.config.enableAdvertisingId) {
    if ((await getAdvertisingId()).isLimitAdTrackingEnabled) return false;
  }
  const { tcString, USPrivacy } = await ConsentManager.getOneTrustConsentStrings();
  return isConsentTrackingEnabled(tcString, USPrivacy);
}

/**
 * Sizes are multiplied by the screen's scale: 960 by 540 at scale 2 is sent as 1920 by 1080. An
 * empty `adsId` falls back just like a missing one.
 */
function createRequest(id: Id, isLive: boolean, adsId?: string): AdNonceRequest {
  const { width, height, scale } = getScreenSize();
  return {
    descriptionUrl: `https://${$realm.data.domains?.[0]}/${isLive ? 'live' : 'video'}/${id}`,
    playerType: PLAYER_NAMES[platformBuildEnv.PLATFORM] ?? PLAYER_NAME,
    playerVersion: appVersionInfo.appVersionInternalPrefixed,
    ppid: adsId || UNKNOWN_PPID,
    sessionId: crypto.randomUUID(),
    continuousPlayback: false,
    iconsSupported: SupportedFeatures.config.enableWhyThisAdIcon,
    supportedApiFrameworks: [2],
    willAdAutoPlay: true,
    willAdPlayMuted: false,
    videoPlayerWidth: width * scale,
    videoPlayerHeight: height * scale,
  };
}

/**
 * Units without parameters are treated as having an empty list.
 */
const holdsNonce = ({ adProvider, adManifestParams = [] }: AdUnit) =>
  adProvider === AdProviderTypes.YOSPACE && adManifestParams.some(({ key }) => key === NONCE_KEY);

/** Gets the ad service's word for each playback and hands it to the ads within the stream. */
export const GooglePalManager = {
  /** What the ad service was told last. */
  isStorageAllowed: undefined as boolean | undefined,
  /** The current playback has a nonce. */
  isSessionActive: false,

  /** Tells the ad service what the viewer allows now. */
  async init() {
    if (Platform.isWebBased || !SupportedFeatures.config.enableGooglePalSdk) return;
    try {
      const isAllowed = await isStorageAllowedNow();
      // `undefined` at first differs from both answers, so the first successful check is always
      // passed on.
      if (isAllowed !== GooglePalManager.isStorageAllowed) {
        await adNonces.initialize(isAllowed);
        // Stored only after the ad service has accepted it; if `initialize` fails, the next `init`
        // tries again.
        GooglePalManager.isStorageAllowed = isAllowed;
      }
      GooglePalManager.isSessionActive = false;
    } catch (error) {
      console.warn('Failed to initialize Google PAL', error);
    }
  },

  /** Changes the item itself: whoever draws it again finds the unit there, and asks for no second. */
  addAdUnit(item: SessionVideo, adsId?: string) {
    if (!SupportedFeatures.config.enableGooglePalSdk) return;
    try {
      const isLive = item.type === EContentType.LIVE;
      // Live items carry their ads themselves, others on their first stream, with HLS before DASH.
      const ads = (isLive ? item.ads : (item.hls?.[0] ?? item.dash?.[0])?.ads) as StreamAds;
      const units = item.adsConfiguration?.adUnits as AdUnit[] | undefined;
      // An item without a list of ad units is left alone, as is one that already holds a nonce.
      if (!units || ads?.provider !== AdProviderTypes.YOSPACE || units.some(holdsNonce)) return;
      const value = adNonces.generateNonceForAdRequest(createRequest(item.id, isLive, adsId));
      // Without a nonce neither the unit nor the session comes into being.
      if (!value) return;
      units.push({
        adProvider: ads.provider,
        insertionType: SERVER_SIDE_INSERTION,
        adManifestParams: [{ key: NONCE_KEY, value }],
      });
      GooglePalManager.isSessionActive = true;
    } catch (error) {
      sendError(error);
    }
  },

  onPlaybackStart() {
    if (GooglePalManager.isSessionActive) adNonces.onPlaybackStart();
  },

  onPlaybackEnd() {
    if (GooglePalManager.isSessionActive) adNonces.onPlaybackEnd();
    // Lowered after the report, so a second end in a row stays silent.
    GooglePalManager.isSessionActive = false;
  },
};
