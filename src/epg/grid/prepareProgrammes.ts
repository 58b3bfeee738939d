import { fillGaps } from '../../data/content/epgProgrammeUtils';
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
