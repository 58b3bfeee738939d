/*
 * Picks the store for the platform once, when the module first loads: the device's persistent
 * store on iOS and Android, the browser's local storage on the web, and a store in memory
 * elsewhere.
 */
import { Platform } from 'react-native';
import { builtInRealmSettings } from '../realm/builtInSettings';
import {
  createAsyncStorageProvider,
  createLocalStorageProvider,
  createMemoryStorageProvider,
} from './providers';
import type { StorageProvider } from './types';

function createProvider(): StorageProvider {
  switch (Platform.OS) {
    case 'ios':
    case 'android':
      return createAsyncStorageProvider();
    case 'web':
      // The realm in the prefix keeps the entries of two realms on one host apart.
      return createLocalStorageProvider(`nuvra-tv_${builtInRealmSettings.realm}`);
    default:
      // Entries kept here end with the process.
      return createMemoryStorageProvider();
  }
}

/** Where everything stands that must outlive the app. */
export const $storage = createProvider();
