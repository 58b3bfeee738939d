import Hls, {
  type ErrorData,
  ErrorTypes,
  Events,
  type LoaderConfiguration,
  type RetryConfig,
} from 'hls.js';
import { expect, it, onTestFinished, vi } from 'vitest';
import { Playback } from './Playback';
import { readPreviews } from './previews';
import { findLiveWindow, isSameStretch, keepReach, limitRange } from './range';
import { stepSize } from './Scrubber';
import { findLanguage, findPreferred } from './tracks';
import { waitForParts } from './waitForParts';

// An exact match comes before one by base language: "pt_PT" finds the second entry although the
// first is Portuguese too. "en_US" has no exact match and settles for "en". An empty wish finds
// nothing.
it.each([
  [['en', 'fr'], 'en_US', 0],
  [['pt-BR', 'pt-PT'], 'pt_PT', 1],
  [['pt-BR', 'pt-PT'], 'pt', 0],
  [['en', 'fr'], 'de', -1],
  [['en', 'fr'], '', -1],
])('of the languages %j, %j is number %d', (languages, wanted, index) => {
  expect(findLanguage(languages, wanted)).toBe(index);
});

it('takes the first wish that can be met', () => {
  // The order of the wishes decides, not that of the languages: "fr_FR" is met at 1 before
  // "en-US", which would give 0, is tried.
  expect(findPreferred(['en', 'fr'], ['de_DE', 'fr_FR', 'en-US'])).toBe(1);
  expect(findPreferred(['en'], undefined)).toBe(-1);
});

it('keeps a programme to its stretch of the stream, as far as that can still be had', () => {
  // The clock, in milliseconds, at second 0 of the stream, so `epoch + 200_000` is second 200.
  const epoch = 1_000_000;
  const whole = { start: 100, end: 400 };
  expect(limitRange(whole, { start: epoch + 200_000 }, epoch)).toEqual({ start: 200, end: 400 });
  // The programme began at second 0, which is gone, so its start moves up to 100.
  expect(limitRange(whole, { start: epoch, end: epoch + 300_000 }, epoch)).toEqual({
    start: 100,
    end: 300,
  });
  // It ended at second 90, before the oldest second 100, so nothing of it is left.
  expect(limitRange(whole, { start: epoch, end: epoch + 90_000 }, epoch)).toBeUndefined();
  // Without an epoch the clock can't be placed in the stream, and the limit is ignored.
  expect(limitRange(whole, { start: epoch + 200_000 })).toEqual(whole);
  // It begins with the next pictures, also where the stream itself has just begun.
  const next = { start: epoch + 405_000 };
  // Second 405 is still ahead of the end at 400. With an open end that gives an empty range at the
  // live edge; with a known end, as in the last case, it gives none.
  expect(limitRange(whole, next, epoch)).toEqual({ start: 400, end: 400 });
  expect(limitRange({ start: 0, end: 0 }, next, epoch)).toEqual({ start: 0, end: 0 });
  expect(limitRange(whole, { ...next, end: epoch + 500_000 }, epoch)).toBeUndefined();
});

it('leads back to the first picture of a live stream, and once it loses parts to one that stays', () => {
  const parts = { fragmentStart: 100, startSN: 7, targetduration: 4 };
  // No part has gone yet, so the start lies just PART_EDGE, 0.25 seconds, after the oldest
  // picture.
  const young = findLiveWindow(parts, 130);
  expect([young.start, young.end]).toEqual([100.25, 130]);
  const later = { ...parts, fragmentStart: 104, startSN: 8 };
  // The first part number has changed from 7 to 8, so three parts of 4 seconds are kept clear: 104
  // + 12 = 116.
  expect(findLiveWindow(later, 134, young).start).toBe(116);
  // Only 10 seconds are left, so the margin of 12 is cut to half of them: 104 + 5 = 109.
  expect(findLiveWindow(later, 114, young).start).toBe(109);
  // A stream that begins anew counts its parts anew.
  expect(findLiveWindow({ ...later, startSN: 0 }, 134, young).start).toBe(116);
});

it('leaves a programme to who still watches it when the next one begins', () => {
  const [first, next] = [1000, 2000].map((start) => ({ start, seekToStart: true }));
  // The starts differ, but they aren't compared: just the end and `seekToStart` count.
  expect(isSameStretch(first, next)).toBe(true);
  // The earlier start, 1000, is kept, so a viewer of the first programme can still go back to it.
  expect(keepReach(next, first)).toEqual(first);
  expect(isSameStretch(first, { start: 1000, end: 2000, seekToStart: true })).toBe(false);
  expect(isSameStretch(first, { start: 1000 })).toBe(false);
});

