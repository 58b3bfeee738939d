/*
 * Turns the three view requests into service calls and puts the outcome back as success or failure
 * actions. A fetch or an update of a whole view claims that view's entry in `latestRequests`
 * before its call and swaps the claim for the answer afterwards; a next page only compares the
 * entry before and after its own call. When the entry has changed meanwhile, the outcome is
 * dropped without an action, so late answers can't overwrite newer ones. Next pages find their
 * call and transformer in a table keyed by the kind of the listed content.
 */
import { call, put, takeEvery } from 'redux-saga/effects';
import { isRefusal } from '../../../core/http/answers';
import { guarded } from '../../core/sagaGuard';
import type { PlaylistAnswer } from '../actions';
import { ContentApi } from '../api';
import { ContentSection, Endpoints, ViewType } from '../enums';
import { SeasonApi } from '../season/sagas';
import { SeriesApi } from '../series/sagas';
import { getPlaylistBucketId } from '../transformers';
import { ViewApi } from './api';
import { ViewTransformers } from './transformers';
import type { ComposedView, ViewElement } from './types';
import { getViewId, ViewActionTypes as Types, ViewActions } from './viewData';

const DEFAULT_PAGE = 20;
/**
 * Sent for playlists whatever `rpp` the request carries; of `toQuery` they only use `lastSeen`.
 */
const PLAYLIST_PAGE = 25;

type Action<Creator extends keyof typeof ViewActions> = ReturnType<(typeof ViewActions)[Creator]>;

/**
 * Of each view, the newest request for the whole of it, then its answer. What was asked before it may
 * come after it, and is of no more use.
 */
const latestRequests = new Map<string, object>();

function* handleViewFetchRequest({ payload }: Action<'fetch'>) {
  const { type, id = '', timezone, urlOverride } = payload;
  const viewId = getViewId(type, id);
  // The payload object itself is the claim and is compared by identity, so a later request with
  // equal fields but its own payload still takes over.
  latestRequests.set(viewId, payload);
  try {
    const view: ComposedView = yield call(ViewApi.getView, type, id, timezone, urlOverride);
    if (latestRequests.get(viewId) !== payload) return;
    const answer = { ...view, id, viewTemplate: type };
    // Must come before the put: a next page asked for in response to the success has to capture
    // this answer. One asked for while the fetch was still running captured the payload, no longer
    // matches, and is dropped.
    latestRequests.set(viewId, answer);
    yield put(ViewActions.fetchSuccess(answer));
  } catch (error) {
    if (latestRequests.get(viewId) !== payload) return;
    yield put(ViewActions.fetchFailure({ ...payload, isRefused: isRefusal(error) }));
  }
}

type NextRequest = Action<'fetchNext'>['payload'];

/** The next page of one of the view's lists, by the kind of what is listed. */
const NEXT_PAGES: Record<string, (request: NextRequest) => Promise<ViewElement[]>> = {
  async [ViewType.RELATED](request) {
    const answer = await ViewApi.getRelated(request.type, request.id ?? '', toQuery(request));
    return ViewTransformers.normalizeRelatedContent(answer, toPage(request));
  },
  // The id is that of the paged element, not of the view, since a season's list may stand in
  // another view.
  async [ViewType.SEASON](request) {
    const season = await SeasonApi.get(request.attributes.id ?? '', toQuery(request));
    return ViewTransformers.normalizeSeason(season, toPage(request));
  },
  async [ViewType.SERIES](request) {
    const series = await SeriesApi.getById(request.attributes.id ?? '', toQuery(request));
    return ViewTransformers.normalizeSeries(series, toPage(request));
  },
  async [ViewType.PLAYLIST](request) {
    const { id = '' } = request;
    const answer = await ContentApi.getSection({
      section: ContentSection.PLAYLIST,
      bucketId: getPlaylistBucketId(id),
      endpoint: Endpoints.PLAYLIST,
      id: Number(id),
      sectionProps: { lastSeen: toQuery(request).lastSeen, resultPerPage: PLAYLIST_PAGE },
    });
    return ViewTransformers.normalizePlaylist(answer as PlaylistAnswer, toPage(request));
  },
  [ViewType.SEARCH]: getNextResults,
  [ViewType.GRID]: getNextResults,
};

/**
 * A hoisted function, because the table above reads it while the module loads. It needs no paging,
 * as `newUrl` already names the place to go on from.
 */
async function getNextResults({ attributes, timezone }: NextRequest) {
  return ViewTransformers.normalizeSearch(await ViewApi.update(attributes.newUrl ?? '', timezone));
}

const toPage = ({ attributes, id, type, seriesId }: NextRequest) => ({
  attributes,
  id,
  viewTemplate: type,
  seriesId,
});

/** A list that doesn't tell how far it goes would only get its first page again. */
function toQuery({ attributes: { paging }, rpp = DEFAULT_PAGE }: NextRequest) {
  // Thrown inside the async entries of the table, so it arrives as a rejected call and ends in
  // `fetchFailure`.
  if (!paging) throw new Error('The list has no paging');
  return { rpp, lastSeen: paging.lastSeen ?? undefined };
}

function* handleViewFetchNextRequest({ payload }: Action<'fetchNext'>) {
  const viewId = getViewId(payload.type, payload.id);
  // Read but not replaced: several next pages of one view don't cancel each other, nor a running
  // fetch or update.
  const latest = latestRequests.get(viewId);
  try {
    const kind = payload.attributes.type ?? '';
    // The own-key check keeps a kind such as "constructor" from finding a function inherited from
    // Object.
    const getNextPage = Object.hasOwn(NEXT_PAGES, kind) ? NEXT_PAGES[kind] : undefined;
    if (!getNextPage) {
      console.debug(`${kind} is not supported yet, to make it work, add support in zop-brevan`);
      return;
    }
    const newElements: ViewElement[] = yield call(getNextPage, payload);
    if (latestRequests.get(viewId) !== latest) return;
    yield put(ViewActions.fetchNextSuccess({ ...toPage(payload), newElements }));
  } catch (error) {
    if (latestRequests.get(viewId) !== latest) return;
    yield put(ViewActions.fetchFailure({ ...payload, isRefused: isRefusal(error) }));
  }
}

function* handleUpdateFetchRequest({ payload }: Action<'update'>) {
  const { newUrl, type, id, timezone } = payload;
  const viewId = getViewId(type, id);
  // Shares its entry with a fetch of the same view: "search" without an id and with the id
  // "search" give one key, so whichever was asked last wins.
  latestRequests.set(viewId, payload);
  try {
    const view: ComposedView = yield call(ViewApi.update, newUrl, timezone);
    if (latestRequests.get(viewId) !== payload) return;
    const answer = { ...view, id: viewId, viewTemplate: type };
    latestRequests.set(viewId, answer);
    yield put(ViewActions.updateSuccess(answer));
  } catch (error) {
    if (latestRequests.get(viewId) !== payload) return;
    yield put(ViewActions.fetchFailure({ ...payload, isRefused: isRefusal(error) }));
  }
}

/**
 * Every request runs, so different views load side by side; `latestRequests` sorts out the
 * outdated ones per view.
 */
export const viewSagas = [
  takeEvery(Types.FETCH_REQUEST, guarded(handleViewFetchRequest)),
  takeEvery(Types.FETCH_NEXT_REQUEST, guarded(handleViewFetchNextRequest)),
  takeEvery(Types.UPDATE_REQUEST, guarded(handleUpdateFetchRequest)),
];
