/*
 * Turns the platform name of the build into yes-or-no flags, fixed when the module loads; they
 * tell what was built, not what the device answers.
 */
import { platformBuildEnv } from './buildEnv';

export function createBuildFlags(platform: string) {
  const isPlatformAndroidtv = platform === 'androidtv';
  const isPlatformFiretv = platform === 'firetv';
  const isPlatformTvos = platform === 'tvos';
  // Web is whatever is left over, so "none", "tizen" and a name unknown here all count as web.
  const isPlatformWeb = !isPlatformAndroidtv && !isPlatformFiretv && !isPlatformTvos;
  return {
    isPlatformAndroid: isPlatformAndroidtv || isPlatformFiretv,
    isPlatformAndroidtv,
    isPlatformFiretv,
    isPlatformTvos,
    /** Every build that runs in a browser, a television's or a plain one. */
    isPlatformWeb,
    isPlatformWebtv: isPlatformWeb,
    isPlatformTizen: platform === 'tizen',
    isPlatformWebos: platform === 'webos',
    isPlatformXbox: platform === 'xbox',
  };
}

export const platformBuildFlags = createBuildFlags(platformBuildEnv.PLATFORM);
