/** Values of the service's answers that no screen asks for yet. */

export const CardTypes = {
  DATA_FEED: 'DATA_FEED',
  VOD_PLAYLIST: 'VOD_PLAYLIST',
  PLAYLIST: 'PLAYLIST',
  SECTION_LINK: 'SECTION_LINK',
} as const;
/**
 * The key BG_COLOR and its value differ, so compare with the constant and not with the key's name.
 */
export const CardBackground = { THUMBNAIL: 'THUMBNAIL', BG_COLOR: 'REALM_COLOUR' } as const;
export const ContentDescriptionStatus = { SHOW: 'SHOW', HIDE: 'HIDE' } as const;
/**
 * NONE is a text like the others and therefore truthy; a plain check for presence doesn't rule it
 * out.
 */
export const FocusStyle = { EXPAND: 'EXPAND', NONE: 'NONE' } as const;
export const AnimationType = { NONE: 'NONE', PARALLAX: 'PARALLAX' } as const;

export const PluginSubType = { SIDEBAR: 'sidebar', OVERLAY: 'overlay', PAGE: 'page' } as const;
export const PluginDisplayMode = {
  ALL: 'all',
  LANDSCAPE: 'landscape',
  PORTRAIT: 'portrait',
} as const;
/**
 * Values are in camel case, so lower-casing a key doesn't give them: TOP_LEFT is "topLeft". NONE
 * is "none" here, unlike the upper-case "NONE" of FocusStyle and AnimationType.
 */
export const PopupPosition = {
  NONE: 'none',
  TOP_LEFT: 'topLeft',
  TOP_RIGHT: 'topRight',
  TOP_MIDDLE: 'topMiddle',
  CENTRE_LEFT: 'centreLeft',
  CENTRE_MIDDLE: 'centreMiddle',
  CENTRE_RIGHT: 'centreRight',
  BOTTOM_LEFT: 'bottomLeft',
  BOTTOM_MIDDLE: 'bottomMiddle',
  BOTTOM_RIGHT: 'bottomRight',
} as const;

export const SubEventDetailsType = { PARTICIPANTS: 'PARTICIPANTS', MMA: 'MMA' } as const;
export const ContentOrderDirection = { FORWARD: 'FORWARD', BACKWARD: 'BACKWARD' } as const;
export const ContentCategoryTypes = { FAVOURITE: 'FAVOURITE', CURATED: 'CURATED' } as const;
export const PreselectionOption = { NONE: 'NONE', PRESELECTED: 'PRESELECTED' } as const;
export const WatchStatus = {
  NOT_AVAILABLE: 'NOT_AVAILABLE',
  IN_PROGRESS: 'IN_PROGRESS',
  FULLY_WATCHED: 'FULLY_WATCHED',
} as const;
/**
 * Keys carry a suffix that the values lack: a look-up by the value "LIVE" finds nothing, as its
 * key is LIVE_PLAYBACK_TYPE.
 */
export const VodPlaybackType = {
  ON_DEMAND_PLAYBACK_TYPE: 'ON_DEMAND',
  LIVE_PLAYBACK_TYPE: 'LIVE',
} as const;
