/*
 * Gathers the headers that describe device, app, store and consent to the ad decision. Consent and
 * advertising id are looked up together, then merged with values that can be read at once. A
 * failed advertising id costs only its own headers, whereas a failed consent lookup rejects the
 * whole call.
 */
import { getAdvertisingId } from '../../device/advertisingId';
import {
  getApplicationName,
  getBundleId,
  getManufacturer,
  getSystemVersion,
} from '../../device/deviceInfo';
import { getScreenSize } from '../../device/screen';
import { ConsentManager } from '../consent';
import { DependencyManager } from '../DependencyManager';
import { appVersionInfo } from '../platform/appVersion';
import { deviceFlags } from '../platform/deviceFlags';
import { Platform } from '../platform/Platform';
import { SupportedFeatures } from '../platform/supportedFeatures';
import {
  DeviceType,
  AD_CONFIGURATION_OPERATING_SYSTEMS as OperatingSystems,
} from './adDeviceCodes';
import type { HttpHeaderRecord } from './types';

/**
 * The first match decides, and a device without a line here is reported as OtherNotListed.
 */
function getOs(): number {
  if (Platform.isAndroidTV) return OperatingSystems.Android;
  if (Platform.isTVOS) return OperatingSystems.AppleTVSoftware;
  if (deviceFlags.isFireTV) return OperatingSystems.FireOS;
  if (deviceFlags.isTizen) return OperatingSystems.Tizen;
  if (deviceFlags.isWebOs) return OperatingSystems.WebOS;
  if (deviceFlags.isXbox) return OperatingSystems.Windows;
  if (deviceFlags.isPlaystation4) return OperatingSystems.PS4Software;
  return OperatingSystems.OtherNotListed;
}

/**
 * Whatever is not one of these consoles counts as a television, unknown devices included.
 */
function getDeviceType() {
  const isConsole = deviceFlags.isXbox || deviceFlags.isPlaystation4 || deviceFlags.isPlaystation5;
  return isConsole ? DeviceType.CONNECTED_DEVICE : DeviceType.CONNECTED_TV;
}

// Through the registry, since the tenant's settings come over the very client that sends these.
const appSettings = () => DependencyManager.instance.realmService.data.appSettings;

function getAppStoreId(): string {
  // Read before the platform is checked, so the tenant's settings must be loaded on every device,
  // even one that ends with an empty id.
  const { tvos, fire_tv: fireTv } = appSettings();
  if (Platform.isAndroidTV) return getBundleId();
  if (Platform.isTVOS) return tvos?.appleId ?? '';
  return (Platform.isFireTV && fireTv?.appStoreId) || '';
}

/**
 * Unlike the store id, which on Android TV is the bundle id, the address comes from the tenant's
 * settings on all three platforms. Elsewhere, or when it is not set, it is empty.
 */
function getAppStoreUrl(): string {
  const { android_tv: androidTv, tvos, fire_tv: fireTv } = appSettings();
  if (Platform.isAndroidTV) return androidTv?.appStoreUrl ?? '';
  if (Platform.isTVOS) return tvos?.appStoreUrl ?? '';
  return (Platform.isFireTV && fireTv?.appStoreUrl) || '';
}

async function getAdvertisingIdHeaders(): Promise<HttpHeaderRecord> {
  if (!SupportedFeatures.config.enableAdvertisingId) return {};
  try {
    const { advertisingId, isLimitAdTrackingEnabled } = await getAdvertisingId();
    // With ad tracking limited, the id itself is left out and only the '1' goes out. Without a
    // limit, '0' goes out with the id, or with an empty value if there is none.
    if (isLimitAdTrackingEnabled) return { 'CM-DVC-LAT': '1' };
    return { 'CM-DVC-LAT': '0', 'CM-DVC-IFA': advertisingId ?? '' };
  } catch {
    // Ads are chosen without it.
    return {};
  }
}

/** What the ad decision behind a video's playback information is told of device and consent. */
export async function getClientMacroHttpHeaders(): Promise<HttpHeaderRecord> {
  const { width, height } = getScreenSize();
  const [isTrackingEnabled, consent, advertisingHeaders] = await Promise.all([
    ConsentManager.isTrackingEnabled(),
    ConsentManager.getOneTrustConsentStrings(),
    getAdvertisingIdHeaders(),
  ]);
  // The do-not-track value is the reverse of the consent: tracking permitted gives '0'. A screen
  // of 1920 by 1080 gives '1920' for W and '1080' for H.
  return {
    'CM-APP-NAME': getApplicationName(),
    'CM-APP-VERSION': appVersionInfo.appVersionInternalPrefixed,
    'CM-DVC-DNT': isTrackingEnabled ? '0' : '1',
    'CM-DVC-H': String(height),
    'CM-DVC-W': String(width),
    'CM-DVC-LANG': Platform.lang,
    'CM-DVC-OS': String(getOs()),
    'CM-DVC-OSV': getSystemVersion(),
    'CM-DVC-TYPE': getDeviceType(),
    'CM-APP-BUNDLE': getBundleId(),
    'CM-DVC-MAKE': getManufacturer(),
    'CM-DVC-MODEL': Platform.deviceModel,
    'CM-APP-STOREID': getAppStoreId(),
    'CM-CST-TCF': consent.tcString || '',
    'CM-CST-USP': consent.USPrivacy || '',
    'CM-APP-STOREURL': getAppStoreUrl(),
    ...advertisingHeaders,
  };
}
