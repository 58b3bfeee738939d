/** Whether heroes show a video behind their texts at all. */
export const IS_ANIMATED_ACTIVE: boolean = false;
export const PLAYBACK_DELAY = 2000;
export const ANIMATION_LENGTH = 1200;
/** After so long the video goes full screen or gives way to the picture. */
export const PLAYBACK_LIMIT = 60_000;
export const PORTAL_ID = 'video-portal';

export const HeroDisplayMode = { ENABLED: 'ENABLED', DISABLED: 'DISABLED' } as const;
export type HeroDisplayMode = (typeof HeroDisplayMode)[keyof typeof HeroDisplayMode];

export const HorizontalAlignment = { LEFT: 'LEFT', CENTER: 'CENTER', RIGHT: 'RIGHT' } as const;
export type HorizontalAlignment = (typeof HorizontalAlignment)[keyof typeof HorizontalAlignment];

export const VerticalAlignment = { TOP: 'TOP', MIDDLE: 'MIDDLE', BOTTOM: 'BOTTOM' } as const;
export type VerticalAlignment = (typeof VerticalAlignment)[keyof typeof VerticalAlignment];

export const AnimatedHeroEntityType = { VOD: 'VOD', LIVE: 'LIVE' } as const;
export type AnimatedHeroEntityType =
  (typeof AnimatedHeroEntityType)[keyof typeof AnimatedHeroEntityType];
