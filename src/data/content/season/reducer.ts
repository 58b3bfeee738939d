/*
 * Keeps the loaded seasons by id. A successful favourite change edits one episode in place of its
 * season; the other actions go to the shared paged reducer, which joins pages through the merge
 * function given here.
 */
import { uniqBy } from '../../core/dataUtils';
import { ContentDownloadPermissions } from '../enums';
import { createPagedReducer, noPagedRecords } from '../pagedRecords';
import { type EpisodeFavourite, type SeasonAction, SeasonActionTypes as Types } from './actions';
import type { Episode, Season, SeasonState } from './types';

/**
 * Runs again over stored episodes at each merge, so a flag once true stays true whatever
 * `contentDownload` says.
 */
const withDownloadFlag = (episode: Episode): Episode => ({
  ...episode,
  isDownloadable:
    Boolean(episode.isDownloadable) ||
    episode.contentDownload?.permission === ContentDownloadPermissions.ALLOWED,
});

const reducePages = createPagedReducer<Season>(Types, (season, stored) => {
  // Stored episodes go first, which keeps page order when the next page is appended.
  const episodes = uniqBy([...(stored?.episodes ?? []), ...(season.episodes ?? [])], 'id');
  return { ...stored, ...season, episodes: episodes.map(withDownloadFlag) };
});

function setFavourite(state: SeasonState, { id, favourite, collectionId }: EpisodeFavourite) {
  const season = state.data[collectionId];
  // Unknown season or episode: the same state object goes back, so nothing draws again. Ids are
  // compared strictly, so "5" does not match 5.
  if (!season?.episodes?.some((episode) => episode.id === id)) return state;
  const episodes = season.episodes.map((episode) =>
    episode.id === id ? { ...episode, favourite } : episode,
  );
  return { ...state, data: { ...state.data, [collectionId]: { ...season, episodes } } };
}

export const seasonReducer = (
  state: SeasonState = noPagedRecords,
  action: SeasonAction,
): SeasonState =>
  action.type === Types.FAVOURITE_SEASON_SUCCESS
    ? setFavourite(state, action.payload)
    : reducePages(state, action);
