import type { Audience } from './types.ts';

export const DAY = 86_400_000;

/** Milliseconds from the viewer's clock to UTC; this machine's where nobody has said. */
export const offsetOf = ({ zoneOffset }: Pick<Audience, 'zoneOffset'>, time: number) =>
  zoneOffset ?? new Date(time).getTimezoneOffset() * 60_000;

/** The day on which something happens, as the viewer's clock sees it: "2024-06-05". */
export const dayOf = (time: number, audience: Pick<Audience, 'zoneOffset'>) =>
  new Date(time - offsetOf(audience, time)).toISOString().slice(0, 10);
