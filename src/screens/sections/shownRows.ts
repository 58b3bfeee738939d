import { type EPGGridRow, isBucketEPGChannel } from '../../epg/epgSectionUtils';
import { isRowOfNothing } from '../../rows/rowItems';
import type { SectionRow } from './useSectionDataHook';

/** A time bar stays on top only over a guide that is long enough to scroll. */
const CHANNELS_UNDER_PINNED_BAR = 3;

const isLongGuide = (rows: readonly SectionRow[], timeBar: number) => {
  const channels = rows.slice(timeBar + 1, timeBar + 1 + CHANNELS_UNDER_PINNED_BAR);
  return channels.length === CHANNELS_UNDER_PINNED_BAR && channels.every(isBucketEPGChannel);
};

const isTimeBar = (row: SectionRow): row is EPGGridRow =>
  'isTimeIndicator' in row && Boolean(row.isTimeIndicator);

/** The rows that have something to show. */
export const getShownRows = (rows: readonly SectionRow[]): SectionRow[] =>
  rows.filter((row, index) => {
    if ('contentList' in row) return row.contentList.length > 0 && !isRowOfNothing(row.contentList);
    return isBucketEPGChannel(row) || (isTimeBar(row) && isLongGuide(rows, index));
  });

/** The places of the time bars under which channels scroll. */
export const getPinnedRows = (rows: readonly SectionRow[]): number[] =>
  rows.flatMap((row, index) => (isTimeBar(row) && isLongGuide(rows, index) ? index : []));

/** Tells the rows of a section apart, those of one guide too. */
export const getRowKey = (row: SectionRow, index: number): string =>
  'isDateSelector' in row ? `${row.id}_${index}` : row.bucketId;
