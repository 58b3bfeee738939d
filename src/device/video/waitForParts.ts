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

/** Between two attempts on a line that is gone, in milliseconds. */
export const RETRY_PAUSE = 3000;
/** How long a quality is left alone that failed once, in milliseconds; the engine would do so for good. */
const QUALITY_PAUSE = 30_000;

/** So often one part is refused, after another that was, until the stream counts as refused itself. */
const MOST_REFUSALS = 8;

/** From here on a video element has something to go on with. */
const HAVE_FUTURE_DATA = 3;

/** An answer that says no will say so again. */
export const isRefused = ({ response }: Pick<ErrorData, 'response'>) =>
  !!response?.code && response.code >= 400 && response.code < 500;

/** Tells a part of a live stream that is missing from a line that is gone. */
export class MissingParts {
  #playlists = 0;
  /** The part that was given up last, of picture and sound each, while none has come since. */
  readonly #last: Partial<Record<Fragment['type'], Fragment['sn']>> = {};

  onPlaylist() {
    this.#playlists += 1;
  }

  onPart({ type }: Pick<Fragment, 'type'>) {
    delete this.#last[type];
  }

  /** For one part that is being loaded: the answer is to be asked at each of its failures. */
  watch({ type, sn }: Pick<Fragment, 'type' | 'sn'>) {
    let playlistsBefore: number | undefined;
    return (failure: Pick<ErrorData, 'response'>) => {
      const last = this.#last[type];
      // It is tried in another quality now. Without its head no part plays: that can't be missing.
      if (last === sn && sn !== 'initSegment') return true;
      // The one after it fails too: it isn't the parts.
      if (last !== undefined) return false;
      playlistsBefore ??= this.#playlists;
      const isMissing = isRefused(failure) || this.#playlists > playlistsBefore;
      if (isMissing) this.#last[type] = sn;
      return isMissing;
    };
  }
}

/**
 * The engine passes over each part of a live stream that fails, and never asks for it again: with
 * the line gone the picture leaps ahead, or stands for good. With this it hears of a missing part
 * alone, and all others are asked for until they come.
 */
export function waitForParts(hls: Hls) {
  const missing = new MissingParts();
  hls.on(Events.LEVEL_UPDATED, () => missing.onPlaylist());
  hls.on(Events.FRAG_LOADED, (_event, { frag }) => missing.onPart(frag));

  hls.config.errorPenaltyExpireMs = QUALITY_PAUSE;
  hls.config.fLoader = class extends hls.config.loader {
    declare context: FragmentLoaderContext | null;

    override load(
      context: FragmentLoaderContext,
      config: LoaderConfiguration,
      callbacks: LoaderCallbacks<LoaderContext>,
    ) {
      const { initSegment: head } = context.frag;
      const isMissing = missing.watch(context.frag);
      const isGivenUp = (failure: Pick<ErrorData, 'response'>) => {
        if (hls.hasEnoughToStart) return isMissing(failure);
        // The picture is to begin where the viewer wants it, not a part later. And an engine that
        // goes on to the next part before the head of this one has come never begins.
        return isRefused(failure) && (!head || !!head.data);
      };
      let refusals = 0;
      const tellRefusal = (response: ErrorData['response']) =>
        hls.trigger(Events.ERROR, {
          type: ErrorTypes.NETWORK_ERROR,
          details: ErrorDetails.FRAG_LOAD_ERROR,
          fatal: true,
          error: new Error('All parts are refused'),
          response,
        });
      const retry: RetryConfig = {
        maxNumRetry: Infinity,
        retryDelayMs: RETRY_PAUSE,
        maxRetryDelayMs: RETRY_PAUSE,
        shouldRetry: (_retry, _count, _isTimeout, response) => {
          // By a higher count the engine takes a part for one that it has, and stands before it.
          this.stats.retry = 0;
          const isAwaited = hls.latestLevelDetails?.live && context.frag.type !== 'subtitle';
          if (!isAwaited || isGivenUp({ response })) return false;
          if (hls.hasEnoughToStart && isRefused({ response })) {
            refusals += 1;
            // What is loaded plays on until then.
            const isStanding = (hls.media?.readyState ?? 0) < HAVE_FUTURE_DATA;
            // Not from within the loader, which is ended by it.
            if (refusals >= MOST_REFUSALS && isStanding) setTimeout(tellRefusal, 0, response);
          }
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