it('covers more of a long film the longer a key is held', () => {
  const film = 7200;
  expect([0, 10, 20].map((steps) => stepSize(steps, film))).toEqual([10, 72, 144]);
  // The step stays at 10 seconds in a film of two minutes, however long the key has been held.
  expect(stepSize(20, 120)).toBe(10);
});

it('finds the pictures of a preview file, and no pictures in any other file', async () => {
  // 64 bytes of header, three index entries of 8 bytes and 5 bytes of pictures make 93.
  const file = new DataView(new ArrayBuffer(93));
  const bytes = new Uint8Array(file.buffer);
  bytes.set([0x89, 0x42, 0x49, 0x46, 0x0d, 0x0a, 0x1a, 0x0a]);
  // Two pictures in units of 500 ms, so the second, at 3, begins at 1.5 seconds. The pictures lie
  // from byte 88 to 90 and from 90 to 93. The third entry is not counted as a picture; its offset
  // says where the last one ends.
  const numbers = { 12: 2, 16: 500, 64: 0, 68: 88, 72: 3, 76: 90, 80: 0xffffffff, 84: 93 };
  for (const [at, value] of Object.entries(numbers)) file.setUint32(Number(at), value, true);
  bytes.set([1, 2, 3, 4, 5], 88);

  const previews = readPreviews(file.buffer);
  expect(previews.map(({ start }) => start)).toEqual([0, 1.5]);
  const pictures = await Promise.all(previews.map(({ picture }) => picture.arrayBuffer()));
  expect(pictures.map((picture) => [...new Uint8Array(picture)])).toEqual([
    [1, 2],
    [3, 4, 5],
  ]);
  // Long enough for a header, but without the opening bytes, so it is the check of those that
  // throws.
  expect(() => readPreviews(new ArrayBuffer(93))).toThrow();
});

const GONE = 0;
const REFUSED = 404;

/**
 * A live stream's engine as far as its parts are concerned; `there` says what the service has, and
 * `kept` what the browser still has of it.
 */
function playParts(state = {}) {
  const there = new Set<string>();
  const kept = new Set<string>();
  // What the browser has kept answers only a request that allows the cache; one with "no-store"
  // sees just what the service has.
  vi.stubGlobal('fetch', async (url: string, { cache }: RequestInit) => ({
    ok: there.has(url) || (cache !== 'no-store' && kept.has(url)),
  }));
  onTestFinished(() => void vi.unstubAllGlobals());
  const listeners: [Events, (event: Events, data?: object) => void][] = [];
  let retry: RetryConfig | undefined | null;
  // Loads nothing. It keeps the retry policy that it is handed, so that a test can ask that policy
  // about a failure whenever it likes.
  class Loader {
    context: object | null = null;
    stats = { loading: {} };
    load(context: object, { loadPolicy }: LoaderConfiguration, _callbacks?: object) {
      this.context = context;
      retry = loadPolicy.errorRetry;
    }
  }
  const trigger = vi.fn();
  // A test's `state` is spread last, so it can replace any of these defaults or add what its case
  // needs, such as `media`.
  const hls = {
    on: (event: Events, listener: (event: Events, data?: object) => void) =>
      listeners.push([event, listener]),
    trigger,
    config: { loader: Loader, fLoader: Loader },
    hasEnoughToStart: true,
    levels: [{ details: { fragments: [{ sn: 9, url: 'newest' }] } }],
    latestLevelDetails: { live: true, endSN: 9 },
    ...state,
  };
  waitForParts(hls as never);
  const tell = (event: Events, data?: object) => {
    for (const [name, listener] of listeners) if (name === event) listener(event, data);
  };

  /** Asks for a part; tells whether it has been given up after one more failure. */
  const load = (part: { sn?: number | string; initSegment?: object; end?: number }) => {
    // Looked up at each call and not before, so a loader class that `waitForParts` has put into
    // the config is the one used.
    const loader = new hls.config.fLoader();
    const onError = vi.fn(() => {
      loader.context = null;
    });
    const frag = { type: 'main', level: 0, ...part };
    // The load policy goes in empty: a `shouldRetry` found afterwards has been added by
    // `waitForParts`.
    loader.load({ frag } as never, { loadPolicy: {} } as never, { onError } as never);
    // Taken at once, as the next load overwrites `retry` while this part may still fail again.
    const { shouldRetry } = retry ?? {};
    return async (code: number) => {
      shouldRetry?.(retry as RetryConfig, 0, false, { code, url: '', data: undefined }, false);
      // Lets the promises of the stubbed `fetch` settle before it is counted whether the part was
      // given up.
      await new Promise(setImmediate);
      return onError.mock.calls.length > 0;
    };
  };
  return { load, tell, there, kept, trigger };
}

