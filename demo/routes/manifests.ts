/*
 * Writes the playlists and manifests of a film cut into FILM_PARTS numbered parts, as HLS and as
 * DASH, each for a recording and for a live stream. A recording starts at plan.first and wraps
 * round to part 1 as often as its length needs. A live stream keeps no state: the part on air
 * follows from the time since 1970 alone, so any two requests agree. HLS marks the seam between
 * two rounds with a discontinuity, DASH with a new period. The query is carried over to the
 * playlists, init files and media parts.
 */
import { FILM_PARTS, PART_SECONDS, type StreamPlan } from '../catalogue/streams.ts';
import { dateRanges, eventStream, inbandEvents } from './marks.ts';

const FILM_SECONDS = FILM_PARTS * PART_SECONDS;

/**
 * The ids name the files, as in 0.m3u8 or init-0.mp4, and the representations in DASH, so they
 * must differ across pictures, sounds and subtitles.
 */
const usualPictures = [
  { id: 0, codecs: 'avc1.64001f', bandwidth: 160_000, width: 1280, height: 720 },
  { id: 1, codecs: 'avc1.64001e', bandwidth: 90_000, width: 640, height: 360 },
  { id: 4, codecs: 'avc1.64000c', bandwidth: 40_000, width: 320, height: 180 },
];
/**
 * The first entry is the default sound in the HLS master.
 */
const usualSounds = [
  { id: 2, language: 'en', name: 'English' },
  { id: 3, language: 'fr', name: 'Français' },
];

const TRACKS = {
  usual: { pictures: usualPictures, sounds: usualSounds, sound: 'mp4a.40.2', rate: 44_100 },
  free: {
    pictures: [{ id: 7, codecs: 'vp09.00.11.08', bandwidth: 40_000, width: 320, height: 180 }],
    sounds: [{ id: 8, language: 'en', name: 'English' }],
    sound: 'flac',
    rate: 8000,
  },
};

/** When a recording with marks was made: their dates need one. */
const RECORDED_AT = Date.UTC(2026, 0, 1, 20);

/**
 * The kind of codecs in the plan picks the tracks. Every picture refers to the one group of
 * sounds, and its CODECS names the sound's codec as well, since a variant has to declare both.
 */
export function hlsMaster({ codecs: kind }: StreamPlan, query: string) {
  const { pictures, sounds, sound } = TRACKS[kind];
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    '#EXT-X-INDEPENDENT-SEGMENTS',
    ...sounds.map(
      ({ id, language, name }, index) =>
        `#EXT-X-MEDIA:TYPE=AUDIO,GROUP-ID="sound",NAME="${name}",LANGUAGE="${language}",AUTOSELECT=YES,DEFAULT=${index ? 'NO' : 'YES'},URI="${id}.m3u8?${query}"`,
    ),
    ...pictures.flatMap(({ id, codecs, bandwidth, width, height }) => [
      `#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth},RESOLUTION=${width}x${height},FRAME-RATE=24,CODECS="${codecs},${sound}",AUDIO="sound"`,
      `${id}.m3u8?${query}`,
    ]),
    '',
  ].join('\n');
}

const HLS_HEAD = ['#EXTM3U', '#EXT-X-VERSION:7', `#EXT-X-TARGETDURATION:${PART_SECONDS}`];

const hlsPart = (track: string, part: number, query: string) => [
  `#EXTINF:${PART_SECONDS}.0,`,
  `part-${track}-${part}.m4s?${query}`,
];

