// @vitest-environment happy-dom
import { type ErrorData, ErrorDetails, ErrorTypes, Events } from 'hls.js';
import { expect, it, onTestFinished, vi } from 'vitest';
import { buildConfig } from '../../player/config';
import { SourceTypes } from '../../player/enums';
import { Player } from '../../player/Player';
import { HlsHandler } from './HlsHandler';

const source = { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' } as const;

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
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const silent = { logging: { writeToConsole: false } };
  const player = new Player(document.createElement('div'), buildConfig(silent));
  vi.spyOn(player, 'getLoadState').mockReturnValue({ ...player.getLoadState(), isReady });
  const handler = new HlsHandler(player);
  onTestFinished(() => handler.destroy());
  handler.mediaInfo = { source, startFrom: 45 };
  for (const [name, value] of Object.entries(picture)) {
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
  expect(startLoad).toHaveBeenCalledExactlyOnceWith(...place);
});
