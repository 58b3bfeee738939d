// @vitest-environment happy-dom
import { readFileSync } from 'node:fs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DASH_HANDLER_ID, HLS_HANDLER_ID, SHAKA_HANDLER_ID } from '../../handlers/guards';
import { FakeHandler } from '../../handlers/testing';
import { addConfig, buildConfig, handler, plugin } from '../../player/config';
import { EventProxy } from '../../player/EventProxy';
import { ErrorTypes, EventTypes, SourceTypes } from '../../player/enums';
import { Player } from '../../player/Player';
import type { MediaInfo, PlayerError } from '../../player/types';
import type { ImaSdkEvents } from '../ads/googleIma';
import type { Advert, YospaceSsaiPluginEvents } from '../ads/yospace';
import {
  GOOGLE_IMA_CLIENT_SIDE_PLUGIN_ID,
  hasId,
  MUX_PLUGIN_ID,
  YOSPACE_SSAI_PLUGIN_ID,
} from '../guards';
import { addMuxPlugin } from './addMuxPlugin';
import type { MuxPlugin } from './MuxPlugin';
import type { MuxPluginConfig } from './types';

/** What stands for the service's scripts; it writes down what it is told. */
const SCRIPT = readFileSync('demo/analytics/player.js', 'utf8');
/**
 * One message as it reaches the stubbed fetch: the name of the event and, where it has some, its
 * fields.
 */
type Report = { event: string; data?: Record<string, unknown> };
let reports: Report[];
const told = () => reports.map(({ event }) => event);

/**
 * Runs the script's text in the global scope, which makes its globals available without a
 * download. The last test calls it again to bring the script back after taking it away.
 */
const offerScript = () => new Function(SCRIPT)();

beforeEach(() => {
  reports = [];
  // The script's messages leave through fetch, so this stub gathers their parsed bodies in
  // reports, in the order sent, and nothing goes over the network.
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    reports.push(JSON.parse(body));
  });
  offerScript();
});

/**
 * Players opened by the running test, kept so that they can be destroyed even when an expectation
 * fails halfway.
 */
const players: Player[] = [];
afterEach(async () => {
  // splice(0) empties the list as it hands it over, so no player is destroyed twice. This comes
  // before the stubs go, because destroying a watched player still sends a report through fetch.
  for (const player of players.splice(0)) await player.destroy();
  vi.unstubAllGlobals();
  // The globals outlive a test unless they are cleared, and a later test would then find a script
  // that it did not offer.
  Object.assign(globalThis, { mux: undefined, initShakaPlayerMux: undefined });
});

/**
 * Without data the item has no customData at all, which is how the tests get an item that is not
 * watched. An empty object would still count as data.
 */
const film = (data?: object, url = 'https://tv/film.m3u8'): MediaInfo => ({
  source: { sourceType: SourceTypes.URL, url },
  customData: data && { mux: { data: { ...data } } },
});

/**
 * Stands for the client-side ads plugin: it only has the id by which it is found and two sources
 * of events, its own and that of the SDK, which the tests fire by hand.
 */
class Ima extends EventProxy<{ adsrequest: { adTagUrl: string }; error: unknown }> {
  sdk = new EventProxy<ImaSdkEvents>();
  getId = () => GOOGLE_IMA_CLIENT_SIDE_PLUGIN_ID;
  getImaSdkEventProxy = () => this.sdk;
}
class Yospace extends EventProxy<YospaceSsaiPluginEvents> {
  getId = () => YOSPACE_SSAI_PLUGIN_ID;
}

/**
 * Builds a player whose handler claims the given id, with both fake ads plugins beside the real
 * analytics plugin. The config comes last in the spread, so a test can override the environment
 * key and the player's name.
 */
