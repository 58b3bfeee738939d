import { isBucketEPGChannel } from '../../epg/data/epgSectionUtils';
import type { SectionRow } from './useSectionDataHook';

/** From so many channels on, a guide keeps its time bar, whatever the bar itself holds. */
const CHANNELS_UNDER_A_TIME_BAR = 3;

const isTimeBar = (row: SectionRow) => 'isTimeIndicator' in row && Boolean(row.isTimeIndicator);

export const hasChannelsBelow = (rows: readonly SectionRow[], index: number) =>
  rows
    .slice(index + 1, index + 1 + CHANNELS_UNDER_A_TIME_BAR)
    .filter((row) => isBucketEPGChannel(row)).length === CHANNELS_UNDER_A_TIME_BAR;

/** The rows that have something to show. */
export const getShownRows = (rows: readonly SectionRow[]): SectionRow[] =>
  rows.filter(
    (row, index) =>
      isBucketEPGChannel(row) ||
      ('contentList' in row && row.contentList.length > 0) ||
      (isTimeBar(row) && hasChannelsBelow(rows, index)),
  );

/** Tells the rows of a section apart, those of one guide too. */
export function getRowKey(row: SectionRow, index: number): string {
  if ('isDateSelector' in row) return `${row.id}_${index}`;
  return row.bucketId;
}
