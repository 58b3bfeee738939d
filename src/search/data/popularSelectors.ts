/*
 * Presents each popular list of the store as a row like those of a section, with its ids looked up
 * in the shared content. The selectors read the popular slice directly and throw without it, while
 * the entries added to composedRows at module load check for it first.
 */
import { BucketType } from '../../data/content/enums';
import { getContentArrayByIds } from '../../data/content/lookup';
import { composedRows } from '../../data/content/selectors';
import type { ContentState } from '../../data/content/types';
import { memoiseLast } from '../../data/core/memoiseLast';
import { type PopularType, PopularTypes } from './popularActions';
import type { PopularState } from './popularReducer';

/** The slice comes with the search screen. */
type State = { content: ContentState; popular: PopularState };

/**
 * The slice is spread first, so the fields below win over its own of the same name. Each call
 * builds a new object.
 */
const getRow = (state: State, bucketId: PopularType) => ({
  ...state.popular[bucketId],
  rowTypeData: { title: bucketId },
  contentList: getContentArrayByIds(state, state.popular[bucketId].ids),
  bucketId,
  exid: null,
  type: bucketId === PopularTypes.POPULAR_EVENTS ? BucketType.LIVE : BucketType.VOD,
});

const getState = (state: State) => state.popular;
const getEventsState = (state: State) => getRow(state, PopularTypes.POPULAR_EVENTS);
const getVodsState = (state: State) => getRow(state, PopularTypes.POPULAR_VODS);

export const PopularSelectors = {
  getState,
  getEventsState,
  getVodsState,
  // A factory, so that each caller has its own wrapper.
  makeGetState: () => memoiseLast(getState),
  makeGetEventsState: () => memoiseLast(getEventsState),
  makeGetVodsState: () => memoiseLast(getVodsState),
};

for (const [bucketId, getBucket] of [
  [PopularTypes.POPULAR_EVENTS, getEventsState],
  [PopularTypes.POPULAR_VODS, getVodsState],
] as const) {
  composedRows[bucketId] = (state) => ('popular' in state ? getBucket(state as State) : null);
}
