/*
 * Loads the seasons next to the current one and holds them as the row of tabs. An effect makes the
 * first request; after that `loadEnd` asks from the outermost tab and `addTabs` joins the answer
 * to the row. Until the first answer there is no row, so `tabs` is undefined and `loadEnd` does
 * nothing.
 */
import { useCallback, useContext, useEffect, useRef, useState } from 'react';
import { SeriesApi } from '../../../data/content/series/sagas';
import type { AdjacentSeasons, SeasonSummary } from '../../../data/content/series/types';
import type { Id } from '../../../data/content/types';
import { navigate } from '../../../navigation/navigationService';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { ComposedPageContext } from '../../page/ComposedPageContext';
import { addTabs, getFirstTabs, SEASONS_PER_PAGE, type SeasonTabs } from './tabUtils';

export type SeasonTabsProps = { seriesId: Id; currentSeason: SeasonSummary };

async function fetchAdjacentSeasons(seriesId: Id, seasonId: Id) {
  try {
    return await SeriesApi.getAdjacentSeasons(seriesId, seasonId, SEASONS_PER_PAGE);
  } catch (error) {
    // Failure becomes `undefined`: the first request then falls back to the current season alone,
    // and a later one leaves the row and its open end as they were, so the end can be tried again.
    console.warn(error, 'ERROR fetching adjacent seasons');
    return undefined;
  }
}

/** The seasons around the current one: none until the first answer, more with each end reached. */
export function useSeasonTabs({ seriesId, currentSeason }: SeasonTabsProps) {
  const { watchlistId } = useContext(ComposedPageContext);
  const [row, setRow] = useState<SeasonTabs>();
  const isLoading = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a page drawn anew brings an equal season
  useEffect(() => {
    // Turns false on unmount or for another season, so that a late answer can't replace the newer
    // row.
    let isCurrent = true;
    fetchAdjacentSeasons(seriesId, currentSeason.id).then((answer) => {
      // The page's own season is known in any case.
      if (isCurrent) setRow(getFirstTabs(currentSeason, answer ?? {}));
    });
    return () => {
      isCurrent = false;
    };
  }, [seriesId, currentSeason.id]);

  // Lets `loadEnd` read the newest row without depending on it, which keeps the callback the same
  // while the row grows.
  const latest = useRef(row);
  latest.current = row;

  const loadEnd = useCallback(
    async (end: keyof AdjacentSeasons) => {
      const { tabs = [], openEnds } = latest.current ?? {};
      const last = tabs.at(end === 'precedingSeasons' ? 0 : -1);
      // A ref blocks a second request at once, where state would wait for the next render; one
      // flag serves both ends.
      if (!last || !openEnds?.[end] || isLoading.current) return;
      isLoading.current = true;
      const answer = await fetchAdjacentSeasons(seriesId, last.id);
      isLoading.current = false;
      if (answer) setRow((before) => before && addTabs(before, end, answer));
    },
    [seriesId],
  );
  const openSeason = useCallback(
    (season: SeasonSummary) => navigate(STACK_NAMES.Season, { ...season, watchlistId }),
    [watchlistId],
  );
  return { ...row, loadEnd, openSeason };
}
