/** What can lie over the player. Imports nothing: the player and its overlays both read it. */
export const OVERLAY_TYPE = {
  ANNOTATIONS: 'ANNOTATIONS',
  EPG: 'EPG',
  SUBEVENTS: 'SUBEVENTS',
  NONE: 'NONE',
  WATCHLIST: 'WATCHLIST',
  INTERSTITIAL_POPUP: 'INTERSTITIAL_POPUP',
} as const;
export type OVERLAY_TYPE = (typeof OVERLAY_TYPE)[keyof typeof OVERLAY_TYPE];
