/*
 * Turns requests for playback sessions into answers for the reducer. A creation or an update
 * fetches the item, checks access, waits for the list of what comes next, then gets streams and
 * chapters before it reports success. A reload starts from the stored session and repeats just the
 * item and stream steps. Lacking access or streams is reported with a `VideoError` code, while
 * thrown errors are passed on as they are.
 */
import { call, delay, put, race, select, take, takeLatest } from 'redux-saga/effects';
import { isRefusal } from '../../../core/http/answers';
import { ContentActions } from '../../content/actions';
import { getIsUpcomingEvent } from '../../content/contentUtils';
import { AccessTypes, type EContentType } from '../../content/enums';
import { handleFetchContentById } from '../../content/sagas';
import { ContentSelectors } from '../../content/selectors';
import type { ContentItem, Id } from '../../content/types';
import { decodeHTMLEntities } from '../../core/dataUtils';
import { guarded } from '../../core/sagaGuard';
import { type ChapterCue, getAnnotations } from '../annotations';
import { IncludePlaybackDetailsType, VideoApi, VideoError } from '../playable';
import { UpNextActions, UpNextActionTypes } from '../upNext/actions';
import { hasStreamInfo, type PlaybackInfo, VideoTransformers } from '../videoTransformers';
import { LiveAnnotationActions, VideoActions, VideoActionTypes } from './actions';
import { getStoredType, VideoSelectors, type VideoSession } from './selectors';
import type {
  Chapter,
  SessionVideo,
  StreamInfo,
  VideoSessionReload,
  VideoSessionRequest,
} from './types';

type Action<Creator extends keyof typeof VideoActions> = ReturnType<(typeof VideoActions)[Creator]>;

/** The picture doesn't wait any longer for the list of chapters. */
const CHAPTER_PATIENCE_IN_MS = 1000;

type ItemRequest = {
  id: Id;
  type: EContentType;
  includePlaybackDetails: IncludePlaybackDetailsType;
};

/**
 * The type is folded to the one items are stored under, because the same request serves both to
 * fetch the item and to look it up in the store afterwards.
 */
const createItemRequest = (
  id: Id,
  type: EContentType,
  includePlaybackDetails: IncludePlaybackDetailsType = IncludePlaybackDetailsType.URL,
): ItemRequest => ({
  id,
  type: getStoredType(type),
  includePlaybackDetails,
});

/** The item as it is now, else as it was known; nothing when the viewer may not watch it. */
function* fetchGrantedItem(request: ItemRequest) {
  // The error is kept aside until the store has been read, so that a failed fetch doesn't hide an
  // item that is already known.
  const error: unknown = yield call(
    handleFetchContentById,
    ContentActions.fetchContentByIdRequest({ ...request, force: true }),
  );
  const item: ContentItem | undefined = yield select(
    ContentSelectors.getContent,
    String(request.id),
    request.type,
  );
  // Three ways out without a stored item: a refusal or no error at all gives `undefined`, which
  // callers report as `NO_ACCESS`; another error is thrown and lands in their `catch`. With a
  // stored item the error is dropped and its access level decides.
  if (!item && error && !isRefusal(error)) throw error;
  return item?.accessLevel === AccessTypes.GRANTED ? item : undefined;
}

/**
 * A failed lookup comes back as null and is normalised to an empty object, so it raises nothing
 * here. Callers have to test the result with `hasStreamInfo`.
 */
function* fetchStreamInfo(request: ItemRequest, item: ContentItem) {
  const info: PlaybackInfo | null = yield call(
    VideoApi.getPlaybackInfo,
    request,
    item.playerUrlCallback,
  );
  return VideoTransformers.normalizeStreamData(info);
}

function* announceLiveAnnotations({ annotations }: StreamInfo, sessionId: Id) {
  // Needs `json` to be set; title and thumbnail files alone announce nothing.
  if (annotations?.json) {
    yield put(LiveAnnotationActions.fetchRequest({ ...annotations, sessionId }));
  }
}

/** The chapters with their starts in whole seconds; null when there are none to be had. */
function* handleGetAnnotations(info?: StreamInfo) {
  if (!info?.annotations) return null;
  const { titles, thumbnails } = info.annotations;
  // Caught here because chapters are optional: an error that got out would reach the caller's
  // `catch` and fail the whole session.
  try {
    const cues: ChapterCue[] = yield call(
      getAnnotations,
      { chaptersUrl: titles, thumbnailsUrl: thumbnails },
      (url: string) => fetch(url),
    );
    // Starts are divided by 1000 and cut, not rounded: 12999 becomes 12.
    return cues.map((cue) => ({ ...cue, start: Math.trunc(cue.start / 1000) }));
  } catch (error) {
    console.debug('>>>zop-brevan:video:saga:handleGetAnnotations:err', error);
    return null;
  }
}

function* fetchChapterList(info: StreamInfo) {
  // The race cancels the loser. When the delay wins, `cues` is undefined; when the files fail or
  // are missing, it is null. Both end as an empty list, so the session starts without chapters.
  const { cues }: { cues?: ChapterCue[] | null } = yield race({
    cues: call(handleGetAnnotations, info),
    isLate: delay(CHAPTER_PATIENCE_IN_MS),
  });
  return (cues ?? []).map(
    ({ start, part, thumbnailUrl }): Chapter => ({
      position: start,
      name: decodeHTMLEntities(part[0] ?? ''),
      thumbnail: thumbnailUrl,
    }),
  );
}

