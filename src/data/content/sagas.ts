/*
 * Answers the request actions for content: a worker reads what it needs from the state, calls the
 * API and puts a success or failure action for the reducers. Workers catch their own errors, so
 * one failed request does not stop later ones. Where several requests may rightly run side by
 * side, as for sections or guides, each gets its own worker; elsewhere a newer request replaces
 * the older. Answers that come too late are dropped, either by racing the call against the action
 * that outdates it or by comparing the state before and after.
 */
import { call, put, race, select, take, takeEvery, takeLatest } from 'redux-saga/effects';
import { failureFields } from '../../core/http/answers';
import { guarded } from '../core/sagaGuard';
import { ContentActions, type SectionAnswer, ContentActionTypes as Types } from './actions';
import {
  ContentApi,
  type ContentListAnswer,
  type EPGProgrammesAnswer,
  type SectionRequest,
} from './api';
import { isEmptied, renewSection } from './renewal';
import { getSectionPage } from './sectionPage';
import { ContentSelectors } from './selectors';
import type { BucketShortcuts, ContentItem, ContentState, ServerBucket } from './types';

/**
 * The action that a creator returns, so a handler's payload type follows the creator without being
 * declared again.
 */
type Request<Creator extends keyof typeof ContentActions> = ReturnType<
  (typeof ContentActions)[Creator]
>;

/** A request that may come without its payload, and from another saga. */
type OptionalRequest<Payload> = { type?: string; payload?: Payload };

function logFailure(handler: string, error: unknown): void {
  console.debug(`>>>zop-brevan:content:saga:${handler}:err`, error);
}

// --- Sections and rows ---

/** Whether what a further page goes behind was emptied meanwhile, or is now another page. */
function isLeftOver(
  { section, bucketId }: SectionRequest,
  before: ContentState,
  now: ContentState,
): boolean {
  // A row that was not stored when asked for has nothing to be compared with, so its answer is
  // kept. Otherwise the cursor must be the same: asked behind `a3` while the row now stands at
  // `a2` means that the first page came anew, and adding the answer would leave a gap.
  if (bucketId) {
    const [asked, stored] = [before.buckets[bucketId], now.buckets[bucketId]];
    return Boolean(asked) && (!stored || asked?.paging?.lastSeen !== stored.paging?.lastSeen);
  }
  // For a section only the loss of its cursor counts, as after emptying. A cursor that merely
  // moved on, from `s1` to `s2`, does not make the answer a leftover.
  const hasPages = (state: ContentState) => Boolean(state.sections[section]?.paging.lastSeen);
  return hasPages(before) && !hasPages(now);
}

function* fetchSectionPage(payload: SectionRequest, isNextPage: boolean, handler: string) {
  // Read once before the call, for two uses: the page is asked for on the basis of this state, and
  // `isLeftOver` later compares it with the state at the time of the answer.
  const state: ContentState = yield select(ContentSelectors.getState);
  try {
    const success: SectionAnswer = yield call(getSectionPage, payload, state, isNextPage);
    if (isNextPage && isLeftOver(payload, state, yield select(ContentSelectors.getState))) return;
    yield put(ContentActions.fetchContentSuccess(success));
  } catch (error) {
    logFailure(handler, error);
    // A late failure is dropped like a late page; otherwise it would mark as failed a section that
    // was emptied in the meantime.
    if (isNextPage && isLeftOver(payload, state, yield select(ContentSelectors.getState))) return;
    // The section and row asked for come after the spread, so fields of the same name from the
    // error cannot put the mark elsewhere.
    yield put(
      ContentActions.fetchContentFailure({
        ...failureFields(error),
        section: payload?.section,
        bucketId: payload?.bucketId,
      }),
    );
  }
}

function* handleFetchContentRequest({ payload }: Request<'fetchContentRequest'>) {
  // A first page does not depend on a cursor, so only emptying outdates it. The race then cancels
  // the load, and neither success nor failure is put.
  yield race([
    call(fetchSectionPage, payload, false, 'handleFetchContentRequest'),
    take(isEmptied(payload.section)),
  ]);
}

/**
 * Needs no race: `fetchSectionPage` checks further pages itself, for rows as well as for sections.
 */
function* handleFetchNextContentRequest({ payload }: Request<'fetchContentNextPageRequest'>) {
  yield* fetchSectionPage(payload, true, 'handleFetchNextContentRequest');
}

function* handleFetchBucketShortcuts({ payload }: Request<'fetchContentBucketShortcutsRequest'>) {
  try {
    const { section, sectionProps } = payload;
    const state: ContentState = yield select(ContentSelectors.getState);
    const bucketShortcuts: BucketShortcuts = yield call(ContentApi.getBucketShortcuts, {
      sectionName: section,
      lastSeen: sectionProps?.lastSeen,
      resultPerPage: sectionProps?.resultPerPage,
    });
    // The paging is the section's as it stood before the call, not as it may be by now.
    yield put(
      ContentActions.fetchContentBucketShortcutsSuccess({
        section,
        paging: state.sections[section]?.paging,
        bucketShortcuts: { ...bucketShortcuts },
      }),
    );
  } catch (error) {
    // Only logged: no failure action is put, so the state does not show that the shortcuts are
    // missing.
    logFailure('handleFetchBucketShortcuts', error);
  }
}

