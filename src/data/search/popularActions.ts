/*
 * Describes the messages by which the two popular rows are loaded and paged. One request fills
 * both rows at once, while a further page belongs to a single row, named by its bucketId. The
 * sagas answer requests with success or failure actions, and the reducer works on the union of
 * them all.
 */
import type { ContentItem } from '../content/types';
import { createAction } from '../core/createAction';

type Page = { page: number; totalPages: number };

export type PopularEvents = Page & { events: ContentItem[] | null };
export type PopularVods = Page & { vods: ContentItem[] | null };
export type PopularAnswer = { popularEvents: PopularEvents; popularVods: PopularVods };

/** The names of the two rows, and their ids as rows. */
export const PopularTypes = {
  POPULAR_EVENTS: 'popularEvents',
  POPULAR_VODS: 'popularVods',
} as const;
export type PopularType = (typeof PopularTypes)[keyof typeof PopularTypes];

export type PopularPageQuery = { bucketId: PopularType; p: number };

/**
 * Looks for the field and not its value, so a page whose events are null still counts as one of
 * events.
 */
export const hasPopularEvents = (page: PopularEvents | PopularVods): page is PopularEvents =>
  'events' in page;

export const PopularActionTypes = {
  FETCH_REQUEST: '[Popular] FETCH_REQUEST',
  FETCH_SUCCESS: '[Popular] FETCH_SUCCESS',
  FETCH_FAILURE: '[Popular] FETCH_FAILURE',
  FETCH_NEXT_PAGE_REQUEST: '[Popular] FETCH_NEXT_PAGE_REQUEST',
  FETCH_NEXT_PAGE_SUCCESS: '[Popular] FETCH_NEXT_PAGE_SUCCESS',
} as const;

const Types = PopularActionTypes;

export const PopularActions = {
  fetchPopularRequest: () => createAction(Types.FETCH_REQUEST),
  fetchPopularSuccess: (payload: PopularAnswer) => createAction(Types.FETCH_SUCCESS, payload),
  fetchPopularFailure: () => createAction(Types.FETCH_FAILURE),
  fetchPopularNextPageRequest: (payload: PopularPageQuery) =>
    createAction(Types.FETCH_NEXT_PAGE_REQUEST, payload),
  // The saga adds the bucketId, which tells the reducer which row grows.
  fetchPopularNextPageSuccess: (
    payload: (PopularEvents | PopularVods) & { bucketId: PopularType },
  ) => createAction(Types.FETCH_NEXT_PAGE_SUCCESS, payload),
};

/**
 * Derived from the creators, so a new creator widens what the reducer may receive.
 */
export type PopularAction = ReturnType<(typeof PopularActions)[keyof typeof PopularActions]>;
