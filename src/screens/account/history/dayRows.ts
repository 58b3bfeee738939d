import { useMemo, useState } from 'react';
import { ContentSection } from '../../../data/content/enums';
import { ContentSelectors } from '../../../data/content/selectors';
import type { ContentItem } from '../../../data/content/types';
import { useStore } from '../../../store/useStore';
import { ACCOUNT_PAGE_CARDS_PER_ROW } from '../../../theme/grid';
import { getGridVideoRows } from '../grid/gridRows';

export type DayRow = {
  /** The row bears the date. */
  isFirstDateRow: boolean;
  videos: ContentItem[];
  timestamp: number;
};

type DayGroup = { timestamp: number; videos: ContentItem[] };

/** Each day in rows of its own. Videos without a known day are handed over under 0, and left out. */
export const getDayRows = (groups: DayGroup[], perRow = ACCOUNT_PAGE_CARDS_PER_ROW): DayRow[] =>
  groups
    .filter(({ timestamp }) => timestamp !== 0)
    .flatMap(({ timestamp, videos }) =>
      getGridVideoRows(videos, perRow).map((row, index) => ({
        ...row,
        isFirstDateRow: index === 0,
        timestamp,
      })),
    );

export function useDateGroupRows(): DayRow[] {
  const [getDayGroups] = useState(ContentSelectors.makeGetDayGroups);
  const groups = useStore((store) => getDayGroups(store, ContentSection.HISTORY));
  return useMemo(() => getDayRows(groups), [groups]);
}
