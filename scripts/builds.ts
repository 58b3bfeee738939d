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

const web: BuildRecord = {
  ...common,
  PLATFORM: 'none',
  BRAND: 'browser',
  REMOTE_INPUTS_MAP: { UP: 38, DOWN: 40, LEFT: 37, RIGHT: 39, ENTER: 13, BACK: 27, ESCAPE: 27 },
};

export const BUILDS: Record<BuildTarget, { base: string; record: BuildRecord }> = {
  androidtv: {
    base: '/',
    record: { ...common, PLATFORM: 'androidtv', BRAND: 'android', REMOTE_INPUTS_MAP: {} },
  },
  web: { base: '/web/', record: web },
  older: { base: '/older/', record: web },
};
