import { sortBy, union } from '../../core/dataUtils';
import type { SectionAnswer } from '../actions';
import { ContentSection } from '../enums';
import { contentInitialState, sectionInitialState } from '../initialState';
import { keepSame } from '../keepSame';
import { ContentTransformers, type NormalizedSection } from '../transformers';
import type {
  BucketShortcuts,
  ContentBucket,
  ContentItem,
  ContentState,
  SectionState,
} from '../types';
import { addContents, patch } from './changes';

/** Rows that shortcuts name come first, in the order of the shortcuts. */
function orderBucketIds(
  shortcuts: BucketShortcuts['items'] | undefined,
  bucketIds: string[],
): string[] {
  if (!shortcuts) return bucketIds;
  const named = shortcuts.map(({ exid }) => exid).filter((exid) => bucketIds.includes(exid));
  return union(named, bucketIds);
}

function toRows(answer: SectionAnswer) {
  if (answer.section === ContentSection.PLAYLIST && answer.playlist) {
    return ContentTransformers.transformPlaylistInfoToBuckets(answer.playlist);
  }
  if (answer.section === ContentSection.HISTORY) {
    return ContentTransformers.transformHistoryToBuckets(answer);
  }
  if (answer.section === ContentSection.FAVOURITE) {
    return ContentTransformers.transformFavouritesToBuckets(answer);
  }
  return answer.buckets ?? [];
}

/** The page of one row goes behind what the row holds already. */
function joinRowPage(
  stored: ContentState['buckets'],
  { buckets }: NormalizedSection,
  bucketId: string,
): Record<string, ContentBucket> {
  const before = stored[bucketId];
  const page = buckets.byId[bucketId];
  if (!before || !page) return buckets.byId;
  const contentList = union(before.contentList, page.contentList);
  return { ...buckets.byId, [bucketId]: { ...page, isFetchingNext: false, contentList } };
}

/**
 * Stores the answer to a section request: the section's first page, a further one, or a page of one
 * row. A page whose cursor is the stored one brings no new rows.
 */
export function storeSectionAnswer(state: ContentState, answer: SectionAnswer): ContentState {
  const { section, paginatedBucketId, paging, playlist } = answer;
  const stored: SectionState | undefined = state.sections[section];
  const rows = ContentTransformers.normalizeData(toRows(answer));

  const isNewPage = stored?.paging.lastSeen !== paging?.lastSeen;
  const bucketIds = union(stored?.bucketIds ?? [], isNewPage ? rows.buckets.allIds : []);
  const isFurtherPage = Boolean(stored?.paging.lastSeen);
  const shortcuts = isFurtherPage ? stored?.bucketShortcuts : answer.bucketShortcuts;

  const changes: Partial<SectionState> = {
    background: answer.background ?? stored?.background,
    sectionHasBackgroundVideo:
      rows.sectionHasBackgroundVideo || Boolean(stored?.sectionHasBackgroundVideo),
    bucketIds: keepSame(stored?.bucketIds, orderBucketIds(shortcuts?.items, bucketIds)),
    bucketShortcuts: shortcuts ?? stored?.bucketShortcuts ?? sectionInitialState.bucketShortcuts,
    isFetching: false,
    isFetchingNext: false,
    error: false,
    seo: answer.seo,
  };
  if (!paginatedBucketId) {
    changes.paging = playlist?.paging ?? paging ?? sectionInitialState.paging;
    changes.heroes = answer.heroes ?? null;
  }

  const buckets = paginatedBucketId
    ? joinRowPage(state.buckets, rows, paginatedBucketId)
    : rows.buckets.byId;
  const next = { ...state, buckets: { ...state.buckets, ...buckets } };
  return addContents(patch(next, 'sections', section, changes), rows.contents.byId);
}

/** Sections that nobody has asked for yet can't be out of date. */
export const expireSections = (state: ContentState): ContentState => ({
  ...state,
  sections: Object.fromEntries(
    Object.entries(state.sections).map(([name, section]) => [
      name,
      section === contentInitialState.sections[name] ? section : { ...section, renewal: 'due' },
    ]),
  ),
});

/** The programmes of other hours than the new answer's, which the viewer may be looking at, stay. */
function keepOtherHours(stored: ContentItem | undefined, item: ContentItem): ContentItem {
  const { programmes = [] } = item;
  const [first, last] = [programmes[0], programmes.at(-1)];
  if (!first || !last || !stored?.programmes) return item;
  const others = stored.programmes.filter(
    ({ startDate, endDate }) => endDate <= first.startDate || startDate >= last.endDate,
  );
  return { ...item, programmes: sortBy([...others, ...programmes], 'startDate') };
}

type Renewal = { section: string; fresh: ContentState; at: number };

/** What was loaded anew takes the place of a section's rows at once. */
export function replaceSection(state: ContentState, { section, fresh, at }: Renewal): ContentState {
  const buckets = { ...state.buckets };
  for (const id of state.sections[section]?.bucketIds ?? []) delete buckets[id];
  for (const [id, row] of Object.entries(fresh.buckets)) buckets[id] = { ...row, renewedAt: at };
  const contents = Object.fromEntries(
    Object.entries(fresh.contents).map(([key, item]) => [
      key,
      keepOtherHours(state.contents[key], item),
    ]),
  );
  const renewed = { ...(fresh.sections[section] ?? sectionInitialState), isAsked: true };
  const next = { ...state, buckets, sections: { ...state.sections, [section]: renewed } };
  return addContents(next, contents);
}
