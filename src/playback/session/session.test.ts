/*
 * Drives the app's store through whole playback sessions, with a demo server answering its
 * requests. A test dispatches an action, waits until the session is no longer being fetched, and
 * looks at the state through the selectors. Calls under /demo/ change what the server answers or
 * tell what it was asked. Store and server are shared by all the tests here, so what one changes
 * can still be there in the next.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { configureStore } from '../../app/store/configureStore';
import type { EContentType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import { connectDemo, VIEWER } from '../../data/core/testing';
import { canTryAgain } from '../../data/playback/playable';
import { UpNextActions } from '../../data/playback/upNext/actions';
import { UpNextSelectors } from '../../data/playback/upNext/selectors';
import { VideoActions } from '../../data/playback/video/actions';
import { VideoSelectors } from '../../data/playback/video/selectors';
import type { VideoSessionRequest } from '../../data/playback/video/types';
import type { AppStore } from '../../store';
import type { PlaybackState } from '../screen/mapState';
import { addPlaybackSlices } from './slices';

/** Sessions against the embedded back end. */

let store: AppStore;
let demo: Awaited<ReturnType<typeof connectDemo>>;
/**
 * Counts on through the whole run, so that every created session has an id of its own and none
 * finds another's state.
 */
let lastSessionId = 0;

// The function returned here is run by Vitest after the last test and closes the server.
beforeAll(async () => {
  demo = await connectDemo(VIEWER);
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  store = configureStore();
  addPlaybackSlices();
  return () => demo.close();
});

const control = (name: string, body: object) =>
  fetch(`${demo.url}/demo/${name}`, { method: 'POST', body: JSON.stringify(body) });

const getState = () => store.getState() as PlaybackState;
const getSession = (sessionId: Id) => VideoSelectors.getVideoSession(getState(), sessionId);

/**
 * The throw makes waitFor try again until the session is there and complete. The first try comes
 * at once, so a caller that has just dispatched a reload relies on isFetching being set by then;
 * otherwise it would get the session as it was before.
 */
const settled = (sessionId: Id) =>
  vi.waitFor(() => {
    const session = getSession(sessionId);
    if (!session || session.isFetching) throw new Error('The session is still being built');
    return session;
  });

function create(videoId: Id, videoType: string, others: Partial<VideoSessionRequest> = {}) {
  lastSessionId += 1;
  const request = { sessionId: lastSessionId, videoId, videoType: videoType as EContentType };
  store.dispatch(VideoActions.createVideoSessionRequest({ ...request, ...others }));
  return settled(lastSessionId);
}

it('brings a video with its streams, chapters and marks', async () => {
  const session = await create(1001, 'VOD', { playlistId: 300 });
  expect(session).toMatchObject({
    identifier: { videoId: 1001, videoType: 'VOD', playlistId: 300 },
    video: { title: 'Harbour Lights', skipMarkers: [{ startTimeMs: 5000, stopTimeMs: 15_000 }] },
  });
  expect(session.video.hls?.[0]?.url).toContain('.m3u8');
  // The position of the second chapter must come out as a whole number, whatever the server sends.
  const [first, second] = session.annotations ?? [];
  expect(first).toMatchObject({ position: 0, thumbnail: expect.stringContaining('http') });
  expect(Number.isInteger(second?.position)).toBe(true);
});

// The exact comparison allows one stream with nothing but its address. That the stream reaches
// back is seen from the request the server recorded, with dvr as the text "true".
it('brings a live channel in the same form, from the beginning of what can be seen', async () => {
  const { video } = await create(2001, 'LIVE_EVENT');
  expect(video.hls).toEqual([{ url: expect.stringContaining('.m3u8') }]);
  const asked = await fetch(`${demo.url}/demo/requests?path=/playback/live/2001`);
  expect((await asked.json())[0].query).toMatchObject({ dvr: 'true' });
});

// An error of 0 is falsy but still an error, so it has to be told apart from undefined, which
// means that the item can be played.
it.each([
  ['may not be watched', 1006, 'VOD', 0],
  ['was granted in its row and is not any more', 1012, 'VOD', 0],
  ['has no streams', 1009, 'VOD', 1],
  ['is the first of a playlist', 1003, 'PLAYLIST', undefined],
  ['has not begun', 2021, 'LIVE', undefined],
])('an item that %s (%i)', async (_, id, type, error) => {
  expect((await create(id, type)).error).toBe(error);
});

