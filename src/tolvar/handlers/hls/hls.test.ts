// @vitest-environment happy-dom
import { type ErrorData, ErrorDetails, ErrorTypes, Events } from 'hls.js';
import { expect, it, onTestFinished, vi } from 'vitest';
import { buildConfig } from '../../player/config';
import { SourceTypes } from '../../player/enums';
import { Player } from '../../player/Player';
import { HlsHandler } from './HlsHandler';

const source = { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' } as const;

// Each row gives the element's state, whether the player counts as ready, and the arguments that
// startLoad must then get.
it.each([
  [
    'the place of a leap that its line did not let it reach',
    { readyState: 1, currentTime: 60 },
    true,
    [60],
  ],
  [
    'the start that was asked for, while there is no picture',
    { readyState: 0, currentTime: 0 },
    false,
    [45],
  ],
  [
    'the place that it knows itself, after a repair that emptied the element',
    { readyState: 0, currentTime: 0 },
    true,
    [],
  ],
])('an engine that gave up loads on at %s', async (_, picture, isReady, place) => {
  // Fake timers have to be in place before the handler sets one, so that runOnlyPendingTimers can
  // fire it without a real wait.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const silent = { logging: { writeToConsole: false } };
  const player = new Player(document.createElement('div'), buildConfig(silent));
  // The argument is read through the spy while it still calls the original, so only isReady
  // differs from the real state.
  vi.spyOn(player, 'getLoadState').mockReturnValue({ ...player.getLoadState(), isReady });
  const handler = new HlsHandler(player);
  onTestFinished(() => handler.destroy());
  // The 45 here is what the second row expects back when the element has no place of its own.
  handler.mediaInfo = { source, startFrom: 45 };
  for (const [name, value] of Object.entries(picture)) {
    // Both properties have no real media behind them here, and readyState can't be assigned, so
    // own properties hide the inherited ones.
    Object.defineProperty(handler.getElement(), name, { value });
  }
  const engine = handler.getEngine();
  const startLoad = vi.spyOn(engine, 'startLoad');
  engine.trigger(Events.ERROR, {
    type: ErrorTypes.NETWORK_ERROR,
    details: ErrorDetails.LEVEL_LOAD_TIMEOUT,
    fatal: true,
    error: new Error('The line is gone'),
  } as ErrorData);
  vi.runOnlyPendingTimers();
  // The empty list of the last row spreads to no arguments at all: the engine is then left to pick
  // the place.
  expect(startLoad).toHaveBeenCalledExactlyOnceWith(...place);
});

// The number is how many play calls the newly attached element must get from the handler.
it.each([
  ['plays on', 'play', 1],
  ['stays paused', 'pause', 0],
] as const)('after a repair of the stream the picture %s', async (_, wish, plays) => {
  const silent = { logging: { writeToConsole: false } };
  const handler = new HlsHandler(new Player(document.createElement('div'), buildConfig(silent)));
  onTestFinished(() => handler.destroy());
  const engine = handler.getEngine();
  engine.trigger(Events.LEVEL_UPDATED, { details: { fragments: [] } } as never);
  await handler.play();
  await handler[wish]();
  const media = handler.getElement() as HTMLVideoElement;
  // The spy comes after both wishes, so it counts the calls that follow the attachment and not
  // those made by play itself.
  const play = vi.spyOn(media, 'play');
  engine.trigger(Events.MEDIA_ATTACHED, { media });
  expect(play).toHaveBeenCalledTimes(plays);
});

it('repairs a picture that the decoder gives up, but not twice in a row', () => {
  const silent = { logging: { writeToConsole: false } };
  const handler = new HlsHandler(new Player(document.createElement('div'), buildConfig(silent)));
  onTestFinished(() => handler.destroy());
  handler.mediaInfo = { source };
  // The repair is replaced by nothing, so the count shows the handler's decision and no real
  // recovery runs.
  const repair = vi.spyOn(handler.getEngine(), 'recoverMediaError').mockReturnValue();
  // As after an error that has stopped it.
  const startLoad = vi.spyOn(handler.getEngine(), 'startLoad').mockReturnValue();
  const onError = vi.fn();
  handler.onError.subscribe(onError);
  const media = handler.getElement() as HTMLVideoElement;
  // The element's error is read-only and would be null here, so it is defined by hand before the
  // event is sent.
  Object.defineProperty(media, 'error', { value: { message: 'Failed to send audio' } });
  media.dispatchEvent(new Event('error'));
  expect([repair.mock.calls.length, onError.mock.calls.length]).toEqual([1, 0]);
  expect(startLoad).toHaveBeenCalledOnce();
  // The second error follows at once: the count of repairs stays at 1 and the error now goes out
  // to subscribers.
  media.dispatchEvent(new Event('error'));
  expect([repair.mock.calls.length, onError.mock.calls.length]).toEqual([1, 1]);
});
