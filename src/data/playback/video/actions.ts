/*
 * Defines the actions by which a playback session is created, updated, reloaded and steered, with
 * a creator for each kind of payload. Creating and reloading each have a request, a success and a
 * failure; the creators only describe what happened or is wanted, and the effect lies with whoever
 * handles the action. A second, separate group covers the annotations of live streams.
 */
import type { Id } from '../../content/types';
import { createAction } from '../../core/createAction';
import type {
  CurrentVideo,
  StreamInfo,
  VideoSessionAnswer,
  VideoSessionFailure,
  VideoSessionReload,
  VideoSessionReloaded,
  VideoSessionRequest,
} from './types';

/**
 * `as const` keeps each string as a literal type; widened to plain strings, the types could no
 * longer tell one action's payload from another's.
 */
export const VideoActionTypes = {
  EMPTY_VIDEO_STATE: '[Video] EMPTY_VIDEO_STATE',
  SET_CURRENT_VIDEO: '[Video] SET_CURRENT_VIDEO',
  RESET_CURRENT_VIDEO: '[Video] RESET_CURRENT_VIDEO',
  CREATE_VIDEO_SESSION_REQUEST: '[Video] CREATE_VIDEO_SESSION_REQUEST',
  CREATE_VIDEO_SESSION_SUCCESS: '[Video] CREATE_VIDEO_SESSION_SUCCESS',
  CREATE_VIDEO_SESSION_FAILURE: '[Video] CREATE_VIDEO_SESSION_FAILURE',
  UPDATE_VIDEO_SESSION_REQUEST: '[Video] UPDATE_VIDEO_SESSION_REQUEST',
  UPDATE_VIDEO_SESSION_SUCCESS: '[Video] UPDATE_VIDEO_SESSION_SUCCESS',
  UPDATE_VIDEO_SESSION_PROGRAMME: '[Video] UPDATE_VIDEO_SESSION_PROGRAMME',
  RELOAD_VIDEO_SESSION_REQUEST: '[Video] RELOAD_VIDEO_SESSION_REQUEST',
  RELOAD_VIDEO_SESSION_SUCCESS: '[Video] RELOAD_VIDEO_SESSION_SUCCESS',
  RELOAD_VIDEO_SESSION_FAILURE: '[Video] RELOAD_VIDEO_SESSION_FAILURE',
  SET_AUDIO_TRACK_LANGUAGE: '[Video] SET_AUDIO_TRACK_LANGUAGE',
  SET_SUBTITLE_TRACK_LANGUAGE: '[Video] SET_SUBTITLE_TRACK_LANGUAGE',
  SEEK_TO: '[Video] SEEK_TO',
} as const;

const Types = VideoActionTypes;

export const VideoActions = {
  emptyVideoState: () => createAction(Types.EMPTY_VIDEO_STATE),
  setCurrentVideo: (payload: CurrentVideo) => createAction(Types.SET_CURRENT_VIDEO, payload),
  resetCurrentVideo: () => createAction(Types.RESET_CURRENT_VIDEO),
  createVideoSessionRequest: (payload: VideoSessionRequest) =>
    createAction(Types.CREATE_VIDEO_SESSION_REQUEST, payload),
  createVideoSessionSuccess: (payload: VideoSessionAnswer) =>
    createAction(Types.CREATE_VIDEO_SESSION_SUCCESS, payload),
  createVideoSessionFailure: (payload: VideoSessionFailure) =>
    createAction(Types.CREATE_VIDEO_SESSION_FAILURE, payload),
  // Takes the same payload type as creating a session, so only the action type tells the two
  // apart.
  updateVideoSessionRequest: (payload: VideoSessionRequest) =>
    createAction(Types.UPDATE_VIDEO_SESSION_REQUEST, payload),
  // The session id is the one field that must be there, since it says which session changes; the
  // rest of the answer may be given in part.
  updateVideoSessionSuccess: (payload: Partial<VideoSessionAnswer> & { sessionId: Id }) =>
    createAction(Types.UPDATE_VIDEO_SESSION_SUCCESS, payload),
  reloadVideoSessionRequest: (payload: VideoSessionReload) =>
    createAction(Types.RELOAD_VIDEO_SESSION_REQUEST, payload),
  reloadVideoSessionSuccess: (payload: VideoSessionReloaded) =>
    createAction(Types.RELOAD_VIDEO_SESSION_SUCCESS, payload),
  // Shares its payload type with the failure to create, so both can be handled alike.
  reloadVideoSessionFailure: (payload: VideoSessionFailure) =>
    createAction(Types.RELOAD_VIDEO_SESSION_FAILURE, payload),
  // The language comes without a session id, so the payload doesn't say which session it is for;
  // the same goes for subtitles.
  setAudioTrackLanguage: (payload: { audioTrackLanguage: string }) =>
    createAction(Types.SET_AUDIO_TRACK_LANGUAGE, payload),
  setSubtitleTrackLanguage: (payload: { subtitleTrackLanguage: string }) =>
    createAction(Types.SET_SUBTITLE_TRACK_LANGUAGE, payload),
  // The payload is the bare number, not an object around it. A handler that tests it for
  // truthiness would drop a seek to 0.
  seekTo: (payload: number) => createAction(Types.SEEK_TO, payload),
};

/**
 * Follows the creators above, so a new one joins by itself. The live annotation actions are not
 * part of it, and a reducer typed with this union can't name them in its switch.
 */
export type VideoAction = ReturnType<(typeof VideoActions)[keyof typeof VideoActions]>;

/**
 * `FETCH_REQUEST` and its siblings are names in the up-next actions too; the prefix inside the
 * string is what keeps them apart in a store that sees both.
 */
const LiveAnnotationActionTypes = {
  FETCH_REQUEST: '[LiveAnnotation] FETCH_REQUEST',
  FETCH_SUCCESS: '[LiveAnnotation] FETCH_SUCCESS',
  FETCH_FAILURE: '[LiveAnnotation] FETCH_FAILURE',
  ADD_LIVE_ANNOTATION: '[LiveAnnotation] ADD_LIVE_ANNOTATION',
  DELETE_LIVE_ANNOTATION: '[LiveAnnotation] DELETE_LIVE_ANNOTATION',
} as const;

/** Announced for whoever shows annotations of a live stream; the session itself keeps none. */
export const LiveAnnotationActions = {
  // A stream may come without annotations, and `NonNullable` rules that case out, so the caller
  // has to check before asking. The session id lies beside the annotation fields in one flat
  // payload.
  fetchRequest: (payload: NonNullable<StreamInfo['annotations']> & { sessionId: Id }) =>
    createAction(LiveAnnotationActionTypes.FETCH_REQUEST, payload),
  // From here on the payloads are typed as plain objects, so the compiler checks none of their
  // fields, and sender and receiver have to agree on them.
  fetchSuccess: (payload: object) => createAction(LiveAnnotationActionTypes.FETCH_SUCCESS, payload),
  fetchFailure: (payload: object) => createAction(LiveAnnotationActionTypes.FETCH_FAILURE, payload),
  addLiveAnnotation: (payload: object) =>
    createAction(LiveAnnotationActionTypes.ADD_LIVE_ANNOTATION, payload),
  deleteLiveAnnotation: (payload: object) =>
    createAction(LiveAnnotationActionTypes.DELETE_LIVE_ANNOTATION, payload),
};
