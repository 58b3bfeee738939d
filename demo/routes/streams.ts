/*
 * Hands out signed addresses for the catalogue's streams and answers the requests that come back
 * on them. Playlists are written anew for each request from the item's plan, while picture and
 * sound come from one film on disk that is repeated to fill any length. The signature binds a
 * stream's name to a time limit, and playlists pass the query on, so one signature serves the
 * master, its tracks and their parts. Texts and small pictures are answered before the signature
 * is looked at.
 */
import { existsSync, readFileSync } from 'node:fs';
import { type Context, Hono } from 'hono';
import { refuse } from '../answers.ts';
import { contentSeconds, FILM_PARTS, PART_SECONDS, type StreamPlan } from '../catalogue/streams.ts';
import type { Audience } from '../catalogue/types.ts';
import type { Demo } from '../context.ts';
import lines from '../media/subtitles.json' with { type: 'json' };
import { createSigner } from '../signer.ts';
import {
  dashLive,
  dashRecording,
  hlsLive,
  hlsMaster,
  hlsRecording,
  TEXT_PART_SECONDS,
} from './manifests.ts';
import { messageBox } from './marks.ts';

/**
 * The closing slash matters: without it, relative paths would resolve beside the folder instead of
 * inside it.
 */
const MEDIA = new URL('../media/', import.meta.url);
const VALID_MS = 6 * 3_600_000;
const FILM_SECONDS = FILM_PARTS * PART_SECONDS;

/** The item whose stream it is, as addresses name it. */
export type StreamName = `${'vod' | 'live'}-${number}`;

const signer = createSigner();

/**
 * Name and limit are signed as one text, so neither can be changed alone. A missing or unreadable
 * limit becomes NaN, which is greater than nothing, and is refused.
 */
const isAllowed = (name: string, now: number, { until, sig }: Record<string, string | undefined>) =>
  signer.isSigned(`${name} ${until}`, sig) && Number(until) > now;

/**
 * Counts calls for as long as the process runs, and makes each limit differ.
 */
let signed = 0;

/** The addresses of a stream. Each call gives new ones, so that a player knows a fresh start. */
export function signedStream(
  { origin, now }: Pick<Audience, 'origin' | 'now'>,
  name: StreamName,
  source: StreamPlan['sources'][number] = 'whole',
) {
  signed += 1;
  // The counter adds a millisecond per call, so two calls at the same moment still differ. An
  // expired source gets a limit far in the past that is signed correctly, so that only the time
  // check turns it down.
  const until = source === 'expired' ? '1' : String(now + VALID_MS + signed);
  const query = `until=${until}&sig=${signer.sign(`${name} ${until}`)}`;
  // No route below knows the name "missing", so a broken source passes the signature and ends in a
  // 404.
  const file = source === 'broken' ? 'missing' : 'main';
  const address = (ending: string) => `${origin}/media/${name}/${file}.${ending}?${query}`;
  return { hls: address('m3u8'), dash: address('mpd') };
}

const LANGUAGES = ['en', 'fr', 'ar'] as const;
type Language = (typeof LANGUAGES)[number];

/** What goes beside a recording: chapters, their pictures and subtitles. */
export const streamExtras = (origin: string, name: StreamName) => {
  // These carry no query, because the route answers them ahead of the signature check.
  const address = (file: string) => `${origin}/media/${name}/${file}`;
  return {
    chapters: address('chapters.vtt'),
    thumbnails: address('thumbnails.vtt'),
    subtitles: LANGUAGES.map((language) => ({
      format: 'vtt',
      language,
      url: address(`${language}.vtt`),
    })),
  };
};

// --- Texts beside the picture ---

const CHAPTERS = ['Dusk', 'The Long Way Round', 'Counting Windows', 'Calm', 'Sixteen'];

/** Style sheets in a subtitle file may colour its lines, and nothing else. */
const STYLES: Record<Language, (origin: string) => string[]> = {
  en: () => ['::cue { color: yellow; }', '::cue(b) { color: white; background: #b3122b; }'],
  // The French sheet mixes one plain colour rule with rules that hide the page or fetch from the
  // origin, which shows whether a client applies more than colours.
  fr: (origin) => [
    'body { display: none; }',
    `@import url("${origin}/media/uninvited.css");`,
    `::cue { background-image: url("${origin}/media/uninvited.png"); }`,
    '::cue(b) { color: cyan; }',
  ],
  ar: () => [],
};

/**
 * Cuts the time of day out of an ISO date: 75.5 becomes 00:01:15.500. It starts again from zero
 * after 24 hours.
 */
const clock = (seconds: number) => new Date(seconds * 1000).toISOString().slice(11, 23);

type Cue = { start: number; end: number; text: string };

/**
 * WebVTT separates blocks by blank lines and wants its styles ahead of the first cue, hence the
 * order.
 */
