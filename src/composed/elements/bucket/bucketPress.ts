/*
 * Decides what a press on a card does: open a series, playlist or season, start playback, or
 * nothing. For playback the item is first joined with its context from the row. A season outranks
 * a playlist there, and a watchlist is kept for an episode only if it holds that season.
 */
import { $authentication } from '../../../core/session';
import { SessionState } from '../../../core/session/sessionState';
import { EContentType, ViewType } from '../../../data/content/enums';
import {
  isContentEPG,
  isContentSectionLink,
  isContentTypeSeries,
  isContentVod,
  isContentVodSeason,
  isContentVodSeries,
} from '../../../data/content/predicates';
import type { ContentItem, Id } from '../../../data/content/types';
import type { PlayContent } from '../../../data/playback/types';
import { WatchlistSelectors } from '../../../data/user/watchlist/selectors';
import { navigate } from '../../../navigation/navigationService';
import { openSeries, playVideoHandler } from '../../../navigation/playbackFlow';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { getStore } from '../../../store';

type Row = {
  /** Of the row's element. */
  id?: Id;
  type?: string;
  watchlistId?: Id;
  seriesId?: Id;
};

/**
 * Gives false when there is no store or no such watchlist. Ids are compared as strings, so 71
 * matches '71'.
 */
function isSeasonInWatchlist(seasonId: Id, watchlistId: Id): boolean {
  const state = getStore()?.getState();
  const watchlist = state && WatchlistSelectors.getWatchlistById(state, watchlistId);
  return Boolean(
    watchlist?.content?.some((item) => isContentVodSeason(item) && `${item.id}` === `${seasonId}`),
  );
}

/** The pressed item with what it is watched as a part of: its season, or the playlist of the row. */
export function getPlayedContent(item: ContentItem, row: Row): PlayContent {
  const { watchlistId, seriesId } = row;
  // The row's ids are spread after the item and replace fields of the same name, even when they
  // are undefined.
  const content: PlayContent = { ...item, watchlistId, seriesId };
  const seasonId = isContentVod(item) ? item.episodeInformation?.season : undefined;
  // An episode returns here even in a playlist row: season 71 in playlist 42 becomes a VOD_SEASON
  // with seasonId 71 and no playlistId added.
  if (seasonId) {
    const isFromWatchlist = watchlistId && isSeasonInWatchlist(seasonId, watchlistId);
    return {
      ...content,
      seasonId,
      type: EContentType.VOD_SEASON,
      watchlistId: isFromWatchlist ? watchlistId : undefined,
    };
  }
  // Rows of other kinds, such as related ones, leave the item's own type as it is.
  if (row.type !== ViewType.PLAYLIST) return content;
  return { ...content, playlistId: row.id, type: EContentType.VOD_PLAYLIST };
}

/** Follows a press on a card of a row. */
export function openBucketItem(item: ContentItem, row: Row): void {
  if (isContentEPG(item) || isContentSectionLink(item)) return;
  if (isContentTypeSeries(item.type) || isContentVodSeries(item)) {
    openSeries(item.id);
  } else if (item.type === EContentType.PLAYLIST) {
    navigate(STACK_NAMES.Playlist, { id: item.id });
  } else if (isContentVodSeason(item)) {
    navigate(STACK_NAMES.Season, { id: item.id });
  } else {
    // Whatever matched none of the checks above is played, with the login state read at the moment
    // of the press.
    playVideoHandler({
      content: getPlayedContent(item, row),
      isLoggedIn: $authentication.sessionState === SessionState.LOGGED_IN,
      isComposedBucketVod: true,
    });
  }
}
