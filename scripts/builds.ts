import type { PlatformId } from '../src/core/platform/buildEnv.ts';

/** The build-time environment record, fixed when the app is built. */
export type BuildRecord = {
  PLATFORM: string;
  BRAND: string;
  MODEL: string;
  ENVIRONMENT: string;
  REALM: string;
  PROXY_API: boolean;
  PORT: number;
  REMOTE_INPUTS_MAP: Record<string, number>;
};

/** `older` is `web` for televisions with an older browser. */
export type BuildTarget = 'androidtv' | 'web' | 'older';

const common = {
  MODEL: 'unknown',
  ENVIRONMENT: 'production',
  REALM: 'zop.parvel',
  PROXY_API: true,
  PORT: 19006,
};

/** The remote's keys as a browser's keyboard has them: arrows and Enter are the same on all. */
const KEYBOARD = { UP: 38, DOWN: 40, LEFT: 37, RIGHT: 39, ENTER: 13, BACK: 27, ESCAPE: 27 };

type Make = (typeof PlatformId)[keyof typeof PlatformId];
type Television = { brand: string; keys?: Record<string, number> };

/**
 * Whose televisions and consoles the web build is made for, and the keys of their remotes that are
 * not a keyboard's. Where none are named they are not known yet, and stay as in a browser.
 */
const TELEVISIONS: Record<Exclude<Make, 'firetv'>, Television> = {
  none: { brand: 'browser' },
  tizen: { brand: 'samsung', keys: { BACK: 10009, MEDIA_PLAY_PAUSE: 10252 } },
  webos: { brand: 'lg', keys: { BACK: 461 } },
  comcast: { brand: 'comcast' },
  hisense: { brand: 'hisense' },
  panasonic: { brand: 'panasonic' },
  ps4: { brand: 'sony' },
  ps5: { brand: 'sony' },
  vizio: { brand: 'vizio' },
  xbox: { brand: 'microsoft' },
};

/** The records of the web build, by the id of the platform. */
export const WEB_RECORDS: Record<string, BuildRecord | undefined> = Object.fromEntries(
  Object.entries<Television>(TELEVISIONS).map(([id, { brand, keys }]) => [
    id,
    { ...common, PLATFORM: id, BRAND: brand, REMOTE_INPUTS_MAP: { ...KEYBOARD, ...keys } },
  ]),
);

/** Where each build is served. */
export const BASES: Record<BuildTarget, string> = {
  androidtv: '/',
  web: '/web/',
  older: '/older/',
};

/**
 * The record of a build. The web builds are made for a plain browser unless `television` is named;
 * a Fire TV runs the Android one.
 */
export function getBuildRecord(target: BuildTarget, television = 'none'): BuildRecord {
  const isFireTV = television === 'firetv';
  const record = WEB_RECORDS[isFireTV ? 'none' : television];
  if (!record) {
    const known = [...Object.keys(WEB_RECORDS), 'firetv'].join(', ');
    throw new Error(`There is no build for "${television}": choose one of ${known}.`);
  }
  if (target !== 'androidtv') return record;
  const device = isFireTV
    ? { PLATFORM: 'firetv', BRAND: 'amazon' }
    : { PLATFORM: 'androidtv', BRAND: 'android' };
  return { ...common, ...device, REMOTE_INPUTS_MAP: {} };
}
