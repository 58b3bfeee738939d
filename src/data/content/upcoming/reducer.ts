/*
 * Keeps the keys of the upcoming events with their loading state and paging. A first page replaces
 * the keys and a further one adds to them. The events themselves are not held here: the selector
 * looks the keys up in the content slice.
 */
import { transformV2PaginationToV4 } from '../../../core/http/apiHelpers';
import { union } from '../../core/dataUtils';
import { ContentTransformers } from '../transformers';
import type { Paging } from '../types';
import { UpcomingActionTypes as Types, type UpcomingAction, type UpcomingPage } from './actions';

export type UpcomingState = {
  error: boolean;
  ids: string[];
  isFetching: boolean;
  paging: Paging;
};

/**
 * `isFetching` starts as true, so a list not yet asked for reads as loading; emptying returns to
 * this state.
 */
const initialState: UpcomingState = {
  error: false,
  ids: [],
  isFetching: true,
  paging: { lastSeen: null, moreDataAvailable: false, page: 0 },
};

const hasUpcomingEvents = (
  answer: UpcomingPage,
): answer is UpcomingPage & Required<Pick<UpcomingPage, 'events'>> => Boolean(answer.events);

export function upcomingReducer(state = initialState, action: UpcomingAction): UpcomingState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
    case Types.FETCH_NEXT_PAGE_REQUEST:
      // The keys, paging and an earlier error stay until the answer arrives.
      return { ...state, isFetching: true };
    case Types.FETCH_SUCCESS:
    case Types.FETCH_NEXT_PAGE_SUCCESS: {
      // An answer without `events` counts as an empty page.
      const events = hasUpcomingEvents(action.payload) ? action.payload.events : [];
      const { ids } = ContentTransformers.normalizeContentList(events);
      // With `union`, an event that moves onto the next page between two requests is still listed
      // once.
      return {
        ids: action.type === Types.FETCH_SUCCESS ? ids : union(state.ids, ids),
        isFetching: false,
        error: false,
        paging: transformV2PaginationToV4(action.payload),
      };
    }
    case Types.FETCH_FAILURE:
      // Keys and paging survive, so the events already loaded can still be shown.
      return { ...state, isFetching: false, error: true };
    case Types.EMPTY_UPCOMING_EVENTS:
      return initialState;
    default:
      return state;
  }
}
