/*
 * Answers two questions with plain values: which handler is at hand, by comparing its id, and
 * whether a MIME type suits a handler, by a pattern. Small factories take the id or the pattern
 * and return the finished check.
 */
import { CanPlaySource } from '../player/enums';
import { FALLBACK_HANDLER_ID } from '../player/FallbackHandler';
import type { StreamHandler } from '../player/types';

/*
 * What configuration, plug-ins and skin need to know about the handlers without loading them:
 * import no engine here.
 */

export const HLS_HANDLER_ID = '@nuvratechnology/tolvar-handler-hls';
export const DASH_HANDLER_ID = '@nuvratechnology/tolvar-handler-dash';
export const SHAKA_HANDLER_ID = '@nuvratechnology/tolvar-handler-shaka';
export const NATIVE_HANDLER_ID = '@nuvratechnology/tolvar-handler-native';
export const TIZEN_HANDLER_ID = '@nuvratechnology/tolvar-handler-tizen';
export const CHROMECAST_HANDLER_ID = '@nuvratechnology/tolvar-handler-chromecast';

export const HLS_HANDLER_FRIENDLY_NAME = 'HLS';
export const DASH_HANDLER_FRIENDLY_NAME = 'DASH';
export const SHAKA_HANDLER_FRIENDLY_NAME = 'Shaka';

type Identified = Pick<StreamHandler, 'getId'> | undefined;
/**
 * Without a handler the comparison is with undefined, so the guard answers false.
 */
const hasId = (id: string) => (handler: Identified) => handler?.getId() === id;

export const isFallbackHandler = hasId(FALLBACK_HANDLER_ID);
export const isNativeHandler = hasId(NATIVE_HANDLER_ID);
export const isTizenHandler = hasId(TIZEN_HANDLER_ID);
export const isChromecastHandler = hasId(CHROMECAST_HANDLER_ID);
export const isHlsHandler = hasId(HLS_HANDLER_ID);
export const isDashHandler = hasId(DASH_HANDLER_ID);
export const isShakaHandler = hasId(SHAKA_HANDLER_ID);

/**
 * Patterns are not anchored, so parameters after the type do no harm. They must not get the `g`
 * flag: `test` would then remember its position from one call to the next.
 */
const canPlay = (types: RegExp) => (type: string) =>
  types.test(type) ? CanPlaySource.PROBABLY : CanPlaySource.NO;

export const canPlayHlsType = canPlay(/application\/(vnd\.apple\.|x-)mpegurl|audio\/(x-)?mpegurl/i);
/** Smooth Streaming too. */
export const canPlayDashType = canPlay(/application\/(dash\+xml|vnd\.ms-sstr\+xml)/i);
/**
 * Narrower than the DASH check: Smooth Streaming is left out.
 */
export const canPlayShakaType = canPlay(/application\/dash\+xml/i);
