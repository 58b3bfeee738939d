/*
 * Plays the part of a video player against the stream routes: it asks for a signed address, reads
 * the playlist, and follows the addresses in it down to single parts. The app is called in memory,
 * with a real catalogue behind it. Clock and settings are module variables that tests change and
 * then put back, so a test that stops halfway leaves its change to those after it.
 */
import { describe, expect, it } from 'vitest';
import { createCatalogue } from '../catalogue/index.ts';
import type { StreamPlan } from '../catalogue/streams.ts';
import type { Demo } from '../context.ts';
import { type StreamName, signedStream, streamExtras, streamRoutes } from './streams.ts';

const ORIGIN = 'http://tv';
const START = Date.UTC(2030, 4, 6, 20);
let now = START;
const catalogue = createCatalogue(START);
const streamOf = (name: StreamName, source?: StreamPlan['sources'][number]) =>
  signedStream({ origin: ORIGIN, now }, name, source);
const settings = { epgDvrHoursLive: 0 };
/**
 * The routes use just these four members of the demo, hence the cast. Clock and settings are
 * functions, so that a change made in a test counts from the next request on.
 */
const app = streamRoutes({
  origin: () => ORIGIN,
  now: () => now,
  catalogue,
  settings: () => settings,
} as unknown as Demo);
const statusOf = async (address: string | URL) => (await app.request(String(address))).status;
const textOf = async (address: string | URL) => (await app.request(String(address))).text();

/** The addresses that a playlist names, as a player resolves them. */
const addressesIn = async (playlist: string | URL) =>
  [...(await textOf(playlist)).matchAll(/URI="([^"]+)"|^([^#\s].*)$/gm)].map(
    ([, inTag, line]) => new URL(inTag ?? line ?? '', playlist),
  );

describe('signed streams', () => {
  it.each(['vod-1001', 'vod-1003', 'live-2001', 'live-2071'] as const)(
    'hands the signature of %s on to every track and part',
    async (name) => {
      const tracks = await addressesIn(streamOf(name).hls);
      expect(tracks).toHaveLength(5);
      for (const track of tracks) {
        const parts = await addressesIn(track);
        expect(await Promise.all(parts.map(statusOf))).toEqual(parts.map(() => 200));
        // Taking the path alone drops the query, and the signature with it: the part that was just
        // served must now be refused.
        const unsigned = new URL(parts.at(-1)?.pathname ?? '', ORIGIN);
        expect(await statusOf(unsigned)).toBe(403);
      }
    },
  );

  it('keeps as many hours of a channel as the tenant lets viewers watch again', async () => {
    settings.epgDvrHoursLive = 2;
    // The third address of the master playlist is the picture track.
    const [, , picture] = await addressesIn(streamOf('live-2001').hls);
    const parts = await addressesIn(picture ?? '');
    settings.epgDvrHoursLive = 0;
    // At four seconds a part, two hours need at least 1800 addresses.
    expect(parts.length * 4).toBeGreaterThanOrEqual(7200);
  });

  it('refuses what is forged, meant for another stream or out of date', async () => {
    const { hls } = streamOf('vod-1003');
    const later = new URL(hls);
    // The signature covers the time limit too, so moving the limit without signing again must
    // fail.
    later.searchParams.set('until', String(now + 1e12));
    expect(await statusOf(hls)).toBe(200);
    expect(await statusOf(later)).toBe(403);
    expect(await statusOf(hls.replace('vod-1003', 'vod-1004'))).toBe(403);
    // A day later is well past the six hours that an address holds.
    now = START + 24 * 3_600_000;
    expect(await statusOf(hls)).toBe(403);
    now = START;
  });

  it('keeps one stream broken and one expired', async () => {
    // Both addresses are properly signed. The broken one passes that check and then names no known
    // file; the expired one fails on its time limit alone.
    expect(await statusOf(streamOf('vod-1010', 'broken').hls)).toBe(404);
    expect(await statusOf(streamOf('vod-1011', 'expired').dash)).toBe(403);
  });
});

it('gives each chapter a picture that can be fetched', async () => {
  const { chapters, thumbnails } = streamExtras(ORIGIN, 'vod-1001');
  // Blank lines divide the blocks. The first is the WEBVTT header, which is dropped; every other
  // one is a time line followed by its text.
  const cues = async (address: string) =>
    (await textOf(address))
      .split('\n\n')
      .slice(1)
      .map((cue) => cue.split('\n') as [time: string, text: string]);
  const [titles, pictures] = [await cues(chapters), await cues(thumbnails)];
  expect(titles.length).toBeGreaterThan(1);
  expect(pictures.map(([time]) => time)).toEqual(titles.map(([time]) => time));
  expect(await Promise.all(pictures.map(([, url]) => statusOf(url)))).toEqual(
    titles.map(() => 200),
  );
});

it('streams an item as a test asks', async () => {
  const stream: Partial<StreamPlan> = { parts: 40, hasMarks: true };
  // This changes the catalogue that all tests here share, and nothing puts it back.
  catalogue.mergeItem('VOD', 1013, { stream });
  const [, , picture] = await addressesIn(streamOf('vod-1013').hls);
  const list = await textOf(picture ?? '');
  expect(list.match(/#EXTINF/g)).toHaveLength(40);
  expect(list.match(/#EXT-X-DISCONTINUITY/g)).toHaveLength(1);
  expect(list).toContain('SCTE35-OUT=0xFC30');
  const [, first, second] = await addressesIn(picture ?? '');
  expect(await textOf(first ?? '')).toContain('aomedia.org/emsg/ID3');
  expect(await textOf(second ?? '')).not.toContain('emsg');
});
