/*
 * Drives the player component directly, without rendering it: the tests call its handlers and
 * life-cycle methods by hand. `createPlayer` makes `setState` write at once, which an unmounted
 * component would not do. Most cases are about order: which position reaches the heartbeat before
 * the video ends, the player goes away or another item comes.
 */
import { expect, test, vi } from 'vitest';
import { type AlertParams, showAlert } from '../../navigation/showAlert';
import { Beacon, type BeaconPayload } from './Beacon';
import { VideoPlayer } from './VideoPlayer';

// Without a factory each export becomes a mock, so no alert opens and the arguments can be read
// back.
vi.mock('../../navigation/showAlert');

const createPlayer = (props: object) => {
  const player = new VideoPlayer(props as never);
  // Merges plain objects only; a callback passed to `setState` is not run.
  vi.spyOn(player, 'setState').mockImplementation((change) => {
    Object.assign(player.state, change);
  });
  return player;
};

test('asks once about an error, and again after a question that was left without an answer', () => {
  const player = new VideoPlayer({ data: {} } as never);
  player.handleBehindLiveWindowError();
  player.handleBehindLiveWindowError();
  expect(showAlert).toHaveBeenCalledTimes(1);
  const [question] = vi.mocked(showAlert).mock.lastCall as [AlertParams];
  // Closing without a button press must also lift the block on further alerts.
  question.onClose?.();
  player.handleBehindLiveWindowError();
  expect(showAlert).toHaveBeenCalledTimes(2);
});

test('a channel bears its own name once the guide knows nothing after a programme', () => {
  const [startDate, endDate] = [Date.now() - 1000, Date.now() + 1000];
  const player = createPlayer({
    data: { type: 'LIVE', live: true, title: 'Channel One', programmingInfo: { channelId: 1 } },
    channel: { programmes: [{ episode: 'The News', startDate, endDate }] },
  });
  const titleAt = (time: number) => {
    player.getNowPlayingData(time);
    return player.state.nowPlaying?.title;
  };
  expect(titleAt(startDate + 1)).toBe('The News');
  // One millisecond past the end the guide is asked, and the old title stands while its answer is
  // awaited.
  expect(titleAt(endDate + 1)).toBe('The News');
  // The guide was asked less than a minute ago and nothing is loading, so the player stops waiting
  // and uses the channel's title.
  expect(titleAt(endDate + 2)).toBe('Channel One');
});

test('the service hears of the end of a video before the viewer sees its details again', () => {
  const told: (number | string)[] = [];
  const player = createPlayer({ data: { id: 1, type: 'VOD' }, onEnd: () => told.push('details') });
  const post = async (_url: string, [{ progress = 0 }]: BeaconPayload) => void told.push(progress);
  player.beacon = new Beacon({ http: { post } as never, url: '', onError: () => {} });
  player.beacon.video = { id: 1, type: 'VOD', watchProgress: 0 };
  player.onProgress({ currentTime: 112, currentDate: 0 });
  // Falls within the 500 ms pause, so the throttle holds it until the end of the video flushes it.
  player.onProgress({ currentTime: 120, currentDate: 0 });
  player.handleOnEnd();
  expect(told).toEqual([112, 120, 'details']);
});

test('the last heartbeat tells the very last place', () => {
  const player = createPlayer({ data: { id: 1, type: 'VOD' } });
  const told: number[] = [];
  player.beacon = {
    set progress(seconds: number) {
      told.push(seconds);
    },
    // NaN marks the moment of stopping, which shows that 120 was handed over before it.
    stop: async () => void told.push(Number.NaN),
    resetState: () => {},
  } as never;
  player.onProgress({ currentTime: 110, currentDate: 0 });
  player.onProgress({ currentTime: 120, currentDate: 0 });
  player.componentWillUnmount();
  expect(told).toEqual([110, 120, Number.NaN]);
});

test('who leaves a picture is where it was, with all that the service may say of it', () => {
  const onPlaceLeft = vi.fn();
  const player = createPlayer({ data: { id: 1, type: 'VOD' }, onPlaceLeft });
  player.state.playedItem = { id: 1, type: 'VOD', watchProgress: 45 } as never;
  player.player = { getPosition: () => 120.4 } as never;
  // The missing answer counts as a failure, so no position is dropped from the told list.
  player.beacon = new Beacon({ http: { post: async () => undefined }, url: '', onError: () => {} });
  player.beacon.video = { id: 1, type: 'VOD', watchProgress: 45 };
  player.onProgress({ currentTime: 110, currentDate: 0 });
  player.onProgress({ currentTime: 120.2, currentDate: 0 });
  player.componentWillUnmount();
  // The place keeps its fraction, while told positions are whole seconds. 45 is the item's stored
  // position; 110 was sent during playback and 120 on leaving.
  expect(onPlaceLeft).toHaveBeenCalledWith({ of: 1, at: 120.4, known: [45, 110, 120] });
});

test('the place told last of an item is not taken for that of the next one', () => {
  vi.useFakeTimers();
  const player = createPlayer({ data: { id: 1, type: 'VOD' } });
  const http = { post: async () => undefined };
  player.beacon = new Beacon({ http, url: '', onError: () => {} });
  player.beacon.video = { id: 1, type: 'VOD', watchProgress: 0 };
  player.onProgress({ currentTime: 110, currentDate: 0 });
  player.onProgress({ currentTime: 120, currentDate: 0 });
  const previous = player.props;
  // The empty `hls` list is enough to count as having streams, so the heartbeat moves on to item
  // 2.
  Object.assign(player, { props: { data: { id: 2, type: 'VOD', hls: [] } } });
  player.componentDidUpdate(previous);
  // Would run a leftover throttled call, which would write 120 into item 2 if it had not been
  // flushed before the change.
  vi.runAllTimers();
  vi.useRealTimers();
  expect(player.beacon.state.video).toMatchObject({ id: 2, watchProgress: 0 });
});
