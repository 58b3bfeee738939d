/*
 * Reads one stored series by its id, for sagas and screens.
 */
import { selectRecord } from '../pagedRecords';
import type { Series } from './types';

export const SeriesSelectors = { getSeriesById: selectRecord<'series', Series>('series') };