const vtt = (cues: Cue[], styles: string[] = []) =>
  [
    'WEBVTT',
    ...styles.map((style) => `STYLE\n${style}`),
    ...cues.map(({ start, end, text }) => `${clock(start)} --> ${clock(end)}\n${text}`),
  ].join('\n\n');

/** White on a dark ground, at the bottom of the picture. */
const ttml = (language: Language, cues: Cue[]) =>
  `<?xml version="1.0" encoding="utf-8"?>
<tt xmlns="http://www.w3.org/ns/ttml" xmlns:tts="http://www.w3.org/ns/ttml#styling" xml:lang="${language}">
<head>
<styling><style xml:id="line" tts:color="white" tts:backgroundColor="#000000c0" tts:fontSize="120%" tts:fontFamily="sansSerif"/></styling>
<layout><region xml:id="below" tts:origin="10% 70%" tts:extent="80% 22%" tts:displayAlign="after" tts:textAlign="center"/></layout>
</head>
<body region="below"><div>
${cues.map(({ start, end, text }) => `<p begin="${clock(start)}" end="${clock(end)}"><span style="line">${text.replaceAll('&', '&amp;')}</span></p>`).join('\n')}
</div></body>
</tt>`;

/**
 * Repeats the film's lines for every round that the recording touches, then keeps those inside it
 * and counts them from its start. If a film of 100 seconds had parts of 4, a plan with first 21
 * and 10 parts would run from 80 to 120 and need two rounds. Parts count from 1. A line that
 * crosses either edge is left out whole.
 */
function cuesOf(language: Language, { first, parts, captions }: StreamPlan): Cue[] {
  const from = (first - 1) * PART_SECONDS;
  const to = from + parts * PART_SECONDS;
  const rounds = Array.from({ length: Math.ceil(to / FILM_SECONDS) }, (_, round) => round);
  return rounds
    .flatMap((round) =>
      lines.map((line) => ({
        start: line.start + round * FILM_SECONDS,
        end: line.end + round * FILM_SECONDS,
        text: captions === 'styled' ? line[language].replace(/^\S+/, '<b>$&</b>') : line[language],
      })),
    )
    .filter(({ start, end }) => start >= from && end <= to)
    .map((cue) => ({ ...cue, start: cue.start - from, end: cue.end - from }));
}

/**
 * Divides the content evenly among the titles. The caller chooses the text of each cue, so titles
 * and pictures share exactly the same times, by which a player can match them.
 */
function chapters(plan: StreamPlan, textAt: (title: string, start: number) => string) {
  const length = contentSeconds(plan) / CHAPTERS.length;
  return vtt(
    CHAPTERS.map((title, index) => ({
      start: index * length,
      end: (index + 1) * length,
      text: textAt(title, index * length),
    })),
  );
}

// --- Small pictures ---

/** There is one for every so many seconds of the film. */
const PREVIEW_SECONDS = 10;
/**
 * The film's length must be a multiple of the interval; otherwise the remainder in `previewAt`
 * could be a fraction and name no file.
 */
const PREVIEWS = FILM_SECONDS / PREVIEW_SECONDS;
const MOST_PREVIEWS = 60;

/**
 * Maps a second of the recording to a picture of the film, which is numbered from 1 and starts
 * over when the film does. For a plan that begins with part 1, second 25 gives picture 3.
 */
const previewAt = ({ first }: StreamPlan, seconds: number) =>
  (Math.floor(((first - 1) * PART_SECONDS + seconds) / PREVIEW_SECONDS) % PREVIEWS) + 1;

