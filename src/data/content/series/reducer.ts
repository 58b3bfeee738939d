import { union, uniqBy } from '../../core/dataUtils';
import { failed, loaded, loadingFirstPage, loadingNextPage, noPagedRecords } from '../pagedRecords';
import { type SeriesAction, SeriesActionTypes as Types } from './actions';
import type { Series, SeriesState } from './types';

const SeriesTransformers = {
  normalize(series: Series, state: SeriesState, isNextPage: boolean) {
    const stored = isNextPage ? state.data[series.id] : undefined;
    const record = isNextPage
      ? {
          ...stored,
          ...series,
          seasons: uniqBy([...(stored?.seasons ?? []), ...(series.seasons ?? [])], 'seasonNumber'),
        }
      : series;
    return { ids: union(state.ids, [series.id]), data: { ...state.data, [series.id]: record } };
  },
};

export function seriesReducer(
  state: SeriesState = noPagedRecords,
  action: SeriesAction,
): SeriesState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
      return { ...state, ...loadingFirstPage };
    case Types.FETCH_NEXT_REQUEST:
      return { ...state, ...loadingNextPage };
    case Types.FETCH_SUCCESS:
      return { ...SeriesTransformers.normalize(action.payload, state, false), ...loaded };
    case Types.FETCH_NEXT_SUCCESS:
      return { ...SeriesTransformers.normalize(action.payload, state, true), ...loaded };
    case Types.FETCH_FAILURE:
      return { ...state, ...failed };
    default:
      return state;
  }
}
