/*
 * Checks how a stream's address, ads, subtitles, watermark, seekable range and programme data are
 * worked out before they reach the player. The clock is frozen for each test, so expiry and
 * programme limits can be compared exactly. Small builders make items and ad units with just the
 * fields a case needs. The last test changes the app's locale, which is shared state, and sets it
 * again at its end.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import type { RealmSettings } from '../../core/realm/types';
import { AdProviderTypes, EContentType } from '../../data/content/enums';
import { loadLocale } from '../../i18n/loadLocale';
import { getIMAConfig, getIMAConfigWithAdTagParams, sanitiseAdTagParams } from './adParameters';
import { getNowPlaying, isProgrammeUnknown } from './nowPlaying';
import {
  type AdUnit,
  getWatermarkData,
  isSourceExpired,
  transformAdUnits,
  transformSkipMarkers,
  transformSourceUrl,
} from './sourceHelpers';
import type { PlayerItem } from './types';
import { getLimitedSeekableRange, getPreferredTextTrack, getSubtitleData } from './videoSource';

/**
 * A whole number of seconds, so that dividing by 1000 leaves plain digits for the expiry pattern
 * to read.
 */
const NOW = 1_790_000_000_000;
const DAI = 'https://dai.google.com';

beforeEach(() => void vi.useFakeTimers({ now: NOW }));
afterEach(() => void vi.useRealTimers());

/**
 * The cast lets a test leave out fields that the code under test does not read.
 */
const item = (fields: Partial<PlayerItem>) =>
  ({ id: 1, type: EContentType.VOD, ...fields }) as PlayerItem;

// The first address has its marker percent-encoded and is one second too old. The last has a
// broken escape, on which decoding throws: it counts as good although its expiry of 1 is long
// past.
it.each([
  [`https://cdn/a.m3u8?x=%7Eexp%3D${NOW / 1000 - 1}`, true],
  [`https://cdn/a.m3u8?x=~exp=${NOW / 1000 + 60}`, false],
  ['https://cdn/a.m3u8', false],
  ['https://cdn/%E0%A4%A.m3u8?x=~exp=1', false],
])('knows whether %s is out of date', (url, isExpired) => {
  expect(isSourceExpired(url)).toBe(isExpired);
});

const { YOSPACE, DIRECT_MANIFEST } = AdProviderTypes;
/**
 * An empty `value` gives a unit without manifest parameters; any other becomes the single pair
 * `k=value`.
 */
const unit = (adProvider: AdUnit['adProvider'], insertionType = 'SSAI', value = ''): AdUnit => ({
  adProvider,
  insertionType,
  adManifestParams: value ? [{ key: 'k', value }] : [],
});

it('leads to the stream through the ad service that the stream names', () => {
  const url = 'https://cdn/a.m3u8';
  const units = [unit(DIRECT_MANIFEST, 'SSAI', '1'), unit(YOSPACE, 'SSAI', '2')];
  expect(transformSourceUrl(url, { provider: YOSPACE, vmapUrl: 'https://vmap' })).toBe(
    'https://vmap',
  );
  // Without a `vmapUrl` the address stays as it is. The units do not matter here, since parameters
  // are added for DIRECT_MANIFEST alone.
  expect(transformSourceUrl(url, { provider: YOSPACE }, units)).toBe(url);
  expect(transformSourceUrl(url, null, units)).toBe(url);
  // Two units are given, but the one of the other provider is filtered out, so `k=2` does not
  // appear.
  expect(transformSourceUrl(url, { provider: DIRECT_MANIFEST }, units)).toBe(`${url}?k=1`);
  // An address that already has a query is continued with `&` instead of a second `?`.
  expect(transformSourceUrl(`${url}?a=b`, { provider: DIRECT_MANIFEST }, units)).toBe(
    `${url}?a=b&k=1`,
  );
});

