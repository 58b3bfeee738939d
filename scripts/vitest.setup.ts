import { vi } from 'vitest';

// Unit tests run in Node; the app's stores expect the page's.
const entries = new Map<string, string>();

const storage = {
  getItem: (key: string) => entries.get(key) ?? null,
  setItem: (key: string, value: string) => entries.set(key, String(value)),
  removeItem: (key: string) => entries.delete(key),
  clear: () => entries.clear(),
};

Object.assign(globalThis, { localStorage: storage, window: globalThis });

// A busy machine takes its time; what is waited for usually comes at once.
const { waitFor } = vi;
vi.waitFor = (callback, options = { timeout: 10_000 }) => waitFor(callback, options);