// Each row has events and the expected answers. "gone" and "refused" are failures of the named
// part and add one letter each, "x" for given up and "." for waiting on; "there", "kept" and
// "came" add none. So "newest there, 1 gone, 1 gone" gives ".x".
it.each([
  ['a line that is gone', ['1 gone', '1 gone', '1 gone'], '...'],
  ['a line that comes back', ['1 gone', 'newest there', '1 gone', '1 came'], '..'],
  ['a part without an answer', ['newest there', '1 gone', '1 gone'], '.x'],
  ['a part that one quality lacks', ['1 refused', '1 came', '2 refused'], 'xx'],
  ['a part that all qualities lack', ['1 refused', '1 refused', '1 refused'], 'xxx'],
  ['parts refused in a row', ['newest there', '1 refused', '2 refused', '3 refused'], 'xxx'],
  ['parts that are all refused', ['1 refused', '2 refused', '2 refused'], 'x..'],
  ['all but what has been loaded before', ['newest kept', '1 refused', '2 refused'], 'x.'],
  ['all until the newest is there', ['1 refused', '2 refused', 'newest there', '2 refused'], 'x.x'],
  ['the newest part', ['newest there', '9 refused', '9 refused'], '..'],
  ['the head of all qualities', ['newest there', 'head refused', 'head refused'], 'x.'],
  ['all parts and heads', ['1 refused', 'head refused', '1 refused', 'head refused'], 'xx..'],
])('gives up the parts that are missing, and no others: %s', async (_, events, givenUp) => {
  const { load, tell, there, kept } = playParts();
  let current = '';
  let fail = load({});
  let told = '';
  for (const event of events) {
    // With "there" and "kept" the name is the address that `fetch` is asked for; "newest" is that
    // of the engine's part 9.
    const [name = '', what] = event.split(' ');
    // The sound has parts of its own.
    tell(Events.FRAG_LOADED, { frag: { type: 'audio' } });
    if (what === 'there') there.add(name);
    else if (what === 'kept') kept.add(name);
    else if (what === 'came') tell(Events.FRAG_LOADED, { frag: { type: 'main' } });
    else {
      // A part goes on failing in the same load until it is given up; after that, or for another
      // part, a new load begins.
      const isNew = name !== current || told.endsWith('x');
      if (isNew) fail = load({ sn: name === 'head' ? 'initSegment' : Number(name) });
      current = name;
      told += (await fail(what === 'gone' ? GONE : REFUSED)) ? 'x' : '.';
    }
  }
  expect(told).toBe(givenUp);
});

it('holds no line to a service that gives no answer: a browser has only a few', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const fail = playParts().load({ sn: 1 });
  const ask = vi.fn((_url: string, _options: RequestInit) => new Promise(() => {}));
  // Must come after `playParts`, which puts in a `fetch` of its own. This one never answers, so
  // nothing but an abort can end the request.
  vi.stubGlobal('fetch', ask);
  // Not awaited, because the fake clock stands still until `runAllTimers`.
  fail(GONE);
  vi.runAllTimers();
  expect(ask.mock.calls.map(([, { signal }]) => signal?.aborted)).toEqual([true]);
});

it('gives a part up before the first picture once it is refused and its head is there', async () => {
  const head: { data?: Uint8Array } = {};
  const fail = playParts({ hasEnoughToStart: false }).load({ sn: 1, initSegment: head });
  expect([await fail(GONE), await fail(REFUSED)]).toEqual([false, false]);
  // The load shares this object, so the head arrives in the middle of it. From then on a refusal
  // gives the part up, while no answer still doesn't.
  head.data = new Uint8Array();
  expect([await fail(GONE), await fail(REFUSED)]).toEqual([false, true]);
});

