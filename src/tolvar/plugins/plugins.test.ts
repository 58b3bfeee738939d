/*
 * Runs whole players over a fake handler to check four plugins: ad breaks, limits of a live range,
 * captions by policy, and kept preferences. Each test builds a player from a described stream plus
 * the plugin's fragment, moves the handler or changes tracks, then compares what was told and
 * where playback stands. The clock is faked and starts at one fixed moment, so dates and media
 * times can be worked out by hand. Lists of events are emptied between steps, which makes the
 * order of the steps part of each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type FakeStream, fakeHandler, fakeHandlerOf } from '../handlers/testing';
import { buildConfig, type ConfigFragment } from '../player/config';
import { EventTypes, InterceptorTypes, SourceTypes } from '../player/enums';
import { Player } from '../player/Player';
import type { MediaInfo } from '../player/types';
import { addYospaceSsaiPlugin } from './ads/YospaceSsaiPlugin';
import { YospaceSsaiEvents } from './ads/yospace';
import { isYospaceSsaiPlugin, type YospaceSsaiPlugin } from './guards';
import { addLimitSeekableRangePlugin } from './seekable-range/LimitSeekableRangePlugin';
import { addSubtitlePolicyPlugin } from './subtitle-policy/SubtitlePolicyPlugin';
import { addUserPreferencesPlugin } from './user-preferences/UserPreferencesPlugin';

const NOW = Date.parse('2026-05-17T12:00:00Z');

/**
 * The base fragment comes first and the plugin's fragments after it. An empty object is enough for
 * the element, as the fake handler draws nothing.
 */
const playerFor = (stream: FakeStream, ...fragments: ConfigFragment[]) =>
  new Player(
    {} as HTMLElement,
    buildConfig(
      { handlers: [fakeHandler(stream)], logging: { writeToConsole: false } },
      ...fragments,
    ),
  );

const film: MediaInfo = { source: { sourceType: SourceTypes.URL, url: 'https://tv/film.m3u8' } };