function* fetchUpNext(request: VideoSessionRequest) {
  const { playlistId, sessionId, size, videoId, watchlistId, watchlistOwnerId } = request;
  if (!request.shouldFetchUpNext) return;
  // A watchlist counts only with its owner. Leaving before the `put` also skips the `take` below,
  // which would otherwise wait for an answer to a request that was not made.
  if (!playlistId && !videoId && !(watchlistId && watchlistOwnerId)) return;
  yield put(
    UpNextActions.fetchRequest({
      playlistId,
      sessionId,
      size,
      videoId,
      watchlistId,
      watchlistOwnerId,
    }),
  );
  // Either outcome lets the session go on; waiting for success alone would leave it hanging after
  // a failed fetch.
  yield take([UpNextActionTypes.FETCH_SUCCESS, UpNextActionTypes.FETCH_FAILURE]);
}

/**
 * Serves creations and updates alike, and both end in the `createVideoSession` success or failure.
 * The reducer has no case for the update request, so the old entry stays readable until the answer
 * comes.
 */
function* handleVideoSessionRequest({
  payload,
}: Action<'createVideoSessionRequest' | 'updateVideoSessionRequest'>) {
  const { sessionId, adConfig, playlistId, seasonId, resumePosition } = payload;
  try {
    const { videoId, videoType, includePlaybackDetails, requestSourceEventType } = payload;
    const request = createItemRequest(videoId, videoType, includePlaybackDetails);
    const item: ContentItem | undefined = yield* fetchGrantedItem(request);
    // Checked before anything else is fetched: a viewer without access causes no request for
    // streams or for what comes next.
    if (!item) {
      const error = VideoError.NO_ACCESS;
      yield put(VideoActions.createVideoSessionFailure({ sessionId, error }));
      return;
    }
    yield* fetchUpNext(payload);
    const streamInfo: StreamInfo = yield* fetchStreamInfo(request, item);
    const annotations: Chapter[] = yield* fetchChapterList(streamInfo);
    yield* announceLiveAnnotations(streamInfo, sessionId);
    // Stream fields are spread last and win over fields of the same name in the item. The selector
    // joins them in the same order.
    const video: SessionVideo = { ...item, ...streamInfo };
    // What has not begun has no stream yet: its details are shown until then.
    if (!hasStreamInfo(video) && !getIsUpcomingEvent(video.type, video.live, video.startDate)) {
      const error = VideoError.NO_HLS_URL;
      yield put(VideoActions.createVideoSessionFailure({ sessionId, error }));
      return;
    }
    yield put(
      VideoActions.createVideoSessionSuccess({
        adConfig,
        playlistId,
        seasonId,
        sessionId,
        resumePosition,
        requestSourceEventType,
        streamInfo,
        annotations,
        video,
      }),
    );
  } catch (error) {
    yield put(VideoActions.createVideoSessionFailure({ sessionId, error }));
  }
}

/** What plays goes on, and whoever asked decides whether the viewer must know. */
function* failReload({ sessionId, onFailure }: VideoSessionReload, error: unknown) {
  // The failure is put before the callback runs, so `onFailure` is called after the action was
  // dispatched.
  yield put(VideoActions.reloadVideoSessionFailure({ sessionId, error }));
  onFailure?.();
}

function* handleReloadVideoSessionRequest({ payload }: Action<'reloadVideoSessionRequest'>) {
  // Reloading the source is the default; a caller whose stream must go on undisturbed has to pass
  // `false`.
  const { sessionId, shouldUpdateSource = true, includePlaybackDetails } = payload;
  const session: VideoSession | undefined = yield select(VideoSelectors.getVideoSession, sessionId);
  // The id and type to fetch come from the stored session. Without one the reload ends silently:
  // no action is put and `onFailure` is not called.
  if (!session) return;
  try {
    const { videoId, videoType } = session.identifier;
    const request = createItemRequest(videoId, videoType, includePlaybackDetails);
    const item: ContentItem | undefined = yield* fetchGrantedItem(request);
    if (!item) {
      yield* failReload(payload, VideoError.NO_ACCESS);
      return;
    }
    const streamInfo: StreamInfo = yield* fetchStreamInfo(request, item);
    yield* announceLiveAnnotations(streamInfo, sessionId);
    const video: SessionVideo = { ...item, ...streamInfo };
    // Stricter than creation: an upcoming event without streams counts as a failure here.
    if (!hasStreamInfo(video)) {
      yield* failReload(payload, VideoError.NO_HLS_URL);
      return;
    }
    // The video carries the new stream fields in either case, but the selector builds its video
    // from the entry's `streamInfo`. Leaving that out is what keeps the old source.
    yield put(
      VideoActions.reloadVideoSessionSuccess({
        sessionId,
        video,
        ...(shouldUpdateSource && { streamInfo }),
      }),
    );
  } catch (error) {
    yield* failReload(payload, error);
  }
}

const { CREATE_VIDEO_SESSION_REQUEST, UPDATE_VIDEO_SESSION_REQUEST, RELOAD_VIDEO_SESSION_REQUEST } =
  VideoActionTypes;

/**
 * Each action type has its own watcher. A newer request cancels a running one of the same type,
 * even if it names another session, while a reload and a creation can run side by side.
 */
export const videoSagas = [
  takeLatest(CREATE_VIDEO_SESSION_REQUEST, guarded(handleVideoSessionRequest)),
  takeLatest(UPDATE_VIDEO_SESSION_REQUEST, guarded(handleVideoSessionRequest)),
  takeLatest(RELOAD_VIDEO_SESSION_REQUEST, guarded(handleReloadVideoSessionRequest)),
];
