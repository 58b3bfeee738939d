import { existsSync, readFileSync } from 'node:fs';
import { type Context, Hono } from 'hono';
import { refuse } from '../answers.ts';
import type { Demo } from '../context.ts';
import lines from '../media/subtitles.json' with { type: 'json' };
import { createSigner } from '../signer.ts';
import {
  dashLive,
  dashRecording,
  hlsLive,
  hlsMaster,
  hlsRecording,
  PART_SECONDS,
  type Stretch,
} from './manifests.ts';

const MEDIA = new URL('../media/', import.meta.url);
const VALID_MS = 6 * 3_600_000;

/** The recordings are stretches of one film. */
const recordings: Record<string, Stretch> = {
  'harbour-lights': { first: 1, count: 30 },
  'short-1': { first: 1, count: 15 },
  'short-2': { first: 8, count: 15 },
  'short-3': { first: 16, count: 15 },
};

type StreamName =
  'harbour-lights' | 'short-1' | 'short-2' | 'short-3' | 'live' | 'broken' | 'expired';

const signer = createSigner();

const isAllowed = (name: string, { until, sig }: Record<string, string | undefined>) =>
  signer.isSigned(`${name} ${until}`, sig) && Number(until) > Date.now();

/** The sample recording that stands for a video, and its length in seconds. */
export const recordingOf = (id: number, duration: number) =>
  duration > 60
    ? ({ name: 'harbour-lights', seconds: 120 } as const)
    : ({ name: `short-${(id % 3) + 1}` as `short-${1 | 2 | 3}`, seconds: 60 } as const);

let signed = 0;

/** The addresses of a stream. Each call gives new ones, so that a player knows a fresh start. */
export function signedStream(origin: string, name: StreamName) {
  signed += 1;
  const until = name === 'expired' ? '1' : String(Date.now() + VALID_MS + signed);
  const query = `until=${until}&sig=${signer.sign(`${name} ${until}`)}`;
  const address = (file: string) => `${origin}/media/${name}/${file}?${query}`;
  return { hls: address('main.m3u8'), dash: address('main.mpd') };
}

/** What goes beside a recording: chapters, their pictures and subtitles. */
export const streamExtras = (origin: string, name: StreamName) => {
  const address = (file: string) => `${origin}/media/${name}/${file}`;
  return {
    chapters: address('chapters.vtt'),
    thumbnails: address('thumbnails.vtt'),
    subtitles: ['en', 'fr'].map((language) => ({
      format: 'vtt',
      language,
      url: address(`${language}.vtt`),
    })),
  };
};

// --- Texts beside the picture ---

const CHAPTERS = ['Dusk', 'The Long Way Round', 'Counting Windows', 'Calm', 'Sixteen'];

const clock = (seconds: number) => new Date(seconds * 1000).toISOString().slice(11, 23);

const vtt = (cues: { start: number; end: number; text: string }[]) =>
  [
    'WEBVTT',
    ...cues.map(({ start, end, text }) => `${clock(start)} --> ${clock(end)}\n${text}`),
  ].join('\n\n');

function textFile(file: string, { first, count }: Stretch, origin: string) {
  const from = (first - 1) * PART_SECONDS;
  const length = count * PART_SECONDS;
  const chapterLength = length / CHAPTERS.length;
  const chapters = CHAPTERS.map((title, index) => ({
    start: index * chapterLength,
    end: (index + 1) * chapterLength,
    text: title,
  }));
  if (file === 'chapters.vtt') return vtt(chapters);
  if (file === 'thumbnails.vtt') {
    const picture = (at: number) =>
      `${origin}/media/previews/${Math.floor((from + at) / 10) + 1}.jpg`;
    return vtt(chapters.map((cue) => ({ ...cue, text: picture(cue.start) })));
  }
  const language = file.slice(0, 2) as 'en' | 'fr';
  const shown = lines.filter(({ start, end }) => start >= from && end <= from + length);
  return vtt(
    shown.map((line) => ({ start: line.start - from, end: line.end - from, text: line[language] })),
  );
}