// Failures that may pass, a 503 or a dropped connection, are only checked for allowing another
// try; a 404 has to give the exact number.
it.each([
  ['/playback/vod/1003', { status: 404 }, 1],
  ['/playback/vod/1003', { status: 503 }, 'try again'],
  // Not known from before either.
  ['/vod/1077', { status: 404 }, 0],
  ['/vod/1077', { drop: true }, 'try again'],
])('when %s answers with %o, the error is %s', async (path, answer, expected) => {
  await control('answer', { path, times: 0, ...answer });
  // The id is the last part of the path, so "/vod/1077" asks for 1077.
  const { error } = await create(Number(path.split('/').at(-1)), 'VOD');
  // Taken back before the expectation, so that a failing case does not leave its answer to the
  // next.
  await fetch(`${demo.url}/demo/answer`, { method: 'DELETE' });
  expect(canTryAgain(error) ? 'try again' : error).toBe(expected);
});

it('the next item takes the place of the one before; a reload may keep the streams in use', async () => {
  const { identifier } = await create(1003, 'VOD', { playlistId: 300 });
  const { sessionId } = identifier;
  store.dispatch(
    VideoActions.updateVideoSessionRequest({ sessionId, videoId: 1004, videoType: 'VOD' }),
  );
  // The new id is awaited first, because the session may still hold the video before it.
  await vi.waitFor(() => expect(getSession(sessionId)?.video.id).toBe(1004));
  const before = await settled(sessionId);

  // The new title shows that the reload did ask the server again, while the streams stay the very
  // same object.
  await control('item', { type: 'VOD', id: 1004, title: 'Renamed' });
  const reload = { sessionId, shouldUpdateSource: false };
  store.dispatch(VideoActions.reloadVideoSessionRequest(reload));
  const after = await settled(sessionId);
  expect(after.video.title).toBe('Renamed');
  expect(after.streamInfo).toBe(before.streamInfo);

  // Without shouldUpdateSource the streams are replaced too, and differ in content.
  store.dispatch(VideoActions.reloadVideoSessionRequest({ sessionId }));
  expect((await settled(sessionId)).streamInfo).not.toEqual(before.streamInfo);
});

it('knows what comes before and after, and stays the same while nothing changes', async () => {
  const { identifier } = await create(1004, 'VOD');
  const { sessionId } = identifier;
  store.dispatch(UpNextActions.fetchRequest({ sessionId, videoId: 1004, playlistId: 300 }));
  await vi.waitFor(() =>
    expect(UpNextSelectors.getSessionData(getState(), sessionId).isFetching).toBe(false),
  );
  // One selector is kept for both calls, since a selector can only return its earlier result if it
  // is the same instance.
  const select = VideoSelectors.makeGetVideoSession();
  const session = select(getState(), sessionId);
  // The list includes the video itself, between its neighbours.
  expect(session?.upNext?.map(({ id }) => id)).toEqual([1003, 1004, 1005]);
  store.dispatch({ type: 'something else' });
  expect(select(getState(), sessionId)).toBe(session);

  // A failed request sets the error but keeps the neighbours found before it.
  await control('answer', { path: '/adjacentTo/', status: 500 });
  store.dispatch(UpNextActions.fetchRequest({ sessionId, videoId: 1004, playlistId: 300 }));
  await vi.waitFor(() =>
    expect(UpNextSelectors.getUpNextData(getState(), sessionId)).toMatchObject({
      error: true,
      isFetching: false,
      followingVods: [{ id: 1005 }],
    }),
  );
});

it('keeps which video is the current one, and the languages chosen, until it is emptied', () => {
  const { dispatch } = store;
  const getVideo = () => VideoSelectors.getVideoState(getState());
  dispatch(VideoActions.resetCurrentVideo());
  // Seeking without a current video must not create one.
  dispatch(VideoActions.seekTo(10));
  expect(getVideo().currentVideo).toBeUndefined();
  dispatch(VideoActions.setCurrentVideo({ id: 1001 }));
  dispatch(VideoActions.seekTo(20));
  dispatch(VideoActions.setAudioTrackLanguage({ audioTrackLanguage: 'fr' }));
  dispatch(VideoActions.setSubtitleTrackLanguage({ subtitleTrackLanguage: 'ar' }));
  dispatch(VideoActions.updateVideoSessionSuccess({ sessionId: lastSessionId, playlistId: 7 }));
  expect(getVideo()).toMatchObject({
    currentVideo: { id: 1001, seekPosition: 20 },
    audioTrackLanguage: 'fr',
    subtitleTrackLanguage: 'ar',
    sessions: { [lastSessionId]: { playlistId: 7, isFetching: false } },
  });
  dispatch(VideoActions.emptyVideoState());
  // After emptying, the languages are gone as well; toEqual also accepts keys that are present but
  // undefined.
  expect(getVideo()).toEqual({ sessions: {} });
});
