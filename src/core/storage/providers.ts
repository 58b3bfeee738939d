import { deviceStore, pageStore, type TextStore } from '../../device/storage';
import { getDecodedToken, getTokens } from './tokens';
import type { StorageProvider, TextStorage } from './types';

const withTokens = (storage: TextStorage): StorageProvider => ({
  ...storage,
  getTokens: () => getTokens(storage),
  getDecodedToken: () => getDecodedToken(storage),
});

/** What a full or closed store refuses is remembered while the app runs, which goes on without it. */
function overStore(store: TextStore, prefix = ''): StorageProvider {
  const refused = new Map<string, string | null>();
  const change = async (key: string, value: string | null) => {
    try {
      await (value === null ? store.removeItem(prefix + key) : store.setItem(prefix + key, value));
      refused.delete(key);
    } catch (error) {
      console.warn('The device does not store', key, error);
      refused.set(key, value);
    }
  };
  return withTokens({
    get: async (key) =>
      refused.has(key) ? refused.get(key) : store.getItem(prefix + key).catch(() => null),
    set: change,
    remove: (key) => change(key, null),
  });
}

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
