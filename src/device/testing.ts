/**
 * What a test may steer and read back stands under `window.__device`, one record a facility.
 * A test that must act before the app loads sets `window.__devicePreset` first.
 */
type TestSeams = {
  __device?: Record<string, object>;
  __devicePreset?: Record<string, object | undefined>;
};

const page = globalThis as TestSeams;

export function registerTestControl(name: string, api: object) {
  page.__device ??= {};
  page.__device[name] = api;
}

/** What a test wants a facility to start with. */
export function testPreset<T extends object>(name: string): Partial<T> {
  return (page.__devicePreset?.[name] ?? {}) as Partial<T>;
}
