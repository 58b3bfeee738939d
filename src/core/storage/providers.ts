import { deviceStore, pageStore, type TextStore } from '../../device/storage';
import { getDecodedToken, getTokens } from './tokens';
import type { StorageProvider, TextStorage } from './types';

const withTokens = (storage: TextStorage): StorageProvider => ({
  ...storage,
  getTokens: () => getTokens(storage),
  getDecodedToken: () => getDecodedToken(storage),
});

const overStore = (store: TextStore, prefix = ''): StorageProvider =>
  withTokens({
    get: (key) => store.getItem(prefix + key),
    set: (key, value) => store.setItem(prefix + key, value),
    remove: (key) => store.removeItem(prefix + key),
  });

/** The device's persistent store. */
export const createAsyncStorageProvider = () => overStore(deviceStore);

/** The browser's local storage, where other pages of this host keep their entries too. */
export const createLocalStorageProvider = (prefix: string) => overStore(pageStore, `${prefix}_`);

/** Lives as long as the process. */
export function createMemoryStorageProvider(entries: Record<string, string> = {}): StorageProvider {
  const values = new Map(Object.entries(entries));
  return withTokens({
    get: async (key) => values.get(key),
    set: async (key, value) => {
      values.set(key, value);
    },
    remove: async (key) => {
      values.delete(key);
    },
  });
}
