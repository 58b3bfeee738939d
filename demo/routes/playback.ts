import { type Context, Hono } from 'hono';
import { refuse } from '../answers.ts';
import type { ItemRef } from '../catalogue/types.ts';
import type { Demo } from '../context.ts';
import { playableItem } from './items.ts';
import { audienceOf, notFound, sizeOf } from './lists.ts';
import { isPlaybackAddress } from './playbackAddress.ts';
import { recordingOf, signedStream, streamExtras } from './streams.ts';

const HEARTBEAT_SECONDS = 5;

/** Seconds before its end at which a video counts as watched. */
const CREDITS = 3;

/** Videos whose streams are not as they should be. */
const troubled: Record<number, ('harbour-lights' | 'broken' | 'expired')[]> = {
  1009: [],
  1010: ['broken', 'harbour-lights'],
  1011: ['broken', 'expired'],
};

type Beat = { video: number; action: number; progress?: number };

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

  const isAllowed = (c: Context) => isPlaybackAddress(c.req.path, c.req.query('sig'));

  app.get('/api/playback/vod/:id{[0-9]+}', (c) => {
    if (!isAllowed(c)) return refuse(403, 'noAccess');
    const id = Number(c.req.param('id'));
    const audience = audienceOf(demo, c);
    const { origin } = audience;
    const video = demo.catalogue.item('VOD', id, audience);
    if (!video) return notFound();
    const recording = recordingOf(id, Number(video.duration)).name;
    const streams = (troubled[id] ?? [recording]).map((name) => signedStream(origin, name));
    const { chapters, thumbnails, subtitles } = streamExtras(origin, recording);
    return c.json({
      hls: streams.map(({ hls }) => ({ url: hls, subtitles })),
      dash: streams.map(({ dash }) => ({ url: dash, subtitles })),
      annotations: { titles: chapters, thumbnails },
      skipMarkers:
        recording === 'harbour-lights'
          ? [{ startTimeMs: 5000, stopTimeMs: 15_000, skipMarkerType: 'SKIP_INTRO' }]
          : [],
    });
  });

  app.get('/api/playback/live/:id{[0-9]+}', (c) => {
    if (!isAllowed(c)) return refuse(403, 'noAccess');
    const { hls, dash } = signedStream(demo.origin(c), 'live');
    return c.json({
      hls: { url: hls },
      dash: { url: dash },
      eventId: Number(c.req.param('id')),
      duration: 0,
      statusCode: 200,
      description: '',
    });
  });

  /** For items that came without the address of their streams. */
  const address = (c: Context, type: 'VOD' | 'LIVE', id: number) => {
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
    const beats: unknown = await c.req.json().catch(() => undefined);
    if (!Array.isArray(beats) || !beats.every(isBeat)) {
      return refuse(400, 'anErrorOccured');
    }
    const audience = audienceOf(demo, c);
    for (const { video: id, progress } of beats) {
      const video = progress === undefined ? undefined : demo.catalogue.item('VOD', id, audience);
      if (!video || progress === undefined) continue;
      const duration = Number(video.duration);
      const isOver = progress >= recordingOf(id, duration).seconds - CREDITS;
      const seconds = isOver ? duration : Math.floor(progress);
      demo.viewer(c).progress.set(id, { seconds, watchedAt: audience.now });
    }
    return c.json({ heartbeatInterval: HEARTBEAT_SECONDS });
  });

  return app;
};