/** One file with a picture for every few seconds, as players fetch them. */
function previewsFile(plan: StreamPlan) {
  const seconds = plan.parts * PART_SECONDS;
  // Long recordings get a wider interval instead of more pictures: up to 600 seconds it stays at
  // 10, while two hours give 120.
  const every = Math.max(PREVIEW_SECONDS, seconds / MOST_PREVIEWS);
  const pictures = Array.from({ length: Math.ceil(seconds / every) }, (_, index) =>
    readFileSync(new URL(`previews/${previewAt(plan, index * every)}.jpg`, MEDIA)),
  );
  // A fixed head of 64 bytes, then 8 bytes for each picture and for one closing entry.
  const head = Buffer.alloc(64 + 8 * (pictures.length + 1));
  head.set([0x89, 0x42, 0x49, 0x46, 0x0d, 0x0a, 0x1a, 0x0a]);
  head.writeUInt32LE(pictures.length, 12);
  head.writeUInt32LE(every * 1000, 16);
  // Offsets count from the start of the file, so the first picture lies right behind the head.
  let offset = head.length;
  // The empty buffer adds no bytes but yields the closing entry, whose offset is the end of the
  // file. Without it, a reader could not tell where the last picture ends.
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
const TTML = 'application/ttml+xml';

/** Recorded and live streams in both formats, from the same parts. */
export const streamRoutes = (demo: Demo): Hono => {
  const app = new Hono();
  app.use('/media/*', async (c, next) => {
    // The header is set once the handler is done, so that it lands on the answer that was made.
    await next();
    c.header('access-control-allow-origin', '*');
  });

  // The path is resolved as it stands, so callers must pass only names that a fixed pattern has
  // let through. `before` goes ahead of the file's own bytes.
  const sendFile = (c: Context, path: string, type: string, before?: Uint8Array) => {
    const file = new URL(path, MEDIA);
    if (!existsSync(file)) return refuse(404, 'noContentAvailable');
    c.header('content-type', type);
    c.header('cache-control', 'public, max-age=3600');
    const content = readFileSync(file);
    return c.body(new Uint8Array(before ? Buffer.concat([before, content]) : content));
  };

  app.get('/media/previews/:file{[0-9]+\\.jpg}', (c) =>
    sendFile(c, `previews/${c.req.param('file')}`, 'image/jpeg'),
  );

  // The order of the checks counts: texts and previews return early, and whatever comes after
  // `isAllowed` needs a valid signature.
  app.get('/media/:name{(vod|live)-[0-9]+}/:file', (c) => {
    const { name, file } = c.req.param();
    const [kind, id] = name.split('-');
    const isLive = kind === 'live';
    const planned = demo.catalogue.stream(isLive ? 'LIVE' : 'VOD', Number(id));
    if (!planned) return refuse(404, 'noContentAvailable');
    // What the guide offers to watch again must still be in the stream.
    const hoursKept = Number(demo.settings().epgDvrHoursLive ?? 0);
    // The window is in seconds, and the longer one wins: two hours kept make it at least 7200.
    const plan = { ...planned, window: Math.max(planned.window, hoursKept * 3600) };
    const origin = demo.origin(c);

    if (file === 'previews.bif') {
      c.header('content-type', 'application/octet-stream');
      return c.body(previewsFile(plan));
    }
    if (file === 'chapters.vtt')
      return answer(
        c,
        chapters(plan, (title) => title),
        'text/vtt',
      );
    if (file === 'thumbnails.vtt') {
      const picture = (start: number) => `${origin}/media/previews/${previewAt(plan, start)}.jpg`;
      return answer(
        c,
        chapters(plan, (_, start) => picture(start)),
        'text/vtt',
      );
    }
    const language = LANGUAGES.find((one) => file === `${one}.vtt`);
    if (language) {
      const styles = plan.captions === 'styled' ? STYLES[language](origin) : [];
      return answer(c, vtt(cuesOf(language, plan), styles), 'text/vtt');
    }
    // Text parts count from 1. With parts of 10 seconds, part 2 would cover 10 to 20, and a line
    // from 18 to 22 would be in both parts 2 and 3, so that it stays on screen across the border.
    const [, ofPart, textPart] = /^(en|fr)-(\d+)\.(?:vtt|ttml)$/.exec(file) ?? [];
    if (textPart) {
      const to = Number(textPart) * TEXT_PART_SECONDS;
      const cues = cuesOf(ofPart as Language, plan).filter(
        ({ start, end }) => start < to && end > to - TEXT_PART_SECONDS,
      );
      return ofPart === 'en' ? answer(c, vtt(cues), 'text/vtt') : answer(c, ttml('fr', cues), TTML);
    }

    if (!isAllowed(name, demo.now(), c.req.query())) return refuse(403, 'noAccess');
    // The query is passed on unchanged, for the addresses inside a playlist need the same
    // signature as the playlist itself.
    const query = new URL(c.req.url).search.slice(1);
    if (file === 'main.m3u8') return answer(c, hlsMaster(plan, query), HLS);
    if (file === 'main.mpd') {
      return answer(
        c,
        isLive ? dashLive(demo.now(), plan, query) : dashRecording(plan, query),
        DASH,
      );
    }
    const track = /^([0-478])\.m3u8$/.exec(file)?.[1];
    if (track) {
      const list = isLive
        ? hlsLive(track, demo.now(), plan, query)
        : hlsRecording(track, plan, query);
      return answer(c, list, HLS);
    }
    const part = /^part-([0-478])-(\d+)\.m4s$/.exec(file);
    if (!part && !/^init-[0-478]\.mp4$/.test(file)) return refuse(404, 'noContentAvailable');
    // Tracks 2 and 3 get no marks, and neither do the init files, for which `part` is null.
    const isPicture = part && !['2', '3'].includes(part[1] ?? '');
    const marks = plan.hasMarks && isPicture ? messageBox(Number(part[2])) : undefined;
    return sendFile(c, `film/${file}`, 'video/mp4', marks);
  });
  return app;
};
