/*
 * Reads playback state for the player and the sagas. A session is put together on reading: its
 * entry gives the identifier, with which the item is looked up in the content slice, and the list
 * of what comes next is added. The plain selector builds a new record at each call, while the
 * `makeGet` variant remembers its last one.
 */
import { getContentType } from '../../content/contentUtils';
import { getContent } from '../../content/lookup';
import type { ContentItem, ContentState, Id } from '../../content/types';
import { memoiseLast } from '../../core/memoiseLast';
import type { UpNextState } from '../upNext/reducer';
import { UpNextSelectors } from '../upNext/selectors';
import type { VideoSessionEntry, VideoState } from './reducer';
import type { SessionVideo } from './types';

/** Under which type an item is stored: whatever is not live is a video. */
export const getStoredType = (type: string) => (getContentType(type) === 'LIVE' ? 'LIVE' : 'VOD');

type State = { content: ContentState; upNext: UpNextState; video: VideoState };

/** A session with its item as it is now: live changes of the item reach the player at once. */
export type VideoSession = VideoSessionEntry & {
  identifier: NonNullable<VideoSessionEntry['identifier']>;
  video: SessionVideo;
};

/**
 * `video` is rebuilt from the stored item and the entry's streams, replacing the entry's own
 * `video`. It is an object even when the item is unknown, so its presence doesn't prove that
 * something was loaded. An empty list of next items becomes `undefined`.
 */
const join = (
  entry: VideoSessionEntry,
  item: ContentItem | undefined,
  upNext: ContentItem[],
): VideoSession =>
  ({
    ...entry,
    upNext: upNext.length ? upNext : undefined,
    video: { ...item, ...entry.streamInfo },
  }) as VideoSession;

/**
 * The last two parameters let the plain and the remembering selector share one path.
 */
function selectSession(
  state: State,
  sessionId: Id,
  getUpNext: (state: State, sessionId: Id) => ContentItem[],
  build: typeof join,
): VideoSession | undefined {
  const entry = state.video.sessions[sessionId];
  // Object keys are strings, so 5 and '5' find the same entry. The strict comparison accepts just
  // the form the session was started with.
  if (!entry?.identifier || entry.identifier.sessionId !== sessionId) return undefined;
  const { videoId, videoType } = entry.identifier;
  return build(
    entry,
    getContent(state, videoId, getStoredType(videoType)),
    getUpNext(state, sessionId),
  );
}

const getVideoState = (state: State) => state.video;
const getAudioTrackLanguage = (state: State) => state.video.audioTrackLanguage;
const getSubtitleTrackLanguage = (state: State) => state.video.subtitleTrackLanguage;

const getVideoSession = (state: State, sessionId: Id) =>
  selectSession(state, sessionId, UpNextSelectors.getUpNextDataFormatted, join);

export const VideoSelectors = {
  getVideoState,
  getVideoSession,
  getAudioTrackLanguage,
  getSubtitleTrackLanguage,
  // These three return stored values as they are, so there is nothing to remember and callers can
  // share one function.
  makeGetVideoState: () => getVideoState,
  makeGetAudioTrackLanguage: () => getAudioTrackLanguage,
  makeGetSubtitleTrackLanguage: () => getSubtitleTrackLanguage,
  /** The same record until the session, its item or what comes next changes. */
  makeGetVideoSession: () => {
    // Both helpers are made once per maker call, outside the returned selector. Made inside it,
    // they would start empty on each read and give a new record every time. A caller should keep
    // the selector it got.
    const getUpNext = UpNextSelectors.makeGetUpNextDataFormatted();
    const build = memoiseLast(join);
    return (state: State, sessionId: Id) => selectSession(state, sessionId, getUpNext, build);
  },
};
