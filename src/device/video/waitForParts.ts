import {
  type ErrorData,
  ErrorDetails,
  ErrorTypes,
  Events,
  type Fragment,
  type FragmentLoaderContext,
  type default as Hls,
  type LoaderCallbacks,
  type LoaderConfiguration,
  type LoaderContext,
  type RetryConfig,
} from 'hls.js';
import { PART_EDGE } from './range';

/** Between two attempts on a line that is gone, in milliseconds. */
export const RETRY_PAUSE = 3000;
/** How long a quality is left alone that failed once, in milliseconds; the engine would do so for good. */
const QUALITY_PAUSE = 30_000;

/** So often a part is refused, and none after it is there, until the stream counts as refused itself. */
const MOST_REFUSALS = 8;

/** From here on a video element has something to go on with. */
const HAVE_FUTURE_DATA = 3;

/** An answer that says no will say so again. */
export const isRefused = ({ response }: Pick<ErrorData, 'response'>) =>
  !!response?.code && response.code >= 400 && response.code < 500;

/** What the engine is told of a missing part, whatever the answer was: it asks for no such part again. */
const MISSING = { code: 404, text: 'This part is missing' };

/**
 * Whether the service has something at this address, without loading it. What the browser has kept
 * says nothing of that. A request that gets no answer is ended: a browser has only a few at a time,
 * and the parts need them.
 */
async function isThere(url: string) {
  const request = new AbortController();
  setTimeout(() => request.abort(), RETRY_PAUSE);
  const options: RequestInit = { signal: request.signal, cache: 'no-store' };
  const answer = await fetch(url, options).catch(() => undefined);
  request.abort();
  return !!answer?.ok;
}

/**
 * After a leap back, what was loaded before lies further on. With enough of that the engine takes
 * itself for full, and stands before a missing part for good.
 */
function dropFurther(hls: Hls, end: number) {
  const { buffered } = hls.media ?? {};
  const starts = Array.from({ length: buffered?.length ?? 0 }, (_, index) =>
    buffered?.start(index),
  );
  const startOffset = starts.find((start = 0) => start > end);
  if (startOffset === undefined) return;
  hls.trigger(Events.BUFFER_FLUSHING, { startOffset, endOffset: Infinity, type: null });
}

/** So often a part may be loaded during one pause, as in other qualities. */
const MOST_LOADS_PAUSED = 3;

/**
 * During a pause the engine bears no overlap of parts, whatever `maxBufferHole` says: where a stream
 * begins anew it would load the same ones in turn. They can wait until the viewer plays on or leaps.
 */
function restWhilePaused(hls: Hls) {
  let loads: Fragment['sn'][] = [];
  const goOn = () => {
    loads = [];
    hls.resumeBuffering();
  };
  hls.on(Events.MEDIA_ATTACHED, () => {
    // After a repair all is loaded anew.
    goOn();
    for (const event of ['play', 'seeking']) hls.media?.addEventListener(event, goOn);
  });
  hls.on(Events.MEDIA_DETACHING, () => {
    for (const event of ['play', 'seeking']) hls.media?.removeEventListener(event, goOn);
  });
  hls.on(Events.FRAG_LOADED, (_event, { frag: { type, sn } }) => {
    if (type !== 'main' || sn === 'initSegment' || !hls.media?.paused) return;
    loads.push(sn);
    if (loads.filter((one) => one === sn).length >= MOST_LOADS_PAUSED) hls.pauseBuffering();
  });
}

/**
 * The engine passes over each part of a live stream that fails, and never asks for it again: with
 * the line gone, or a service that refuses all for a moment, the picture leaps ahead or stands for
 * good. With this it hears of missing parts alone: those that fail although the service has the
 * newest one. All others are asked for until they come.
 */
