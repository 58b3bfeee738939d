import type { PagedRecords } from '../../../data/content/pagedRecords';
import { SeasonSelectors as Seasons } from '../../../data/content/season/selectors';
import type { Season } from '../../../data/content/season/types';
import { SeriesSelectors as AllSeries } from '../../../data/content/series/selectors';
import type { Series } from '../../../data/content/series/types';
import { memoiseLast } from '../../../data/core/memoiseLast';

/** What can be asked of all seasons, and of all series. Each answer is the same until it changes. */
function selectAll<Key extends string, Item>(key: Key) {
  const getState = (state: Record<Key, PagedRecords<Item>>) => state[key];
  const list = memoiseLast(({ ids, data }: PagedRecords<Item>) =>
    ids.flatMap((id) => data[id] ?? []),
  );
  const getData = (state: Record<Key, PagedRecords<Item>>) => list(state[key]);
  return { getState, getData, makeGetState: () => getState, makeGetData: () => getData };
}

export const SeasonSelectors = {
  ...Seasons,
  ...selectAll<'season', Season>('season'),
  makeGetSeasonById: () => Seasons.getSeasonById,
};

export const SeriesSelectors = {
  ...AllSeries,
  ...selectAll<'series', Series>('series'),
  makeGetSeriesById: () => AllSeries.getSeriesById,
};