// shouldAdvanceTime lets the faked clock run on with real time, so code that waits for a timer
// inside an awaited load does not hang.
beforeEach(() => void vi.useFakeTimers({ now: NOW, shouldAdvanceTime: true }));
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// The break runs from 20 to 40 in a stream of 120 seconds: the first advert until 30, the second
// until 40.
it('a break is told ad by ad, can be skipped in time, and is no part of the content', async () => {
  const ads = {
    breaks: [
      {
        start: 20,
        adverts: [
          { id: 'kettle', duration: 10, skipAfter: 5, clickThroughUrl: 'https://kettle' },
          { id: 'ferry', duration: 10 },
        ],
      },
    ],
  };
  const player = playerFor({ duration: 120 }, addYospaceSsaiPlugin('yospace-ssai'), {
    sourceResolvers: [
      { resolutionType: 'ads', resolve: async () => ({ url: 'https://tv/ads.m3u8', ads }) },
    ],
  });
  const plugin = player.findPlugin(isYospaceSsaiPlugin) as YospaceSsaiPlugin;
  const told: string[] = [];
  plugin.on(YospaceSsaiEvents.TRACKING, (_, { type, advert }) =>
    told.push([type, advert?.getIdentifier()].join(' ').trim()),
  );
  plugin.on(YospaceSsaiEvents.IS_PLAYING_BREAK_CHANGED, (_, { isPlayingBreak }) =>
    told.push(isPlayingBreak ? 'break' : 'content'),
  );
  await player.load({
    source: { sourceType: SourceTypes.RESOLVABLE, resolutionType: 'ads', id: '1' },
  });
  // Moves the stream without a seek, as playback would, then runs the timers due in the next 300
  // ms so that the plugin can notice the new time.
  const moveTo = async (time: number) => {
    fakeHandlerOf(player).moveTo(time);
    await vi.advanceTimersByTimeAsync(300);
  };

  await moveTo(20);
  // splice(0) compares what was told so far and clears it, so the next check sees new events only.
  expect(told.splice(0)).toEqual([
    'break',
    'AD_BREAK_START kettle',
    'LOADED kettle',
    'START kettle',
  ]);
  // 3.2 seconds into the first advert. The status gives whole seconds, 3, and 5 - 3 leaves 2 until
  // it can be skipped.
  await moveTo(23.2);
  expect(plugin.getAdState()).toMatchObject({
    isBreakSkippable: false,
    breakStatus: {
      breakClipIndex: 0,
      breakClipCount: 2,
      currentBreakClipTime: 3,
      whenSkippable: 2,
    },
  });
  // Too early, so the call does nothing and the time stays.
  plugin.skipCurrentAd();
  expect(player.getCurrentTime()).toBe(23.2);
  // 20 + 5 is the first moment at which the advert can be skipped. The skip leads to 30, where the
  // second advert starts.
  await moveTo(25);
  plugin.skipCurrentAd();
  expect(player.getCurrentTime()).toBe(30);
  // The quartile at 2.5 seconds and the midpoint at 5 have been passed. The skipped advert gets
  // neither a third quartile nor a COMPLETE.
  expect(told.splice(0)).toEqual([
    'FIRST_QUARTILE kettle',
    'MIDPOINT kettle',
    'SKIP kettle',
    'LOADED ferry',
    'START ferry',
  ]);
  expect(plugin.getAdState().breakStatus?.whenSkippable).toBeUndefined();
  await moveTo(39);
  await moveTo(40);
  expect(told.slice(-3)).toEqual(['COMPLETE ferry', 'AD_BREAK_END ferry', 'content']);
  expect(plugin.getAdState()).toMatchObject({
    isPlayingBreak: false,
    breaks: [{ startTime: 20, duration: 20, isWatched: true }],
  });

  const { runInterceptors } = player.getServices().interceptor;
  const { STREAM_TIME_TO_CONTENT_TIME, CONTENT_TIME_TO_STREAM_TIME } = InterceptorTypes;
  // The break's 20 seconds don't count as content: 50 - 20 = 30, and back again 30 + 20 = 50.
  expect(runInterceptors(STREAM_TIME_TO_CONTENT_TIME, 50)).toBe(30);
  expect(runInterceptors(CONTENT_TIME_TO_STREAM_TIME, 30)).toBe(50);

  // Once watched, it is passed over: while playing, and by seeks that lead into it.
  told.length = 0;
  await moveTo(19);
  // Playing on from 19 into the watched break leads straight to its end at 40.
  await moveTo(20.1);
  expect(player.getCurrentTime()).toBe(40);
  await moveTo(55);
  // Back from 55, a target inside the break moves earlier by the break's length: 25 - 20 = 5. That
  // makes 30 seconds of content.
  await player.seekTo(25);
  expect(player.getCurrentTime()).toBe(5);
  // Forward from 5, a target inside the break leads to its end instead.
  await player.seekTo(35);
  expect(player.getCurrentTime()).toBe(40);
  expect(told).toEqual([]);
});

it('of a channel only the programme can be watched, from its start to its end', async () => {
  const ago = (minutes: number) => new Date(NOW - minutes * 60_000);
  // The hour that ends at NOW: media time 0 is 60 minutes ago and 3600 is the live edge.
  const channel: FakeStream = {
    isLive: true,
    range: { start: 0, end: 3600 },
    startDate: ago(60),
  };
  const watch = async (start: Date, end?: Date) => {
    const player = playerFor(channel, addLimitSeekableRangePlugin('lsr'));
    const told: string[] = [];
    for (const type of [EventTypes.ENDED, EventTypes.ERROR] as const) {
      player.on(type, () => told.push(type));
    }
    const loading = player.load({
      ...film,
      customData: { seekableRangeLimits: { start, end } },
    });
    // The programme that is gone makes the load fail, and the test looks at the events, so the
    // rejection is swallowed here.
    await loading.catch(() => {});
    return { player, told, handler: fakeHandlerOf(player) };
  };

  // Started 10 minutes ago and still running. On the live scale the end is 0, which puts the start
  // at -600.
  const running = await watch(ago(10));
  expect(running.player.getSeekableRange()).toEqual({ start: -600, end: 0 });

  // From 30 to 20 minutes ago is 1800 to 2400 in media time. The scale now ends with the
  // programme, so 0 stands for 2400.
  const { player, told, handler } = await watch(ago(30), ago(20));
  expect(player.getSeekableRange()).toEqual({ start: -600, end: 0 });
  await player.seekTo(-9999);
  // A seek far before the start stops at the start of the programme, not at that of the channel.
  expect(handler.time).toBe(1800);
  expect(told).toEqual([]);
  handler.moveTo(2400);
  expect(told).toEqual(['ended']);
  expect([player.getIsPaused(), player.getHasEnded()]).toEqual([true, true]);

  // This programme ended 90 minutes ago, before the oldest part that the channel holds.
  expect((await watch(ago(120), ago(90))).told).toEqual(['error']);
});