// --- Items ---

function* handleFavouriteContentRequest({ payload }: Request<'favouriteContentRequest'>) {
  try {
    const { id, type, favourite } = payload;
    const change = favourite ? ContentApi.createVodFavourite : ContentApi.deleteVodFavourite;
    const answer: object = yield call(change, id);
    // What was asked for comes after the answer and wins over it, so an empty answer is enough to
    // set the flag.
    yield put(ContentActions.favouriteContentSuccess({ ...answer, id, type, favourite }));
  } catch (error) {
    logFailure('handleFavouriteContentRequest', error);
    yield put(ContentActions.favouriteContentFailure({ ...failureFields(error), id: payload?.id }));
    // Lets the one who asked react directly, after the failure has reached the store.
    payload?.onFailure?.();
  }
}

/**
 * Also run directly, with `force`, by the playback session for the item it is about to play. Gives
 * what went wrong, if anything.
 */
export function* handleFetchContentById({
  payload,
}: OptionalRequest<Request<'fetchContentByIdRequest'>['payload']>) {
  if (!payload) return;
  const { force, ...request } = payload;
  try {
    const state: ContentState = yield select(ContentSelectors.getState);
    // Items are stored by type and id, as in `VOD.7`. One already there is not asked for again
    // unless forced.
    if (state.contents[`${request.type}.${request.id}`] && !force) return;
    const item: ContentItem = yield call(ContentApi.getById, request);
    yield put(ContentActions.fetchContentByIdSuccess(item));
  } catch (error) {
    logFailure('handleFetchContentById', error);
    // Whatever the type of the item, its id is then tried as that of an event: when event 8 cannot
    // be loaded, its recorded videos may still be found.
    yield put(ContentActions.fetchContentsByEventId({ eventId: request.id }));
    yield put(ContentActions.fetchContentFailure(failureFields(error)));
    // Returned and not thrown, so a saga that runs this one directly can tell failure from
    // success, which gives undefined, as does an item already stored.
    return error;
  }
}

type ListPage = { rpp?: number; lastSeen?: string | number | null };

function* handleFetchContentsByEventId({
  payload,
}: OptionalRequest<ListPage & { eventId: string | number }>) {
  if (!payload) return;
  const { eventId } = payload;
  try {
    const answer: ContentListAnswer = yield call(ContentApi.getContentsByEventId, payload);
    yield put(
      ContentActions.fetchContentsByEventIdSuccess({
        contentList: answer.contentItems,
        eventId,
        paging: answer.paging,
      }),
    );
  } catch (error) {
    logFailure('handleFetchContentByEventId', error);
    yield put(ContentActions.fetchContentFailure({ ...failureFields(error), eventId }));
  }
}

function* handleFetchContentsByTag({
  payload,
}: OptionalRequest<ListPage & { id: string | number }>) {
  if (!payload) return;
  const { id, lastSeen } = payload;
  try {
    const answer: ContentListAnswer = yield call(ContentApi.getContentsByTag, payload);
    // The cursor decides, not the action: both tag requests lead here, and a `lastSeen` of null, 0
    // or none makes the answer a first page.
    const success = lastSeen
      ? ContentActions.fetchNextContentsByTagSuccess
      : ContentActions.fetchContentsByTagSuccess;
    yield put(success({ contentList: answer.contentItems, id, paging: answer.paging }));
  } catch (error) {
    logFailure('handleFetchContentsByTag', error);
    yield put(ContentActions.fetchContentFailure({ ...failureFields(error), id }));
  }
}

// --- Guide ---

function* handleFetchEPGProgrammeRequest({ payload }: Request<'fetchEPGNextProgrammesRequest'>) {
  try {
    const { bucketId, from, to } = payload;
    const channels: (string | number)[] = yield select(
      ContentSelectors.getEPGChannelIdsByBucketId,
      bucketId,
    );
    // The loser of the race is cancelled. If newer hours are asked for first, `answer` stays
    // undefined and nothing is put; the newer request's own worker then completes the row.
    const { answer }: { answer?: EPGProgrammesAnswer } = yield race({
      answer: call(ContentApi.getEPGNextProgrammes, { channels, from, to }),
      // Other hours of this guide; another guide on the page waits for its own.
      newer: take(
        (action: { type: string; payload?: { bucketId?: string } }) =>
          action.type === Types.FETCH_EPG_NEXT_PROGRAMME_REQUEST &&
          action.payload?.bucketId === bucketId,
      ),
    });
    if (answer) yield put(ContentActions.fetchEPGNextProgrammesSuccess({ ...answer, bucketId }));
  } catch (error) {
    yield* failBucket('handleFetchEPGProgrammeRequest', error, payload?.bucketId);
  }
}