// --- Small pictures ---

const PREVIEW_SECONDS = 10;

/** One file with a picture for every few seconds, as players fetch them. */
function previewsFile({ first, count }: Stretch) {
  const from = ((first - 1) * PART_SECONDS) / PREVIEW_SECONDS;
  const pictures = Array.from({ length: (count * PART_SECONDS) / PREVIEW_SECONDS }, (_, index) =>
    readFileSync(new URL(`previews/${Math.floor(from + index) + 1}.jpg`, MEDIA)),
  );
  const head = Buffer.alloc(64 + 8 * (pictures.length + 1));
  head.set([0x89, 0x42, 0x49, 0x46, 0x0d, 0x0a, 0x1a, 0x0a]);
  head.writeUInt32LE(pictures.length, 12);
  head.writeUInt32LE(PREVIEW_SECONDS * 1000, 16);
  let offset = head.length;
  [...pictures, Buffer.alloc(0)].forEach((picture, index) => {
    head.writeUInt32LE(index < pictures.length ? index : 0xffffffff, 64 + 8 * index);
    head.writeUInt32LE(offset, 68 + 8 * index);
    offset += picture.length;
  });
  return new Uint8Array(Buffer.concat([head, ...pictures]));
}

// --- Answers ---

const answer = (c: Context, body: string, type: string) => {
  c.header('content-type', type);
  return c.body(body);
};

const HLS = 'application/vnd.apple.mpegurl';
const DASH = 'application/dash+xml';

/** Recorded and live streams in both formats, from the same parts. */
export const streamRoutes = (demo: Demo): Hono => {
  const app = new Hono();
  app.use('/media/*', async (c, next) => {
    await next();
    c.header('access-control-allow-origin', '*');
  });

  const sendFile = (c: Context, path: string, type: string) => {
    const file = new URL(path, MEDIA);
    if (!existsSync(file)) return refuse(404, 'noContentAvailable');
    c.header('content-type', type);
    c.header('cache-control', 'public, max-age=3600');
    return c.body(new Uint8Array(readFileSync(file)));
  };

  app.get('/media/previews/:file{[0-9]+\\.jpg}', (c) =>
    sendFile(c, `previews/${c.req.param('file')}`, 'image/jpeg'),
  );
  app.get('/media/:name/:file{(chapters|thumbnails|en|fr)\\.vtt}', (c) => {
    const stretch = recordings[c.req.param('name')];
    if (!stretch) return refuse(404, 'noContentAvailable');
    return answer(c, textFile(c.req.param('file'), stretch, demo.origin(c)), 'text/vtt');
  });

  app.get('/media/:name/previews.bif', (c) => {
    const stretch = recordings[c.req.param('name')];
    if (!stretch) return refuse(404, 'noContentAvailable');
    c.header('content-type', 'application/octet-stream');
    return c.body(previewsFile(stretch));
  });

  app.get('/media/:name/:file', (c) => {
    const { name, file } = c.req.param();
    if (!isAllowed(name, c.req.query())) return refuse(403, 'noAccess');
    const query = new URL(c.req.url).search.slice(1);
    const stretch = recordings[name];
    if (!stretch && name !== 'live') return refuse(404, 'noContentAvailable');

    if (file === 'main.m3u8') return answer(c, hlsMaster(query), HLS);
    if (file === 'main.mpd') {
      return answer(c, stretch ? dashRecording(stretch, query) : dashLive(Date.now(), query), DASH);
    }
    const track = /^([0-3])\.m3u8$/.exec(file)?.[1];
    if (track) {
      const list = stretch
        ? hlsRecording(track, stretch, query)
        : hlsLive(track, Date.now(), query);
      return answer(c, list, HLS);
    }
    return /^(init-[0-3]\.mp4|part-[0-3]-\d+\.m4s)$/.test(file)
      ? sendFile(c, `film/${file}`, 'video/mp4')
      : refuse(404, 'noContentAvailable');
  });
  return app;
};
