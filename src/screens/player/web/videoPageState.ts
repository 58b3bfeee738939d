import { $realm } from '../../../core/realm';
import { isNonEmptyObj } from '../../../core/values';
import { AccessTypes, ONLINE_PLAYBACK_STATUS } from '../../../data/content/enums';
import { isContentLive } from '../../../data/content/predicates';
import type { ContentItem, Id } from '../../../data/content/types';
import type { LogoOptions } from '../../../data/playback/watermark';
import { getWatchContextPayload } from '../../../navigation/playbackFlow';
import { isGeoBlocked } from '../../../playback/helpers/geoBlock';
import type { PlayerFacts } from '../../../playback/native-player/types';
import { shouldShowInterstitial } from '../../../playback/session/liveProgramme';
import {
  type Break,
  getPlaceAfterBreak,
  getStart,
  isLongBreak,
  keepPlace,
  type Place,
  type Start,
} from '../../../playback/session/resumePosition';
import type { ChosenStream, WebPlayerWrapperProps } from '../../../tolvar/screen/types';
import type { WebVideo } from '../../../tolvar/screen/VideoContextWeb';
import type { PageProps } from './pageProps';

/**
 * What an item is opened for: to be read about, on a page of the service that says by itself what
 * can't be played or on our own; for its picture, unless its programme may be seen from the start;
 * or for its picture at once.
 */
type Aim = 'servicePage' | 'details' | 'choice' | 'picture';

/** An item is asked for. The latest request alone counts. */
export type Request = { id: Id; aim: Aim };

/**
 * Why nothing plays, where nothing else on the screen says it. What is unreachable may be there when
 * it is asked for again.
 */
export type Problem = 'broken' | 'denied' | 'blocked' | 'unreachable';

/** An item with its stream. */
type LoadedItem = ChosenStream & {
  video: WebVideo | null;
  annotations: WebPlayerWrapperProps['tracks'];
  skipMarkers: WebPlayerWrapperProps['skipMarkers'];
  logoOptions: LogoOptions | null;
};

export type PageState = LoadedItem & {
  /** What the route or the hero opened the page for. */
  aim: Aim;
  request?: Request;
  problem?: Problem;
  /** The item that plays or is to play. */
  currentVideoId: Id | null;
  playlistId: Id | null;
  /** How the last start was meant. */
  start: Start;
  /** Where the picture was before a break or an error. */
  lastPlace?: Place;
  /** The picture is to be seen as soon as there is a stream. */
  playerReady: boolean;
  /** A press on Play is taken; the details stay until the picture comes. */
  isStarting: boolean;
  /** Another item is on its way in place of the last one. */
  isLoadingNextVideo: boolean;
  showCountDownToNextVideo: boolean;
  showTeaserOverlay: boolean;
  ignorePreviewScreen: boolean;
  /** Nearest first. */
  followingVods: ContentItem[];
  /** Nearest last. */
  precedingVods: ContentItem[];
  forceShowVideoControls: boolean;
  /** In epoch milliseconds. There is no picture until it is known where it goes on. */
  awaySince?: number;
  /** The collections that the first item is watched as a part of hold for those after it. */
  watchContextDetails?: PlayerFacts['watchContextDetails'];
};

/** Of an item that is not there yet; no stream outlives its item. */
export const NOTHING_LOADED: LoadedItem = {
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
};

const DEFAULT_STATE: PageState = {
  ...NOTHING_LOADED,
  aim: 'picture',
  request: undefined,
  problem: undefined,
  currentVideoId: null,
  playlistId: null,
  start: 'beginning',
  lastPlace: undefined,
  playerReady: false,
  isStarting: false,
  isLoadingNextVideo: false,
  showCountDownToNextVideo: false,
  showTeaserOverlay: false,
  ignorePreviewScreen: false,
  followingVods: [],
  precedingVods: [],
  forceShowVideoControls: false,
  awaySince: undefined,
  watchContextDetails: undefined,
};

export const isLiveType = (type: string) => /^live(_event)?$/i.test(type);

function getAim(props: PageProps): Aim {
  const { type, playlistId, pastProgramme, isAnimatedHero, showVideoOverlay } = props;
  if (playlistId || pastProgramme || isAnimatedHero) return 'picture';
  if (!showVideoOverlay) return 'choice';
  return hasServicePage(type) ? 'servicePage' : 'details';
}

