/*
 * Decides what a press on a piece of content opens, and builds the parameters that the player's
 * route is given. Presses pass through one debounced handler, which stores the parameters and then
 * opens the player or the login page, or shows an error. Links of hero buttons are sorted by the
 * kind of event they carry and fall back on that same handler. The test for a locked item serves
 * both the destination and the choice to open on the details, so a change to it moves both.
 */
import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native';
import debounce from 'lodash.debounce';
import { Platform } from '../core/platform/Platform';
import { $realm } from '../core/realm';
import { $authentication } from '../core/session';
import { AppLocusActions } from '../data/app/appLocus';
import { getVideoPlaybackState } from '../data/content/contentUtils';
import {
  AccessTypes,
  CtaLinkTypes,
  CtaViewTypes,
  EContentType,
  LinkTypes,
  ONLINE_PLAYBACK_STATUS,
  VideoStates,
} from '../data/content/enums';
import { isContentTypeVod } from '../data/content/predicates';
import { SeriesApi } from '../data/content/series/sagas';
import type { ContentItem, Id } from '../data/content/types';
import type { PlayContent, PlayRequest } from '../data/playback/types';
import { VideoPlayerStatusActions } from '../data/playback/videoPlayerStatus';
import { VideoSessionManager } from '../data/playback/videoSessionManager';
import { getStore } from '../store';
import { refreshSection } from '../store/refreshSection';
import { navigate, openSection } from './navigationService';
import { openPlaylist } from './openPlaylist';
import { ROUTE_NAMES, STACK_NAMES } from './routeConstants';
import { tell, tellFailure } from './tell';
import { whileHere } from './whileHere';

export type { AdConfig } from '../data/playback/types';

/** After so long a live session, what lies behind the player is out of date. */
export const REFRESH_ON_BACK_TIMEOUT = 900_000;

/**
 * Counted from the latest press, not from the first: steady tapping stays one press until it has
 * stopped for this long.
 */
const PRESS_PAUSE_IN_MS = 1000;

const isSignInRequired = ({ accessLevel }: PlayContent) =>
  accessLevel === AccessTypes.GRANTED_ON_SIGN_IN;

/**
 * The session is not asked here: an item granted on signing in counts as locked for a signed-in
 * viewer too.
 */
const isLocked = (content: PlayContent) =>
  content.state === VideoStates.LOCKED || isSignInRequired(content);

/**
 * An item of type LIVE is live whatever its state, even an upcoming one; a LIVE_EVENT is so only
 * once it has started.
 */
const isLive = ({ type, state }: PlayContent) =>
  type === EContentType.LIVE ||
  (type === EContentType.LIVE_EVENT && state === VideoStates.LIVE_STARTED);

const isPartOfCollection = ({ type, playlistId, seasonId }: PlayContent) =>
  type === EContentType.VOD_PLAYLIST ||
  type === EContentType.VOD_SEASON ||
  Boolean(playlistId || seasonId);

/** Whether the player opens on the details and waits, or plays at once. */
function shouldShowDetails(content: PlayContent): boolean {
  // Has to be tested before the last line: `isLive` holds for an upcoming item too, which would
  // then play at once.
  const isUpcoming =
    content.type === EContentType.LIVE && content.state === VideoStates.LIVE_UPCOMING;
  if (isUpcoming) return true;
  if (isLive(content) && content.subEvents?.length) return true;
  if ($realm.hasEnhancedVodDetails && isLocked(content)) return true;
  // Also ahead of the last line, so that a blocked live item or one of a collection still opens on
  // its details.
  if (content.accessLevel === AccessTypes.GEOBLOCKED) return true;
  // What is left is the single video, such as a film with no playlist or season: it shows its
  // details first.
  return !(isLive(content) || isPartOfCollection(content) || content.isTrailer);
}

/** The collections that the item is watched as a part of. */
function getWatchContextDetails({ watchlistId, seasonId, seriesId, playlistId }: PlayContent) {
  // Ids that are not set drop out: a video with season 34 and series 12 gives just those two
  // fields.
  const details = Object.entries({ watchlistId, seasonId, seriesId, playlistId });
  return Object.fromEntries(details.filter(([, id]) => id)) as Record<string, Id>;
}

/**
 * A started LIVE_EVENT becomes LIVE and a VOD_PLAYLIST becomes VOD; other types go through as they
 * are.
 */
function getRouteType(content: PlayContent): string {
  if (isLive(content)) return EContentType.LIVE;
  return content.type === EContentType.VOD_PLAYLIST ? EContentType.VOD : content.type;
}