it('names the ads within the stream to the player', () => {
  // A unit of the provider exists but is not inserted by the server, so the list ends up empty.
  // The default unit of the next case is made only when the provider has no unit at all.
  expect(transformAdUnits([unit(YOSPACE, 'CSAI')], YOSPACE)).toEqual([]);
  expect(transformAdUnits([unit(DIRECT_MANIFEST)], YOSPACE)).toEqual([
    { adProvider: YOSPACE, insertionType: 'SSAI' },
  ]);
  expect(transformAdUnits([unit(YOSPACE)], DIRECT_MANIFEST)).toBeUndefined();
});

it('reads what the ad service calls its streams', () => {
  // The token is percent-encoded in the address and is expected decoded: `exp%7E1%3D%3D` becomes
  // `exp~1==`.
  const recording = `${DAI}/ondemand/hls/content/12/vid/ab/master.m3u8?auth-token=exp%7E1%3D%3D`;
  expect(getIMAConfig(recording)).toEqual({
    contentSourceId: '12',
    videoId: 'ab',
    authToken: 'exp~1==',
  });
  expect(getIMAConfig(`${DAI}/linear/hls/event/key/master.m3u8`)).toEqual({ assetKey: 'key' });
  // Too short an address gives an empty record, not an error.
  expect(getIMAConfig(`${DAI}/linear/hls`)).toEqual({});
});

it('tells the ad service of the item, the viewer and the row', () => {
  const film = item({
    title: 'Harbour Lights',
    ssai: { daiKeyValues: { genre: ['a', 'a', 'b'] } },
  });
  const { adTagParameters } = getIMAConfigWithAdTagParams(`${DAI}/linear`, film, {
    row: 'Top Ten',
  });
  // The doubled genre is sent once, and the row's name becomes lower case with a hyphen. The
  // bundle's name is matched loosely, as the test does not fix it.
  expect(adTagParameters.cust_params).toMatch(
    /^genre=a,b&appbundle=[^&]+&deep_link=0&subscriber=0&row=top-ten$/,
  );
  expect(adTagParameters.description_url).toMatch(/^https:\/\/[^/]+\/video\/1\/harbour-lights$/);
  expect(adTagParameters.iu).toMatch(/\/vod\/androidtv\/null$/);
});

it('cleans texts for the ad server, those of its own keys most', () => {
  // In `iu` the accent, space, underscore and hyphen all go, but the slash stays. `url` keeps its
  // hyphen, also inside a nested record, and the number passes unchanged.
  expect(
    sanitiseAdTagParams({ iu: '/É a_b-c', url: 'A b-c', inner: { url: 'X Y' }, n: 1 }),
  ).toEqual({
    iu: '/eabc',
    url: 'ab-c',
    inner: { url: 'xy' },
    n: 1,
  });
});

it('rounds the stretches that may be leapt over', () => {
  // The two times lie on either side of a half: 1.499 seconds rounds down to 1 and 1.5 rounds up
  // to 2.
  const marker = { startTimeMs: 1499, stopTimeMs: 1500, skipMarkerType: 'SKIP_INTRO' as const };
  expect(transformSkipMarkers([marker])).toEqual([
    { startTime: 1, stopTime: 2, type: 'SKIP_INTRO' },
  ]);
  expect(transformSkipMarkers([])).toBeNull();
});

it('draws a mark only when the item says all of it', () => {
  const display = { dimension: 'HEIGHT', percentage: 10 } as const;
  const watermark = { imageUrl: 'https://logo', position: 'TOP_LEFT', display } as const;
  expect(getWatermarkData({ watermark })).toEqual({
    logoUrl: 'https://logo',
    logoPosition: 'TOP_LEFT',
    logoStaticDimension: 'height',
    logoPlayerSizeRatio: 10,
  });
  // For a live item the mark comes from the tenant's settings, which are incomplete here; the
  // item's own complete mark is not used in its place.
  expect(getWatermarkData({ watermark, isLive: true })).toBeUndefined();
  // A size of 0 counts as missing, so no mark is drawn.
  expect(
    getWatermarkData({ watermark: { ...watermark, display: { ...display, percentage: 0 } } }),
  ).toBeUndefined();
});

