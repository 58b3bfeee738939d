import type { Id } from '../../content/types';
import { createAction } from '../../core/createAction';
import type {
  StreamInfo,
  VideoSessionAnswer,
  VideoSessionFailure,
  VideoSessionReload,
  VideoSessionReloaded,
  VideoSessionRequest,
} from './types';

export const VideoActionTypes = {
  CREATE_VIDEO_SESSION_REQUEST: '[Video] CREATE_VIDEO_SESSION_REQUEST',
  CREATE_VIDEO_SESSION_SUCCESS: '[Video] CREATE_VIDEO_SESSION_SUCCESS',
  CREATE_VIDEO_SESSION_FAILURE: '[Video] CREATE_VIDEO_SESSION_FAILURE',
  UPDATE_VIDEO_SESSION_REQUEST: '[Video] UPDATE_VIDEO_SESSION_REQUEST',
  RELOAD_VIDEO_SESSION_REQUEST: '[Video] RELOAD_VIDEO_SESSION_REQUEST',
  RELOAD_VIDEO_SESSION_SUCCESS: '[Video] RELOAD_VIDEO_SESSION_SUCCESS',
  RELOAD_VIDEO_SESSION_FAILURE: '[Video] RELOAD_VIDEO_SESSION_FAILURE',
} as const;

const Types = VideoActionTypes;

export const VideoActions = {
  createVideoSessionRequest: (payload: VideoSessionRequest) =>
    createAction(Types.CREATE_VIDEO_SESSION_REQUEST, payload),
  createVideoSessionSuccess: (payload: VideoSessionAnswer) =>
    createAction(Types.CREATE_VIDEO_SESSION_SUCCESS, payload),
  createVideoSessionFailure: (payload: VideoSessionFailure) =>
    createAction(Types.CREATE_VIDEO_SESSION_FAILURE, payload),
  updateVideoSessionRequest: (payload: VideoSessionRequest) =>
    createAction(Types.UPDATE_VIDEO_SESSION_REQUEST, payload),
  reloadVideoSessionRequest: (payload: VideoSessionReload) =>
    createAction(Types.RELOAD_VIDEO_SESSION_REQUEST, payload),
  reloadVideoSessionSuccess: (payload: VideoSessionReloaded) =>
    createAction(Types.RELOAD_VIDEO_SESSION_SUCCESS, payload),
  reloadVideoSessionFailure: (payload: VideoSessionFailure) =>
    createAction(Types.RELOAD_VIDEO_SESSION_FAILURE, payload),
};

export type VideoAction = ReturnType<(typeof VideoActions)[keyof typeof VideoActions]>;

/** Announced for whoever shows annotations of a live stream; the session itself keeps none. */
export const LiveAnnotationActions = {
  fetchRequest: (payload: NonNullable<StreamInfo['annotations']> & { sessionId: Id }) =>
    createAction('[LiveAnnotation] FETCH_REQUEST', payload),
};
