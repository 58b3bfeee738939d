import { fillGaps, getProgrammesWithinTimeRange } from '../../data/content/epgProgrammeUtils';
import type { EPGProgrammeItem } from '../../data/guide/types';
import type { EPGTimeRange } from '../epgTimeUtils';

/** What is on around a range, with each stretch in which nothing is on as one placeholder. */
export function prepareProgrammes(
  programmes: EPGProgrammeItem[],
  { fromTs, toTs }: EPGTimeRange,
): EPGProgrammeItem[] {
  const prepared: EPGProgrammeItem[] = [];
  for (const programme of fillGaps(programmes, fromTs, toTs, true)) {
    const last = prepared.at(-1);
    if (last?.placeholder && programme.placeholder) {
      prepared[prepared.length - 1] = { ...last, endDate: programme.endDate };
    } else prepared.push(programme);
  }
  return prepared;
}

/** Less than this of a programme would be a sliver that nobody can read or choose. */
export const SHORTEST_IN_SIGHT = 30_000;

/** The programmes whose cells stand in the hours in sight. */
export const getProgrammesInSight = (programmes: EPGProgrammeItem[], from: number, to: number) =>
  getProgrammesWithinTimeRange(programmes, [from, to]).filter(
    ({ startDate, endDate }) =>
      Math.min(to, endDate) - Math.max(from, startDate) >= SHORTEST_IN_SIGHT,
  );
