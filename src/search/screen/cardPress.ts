/*
 * Decides where a pressed search result leads, and turns a failure on the way into a message.
 * `openResult` chooses by the kind of item: playlists, seasons and series each have their own way,
 * and the rest goes to `play`, which fetches the item again before playback is asked for. Errors
 * of these steps meet in one catch.
 */
import { getErrorStatus, isRefusal } from '../../core/http/answers';
import { $authentication } from '../../core/session';
import { SessionState } from '../../core/session/sessionState';
import { ContentApi } from '../../data/content/api';
import { AccessTypes, VideoStates, VideoTypesConstants } from '../../data/content/enums';
import {
  isContentPlaylist,
  isContentVodSeason,
  isContentVodSeries,
} from '../../data/content/predicates';
import type { ContentItem } from '../../data/content/types';
import {
  ERROR_DESCRIPTION_LABELS,
  ERROR_TITLE_LABELS,
  TRANSLATION_LABELS,
} from '../../i18n/labelKeys';
import { navigate } from '../../navigation/navigationService';
import { openPlaylist } from '../../navigation/openPlaylist';
import { openFirstSeason, playVideoHandler } from '../../navigation/playbackFlow';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { tell, tellFailure } from '../../navigation/tell';
import { whileHere } from '../../navigation/whileHere';

type Failure = { title: string; subtitle: string; errorCode?: string };

const NOT_ALLOWED: Failure = {
  title: ERROR_TITLE_LABELS.EVENT_NOT_AVAILABLE_IN_TERRITORY,
  subtitle: ERROR_DESCRIPTION_LABELS.YOU_ARE_NOT_ALLOWED,
  errorCode: 'ATV-003',
};

/**
 * Keyed by response status. A status without an entry gives undefined, which lets the lookup move
 * on to the next choice.
 */
const FAILURES: Partial<Record<number, Failure>> = {
  404: {
    title: 'notFound404',
    subtitle: ERROR_TITLE_LABELS.ERROR_ACCESSING_VIDEO,
    errorCode: '404',
  },
  500: {
    title: TRANSLATION_LABELS.AN_ERROR_OCCURED,
    subtitle: ERROR_TITLE_LABELS.ERROR_ACCESSING_VIDEO,
    errorCode: '500',
  },
};

/** What the index says of a video may be out of date: whether it may be watched is asked anew. */
async function play(item: ContentItem): Promise<void> {
  // A type that is no key of the constants becomes undefined here.
  const type = VideoTypesConstants[item.type as keyof typeof VideoTypesConstants];
  const fresh = await whileHere(item.id, ContentApi.getById({ id: item.id, type }));
  // A fresh refusal locks the video whatever state the search result had; with another access
  // level the state of the result stands.
  playVideoHandler({
    adConfig: { iuLevelFour: 'Search' },
    content: {
      id: item.id,
      type: fresh.type ?? item.type,
      subEvents: fresh.subEvents ?? item.subEvents,
      state: fresh.accessLevel === AccessTypes.DENIED ? VideoStates.LOCKED : item.state,
      accessLevel: item.accessLevel,
    },
    isLoggedIn: $authentication.sessionState === SessionState.LOGGED_IN,
  });
}

/** Opens what was found. */
export async function openResult(item: ContentItem, isPlaylistCard: boolean): Promise<void> {
  // The branches that load something are awaited inside the `try`, as a rejection would otherwise
  // slip past the catch.
  try {
    // A playlist that was not pressed as a playlist card goes on to the tests below.
    if (isPlaylistCard && isContentPlaylist(item)) openPlaylist(item);
    else if (isContentVodSeason(item)) navigate(STACK_NAMES.Season, item);
    else if (isContentVodSeries(item)) await openFirstSeason(item.id);
    else await play(item);
  } catch (error) {
    // An error without a status looks up 0, which has no entry, so `isRefusal` decides. A 404 is
    // found in the table before refusal is considered.
    const failure = FAILURES[getErrorStatus(error) ?? 0] ?? (isRefusal(error) && NOT_ALLOWED);
    if (failure) tell(failure);
    else tellFailure();
  }
}
