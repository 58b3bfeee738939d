import type { RealmSettings } from '../../core/realm/types';

/** Where apps are looked up; each ends where the app's id belongs. */
const STORES = {
  ios: 'https://apps.apple.com/app/id',
  android: 'https://play.google.com/store/apps/details?id=',
};

type StoreEntry = { appId?: string; displayName?: string; link: string };

/** The app in the store of each system; a television's own entry comes before a telephone's. */
export function getStoreTable({ appSettings = {} }: RealmSettings): Record<string, StoreEntry> {
  const { TVOS, IOS, ANDROID_TV, ANDROID } = appSettings;
  return {
    ios: {
      appId: TVOS?.appleId ?? IOS?.appleId,
      displayName: TVOS?.displayName ?? IOS?.displayName,
      link: STORES.ios,
    },
    android: {
      appId: ANDROID_TV?.id ?? ANDROID?.id,
      displayName: ANDROID_TV?.displayName ?? ANDROID?.displayName,
      link: STORES.android,
    },
  };
}
