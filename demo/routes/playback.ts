/*
 * Tells a player which streams belong to a video or live event, which videos stand next to it, and
 * stores how far a viewer has got. A player first needs a signed address, which comes with an item
 * or from the `/stream` routes; the `/api/playback` routes refuse a path whose signature doesn't
 * fit. They turn the plan from the catalogue into stream addresses signed at the time of the
 * request. Heartbeats then write into the progress of the viewer, one entry for each video.
 */
import { type Context, Hono } from 'hono';
import { refuse } from '../answers.ts';
import { contentSeconds } from '../catalogue/streams.ts';
import type { ItemRef } from '../catalogue/types.ts';
import type { Demo } from '../context.ts';
import { playableItem } from './items.ts';
import { audienceOf, notFound, sizeOf } from './lists.ts';
import { isPlaybackAddress } from './playbackAddress.ts';
import { signedStream, streamExtras } from './streams.ts';

const HEARTBEAT_SECONDS = 5;

/** Seconds before its end at which a video counts as watched. */
const CREDITS = 3;

/** What tells a player about advertising and pictures of this service, as the caller sees them. */
const addressed = <T>(value: T, origin: string): T =>
  JSON.parse(JSON.stringify(value).replaceAll('"/images/', `"${origin}/images/`));

/**
 * Kept without an origin, which `addressed` puts in for each request.
 */
const watermark = {
  imageUrl: '/images/original/logo/parvel.png',
  position: 'TOP_RIGHT',
  display: { dimension: 'HEIGHT', percentage: 0.1 },
};

/**
 * A beat without `progress` is valid but stores nothing.
 */
type Beat = { video: number; action: number; progress?: number };

/**
 * Null is read as an empty object, so it fails the test instead of throwing. Progress may be zero
 * or a fraction, but not negative, infinite or a numeral in quotes.
 */
const isBeat = (value: unknown): value is Beat => {
  const { video, action, progress } = (value ?? {}) as Partial<Record<keyof Beat, unknown>>;
  const isProgress = progress === undefined || (Number.isFinite(progress) && Number(progress) >= 0);
  return Number.isInteger(video) && Number.isInteger(action) && isProgress;
};

/** The neighbours of a video in the list in which it is being watched. */
const adjacentVideos = (demo: Demo, c: Context, list: number[], id: number) => {
  const audience = audienceOf(demo, c);
  const size = sizeOf(c, 'size', 5);
  const index = list.indexOf(id);
  // A video that isn't in the list has no neighbours on either side. At index 2 with a size of 5,
  // the slices are 0 to 2 and 3 to 8; without the `Math.max` below, the first would start at -3,
  // which `slice` counts from the end.
  const resolve = (from: number, to: number) =>
    demo.catalogue.resolve(
      index < 0 ? [] : list.slice(from, to).map((video): ItemRef => ({ type: 'VOD', id: video })),
      audience,
    );
  return c.json({
    precedingVods: resolve(Math.max(0, index - size), index),
    followingVods: resolve(index + 1, index + 1 + size),
  });
};

