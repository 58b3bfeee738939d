/** The recording is cut into parts of this many seconds, each whole and playable by itself. */
export const PART_SECONDS = 4;
const RECORDED_PARTS = 30;

/** How much of a live stream can be rewound. */
const LIVE_PARTS = 60;

const PICTURES = [
  { id: 0, codecs: 'avc1.64001f', bandwidth: 160_000, width: 1280, height: 720 },
  { id: 1, codecs: 'avc1.64001e', bandwidth: 90_000, width: 640, height: 360 },
];
const SOUNDS = [
  { id: 2, language: 'en', name: 'English' },
  { id: 3, language: 'fr', name: 'Français' },
];

/** A stretch of the recording, by its first part. */
export type Stretch = { first: number; count: number };

export const hlsMaster = (query: string) =>
  [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    '#EXT-X-INDEPENDENT-SEGMENTS',
    ...SOUNDS.map(
      ({ id, language, name }, index) =>
        `#EXT-X-MEDIA:TYPE=AUDIO,GROUP-ID="sound",NAME="${name}",LANGUAGE="${language}",AUTOSELECT=YES,DEFAULT=${index ? 'NO' : 'YES'},URI="${id}.m3u8?${query}"`,
    ),
    ...PICTURES.flatMap(({ id, codecs, bandwidth, width, height }) => [
      `#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth},RESOLUTION=${width}x${height},FRAME-RATE=24,CODECS="${codecs},mp4a.40.2",AUDIO="sound"`,
      `${id}.m3u8?${query}`,
    ]),
    '',
  ].join('\n');

const HLS_HEAD = ['#EXTM3U', '#EXT-X-VERSION:7', `#EXT-X-TARGETDURATION:${PART_SECONDS}`];

const hlsPart = (track: string, part: number, query: string) => [
  `#EXTINF:${PART_SECONDS}.0,`,
  `part-${track}-${part}.m4s?${query}`,
];

export const hlsRecording = (track: string, { first, count }: Stretch, query: string) =>
  [
    ...HLS_HEAD,
    '#EXT-X-PLAYLIST-TYPE:VOD',
    `#EXT-X-MAP:URI="init-${track}.mp4?${query}"`,
    ...Array.from({ length: count }, (_, index) => hlsPart(track, first + index, query)).flat(),
    '#EXT-X-ENDLIST',
    '',
  ].join('\n');

/** The recording runs round and round; the playlist shows what has just been on air. */
export function hlsLive(track: string, now: number, query: string) {
  const end = Math.floor(now / 1000 / PART_SECONDS);
  const start = end - LIVE_PARTS;
  const lines = [
    ...HLS_HEAD,
    `#EXT-X-MEDIA-SEQUENCE:${start}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor(start / RECORDED_PARTS)}`,
    `#EXT-X-MAP:URI="init-${track}.mp4?${query}"`,
  ];
  for (let sequence = start; sequence < end; sequence += 1) {
    const part = (sequence % RECORDED_PARTS) + 1;
    if (part === 1 && sequence > start) lines.push('#EXT-X-DISCONTINUITY');
    const onAir = new Date(sequence * PART_SECONDS * 1000).toISOString();
    lines.push(`#EXT-X-PROGRAM-DATE-TIME:${onAir}`, ...hlsPart(track, part, query));
  }
  return `${lines.join('\n')}\n`;
}

function dashPeriod(id: number, start: number, { first, count }: Stretch, query: string) {
  const signed = query.replaceAll('&', '&amp;');
  const template = `<SegmentTemplate timescale="1" duration="${PART_SECONDS}" startNumber="${first}" presentationTimeOffset="${(first - 1) * PART_SECONDS}" initialization="init-$RepresentationID$.mp4?${signed}" media="part-$RepresentationID$-$Number$.m4s?${signed}"/>`;
  const pictures = PICTURES.map(
    (one) =>
      `<Representation id="${one.id}" codecs="${one.codecs}" bandwidth="${one.bandwidth}" width="${one.width}" height="${one.height}"/>`,
  );
  const sounds = SOUNDS.map(
    (one) =>
      `<AdaptationSet contentType="audio" mimeType="audio/mp4" lang="${one.language}" segmentAlignment="true">${template}<Representation id="${one.id}" codecs="mp4a.40.2" bandwidth="40000" audioSamplingRate="44100"/></AdaptationSet>`,
  );
  return `<Period id="${id}" start="PT${start}S" duration="PT${count * PART_SECONDS}S"><AdaptationSet contentType="video" mimeType="video/mp4" segmentAlignment="true" startWithSAP="1">${template}${pictures.join('')}</AdaptationSet>${sounds.join('')}</Period>`;
}

const dashManifest = (attributes: string, periods: string) =>
  `<?xml version="1.0" encoding="utf-8"?>
<MPD xmlns="urn:mpeg:dash:schema:mpd:2011" profiles="urn:mpeg:dash:profile:isoff-live:2011" minBufferTime="PT8S" ${attributes}>${periods}</MPD>`;

export const dashRecording = (stretch: Stretch, query: string) =>
  dashManifest(
    `type="static" mediaPresentationDuration="PT${stretch.count * PART_SECONDS}S"`,
    dashPeriod(0, 0, stretch, query),
  );

/** One period for each time round, counted from the beginning of 1970. */
export function dashLive(now: number, query: string) {
  const round = RECORDED_PARTS * PART_SECONDS;
  const current = Math.floor(now / 1000 / round);
  const rounds = [current - 2, current - 1, current, current + 1];
  const whole = { first: 1, count: RECORDED_PARTS };
  const clock = new Date(now).toISOString();
  return dashManifest(
    `type="dynamic" availabilityStartTime="1970-01-01T00:00:00Z" publishTime="${clock}" minimumUpdatePeriod="PT${round / 2}S" timeShiftBufferDepth="PT${LIVE_PARTS * PART_SECONDS}S"`,
    `${rounds.map((id) => dashPeriod(id, id * round, whole, query)).join('')}<UTCTiming schemeIdUri="urn:mpeg:dash:utc:direct:2014" value="${clock}"/>`,
  );
}
