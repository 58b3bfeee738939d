// @vitest-environment happy-dom
import { act } from 'react';
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { type FakeStream, fakeHandler, fakeHandlerOf } from '../handlers/testing';
import { buildConfig } from '../player/config';
import { ErrorTypes, SourceTypes } from '../player/enums';
import { Player } from '../player/Player';
import type { MediaInfo } from '../player/types';
import type { Controls } from './controls';
import { drawForTest } from './drawForTest';
import type { OverlayStates } from './overlayStates';
import { PlayerContainer } from './PlayerContainer';
import type { PlayerState } from './playerState';
import type { PlayerTime } from './playerTime';
import { usePlayerContext, usePlayerTimeContext } from './usePlayerContext';

const film = (title = 'Film'): MediaInfo => ({
  source: { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' },
  metadata: { title },
});

/**
 * The player is the real one and only its handler is a fake, so the tests go through the player's
 * own events. Its log stays off the console.
 */
const makePlayer = (stream?: FakeStream) =>
  new Player(
    document.createElement('div'),
    buildConfig({ handlers: [fakeHandler(stream)], logging: { writeToConsole: false } }),
  );

type Seen = Record<string, unknown> & {
  draws: number;
  controls: Controls;
  overlayStates: OverlayStates;
};
type Props = { seen: Seen; fields: (keyof PlayerState)[]; times: (keyof PlayerTime)[] };

function Reader({ seen, fields, times }: Props) {
  const { state, controls, overlayStates } = usePlayerContext();
  const time = usePlayerTimeContext();
  // The field is read during the draw, and that reading is what makes this component draw again
  // when the field changes. Reading a whole record here would spoil the counts of draws.
  for (const field of fields) seen[field] = state[field];
  for (const field of times) seen[field] = time[field];
  Object.assign(seen, { controls, overlayStates, draws: seen.draws + 1 });
  return null;
}

/** What a component reads of the container; `draws` counts how often it was drawn. */
function open(player?: Player, fields: Props['fields'] = [], times: Props['times'] = []) {
  // The reader fills this object as it draws. The first draw is done when `open` returns, so the
  // controls can be used at once.
  const seen = { draws: 0 } as Seen;
  const reader = <Reader seen={seen} fields={fields} times={times} />;
  // The reader is one and the same element in each draw, so React skips it when only the container
  // is drawn again. What `draws` counts beyond the first draw therefore comes from the context or
  // the stores.
  const container = (of?: Player) => <PlayerContainer player={of}>{reader}</PlayerContainer>;
  const { draw } = drawForTest(container(player));
  // Draws into the same root, so the container stays mounted and changes its player instead of
  // starting over.
  return { seen, setPlayer: (next?: Player) => draw(container(next)) };
}

it('draws a component again only for what it reads', async () => {
  const player = makePlayer();
  const { seen: title } = open(player, ['title', 'textTracks']);
  const { seen: clock } = open(player, [], ['currentTime']);
  const { seen: bystander } = open(player);
  await act(() => player.load(film()));
  // Counted after the load, which itself changes the title. The move and the change of volume that
  // follow must not add to it.
  const { draws } = title;
  act(() => fakeHandlerOf(player).moveTo(12));
  act(() => player.setVolume(0.3));

  expect(clock.currentTime).toBe(12);
  expect(title).toMatchObject({ title: 'Film', draws });
  // It reads no field of either record, so even the load leaves it at its first draw.
  expect(bystander.draws).toBe(1);
});

describe('the state', () => {
  const fields = [
    'title',
    'isReady',
    'hasLoaded',
    'isPaused',
    'waiting',
    'isRebuffering',
    'hasEnded',
  ] as const;

  // After each step a second container is opened on the same player. It gets its state by reading
  // the player once, the first one by following events, so a field that some event fails to bring
  // up to date shows as a difference.
  it('follows an item from its request to its end, and a late container reads the same', async () => {
    const player = makePlayer({ waits: true });
    const { seen } = open(player, [...fields]);
    const steps: unknown[] = [];
    const step = async (name: string, act_: () => unknown) => {
      await act(async () => void (await act_()));
      const { seen: late } = open(player, [...fields]);
      // Joins the names of the fields that are truthy, in the order of `fields`: with a title,
      // paused and waiting, it gives "title isPaused waiting".
      const read = (from: Record<string, unknown>) =>
        fields.filter((field) => from[field]).join(' ');
      expect(read(late)).toBe(read(seen));
      steps.push([name, read(seen)]);
    };
    await step('asked for', () => {
      // The promise is not returned, so the step ends while the load is still under way. The empty
      // catch keeps a rejection from counting as unhandled.
      player.load(film()).catch(() => {});
    });
    // The load reaches the handler some time after the request, so the test polls until the call
    // has arrived before it takes the handler and speaks for it.
    await act(() => vi.waitFor(() => expect(fakeHandlerOf(player).calls).toContain('load')));
    const handler = fakeHandlerOf(player);
    await step('ready', () => handler.tellReady());
    await step('first picture', () => handler.tellLoadedData());
    await step('plays', () => handler.play());
    await step('waits', () => handler.onWaiting.next());
    await step('ends', () => {
      // Set before the event, because the state is read from the player as the event arrives.
      handler.isPaused = true;
      handler.onEnded.next();
    });
    // An error takes nothing back: the fields read the same as after the end.
    await step('breaks', () => handler.fail({ type: ErrorTypes.SOURCE_ERROR, message: 'gone' }));
    expect(steps).toEqual([
      ['asked for', 'title isPaused waiting'],
      ['ready', 'title isReady isPaused waiting'],
      ['first picture', 'title isReady hasLoaded isPaused'],
      ['plays', 'title isReady hasLoaded'],
      ['waits', 'title isReady hasLoaded waiting isRebuffering'],
      ['ends', 'title isReady hasLoaded isPaused hasEnded'],
      ['breaks', 'title isReady hasLoaded isPaused hasEnded'],
    ]);
  });

  it('begins anew with the next item and the next player', async () => {
    const tracks = [{ id: 1, label: 'English', lang: 'en' }];
    const player = makePlayer({ audioTracks: tracks });
    const { seen, setPlayer } = open(
      player,
      ['title', 'audioTracks', 'audioTrack', 'volume', 'waiting'],
      ['duration'],
    );
    player.setVolume(0.4);
    await act(() => player.load(film()));
    expect(seen).toMatchObject({ audioTracks: tracks, audioTrack: tracks[0], duration: 60 });

    // Not awaited, so the checks see the moment just after the request: the title is the new one,
    // tracks and duration are empty again, and the volume of 0.4 stays because it belongs to the
    // player and not to the item.
    act(() => void player.load(film('Next')));
    const { audioTrack } = seen;
    expect({ ...seen, audioTrack }).toMatchObject({
      title: 'Next',
      audioTracks: [],
      duration: 0,
      volume: 0.4,
    });
    expect(audioTrack).toBeUndefined();
    await act(() => player.reset());
    expect(seen).toMatchObject({ title: undefined, waiting: false, volume: 0.4 });
    const { controls } = seen;
    // Without a player the state falls back to its first values, but the controls must be the same
    // object, as components may hold on to them.
    setPlayer(undefined);
    expect(seen.title).toBeUndefined();
    expect(seen.controls).toBe(controls);
  });
});

describe('times', () => {
  // The window is 600 seconds long. Counted from its live end it runs from -600 to 0, which is
  // what the first checks expect.
  const live: FakeStream = { isLive: true, range: { start: 1000, end: 1600 } };

  it('of a live stream count from the live position, and its window moves once a second', async () => {
    const player = makePlayer(live);
    const { seen } = open(
      player,
      [],
      ['currentTime', 'atLiveEdge', 'seekable', 'duration', 'canSeek'],
    );
    await act(() => player.load(film()));
    const { seekable } = seen;
    expect(seen).toMatchObject({ currentTime: 0, atLiveEdge: true, duration: 600, canSeek: true });
    expect(seekable).toEqual({ start: -600, end: 0 });
    // The end moves by less than a second, so `seekable` must stay the same object, and its
    // readers are not drawn again.
    act(() => fakeHandlerOf(player).slideTo({ start: 1000, end: 1600.3 }));
    expect(seen.seekable).toBe(seekable);
    // The end is now 1630 while the position is still 1600, so the time is 1600 - 1630 = -30 and
    // the duration 1630 - 1000 = 630.
    act(() => fakeHandlerOf(player).slideTo({ start: 1000, end: 1630 }));
    expect(seen).toMatchObject({ currentTime: -30, atLiveEdge: false, duration: 630 });
  });

  it('show the target of a seek at once, and a second step counts from there', async () => {
    const player = makePlayer();
    const { seen } = open(player, ['seekingTo'], ['optimisticCurrentTime']);
    await act(() => player.load(film()));
    const handler = fakeHandlerOf(player);
    // Keeps the first seek open, so that the second nudge comes while `seekingTo` is 10 and leads
    // to 10 + 10 = 20.
    handler.holdsSeeks = true;
    act(() => seen.controls.nudge(10));
    expect(seen).toMatchObject({ seekingTo: 10, optimisticCurrentTime: 10 });
    act(() => seen.controls.nudge(10));
    expect(seen.optimisticCurrentTime).toBe(20);
    // With the seek done the target is cleared, and the optimistic time is the real position,
    // which must not jump away from 20.
    await act(async () => handler.finishSeek());
    expect(seen.seekingTo).toBeUndefined();
    expect(seen.optimisticCurrentTime).toBe(20);
  });
});

it('an operation that fails is logged and leaves the press alone', async () => {
  const player = makePlayer();
  const error = vi.fn();
  player.getConfig().logging = {
    console: { ...console, error },
    logLevel: 1,
    writeToConsole: true,
  };
  const { seen } = open(player);
  await act(() => player.load(film()));
  // Throws at once instead of rejecting, so this goes through the `catch` block of the controls
  // and not through the promise.
  vi.spyOn(fakeHandlerOf(player), 'pause').mockImplementation(() => {
    throw new Error('no');
  });
  await act(async () => seen.controls.togglePlay());
  expect(error).toHaveBeenCalledOnce();
});

it('a press on Play asks again for what broke off, from where it was', async () => {
  const player = makePlayer();
  const { seen } = open(player, ['isPaused']);
  await act(() => player.load(film()));
  const handler = fakeHandlerOf(player);
  // The place that the new load has to take over as `startFrom`.
  act(() => handler.moveTo(12));
  act(() => handler.fail({ type: ErrorTypes.SOURCE_ERROR, message: 'gone' }));
  expect(seen.isPaused).toBe(true);
  act(() => seen.controls.togglePlay());
  // The press returns before the new load is done, so the test waits for playback before it looks
  // at the position.
  await act(() => vi.waitFor(() => expect(player.getLoadState().hasPlayed).toBe(true)));
  expect(player.getCurrentTime()).toBe(12);
});

it('the controls over the picture hide after three seconds, unless they are held', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { seen } = open(undefined, ['isOverlayActive']);
  // Applies the change, lets `wait` milliseconds pass and tells whether the overlay still shows.
  const isActive = (change: (states: OverlayStates) => void, wait = 0) => {
    act(() => change(seen.overlayStates));
    act(() => vi.advanceTimersByTime(wait));
    return seen.isOverlayActive;
  };
  expect(isActive((states) => states.activateOverlayTimed(), 2900)).toBe(true);
  // The second call starts the three seconds anew: 5800 ms after the first one the overlay still
  // shows, and it goes 3000 ms after the second.
  expect(isActive((states) => states.activateOverlayTimed(), 2900)).toBe(true);
  expect(isActive(() => {}, 200)).toBe(false);
  // While held, neither time nor `deactivateOverlay` hides the overlay, and a timed activation
  // sets no timer. Only the release with `timed` starts the three seconds.
  expect(isActive((states) => states.keepOverlayActivated(true), 9000)).toBe(true);
  expect(isActive((states) => states.deactivateOverlay())).toBe(true);
  expect(isActive((states) => states.activateOverlayTimed(), 9000)).toBe(true);
  expect(isActive((states) => states.keepOverlayActivated(false, true), 2900)).toBe(true);
  expect(isActive(() => {}, 200)).toBe(false);
  // Shown without a timer and without a hold: it stays for any length of time, yet the next
  // `deactivateOverlay` hides it.
  expect(isActive((states) => states.activateOverlay(), 9000)).toBe(true);
  expect(isActive((states) => states.deactivateOverlay())).toBe(false);
});