/** Where streams are, what comes next, and the heartbeats by which a viewer resumes. */
export const playbackRoutes = (demo: Demo): Hono => {
  const app = new Hono();

  // The signature is checked against the path as requested, with kind and id in it.
  const isAllowed = (c: Context) => isPlaybackAddress(c.req.path, c.req.query('sig'));

  app.get('/api/playback/vod/:id{[0-9]+}', (c) => {
    if (!isAllowed(c)) return refuse(403, 'noAccess');
    const id = Number(c.req.param('id'));
    const plan = demo.catalogue.stream('VOD', id);
    if (!plan) return notFound();
    const origin = demo.origin(c);
    const name = `vod-${id}` as const;
    const { chapters, thumbnails, subtitles: files } = streamExtras(origin, name);
    // Captions carried within the stream leave no files to list.
    const subtitles = plan.captions === 'within' ? [] : files;
    // Left undefined when there are no breaks, which drops `ads` from the JSON altogether.
    const ads = plan.breaks.length
      ? addressed({ provider: 'YOSPACE', breaks: plan.breaks }, origin)
      : undefined;
    const streams = plan.sources.map((source) =>
      signedStream({ origin, now: demo.now() }, name, source),
    );
    // One entry for each source, in the order of the plan. A format that the plan lacks gives an
    // empty list here, while the live answer leaves its key out.
    const entries = (format: 'hls' | 'dash') =>
      plan.formats.includes(format)
        ? streams.map((stream) => ({ url: stream[format], ads, subtitles }))
        : [];
    return c.json({
      hls: entries('hls'),
      dash: entries('dash'),
      ads,
      annotations: { titles: chapters, thumbnails },
      skipMarkers: plan.skipMarkers,
      ...(plan.hasWatermark && { watermark: addressed(watermark, origin) }),
    });
  });

  app.get('/api/playback/live/:id{[0-9]+}', (c) => {
    if (!isAllowed(c)) return refuse(403, 'noAccess');
    const id = Number(c.req.param('id'));
    const plan = demo.catalogue.stream('LIVE', id);
    if (!plan) return notFound();
    // Live events use the first source of their plan.
    const { hls, dash } = signedStream(
      { origin: demo.origin(c), now: demo.now() },
      `live-${id}`,
      plan.sources[0],
    );
    return c.json({
      ...(plan.formats.includes('hls') && { hls: { url: hls } }),
      ...(plan.formats.includes('dash') && { dash: { url: dash } }),
      eventId: id,
      duration: 0,
      statusCode: 200,
      description: '',
    });
  });

  /** For items that came without the address of their streams. */
  const address = (c: Context, type: 'VOD' | 'LIVE', id: number) => {
    // No item is a 404; an item that is there but carries no address for this caller is a 403.
    const item = playableItem(demo, c, type, id);
    if (!item) return notFound();
    if (!item.playerUrlCallback) return refuse(403, 'noAccess');
    return c.json({ playerUrlCallback: item.playerUrlCallback });
  };
  app.get('/api/:version{v[23]}/stream/vod/:id{[0-9]+}', (c) =>
    address(c, 'VOD', Number(c.req.param('id'))),
  );
  app.get('/api/v2/stream/event/:id{[0-9]+}', (c) => address(c, 'LIVE', Number(c.req.param('id'))));
  app.get('/api/v2/stream', (c) => address(c, 'LIVE', Number(c.req.query('eventId'))));

  app.get('/api/:version{v[24]}/playlist/:playlist{[0-9]+}/adjacentTo/:video{[0-9]+}', (c) => {
    const playlist = demo.catalogue.playlist(Number(c.req.param('playlist')));
    return playlist
      ? adjacentVideos(demo, c, playlist.videos, Number(c.req.param('video')))
      : notFound();
  });

  // An episode is followed by the next one, across seasons; a film stands alone.
  app.get('/api/v4/vod/:id{[0-9]+}/adjacent', (c) => {
    const id = Number(c.req.param('id'));
    return adjacentVideos(demo, c, demo.catalogue.episodesAround(id), id);
  });

  app.post('/api/heartbeat/:environment', async (c) => {
    // A body that isn't JSON becomes undefined and is refused like any other value that isn't a
    // list. All beats are tested before the first is stored, so a bad one keeps the whole batch
    // out; an empty list is accepted.
    const beats: unknown = await c.req.json().catch(() => undefined);
    if (!Array.isArray(beats) || !beats.every(isBeat)) {
      return refuse(400, 'anErrorOccured');
    }
    const audience = audienceOf(demo, c);
    for (const { video: id, progress } of beats) {
      const video = progress === undefined ? undefined : demo.catalogue.item('VOD', id, audience);
      if (!video || progress === undefined) continue;
      const duration = Number(video.duration);
      const plan = demo.catalogue.stream('VOD', id);
      // With 120 seconds of content, progress of 117 counts as over and stores the full duration
      // of the video, while 116.9 is stored as 116. Without a plan, progress is just rounded down.
      const isOver = plan && progress >= contentSeconds(plan) - CREDITS;
      const seconds = isOver ? duration : Math.floor(progress);
      // A later beat for the same video replaces the earlier one, even within one batch.
      demo.viewer(c).progress.set(id, { seconds, watchedAt: audience.now });
    }
    return c.json({ heartbeatInterval: HEARTBEAT_SECONDS });
  });

  return app;
};
