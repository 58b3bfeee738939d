import AsyncStorage from '@react-native-async-storage/async-storage';

/** A persistent store of texts; an absent key gives null. */
export type TextStore = {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
  removeItem: (key: string) => Promise<void>;
};

/** The device's own store. */
export const deviceStore: TextStore = AsyncStorage;

/** The browser's store, for builds that run in one. */
export const pageStore: TextStore = {
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async (key) => localStorage.removeItem(key),
};
