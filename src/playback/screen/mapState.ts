/*
 * Turns the store and the route's parameters into the props of the player's screen, and lists the
 * actions that the screen may dispatch. The mapping has two stages: until a session exists under
 * the route's sessionId, the stored content item stands in with neutral values, and after that the
 * session's own video is the source. Types for the store with its playback slices and for the
 * complete screen props are put together here as well.
 */
import type { AppStateValue } from '../../core/platform/appStates';
import { CurrentRouteActions } from '../../data/app/currentRoute';
import { ContentActions } from '../../data/content/actions';
import { getContent } from '../../data/content/lookup';
import { isContentLive, isContentVod } from '../../data/content/predicates';
import type { ContentItem, Id } from '../../data/content/types';
import { EPGSelectors } from '../../data/guide/epgSelectors';
import { UpNextActions } from '../../data/playback/upNext/actions';
import type { UpNextState } from '../../data/playback/upNext/reducer';
import { type UpNextData, UpNextSelectors } from '../../data/playback/upNext/selectors';
import { VideoActions } from '../../data/playback/video/actions';
import type { VideoState } from '../../data/playback/video/reducer';
import { getStoredType, VideoSelectors } from '../../data/playback/video/selectors';
import { VideoPlayerStatusActions } from '../../data/playback/videoPlayerStatus';
import { AccountSelectors } from '../../data/user/account/selectors';
import type { VideoPlayerRouteParams } from '../../navigation/playbackFlow';
import type { RootState } from '../../store/rootReducers';
import type { PlayerFacts, PlayerItem } from '../native-player/types';

/** With the slices that came with the player. */
export type PlaybackState = RootState & { video: VideoState; upNext: UpNextState };

export type RouteParams = VideoPlayerRouteParams & { id: Id; type: string; sessionId: number };

/**
 * Shared empty values keep the same identity from one store change to the next. A fresh object or
 * list each time would look like a changed prop and render the screen for nothing, so neither may
 * be mutated.
 */
const NO_ITEM = {} as PlayerItem;
const NO_SUB_EVENTS: NonNullable<ContentItem['subEvents']> = [];

/**
 * Anything that isn't VOD counts as no favourite here, even if its own flag is set; so does a
 * missing item.
 */
const isFavourite = (item?: ContentItem) => Boolean(item && isContentVod(item) && item.favourite);

/**
 * The route's channel goes first: channelId 7 is looked up as `EPG.7` among the stored contents.
 * If nothing is stored there, the guide is asked for the channel of the item's programme, with an
 * empty id when the item has none.
 */
const getChannel = (state: PlaybackState, item: PlayerItem, channelId?: Id) =>
  state.content.contents[`EPG.${channelId}`] ??
  EPGSelectors.getChannelById(state, item.programmingInfo?.channelId ?? '');

/** What the player's screen knows from the store. */
export type MappedProps = {
  data: PlayerItem;
  userPreferences: RootState['account']['userPreferences'];
  /**
   * Belongs to the route's item, unlike data, which follows the session. Null while that item
   * isn't in the store.
   */
  videoId: number | null;
  favourite: boolean;
  upNext: UpNextData | null;
  epgId: string;
  hasEPG: boolean;
  hasSubEvents: boolean;
  subEvents: NonNullable<ContentItem['subEvents']>;
  isFetchingNextProgrammes: boolean;
  appState?: AppStateValue | null;
  /** Any value is one, 0 included. */
  error?: unknown;
  channel?: PlayerFacts['channel'];
  videoPlayerStatus?: RootState['videoPlayerStatus'];
};

/** The selectors remember for one screen. */
export function makeMapState() {
  // Both are made out here because the returned function runs again and again. Made inside it,
  // they would start with an empty memory on every run and could not reuse an earlier result.
  const getSession = VideoSelectors.makeGetVideoSession();
  const getUpNext = UpNextSelectors.makeGetUpNextData();

  return (state: PlaybackState, { id, type, sessionId, channelId }: RouteParams): MappedProps => {
    const stored = getContent(state, id, getStoredType(type)) as PlayerItem | undefined;
    const shared = {
      userPreferences: AccountSelectors.getUserPreferencesState(state),
      videoId: stored ? Number(stored.id) : null,
    };
    const session = getSession(state, sessionId);
    // Before there is a session, appState, error, channel and videoPlayerStatus are left out, so
    // the screen sees undefined for them. The stored item already serves as data, which lets the
    // details be drawn early.
    if (!session) {
      return {
        ...shared,
        data: stored ?? NO_ITEM,
        favourite: isFavourite(stored),
        upNext: null,
        epgId: '',
        hasEPG: false,
        hasSubEvents: false,
        subEvents: NO_SUB_EVENTS,
        isFetchingNextProgrammes: false,
      };
    }
    const data = session.video as PlayerItem;
    const isLive = isContentLive(data);
    // The `||` turns false, undefined and null into an empty string, so the prop stays a string.
    // An empty epgId doesn't mean that there is no guide: a live item with only a programme
    // channel gives '' here and still has hasEPG true.
    const epgId = (isLive && data.epgId) || '';
    return {
      ...shared,
      appState: state.appLocus.status,
      data,
      error: session.error,
      epgId,
      hasEPG: Boolean(epgId || (isLive && data.programmingInfo?.channelId)),
      hasSubEvents: Boolean(data.subEvents?.length),
      subEvents: data.subEvents?.length ? data.subEvents : NO_SUB_EVENTS,
      channel: getChannel(state, data, channelId),
      // Of what plays now, which may be a later item than the route's.
      favourite: isFavourite(data),
      upNext: getUpNext(state, sessionId),
      videoPlayerStatus: state.videoPlayerStatus,
      isFetchingNextProgrammes: state.epg.isFetchingNextProgrammes,
    };
  };
}

/** What the player's screen may ask of the store. */
export const dispatched = {
  fetchUpNext: UpNextActions.fetchRequest,
  storeContent: ContentActions.fetchContentByIdSuccess,
  createVideoSession: VideoActions.createVideoSessionRequest,
  reloadVideoSession: (sessionId: Id, onFailure?: () => void) =>
    VideoActions.reloadVideoSessionRequest({ sessionId, onFailure }),
  playNextVideo: VideoActions.updateVideoSessionRequest,
  updateVideoPlayerStatus: VideoPlayerStatusActions.setVideoPlayerStatus,
  updateVideoPlayerReady: VideoPlayerStatusActions.setPlayerReady,
  updateVideoPlayerProps: VideoPlayerStatusActions.setVideoPlayerProps,
  triggerDelayedAppReload: CurrentRouteActions.beginDelayedAppRefresh,
  setFavourite: ContentActions.favouriteContentRequest,
  setFavouriteEPGChannel: ContentActions.favouriteEPGChannelRequest,
};

export type ScreenProps = RouteParams &
  MappedProps &
  typeof dispatched & {
    hasVideoBackground?: boolean;
    isDisplayingEPG?: boolean;
    handleVideoLoaded?: (isLoaded: boolean) => void;
  };
