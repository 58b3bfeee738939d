import type { ItemType } from './types.ts';

/** The sample film is cut into parts of this many seconds, each whole and playable by itself. */
export const PART_SECONDS = 4;

/** The parts of the film; a stream that is longer plays it round and round. */
export const FILM_PARTS = 30;

/** As many of them also exist in codecs that every browser may have. */
const FREE_PARTS = 6;

export type Advert = {
  id: string;
  /** Seconds. */
  duration: number;
  /** Seconds after which it may be skipped. */
  skipAfter?: number;
  clickThroughUrl?: string;
  /** Leads to the reason why the viewer sees it. */
  icon?: { program: string; altText: string; image: string; reason: string };
};

/** How an item is streamed. */
export type StreamPlan = {
  /** The first of the film's parts, and how many are played: also of a programme with its breaks. */
  first: number;
  parts: number;
  formats: ('hls' | 'dash')[];
  /** VP9 and FLAC are free to use; the usual ones are what televisions have. */
  codecs: 'usual' | 'free';
  /** The addresses to be tried in turn, some of which lead nowhere. */
  sources: ('whole' | 'broken' | 'expired')[];
  /** Live: the seconds that can be rewound. */
  window: number;
  /** Carries timed metadata: date ranges, event streams and ID3 frames. */
  hasMarks: boolean;
  /**
   * Styled subtitles bring style sheets of their own, and not all of them mean well; those within
   * stand in the DASH manifest, English as WebVTT and French as TTML.
   */
  captions: 'plain' | 'styled' | 'within';
  hasWatermark: boolean;
  /** Advertising within the stream; `start` counts the seconds of the stream. */
  breaks: { start: number; adverts: Advert[] }[];
  skipMarkers: { startTimeMs: number; stopTimeMs: number; skipMarkerType: string }[];
};

const usual: StreamPlan = {
  first: 1,
  parts: FILM_PARTS,
  formats: ['hls', 'dash'],
  codecs: 'usual',
  sources: ['whole'],
  window: 240,
  hasMarks: false,
  captions: 'plain',
  hasWatermark: false,
  breaks: [],
  skipMarkers: [{ startTimeMs: 5000, stopTimeMs: 15_000, skipMarkerType: 'SKIP_INTRO' }],
};

/** Short videos show one of three stretches of half the film. */
const usualFor = (id: number, duration: number): StreamPlan =>
  duration > 60
    ? usual
    : { ...usual, first: [1, 8, 16][id % 3] ?? 1, parts: FILM_PARTS / 2, skipMarkers: [] };

const breaks: StreamPlan['breaks'] = [
  {
    start: 20,
    adverts: [
      {
        id: 'kettle',
        duration: 10,
        skipAfter: 5,
        clickThroughUrl: 'https://parvel.test/kettle',
        icon: {
          program: 'GoogleWhyThisAd',
          altText: 'Why this ad?',
          image: '/images/original/logo/kettle.png',
          reason: 'You see this ad because it goes with what you are watching.',
        },
      },
      { id: 'ferry', duration: 10, skipAfter: 5 },
    ],
  },
  { start: 80, adverts: [{ id: 'umbrella', duration: 10 }] },
];

const special: Record<string, Partial<StreamPlan>> = {
  'VOD.1009': { sources: [] },
  'VOD.1010': { sources: ['broken', 'whole'] },
  'VOD.1011': { sources: ['broken', 'expired'] },
  'VOD.1077': { parts: 900 },
  'VOD.1091': { formats: ['dash'] },
  'VOD.1092': { breaks, hasWatermark: true, skipMarkers: [] },
  'VOD.1093': { captions: 'styled' },
  'VOD.1094': { hasMarks: true },
  'VOD.1095': { formats: ['dash'], captions: 'within' },
  'VOD.1096': { codecs: 'free', first: 1, parts: FREE_PARTS },
  'LIVE.2070': { formats: ['dash'], hasMarks: true },
  'LIVE.2071': { window: 60 },
  'LIVE.2072': { formats: ['hls'], hasMarks: true },
};

export const planStream = (
  type: ItemType,
  id: number,
  duration: number,
  changes: Partial<StreamPlan> = {},
): StreamPlan => ({
  ...(type === 'VOD' ? usualFor(id, duration) : usual),
  ...special[`${type}.${id}`],
  ...changes,
});

/** How long a recording is for its viewer, without the advertising. */
export const contentSeconds = ({ parts, breaks: all }: StreamPlan) =>
  parts * PART_SECONDS -
  all.flatMap(({ adverts }) => adverts).reduce((seconds, { duration }) => seconds + duration, 0);
