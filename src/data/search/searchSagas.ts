/*
 * Runs searches against the hosted index and puts their outcome into the store. A search sends one
 * query per filter and waits for them together; a further page sends a single one. As takeEvery
 * lets earlier handlers go on, a handler checks after its wait whether its text is still the one
 * in the search slice, and puts nothing if it is not.
 */
import { all, call, put, select, takeEvery } from 'redux-saga/effects';
import { guarded } from '../core/sagaGuard';
import { legacySearchapi, type SearchAnswer } from './hosted/client';
import {
  DEFAULT_FILTER,
  getFacetsFiltersFromPayload,
  getFacetsFromPayload,
  getFiltersFromPayload,
  getQueryFromPayload,
} from './hosted/payload';
import { SearchTransformer } from './hosted/transformer';
import {
  type LegacySearchAction,
  LegacySearchActions,
  LegacySearchActionTypes as Types,
} from './searchActions';
import type { SearchState } from './searchReducer';

/** The viewer goes on typing while answers are under way; only those to the latest text count. */
function* isLatestQuery(query: string) {
  // The reducer has stored the text before a saga sees the request, so the newest one is already
  // in the state. Two searches for the same text both count.
  const latest: string = yield select((state: { search: SearchState }) => state.search.query);
  return latest === query;
}

/**
 * The error is logged even for an outdated text, but the action is put only for the current one;
 * otherwise an old error would mark a search that is still running.
 */
function* fail(query: string, error: unknown, failure: LegacySearchAction) {
  console.debug('>>>zop-brevan:content:saga:handleFetchSearchRequest:err', error);
  if (yield* isLatestQuery(query)) yield put(failure);
}

function* handleFetchSearchRequest({
  payload,
}: ReturnType<typeof LegacySearchActions.fetchSearchRequest>) {
  const query = getQueryFromPayload(payload);
  try {
    const filters = getFiltersFromPayload(payload);
    // The queries run side by side, and the answers come in the order of the filters. One failed
    // query fails the whole search, so no partial results are stored.
    const answers: SearchAnswer[] = yield all(
      filters.map(({ content }) =>
        call(legacySearchapi.getSearch, {
          facets: getFacetsFromPayload(payload),
          filters: content,
          query,
          facetFilters: getFacetsFiltersFromPayload(payload),
        }),
      ),
    );
    // The flags need no action here, as the newer search clears them with its own outcome.
    if (!(yield* isLatestQuery(query))) return;
    // Positions must match those of the answers, as normalizeResponses joins the two by index.
    const labels = filters.map(({ label }) => label);
    const outcome = SearchTransformer.normalizeResponses(answers, labels, query, payload.locale);
    yield put(LegacySearchActions.fetchSearchSuccess(outcome));
  } catch (error) {
    yield* fail(query, error, LegacySearchActions.fetchSearchFailure(query));
  }
}

function* handleFetchSearchNextPageRequest({
  payload,
}: ReturnType<typeof LegacySearchActions.fetchSearchNextPageRequest>) {
  // Without a filter the content is undefined, and the query covers everything.
  const { query, page, filter = DEFAULT_FILTER, locale } = payload;
  try {
    const answer: SearchAnswer = yield call(legacySearchapi.getSearch, {
      facets: getFacetsFromPayload(payload),
      filters: filter.content,
      page,
      query,
      facetFilters: getFacetsFiltersFromPayload(payload),
    });
    if (!(yield* isLatestQuery(query))) return;
    // The label leads the reducer to the result that takes the new ids.
    yield put(
      LegacySearchActions.fetchSearchNextPageSuccess({
        result: SearchTransformer.normalizeResponse(answer, filter.label),
        data: SearchTransformer.normalizeData(answer, locale),
      }),
    );
  } catch (error) {
    yield* fail(query, error, LegacySearchActions.fetchSearchNextPageFailure());
  }
}

export const searchSagas = [
  takeEvery(Types.FETCH_SEARCH_REQUEST, guarded(handleFetchSearchRequest)),
  takeEvery(Types.FETCH_SEARCH_NEXT_PAGE_REQUEST, guarded(handleFetchSearchNextPageRequest)),
];