function* handleFetchEPGCategoryChannelRequest({
  payload,
}: Request<'fetchEPGCategoryChannelRequest'>) {
  try {
    const answer: EPGProgrammesAnswer = yield call(ContentApi.getEPGChannelsByCategoryId, payload);
    // The same success action as for further hours, so both kinds of answer reach the row in the
    // same way.
    yield put(
      ContentActions.fetchEPGNextProgrammesSuccess({ ...answer, bucketId: payload.bucketId }),
    );
  } catch (error) {
    yield* failBucket('handleFetchEPGCategoryChannelRequest', error, payload?.bucketId);
  }
}

function* handleFetchEpgContentByChannelId({ payload }: Request<'fetchEPGByChannelIdRequest'>) {
  try {
    const { bucketId, section, bucketProps } = payload;
    if (!bucketId) return;
    const state: ContentState = yield select(ContentSelectors.getState);
    const bucket = state.buckets[bucketId];
    // The call needs the stored row's name and exid. Throwing here leads to the catch below, so an
    // unknown row ends as a failure of that row, without a request.
    if (!bucket) throw new Error(`No row ${bucketId}`);
    const answer: ServerBucket = yield call(ContentApi.getEPGChannelsByChannelId, {
      section,
      bucket: bucket.name,
      bucketExid: bucket.exid || undefined,
      bucketProps,
    });
    yield put(ContentActions.fetchEPGByChannelIdSuccess(answer));
  } catch (error) {
    yield* failBucket('handleFetchEpgContentByChannelId', error, payload?.bucketId);
  }
}

/**
 * The common end of the guide's handlers that work on a row. Without a `bucketId` the failure is
 * still put but names no row.
 */
function* failBucket(handler: string, error: unknown, bucketId?: string) {
  logFailure(handler, error);
  yield put(ContentActions.fetchContentFailure({ ...failureFields(error), bucketId }));
}

function* handleFavouriteEPGChannelRequest({ payload }: Request<'favouriteEPGChannelRequest'>) {
  try {
    const change = payload.shouldFavourite
      ? ContentApi.favouriteEPGChannels
      : ContentApi.unfavouriteEPGChannels;
    yield call(change, payload.channelIds);
    // The answer is not read; the success repeats the request, channels and new flag included.
    yield put(ContentActions.favouriteEPGChannelSuccess(payload));
  } catch (error) {
    logFailure('handleFavouriteEPGChannelRequest', error);
    yield put(ContentActions.favouriteEPGChannelFailure(failureFields(error)));
  }
}

function* handleFetchPastProgrammes({ payload }: Request<'fetchPastProgrammes'>) {
  try {
    const { contentId, channelId, from, to } = payload;
    const answer: EPGProgrammesAnswer = yield call(ContentApi.getEPGProgrammes, {
      channelId,
      from,
      to,
    });
    const programmes = answer.channels?.[channelId];
    // The answer is keyed by channel. If it holds nothing for this one, no action follows, neither
    // success nor failure.
    if (programmes) yield put(ContentActions.updateProgrammingInfo({ contentId, programmes }));
  } catch (error) {
    logFailure('handleFetchPastProgrammes', error);
    yield put(ContentActions.fetchContentFailure(failureFields(error)));
  }
}

/** Started by the start-up routine under the key "content", not by the root saga. */
export const contentSagas = [
  takeEvery(Types.FETCH_CONTENT_REQUEST, guarded(handleFetchContentRequest)),
  takeEvery(Types.FETCH_CONTENT_NEXT_PAGE_REQUEST, guarded(handleFetchNextContentRequest)),
  takeEvery(Types.RENEW_SECTION_REQUEST, guarded(renewSection)),
  takeEvery(Types.FETCH_SHORTCUTS_REQUEST, guarded(handleFetchBucketShortcuts)),
  takeEvery(Types.FAVOURITE_CONTENT_REQUEST, guarded(handleFavouriteContentRequest)),
  takeLatest(Types.FETCH_CONTENT_BY_ID_REQUEST, guarded(handleFetchContentById)),
  takeLatest(Types.FETCH_CONTENTS_BY_EVENT_ID_REQUEST, guarded(handleFetchContentsByEventId)),
  takeLatest(Types.FETCH_CONTENTS_BY_TAG_REQUEST, guarded(handleFetchContentsByTag)),
  takeLatest(Types.FETCH_NEXT_CONTENTS_BY_TAG_REQUEST, guarded(handleFetchContentsByTag)),
  takeEvery(Types.FETCH_EPG_NEXT_PROGRAMME_REQUEST, guarded(handleFetchEPGProgrammeRequest)),
  takeLatest(
    Types.FETCH_EPG_CATEGORY_CHANNEL_REQUEST,
    guarded(handleFetchEPGCategoryChannelRequest),
  ),
  takeLatest(Types.FAVOURITE_EPG_CHANNEL_REQUEST, guarded(handleFavouriteEPGChannelRequest)),
  takeLatest(Types.FETCH_EPG_BY_CHANNEL_ID_REQUEST, guarded(handleFetchEpgContentByChannelId)),
  takeLatest(Types.FETCH_PAST_PROGRAMMES, guarded(handleFetchPastProgrammes)),
];
