import { memoiseLast } from '../../core/memoiseLast';
import { pagedRecordSelectors } from '../pagedRecords';
import type { Season } from './types';

const { getState, getData, getById } = pagedRecordSelectors<'season', Season>('season');

export const SeasonSelectors = {
  getState,
  getData,
  getSeasonById: getById,
  makeGetState: () => memoiseLast(getState),
  makeGetData: () => memoiseLast(getData),
  makeGetSeasonById: () => memoiseLast(getById),
};
