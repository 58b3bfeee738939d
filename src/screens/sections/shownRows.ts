import { isBucketEPGChannel } from '../../epg/data/epgSectionUtils';
import type { SectionRow } from './useSectionDataHook';

/** The rows that have something to show. */
export const getShownRows = (rows: readonly SectionRow[]): SectionRow[] =>
  rows.filter((row) => ('contentList' in row ? row.contentList.length : isBucketEPGChannel(row)));

/** Tells the rows of a section apart, those of one guide too. */
export const getRowKey = (row: SectionRow, index: number): string =>
  'isDateSelector' in row ? `${row.id}_${index}` : row.bucketId;