export function waitForParts(hls: Hls) {
  /** The part that was given up last, of picture and sound each, while none has come since. */
  const last: Partial<Record<Fragment['type'], Fragment['sn']>> = {};
  hls.on(Events.FRAG_LOADED, (_event, { frag }) => {
    delete last[frag.type];
  });

  /** Whether the service has the newest part: then it lacks this one, and doesn't refuse all. */
  const hasNewest = async ({ type, level, sn }: Fragment) => {
    const { details } = (type === 'audio' ? hls.audioTracks : hls.levels)[level] ?? {};
    const newest = details?.fragments.at(-1);
    return !!newest && newest.sn > Number(sn) && isThere(newest.url);
  };

  restWhilePaused(hls);
  hls.config.errorPenaltyExpireMs = QUALITY_PAUSE;
  hls.config.fLoader = class extends hls.config.loader {
    declare context: FragmentLoaderContext | null;

    override load(
      context: FragmentLoaderContext,
      config: LoaderConfiguration,
      callbacks: LoaderCallbacks<LoaderContext>,
    ) {
      const { frag } = context;
      const { type, sn, initSegment: head } = frag;
      let isNewestThere = false;
      let refusals = 0;

      /** Whether the engine is to pass over this part, which has just failed. */
      const isMissing = async (wasRefused: boolean) => {
        // The picture is to begin where the viewer wants it, not a part later. And an engine that
        // goes on to the next part before the head of this one has come never begins.
        if (!hls.hasEnoughToStart) return wasRefused && (!head || !!head.data);
        // No part plays without its head: one quality may lack it, but not the next one as well.
        if (sn === 'initSegment') return wasRefused && last[type] !== sn;
        // Another quality lacked it as well.
        if (last[type] === sn) return true;
        // The newest may be there in a moment, and the engine never passes over it.
        if (sn >= (hls.latestLevelDetails?.endSN ?? 0)) return false;
        // Another quality may have it, also where this one is refused as a whole.
        if (wasRefused && last[type] === undefined) return true;
        const wasNewestThere = isNewestThere;
        isNewestThere = await hasNewest(frag);
        // Where there was no answer, the line may have come back since.
        return isNewestThere && (wasRefused || wasNewestThere);
      };

      const look = async (response: ErrorData['response']) => {
        const wasRefused = isRefused({ response });
        if (!hls.hasEnoughToStart && wasRefused && (await hasNewest(frag))) {
          // Where picture or sound alone passes over its first part, the engine may never begin.
          if (this.context) hls.startLoad(frag.end + PART_EDGE);
          return;
        }
        const isGivenUp = await isMissing(wasRefused);
        // It may have come, or be no longer wanted.
        if (!this.context) return;
        if (isGivenUp) {
          last[type] = sn;
          // A head has no place in the stream: all would lie beyond it.
          if (sn !== 'initSegment') dropFurther(hls, frag.end);
          callbacks.onError(MISSING, context, null, this.stats);
          return;
        }
        // What is loaded plays on until then.
        const isStanding = (hls.media?.readyState ?? 0) < HAVE_FUTURE_DATA;
        if (refusals < MOST_REFUSALS || !isStanding) return;
        hls.trigger(Events.ERROR, {
          type: ErrorTypes.NETWORK_ERROR,
          details: ErrorDetails.FRAG_LOAD_ERROR,
          fatal: true,
          error: new Error('All parts are refused'),
          response,
        });
      };

      const retry: RetryConfig = {
        maxNumRetry: Infinity,
        retryDelayMs: RETRY_PAUSE,
        maxRetryDelayMs: RETRY_PAUSE,
        shouldRetry: (_retry, _count, _isTimeout, response) => {
          // By a higher count the engine takes a part for one that it has, and stands before it.
          this.stats.retry = 0;
          if (!hls.latestLevelDetails?.live || type === 'subtitle') return false;
          if (isRefused({ response })) refusals += 1;
          look(response);
          // The pause says nothing of how fast the line is.
          this.stats.loading.start = performance.now() + RETRY_PAUSE;
          return true;
        },
      };
      const loadPolicy = { ...config.loadPolicy, errorRetry: retry, timeoutRetry: retry };
      super.load(context, { ...config, loadPolicy }, callbacks);
    }
  };
}
