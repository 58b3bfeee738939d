import { union, uniqBy } from '../../core/dataUtils';
import { ContentDownloadPermissions } from '../enums';
import { failed, loaded, loadingFirstPage, loadingNextPage, noPagedRecords } from '../pagedRecords';
import { type EpisodeFavourite, type SeasonAction, SeasonActionTypes as Types } from './actions';
import type { Episode, Season, SeasonState } from './types';

const withDownloadFlag = (episode: Episode): Episode => ({
  ...episode,
  isDownloadable:
    Boolean(episode.isDownloadable) ||
    episode.contentDownload?.permission === ContentDownloadPermissions.ALLOWED,
});

const SeasonTransformers = {
  normalize(season: Season, state: SeasonState, isNextPage: boolean) {
    const stored = isNextPage ? state.data[season.id] : undefined;
    const episodes = uniqBy([...(stored?.episodes ?? []), ...(season.episodes ?? [])], 'id');
    return {
      ids: union(state.ids, [season.id]),
      data: {
        ...state.data,
        [season.id]: { ...stored, ...season, episodes: episodes.map(withDownloadFlag) },
      },
    };
  },
};

function setFavourite(state: SeasonState, { id, favourite, collectionId }: EpisodeFavourite) {
  const season = state.data[collectionId];
  if (!season?.episodes?.some((episode) => episode.id === id)) return state;
  const episodes = season.episodes.map((episode) =>
    episode.id === id ? { ...episode, favourite } : episode,
  );
  return { ...state, data: { ...state.data, [collectionId]: { ...season, episodes } } };
}

export function seasonReducer(
  state: SeasonState = noPagedRecords,
  action: SeasonAction,
): SeasonState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
      return { ...state, ...loadingFirstPage };
    case Types.FETCH_NEXT_REQUEST:
      return { ...state, ...loadingNextPage };
    case Types.FETCH_SUCCESS:
      return { ...SeasonTransformers.normalize(action.payload, state, false), ...loaded };
    case Types.FETCH_NEXT_SUCCESS:
      return { ...SeasonTransformers.normalize(action.payload, state, true), ...loaded };
    case Types.FETCH_FAILURE:
      return { ...state, ...failed };
    case Types.FAVOURITE_SEASON_SUCCESS:
      return setFavourite(state, action.payload);
    default:
      return state;
  }
}
