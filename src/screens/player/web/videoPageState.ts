import { APP_STATES } from '../../../core/platform/appStates';
import { CurrentRouteActions } from '../../../data/app/currentRoute';
import { ContentActions } from '../../../data/content/actions';
import { getContent } from '../../../data/content/lookup';
import type { ContentItem, Id } from '../../../data/content/types';
import { getStoredType } from '../../../data/playback/video/selectors';
import { VideoPlayerStatusActions } from '../../../data/playback/videoPlayerStatus';
import type { LogoOptions } from '../../../data/playback/watermark';
import { AccountSelectors } from '../../../data/user/account/selectors';
import type { VideoPlayerRouteParams } from '../../../navigation/playbackFlow';
import type { PastProgramme, PlayerFacts } from '../../../playback/native-player/types';
import type { RootState } from '../../../store/rootReducers';
import type {
  AnimatedHeroData,
  ChosenStream,
  VideoPlayerWrapperProps,
} from '../../../tolvar/screen/types';
import type { WebVideo } from '../../../tolvar/screen/VideoContextWeb';

/** What the route or the hero that mounts the page gives. */
type OwnProps = Omit<VideoPlayerRouteParams, 'pastProgramme'> & {
  id: Id;
  type: string;
  pastProgramme?: PastProgramme;
  playlistTitle?: string;
  ignorePreviewScreen?: boolean;
  /** No other screen lies over this one. */
  isInFront: boolean;
  route?: { key: string; params?: object };
  animatedHeroData?: AnimatedHeroData;
  /** The page plays as the picture of a hero. */
  isAnimatedHero?: boolean;
  showControlsOverlay?: boolean;
  /** In place of what the page does at the end. */
  onVideoEnded?: () => void;
};

export const mapState = (state: RootState, { id, type, isInFront }: OwnProps) => ({
  eventDetails: getContent(state, id, getStoredType(type)),
  isAppConnected: state.appLifecycle.networkStatus === 'connected',
  isAppActive: isInFront && state.appLocus.status === APP_STATES.ACTIVE,
  userPreferences: AccountSelectors.getUserPreferencesState(state),
});

export const dispatched = {
  fetchContentById: ContentActions.fetchContentByIdRequest,
  updateVideoPlayerReady: VideoPlayerStatusActions.setPlayerReady,
  triggerDelayedAppReload: CurrentRouteActions.beginDelayedAppRefresh,
};

export type PageProps = OwnProps & ReturnType<typeof mapState> & typeof dispatched;

export type PageState = ChosenStream & {
  /** The loaded item. */
  video: WebVideo | null;
  /** The item that plays or is to play. */
  currentVideoId: Id | null;
  playlistId: Id | null;
  /** The viewer has asked for the picture. */
  playerReady: boolean;
  /** Start at the stored position. */
  customStart?: boolean;
  /** A press on Play is taken; the details stay until the picture comes. */
  isStarting: boolean;
  /** The picture was left for the details. */
  hasPlayed: boolean;
  showHeroButtons: boolean;
  showCountDownToNextVideo: boolean;
  showTeaserOverlay: boolean;
  ignorePreviewScreen: boolean;
  annotations: VideoPlayerWrapperProps['tracks'];
  isGeoBlockedContent: boolean;
  isGrantedOnSignIn: boolean;
  /** Another item is on its way in place of the last one. */
  isLoadingNextVideo: boolean;
  /** Nearest first. */
  followingVods: ContentItem[];
  /** Nearest last. */
  precedingVods: ContentItem[];
  skipMarkers: VideoPlayerWrapperProps['skipMarkers'];
  logoOptions: LogoOptions | null;
  forceShowVideoControls: boolean;
  watchContextDetails?: PlayerFacts['watchContextDetails'];
  /** When the player was first drawn, in epoch milliseconds. */
  sessionStartedTimestamp: number | null;
};

/** Of an item that is not there yet; no stream outlives its item. */
export const NOTHING_LOADED = {
  video: null,
  streamUrl: null,
  streamType: undefined,
  hls: undefined,
  dash: undefined,
  ads: undefined,
  streamUrlRequestedAt: undefined,
  annotations: { thumbnails: '', titles: '' },
  skipMarkers: [],
  logoOptions: null,
} satisfies Partial<PageState>;

export const DEFAULT_STATE: PageState = {
  ...NOTHING_LOADED,
  currentVideoId: null,
  playlistId: null,
  playerReady: false,
  isStarting: false,
  hasPlayed: false,
  showHeroButtons: true,
  showCountDownToNextVideo: false,
  showTeaserOverlay: false,
  ignorePreviewScreen: false,
  isGeoBlockedContent: false,
  isGrantedOnSignIn: false,
  isLoadingNextVideo: false,
  followingVods: [],
  precedingVods: [],
  forceShowVideoControls: false,
  sessionStartedTimestamp: null,
};

export const getInitialState = (props: PageProps): PageState => ({
  ...DEFAULT_STATE,
  currentVideoId: props.id,
  customStart: props.shouldResumeIfPossible,
  playlistId: props.playlistId ?? null,
  ignorePreviewScreen: props.ignorePreviewScreen ?? false,
  isGrantedOnSignIn: props.isGrantedOnSignIn ?? false,
  watchContextDetails: props.watchContextDetails,
});
