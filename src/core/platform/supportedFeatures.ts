/*
 * Boils a settings record down to flat booleans: once from an empty record at load, then again
 * from the full record on each `setup` call.
 */
import { AvailabilityState, DisplayMode } from '../realm/enums';
import type { RealmSettings } from '../realm/types';

export { DisplayMode };

const STATS_OVERLAY_REALM = 'zop.kelvortv';

const toFeatures = (settings: Partial<RealmSettings>) => {
  // The ad switches below are all joined to this one with `&&`, so each stays false without it,
  // whatever its own setting says.
  const enableAds = settings.adsConfigurationStatus === AvailabilityState.ENABLED;
  const pal = settings.palSdkConfiguration;
  return {
    enableAds,
    enableAdvertisingId: enableAds && settings.advertisingIdMode === AvailabilityState.ENABLED,
    enableGooglePalSdk: enableAds && pal?.enableMode === AvailabilityState.ENABLED,
    enableWhyThisAdIcon: enableAds && pal?.whyThisAdIcon === DisplayMode.SHOW,
    enableHideAdUiElements: enableAds && settings.adUiElements === DisplayMode.HIDE,
    enableStatsOverlay: settings.realm === STATS_OVERLAY_REALM,
  };
};

/** Which ad features the tenant has switched on; all off until its settings are known. */
export const SupportedFeatures = {
  config: toFeatures({}),
  setup(settings: RealmSettings) {
    this.config = toFeatures(settings);
  },
};
