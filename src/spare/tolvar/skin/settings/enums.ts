/** The colours of captions; "%" stands for the opacity. */
export const Colors = {
  BLACK: 'rgba(0, 0, 0, %)',
  BLUE: 'rgba(0, 0, 255, %)',
  CYAN: 'rgba(0, 255, 255, %)',
  GREEN: 'rgba(0, 128, 0, %)',
  MAGENTA: 'rgba(255, 0, 255, %)',
  RED: 'rgba(255, 0, 0, %)',
  YELLOW: 'rgba(255, 255, 0, %)',
  WHITE: 'rgba(255, 255, 255, %)',
} as const;
export type ColorName = keyof typeof Colors;

export const MenuOption = {
  PLAYBACK_SPEED: 'PLAYBACK_SPEED',
  TEXT_TRACKS: 'TEXT_TRACKS',
  QUALITY: 'QUALITY',
  AUDIO_TRACKS: 'AUDIO_TRACKS',
} as const;
export type MenuOption = keyof typeof MenuOption;

/** Each has a page on which the viewer sets one side of how captions look. */
export const TextTrackOption = {
  BACKGROUND_COLOR: 'BACKGROUND_COLOR',
  BACKGROUND_OPACITY: 'BACKGROUND_OPACITY',
  CHARACTER_EDGE_STYLE: 'CHARACTER_EDGE_STYLE',
  FONT_COLOR: 'FONT_COLOR',
  FONT_FAMILY: 'FONT_FAMILY',
  FONT_SIZE: 'FONT_SIZE',
  FONT_OPACITY: 'FONT_OPACITY',
  WINDOW_COLOR: 'WINDOW_COLOR',
  WINDOW_OPACITY: 'WINDOW_OPACITY',
} as const;
export type TextTrackOption = keyof typeof TextTrackOption;

export const SubMenuOption = { SHOW_TEXT_TRACK_OPTIONS: 'SHOW_TEXT_TRACK_OPTIONS' } as const;

/** What of a sub-menu is shown, for as long as it isn't its first list. */
export type SubMenuItem = TextTrackOption | keyof typeof SubMenuOption;
