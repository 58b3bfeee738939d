import type { Animated } from 'react-native';
import type { ContentItem, Id } from '../../data/content/types';
import type { SessionVideo } from '../../data/playback/video/types';
import type { VideoPlayerProps } from '../native-player/types';
import type { Start } from '../session/resumePosition';
import type { OVERLAY_TYPE } from './overlayType';

/** What the player's screen hands to the parts of its layout, one group each. */

export type LoadVideoPlayerOptions = {
  /** How it is meant; left out, as the route says. */
  start?: Start;
  /** Called once the player is loading. */
  callback?: () => void;
  /** Plays this item in place of the route's. */
  nextVideo?: { id: Id; type: string };
  /** Begin again after the end. */
  reloadVideo?: boolean;
};

export type AnimatedValues = {
  background: Animated.Value;
  buttons: Animated.Value;
  texts: Animated.Value;
};

/** For the details before, after and over a paused video. */
export type VideoOverlayProps = {
  animatedValues: AnimatedValues;
  animatedOverlayIn: (values?: Animated.Value[]) => void;
  animatedOverlayOut: (values?: Animated.Value[]) => void;
  data: SessionVideo | null;
  favourite: boolean;
  loadVideoPlayer: (options: LoadVideoPlayerOptions) => void;
  createVideoSession: () => void;
  setAsFavourite: () => void;
  showMenuOverlay: boolean;
  showVideoOverlay: boolean;
  videoEnded: boolean;
  videoIsLoading: boolean;
  videoLoaded: boolean;
  videoPaused: boolean;
};

/** Opens with true, closes with false; without a type the last one stays. */
export type AnimateMenuOverlay = (
  isMenuOverlayAnimating?: boolean,
  menuOverlayType?: OVERLAY_TYPE,
  popupContent?: ContentItem | null,
) => void;

/** For the menus beside the player and the live start popup. */
export type MenuOverlayProps = {
  animateMenuOverlay: AnimateMenuOverlay;
  toggleMenuOverlayVisibility: (show: boolean) => void;
  isMenuOverlayAnimating: boolean;
  menuOverlayType: OVERLAY_TYPE;
  showMenuOverlay: boolean;
  showNextOverlay: boolean;
  showVideoOverlay: boolean;
  videoLoaded: boolean;
  isVideoPaused: boolean;
  popupContent: ContentItem | null;
  forceOpen: true;
};

/** For the offer of the next item. */
export type NextOverlayProps = { data: ContentItem | null; onPress: () => void };

type EPGOverlayContainerProps = { hasEPG: boolean; epgId: string };
export type SubEventOverlayContainerProps = {
  subEvents: NonNullable<ContentItem['subEvents']>;
  hasSubEvents: boolean;
};
type VideoBackgroundProps = { hasVideoBackground?: boolean; isDisplayingEPG?: boolean };

export type VideoPlayerGroup = VideoPlayerProps & {
  showInfo: boolean;
  showVideoOverlay: boolean;
  /** Starts the popup's item, from its beginning or at the live edge. */
  playNewVideo: (isFromStart: boolean) => void;
};

export type PropertyGroups = {
  videoPlayerProps: VideoPlayerGroup;
  videoOverlayProps: VideoOverlayProps;
  nextOverlayProps: NextOverlayProps;
  epgOverlayContainerProps: EPGOverlayContainerProps;
  subEventOverlayContainerProps: SubEventOverlayContainerProps;
  menuOverlayProps: MenuOverlayProps;
  videoBackgroundProps: VideoBackgroundProps;
};
