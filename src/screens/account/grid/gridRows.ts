import { CARDS_PER_ROW } from '../../../theme/grid';
import { Styles } from '../../../theme/styles';

/** As many rows as fill the screen. */
const ROWS_IN_VIEW = 3;

/** The items in rows of so many. */
export function getGridVideoRows<Item>(
  items: readonly Item[] | null | undefined,
  perRow = CARDS_PER_ROW,
): { videos: Item[] }[] {
  const all = items ?? [];
  return Array.from({ length: Math.ceil(all.length / perRow) }, (_, row) => ({
    videos: all.slice(row * perRow, (row + 1) * perRow),
  }));
}

/** How high the empty space is that a short grid leaves below itself. */
export function calculateFocusGuideFooter(rowCount: number): number {
  const missing = Math.max(0, ROWS_IN_VIEW - rowCount) || 0;
  return missing * (Styles.CARD_HEIGHT + Styles.GUTTER_LARGE);
}
