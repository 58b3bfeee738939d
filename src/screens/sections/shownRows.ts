import { type EPGGridRow, isBucketEPGChannel } from '../../epg/epgSectionUtils';
import { isRowOfNothing } from '../../rows/rowItems';
import type { SectionRow } from './useSectionDataHook';

/** A time bar stays on top only over a guide that is long enough to scroll. */
const CHANNELS_UNDER_PINNED_BAR = 3;

const isLongGuide = (rows: readonly SectionRow[], timeBar: number) => {
  const channels = rows.slice(timeBar + 1, timeBar + 1 + CHANNELS_UNDER_PINNED_BAR);
  return channels.length === CHANNELS_UNDER_PINNED_BAR && channels.every(isBucketEPGChannel);
};

/** A row of a guide: its time controls, its time bar or one of its channels. */
export const isGuideRow = (row?: SectionRow): row is EPGGridRow =>
  row !== undefined && 'isDateSelector' in row;

const isTimeBar = (row: SectionRow): row is EPGGridRow =>
  isGuideRow(row) && Boolean(row.isTimeIndicator);

/** The rows that have something to show. A guide's controls stand over any channel that does. */
export function getShownRows(rows: readonly SectionRow[]): SectionRow[] {
  const isShownChannel = (row: SectionRow): row is EPGGridRow =>
    isGuideRow(row) && !row.isDateSelector && isBucketEPGChannel(row);
  const guides = new Set(rows.filter(isShownChannel).map(({ bucketId }) => bucketId));
  return rows.filter((row) => {
    if (isGuideRow(row)) return row.isDateSelector ? guides.has(row.bucketId) : isShownChannel(row);
    return row.contentList.length > 0 && !isRowOfNothing(row.contentList);
  });
}

/** The places of the time bars under which channels scroll. */
export const getPinnedRows = (rows: readonly SectionRow[]): number[] =>
  rows.flatMap((row, index) => (isTimeBar(row) && isLongGuide(rows, index) ? index : []));

/** Tells the rows of a section apart, those of one guide too. */
export const getRowKey = (row: SectionRow, index: number): string =>
  isGuideRow(row) ? `${row.id}_${index}` : row.bucketId;
