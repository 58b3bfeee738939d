import { memoiseLast } from '../../core/memoiseLast';
import { pagedRecordSelectors } from '../pagedRecords';
import type { Series } from './types';

const { getState, getData, getById } = pagedRecordSelectors<'series', Series>('series');

export const SeriesSelectors = {
  getState,
  getData,
  getSeriesById: getById,
  makeGetState: () => memoiseLast(getState),
  makeGetData: () => memoiseLast(getData),
  makeGetSeriesById: () => memoiseLast(getById),
};
