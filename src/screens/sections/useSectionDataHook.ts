import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { isEqual } from '../../core/values';
import { BucketType } from '../../data/content/enums';
import { ContentSelectors } from '../../data/content/selectors';
import type { DenormalizedBucket, SectionState } from '../../data/content/types';
import { type EPGGridRow, epgChannelTransform, isBucketEPGType } from '../../epg/epgSectionUtils';
import type { RootState } from '../../store/rootReducers';

/** A row of the list: a row of cards, or one of the rows that a guide is made of. */
export type SectionRow = DenormalizedBucket | EPGGridRow;

type Heroes = NonNullable<SectionState['heroes']>;
const NO_HEROES: Heroes = [];

/** They follow every change, as programmes come and go. */
const PROGRAMME_ROWS: readonly (string | undefined)[] = [BucketType.EPG, BucketType.EPG_NOW_NEXT];

/**
 * Rows count as unchanged while each holds as many items as before: a watched minute or a live flag
 * redraws no page.
 */
export const areRowsSame = (
  one: readonly DenormalizedBucket[],
  other: readonly DenormalizedBucket[],
): boolean =>
  one.length === other.length &&
  one.every((row, index) => {
    const twin = other[index];
    const isUnchanged =
      row.bucketId === twin?.bucketId &&
      row.renewedAt === twin.renewedAt &&
      row.contentList.length === twin.contentList.length;
    return row === twin || (isUnchanged && !PROGRAMME_ROWS.includes(row.type));
  });

const isSectionSame = (one: SectionState, other: SectionState) =>
  one.isFetching === other.isFetching &&
  one.isFetchingNext === other.isFetchingNext &&
  one.bucketIds.length === other.bucketIds.length;

/** The rows with each guide taken apart; the very same list when there is none. */
export function combineRows(buckets: DenormalizedBucket[]): SectionRow[] {
  if (!buckets.some(isBucketEPGType)) return buckets;
  return buckets.flatMap((row): SectionRow[] =>
    isBucketEPGType(row) ? epgChannelTransform(row) : [row],
  );
}

/**
 * All that a section page reads of its section. What the page is drawn from keeps its identity
 * until a count changes. One caller serves one section: give it a key of the section's name.
 */
export function useSectionDataHook({ sectionId }: { sectionId: string }) {
  const getRows = useMemo(ContentSelectors.makeGetSectionBucketsDenormalized, []);
  const getSection = (state: RootState) => ContentSelectors.getSection(state, sectionId);
  const buckets = useSelector((state: RootState) => getRows(state, sectionId, true), areRowsSame);
  const heroes = useSelector((state: RootState) => getSection(state).heroes ?? NO_HEROES, isEqual);
  const section = useSelector(getSection, isSectionSame);
  const { lastSeen, moreDataAvailable } = useSelector(
    (state: RootState) => getSection(state).paging,
  );
  const hasFailed = useSelector((state: RootState) => {
    const { error, isRefused } = getSection(state);
    return error && !isRefused;
  });
  const combinedBuckets = useMemo(() => combineRows(buckets), [buckets]);
  return {
    buckets,
    combinedBuckets,
    heroes,
    isFetching: section.isFetching,
    isFetchingNext: section.isFetchingNext,
    lastSeen,
    moreDataAvailable,
    section,
    hasFailed,
  };
}
