import { isContentLive } from '../../data/content/predicates';
import type { Id } from '../../data/content/types';
import type { PlayerHandlers, PlayerItem, VideoPlayerProps } from '../native-player/types';
import { getStart, isCustomStart, type Start } from '../session/resumePosition';
import type { ScreenProps } from './mapState';
import type { OVERLAY_TYPE } from './overlayType';
import type {
  AnimatedValues,
  AnimateMenuOverlay,
  MenuOverlayProps,
  PropertyGroups,
  VideoOverlayProps,
  VideoPlayerGroup,
} from './types';

export type ScreenState = {
  /** The item was asked for and can't be had. */
  isItemMissing?: boolean;
  /** The details, or the choice of where to start, stand over the player. */
  showVideoOverlayOrInterstitial: boolean;
  videoIsLoading: boolean;
  /** The player has loaded the current item. */
  videoLoaded: boolean;
  /** Playback was asked for on this screen. */
  playerLoaded: boolean;
  paused: boolean;
  /** The item has played to its end and its details are shown again. */
  ended: boolean;
  /** How the last start of an item was meant; of any other the route says it. */
  lastStart?: { of: Id; start: Start };
  showInfo: boolean;
  showNextOverlay: boolean;
  /** The next item was started and has not settled yet. */
  inTransitionFromPrevious: boolean;
  showMenuOverlay: boolean;
  isMenuOverlayAnimating: boolean;
  menuOverlayType: OVERLAY_TYPE;
  popupContent: MenuOverlayProps['popupContent'];
  /** When playback was first asked for here. */
  sessionStartedTimestamp: number | null;
  isVideoScreenFocused: boolean;
};

type ScreenHandlers = Pick<
  Required<PlayerHandlers>,
  | 'activateNextOverlay'
  | 'deactivateNextOverlay'
  | 'fetchUpNext'
  | 'onProgressSaved'
  | 'isCurrentlyLive'
  | 'onRelatedVideoPress'
  | 'setAsFavourite'
> &
  Pick<
    VideoOverlayProps,
    'animatedOverlayIn' | 'animatedOverlayOut' | 'createVideoSession' | 'loadVideoPlayer'
  > &
  Pick<VideoPlayerGroup, 'playNewVideo'> & {
    handleOnBuffer: () => void;
    handleOnEnd: () => void;
    handleOnLoad: Required<PlayerHandlers>['onLoad'];
    handleOnPlayPause: (playbackRate: number) => void;
    handleOnReadyForDisplay: () => void;
    animateMenuOverlay: AnimateMenuOverlay;
    toggleMenuOverlayVisibility: (show: boolean) => void;
    playNextVideo: () => void;
  };

/** The screen as far as its layout is concerned. Its handlers never change their identity. */
type Screen = ScreenHandlers & {
  props: ScreenProps;
  state: ScreenState;
  animatedValues: AnimatedValues;
};

/** How what plays was started. */
export function getLastStart({ props, state }: Pick<Screen, 'props' | 'state'>): Start {
  const { data, id, shouldResumeIfPossible } = props;
  const { lastStart } = state;
  const isKnown = lastStart && String(lastStart.of) === String(data.id ?? id);
  return isKnown ? lastStart.start : getStart(isContentLive(data), shouldResumeIfPossible);
}

