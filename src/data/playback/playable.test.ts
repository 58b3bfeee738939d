/*
 * Checks how items and their streams are loaded, brought into one form and picked for playing. The
 * tests that load whole items or neighbours talk to a demo service, which is connected once for
 * them all; the others replace `fetch` or pass literal input to plain functions. Spies are undone
 * after each test, because a `fetch` left replaced would cut later tests off from the demo
 * service.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { connectDemo, VIEWER } from '../core/testing';
import { getAdjacentVideos, getVideoStream, getVideos, getVideoUrl, StreamTypes } from './playable';
import { VideoTransformers } from './videoTransformers';
import { getLogo } from './watermark';

let demo: Awaited<ReturnType<typeof connectDemo>>;

beforeAll(async () => {
  demo = await connectDemo(VIEWER);
  // Vitest runs a function returned from `beforeAll` as the teardown, once the tests of the file
  // are done.
  return () => demo.close();
});

afterEach(() => vi.restoreAllMocks());

it('gives a film and a channel in one form, ready to play', async () => {
  const [film] = await getVideos([{ params: { eventId: 1092 } }]);
  expect(film).toMatchObject({
    eventInfo: { id: 1092 },
    hls: [{ url: expect.stringContaining('.m3u8') }],
    annotations: { titles: expect.stringContaining('chapters') },
    logoOptions: { position: 'TOP_RIGHT', height: '10%' },
  });
  // Only VTT subtitles are kept, and `lang` is filled from `language` where that is given.
  expect(film?.subtitles?.map(({ lang }) => lang)).toEqual(['en', 'fr', 'ar']);
  const [channel] = await getVideos([{ params: { eventId: 2001 } }], true);
  expect(channel?.hls).toEqual([{ url: expect.stringContaining('.m3u8') }]);
  // A denied item comes back before its streams are asked for, so `toEqual` allows no other
  // defined field beside `eventInfo`.
  expect(await getVideos([{ params: { eventId: 1006 } }])).toEqual([
    { eventInfo: expect.objectContaining({ accessLevel: 'DENIED' }) },
  ]);
});

// In the first case the 404 is taken as a refusal, which turns into no playback details instead of
// an error. In the second the service sends one `hls` object, which must come out as a list, while
// chapters and marks pass through unchanged.
it.each([
  { id: 2021, streams: { status: 404 }, item: { eventInfo: { live: false } } },
  {
    id: 2001,
    streams: { body: { hls: { url: 'a' }, annotations: { titles: 'b' }, skipMarkers: [] } },
    item: { hls: [{ url: 'a' }], annotations: { titles: 'b' }, skipMarkers: [] },
  },
])('event $id comes with what its streams tell, before it begins also without', async (event) => {
  const answer = { path: `/playback/live/${event.id}`, ...event.streams };
  // This sets the answer for the event's playback path, so it has to be finished before the item
  // is loaded.
  await fetch(`${demo.url}/demo/answer`, { method: 'POST', body: JSON.stringify(answer) });
  expect(await getVideos([{ params: { eventId: event.id } }], true)).toMatchObject([event.item]);
});

it('knows the neighbours in a playlist, a whole row of them', async () => {
  const { precedingVods, followingVods } = await getAdjacentVideos(1004, 300);
  expect([precedingVods, followingVods].map((list) => list?.map(({ id }) => id))).toEqual([
    [1003],
    [1005],
  ]);
  // No size is passed, so the request asks for the default of 20; more than ten neighbours show
  // that the list isn't cut to a handful.
  const first = await getAdjacentVideos(1001, 42);
  expect(first.followingVods?.length).toBeGreaterThan(10);
});

// A host keeps plain http only if its name ends right after `localhost` or the loopback address,
// at a colon, a slash or the end. In the third address a dot follows `localhost`, so it is
// switched to https like any other host.
it.each([
  ['http://tv.test/play?sig=1', 'https://tv.test/play?sig=1&dvr=true'],
  ['http://127.0.0.1:8080/play?sig=1', 'http://127.0.0.1:8080/play?sig=1&dvr=true'],
  ['http://localhost.evil.test/play?a', 'https://localhost.evil.test/play?a&dvr=true'],
])(
  'asks for the streams of %s securely where that is possible, and keeps the session to itself',
  async (callback, url) => {
    // A fresh empty answer stands in for the service, so only the address and options of the call
    // matter here.
    const ask = vi.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json({ hls: [] }));
    await getVideoUrl(callback);
    expect(ask).toHaveBeenCalledWith(url, expect.objectContaining({ headers: undefined }));
  },
);

it('brings live answers into the form of all others', () => {
  const [one, other] = ['https://one.m3u8', 'https://other.m3u8'];
  const { normalizeStreamData } = VideoTransformers;
  // When both forms are present, the `hls` object wins over `hlsUrl`.
  expect(normalizeStreamData({ hls: { url: one }, hlsUrl: other }).hls).toEqual([{ url: one }]);
  expect(
    normalizeStreamData({ dashUrl: one, tracks: { chaptersUrl: 'a', thumbnailsUrl: 'b' } }),
  ).toEqual({ dash: [{ url: one }], annotations: { titles: 'a', thumbnails: 'b' }, legacy: {} });
  const recorded = { hls: [], dash: [] };
  // `toBe` asks for the very same object: an answer whose streams are lists already is handed back
  // without a copy.
  expect(normalizeStreamData(recorded)).toBe(recorded);
  expect(normalizeStreamData(null)).toEqual({});
});

it('takes the stream of the wanted type, else the other one, else none', () => {
  const [hls, dash] = [{ url: 'hls' }, { url: 'dash' }];
  const pick = (video: Parameters<typeof getVideoStream>[0]) => {
    const { streamUrl, streamType } = getVideoStream(video, StreamTypes.HLS);
    return [streamType, streamUrl];
  };
  expect(pick({ hls: [hls], dash: [dash] })).toEqual(['HLS', 'hls']);
  // An empty list has no first entry, so the choice moves on to DASH, given here as a single
  // object instead of a list.
  expect(pick({ hls: [], dash })).toEqual(['DASH', 'dash']);
  // With no stream at all the wanted type is kept, and the address is an empty string.
  expect(pick({})).toEqual(['HLS', '']);
});

it('sizes the watermark as the service says, or shows none', () => {
  const display = { dimension: 'HEIGHT', percentage: 0.1 } as const;
  const watermark = { imageUrl: 'https://logo', position: 'TOP_LEFT', display } as const;
  // The dimension picks the name of the field and the share becomes a percentage: HEIGHT with 0.1
  // gives a `height` of 10%.
  expect(getLogo({ watermark })).toEqual({
    url: 'https://logo',
    position: 'TOP_LEFT',
    height: '10%',
  });
  // The cast gets a dimension past the compiler that the type doesn't know, as a service could
  // send one.
  const unknown = { ...watermark, display: { ...display, dimension: 'DEPTH' as 'HEIGHT' } };
  expect(getLogo({ watermark: unknown })).toBeUndefined();
});
