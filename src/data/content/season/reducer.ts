import { union, uniqBy } from '../../core/dataUtils';
import { ContentDownloadPermissions } from '../enums';
import { type SeasonAction, SeasonActionTypes as Types } from './actions';
import type { Episode, Season, SeasonState } from './types';

const initialState: SeasonState = {
  isFetching: false,
  isFetchingNext: false,
  error: false,
  data: {},
  ids: [],
};

const withDownloadFlag = (episode: Episode): Episode => ({
  ...episode,
  isDownloadable:
    Boolean(episode.isDownloadable) ||
    episode.contentDownload?.permission === ContentDownloadPermissions.ALLOWED,
});

/** The episodes of a further page go behind those that the season has. */
function storeSeason(state: SeasonState, season: Season, stored?: Season): SeasonState {
  const episodes = uniqBy([...(stored?.episodes ?? []), ...(season.episodes ?? [])], 'id');
  const record = { ...stored, ...season, episodes: episodes.map(withDownloadFlag) };
  return {
    ...initialState,
    ids: union(state.ids, [season.id]),
    data: { ...state.data, [season.id]: record },
  };
}

export function seasonReducer(
  state: SeasonState = initialState,
  action: SeasonAction,
): SeasonState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
      return { ...state, isFetching: true, isFetchingNext: false, error: false };
    case Types.FETCH_NEXT_REQUEST:
      return { ...state, isFetching: false, isFetchingNext: true, error: false };
    case Types.FETCH_SUCCESS:
      return storeSeason(state, action.payload);
    case Types.FETCH_NEXT_SUCCESS:
      return storeSeason(state, action.payload, state.data[action.payload.id]);
    case Types.FETCH_FAILURE:
      return { ...state, isFetching: false, isFetchingNext: false, error: true };
    default:
      return state;
  }
}
