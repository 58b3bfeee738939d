/*
 * Sorts the screen's props, state and handlers into one group of props for each part of the
 * layout. The entry point is getPropertyGroups, which leaves the player, the video overlay and the
 * menu to builders of their own and puts the small groups together itself. It only reads the
 * screen and keeps nothing, so each call returns new objects, and whoever wants to skip a render
 * has to compare the fields and not the group.
 */
import { isContentLive } from '../../data/content/predicates';
import type { PlayerHandlers, PlayerItem, VideoPlayerProps } from '../native-player/types';
import { getLeftAt, getStart, isCustomStart, type Start } from '../session/resumePosition';
import type { ScreenProps } from './mapState';
import type { ScreenState } from './screenState';
import type {
  AnimatedValues,
  AnimateMenuOverlay,
  MenuOverlayProps,
  PropertyGroups,
  VideoOverlayProps,
  VideoPlayerGroup,
} from './types';

/**
 * Required makes handlers that are optional for the player compulsory for the screen. Those that
 * begin with handleOn reach the player under shorter names, such as handleOnEnd as onEnd.
 */
type ScreenHandlers = Pick<
  Required<PlayerHandlers>,
  | 'activateNextOverlay'
  | 'deactivateNextOverlay'
  | 'fetchUpNext'
  | 'onPlaceLeft'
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
  player: VideoPlayerProps['playerRef'];
};

/** How what plays was started. */
export function getLastStart({ props, state }: Pick<Screen, 'props' | 'state'>): Start {
  const { data, id, shouldResumeIfPossible } = props;
  const { lastStart } = state;
  // Ids are compared as text, so 12 and '12' are the same item. While the data has no id yet, as
  // with the empty item used before a session, the route's id stands in.
  const isKnown = lastStart && String(lastStart.of) === String(data.id ?? id);
  // A remembered start holds only for its own item. With { of: 12, start: 'beginning' } and item
  // 12 the answer is 'beginning'; once item 13 plays, the start is worked out again from whether
  // it is live and from the route's wish to resume.
  return isKnown ? lastStart.start : getStart(isContentLive(data), shouldResumeIfPossible);
}

/**
 * Joins the player's facts from three sources: props from store and route, the screen's state, and
 * its stable handlers. Overlay flags go along so that the player knows what covers it.
 */
function getVideoPlayerProps(screen: Screen): VideoPlayerGroup {
  const { props, state } = screen;
  // Two fields depend on the item as well as on the state: leftAt is worked out from the last
  // place together with the data, and seek from the last start. Both must see the same data, or a
  // new item could begin with the position or start of the one before.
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
    leftAt: getLeftAt(state.lastPlace, props.data),
    onBuffer: screen.handleOnBuffer,
    onEnd: screen.handleOnEnd,
    onLoad: screen.handleOnLoad,
    onPlaceLeft: screen.onPlaceLeft,
    onPlayPause: screen.handleOnPlayPause,
    onProgressSaved: screen.onProgressSaved,
    onReadyForDisplay: screen.handleOnReadyForDisplay,
    onRelatedVideoPress: screen.onRelatedVideoPress,
    pastProgramme: props.pastProgramme as VideoPlayerProps['pastProgramme'],
    playlistId: props.playlistId,
    playNewVideo: screen.playNewVideo,
    playerRef: screen.player,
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

/**
 * Pause, details and menu flags are read from the same state as the player's, so overlay and
 * player agree within one render.
 */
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

/**
 * The menu's kind outlives its closing, so showMenuOverlay and not menuOverlayType tells whether
 * it is open. Its popup content, by contrast, is null after a close.
 */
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
  // The next overlay offers the first entry of the list that the player gets whole as
  // relatedVideos: with items 5 and 6 following, it shows 5. An empty list, or no upNext at all,
  // gives null.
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