/** The parameters of the player's route; each call stands for a playback session of its own. */
export function getVideoParams({ content, adConfig, section, hideVideoPreview }: PlayRequest) {
  return {
    adConfig,
    channelId: content.channelId,
    id: content.id,
    playlistId: content.playlistId,
    seasonId: content.seasonId,
    section,
    seriesId: content.seriesId,
    sessionId: VideoSessionManager.generateSessionId(),
    showVideoOverlay: shouldShowDetails(content) && !hideVideoPreview,
    type: getRouteType(content),
    thumbnailUrl: content.thumbnailUrl,
    pastProgramme: content.pastProgramme,
    shouldResumeIfPossible: isPartOfCollection(content),
    isScheduled: content.isScheduled,
    onlinePlaybackNotAvailable: content.onlinePlayback === ONLINE_PLAYBACK_STATUS.NOT_AVAILABLE,
    isGrantedOnSignIn: isSignInRequired(content),
    watchContextDetails: getWatchContextDetails(content),
    isTrailer: content.isTrailer,
    isLiveUpcoming:
      content.type === EContentType.LIVE && content.state === VideoStates.LIVE_UPCOMING,
  };
}

export type VideoPlayerRouteParams = Partial<ReturnType<typeof getVideoParams>>;

/**
 * With 'nowhere' no page opens, and the viewer gets an error alert instead.
 */
type Destination = 'player' | 'login' | 'nowhere';

/** Where a press leads; items that can't be played may still have details worth seeing. */
export function getPlayDestination({
  content,
  isLoggedIn = true,
  isComposedBucketVod = false,
}: PlayRequest): Destination {
  if (!isLocked(content)) return 'player';
  // A viewer who is signed in gets here as well when the item's access level asks for signing in.
  if (!isLoggedIn || isSignInRequired(content)) {
    const hasDetails = isContentTypeVod(content.type) && $realm.hasEnhancedVodDetails;
    return hasDetails && !isComposedBucketVod ? 'player' : 'login';
  }
  // Here the viewer is signed in and signing in would not help. Unlike above, the content's type
  // plays no part.
  return $realm.hasEnhancedVodDetails && !isComposedBucketVod ? 'player' : 'nowhere';
}

const NO_ACCESS = { title: 'contentNotAvailable', message: 'youreNotAllowedVideoForbidden' };

const LOGIN = { name: STACK_NAMES.Authentication, params: { screen: ROUTE_NAMES.Login } };

/** The page that a press opens for a guest on what only needs signing in. */
export function getMembersPage(content: PlayContent) {
  // For a guest the answer is never 'nowhere', so a choice between two pages covers all cases.
  const press = { content, isLoggedIn: false };
  return getPlayDestination(press) === 'login'
    ? LOGIN
    : { name: STACK_NAMES.VideoPlayer, params: getVideoParams(press) };
}

type Navigation = Pick<NavigationProp<ParamListBase>, 'dispatch'>;

function play(request: PlayRequest, push = false, navigation?: Navigation): void {
  const store = getStore();
  store?.dispatch(AppLocusActions.setAppLocus({ status: 'active' }));
  store?.dispatch(VideoPlayerStatusActions.setVideoPlayerStatus({ isInBackground: false }));
  // Built once for both the store and the route, as a second call would give them different
  // session ids. The store gets them whatever the destination turns out to be.
  const params = getVideoParams(request);
  store?.dispatch(VideoPlayerStatusActions.setVideoPlayerProps({ navigationState: params }));
  const destination = getPlayDestination(request);
  if (destination === 'login') navigate(LOGIN.name, LOGIN.params);
  if (destination === 'nowhere') showPlaybackError(NO_ACCESS);
  if (destination !== 'player') return;
  // A push puts a new player on the stack even when another one is in front. Locked items, and
  // calls without a navigation object, go through the shared `navigate`.
  if (push && navigation && !isLocked(request.content)) {
    navigation.dispatch(StackActions.push(STACK_NAMES.VideoPlayer, params));
  } else {
    navigate(STACK_NAMES.VideoPlayer, params);
  }
}

/** Every press that should play something comes here; quick repeats of it are one press. */
export const playVideoHandler = debounce(play, PRESS_PAUSE_IN_MS, {
  leading: true,
  trailing: false,
});

