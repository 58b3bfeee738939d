/*
 * Sends an item from a watchlist to the place that suits its kind: a playlist, a season, a series
 * or the player. The predicates are tried in turn, and whatever matches none of them is played.
 * `watchlistId` goes along on each path.
 */
import {
  isContentPlaylist,
  isContentVodSeason,
  isContentVodSeries,
} from '../../../data/content/predicates';
import { displayGeoblocked } from '../../../data/content/sectionRequests';
import type { ContentItem, Id } from '../../../data/content/types';
import { navigate } from '../../../navigation/navigationService';
import { openPlaylist } from '../../../navigation/openPlaylist';
import { openSeries, playVideoHandler } from '../../../navigation/playbackFlow';
import { ROUTE_NAMES, STACK_NAMES } from '../../../navigation/routeConstants';

const PLAYLIST_RESULT_PER_PAGE = 20;

/** Opens whatever stands in a watchlist; where it leads knows the list that it was found in. */
export function openItem(item: ContentItem, watchlistId: Id): void {
  if (isContentPlaylist(item)) {
    const page = { resultPerPage: PLAYLIST_RESULT_PER_PAGE, displayGeoblocked };
    // `watchlistId` comes after the spread, so it wins over a field of that name in the item.
    openPlaylist({ ...item, watchlistId }, page);
  } else if (isContentVodSeason(item)) {
    navigate(STACK_NAMES.Season, { ...item, watchlistId });
  } else if (isContentVodSeries(item)) {
    openSeries(item.id, { watchlistId });
  } else {
    // The player gets only these fields, not the whole item. Without `episodeInformation` both
    // `seasonId` and `seriesId` are undefined.
    const { id, type, subEvents, state, episodeInformation } = item;
    playVideoHandler({
      adConfig: { iuLevelFour: ROUTE_NAMES.Watchlist },
      content: {
        id,
        type,
        subEvents,
        state,
        seasonId: episodeInformation?.season,
        seriesId: episodeInformation?.seriesInformation?.id,
        watchlistId,
      },
    });
  }
}
