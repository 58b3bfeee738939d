/*
 * Describes the messages of the hosted search: whole searches, further pages of one part, and
 * emptying. A search request carries its text, which the reducer notes at once, and the sagas
 * answer with success or failure. Results hold content keys only, while the items travel beside
 * them as data.
 */
import { createAction } from '../core/createAction';
import type { SearchItems, SearchResult } from './hosted/transformer';

/** One part of a search: its label and the filter string of the hosted index. */
export type SearchFilterEntry = { label: string; content?: string };

type SearchOptions = { facets?: string[]; facetFilters?: string[]; locale?: string };

type SearchRequest = SearchOptions & { query: string; filters?: SearchFilterEntry[] };

type SearchNextPageRequest = SearchOptions & {
  /**
   * Must be the text of the current search; a page for another one is dropped on arrival.
   */
  query: string;
  /**
   * Counted from zero, so 1 asks for the second page.
   */
  page: number;
  /**
   * Its label picks the result that grows; left out, the query runs unfiltered under the label of
   * DEFAULT_FILTER.
   */
  filter?: SearchFilterEntry;
};

/**
 * The prefix keeps these apart from the popular actions, which also have a FETCH_REQUEST.
 */
export const LegacySearchActionTypes = {
  EMPTY: '[Algolia Search] EMPTY',
  FETCH_SEARCH_REQUEST: '[Algolia Search] FETCH_REQUEST',
  FETCH_SEARCH_SUCCESS: '[Algolia Search] FETCH_SUCCESS',
  FETCH_SEARCH_FAILURE: '[Algolia Search] FETCH_FAILURE',
  FETCH_SEARCH_NEXT_PAGE_REQUEST: '[Algolia Search] FETCH_NEXT_PAGE_REQUEST',
  FETCH_SEARCH_NEXT_PAGE_SUCCESS: '[Algolia Search] FETCH_NEXT_PAGE_SUCCESS',
  FETCH_SEARCH_NEXT_PAGE_FAILURE: '[Algolia Search] FETCH_NEXT_PAGE_FAILURE',
} as const;

const Types = LegacySearchActionTypes;

export const LegacySearchActions = {
  empty: () => createAction(Types.EMPTY),
  fetchSearchRequest: (payload: SearchRequest) => createAction(Types.FETCH_SEARCH_REQUEST, payload),
  fetchSearchSuccess: (payload: { query: string; results: SearchResult[]; data: SearchItems }) =>
    createAction(Types.FETCH_SEARCH_SUCCESS, payload),
  fetchSearchFailure: (query: string) => createAction(Types.FETCH_SEARCH_FAILURE, query),
  fetchSearchNextPageRequest: (payload: SearchNextPageRequest) =>
    createAction(Types.FETCH_SEARCH_NEXT_PAGE_REQUEST, payload),
  fetchSearchNextPageSuccess: (payload: { result: SearchResult; data: SearchItems }) =>
    createAction(Types.FETCH_SEARCH_NEXT_PAGE_SUCCESS, payload),
  fetchSearchNextPageFailure: () => createAction(Types.FETCH_SEARCH_NEXT_PAGE_FAILURE),
};

export type LegacySearchAction = ReturnType<
  (typeof LegacySearchActions)[keyof typeof LegacySearchActions]
>;
