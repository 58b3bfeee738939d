import { FILM_PARTS, PART_SECONDS } from '../catalogue/streams.ts';

// Timed metadata, in the three forms in which streams carry it.

/** A signal for an advertising break, as broadcasters send it. */
const SIGNAL = Buffer.from(
  '/DAvAAAAAAAA///wFAVIAACPf+/+c2nALv4AUsz1AAAAAAAKAAhDVUVJAAABNWLbowo=',
  'base64',
);

export const ID3_SCHEME = 'https://aomedia.org/emsg/ID3';
const SIGNAL_SCHEME = 'urn:scte:scte35:2014:xml+bin';

/** Seconds into the film, and for how long. */
const chapters = [
  { id: 'dusk', title: 'Dusk', start: 0, duration: 30 },
  { id: 'windows', title: 'Counting Windows', start: 30, duration: 30 },
  { id: 'calm', title: 'Calm', start: 60, duration: 60 },
];
const signal = { id: 'break', start: 40, duration: 20 };

/** The date ranges of one time round the film, which began at `start` (milliseconds). */
export function dateRanges(start: number) {
  const range = (id: string, at: number, ...attributes: string[]) => {
    const date = new Date(start + at * 1000).toISOString();
    const unique = `${id}-${Math.floor(start / 1000)}`;
    return `#EXT-X-DATERANGE:ID="${unique}",START-DATE="${date}",${attributes.join(',')}`;
  };
  return [
    ...chapters.map(({ id, title, start: at, duration }) =>
      range(id, at, `DURATION=${duration}.0`, `X-TITLE="${title}"`),
    ),
    range(
      signal.id,
      signal.start,
      `PLANNED-DURATION=${signal.duration}.0`,
      `SCTE35-OUT=0x${SIGNAL.toString('hex').toUpperCase()}`,
    ),
  ];
}

/** The same signal beside the pictures of one period. */
export const eventStream = `<EventStream schemeIdUri="${SIGNAL_SCHEME}" timescale="1"><Event id="1" presentationTime="${signal.start}" duration="${signal.duration}"><Signal xmlns="http://www.scte.org/schemas/35/2016"><Binary>${SIGNAL.toString('base64')}</Binary></Signal></Event></EventStream>`;

/** Says that parts carry ID3 frames. */
export const inbandEvents = `<InbandEventStream schemeIdUri="${ID3_SCHEME}" value="1"/>`;

/** Seven bits to a byte, as ID3 writes lengths. */
const syncSafe = (size: number) =>
  Buffer.from([21, 14, 7, 0].map((shift) => (size >> shift) & 0x7f));

const id3 = (text: string) => {
  const content = Buffer.from(`\x03place\0${text}\0`, 'utf8');
  const frame = Buffer.concat([
    Buffer.from('TXXX'),
    syncSafe(content.length),
    Buffer.alloc(2),
    content,
  ]);
  return Buffer.concat([Buffer.from('ID3\x04\0\0', 'latin1'), syncSafe(frame.length), frame]);
};

const EVERY = 5;

/** The message box in front of a part of the film; most have none. */
export function messageBox(part: number) {
  if (part % EVERY !== 1) return Buffer.alloc(0);
  const seconds = (part - 1) * PART_SECONDS;
  const numbers = Buffer.alloc(20);
  numbers.writeUInt32BE(1000, 0);
  numbers.writeBigUInt64BE(BigInt(seconds * 1000), 4);
  numbers.writeUInt32BE(PART_SECONDS * 1000, 12);
  numbers.writeUInt32BE(part, 16);
  const content = Buffer.concat([
    Buffer.from('emsg\x01\0\0\0', 'latin1'),
    numbers,
    Buffer.from(`${ID3_SCHEME}\x001\0`),
    id3(`${seconds} of ${FILM_PARTS * PART_SECONDS} seconds`),
  ]);
  const size = Buffer.alloc(4);
  size.writeUInt32BE(content.length + 4);
  return Buffer.concat([size, content]);
}
