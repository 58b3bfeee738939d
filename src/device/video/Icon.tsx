/** Drawn on a grid of 24; lines, but for those of the transport. */
const SHAPES = {
  play: 'M8 5.5v13L18.5 12z',
  pause: 'M7.5 6v12M16.5 6v12',
  rewind: 'M11 7v10l-7.5-5zM20 7v10l-7.5-5z',
  forward: 'M13 7v10l7.5-5zM4 7v10l7.5-5z',
  live: 'M12 12h.01M8 8a5.7 5.7 0 0 0 0 8M16 8a5.7 5.7 0 0 1 0 8M5 5a9.9 9.9 0 0 0 0 14M19 5a9.9 9.9 0 0 1 0 14',
  tracks: 'M4 5.5h16v13H4zM7.5 12h5M15.5 12h1M7.5 15.2h1M11.5 15.2h5',
  annotations: 'M4.5 6.5h.01M4.5 12h.01M4.5 17.5h.01M9 6.5h11M9 12h11M9 17.5h11',
  epg: 'M4 6h16v14H4zM4 10.5h16M8 3.5V6M16 3.5V6M8 14h3M14 14h2M8 17h2',
  heart:
    'M12 19.5C5.5 15 4 12 4 9.3A4.2 4.2 0 0 1 8.2 5C9.8 5 11.2 5.9 12 7.3 12.8 5.9 14.2 5 15.8 5A4.2 4.2 0 0 1 20 9.3C20 12 18.5 15 12 19.5z',
  watchlist: 'M4 6.5h12M4 11.5h12M4 16.5h6M17 13.5v7M13.5 17h7',
  stats: 'M5 19v-6M12 19V5M19 19v-9',
  more: 'M4 9h16v10H4zM6.5 6h11M9 3.2h6',
  check: 'M5 12.5l4.5 4.5L19 7.5',
  down: 'M6 9.5l6 6 6-6',
} as const;

/**
 * The names are the keys of the table, so a new shape is a valid name at once, and a name in the
 * two lists below that has no shape fails to compile.
 */
export type IconName = keyof typeof SHAPES;

/**
 * Closed outlines that are painted inside as well, whatever `isFilled` says: passing false doesn't
 * hollow them.
 */
const FILLED: readonly IconName[] = ['play', 'rewind', 'forward'];
/**
 * Two bare strokes with no inside to fill, so width makes the bars: at 4, the line at x 7.5 covers
 * 5.5 to 9.5.
 */
const HEAVY: readonly IconName[] = ['pause'];

export function Icon({ name, isFilled }: { name: IconName; isFilled?: boolean }) {
  return (
    <svg
      viewBox="0 0 24 24"
      aria-hidden="true"
      stroke="currentColor"
      strokeWidth={HEAVY.includes(name) ? 4 : 1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill={isFilled || FILLED.includes(name) ? 'currentColor' : 'none'}
    >
      <path d={SHAPES[name]} />
    </svg>
  );
}
