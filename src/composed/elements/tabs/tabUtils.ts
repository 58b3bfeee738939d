import type { AdjacentSeasons, SeasonSummary } from '../../../data/content/series/types';
import type { Id } from '../../../data/content/types';
import { FocusKeys } from '../../../focus/focusKeys';

/** Seasons asked for on either side of one. */
export const SEASONS_PER_PAGE = 20;

/** Stand for the seasons of a first answer, as many as it can hold. */
export const PLACEHOLDERS: readonly SeasonSummary[] = Array.from(
  { length: 2 * SEASONS_PER_PAGE + 1 },
  (_, index) => ({ id: index, seasonNumber: index }),
);

export const TAB_FOCUS_KEY = `${FocusKeys.COMPOSED_PAGE_PREFIX}TAB`;

/** All tabs of a row bear the season that its page is about. */
export const getTabFocusKey = (currentSeasonId: Id, { seasonNumber }: SeasonSummary) =>
  `${TAB_FOCUS_KEY}-${currentSeasonId}-${seasonNumber}`;

export const keyExtractor = ({ id }: SeasonSummary) => `${id}`;

/** Whether a season has something to watch. */
const removeEmptySeasons = (season?: SeasonSummary) => (season?.episodeCount ?? 0) > 0;

/** Whether there may be more seasons before the first tab, and after the last one. */
type OpenEnds = Record<keyof AdjacentSeasons, boolean>;

export type SeasonTabs = { tabs: readonly SeasonSummary[]; openEnds: OpenEnds };

const isFullPage = (seasons: readonly SeasonSummary[]) => seasons.length === SEASONS_PER_PAGE;

/** The current season among its neighbours. */
export function getFirstTabs(current: SeasonSummary, answer: AdjacentSeasons): SeasonTabs {
  const before = (answer.precedingSeasons ?? []).filter(removeEmptySeasons);
  const after = (answer.followingSeasons ?? []).filter(removeEmptySeasons);
  return {
    tabs: [...before, current, ...after],
    openEnds: { precedingSeasons: isFullPage(before), followingSeasons: isFullPage(after) },
  };
}

/** The tabs with those that an answer brought for one end. */
export function addTabs(
  { tabs, openEnds }: SeasonTabs,
  end: keyof AdjacentSeasons,
  answer: AdjacentSeasons,
): SeasonTabs {
  const seasons = (answer[end] ?? []).filter(removeEmptySeasons);
  return {
    tabs: end === 'precedingSeasons' ? [...seasons, ...tabs] : [...tabs, ...seasons],
    openEnds: { ...openEnds, [end]: openEnds[end] && isFullPage(seasons) },
  };
}
