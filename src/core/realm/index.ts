/*
 * Sets up the shared `$realm` and ties the ad switches to it. It starts on the built-in record,
 * and later records arrive through the methods inherited from `Realm`, which replace the data and
 * then tell the listeners. The getters work out their answer from the current record on each read,
 * so they hold no state that could go stale.
 */
import { STATIC_ASSET_ORIGIN } from '../http/deployment';
import { $http } from '../http/instances';
import { deviceFlags } from '../platform/deviceFlags';
import { Platform } from '../platform/Platform';
import { SupportedFeatures } from '../platform/supportedFeatures';
import { $storage } from '../storage';
import { builtInRealmSettings } from './builtInSettings';
import { DEFAULT_THEME } from './defaultTheme';
import { AvailabilityState, GuestAccessType, ProfileStatus } from './enums';
import { nameFonts } from './fonts';
import { Realm } from './Realm';
import type { RealmTheme } from './types';

const fontUrl = (name: string) => `${STATIC_ASSET_ORIGIN}/fonts/${name}`;

const defaultTheme: RealmTheme = {
  ...DEFAULT_THEME,
  fonts: nameFonts({
    primaryUrl: fontUrl('Roboto-Regular'),
    secondaryUrl: fontUrl('Roboto-Medium'),
    secondaryBoldUrl: fontUrl('Roboto-Bold'),
    tertiaryUrl: fontUrl('RobotoCondensed-Bold'),
  }),
};

class AppRealm extends Realm {
  /**
   * A strict match with the string: `true`, 'enabled' and a missing setting all count as off.
   */
  isEnabled = (value: unknown) => value === AvailabilityState.ENABLED;

  get isProfilesEnabled() {
    // The status may be missing, and `undefined !== 'NONE'` is true, so without the `Boolean`
    // check a tenant with no profile configuration would get profiles.
    const status = this.dataRaw.profileConfiguration?.status;
    return Boolean(status) && status !== ProfileStatus.NONE;
  }

  get isKidsProfilesEnabled() {
    return this.dataRaw.profileConfiguration?.status === ProfileStatus.ALL;
  }

  /** Whether guests may look around in the whole app. */
  get isOpenToGuests() {
    // Reads the transformed data, while the other getters read the raw record.
    return this.data.settings.fullGuestAccess === GuestAccessType.ALLOWED;
  }

  get isParentalControlEnabled() {
    return this.isEnabled(this.dataRaw.parentalControlStatus);
  }

  get hasEnhancedVodDetails() {
    return this.isEnabled(this.dataRaw.settings?.INTERSTITIAL_VIDEO_PAGE);
  }

  get hasEnhancedMetadata() {
    return this.isEnabled(this.dataRaw.settings?.ENHANCED_METADATA_VIEWS);
  }

  get isEpgPlaybackContentStatusEnabled() {
    return this.isEnabled(this.dataRaw.epgPlaybackContentStatus);
  }
}

/** The tenant's settings; usable from the start, since the build carries a set of them. */
export const $realm = new AppRealm({
  name: builtInRealmSettings.realm,
  defaultDataRaw: builtInRealmSettings,
  defaultTheme,
  http: $http,
  storageProvider: $storage,
  useDynamicFonts: false,
  defaultLocale: Platform.locale(),
  shouldBypassStorageService:
    deviceFlags.isComcast || deviceFlags.isPanasonic || deviceFlags.isWebOs4,
});

// Adding a listener doesn't call it, so the ad switches stay off until the first change is told,
// even though `$realm` already holds the built-in settings. Listeners run in the order they were
// added; those added after this one find the switches up to date.
$realm.addListener({ notifyRealmChange: () => SupportedFeatures.setup($realm.dataRaw) });
