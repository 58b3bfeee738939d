/** Names, modes and error codes of the overlays. Imports nothing. */

/** One overlay at most lies above all screens; it is named by one of these routes. */
export const Overlays = {
  Annotations: 'overlay/annotations',
  CaptionSettings: 'overlay/captionSettings',
  Epg: 'overlay/epg',
  Error: 'overlay/errorMsg',
  ForgotPin: 'overlay/forgotPin',
  GenericOverlay: 'overlay/genericOverlay',
  LanguageOptions: 'overlay/languageOptions',
  LanguageToggle: 'overlay/languageToggle',
  /** Nothing opens this one: the screen saver has a layer of its own. */
  ScreenSaver: 'overlay/screenSaver',
  PinOverlay: 'overlay/pinOverlay',
  SubEvents: 'overlay/subEvents',
  VideoDescription: 'overlay/videoDescription',
  Watchlist: 'overlay/watchlist',
} as const;
export type OverlayRoute = (typeof Overlays)[keyof typeof Overlays];

/** What the PIN pad is asked for. */
export enum PinOverlayMode {
  PARENTAL_CONTROL = 0,
  PROFILE_LOCK = 1,
  PROFILE_LOCK_TOGGLE = 2,
  PROFILE_LOCK_EDIT = 3,
}

export enum ERROR_CODES {
  ERROR = 0,
  OFFLINE = 1,
  NO_OAUTH_CODE_FOUND = 2,
  PROVIDER_NOT_VALID = 3,
  VIDEO_ERROR = 4,
  VIDEO_FORBIDDEN = 5,
  CONFLICT = 6,
  GEO_CONFLICT = 7,
}
