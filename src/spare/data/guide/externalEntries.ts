import { time1day } from '../../../data/content/epgProgrammeUtils';
import { sortBy } from '../../../data/core/dataUtils';
import { memoiseLast } from '../../../data/core/memoiseLast';
import type { externalEPGReducer } from '../../../data/guide/externalEpg';
import type { ExternalEPGItem } from '../../../data/guide/types';

type State = { externalEPG: ReturnType<typeof externalEPGReducer> };

/** What is still to come within a day; with the flag, what has begun already too. */
export function filterAndSort(
  entries: readonly ExternalEPGItem[],
  includeStarted?: boolean,
  now = Date.now(),
  horizon = Date.now() + time1day,
): ExternalEPGItem[] {
  const shown = entries.filter(
    ({ startTime }) => startTime < horizon && (includeStarted || startTime > now),
  );
  return sortBy(shown, 'startTime');
}

const getState = ({ externalEPG }: State) => externalEPG;
const getData = ({ externalEPG }: State) =>
  externalEPG.ids.flatMap((id) => externalEPG.data[id] ?? []);
const getSortedData = (state: State, includeStarted?: boolean, now?: number) =>
  filterAndSort(getData(state), includeStarted, now);

export const ExternalEPGSelectors = {
  getState,
  getData,
  getSortedData,
  makeGetState: () => getState,
  makeGetData: () => memoiseLast(getData),
  makeGetSortedData: () => memoiseLast(getSortedData),
};