export function hlsRecording(track: string, plan: StreamPlan, query: string) {
  const lines = [...HLS_HEAD, '#EXT-X-PLAYLIST-TYPE:VOD'];
  // Date ranges are placed by date, so they need the PROGRAM-DATE-TIME written below; both come
  // from RECORDED_AT and must stay together.
  if (plan.hasMarks) lines.push(...dateRanges(RECORDED_AT));
  lines.push(`#EXT-X-MAP:URI="init-${track}.mp4?${query}"`);
  if (plan.hasMarks) {
    lines.push(`#EXT-X-PROGRAM-DATE-TIME:${new Date(RECORDED_AT).toISOString()}`);
  }
  for (let index = 0; index < plan.parts; index += 1) {
    // Part numbers begin at 1, so the sum is done from 0 and shifted back. If a film had 10 parts
    // and first were 8, index 2 would give (7 + 2) % 10 + 1 = 10 and index 3 would give 1.
    const part = ((plan.first - 1 + index) % FILM_PARTS) + 1;
    // Back at part 1, the timestamps of the media jump back, which players must be told. A
    // recording that begins with part 1 has no seam there.
    if (part === 1 && index > 0) lines.push('#EXT-X-DISCONTINUITY');
    lines.push(...hlsPart(track, part, query));
  }
  return `${lines.join('\n')}\n#EXT-X-ENDLIST\n`;
}

/** The film runs round and round; the playlist shows what has just been on air. */
export function hlsLive(track: string, now: number, plan: StreamPlan, query: string) {
  // Counts the parts that are over, so end itself is still running and is left out of the list.
  // With parts of 4 seconds, 42 seconds after 1970 would give 10: parts 0 to 9 are listed.
  const end = Math.floor(now / 1000 / PART_SECONDS);
  const start = end - Math.floor(plan.window / PART_SECONDS);
  // Must equal the number of seams that have left the playlist. With 10 parts to a film, a start
  // of 19 gives 1 and the tag before 20 is still written; a start of 20 gives 2 and that tag is
  // gone. Changing this or the condition on the tag alone would put players out of step.
  const round = Math.floor(start / FILM_PARTS);
  const lines = [
    ...HLS_HEAD,
    `#EXT-X-MEDIA-SEQUENCE:${start}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${round}`,
  ];
  if (plan.hasMarks) {
    // Starts with the round that the window begins in, whose marks may lie before the first listed
    // part, and stops before a round of which nothing is listed yet.
    for (let one = round; one * FILM_PARTS < end; one += 1) {
      lines.push(...dateRanges(one * FILM_SECONDS * 1000));
    }
  }
  lines.push(`#EXT-X-MAP:URI="init-${track}.mp4?${query}"`);
  for (let sequence = start; sequence < end; sequence += 1) {
    const part = (sequence % FILM_PARTS) + 1;
    if (part === 1 && sequence > start) lines.push('#EXT-X-DISCONTINUITY');
    // Players count on from there; hours of parts are long enough as they are.
    if (part === 1 || sequence === start) {
      const onAir = new Date(sequence * PART_SECONDS * 1000).toISOString();
      lines.push(`#EXT-X-PROGRAM-DATE-TIME:${onAir}`);
    }
    lines.push(...hlsPart(track, part, query));
  }
  // No ENDLIST here, unlike in a recording: its absence is what makes players load the playlist
  // again.
  return `${lines.join('\n')}\n`;
}

/** Seconds of subtitles in one of their parts. */
export const TEXT_PART_SECONDS = 20;

/** English as WebVTT, French as TTML. */
const textsWithin = [
  { id: 5, language: 'en', type: 'text/vtt', ending: 'vtt' },
  { id: 6, language: 'fr', type: 'application/ttml+xml', ending: 'ttml' },
]
  .map(
    ({ id, language, type, ending }) =>
      `<AdaptationSet contentType="text" mimeType="${type}" lang="${language}"><Role schemeIdUri="urn:mpeg:dash:role:2011" value="subtitle"/><SegmentTemplate timescale="1" duration="${TEXT_PART_SECONDS}" startNumber="1" media="${language}-$Number$.${ending}"/><Representation id="${id}" bandwidth="256"/></AdaptationSet>`,
  )
  .join('');

type Period = { id: number; start: number; first: number; parts: number };

