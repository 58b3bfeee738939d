/*
 * Derives device flags from the build record and, for two television families, from the user
 * agent. The build platform decides the family first; the user agent then narrows down the
 * generation. Everything is computed in one go and returned as plain values, so a flag does not
 * change afterwards. `createPlatform` takes the result as its default.
 */
import type { BuildRecord } from '../../../scripts/builds';
import { getUserAgent } from '../../device/userAgent';
import { PlatformId, platformBuildEnv } from './buildEnv';

/** Only webOS and Tizen tell their age by the user agent; elsewhere it is not looked at. */
export function createDeviceFlags(
  { PLATFORM, REMOTE_INPUTS_MAP, PROXY_API }: BuildRecord,
  userAgent: string,
) {
  const isTizen = PLATFORM === PlatformId.TIZEN;
  const isWebOs = PLATFORM === PlatformId.WEBOS;
  const isPanasonic = PLATFORM === PlatformId.PANASONIC;
  // The family check comes first because engine versions are not unique to a television:
  // "Chrome/53" marks webOS 4 in a webOS build and means nothing in a plain browser build.
  const isWebOsWith = (text: string) => isWebOs && userAgent.includes(text);
  const isTizenWith = (text: string) => isTizen && userAgent.includes(text);

  const isWebOs3 = isWebOsWith('Chrome/38');
  const isWebOs4 = isWebOsWith('Chrome/53');
  // These two look for the `Version/` part. A user agent with just "Tizen 5.5" matches neither, so
  // it is not counted as an old Tizen.
  const isTizen4 = isTizenWith('Version/4.0');
  const isTizen5 = isTizenWith('Version/5.0');
  // Also feeds `isLowPoweredDevice`; the generations with Chrome 68 and 79 stay out of both.
  const isOldWebOs = isWebOs3 || isWebOs4;

  return {
    PLATFORM,
    inputs: REMOTE_INPUTS_MAP,
    proxyAPIRequests: PROXY_API,
    isFireTV: PLATFORM === PlatformId.FIRE_TV,
    isPanasonic,
    isPlaystation4: PLATFORM === PlatformId.PLAYSTATION_4,
    isPlaystation5: PLATFORM === PlatformId.PLAYSTATION_5,
    isTizen,
    isVidaa: PLATFORM === PlatformId.VIDAA,
    isVizio: PLATFORM === PlatformId.VIZIO,
    isComcast: PLATFORM === PlatformId.COMCAST,
    /** A plain browser only; see `platformBuildFlags.isPlatformWeb` for all that run in one. */
    isWeb: PLATFORM === PlatformId.NONE,
    isWebOs,
    isXbox: PLATFORM === PlatformId.XBOX,
    isWebOs3,
    isWebOs4,
    isWebOs5: isWebOsWith('Chrome/68'),
    isWebOs6: isWebOsWith('Chrome/79'),
    isTizen4,
    isTizen5,
    isTizen5dot5: isTizenWith('69.0.3497.106.1/5.5') || isTizenWith('Tizen 5.5'),
    isTizen6: isTizenWith('76.0.3809.146/6.0'),
    isOldWebOs,
    isOldTizen: isTizen4 || isTizen5,
    isLowPoweredDevice: isPanasonic || isOldWebOs,
  };
}

/**
 * Evaluated once at loading, so the user agent must be available by then.
 */
export const deviceFlags = createDeviceFlags(platformBuildEnv, getUserAgent());

/** What video analytics call the player, by build platform. */
export const PLAYER_NAMES: Record<string, string | undefined> = {
  xbox: 'Xbox App',
  tizen: 'Samsung TV App',
  webos: 'LG TV App',
  hisense: 'Hisense TV App',
  panasonic: 'Panasonic TV App',
  ps4: 'PlayStation 4 App',
  ps5: 'PlayStation 5 App',
  tvos: 'Apple TV App',
  androidtv: 'Android TV App',
  firetv: 'Fire TV App',
  vizio: 'Vizio TV App',
  comcast: 'Comcast TV App',
};