/** Opens the first season of a series; one without seasons has nothing to show. */
export async function openFirstSeason(id: Id, params?: { watchlistId: Id }): Promise<void> {
  const { seasons = [] } = await whileHere(id, SeriesApi.getById(id));
  const [first] = seasons;
  // Thrown rather than passed over, so that the caller can tell the viewer; `openSeries` does that
  // with its general failure message.
  if (!first) throw new Error(`Series ${id} has no season`);
  // The id comes after the spread, so the season's own id wins over one among the parameters.
  navigate(STACK_NAMES.Season, { ...params, id: first.id });
}

/** The same for who has no words of his own for what can go wrong. */
export async function openSeries(id: Id, params?: { watchlistId: Id }): Promise<void> {
  // Failed requests and series without seasons both end here, so callers need no error handling of
  // their own.
  try {
    await openFirstSeason(id, params);
  } catch (error) {
    console.warn('The series could not be opened', error);
    tellFailure();
  }
}

export type HeroLink = {
  event?: ContentItem & { playlistType?: string; sectionName?: string; playlistId?: Id };
  type?: string;
  name?: string;
  view?: { viewType?: string };
};

async function openEvent(event: NonNullable<HeroLink['event']>, section?: string): Promise<void> {
  switch (event.type as string) {
    case LinkTypes.VOD_SEASON:
      navigate(STACK_NAMES.Season, event);
      return;
    case LinkTypes.VOD_SERIES:
      await openSeries(event.id);
      return;
    case LinkTypes.PLAYLIST:
      openPlaylist(event);
      return;
    case LinkTypes.SECTION_LINK:
      openSection(event.sectionName);
      return;
    // Everything that isn't a page of its own is taken as something to play, with its state worked
    // out from the event and the sign-in state read at the time of the press.
    default:
      playVideoHandler({
        adConfig: { iuLevelFour: section },
        content: {
          subEvents: event.subEvents ?? [],
          id: event.id,
          playlistId: event.playlistId,
          type: event.type,
          state: getVideoPlaybackState(event),
          accessLevel: event.accessLevel,
        },
        isLoggedIn: $authentication.isLoggedIn,
        section,
      });
  }
}

/** Follows the link of a hero's button. */
export async function heroPressHandler({ link, section }: { link: HeroLink; section?: string }) {
  // An event comes first: when there is one, the link's own type is not looked at.
  if (link.event) {
    await openEvent(link.event, section);
  } else if (link.type === CtaLinkTypes.SECTION) {
    refreshSection(link.name);
    openSection(link.name);
  } else if (
    link.type === CtaLinkTypes.ROUTE &&
    [CtaViewTypes.LOGIN, CtaViewTypes.SIGNUP].some((type) => type === link.view?.viewType)
  ) {
    navigate(STACK_NAMES.Authentication);
  }
}

/** The one alert through which the players tell of errors. */
export function showPlaybackError(
  { title, message, code }: { title: string; message: string; code?: string },
  onClose?: () => void,
): void {
  // The alert gets the same function for a press and for closing, and one dismissal may set off
  // both. The flag lets `onClose` run once at most.
  let isClosed = false;
  // What opens over the app's own alert closes it without a press, and must not lead round it.
  const close = () => {
    if (isClosed) return;
    isClosed = true;
    onClose?.();
  };
  tell({
    title,
    subtitle: message,
    errorCode: code,
    showCustomAlert: Platform.isWebBased,
    onPress: close,
    onClose: close,
  });
}

const CONTEXT_FIELDS: Record<string, string> = {
  PLAYLIST: 'playlistId',
  SEASON: 'seasonId',
  SERIES: 'seriesId',
  WATCHLIST: 'watchlistId',
};

/**
 * A list with SEASON 34 and SERIES 12 gives `{ seasonId: 34, seriesId: 12 }`. Unknown types are
 * left out, and of two entries of one type the later wins.
 */
export const getWatchContextPayload = (context: { type: string; id: Id }[]): Record<string, Id> =>
  Object.fromEntries(
    context.flatMap(({ type, id }) => {
      // Asking for own keys keeps a type such as "constructor" from finding what plain objects
      // inherit.
      const field = Object.hasOwn(CONTEXT_FIELDS, type) ? CONTEXT_FIELDS[type] : undefined;
      return field ? [[field, id]] : [];
    }),
  );

/**
 * True from exactly 15 minutes (900,000 ms) after the start; without a start time it is false.
 */
export const shouldRefreshAppAfterUnmount = (startedAt?: number | null): boolean =>
  Boolean(startedAt) && Date.now() - (startedAt ?? 0) >= REFRESH_ON_BACK_TIMEOUT;
