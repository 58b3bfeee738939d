/*
 * Settles at load which platform the app sees: a fixed Android television on the two television
 * builds, the web library's own object on any other.
 */
import { Platform as WebPlatform } from 'react-native-web';

/** Whether this build plays a television, with focus and a remote of its own. */
export const isTelevision =
  __BUILD_RECORD__.PLATFORM === 'androidtv' || __BUILD_RECORD__.PLATFORM === 'firetv';

const ANDROID_API_LEVEL = 34;

const television = {
  OS: 'android',
  Version: ANDROID_API_LEVEL,
  isTV: true,
  isTVOS: false,
  isTesting: false,
  constants: {
    ...WebPlatform.constants,
    Version: ANDROID_API_LEVEL,
    Release: '14',
    uiMode: 'tv',
  },
  // The presence of a key decides, not its value: `{ android: undefined, default: 1 }` gives
  // undefined, not 1.
  select<Value>(specifics: { android?: Value; native?: Value; default?: Value }) {
    if ('android' in specifics) return specifics.android;
    return 'native' in specifics ? specifics.native : specifics.default;
  },
};

export const Platform = isTelevision ? television : WebPlatform;
