import type { ContentItem, Id } from '../../../data/content/types';
import { CARDS_PER_ROW } from '../../../theme/grid';

type Cell = { order: number; content?: ContentItem; videoId?: Id };

/** Live events laid out in rows; `order` is a cell's column. */
type LiveGrid = { rowIds: number[]; videosPerRow: Record<number, Cell[]> };

export function getGridRows(items: ContentItem[], perRow = CARDS_PER_ROW): LiveGrid {
  const rowIds = Array.from({ length: Math.ceil(items.length / perRow) || 1 }, (_, row) => row);
  const cellsOf = (row: number): Cell[] =>
    items.slice(row * perRow, (row + 1) * perRow).map((content, order) => ({ content, order }));
  return { rowIds, videosPerRow: Object.fromEntries(rowIds.map((row) => [row, cellsOf(row)])) };
}

/** The column of the next cell in the last row: that of the cell right above it. */
function getLastEventOrderOnPreviousRow({ rowIds, videosPerRow }: LiveGrid): number {
  const last = videosPerRow[rowIds.at(-1) ?? 0] ?? [];
  const above = videosPerRow[rowIds.at(-2) ?? -1];
  return above?.[last.length]?.order ?? (last.at(-1)?.order ?? -1) + 1;
}

/** The grid with one event more; the given one stays as it was. */
export function insertNewEvent(grid: LiveGrid, videoId: Id): LiveGrid {
  const { rowIds, videosPerRow } = grid;
  const lastRow = rowIds.at(-1) ?? 0;
  const cells = videosPerRow[lastRow] ?? [];
  if (cells.length >= CARDS_PER_ROW) {
    const newRow = lastRow + 1;
    return {
      rowIds: [...rowIds, newRow],
      videosPerRow: { ...videosPerRow, [newRow]: [{ order: 0, videoId }] },
    };
  }
  const cell = { order: getLastEventOrderOnPreviousRow(grid), videoId };
  return { rowIds, videosPerRow: { ...videosPerRow, [lastRow]: [...cells, cell] } };
}
