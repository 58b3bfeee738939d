/** Whether heroes show a video behind their texts at all. */
export const IS_ANIMATED_ACTIVE: boolean = false;
export const PLAYBACK_DELAY = 2000;
export const ANIMATION_LENGTH = 1200;
/** After so long the video goes full screen or gives way to the picture. */
export const PLAYBACK_LIMIT = 60_000;
export const PORTAL_ID = 'video-portal';

export {
  AnimatedHeroEntityType,
  HeroDisplayMode,
  HorizontalAlignment,
  VerticalAlignment,
} from '../../../data/content/enums';
