/*
 * Defines the props of the web player page by joining three sources: what its owner passes in,
 * what is read from the store, and the actions it can dispatch. The last two are derived from the
 * values below, so a change there changes PageProps too.
 */
import { APP_STATES } from '../../../core/platform/appStates';
import { CurrentRouteActions } from '../../../data/app/currentRoute';
import { ContentActions } from '../../../data/content/actions';
import { getContent } from '../../../data/content/lookup';
import type { Id } from '../../../data/content/types';
import { OverlayActions } from '../../../data/overlay/overlayReducer';
import { getStoredType } from '../../../data/playback/video/selectors';
import { VideoPlayerStatusActions } from '../../../data/playback/videoPlayerStatus';
import { AccountSelectors } from '../../../data/user/account/selectors';
import type { VideoPlayerRouteParams } from '../../../navigation/playbackFlow';
import type { PastProgramme } from '../../../playback/native-player/types';
import type { RootState } from '../../../store/rootReducers';
import type { AnimatedHeroData } from '../../../tolvar/screen/types';

/** What the route or the hero that mounts the page gives. */
type OwnProps = Omit<VideoPlayerRouteParams, 'pastProgramme'> & {
  id: Id;
  type: string;
  /**
   * Left out of the route's parameters above and declared again with the player's type. Its
   * presence makes the page open straight for the picture.
   */
  pastProgramme?: PastProgramme;
  playlistTitle?: string;
  /**
   * Counts as false when missing, and is reset once an item has loaded without a problem.
   */
  ignorePreviewScreen?: boolean;
  /** No other screen lies over this one. */
  isInFront: boolean;
  /**
   * Without a route the page state keeps no watch context at all.
   */
  route?: { key: string; params?: object };
  animatedHeroData?: AnimatedHeroData;
  /** The page plays as the picture of a hero. */
  isAnimatedHero?: boolean;
  showControlsOverlay?: boolean;
  /** In place of what the page does at the end. */
  onVideoEnded?: () => void;
};

/**
 * The app counts as active only if it is in the foreground and this page is in front.
 */
export const mapState = (state: RootState, { id, type, isInFront }: OwnProps) => ({
  eventDetails: getContent(state, id, getStoredType(type)),
  isAppConnected: state.appLifecycle.networkStatus === 'connected',
  isAppActive: isInFront && state.appLocus.status === APP_STATES.ACTIVE,
  userPreferences: AccountSelectors.getUserPreferencesState(state),
});

export const dispatched = {
  fetchContentById: ContentActions.fetchContentByIdRequest,
  closeOverlay: OverlayActions.closeOverlay,
  updateVideoPlayerReady: VideoPlayerStatusActions.setPlayerReady,
  triggerDelayedAppReload: CurrentRouteActions.beginDelayedAppRefresh,
};

export type PageProps = OwnProps & ReturnType<typeof mapState> & typeof dispatched;
