/*
 * Builds the two popular rows for the screen by joining the keys of the popular slice with the
 * items of the content slice. Loading the module also enters both selectors in composedRows under
 * their row ids.
 */
import { BucketType } from '../content/enums';
import { getContentArrayByIds } from '../content/lookup';
import { composedRows } from '../content/selectors';
import type { ContentItem, ContentState } from '../content/types';
import { memoiseLast } from '../core/memoiseLast';
import { type PopularType, PopularTypes } from './popularActions';
import type { PopularRow, PopularState } from './popularReducer';

/** The slice comes with the search screen. */
type State = { content: ContentState; popular: PopularState };

/** Gives the same row until its part of the slice or one of its items changes. */
function makeGetRow(bucketId: PopularType, type: BucketType) {
  // Each row has a memo of its own; in a shared one, reading the two rows in turn would push out
  // the other's result.
  const toRow = memoiseLast((row: PopularRow, contentList: ContentItem[]) => ({
    ...row,
    rowTypeData: { title: bucketId },
    contentList,
    bucketId,
    exid: null,
    type,
  }));
  return (state: State) => {
    const row = state.popular[bucketId];
    return toRow(row, getContentArrayByIds(state, row.ids));
  };
}

const getState = (state: State) => state.popular;
const getEventsState = makeGetRow(PopularTypes.POPULAR_EVENTS, BucketType.LIVE);
const getVodsState = makeGetRow(PopularTypes.POPULAR_VODS, BucketType.VOD);

export const PopularSelectors = {
  getState,
  getEventsState,
  getVodsState,
};

for (const [bucketId, getBucket] of [
  [PopularTypes.POPULAR_EVENTS, getEventsState],
  [PopularTypes.POPULAR_VODS, getVodsState],
] as const) {
  // While the popular slice is not yet in the store, the answer is null; reading the row would
  // throw.
  composedRows[bucketId] = (state) => ('popular' in state ? getBucket(state as State) : null);
}
