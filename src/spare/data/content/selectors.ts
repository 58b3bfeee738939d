import { eventsInitialState, tagInitialState } from '../../../data/content/initialState';
import {
  forScreen,
  ContentSelectors as InUse,
  LiveEventSelectors as LiveEvents,
} from '../../../data/content/selectors';
import type { ContentListState, ContentState, Id } from '../../../data/content/types';
import { calculateTranslateYDistance } from './rows';

type State = { content: ContentState };

const getContents = (state: State) => state.content.contents;
const getContentStartDate = (state: State, key: string) => getContents(state)[key]?.startDate;
const getHeroes = (state: State, section: string) => InUse.getSection(state, section).heroes;
const getBucketCanPaginate = (state: State, bucketId?: string) =>
  Boolean(bucketId && InUse.getBucketById(state, bucketId)?.paging?.moreDataAvailable);

const withItems = (state: State, list: ContentListState) => ({
  ...list,
  contentList: InUse.getContentArrayByIds(state, list.contentList),
});
const getContentsByEventId = (state: State, eventId: Id) =>
  withItems(state, state.content.events[eventId] ?? eventsInitialState);
const getContentsByTag = (state: State, tag: Id) =>
  withItems(state, state.content.tags[tag] ?? tagInitialState);

function getTranslateYDistance(
  state: State,
  section: string,
  cardHeight?: number,
  playlistCardHeight?: number,
): number {
  if (!cardHeight || !playlistCardHeight) {
    console.debug('Content Selectors: no card height set');
    return 0;
  }
  const { bucketIds } = InUse.getSection(state, section);
  const rows = bucketIds.flatMap((id) => InUse.getBucketById(state, id) ?? []);
  return rows.length ? calculateTranslateYDistance(rows, cardHeight, playlistCardHeight) : 0;
}

export const ContentSelectors = {
  ...InUse,
  getContents,
  getContentList: InUse.getContentArrayByIds,
  getContentStartDate,
  getContentsByEventId,
  getContentsByTag,
  getHeroes,
  getBucketCanPaginate,
  makeGetState: forScreen(InUse.getState),
  makeGetContent: forScreen(InUse.getContent),
  makeGetContents: forScreen(getContents),
  makeGetContentStartDate: forScreen(getContentStartDate),
  makeGetContentsByEventId: forScreen(getContentsByEventId),
  makeGetContentsByTag: forScreen(getContentsByTag),
  makeGetHeroes: forScreen(getHeroes),
  makeGetBucketById: forScreen(InUse.getBucketById),
  makeGetBucketCanPaginate: forScreen(getBucketCanPaginate),
  makeGetSectionCanPaginate: forScreen(InUse.getSectionCanPaginate),
  makeGetTranslateYDistance: forScreen(getTranslateYDistance),
};

/** Each gives the same answer until it changes, so none needs a memory of its own. */
export const LiveEventSelectors = {
  ...LiveEvents,
  makeGetState: () => LiveEvents.getState,
  makeGetData: () => LiveEvents.getData,
  makeGetBucket: () => LiveEvents.getBucket,
  makeGetTotalCount: () => LiveEvents.getTotalCount,
};