function getVideoPlayerProps(screen: Screen): VideoPlayerGroup {
  const { props, state } = screen;
  return {
    activateNextOverlay: screen.activateNextOverlay,
    deactivateNextOverlay: screen.deactivateNextOverlay,
    adConfig: props.adConfig,
    animateMenuOverlay: screen.animateMenuOverlay,
    channel: props.channel,
    channelId: props.channelId,
    data: props.data,
    fetchUpNext: screen.fetchUpNext,
    hasAnnotations: false,
    hasEPG: props.hasEPG,
    hasSubEvents: props.hasSubEvents,
    hasVideoBackground: props.hasVideoBackground,
    isCurrentlyLive: screen.isCurrentlyLive,
    isDisplayingEPG: props.isDisplayingEPG,
    isFetchingNextProgrammes: props.isFetchingNextProgrammes,
    isPaused: state.paused,
    isTrailer: props.isTrailer,
    onBuffer: screen.handleOnBuffer,
    onEnd: screen.handleOnEnd,
    onLoad: screen.handleOnLoad,
    onPlayPause: screen.handleOnPlayPause,
    onProgressSaved: screen.onProgressSaved,
    onReadyForDisplay: screen.handleOnReadyForDisplay,
    onRelatedVideoPress: screen.onRelatedVideoPress,
    pastProgramme: props.pastProgramme as VideoPlayerProps['pastProgramme'],
    playlistId: props.playlistId,
    playNewVideo: screen.playNewVideo,
    relatedVideos: props.upNext?.followingVods as PlayerItem[] | undefined,
    reloadVideoSession: props.reloadVideoSession,
    seasonId: props.seasonId,
    seek: isCustomStart(isContentLive(props.data), getLastStart(screen)),
    seriesId: props.seriesId,
    sessionId: props.sessionId,
    setAsFavourite: screen.setAsFavourite,
    showInfo: state.showInfo,
    showMenuOverlay: state.showMenuOverlay,
    showNextOverlay: state.showNextOverlay,
    showVideoOverlay: state.showVideoOverlayOrInterstitial,
    userPreferences: props.userPreferences,
    watchContextDetails: props.watchContextDetails,
  };
}

function getVideoOverlayProps(screen: Screen): VideoOverlayProps {
  const { props, state } = screen;
  return {
    animatedOverlayIn: screen.animatedOverlayIn,
    animatedOverlayOut: screen.animatedOverlayOut,
    animatedValues: screen.animatedValues,
    createVideoSession: screen.createVideoSession,
    data: props.data ?? null,
    favourite: props.favourite,
    loadVideoPlayer: screen.loadVideoPlayer,
    setAsFavourite: screen.setAsFavourite,
    showMenuOverlay: state.showMenuOverlay,
    showVideoOverlay: state.showVideoOverlayOrInterstitial,
    videoEnded: state.ended,
    videoIsLoading: state.videoIsLoading,
    videoLoaded: state.videoLoaded,
    videoPaused: state.paused,
  };
}

function getMenuOverlayProps(screen: Screen): MenuOverlayProps {
  const { state } = screen;
  return {
    animateMenuOverlay: screen.animateMenuOverlay,
    forceOpen: true,
    isMenuOverlayAnimating: state.isMenuOverlayAnimating,
    isVideoPaused: state.paused,
    menuOverlayType: state.menuOverlayType,
    popupContent: state.popupContent,
    showMenuOverlay: state.showMenuOverlay,
    showNextOverlay: state.showNextOverlay,
    showVideoOverlay: state.showVideoOverlayOrInterstitial,
    toggleMenuOverlayVisibility: screen.toggleMenuOverlayVisibility,
    videoLoaded: state.videoLoaded,
  };
}

export function getPropertyGroups(screen: Screen): PropertyGroups {
  const { hasEPG, epgId, subEvents, hasSubEvents, upNext } = screen.props;
  const { hasVideoBackground, isDisplayingEPG } = screen.props;
  return {
    videoPlayerProps: getVideoPlayerProps(screen),
    videoOverlayProps: getVideoOverlayProps(screen),
    nextOverlayProps: { data: upNext?.followingVods[0] ?? null, onPress: screen.playNextVideo },
    epgOverlayContainerProps: { hasEPG, epgId },
    subEventOverlayContainerProps: { subEvents, hasSubEvents },
    menuOverlayProps: getMenuOverlayProps(screen),
    videoBackgroundProps: { hasVideoBackground, isDisplayingEPG },
  };
}
