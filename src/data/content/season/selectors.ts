/*
 * Reads one stored season by its id, for sagas and screens.
 */
import { selectRecord } from '../pagedRecords';
import type { Season } from './types';

export const SeasonSelectors = { getSeasonById: selectRecord<'season', Season>('season') };
