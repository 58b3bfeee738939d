/*
 * Defines the messages through which live events are loaded, counted and kept up to date. Fetch
 * requests, ADD_EVENT and REMOVE_EVENT are carried out by the sagas, which answer with the
 * success, failure, count, ADDED_EVENT and REMOVED_EVENT actions that change the state. To report
 * an event that began or ended, dispatch addEvent or removeEvent; the past-tense actions alone
 * leave the count as it was.
 */
import { createAction } from '../../core/createAction';
import type { ContentItem } from '../types';

/** A live event that began or ended. */
export type LiveEventMessage = Partial<ContentItem> & { id: string | number; live?: boolean };

/** One page of live or upcoming events, as the back end lists them. */
export type EventPage = {
  /**
   * May be missing, which the reducer takes as an empty page.
   */
  events?: ContentItem[];
  totalResults: number;
  page: number;
  totalPages: number;
};

export type EventPageQuery = { p?: number; rpp?: number };

export const LiveEventActionTypes = {
  FETCH_REQUEST: '[LiveEvent] FETCH_REQUEST',
  FETCH_SUCCESS: '[LiveEvent] FETCH_SUCCESS',
  FETCH_FAILURE: '[LiveEvent] FETCH_FAILURE',
  FETCH_NEXT_PAGE_REQUEST: '[LiveEvent] FETCH_NEXT_PAGE_REQUEST',
  FETCH_NEXT_PAGE_SUCCESS: '[LiveEvent] FETCH_NEXT_PAGE_SUCCESS',
  SET_COUNT: '[LiveEvent] SET_COUNT',
  INCREMENT_COUNT: '[LiveEvent] INCREMENT_COUNT',
  DECREMENT_COUNT: '[LiveEvent] DECREMENT_COUNT',
  ADD_EVENT: '[LiveEvent] ADD_EVENT',
  ADDED_EVENT: '[LiveEvent] ADDED_EVENT',
  REMOVE_EVENT: '[LiveEvent] REMOVE_EVENT',
  REMOVED_EVENT: '[LiveEvent] REMOVED_EVENT',
} as const;

const Types = LiveEventActionTypes;

type LiveEventChange = {
  /** Whether the loaded list takes part, or only the count. */
  shouldUpdateContent: boolean;
  content: LiveEventMessage;
};

export const LiveEventActions = {
  fetchRequest: (payload: EventPageQuery) => createAction(Types.FETCH_REQUEST, payload),
  fetchSuccess: (payload: EventPage) => createAction(Types.FETCH_SUCCESS, payload),
  // Serves first and further pages alike and carries no error.
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
  fetchNextPageRequest: (payload: EventPageQuery) =>
    createAction(Types.FETCH_NEXT_PAGE_REQUEST, payload),
  // Kept apart from fetchSuccess because this page extends the loaded list, while a first page
  // replaces it.
  fetchNextPageSuccess: (payload: EventPage) =>
    createAction(Types.FETCH_NEXT_PAGE_SUCCESS, payload),
  setCount: (payload: number) => createAction(Types.SET_COUNT, payload),
  incrementCount: () => createAction(Types.INCREMENT_COUNT),
  decrementCount: () => createAction(Types.DECREMENT_COUNT),
  addEvent: (payload: LiveEventChange) => createAction(Types.ADD_EVENT, payload),
  addedEvent: (payload: LiveEventMessage) => createAction(Types.ADDED_EVENT, payload),
  removeEvent: (payload: LiveEventChange) => createAction(Types.REMOVE_EVENT, payload),
  // Takes the bare id, since nothing else is needed to find the entry.
  removedEvent: (payload: LiveEventMessage['id']) => createAction(Types.REMOVED_EVENT, payload),
};

/**
 * Derived from the creators, so a new creator joins the union by itself.
 */
export type LiveEventAction = ReturnType<(typeof LiveEventActions)[keyof typeof LiveEventActions]>;
