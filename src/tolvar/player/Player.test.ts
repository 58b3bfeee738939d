import { afterEach, describe, expect, it, vi } from 'vitest';
import { type FakeStream, fakeHandler, fakeHandlerOf } from '../handlers/testing';
import { buildConfig, type ConfigFragment, plugin } from './config';
import { AUTO_LEVEL } from './defaultConfig';
import { ErrorTypes, EventTypes, InterceptorTypes, SourceTypes } from './enums';
import { Player } from './Player';
import type { MediaInfo, PlayerEvents, ResolvedSource } from './types';

const film: MediaInfo = { source: { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' } };
const ticket = (id: string): MediaInfo => ({
  source: { sourceType: SourceTypes.RESOLVABLE, id, resolutionType: 'ticket' },
});
const silent = { logging: { writeToConsole: false } };

function playerFor(stream?: FakeStream, ...fragments: ConfigFragment[]) {
  const player = new Player(
    {} as HTMLElement,
    buildConfig({ handlers: [fakeHandler(stream)] }, silent, ...fragments),
  );
  const told: (keyof PlayerEvents)[] = [];
  for (const type of Object.values(EventTypes)) player.on(type, () => told.push(type));
  return { player, told };
}

const only = (told: string[], ...types: string[]) => told.filter((type) => types.includes(type));

afterEach(() => {
  vi.useRealTimers();
});

describe('an item', () => {
  it('tells its way to the first picture in order, also to who listens after the request', async () => {
    const { player, told } = playerFor();
    const loading = player.load(film);
    expect(told).toEqual([EventTypes.LOAD_REQUEST]);
    const late = vi.fn();
    player.on(EventTypes.LOAD_START, late);
    await loading;

    expect(late).toHaveBeenCalledOnce();
    const { HANDLER_CREATED, LOAD_START, READY, LOADED_DATA, PLAYING } = EventTypes;
    const steps = [HANDLER_CREATED, LOAD_START, READY, LOADED_DATA, PLAYING];
    expect(only(told, ...steps)).toEqual(steps);
    expect(player.getIsPlaying()).toBe(true);
    expect(player.getDuration()).toBe(60);
  });

  it('overtakes the one before it, whose address comes too late', async () => {
    const answers = new Map<string, (source: ResolvedSource) => void>();
    const resolver = {
      resolutionType: 'ticket',
      resolve: ({ id }: { id: string }) =>
        new Promise<ResolvedSource>((resolve) => {
          answers.set(id, resolve);
        }),
    };
    const { player, told } = playerFor({}, { sourceResolvers: [resolver] });
    const first = player.load(ticket('first'));
    await vi.waitFor(() => expect(answers.has('first')).toBe(true));
    const second = player.load(ticket('second'));
    await first;
    await vi.waitFor(() => expect(answers.has('second')).toBe(true));
    answers.get('second')?.({ url: 'https://tv/second.m3u8' });
    answers.get('first')?.({ url: 'https://tv/first.m3u8' });
    await second;

    expect(player.getSourceUrl()).toBe('https://tv/second.m3u8');
    expect(player.getMediaInfo()).toEqual(ticket('second'));
    expect(only(told, EventTypes.LOAD_START, EventTypes.READY)).toHaveLength(2);
  });

  it('plays the address that plug-ins leave, and pauses when asked to before it could play', async () => {
    const { player } = playerFor();
    player.getServices().interceptor.add(InterceptorTypes.RESOLVED_SOURCE, (source) => ({
      ...source,
      url: `${source.url}?ads=1`,
    }));
    const loading = player.load(film);
    player.pause();
    await vi.waitFor(() => expect(player.getLoadState().hasLoaded).toBe(true));
    await loading;
    expect(player.getSourceUrl()).toBe('https://tv/film.m3u8?ads=1');
    expect(player.getIsPaused()).toBe(true);
  });

  it.each<[string, FakeStream, ConfigFragment, MediaInfo, ErrorTypes]>([
    [
      'whose stream is broken',
      { error: { type: ErrorTypes.TOTAL_FAILURE, message: 'no manifest' } },
      {},
      film,
      ErrorTypes.TOTAL_FAILURE,
    ],
    [
      'whose address is refused',
      {},
      {
        sourceResolvers: [
          { resolutionType: 'ticket', resolve: () => Promise.reject(new Error('403')) },
        ],
      },
      ticket('1'),
      ErrorTypes.SOURCE_ERROR,
    ],
    ['that nothing resolves', {}, {}, ticket('1'), ErrorTypes.SOURCE_ERROR],
  ])('%s ends in one error', async (_, stream, config, media, type) => {
    const { player, told } = playerFor(stream, config);
    const heard = vi.fn();
    player.on(EventTypes.ERROR, heard);
    await expect(player.load(media)).rejects.toThrow();
    player.getHandler().play();
    expect(heard).toHaveBeenCalledOnce();
    expect(heard.mock.calls[0]?.[1]).toMatchObject({ type });
    expect(only(told, EventTypes.READY, EventTypes.PLAYING)).toEqual([]);
  });

  it('that waits for good ends in an error; one that plays on does not', async () => {
    vi.useFakeTimers();
    const { player, told } = playerFor();
    const loading = player.load(film);
    await vi.advanceTimersByTimeAsync(10);
    await loading;
    const fake = fakeHandlerOf(player);
    fake.onWaiting.next();
    await vi.advanceTimersByTimeAsync(60_000);
    fake.onPlaying.next();
    await vi.advanceTimersByTimeAsync(600_000);
    expect(told).not.toContain(EventTypes.ERROR);
    fake.onWaiting.next();
    expect(player.getIsBuffering()).toBe(true);
    await vi.advanceTimersByTimeAsync(120_000);
    expect(told).toContain(EventTypes.ERROR);
    expect(player.getIsBuffering()).toBe(false);
  });
});

describe('a live stream', () => {
  const channel = { isLive: true, range: { start: 1000, end: 1600 }, time: 1600 };

  it('has its live position at 0', async () => {
    const { player } = playerFor({ ...channel, startDate: new Date('2026-01-01T10:00:00Z') });
    await player.load(film);
    const fake = fakeHandlerOf(player);
    expect(player.getCurrentTime()).toBe(0);
    expect(player.getSeekableRange()).toEqual({ start: -600, end: 0 });
    expect(player.getDuration()).toBe(600);
    expect(player.getCanDvr()).toBe(true);

    await player.seekTo(-60);
    expect(fake.time).toBe(1540);
    await player.seekTo(-5000);
    expect(fake.time).toBe(1000);
    await player.seekTo(new Date('2026-01-01T10:20:00Z'));
    expect(fake.time).toBe(1200);
    expect(player.getCurrentDate()).toEqual(new Date('2026-01-01T10:20:00Z'));
  });

  it('begins a minute ago when asked to', async () => {
    const { player } = playerFor(channel);
    await player.load({ ...film, startFrom: -60 });
    await vi.waitFor(() => expect(fakeHandlerOf(player).time).toBe(1540));
  });

  it('with a short window can not be moved in', async () => {
    const { player } = playerFor({ ...channel, range: { start: 1500, end: 1600 } });
    await player.load(film);
    expect(player.getCanDvr()).toBe(false);
  });

  it('falls behind while it is paused, and tells so once a second', async () => {
    vi.useFakeTimers();
    const { player } = playerFor(channel);
    player.load(film);
    await vi.advanceTimersByTimeAsync(10);
    player.pause();
    const times: number[] = [];
    player.on(EventTypes.TIME_UPDATE, (_, { currentTime }) => times.push(currentTime));
    for (let second = 1; second <= 3; second++) {
      fakeHandlerOf(player).slideTo({ start: 1000 + second, end: 1600 + second });
      await vi.advanceTimersByTimeAsync(1000);
    }
    expect(times).toEqual([-1, -2, -3]);
  });
});

describe('seeking', () => {
  it('is told once a seek, whoever asked for it', async () => {
    const { player } = playerFor();
    await player.load(film);
    const fake = fakeHandlerOf(player);
    const told: string[] = [];
    player.on(EventTypes.SEEKING, (_, { seekingTo }) => told.push(`to ${seekingTo}`));
    player.on(EventTypes.SEEKED, (_, { currentTime }) => told.push(`at ${currentTime}`));
    await player.seekTo(20);
    await player.seekTo(90);
    await fake.seekTo(5);
    expect(told).toEqual(['to 20', 'at 20', 'to 59.5', 'at 59.5', 'to 5', 'at 5']);
  });

  it('is not told as done once another item has taken its place', async () => {
    const { player, told } = playerFor();
    await player.load(film);
    let arrive = () => {};
    fakeHandlerOf(player).seekTo = () =>
      new Promise((resolve) => {
        arrive = resolve;
      });
    const seek = player.seekTo(20);
    player.load(film);
    arrive();
    await seek;
    expect(told).not.toContain(EventTypes.SEEKED);
  });

  it('waits until the item is ready', async () => {
    const { player } = playerFor({ waits: true });
    player.load(film);
    player.seekTo(20);
    await vi.waitFor(() => expect(fakeHandlerOf(player).calls).toContain('load'));
    expect(fakeHandlerOf(player).time).toBe(0);
    fakeHandlerOf(player).tellReady();
    await vi.waitFor(() => expect(fakeHandlerOf(player).time).toBe(20));
  });
});

describe("the viewer's choices", () => {
  it('outlive the item', async () => {
    const { player, told } = playerFor();
    player.setVolume(0.4);
    player.setIsMuted(true);
    player.setIsMuted(true);
    await player.load(film);
    const fake = fakeHandlerOf(player);
    expect([fake.getVolume(), fake.getIsMuted()]).toEqual([0.4, true]);
    expect(only(told, EventTypes.VOLUME_CHANGE)).toHaveLength(2);
  });

  it('begin with the configured languages and levels', async () => {
    const track = (lang: string) => ({ kind: 'subtitles', label: lang, lang });
    const level = { id: 2, width: 640, height: 360, bitrate: 1, label: '360p' };
    const { player, told } = playerFor(
      { textTracks: [track('en'), track('fr')], levels: [level] },
      { defaultInitialTextTrack: ['de', 'fr'] },
    );
    await player.load(film);
    expect(player.getCurrentTextTrack()?.lang).toBe('fr');
    player.setCurrentLevel(level);
    player.setCurrentLevel(level);
    expect(player.getLevelState()).toMatchObject({
      currentLevel: level,
      levels: [level, AUTO_LEVEL],
    });
    expect(only(told, EventTypes.LEVEL_CHANGE)).toHaveLength(2);
  });
});

it('plays a queue to its end, also when it is moved in', async () => {
  const item = (name: string): MediaInfo => ({
    source: { sourceType: SourceTypes.URL, url: `https://tv/${name}.m3u8` },
  });
  const items = [item('one'), item('two'), item('three')];
  const { player, told } = playerFor();
  player.queue.setItems(items);
  await player.load(item('one'));
  fakeHandlerOf(player).onEnded.next();
  await vi.waitFor(() => expect(player.getSourceUrl()).toBe('https://tv/two.m3u8'));
  expect(told.indexOf(EventTypes.ENDED)).toBeLessThan(told.lastIndexOf(EventTypes.LOAD_REQUEST));
  await player.queue.next();
  await player.queue.next();
  expect(player.getSourceUrl()).toBe('https://tv/three.m3u8');
  await player.queue.previous();
  expect(player.queue.getIndex()).toBe(1);

  player.queue.setIsAutoplayEnabled(false);
  fakeHandlerOf(player).onEnded.next();
  await Promise.resolve();
  expect(player.queue.getIndex()).toBe(1);
});

describe('plug-ins', () => {
  const ended: string[] = [];
  class Note {
    constructor(
      _player: Player,
      private name: string,
    ) {
      if (name === 'broken') throw new Error('no');
    }
    destroy() {
      ended.push(this.name);
    }
  }
  const note = (name: string, config = name) => plugin({ name, Plugin: Note, config });

  it('end with the player, which then does nothing more', async () => {
    const { player, told } = playerFor({}, { plugins: [note('a'), note('broken'), note('b')] });
    expect(player.getPluginByName('broken')).toBeUndefined();
    expect(player.getPluginByType(Note)).toBe(player.getPluginByName('a'));
    player.addPlugin(note('a', 'another a'));
    expect(ended).toEqual(['a']);

    await player.load(film);
    const fake = fakeHandlerOf(player);
    await player.destroy();
    expect(ended.sort()).toEqual(['a', 'another a', 'b']);
    expect(told.slice(-2)).toEqual([EventTypes.DESTROYING, EventTypes.HANDLER_DESTROYING]);
    expect(fake.calls.at(-1)).toBe('destroy');

    const count = told.length;
    player.addPlugin(note('late'));
    await player.load(film);
    await player.seekTo(3);
    await player.play();
    expect(ended).toContain('late');
    expect(player.getCurrentTime()).toBe(0);
    expect(told).toHaveLength(count);
  });
});