function open(id: string, config: MuxPluginConfig = {}) {
  // One object for the whole life of the player, so that getEngine gives the same engine at every
  // call and what is attached to it can be found again.
  const engine = { name: id };
  class Handler extends FakeHandler {
    override getId = () => id;
    override getEngine = () => engine;
    getHlsJs = () => 'Hls';
    getShaka = () => 'shaka';
  }
  // Spies in place of the console, so that a test can check what was logged.
  const log = { debug: vi.fn(), info: vi.fn(), warn: vi.fn(), error: vi.fn() };
  const player = new Player(
    document.createElement('div'),
    buildConfig(
      addConfig({
        handlers: [handler({ Handler, config: { element: document.createElement('video') } })],
        plugins: [
          plugin({ name: 'ima', Plugin: Ima as never }),
          plugin({ name: 'yospace', Plugin: Yospace as never }),
        ],
        logging: { console: log },
      }),
      addMuxPlugin('mux', { environmentKey: 'of-the-app', playerName: 'TV', ...config }),
    ),
  );
  players.push(player);
  const mux = player.findPlugin(hasId<MuxPlugin>(MUX_PLUGIN_ID));
  if (!mux) throw new Error('The player has no analytics');
  return {
    player,
    mux,
    log,
    ima: player.getPluginByType(Ima),
    ads: player.getPluginByType(Yospace),
  };
}

// The second column is what the script should find as engines: HLS hands over both the instance
// and its class, DASH the instance alone, and Shaka nothing in these options.
it.each([
  [HLS_HANDLER_ID, ['hlsjs', 'Hls']],
  [DASH_HANDLER_ID, ['dashjs']],
  [SHAKA_HANDLER_ID, []],
])('%s is watched from each load to the end of the player', async (id, engines) => {
  const { player, mux } = open(id, { deviceCategory: 'tv', userId: 'somebody' });
  // The item's env_key differs from the app's environmentKey, and the first report below shows
  // that the item's wins.
  await player.load(film({ video_id: '7', env_key: 'of-the-item' }));
  // Loading does not wait for monitoring to begin, so the test polls until the first report is
  // there.
  await vi.waitFor(() => expect(told()).toContain('monitor'));
  expect(reports[0]?.data).toMatchObject({
    env_key: 'of-the-item',
    player_name: 'TV',
    player_software: 'Tolvar / Fake',
    player_software_name: 'Tolvar / Fake',
    player_software_version: `${player.getVersion()} / 1`,
    viewer_device_category: 'tv',
    viewer_user_id: 'somebody',
    video_id: '7',
    engines,
  });
  // The start time is in milliseconds since the epoch. A value in seconds would make the
  // difference huge and fail here.
  expect(Date.now() - Number(reports[0]?.data?.player_init_time)).toBeLessThan(10_000);
  expect(mux.getIsMonitoring()).toBe(true);

  await mux.setProgram({ video_id: '8' });
  expect(reports.at(-1)).toEqual({ event: 'programchange', data: { video_id: '8' } });
  // The result tells whether anything was listening: true while the player is watched, false after
  // destroy below.
  expect(mux.emitFatalError('ADTV-1', 'Broken')).toBe(true);
  await player.destroy();
  expect(told().at(-1)).toBe('destroy');
  expect(mux.emitFatalError('ADTV-1', 'Broken')).toBe(false);
});

it('ads that come before the service watches are told first thing, in order', async () => {
  const { player, ima, ads } = open(HLS_HANDLER_ID);
  // The missing media address and, further down, the undefined creative identifier must not turn
  // up as fields in the reports.
  const ad = {
    getAdId: () => 'ad',
    getMediaUrl: () => null,
    getUniversalAdIds: () => [{ getAdIdValue: () => 'universal' }],
    getCreativeId: () => 'creative',
  };
  const advert = {
    getIdentifier: () => 'advert',
    getLinearCreative: () => ({
      getAssetUri: () => 'https://tv/ad.mp4',
      getUniversalAdIds: () => ['plain'],
      getCreativeIdentifier: () => undefined,
    }),
  } as unknown as Advert;

  // An item without data of its own is not watched.
  await player.load(film());
  ima?.emit('adsrequest', { adTagUrl: 'https://ads' });
  ima?.sdk.emit('STARTED', { getAd: () => ad });
  // An ad whose details can't be read is still reported, with empty data, instead of breaking the
  // player's events.
  ima?.sdk.emit('STARTED', {
    getAd() {
      throw new Error('No ad');
    },
  });
  // START gives a single adplaying here, whereas STARTED of the other plugin gives adplay and then
  // adplaying.
  ads?.emit('tracking', { type: 'START', advert });
  ads?.emit('tracking', { type: 'AD_BREAK_END' });
  // Nothing is watching yet, so the events are held back, not sent.
  expect(reports).toEqual([]);

  await player.load(film({ video_id: '7' }));
  // The film's own playing is the last of the expected reports, so once it is there the held ads
  // have gone out before it.
  await vi.waitFor(() => expect(told()).toContain('playing'));
  const data = { ad_id: 'ad', ad_universal_id: 'universal', ad_creative_id: 'creative' };
  // The first report is monitor itself and is left out. What follows keeps the order in which the
  // events were fired.
  expect(reports.slice(1)).toEqual([
    { event: 'adrequest', data: { ad_tag_url: 'https://ads' } },
    { event: 'adplay', data },
    { event: 'adplaying', data },
    { event: 'adplay', data: {} },
    { event: 'adplaying', data: {} },
    {
      event: 'adplaying',
      data: { ad_id: 'advert', ad_asset_url: 'https://tv/ad.mp4', ad_universal_id: 'plain' },
    },
    { event: 'adbreakend' },
    { event: 'playing' },
  ]);
  // Now that the service watches, the event goes out at once, without a wait.
  ads?.emit('tracking', { type: 'PAUSE', advert });
  expect(told().filter((event) => event === 'adpause')).toHaveLength(1);
});