it('offers a guest the subtitles of the device, else of the tenant, from the files it can read', () => {
  const files = getSubtitleData([
    { format: 'srt', language: 'en', url: 'a' },
    { format: 'vtt', language: 'en', url: 'b' },
  ]);
  // The srt file is dropped, since vtt is the format asked for by default.
  expect(files).toEqual([{ language: 'en', type: 'text/vtt', uri: 'b' }]);
  expect(getPreferredTextTrack(files)).toBe('en');
  expect(getPreferredTextTrack([])).toBe('');
});

it('keeps a programme that is watched again to its own time', () => {
  const settings = (status: RealmSettings['currentProgramPlaybackStatus']) => ({
    ...$realm.data.settings,
    currentProgramPlaybackStatus: status,
  });
  const currentProgramme = { startDate: new Date(NOW).toISOString() };
  const data = item({
    type: EContentType.LIVE,
    live: true,
    programmingInfo: { currentProgramme } as never,
  });
  // No `leftAt` is given, so the programme's own start is the limit.
  expect(getLimitedSeekableRange({ data, seek: true }, settings('RESTART'))).toEqual({
    start: NOW,
    seekToStart: true,
  });
  const leftAt = NOW - 1000;
  // The place left lies a second before the programme's start, and the earlier of the two wins.
  expect(getLimitedSeekableRange({ data, leftAt }, settings('RESTART')).start).toBe(leftAt);
  expect(getLimitedSeekableRange({ data }, settings('DISABLED'))).toEqual({});
  const pastProgramme = { startDate: 1, endDate: 2 };
  // The setting that switches off the limit for the current programme has no say over a past one.
  expect(getLimitedSeekableRange({ data, pastProgramme }, settings('DISABLED'))).toEqual({
    start: 1,
    end: 2,
    seekToStart: true,
  });
});

it('says what is on for as long as that holds, and when only the guide can tell', () => {
  const data = item({
    type: EContentType.LIVE,
    title: 'One',
    programmingInfo: { channelId: 201, channelLogoUrl: 'logo' },
  });
  const programme = { episode: 'News', startDate: NOW - 10, endDate: NOW + 10 };
  const channel = { programmes: [programme] as never };
  const news = getNowPlaying({ data, channel }, NOW);
  expect(news).toMatchObject({ title: 'News', endDate: NOW + 10, channelLogoUrl: 'logo' });
  // `toBe` asks for the very same object: while the programme lasts, the earlier answer is handed
  // back, even with no channel to look in.
  expect(getNowPlaying({ data }, NOW + 5, news)).toBe(news);
  expect(isProgrammeUnknown({ data, channel }, NOW)).toBe(false);
  // The end itself no longer belongs to the programme, so at `NOW + 10` it is unknown what is on.
  expect(isProgrammeUnknown({ data, channel }, NOW + 10)).toBe(true);
  expect(getNowPlaying({ data }, NOW)).toMatchObject({ title: 'One', startDate: undefined });
  // With no channel given, the item's own current programme supplies the title and times.
  data.programmingInfo = { currentProgramme: programme as never };
  expect(getNowPlaying({ data }, NOW)).toMatchObject({ title: 'News', startDate: NOW - 10 });
});

it('tells the time as the language in use does, also one chosen after the start', async () => {
  const data = item({ type: EContentType.LIVE });
  expect(getNowPlaying({ data }, NOW).dateFormat).toBe('h:mm a');
  // The locale's data is awaited before the switch, so that the format can be read right after it.
  await loadLocale('de_DE');
  Platform.setLocale('de_DE');
  expect(getNowPlaying({ data }, NOW).dateFormat).toBe('HH:mm');
  Platform.setLocale('en_US');
});
