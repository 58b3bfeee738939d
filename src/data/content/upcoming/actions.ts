/*
 * Defines the actions that load, extend and empty the list of upcoming events. Requests carry the
 * query and successes the page received; the sagas answer the former with the latter, and the
 * reducer handles both.
 */
import { createAction } from '../../core/createAction';
import type { EventPage } from '../liveEvent/actions';

export type UpcomingPage = Omit<EventPage, 'totalResults'>;

/**
 * The saga fills in page 1 and 25 events per page where `p` and `rpp` are missing.
 */
export type UpcomingQuery = {
  p?: number;
  rpp?: number;
  bucketId?: string;
  displayGeoblockedLive?: boolean;
};

/** The id under which the upcoming events stand as a row. */
export const UpcomingTypes = { UPCOMING_EVENTS: 'upcomingEvents' } as const;

/**
 * The next page has no failure type of its own: both requests end in `FETCH_FAILURE`. `as const`
 * keeps the texts literal, which lets a `switch` on the type narrow the payload.
 */
export const UpcomingActionTypes = {
  FETCH_REQUEST: '[Upcoming] FETCH_REQUEST',
  FETCH_SUCCESS: '[Upcoming] FETCH_SUCCESS',
  FETCH_FAILURE: '[Upcoming] FETCH_FAILURE',
  FETCH_NEXT_PAGE_REQUEST: '[Upcoming] FETCH_NEXT_PAGE_REQUEST',
  FETCH_NEXT_PAGE_SUCCESS: '[Upcoming] FETCH_NEXT_PAGE_SUCCESS',
  EMPTY_UPCOMING_EVENTS: '[Upcoming] EMPTY_UPCOMING_EVENTS',
} as const;

const Types = UpcomingActionTypes;

export const UpcomingActions = {
  fetchRequest: (payload: UpcomingQuery) => createAction(Types.FETCH_REQUEST, payload),
  fetchSuccess: (payload: UpcomingPage) => createAction(Types.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
  fetchNextPageRequest: (payload: UpcomingQuery) =>
    createAction(Types.FETCH_NEXT_PAGE_REQUEST, payload),
  fetchNextPageSuccess: (payload: UpcomingPage) =>
    createAction(Types.FETCH_NEXT_PAGE_SUCCESS, payload),
  emptyUpcomingEvents: () => createAction(Types.EMPTY_UPCOMING_EVENTS),
};

/**
 * Derived from the creators, so a new creator joins the union by itself.
 */
export type UpcomingAction = ReturnType<(typeof UpcomingActions)[keyof typeof UpcomingActions]>;
