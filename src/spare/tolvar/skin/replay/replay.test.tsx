// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { drawForTest } from '../../../../tolvar/container/drawForTest';
import { fakeHandler, fakeHandlerOf } from '../../../../tolvar/handlers/testing';
import { addConfig, buildConfig } from '../../../../tolvar/player/config';
import { ReplayState, SourceTypes } from '../../../../tolvar/player/enums';
import { Player } from '../../../../tolvar/player/Player';
import { isReplayPlugin, ReplayEvents } from '../../../../tolvar/plugins/guards';
import { addReplayPlugin } from '../../plugins/replay/addReplayPlugin';
import { InstantReplayButton } from './InstantReplayButton';
import { InstantReplayTitle } from './InstantReplayTitle';
import { ReplayPlayer } from './ReplayPlayer';
import { ReplayWrapper } from './ReplayWrapper';

const { IDLE, PLAYING } = ReplayState;

/** A film at 50 s with all that shows its last seconds again. */
async function open() {
  const player = new Player(
    document.createElement('div'),
    buildConfig(
      addConfig({ handlers: [fakeHandler()], logging: { writeToConsole: false } }),
      addReplayPlugin('replay'),
    ),
  );
  const replay = player.findPlugin(isReplayPlugin);
  if (!replay) throw new Error('The player has no replays');
  // ReplayPlayer takes the state as a prop, so the view has to be made again for each state.
  const view = (state: ReplayState) => (
    <>
      <ReplayPlayer player={player} replayState={state} />
      <ReplayWrapper player={player} />
      <InstantReplayButton player={player} replayDuration={25} />
      <InstantReplayTitle player={player} replayDuration={25} />
    </>
  );
  const drawn = drawForTest(view(replay.getState()));
  replay.on(ReplayEvents.REPLAY_STATE_CHANGED, (_, { state }) => drawn.draw(view(state)));
  await player.load({ source: { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' } });
  // With replays of 25 s, a replay from here has to start at 50 - 25 = 25 s.
  fakeHandlerOf(player).moveTo(50);
  const becomes = (state: ReplayState) =>
    act(() => vi.waitFor(() => expect(replay.getState()).toBe(state)));
  await becomes(IDLE);
  // Keys go to the window unless a target is given. They bubble, so a key on the button also
  // reaches listeners above it.
  const press = (key: string, target: EventTarget = window) =>
    act(() => {
      target.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    });
  /** The stream's own picture has grown back from its corner. */
  const isBack = () =>
    vi.waitFor(async () => {
      // The wrapper drops its class from a timer 600 ms after the end, so each try first lets
      // React apply what is pending. The limit of 5000 ms leaves ample room for that.
      await act(async () => {});
      expect(drawn.find('.kq-replay-wrapper-playing')).toBeNull();
    }, 5000);
  return { ...drawn, player, replay, becomes, isBack, press };
}

it('a replay begins with "r", marks what it changes, and ends with any key', async () => {
  const { find, player, replay, becomes, isBack, press } = await open();
  press('R');
  await becomes(PLAYING);
  const second = replay.getInternalPlayer();
  // The replay runs in a second player with a fake handler of its own, and that one has to seek,
  // not the stream's.
  expect(second && fakeHandlerOf(second).calls).toContain('seekTo 25');
  expect(second?.getRootElement()).toBe(find('.kq-replay-player.kq-replay-playing'));
  expect(player.getRootElement().className).toBe('kq-replay-playing');
  expect(find('.kq-replay-wrapper-playing')?.textContent).toBe('Live');
  // The text is the figure joined to the default title, before the first second has been taken
  // off.
  expect(find('.kq-replay-player-title__showing')?.textContent).toBe('25REPLAY COUNTDOWN');
  expect(find('.replay-progress')?.style.getPropertyValue('--replay-half-one-after')).toBe('12.5s');

  press('ArrowLeft');
  // No wait is needed here: the key ends the replay at once, and only the live picture takes time
  // to return.
  expect(replay.getState()).toBe(IDLE);
  expect(player.getRootElement().className).toBe('');
  expect(find('.kq-replay-player-title__showing')).toBeNull();
  await isBack();
});

it('the button ends the replay that it began, by pointer and by keys', async () => {
  const { find, replay, becomes, isBack, press } = await open();
  const button = find('.kq-instant-replay');
  if (!button) throw new Error('There is no button');
  // The second round sends Enter to the button before the click. If that key ended the replay as
  // other keys do, the click after it would begin a new one and the state would not be IDLE. The
  // second round also starts without waiting for the picture to grow back.
  for (const withKeys of [false, true]) {
    act(() => button.click());
    await becomes(PLAYING);
    // The browser turns the key into a click.
    if (withKeys) press('Enter', button);
    act(() => button.click());
    expect(replay.getState()).toBe(IDLE);
  }
  await isBack();
});