const languages = ['en', 'fr'].map((lang, id) => ({ id, lang, label: lang }));
const captions = ['en', 'de'].map((lang) => ({ kind: 'subtitles', lang, label: lang }));

it('a sound that needs captions has them where the viewer reads none', async () => {
  // The policy's fr_FR and en_US have to find the tracks marked just fr and en.
  const player = playerFor(
    { audioTracks: languages, textTracks: captions },
    addSubtitlePolicyPlugin('subtitle-policy', { subtitlePolicy: { fr_FR: 'en_US' } }),
  );
  await player.load(film);
  const shown = () => player.getCurrentTextTrack()?.lang;
  expect(shown()).toBeUndefined();
  player.setCurrentAudioTrack(languages[1]);
  expect(shown()).toBe('en');
  // The viewer's own choice replaces the captions of the policy. Turning it off again brings those
  // back instead of none.
  player.setCurrentTextTrack(captions[1]);
  expect(shown()).toBe('de');
  player.setCurrentTextTrack();
  expect(shown()).toBe('en');
  player.setCurrentAudioTrack(languages[0]);
  expect(shown()).toBeUndefined();
  // Chosen before the sound changes, the German captions stay although the policy would give
  // English ones.
  player.setCurrentTextTrack(captions[1]);
  player.setCurrentAudioTrack(languages[1]);
  expect(shown()).toBe('de');
});

it('the next player begins as the viewer left the last one', async () => {
  // Cut-off JSON under the key must count as nothing kept, and the first player then starts with
  // the defaults.
  const store = new Map<string, string>([['broken', '{"volume":']]);
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => store.get(key) ?? null,
    setItem: (key: string, value: string) => store.set(key, value),
  });
  const open = async (localStorageKey: string, persistTextTrackSelection: boolean) => {
    const player = playerFor(
      { audioTracks: languages, textTracks: captions },
      addUserPreferencesPlugin('user-preferences', { localStorageKey, persistTextTrackSelection }),
    );
    await player.load(film);
    return player;
  };
  const state = (player: Player) => [
    player.getVolume(),
    player.getCurrentAudioTrack()?.lang,
    player.getCurrentTextTrack()?.lang,
    player.getServices().displaySettings.value.fontFamily,
  ];

  const first = await open('broken', true);
  expect(state(first)).toEqual([1, 'en', undefined, undefined]);
  first.setVolume(0.4);
  // Changed only to show, with the second player, that muting is not carried over.
  first.setIsMuted(true);
  first.setCurrentAudioTrack(languages[1]);
  first.setCurrentTextTrack(captions[1]);
  first.getServices().displaySettings.next({ fontFamily: 'serif' });
  await first.destroy();

  const second = await open('broken', true);
  expect(state(second)).toEqual([0.4, 'fr', 'de', 'serif']);
  expect(second.getIsMuted()).toBe(false);
  // The German captions are still in the store, but without persistTextTrackSelection they are not
  // applied.
  expect(state(await open('broken', false))).toEqual([0.4, 'fr', undefined, 'serif']);
});