/** The service composes pages of recordings only. */
export const hasServicePage = (type: string) => $realm.hasEnhancedVodDetails && !isLiveType(type);

export const getInitialState = (props: PageProps): PageState => ({
  ...DEFAULT_STATE,
  aim: getAim(props),
  currentVideoId: props.id,
  start: getStart(isLiveType(props.type), props.shouldResumeIfPossible),
  playlistId: props.playlistId ?? null,
  ignorePreviewScreen: props.ignorePreviewScreen ?? false,
  // The preview of a hero is no part of anything.
  watchContextDetails: props.route && (props.watchContextDetails ?? {}),
});

// --- Reading the state ---

type Collection = Pick<PageState, 'playlistId' | 'video'>;

export const isPlaylist = ({ playlistId, video }: Collection) =>
  Boolean(playlistId || video?.episodeInformation?.season);

/** An event that is still to begin has no picture yet. */
const isAwaited = (video: WebVideo) => isContentLive(video) && !video.live;

/** What is over can be seen again whatever the channel shows now. */
export const canPlay = ({ video, streamUrl, playerReady }: PageState, isReplay: boolean) =>
  Boolean(video && streamUrl && playerReady && (isReplay || !isAwaited(video)));

/** What comes after the end: the next item, which may be on offer already, or a way out. */
export function getSequel(
  state: PageState,
  { isTrailer, autoAdvance }: { isTrailer?: boolean; autoAdvance?: boolean },
): 'leave' | 'collection' | 'offered' | 'next' {
  if (isTrailer || autoAdvance === false || !isPlaylist(state)) return 'leave';
  if (!state.followingVods.length) return 'collection';
  return state.showTeaserOverlay ? 'offered' : 'next';
}

// --- What happens, and what comes of it ---

export type PageEvent =
  /** The page is there, or there is a network again. */
  | { type: 'opened' }
  /** The viewer wants the picture of the item on the page. */
  | { type: 'started'; start?: Start }
  /** Another item of the same kind takes its place, say another channel. */
  | { type: 'switched'; id: Id; start: Start }
  /** On or back in a playlist or season. */
  | { type: 'moved'; id: Id }
  | { type: 'loaded'; request: Request; item: LoadedItem & { video: WebVideo } }
  | { type: 'failed'; request: Request; problem?: Problem }
  /** What failed is asked for as before. */
  | { type: 'triedAgain' }
  | {
      type: 'neighboursLoaded';
      of: Id | null;
      /** What follows is the next page of what is held. */
      isMore: boolean;
      followingVods: ContentItem[];
      precedingVods: ContentItem[];
    }
  | { type: 'aboutToEnd' }
  | { type: 'placeLeft'; place: Place; isLive: boolean }
  /** The app was sent to the background, another page lies over this one, or there is no network. */
  | { type: 'wentAway'; at: number }
  | { type: 'returned'; at: number; isLive: boolean; isReplay: boolean }
  | { type: 'controlsToggled'; areShown: boolean }
  /** The service may refuse it when another video plays. */
  | { type: 'favouriteChanged'; of: Id; favourite: boolean }
  | { type: 'cleared' };

const ask = (state: PageState, id: Id | null, aim: Aim): PageState =>
  id === null ? state : { ...state, problem: undefined, request: { id, aim } };

function replace(state: PageState, id: Id, change: Partial<PageState>): PageState {
  const nothing = { ...NOTHING_LOADED, lastPlace: undefined };
  const next = { ...state, ...nothing, ...change, currentVideoId: id };
  return ask({ ...next, isStarting: false, isLoadingNextVideo: true }, id, 'picture');
}

function getRefusal({ accessLevel, onlinePlayback }: ContentItem): Problem | undefined {
  if (accessLevel === AccessTypes.DENIED) return 'denied';
  const isUnavailable = onlinePlayback === ONLINE_PLAYBACK_STATUS.NOT_AVAILABLE;
  return isUnavailable || isGeoBlocked(accessLevel) ? 'blocked' : undefined;
}

/** Our own details say what is blocked; the service's page says all. */
const isSaidByPage = (aim: Aim, problem: Problem) =>
  aim === 'servicePage' || (aim === 'details' && problem === 'blocked');

function getWatchContext(
  known: PageState['watchContextDetails'],
  { watchContext, episodeInformation }: ContentItem,
) {
  if (!known || isNonEmptyObj(known)) return known;
  if (watchContext?.length) return getWatchContextPayload(watchContext);
  if (!episodeInformation) return known;
  const { season: seasonId, seriesInformation } = episodeInformation;
  return { seasonId, seriesId: seriesInformation?.id };
}

