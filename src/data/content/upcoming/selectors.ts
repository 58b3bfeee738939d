/*
 * Joins two slices into one row: `upcoming` gives the keys, flags and paging, and `content` the
 * items for those keys.
 */
import { memoiseLast } from '../../core/memoiseLast';
import { BucketType } from '../enums';
import { ContentSelectors } from '../selectors';
import type { ContentState } from '../types';
import { UpcomingTypes } from './actions';
import type { UpcomingState } from './reducer';

type State = { upcoming: UpcomingState; content: ContentState };

/** The upcoming events in the shape of a content row. */
function getEventsState(state: State) {
  return {
    ...state.upcoming,
    rowTypeData: { title: UpcomingTypes.UPCOMING_EVENTS },
    contentList: ContentSelectors.getContentArrayByIds(state, state.upcoming.ids),
    bucketId: UpcomingTypes.UPCOMING_EVENTS,
    exid: null,
    type: BucketType.LIVE,
  };
}

export const UpcomingSelectors = {
  // Each call makes a selector with a memory of its own, so a caller should keep the one it made
  // rather than make another for each read.
  makeGetEventsState: () => memoiseLast(getEventsState),
};
