/*
 * Holds the playback sessions by their id, next to the current video and the chosen track
 * languages, and answers an action it knows with a new state. A creation request puts a fresh
 * entry in place and its success replaces that entry whole, while failures, updates and reloads
 * merge into what is there. The state is copied on change and not mutated, so untouched sessions
 * keep their identity.
 */
import type { EContentType } from '../../content/enums';
import type { ContentItem, Id } from '../../content/types';
import { VideoActionTypes as Types, type VideoAction } from './actions';
import type {
  CurrentVideo,
  VideoSessionAnswer,
  VideoSessionFailure,
  VideoSessionRequest,
} from './types';

/** One playback session: what it plays, from where, and how far it came. */
export type VideoSessionEntry = Partial<
  Omit<VideoSessionAnswer, 'sessionId' | 'playlistId' | 'seasonId'>
> & {
  /**
   * Absent when a failure or an update names a session that was not started here; readers must
   * check for it before use.
   */
  identifier?: {
    sessionId: Id;
    videoId: Id;
    videoType: EContentType;
    playlistId?: Id;
    seasonId?: Id;
  };
  isFetching?: boolean;
  /** Added when the session is read. */
  upNext?: ContentItem[];
  /** Missing without an error: a code may be 0. */
  error?: VideoSessionFailure['error'];
};

export type VideoState = {
  sessions: Record<string, VideoSessionEntry>;
  currentVideo?: CurrentVideo;
  audioTrackLanguage?: string;
  subtitleTrackLanguage?: string;
};

const videoInitialState: VideoState = { sessions: {} };

/**
 * Replaces the whole entry: a field the new one lacks is gone afterwards, an old `error` included.
 */
const setEntry = (state: VideoState, sessionId: Id, entry: VideoSessionEntry): VideoState => ({
  ...state,
  sessions: { ...state.sessions, [sessionId]: entry },
});

/**
 * A shallow merge. A key given as `undefined` overwrites the old value, a key left out keeps it.
 * An unknown session gets an entry made of `part` alone, since spreading `undefined` adds nothing.
 */
const changeEntry = (state: VideoState, sessionId: Id, part: VideoSessionEntry): VideoState =>
  setEntry(state, sessionId, { ...state.sessions[sessionId], ...part });

function startEntry(request: VideoSessionRequest): VideoSessionEntry {
  const { sessionId, videoId, videoType, seasonId, playlistId } = request;
  return {
    adConfig: request.adConfig,
    identifier: { sessionId, videoId, videoType, seasonId, playlistId },
    isFetching: true,
    requestSourceEventType: request.requestSourceEventType,
  };
}

/**
 * The ids move into `identifier`, and the video's id and type come from the item that was
 * answered, not from the request.
 */
function fillEntry(answer: VideoSessionAnswer): VideoSessionEntry {
  const { sessionId, seasonId, playlistId, video, ...rest } = answer;
  const identifier = { sessionId, seasonId, playlistId, videoId: video.id, videoType: video.type };
  return { ...rest, identifier, video, isFetching: false };
}

export function videoReducer(
  state: VideoState = videoInitialState,
  action: VideoAction,
): VideoState {
  switch (action.type) {
    case Types.EMPTY_VIDEO_STATE:
      return videoInitialState;
    case Types.SET_CURRENT_VIDEO:
      return { ...state, currentVideo: action.payload };
    case Types.RESET_CURRENT_VIDEO:
      return { ...state, currentVideo: undefined };
    case Types.SEEK_TO: {
      const { currentVideo } = state;
      // Without a current video there is nothing to seek in, and the same state object goes back.
      if (!currentVideo) return state;
      return { ...state, currentVideo: { ...currentVideo, seekPosition: action.payload } };
    }

    case Types.CREATE_VIDEO_SESSION_REQUEST:
      return setEntry(state, action.payload.sessionId, startEntry(action.payload));
    case Types.CREATE_VIDEO_SESSION_SUCCESS:
      return setEntry(state, action.payload.sessionId, fillEntry(action.payload));
    case Types.CREATE_VIDEO_SESSION_FAILURE: {
      const { sessionId, error } = action.payload;
      return changeEntry(state, sessionId, { isFetching: false, error });
    }
    case Types.UPDATE_VIDEO_SESSION_SUCCESS:
      return changeEntry(state, action.payload.sessionId, action.payload);

    // `streamInfo` and `identifier` stay, so the streams in use remain readable while the item is
    // fetched anew.
    case Types.RELOAD_VIDEO_SESSION_REQUEST: {
      const { sessionId } = action.payload;
      return changeEntry(state, sessionId, {
        isFetching: true,
        video: undefined,
        error: undefined,
      });
    }
    // `streamInfo` must be left out rather than set to `undefined`, or the merge would wipe the
    // streams of a session that is to keep its source.
    case Types.RELOAD_VIDEO_SESSION_SUCCESS: {
      const { sessionId, video, streamInfo } = action.payload;
      return changeEntry(state, sessionId, {
        isFetching: false,
        video,
        error: undefined,
        ...(streamInfo && { streamInfo }),
      });
    }

    case Types.SET_AUDIO_TRACK_LANGUAGE:
      return { ...state, audioTrackLanguage: action.payload.audioTrackLanguage };
    case Types.SET_SUBTITLE_TRACK_LANGUAGE:
      return { ...state, subtitleTrackLanguage: action.payload.subtitleTrackLanguage };
    default:
      return state;
  }
}
