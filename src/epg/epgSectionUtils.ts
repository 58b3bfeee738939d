import { sendError } from '../core/log/crashReporting';
import { BucketType, EContentType } from '../data/content/enums';
import type { ContentItem, DenormalizedBucket, Id } from '../data/content/types';
import { FocusKeys } from '../focus/focusKeys';
import { currentFocusKeyRef } from '../focus/state';

// --- The guide as rows of a section ---

/** A row of the guide: its time controls, its time bar or one of its channels. */
export type EPGGridRow = ContentItem & {
  bucketId: string;
  isDateSelector: boolean;
  isTimeIndicator?: boolean;
  showFooter: boolean;
  /** Counts from 1; 0 for the two rows above the channels. */
  epgChannelNumber: number;
  epgChannelsCount: number;
};

type Row = DenormalizedBucket | EPGGridRow;

/** Whether a row is a guide that the list shows as several rows. */
export const isBucketEPGType = (bucket: DenormalizedBucket) =>
  bucket.type === BucketType.EPG && bucket.contentList.length > 0;

export const isBucketEPGChannel = (row: Row): row is EPGGridRow =>
  row.type === EContentType.EPG && 'programmes' in row && Boolean(row.programmes?.length);

/** The rows above the channels carry the first channel's fields. */
export function epgChannelTransform({ bucketId, contentList }: DenormalizedBucket): EPGGridRow[] {
  const epgChannelsCount = contentList.length;
  const [first] = contentList;
  if (!first) return [];
  const dateSelector = {
    isDateSelector: true,
    showFooter: false,
    epgChannelNumber: 0,
    epgChannelsCount,
    bucketId,
    ...first,
    id: first.id ?? `EPG_HEADER_${bucketId}`,
  };
  const channels = contentList.map((channel, index) => ({
    isDateSelector: false,
    showFooter: index + 1 === epgChannelsCount,
    epgChannelNumber: index + 1,
    epgChannelsCount,
    bucketId,
    ...channel,
  }));
  return [dateSelector, { ...dateSelector, isTimeIndicator: true }, ...channels];
}

// --- Focus in the guide ---

type EPGKeyType = Extract<keyof typeof FocusKeys, `EPG_${string}`>;

export function getEPGFocusKey(
  keyType: EPGKeyType,
  bucketId: string,
  rowId: Id,
  programmeId?: Id,
  endDate?: number,
): string {
  const key = `${keyType}-${bucketId}-${rowId}`;
  return keyType === FocusKeys.EPG_CHANNEL_PROGRAMME ? `${key}-${programmeId}-${endDate}` : key;
}

const PROGRAMME_KEY =
  /EPG_CHANNEL_PROGRAMME-.{4}-\d{5}\.\d{3,4}-(\d{7}|EPG_CHANNEL_NO_MESSAGE)-\d*/;
const OTHER_KEY = /EPG_.*-.{4}-\d{5}\.\d{3,4}\.*/;

/** Reports a key of another form; it is used all the same. */
export function validateEPGFocusKey(key: string): boolean {
  const pattern = key.startsWith(FocusKeys.EPG_CHANNEL_PROGRAMME) ? PROGRAMME_KEY : OTHER_KEY;
  if (pattern.test(key)) return true;
  sendError(new Error(`Invalid EPG key ${key} does not match validator /${pattern.source}/`));
  return false;
}

export const isEPGFocusKey = (key = currentFocusKeyRef.current) =>
  Boolean(key?.startsWith(FocusKeys.EPG_PREFIX));

/** The guide category that has focus. */
function getFocusedEPGID(): string | undefined {
  const key = currentFocusKeyRef.current;
  if (!key) return undefined;
  if (isEPGFocusKey(key)) validateEPGFocusKey(key);
  return key.match(/EPG_(?:\w+-)?.*-(\d*)\./)?.[1];
}

export const isEPGFocused = (categoryId: Id) =>
  isEPGFocusKey() && getFocusedEPGID() === String(categoryId);
