/** A number between 0 and 1 from a text: the same picture each time it is asked for. */
export function seeded(text: string) {
  // Hashes the text in the manner of FNV-1a into one 32-bit number. Xor before multiplying makes
  // the order of the letters count, and Math.imul keeps the product within 32 bits.
  let state = 2166136261;
  for (const sign of text) state = Math.imul(state ^ sign.charCodeAt(0), 16777619);
  return () => {
    // The state lives in the closure and moves on with each call. Two generators from one text
    // therefore run through the same numbers, independently of each other.
    state = Math.imul(state ^ (state >>> 15), 2246822507) + 0x6d2b79f5;
    const mixed = Math.imul(state ^ (state >>> 13), 3266489909);
    // The shift by 0 makes the value unsigned, so the result can be 0 but never 1. Callers rely on
    // this when they multiply by a length to get an index.
    return ((mixed ^ (mixed >>> 16)) >>> 0) / 4294967296;
  };
}

type Rgb = [number, number, number];

/**
 * Expects a hash sign and six hex digits; the short form with three would not parse into three
 * numbers.
 */
const toRgb = (colour: string): Rgb =>
  [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16)) as Rgb;

/**
 * Clamps and pads each part, so 5 becomes '05' and a share outside 0 to 1 still ends in a valid
 * colour.
 */
const toHex = (rgb: number[]) =>
  `#${rgb
    .map((value) =>
      Math.round(Math.min(255, Math.max(0, value)))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;

/** The colour between two; 0 is the first. */
export const mix = (a: string, b: string, share: number) => {
  // Mixes red, green and blue separately in a straight line. From black to white with a share of
  // 0.72, each part becomes 184, which gives '#b8b8b8'.
  const [from, to] = [toRgb(a), toRgb(b)];
  return toHex(from.map((value, index) => value + ((to[index] ?? 0) - value) * share));
};

/** The light of one moment: the sky from its top to the horizon, and what stands against it. */
export type Light = {
  sky: string[];
  horizon: string;
  /** The nearest, darkest things. */
  ground: string;
  /** Sun, moon and windows. */
  glow: string;
  isDark: boolean;
};

const LIGHTS: Record<string, [sky: string[], ground: string, glow: string][]> = {
  dawn: [
    [['#27345f', '#8a5a86', '#f0a48c', '#ffd9ae'], '#1d1c38', '#fff0c9'],
    [['#1f4a63', '#6f9aa0', '#f3c9a0', '#ffe6bd'], '#16303c', '#fff4d2'],
    [['#4a3b6b', '#b06a8f', '#ff9f86', '#ffcf9b'], '#2a1c3d', '#ffeab8'],
  ],
  day: [
    [['#1d6fa5', '#5fb0d0', '#bfe3e6', '#f4f1dc'], '#143b4a', '#fffbe6'],
    [['#2a7f8e', '#7cc4b9', '#d9ecd2', '#fbf3cf'], '#17403b', '#fff9dc'],
    [['#3567a8', '#86aedb', '#d5e2ee', '#fdeee0'], '#22314f', '#ffffff'],
    [['#d98a4b', '#efb878', '#f8dcae', '#fff3da'], '#4b2a1e', '#fff8e4'],
  ],
  dusk: [
    [['#12122e', '#4a2558', '#c44d62', '#ff9d5c'], '#0d0b1e', '#ffd38a'],
    [['#0f1f3d', '#36466f', '#a8678a', '#f5a27a'], '#0a1226', '#ffdca6'],
    [['#2a1030', '#7a2448', '#e0603f', '#ffb54a'], '#1a0a1c', '#ffe08a'],
  ],
  night: [
    [['#04060f', '#0b1733', '#1d3a63', '#3c6b8c'], '#03050c', '#ffe9b0'],
    [['#070512', '#1a1238', '#3b2a63', '#6b4a86'], '#05030d', '#ffd9c2'],
    [['#03100f', '#0a2a2b', '#1a4d4b', '#3f7a6c'], '#020908', '#f6f0b8'],
  ],
};

/** Crime is colder, children's days are brighter. */
const TINTS: Record<string, [string, number]> = {
  crime: ['#2b4a55', 0.28],
  thriller: ['#1d3038', 0.3],
  mystery: ['#3a3358', 0.25],
  kids: ['#ffd23f', 0.16],
  family: ['#ffb84a', 0.12],
  history: ['#a8794a', 0.28],
  scifi: ['#3a5cff', 0.18],
  food: ['#e07a3a', 0.16],
};

export function lightOf(time: string, genre: string, random: () => number): Light {
  // A time that is not listed takes its colours from dusk.
  const choice = LIGHTS[time] ?? LIGHTS.dusk ?? [];
  const [sky, ground, glow] = choice[Math.floor(random() * choice.length)] ?? [
    ['#000000'],
    '#000000',
    '#ffffff',
  ];
  // A genre without a tint gets a share of 0, which leaves the colours as they are.
  const [tint, share] = TINTS[genre] ?? ['#000000', 0];
  // The sky takes the full tint and the ground only a third of it, while the glow stays pure. For
  // crime that is 0.28 and about 0.09.
  const tinted = sky.map((colour) => mix(colour, tint, share));
  return {
    sky: tinted,
    horizon: tinted.at(-1) ?? glow,
    ground: mix(ground, tint, share / 3),
    glow,
    isDark: time === 'night' || time === 'dusk',
  };
}
