/*
 * Builds the settings a tenant sees in three layers: the built-in ones, the tenant's overlay, and
 * changes made while running. All are joined by the same recursive merge, in which the later layer
 * wins. The result is made anew for each call and for the origin given, so no caller can alter the
 * layers through it.
 */
import { createBuiltInRealmSettings } from '../src/core/realm/builtInSettings.ts';
import type { RealmSettings } from '../src/core/realm/types.ts';

type Settings = Record<string, unknown>;

/** Any part of the settings, at any depth. */
type Overlay<T> = {
  /**
   * Lists are taken whole, not in part, which matches how overlay treats them: a tenant that
   * changes one has to give all of it.
   */
  [Name in keyof T]?: T[Name] extends readonly unknown[] | undefined ? T[Name] : Overlay<T[Name]>;
};

/**
 * Tenants take this in with a plain spread, which is shallow: one that also had a settings key of
 * its own would replace this one, not merge with it.
 */
const OWN_DETAILS: Overlay<RealmSettings> = { settings: { INTERSTITIAL_VIDEO_PAGE: 'DISABLED' } };

const profiles: Overlay<RealmSettings> = {
  profileConfiguration: {
    status: 'ALL',
    flow: 'DEFAULT_PROFILE',
    maxAvailable: 4,
    defaultAvatar: '/images/original/avatar/p-1.jpg',
    avatars: ['p-1', 'p-2', 'p-3', 'p-4', 'p-5', 'p-6'].map(
      (id) => `/images/original/avatar/${id}.jpg`,
    ),
  },
};

/** What each tenant changes of the built-in settings. */
const overlays: Record<string, Overlay<RealmSettings>> = {
  'built-in': {},
  classic: { ...OWN_DETAILS, watchlistsEnabled: false },
  'catch-up': {
    ...OWN_DETAILS,
    watchlistsEnabled: false,
    hasDvr: true,
    epgDvrHoursLive: 6,
    epgPlaybackContentStatus: 'ENABLED',
    currentProgramPlaybackStatus: 'RESTART',
  },
  closed: {
    ...profiles,
    fullGuestAccess: 'DISALLOWED',
    allowGuestSchedule: true,
    watchlistsEnabled: true,
    parentalControlStatus: 'ENABLED',
  },
  open: {
    ...OWN_DETAILS,
    watchlistsEnabled: false,
    parentalControlStatus: 'ENABLED',
    partitionSettings: { status: 'PARTITIONED' },
    optionalPartitionsStatus: 'ENABLED',
  },
  languages: {
    ...OWN_DETAILS,
    realmLanguages: [
      { language: 'en', region: 'US' },
      { language: 'fr', region: 'FR' },
      { language: 'de', region: 'DE' },
      { language: 'ar', region: 'AE' },
      { language: 'zh', region: 'CN' },
    ],
    // Those of the streams.
    audioLanguages: ['en-US', 'fr-FR'],
    subtitleLanguages: ['en-US', 'fr-FR', 'ar-AE'],
  },
  football: { ...OWN_DETAILS, watchlistsEnabled: false, realm: 'zop.kelvortv' },
  'composed-search': { contentSearchEngine: 'QUORIN' },
};

/**
 * Null and arrays are objects to typeof as well, so both are ruled out; otherwise lists would be
 * merged index by index.
 */
const isRecord = (value: unknown): value is Settings =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Records merge; all else, lists included, takes the place of what was there. */
export function overlay(settings: Settings, changes: Settings): Settings {
  // Works on a copy, so neither argument changes. That matters because the overlays are shared by
  // all calls.
  const merged = { ...settings };
  for (const [key, value] of Object.entries(changes)) {
    const before = merged[key];
    // For example { a: { x: 1, y: 2 }, b: [1, 2] } with { a: { y: 3 }, b: [9] } gives { a: { x: 1,
    // y: 3 }, b: [9] }.
    merged[key] = isRecord(before) && isRecord(value) ? overlay(before, value) : value;
  }
  return merged;
}

/**
 * Looks at own keys only, so an inherited name such as toString is no tenant.
 */
export const isTenant = (name: string) => Object.hasOwn(overlays, name);

/** The tenant that shows the app at its best. */
export const DEFAULT_TENANT = 'built-in';

export function createSettings(tenant: string, changes: Settings, origin: string): Settings {
  const builtIn = createBuiltInRealmSettings(origin) as unknown as Settings;
  // An unknown tenant adds nothing to the built-in settings. The opening quote in the pattern
  // below limits it to texts that begin with /images/, so addresses that already have a host stay
  // as they are.
  const settings = overlay(overlay(builtIn, overlays[tenant] ?? {}), changes);
  // Tenants write addresses of this service without its host.
  return JSON.parse(JSON.stringify(settings).replaceAll('"/images/', `"${origin}/images/`));
}
