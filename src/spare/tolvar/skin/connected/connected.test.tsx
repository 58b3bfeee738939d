// @vitest-environment happy-dom
import { act, type ComponentType, Profiler } from 'react';
import { expect, it, vi } from 'vitest';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import { PlayerContainer } from '../../../../tolvar/container/PlayerContainer';
import { ContainerForTest } from '../../../../tolvar/container/testing';
import { type FakeStream, fakeHandler, fakeHandlerOf } from '../../../../tolvar/handlers/testing';
import { buildConfig } from '../../../../tolvar/player/config';
import { SourceTypes } from '../../../../tolvar/player/enums';
import { Player } from '../../../../tolvar/player/Player';
import { Settings } from '../settings/Settings';
import * as adapters from '.';

/**
 * A source for the fake handler, which plays it without fetching anything.
 */
const film = { source: { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' } };
const makePlayer = (stream?: FakeStream) =>
  new Player(document.createElement('div'), buildConfig({ handlers: [fakeHandler(stream)] }));

type Given = Omit<Parameters<typeof ContainerForTest>[0], 'children'>;
type Adapters = typeof adapters;
/**
 * The adapters take different props, so a lookup by name goes through unknown before the cast to a
 * plain component.
 */
const byName: Record<string, unknown> = adapters;

/**
 * Draws one adapter by its exported name, inside a container that holds just the given state.
 */
const drawAdapter = (name: keyof Adapters, given: Given, props = {}) => {
  const Adapter = byName[name] as ComponentType;
  return drawForTest(
    <ContainerForTest {...given}>
      <Adapter {...props} />
    </ContainerForTest>,
  );
};

const vodAnnotations = [{ start: 5, label: 'Goal', thumbnailUrl: 'a.png' }];

// Each row holds whether something is drawn, the adapter, words for the test's title and the state
// it is given.
it.each<[boolean, keyof Adapters, string, Given]>([
  [true, 'ConnectedLive', 'live', { time: { live: true } }],
  [false, 'ConnectedLive', 'in a break', { time: { live: true }, state: { isPlayingBreak: true } }],
  [false, 'ConnectedNudge', 'without a window', {}],
  [false, 'ConnectedPlayNext', 'without a queue', {}],
  [true, 'ConnectedSeekBar', 'with a window', { time: { canDvr: true } }],
  [false, 'ConnectedSeekBar', 'without a window', {}],
  [false, 'ConnectedTime', 'live', { time: { live: true } }],
  [
    true,
    'ConnectedVodAnnotations',
    'of a film',
    { state: { vodAnnotations }, time: { duration: 9 } },
  ],
  [false, 'ConnectedVodAnnotations', 'without a length', { state: { vodAnnotations } }],
  [false, 'ConnectedAutoplayNextCountdown', 'at the last end', { state: { hasEnded: true } }],
  [true, 'ConnectedPoster', 'before the start', { state: { posterUrl: 'a.png' } }],
  [false, 'ConnectedPoster', 'later', { state: { posterUrl: 'a.png', hasPlayed: true } }],
])('shows: %s, %s %s', (isShown, name, _, given) => {
  // All adapters get the same time prop, whether they use it or not. One that draws nothing leaves
  // the page without child elements.
  expect(drawAdapter(name, given, { time: 10 }).page.childElementCount > 0).toBe(isShown);
});

// The shared list records the order too: the action must come before the call that keeps the
// controls.
it("a button acts, then keeps the controls; the caller's own action takes the place of both", () => {
  const done: string[] = [];
  const given = {
    controls: { toggleFullscreen: () => void done.push('full screen') },
    overlayStates: { activateOverlayTimed: () => void done.push('controls') },
  };
  drawAdapter('ConnectedFullscreen', given).press('button');
  drawAdapter('ConnectedFullscreen', given, { onClick: () => done.push('own') }).press('button');
  expect(done).toEqual(['full screen', 'controls', 'own']);
});

/**
 * The event has to bubble to reach React's listener at the root, and to be cancelable for
 * preventDefault to have an effect.
 */
const press = (element: HTMLElement | null, key: string) =>
  act(
    () =>
      void element?.dispatchEvent(
        new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }),
      ),
  );

// The second step must count from where the first one leads, not from where the film still stands:
// 0 + 5 = 5, then 5 + 5 = 10.
it('two quick steps on the seek bar lead ten seconds on, and show at once', async () => {
  const player = makePlayer();
  const { find } = drawForTest(
    <PlayerContainer player={player}>
      <adapters.ConnectedSeekBar />
    </PlayerContainer>,
  );
  await act(() => player.load(film));
  fakeHandlerOf(player).holdsSeeks = true;
  const slider = find('[role="slider"]');
  press(slider, 'ArrowRight');
  press(slider, 'ArrowRight');
  expect(slider?.getAttribute('aria-valuetext')).toBe('0:10');
  // Only the last two calls are compared, so whatever loading called before does not matter.
  expect(fakeHandlerOf(player).calls.slice(-2)).toEqual(['seekTo 5', 'seekTo 10']);
});

// The mock takes the volume and changes nothing, so the state stays at 0.5 throughout.
it('a volume that the player does not take up falls back after a second', () => {
  vi.useFakeTimers();
  const setVolume = vi.fn();
  const { find } = drawAdapter('ConnectedVolume', {
    state: { volume: 0.5 },
    controls: { setVolume },
  });
  // Two steps of 0.05 lead from 0.5 to 0.6, shown as 60; the second builds on the shown value, as
  // the state has not moved.
  press(find('button'), 'ArrowUp');
  press(find('button'), 'ArrowUp');
  const getShown = () => find('[role="slider"]')?.getAttribute('aria-valuenow');
  expect(getShown()).toBe('60');
  // Adding such steps in floating point need not give 0.6 exactly.
  expect(setVolume).toHaveBeenLastCalledWith(expect.closeTo(0.6));
  act(() => vi.advanceTimersByTime(1000));
  expect(getShown()).toBe('50');
  vi.useRealTimers();
});

// Each part sits in a profiler of its own, which notes the part's name whenever something within
// it is drawn. A part that newly depends on the running time makes this test fail.
it('as time goes by, only the clock and the bar are drawn again', async () => {
  const drawn = new Set<string>();
  const player = makePlayer();
  // The full bar is left out because it contains the clock and the seek bar, and so would be drawn
  // along with them. Settings is not among the adapters and is added by hand.
  const { ConnectedControlBarWithControls, ...others } = adapters;
  const parts = Object.entries({ ...others, Settings }) as [string, ComponentType][];
  drawForTest(
    <PlayerContainer player={player}>
      {parts.map(([name, Part]) => (
        <Profiler key={name} id={name} onRender={(id) => drawn.add(id)}>
          <Part />
        </Profiler>
      ))}
    </PlayerContainer>,
  );
  await act(() => player.load(film));
  // Shows that the profilers do record, without which the short list at the end would prove
  // little.
  expect(drawn).toContain('Settings');
  // Forgets the first drawing and the loading, so that only the move to 12 seconds counts.
  drawn.clear();
  act(() => fakeHandlerOf(player).moveTo(12));
  expect([...drawn]).toEqual(['ConnectedSeekBar', 'ConnectedTime']);
});
