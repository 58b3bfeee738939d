import { afterEach, expect, it, vi } from 'vitest';
import { Platform } from '../../core/platform/Platform';
import { VideoTransformers } from '../../data/playback/videoTransformers';
import { vttToJson } from '../../data/playback/webVtt';
import {
  getAudioTrackMatchingLanguage,
  getLogo,
  getProgressStyle,
  getTrackFromActiveLocale,
  getVideoStream,
  getVideoUrl,
  onlyVTTSubtitles,
  StreamTypes,
} from './playerHelpers';

afterEach(() => vi.restoreAllMocks());

it('reads the cues of a file, with or without names, hours and notes', () => {
  const file = [
    '\uFEFFWEBVTT - Chapters\r\n',
    'NOTE 00:01.000 --> is no cue\r\n',
    'intro\r\n00:00:01.500 --> 00:00:05.000 align:start\r\nFirst\r\nline\r\n',
    '01:30.000 --> 01:40.000\r\nSecond\r\n',
  ].join('\r\n');
  expect(vttToJson(file)).toEqual([
    { start: 1500, part: ['First', 'line'] },
    { start: 90_000, part: ['Second'] },
  ]);
  expect(() => vttToJson('<html>Not found</html>')).toThrow();
});

it('brings live answers into the form of all others', () => {
  const [one, other] = ['https://one.m3u8', 'https://other.m3u8'];
  const { normalizeStreamData } = VideoTransformers;
  expect(normalizeStreamData({ hls: { url: one }, hlsUrl: other }).hls).toEqual([{ url: one }]);
  expect(
    normalizeStreamData({ dashUrl: one, tracks: { chaptersUrl: 'a', thumbnailsUrl: 'b' } }),
  ).toEqual({ dash: [{ url: one }], annotations: { titles: 'a', thumbnails: 'b' }, legacy: {} });
  const recorded = { hls: [], dash: [] };
  expect(normalizeStreamData(recorded)).toBe(recorded);
  expect(normalizeStreamData(null)).toEqual({});
});

it.each([
  ['http://tv.test/play?sig=1', 'https://tv.test/play?sig=1&dvr=true'],
  ['http://127.0.0.1:8080/play?sig=1', 'http://127.0.0.1:8080/play?sig=1&dvr=true'],
  ['http://localhost.evil.test/play?a', 'https://localhost.evil.test/play?a&dvr=true'],
])('asks for the streams of %s securely where that is possible', async (callback, url) => {
  const ask = vi.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json({ hls: [] }));
  await getVideoUrl(callback);
  expect(ask).toHaveBeenCalledWith(url);
});

it('takes the stream of the wanted type, else the other one, else none', () => {
  const eventInfo = { id: 1, type: 'VOD' as const };
  const [hls, dash] = [{ url: 'hls' }, { url: 'dash' }];
  const pick = (video: object, isLive = false) => {
    const { streamUrl, streamType } = getVideoStream(
      { eventInfo, ...video },
      StreamTypes.HLS,
      isLive,
    );
    return [streamType, streamUrl];
  };
  expect(pick({ hls: [hls], dash: [dash] })).toEqual(['HLS', 'hls']);
  expect(pick({ hls: [], dash: [dash] })).toEqual(['DASH', 'dash']);
  expect(pick({ hls, dash }, true)).toEqual(['HLS', 'hls']);
  expect(pick({})).toEqual(['HLS', '']);
});

it('finds the track in the language of the app or of the viewer', () => {
  const tracks = [{ lang: 'en' }, { lang: 'deu' }, { lang: 'fr' }];
  vi.spyOn(Platform, 'locale').mockReturnValue('de_DE');
  expect(getTrackFromActiveLocale(tracks)).toBe(tracks[1]);
  expect(getAudioTrackMatchingLanguage('fr-FR', tracks)).toBe(tracks[2]);
  expect(getAudioTrackMatchingLanguage(undefined, tracks)).toBeUndefined();
  const subtitles = [
    { format: 'vtt', language: 'en', url: 'a' },
    { format: 'srt', language: 'en', url: 'b' },
  ];
  expect(onlyVTTSubtitles(subtitles)?.map(({ lang, url }) => [lang, url])).toEqual([['en', 'a']]);
});

it('sizes the watermark as the service says, or shows none', () => {
  const display = { dimension: 'HEIGHT', percentage: 0.1 } as const;
  const watermark = { imageUrl: 'https://logo', position: 'TOP_LEFT', display } as const;
  expect(getLogo({ watermark })).toEqual({
    url: 'https://logo',
    position: 'TOP_LEFT',
    height: '10%',
  });
  const unknown = { ...watermark, display: { ...display, dimension: 'DEPTH' as 'HEIGHT' } };
  expect(getLogo({ watermark: unknown })).toBeUndefined();
});

it.each([
  [30, 120, false, '25.0%'],
  [-600, -7200, true, '91.7%'],
  [-5, 100, false, '0.0%'],
])('position %i of %i on the timeline', (position, total, reversed, share) => {
  expect(getProgressStyle(position, total, reversed)).toBe(share);
});