function dashPeriod(
  { id, start, first, parts }: Period,
  { hasMarks, captions, codecs }: StreamPlan,
  query: string,
) {
  const tracks = TRACKS[codecs];
  // The query lands in XML attributes, where a bare ampersand would make the manifest unreadable.
  const signed = query.replaceAll('&', '&amp;');
  // Media times run on from the beginning of the film, so a period that starts in mid-film must
  // subtract what came before. With first at 3 and parts of 4 seconds, the offset is 2 * 4 = 8,
  // and part 3 plays right at the start of the period.
  const template = `<SegmentTemplate timescale="1" duration="${PART_SECONDS}" startNumber="${first}" presentationTimeOffset="${(first - 1) * PART_SECONDS}" initialization="init-$RepresentationID$.mp4?${signed}" media="part-$RepresentationID$-$Number$.m4s?${signed}"/>`;
  const pictures = tracks.pictures.map(
    (one) =>
      `<Representation id="${one.id}" codecs="${one.codecs}" bandwidth="${one.bandwidth}" width="${one.width}" height="${one.height}"/>`,
  );
  const sounds = tracks.sounds.map(
    (one) =>
      `<AdaptationSet contentType="audio" mimeType="audio/mp4" lang="${one.language}" segmentAlignment="true">${template}<Representation id="${one.id}" codecs="${tracks.sound}" bandwidth="40000" audioSamplingRate="${tracks.rate}"/></AdaptationSet>`,
  );
  return `<Period id="${id}" start="PT${start}S" duration="PT${parts * PART_SECONDS}S">${hasMarks ? eventStream : ''}<AdaptationSet contentType="video" mimeType="video/mp4" segmentAlignment="true" startWithSAP="1">${hasMarks ? inbandEvents : ''}${template}${pictures.join('')}</AdaptationSet>${sounds.join('')}${captions === 'within' ? textsWithin : ''}</Period>`;
}

const dashManifest = (attributes: string, periods: string) =>
  `<?xml version="1.0" encoding="utf-8"?>
<MPD xmlns="urn:mpeg:dash:schema:mpd:2011" profiles="urn:mpeg:dash:profile:isoff-live:2011" minBufferTime="PT8S" ${attributes}>${periods}</MPD>`;

/** One period for each time round. */
export function dashRecording(plan: StreamPlan, query: string) {
  const { first, parts } = plan;
  const periods: Period[] = [];
  // The first period runs from plan.first to the end of the film, later ones from part 1. With 10
  // parts to a film, first at 8 and 15 parts in all, the periods hold 3, 10 and 2 parts and start
  // after 0, 3 and 13 of them.
  for (let done = 0; done < parts; ) {
    const from = periods.length ? 1 : first;
    const count = Math.min(FILM_PARTS + 1 - from, parts - done);
    periods.push({ id: periods.length, start: done * PART_SECONDS, first: from, parts: count });
    done += count;
  }
  return dashManifest(
    `type="static" mediaPresentationDuration="PT${parts * PART_SECONDS}S"`,
    periods.map((period) => dashPeriod(period, plan, query)).join(''),
  );
}

/** One period for each time round, counted from the beginning of 1970. */
export function dashLive(now: number, plan: StreamPlan, query: string) {
  const { window } = plan;
  const current = Math.floor(now / 1000 / FILM_SECONDS);
  const oldest = Math.floor((now / 1000 - window) / FILM_SECONDS);
  // Runs from the round in which the window begins to the one after the current, so that players
  // know the next period before they reach it. A current round of 100 and an oldest of 98 give
  // four: 98 to 101.
  const rounds = Array.from({ length: current + 2 - oldest }, (_, index) => oldest + index);
  // Also sent as UTCTiming, so that players reckon the live edge by the time passed in here and
  // not by their own clock.
  const clock = new Date(now).toISOString();
  // The number of the round serves as the period's id and sets its start, so a period keeps both
  // when the manifest is loaded again.
  const periods = rounds.map((id) =>
    dashPeriod({ id, start: id * FILM_SECONDS, first: 1, parts: FILM_PARTS }, plan, query),
  );
  // Period starts are counted from 1970, so availabilityStartTime must be that moment. Renewal
  // after half a film comes well before the announced next round runs out.
  return dashManifest(
    `type="dynamic" availabilityStartTime="1970-01-01T00:00:00Z" publishTime="${clock}" minimumUpdatePeriod="PT${FILM_SECONDS / 2}S" timeShiftBufferDepth="PT${window}S"`,
    `${periods.join('')}<UTCTiming schemeIdUri="urn:mpeg:dash:utc:direct:2014" value="${clock}"/>`,
  );
}
