import { isContentLive } from '../../../data/content/predicates';
import type { VideoContext } from '../VideoContextWeb';
import type { HeldState, WrapperProps } from './types';

type Actions = 'setTimelineSelection' | 'setShowPopupUi' | 'togglePlayPause';

/** Not before there is a picture: until then they would lie over the item's own. */
export const areControlsShown = (props: WrapperProps, { hasLoaded }: HeldState) =>
  hasLoaded && props.forceShowVideoControls;

/** What the overlays read of the page and the player. */
export const getVideoContext = (
  props: WrapperProps,
  state: HeldState,
): Omit<VideoContext, Actions> => ({
  targetTime: Math.round(state.currentTime),
  intendsToSeek: state.playerTryingToSetTime,
  isLongPressSeeking: state.isLongPressSeeking,
  searchSpeed: state.searchSpeed,
  searchGoingForward: state.searchGoingForward,
  epgState: state.epgState,
  showPopupUi: state.showPopupUi,
  showOverlay: areControlsShown(props, state),
  video: props.video,
  tracks: props.tracks,
  isPlaylist: props.isPlaylist,
  isTrailer: Boolean(props.isTrailer),
  followingVods: props.followingVods,
  skipMarkers: props.skipMarkers,
  loadNextVideo: props.loadNextVideo,
  loadPreviousVideo: props.loadPreviousVideo,
  getFollowingVods: props.getFollowingVods,
  playNewVideo: props.playNewVideo,
});

/** Shown until the stream has a picture: that of the programme, if there is one. */
export function getLoadingPicture({ video, pastProgramme }: WrapperProps): string | undefined {
  const programme = isContentLive(video) ? video.programmingInfo?.currentProgramme : undefined;
  return (pastProgramme ?? programme)?.thumbnailUrl || video.thumbnailUrl;
}