it('begins with the next part where the first is missing', async () => {
  const startLoad = vi.fn();
  const { load, there } = playParts({ hasEnoughToStart: false, startLoad });
  const fail = load({ sn: 1, end: 4, initSegment: {} });
  await fail(REFUSED);
  expect(startLoad).not.toHaveBeenCalled();
  there.add('newest');
  await fail(REFUSED);
  // The end of the missing part, 4, plus PART_EDGE: at 4 sharp the engine might take the same part
  // again. It happens once the newest part shows that the service is working.
  expect(startLoad).toHaveBeenCalledExactlyOnceWith(4.25);
});

// The numbers are how often part 2 fails, how many errors are expected and the `readyState` of the
// video: 2 has no more than the current picture, 4 has enough to play on. The eighth refusal makes
// the error, the seventh doesn't.
it.each([
  ['refuses all parts for long is broken', REFUSED, 8, 1, 2],
  ['refuses them for a moment is not', REFUSED, 7, 0, 2],
  ['refuses them while what is loaded plays is not', REFUSED, 20, 0, 4],
  ['gives no answer is not', GONE, 20, 0, 2],
])('a channel that %s', async (_, answer, times, errors, readyState) => {
  const { load, trigger } = playParts({ media: { readyState } });
  // The first refused part is given up; the failures of the second are the ones that are waited
  // out and counted.
  expect(await load({ sn: 1 })(REFUSED)).toBe(true);
  const fail = load({ sn: 2 });
  for (let time = 0; time < times; time++) expect(await fail(answer)).toBe(false);
  expect(trigger).toHaveBeenCalledTimes(errors);
});

it.each([
  ['drops what it has beyond a missing part, and would stand before', { sn: 1, end: 200 }, [300]],
  ['keeps all that it has when a head is missing', { sn: 'initSegment', end: 0 }, []],
])('after a leap back the engine %s', async (_, part, dropped) => {
  // Two loaded stretches, beginning at 100 and 300. The missing part ends at 200, so only the one
  // from 300 lies beyond it and is dropped.
  const buffered = { length: 2, start: (index: number) => [100, 300][index] };
  const { load, trigger } = playParts({ media: { buffered } });
  expect(await load(part)(REFUSED)).toBe(true);
  const flushed = trigger.mock.calls.filter(([event]) => event === Events.BUFFER_FLUSHING);
  expect(flushed.map(([, { startOffset }]) => startOffset)).toEqual(dropped);
});

// Three times the same part in a paused video: loaded again and again it stops the buffering once,
// merely asked for it doesn't.
it.each([
  ['comes again and again', Events.FRAG_LOADED, 1],
  ['fails, as it may come yet', Events.FRAG_LOADING, 0],
])('whether a pause ends the loading when a part %s', (_, event, pauses) => {
  const pauseBuffering = vi.fn();
  const { tell } = playParts({ media: { paused: true }, pauseBuffering });
  for (let time = 0; time < 3; time += 1) tell(event, { frag: { type: 'main', sn: 1 } });
  expect(pauseBuffering).toHaveBeenCalledTimes(pauses);
});

/** A film on a video element that says what it is told to. */
function playFilm(skipMarkers = [{ startTime: 5, stopTime: 15, type: 'SKIP_INTRO' as never }]) {
  const onError = vi.fn();
  // Has the fields and methods that these tests touch. The list of text tracks can be listened to
  // and looped over, but is empty.
  const video = Object.assign(new EventTarget(), {
    textTracks: Object.assign(new EventTarget(), { [Symbol.iterator]: () => [].values() }),
    currentTime: 10,
    duration: 120,
    paused: false,
    pause: () => {},
    append: () => {},
  });
  const playback = new Playback(video as never, () => ({ onError }));
  playback.load({ id: '1', skipMarkers } as never);
  const tell = (event: string, change: Partial<typeof video> = {}) => {
    // The change comes before the event, since listeners read the element the moment the event
    // arrives.
    Object.assign(video, change);
    video.dispatchEvent(new Event(event));
  };
  return { playback, onError, tell };
}

it('offers to skip the intro until the viewer leaps out of it, wherever the picture is', () => {
  const { playback, tell } = playFilm();
  tell('timeupdate');
  expect(playback.getState().skipMarker?.stopTime).toBe(15);
  // The marker runs from 5 to 15. `seeking` alone must remove it, without waiting for the picture
  // at 60 to appear.
  tell('seeking', { currentTime: 60 });
  expect(playback.getState().skipMarker).toBeUndefined();
});

