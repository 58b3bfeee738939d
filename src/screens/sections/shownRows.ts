import { isBucketEPGChannel } from '../../epg/epgSectionUtils';
import { isRowOfNothing } from '../../rows/rowItems';
import type { SectionRow } from './useSectionDataHook';

/** The rows that have something to show. */
export const getShownRows = (rows: readonly SectionRow[]): SectionRow[] =>
  rows.filter((row) => {
    if (!('contentList' in row)) return isBucketEPGChannel(row);
    return row.contentList.length > 0 && !isRowOfNothing(row.contentList);
  });

/** Tells the rows of a section apart, those of one guide too. */
export const getRowKey = (row: SectionRow, index: number): string =>
  'isDateSelector' in row ? `${row.id}_${index}` : row.bucketId;
