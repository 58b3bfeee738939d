/*
 * Keeps the loaded series by id and joins their pages of seasons.
 */
import { uniqBy } from '../../core/dataUtils';
import { createPagedReducer, noPagedRecords } from '../pagedRecords';
import { type SeriesAction, SeriesActionTypes } from './actions';
import type { Series, SeriesState } from './types';

const reducePages = createPagedReducer<Series>(SeriesActionTypes, (series, stored) => {
  // A first page is stored as it came, so `seasons` may be missing.
  if (!stored) return series;
  // Seasons are told apart by number, not by id.
  const seasons = uniqBy([...(stored.seasons ?? []), ...(series.seasons ?? [])], 'seasonNumber');
  return { ...stored, ...series, seasons };
});

export const seriesReducer = (
  state: SeriesState = noPagedRecords,
  action: SeriesAction,
): SeriesState => reducePages(state, action);