it.each([
  ['at the end that the video is said to have', 148, 119],
  ['anywhere else', 130, 10],
])('of a stream that is shorter than its video shows the last second %s', (_, place, shown) => {
  const { playback, tell } = playFilm();
  // With `readyState` 0 nothing is known of the video yet, so the place is asked for before
  // `loadedmetadata` tells the real length.
  tell('emptied', { readyState: 0 } as never);
  playback.load({ id: '1', duration: '150' } as never);
  playback.resumeAt(place);
  tell('loadedmetadata');
  // The source claims 150 seconds and the video has 120. Asked for 148, near the claimed end, it
  // goes to 120 - 1 = 119; asked for 130, it stays at 10.
  expect(playback.video.currentTime).toBe(shown);
});

// The last column holds the arguments of the one expected `startLoad`: the place of the leap, or
// none at all when the emptied element's 0 says nothing about the place.
it.each([
  ['the place of a leap that its line did not let it reach', 'seeking', 4, 60, [60, true]],
  ['where the engine knows, after a repair that emptied the element', 'emptied', 0, 0, []],
])('loads on from %s', (_, event, readyState, currentTime, place) => {
  onTestFinished(() => void vi.restoreAllMocks());
  const loadSource = vi.spyOn(Hls.prototype, 'loadSource').mockReturnValue();
  vi.spyOn(Hls.prototype, 'attachMedia').mockReturnValue();
  const startLoad = vi.spyOn(Hls.prototype, 'startLoad').mockReturnValue();
  vi.useFakeTimers();
  const { playback, tell } = playFilm();
  playback.load({ id: '1', uri: 'film.m3u8' } as never);
  // `Waits` reads these constants from the element itself, so the fake has to bring them along.
  tell('canplay', { readyState: 4, HAVE_FUTURE_DATA: 3, HAVE_CURRENT_DATA: 2 } as never);
  tell(event, { readyState, currentTime } as never);
  // `Playback` makes its engine itself; the spy's contexts give access to it.
  const [engine] = loadSource.mock.contexts as Hls[];
  const type = ErrorTypes.NETWORK_ERROR;
  engine?.trigger(Events.ERROR, { type, fatal: true } as ErrorData);
  vi.advanceTimersByTime(3000);
  expect(startLoad.mock.calls).toEqual([place]);
  vi.useRealTimers();
});

it('knows the place while a repair has emptied the element', () => {
  onTestFinished(() => void vi.restoreAllMocks());
  vi.spyOn(Hls.prototype, 'loadSource').mockReturnValue();
  vi.spyOn(Hls.prototype, 'attachMedia').mockReturnValue();
  const { playback, tell } = playFilm();
  playback.load({ id: '1', uri: 'film.m3u8' } as never);
  tell('canplay', { readyState: 4, HAVE_FUTURE_DATA: 3, HAVE_CURRENT_DATA: 2 } as never);
  // Empties the element at once, as a repair does, so its own `currentTime` is 0 when the place is
  // asked for and 71 must have been remembered.
  vi.spyOn(Hls.prototype, 'recoverMediaError').mockImplementation(() =>
    tell('emptied', { readyState: 0, currentTime: 0 } as never),
  );
  tell('error', { currentTime: 71, error: {} } as never);
  expect(playback.position).toBe(71);
});

it('gives a stream up once its viewer has waited in vain, and not while it is paused', () => {
  // Before `playFilm`, so that the timers of the player start on the fake clock too.
  vi.useFakeTimers();
  const { onError, tell } = playFilm();
  tell('waiting');
  vi.advanceTimersByTime(60_000);
  tell('canplay', { readyState: 4, HAVE_FUTURE_DATA: 3, HAVE_CURRENT_DATA: 2 } as never);
  tell('waiting', { paused: true });
  // Longer than the 90 seconds of patience, which run out without an error because the video is
  // paused.
  vi.advanceTimersByTime(100_000);
  expect(onError).not.toHaveBeenCalled();
  // Playing on starts the patience anew: nine steps of 10 seconds, so nothing after 89 seconds and
  // the error at 90. The time of the video stays at 10, so it doesn't count as moving.
  tell('play', { paused: false });
  vi.advanceTimersByTime(89_000);
  expect(onError).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1000);
  expect(onError).toHaveBeenCalledOnce();
  vi.useRealTimers();
});
