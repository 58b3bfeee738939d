import type { Environment } from '../../core/http/apiEnvironment';
import { VIDEO_ANALYTICS_KEYS, VIDEO_ANALYTICS_SCRIPTS } from '../../core/http/deployment';

/** Fixed values of the players. Times are in milliseconds and steps in seconds unless said otherwise. */

export const VIDEO_CONTROLS_FADE_TIMEOUT = 5000;

/**
 * Seconds that a press of left or right seeks by on web televisions. On Android TV the device's own
 * controls seek: `STEP` in `device/video/Scrubber.ts`.
 */
export const VIDEO_JUMP_SECONDS = 10;
/** In seconds: at these speeds a step is `VIDEO_JUMP_SECONDS` for each such stretch of the stream. */
export const VIDEO_STRETCH_AT_SPEED_2 = 1000;
export const VIDEO_STRETCH_AT_SPEED_3 = 500;
/** Between two steps of a search, and from the last one to the leap of the picture. */
export const VIDEO_WRAPPER_ACTION_ASYNC = 200;
export const SET_TIME_DEBOUNCED_DELAY = 1000;
export const VIDEO_DVR_JUMP_INTERVAL = 30;

export const TTS_FF_REWIND_INTERVAL = 5000;

/** Ids of the web player's elements. */
export const LOCAL_VIDEO_ID = 'videoplayer';
export const TEXT_TRACK_ID = 'CC_HTML_TEXT_TRACK';

export const SHAKA_MUX_SDK_URL = VIDEO_ANALYTICS_SCRIPTS.shaka;
export const MUX_SDK_URL = VIDEO_ANALYTICS_SCRIPTS.core;

/** The account of the video analytics service, unless the tenant has one of its own. */
export const MuxKeys: Record<Environment, string> = {
  production: VIDEO_ANALYTICS_KEYS.production,
  staging: VIDEO_ANALYTICS_KEYS.others,
  development: VIDEO_ANALYTICS_KEYS.others,
  qa: VIDEO_ANALYTICS_KEYS.others,
};

/** Stands for a viewer whom the ad service doesn't know. */
export const UNKNOWN_PPID = 'yvdrpiby-tqu-qi';