function take(
  state: PageState,
  { aim }: Request,
  item: LoadedItem & { video: WebVideo },
): PageState {
  const { video, streamUrl } = item;
  const settled = { ...state, isStarting: false, isLoadingNextVideo: false, playerReady: false };
  const refusal = getRefusal(video);
  const problem = refusal ?? (streamUrl || isAwaited(video) ? undefined : 'broken');
  const loaded = {
    ...settled,
    ...(refusal ? { ...NOTHING_LOADED, video } : item),
    problem: problem && !isSaidByPage(aim, problem) ? problem : undefined,
  };
  if (problem) return loaded;
  return {
    ...loaded,
    playerReady: aim === 'picture' || (aim === 'choice' && !shouldShowInterstitial(video)),
    ignorePreviewScreen: false,
    watchContextDetails: getWatchContext(state.watchContextDetails, video),
  };
}

/** After a long break the service says how far the viewer has got, or what is on. */
function comeBack(state: PageState, from: Break): PageState {
  const { currentVideoId: id, playerReady, streamUrl } = state;
  const hasPicture = playerReady && streamUrl;
  if (id === null || !hasPicture || !isLongBreak(from)) return state;
  const lastPlace = getPlaceAfterBreak(state.lastPlace, from);
  return replace(state, id, { lastPlace, showTeaserOverlay: false });
}

const isNeighbour = ({ followingVods, precedingVods }: PageState, id: Id) =>
  [...followingVods, ...precedingVods].some((item) => item.id === id);

const changeVideo = (state: PageState, change: Partial<WebVideo>): PageState =>
  state.video ? { ...state, video: { ...state.video, ...change } } : state;

export function getNextState(state: PageState, event: PageEvent): PageState {
  switch (event.type) {
    case 'opened':
      // Without a network the last request has come to nothing: what it was for still counts.
      return ask(state, state.currentVideoId, state.request?.aim ?? state.aim);
    case 'started': {
      // More presses would only put off what the first one has begun.
      if (state.isStarting || state.currentVideoId === null) return state;
      const start = event.start ?? state.start;
      const next = { ...state, start, lastPlace: undefined, isStarting: true };
      return ask(next, state.currentVideoId, 'picture');
    }
    case 'switched':
      return replace(state, event.id, { start: event.start, forceShowVideoControls: false });
    case 'moved':
      // A second press comes before the first has drawn anything.
      if (state.isLoadingNextVideo && event.id === state.currentVideoId) return state;
      return replace(state, event.id, {
        showCountDownToNextVideo: !isNeighbour(state, event.id),
        showTeaserOverlay: false,
        followingVods: [],
        precedingVods: [],
      });
    case 'loaded':
      return event.request === state.request ? take(state, event.request, event.item) : state;
    case 'failed':
      if (event.request !== state.request) return state;
      return { ...state, isStarting: false, isLoadingNextVideo: false, problem: event.problem };
    case 'triedAgain':
      if (!state.request) return state;
      return ask({ ...state, isStarting: true }, state.request.id, state.request.aim);
    case 'neighboursLoaded': {
      const { of, isMore, followingVods, precedingVods } = event;
      if (of !== state.currentVideoId) return state;
      if (isMore) return { ...state, followingVods: [...state.followingVods, ...followingVods] };
      return { ...state, followingVods, precedingVods };
    }
    case 'aboutToEnd':
      return { ...state, showTeaserOverlay: state.followingVods.length > 0 };
    case 'placeLeft':
      if (event.place.of !== state.video?.id) return state;
      return event.isLive
        ? { ...state, lastPlace: undefined, start: 'live' }
        : { ...state, lastPlace: keepPlace(state.lastPlace, event.place) };
    case 'wentAway':
      return { ...state, awaySince: event.at };
    case 'returned': {
      const { at, isLive, isReplay } = event;
      const length = at - (state.awaySince ?? at);
      return comeBack({ ...state, awaySince: undefined }, { length, isLive, isReplay });
    }
    case 'controlsToggled':
      return { ...state, forceShowVideoControls: event.areShown };
    case 'favouriteChanged':
      return event.of === state.video?.id
        ? changeVideo(state, { favourite: event.favourite })
        : state;
    case 'cleared':
      return DEFAULT_STATE;
  }
}