it('the language of the sound is told when it is one, and belongs to its item', async () => {
  const { player } = open(HLS_HANDLER_ID, { audioLanguageTrackingField: 'custom_3' });
  const speak = (lang: string) =>
    player.emit(EventTypes.AUDIO_TRACK_CHANGE, {
      audioTracks: [],
      currentAudioTrack: { id: 1, label: '', lang },
    });
  // This item is not watched, so the French told during it must be gone when the next item loads.
  await player.load(film());
  speak('fr');
  // Not awaited yet, so that both languages below arrive while the item is still loading. Only the
  // later one is reported, and en-GB is cut down to en.
  const loading = player.load(film({ video_id: '7' }));
  speak('de');
  speak('en-GB');
  await loading;
  await vi.waitFor(() => expect(told()).toContain('hb'));
  // The first three name no language and are passed over. AR is reported in lower case.
  for (const lang of ['und', '', 'no language', 'AR']) speak(lang);
  expect(reports.slice(1).map(({ data }) => data)).toEqual([
    { custom_3: 'en' },
    { custom_3: 'ar' },
  ]);
});

const nativeEvent = { code: 1002 };
// The last column is how many error reports are expected: one for an error with a native event,
// none for a single TOTAL_FAILURE without one, and one for two UNKNOWN errors in a row.
it.each<[string, PlayerError[], number]>([
  ['of the network', [{ type: ErrorTypes.SOURCE_ERROR, message: '', nativeEvent }], 1],
  ['without a cause', [{ type: ErrorTypes.TOTAL_FAILURE, message: '' }], 0],
  [
    'of a second kind',
    [
      { type: ErrorTypes.UNKNOWN, message: '' },
      { type: ErrorTypes.UNKNOWN, message: '' },
    ],
    1,
  ],
])('Shaka’s first error %s is told once at most', async (_, errors, times) => {
  const { player } = open(SHAKA_HANDLER_ID);
  // Without autoplay the errors come before playback starts. Calling play() after them shows that
  // starting does not change the count.
  const media = { ...film({ video_id: '7' }), autoplay: 'NO' as const };
  await player.load(media);
  await vi.waitFor(() => expect(told()).toContain('monitor'));
  for (const error of errors) player.emit(EventTypes.ERROR, error);
  await player.play();
  expect(told().filter((event) => event === 'error')).toHaveLength(times);
});

it('a film plays on when the service’s script can’t be had', async () => {
  // Takes away the script that beforeEach offered, so the plugin has to load it from muxSdkUrl,
  // which fails.
  Object.assign(globalThis, { mux: undefined });
  const { player, mux, log } = open(HLS_HANDLER_ID, { muxSdkUrl: 'https://tv/missing.js' });
  await player.load(film({ video_id: '7' }));
  await vi.waitFor(() =>
    expect(log.error).toHaveBeenCalledWith(expect.stringContaining('Failed to start monitoring!')),
  );
  expect(player.getIsPlaying()).toBe(true);

  // The next item tries again.
  mux.scheduleEmit('playing');
  // The event scheduled above waits through the failed start. With the script back, the second
  // load sends monitor first and then that event, and nothing of the first item.
  offerScript();
  await player.load(film({ video_id: '8' }));
  await vi.waitFor(() => expect(told()).toEqual(['monitor', 'playing']));
});
