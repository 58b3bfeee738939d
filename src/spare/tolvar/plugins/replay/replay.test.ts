// @vitest-environment happy-dom
import { resolveObjectURL } from 'node:buffer';
import { expect, it, vi } from 'vitest';
import { type FakeStream, fakeHandler, fakeHandlerOf } from '../../../../tolvar/handlers/testing';
import { addConfig, buildConfig } from '../../../../tolvar/player/config';
import { ReplayState, SourceTypes } from '../../../../tolvar/player/enums';
import { Player } from '../../../../tolvar/player/Player';
import type { MediaInfo } from '../../../../tolvar/player/types';
import { isReplayPlugin, ReplayEvents } from '../../../../tolvar/plugins/guards';
import { addReplayPlugin } from './addReplayPlugin';
import type { ReplayPluginConfig } from './ReplayPlugin';
import { ResponseCacheController } from './ResponseCacheController';

/**
 * The same film is loaded in the tests below, and once more where a replay has to make way for
 * another item.
 */
const film: MediaInfo = { source: { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' } };
const english = { kind: 'subtitles', label: 'English', lang: 'en' };
const { IDLE, LOADING, PLAYING, NOT_AVAILABLE } = ReplayState;

/**
 * Builds a player on a fake handler and records in `told` what the replay plugin emits, in order:
 * the state where the payload has one, otherwise the name of the event. A single list thus shows
 * how states and events follow each other.
 */
function open(config: ReplayPluginConfig = {}) {
  const stream: FakeStream = { textTracks: [english] };
  const player = new Player(
    document.createElement('div'),
    buildConfig(
      addConfig({ handlers: [fakeHandler(stream)], logging: { writeToConsole: false } }),
      addReplayPlugin('replay', config),
    ),
  );
  const replay = player.findPlugin(isReplayPlugin);
  if (!replay) throw new Error('The player has no replays');
  const told: string[] = [];
  for (const type of Object.values(ReplayEvents)) {
    replay.on(type, (name, payload) =>
      told.push(payload && 'state' in payload ? payload.state : name),
    );
  }
  return { player, replay, told };
}

/** A film with captions and sound, whose last seconds can be seen again. */
async function play(config: ReplayPluginConfig = {}) {
  // The given settings are spread last, so a test can replace the place that is set here.
  const all = open({ rootEl: document.createElement('div'), ...config });
  const { player, replay, told } = all;
  await player.load(film);
  await vi.waitFor(() => expect(replay.getState()).toBe(IDLE));
  player.setCurrentTextTrack(english);
  // What loading has told is thrown away, so that a test compares only what its own replay brings.
  told.length = 0;
  const second = replay.getInternalPlayer();
  if (!second) throw new Error('There is no second player');
  return { ...all, second, screen: fakeHandlerOf(second) };
}

/** Whose sound and captions the viewer has. */
const senses = (player: Player) => [!player.getIsMuted(), player.getCurrentTextTrack()?.lang];
const GIVEN = [true, 'en'];
const LENT = [false, undefined];

it('a replay has sound and captions for as long as it lasts', async () => {
  const { player, replay, told, second, screen } = await play();
  expect(senses(second)).toEqual(LENT);
  // The listener is set before the replay is asked for, otherwise the event could be missed.
  const started = new Promise<void>((resolve) =>
    replay.on(ReplayEvents.REPLAY_STARTED, () => resolve()),
  );
  // Not awaited yet, as the promise settles when the replay is over and the checks up to there
  // need it running.
  const ending = replay.startReplay(20, 0.1);
  await started;
  expect(replay.getState()).toBe(PLAYING);
  // Loading may have left earlier calls in the list, so only the last two are compared.
  expect(screen.calls.slice(-2)).toEqual(['seekTo 20', 'play']);
  expect([senses(player), senses(second)]).toEqual([LENT, GIVEN]);
  await ending;
  expect([senses(player), senses(second)]).toEqual([GIVEN, LENT]);
  expect(screen.isPaused).toBe(true);
  // The state changes before the matching event is told: PLAYING stands before replaystarted, IDLE
  // before replayended. That is why the state can be checked as soon as `started` has resolved.
  expect(told).toEqual([LOADING, PLAYING, 'replaystarted', IDLE, 'replayended']);
});

it('a replay that takes over from another gives back what that one was lent', async () => {
  const { player, replay, told } = await play();
  // With 60 the first replay does not end by itself within the test. The one replayended counted
  // below therefore belongs to the second replay, and the one replayinterrupted to the first.
  replay.startReplay(20, 60);
  await vi.waitFor(() => expect(replay.getState()).toBe(PLAYING));
  await replay.startReplay(10, 0.05);
  expect(senses(player)).toEqual(GIVEN);
  expect(told.filter((event) => event === 'replayinterrupted')).toHaveLength(1);
  expect(told.filter((event) => event === 'replayended')).toHaveLength(1);
});

it.each<[string, (all: Awaited<ReturnType<typeof play>>) => unknown, ReplayState]>([
  ['is cancelled', ({ replay }) => replay.cancelReplay(), IDLE],
  ['makes way for another item', ({ player }) => player.load(film), IDLE],
  [
    'moves to another place',
    ({ replay }) => replay.setRootElement(document.createElement('div')),
    IDLE,
  ],
  ['is taken out of the player', ({ replay }) => replay.destroy(), NOT_AVAILABLE],
])(
  'the stream has its sound back when a replay %s, also before its picture',
  async (_, end, state) => {
    // Each way of ending is tried twice with a fresh player: while the replay plays, and while its
    // seek is held back so that the state is still LOADING.
    for (const isEarly of [false, true]) {
      const all = await play();
      const { player, replay, screen } = all;
      screen.holdsSeeks = isEarly;
      const ending = replay.startReplay(20, 60);
      await vi.waitFor(() => expect(replay.getState()).toBe(isEarly ? LOADING : PLAYING));
      await end(all);
      // The seek comes through only after the replay was ended, and must not set the picture going
      // again.
      if (isEarly) screen.finishSeek();
      await ending;
      expect(player.getIsMuted()).toBe(false);
      await vi.waitFor(() => expect(replay.getState()).toBe(state));
      // The former screen has either been paused or had its handler destroyed. Which of them
      // happens depends on the way of ending, so one true is enough.
      expect([screen.isPaused, screen.calls.includes('destroy')]).toContain(true);
    }
  },
);

it('captions outlive a replay that starts while the picture of the last one goes on', async () => {
  // With a `pauseDelay` the picture goes on after replayended has been told. The second replay
  // starts in that gap, and the pause still due from the first must not stop it, hence the look at
  // `isPaused` once `first` has settled.
  const { player, replay, told, screen } = await play({ pauseDelay: 100 });
  const first = replay.startReplay(20, 0.02);
  await vi.waitFor(() => expect(told).toContain('replayended'));
  expect(senses(player)).toEqual(GIVEN);
  const second = replay.startReplay(20, 0.2);
  await first;
  expect(screen.isPaused).toBe(false);
  await second;
  expect(senses(player)).toEqual(GIVEN);
});

it('a replay speaks the language that the viewer has chosen', async () => {
  const { player, replay, second } = await play();
  // The index becomes the id, so French has 0 and German 1.
  const [french, german] = ['fr', 'de'].map((lang, id) => ({ id, label: '', lang }));
  player.setCurrentAudioTrack(french);
  expect(second.getCurrentAudioTrack()).toEqual(french);
  player.setCurrentAudioTrack(german);
  replay.setRootElement(document.createElement('div'));
  await vi.waitFor(() => expect(replay.getState()).toBe(IDLE));
  // The internal player is fetched again, since `second` was taken before the move. The present
  // one must have German without a further choice by the viewer.
  expect(replay.getInternalPlayer()?.getCurrentAudioTrack()).toEqual(german);
});

it('there is none without a place for it', async () => {
  // The string leads to no element, so loading the film tells nothing and a replay is refused
  // until a real element is set.
  const { player, replay, told } = open({ rootEl: 'nowhere' });
  await player.load(film);
  await expect(replay.startReplay(20, 1)).rejects.toThrow('Replay is not available!');
  expect(told).toEqual([]);
  replay.setRootElement(document.createElement('div'));
  await vi.waitFor(() => expect(replay.getState()).toBe(IDLE));
});

it('parts that one engine loads are at hand for the other, the newest of them', async () => {
  const SEGMENT = 1;
  const shaka = { net: { NetworkingEngine: { RequestType: { SEGMENT } } } };
  // Room for ten bytes; the lengths of the texts below are chosen to fill it, exceed it or be too
  // long for it altogether.
  const cache = new ResponseCacheController(10);
  type Filter = (type: number, message: object) => unknown;
  // Stands in for an engine by catching the filters that the cache registers. There is one slot
  // for each kind, so an access that both reads and writes would lose its first request filter;
  // the two engines below therefore do one each.
  function join(access: object) {
    const filters: Record<string, Filter> = {};
    const engine = {
      getNetworkingEngine: () => ({
        registerRequestFilter: (filter: Filter) => Object.assign(filters, { ask: filter }),
        registerResponseFilter: (filter: Filter) => Object.assign(filters, { answer: filter }),
      }),
    };
    cache.configureShaka(shaka, engine as never, access);
    return filters;
  }
  const stream = join({ writeToCache: true });
  const replay = join({ readFromCache: true });

  const toRequest = (name: string, Range = '') => ({
    uris: [name],
    headers: Range ? { Range } : {},
  });
  const load = (name: string, text: string, range?: string) =>
    stream.answer?.(SEGMENT, {
      data: new TextEncoder().encode(text),
      originalRequest: toRequest(name, range),
    });
  /** What stands at the address to which the engine is sent, unless it is the part's own. */
  const ask = async (name: string, range?: string) => {
    // The filter changes the request in place, so the address is read from it afterwards.
    const request = toRequest(name, range);
    await replay.ask?.(SEGMENT, request);
    const [address = ''] = request.uris;
    return address === name ? undefined : resolveObjectURL(address)?.text();
  };

  // Two parts of five bytes fill the cache exactly. They share the address and differ in range,
  // which makes them separate entries; asking for 'a' without a range finds neither.
  load('a', 'first', 'bytes=0-4');
  load('a', 'other', 'bytes=5-9');
  expect(await ask('a', 'bytes=0-4')).toBe('first');
  expect(await ask('a')).toBeUndefined();

  // The announcement makes the early question wait until 'b' is loaded. Its three bytes bring the
  // total to 13, so the oldest part, 'bytes=0-4', is dropped and 8 remain.
  stream.ask?.(SEGMENT, toRequest('b'));
  const early = ask('b');
  load('b', 'new');
  expect(await early).toBe('new');
  expect(await ask('a', 'bytes=0-4')).toBeUndefined();

  // Twenty bytes can never fit into ten, so this part is not kept and pushes nothing else out.
  load('c', 'much too long for it');
  expect(await ask('b')).toBe('new');
  cache.release();
  expect(await ask('b')).toBeUndefined();
});
