/*
 * Completes a channel's programme list with placeholders so that the guide has no holes, and cuts
 * it to a visible range. Times are numbers in milliseconds, and the list must already be in start
 * order, because each gap is measured only against the next entry. An empty list stays empty.
 */
import type { EPGProgrammeItem } from '../guide/types';

export const time1day = 86_400_000;
const SMALLEST_GAP = 60_000;
const FILTER_MARGIN = 3_600_000;

/** What fills a gap in the guide. */
export const PLACEHOLDER_EPG_PROGRAMME = {
  description: '',
  duration: 0,
  episode: '',
  genre: '',
  placeholder: true,
  programme: '',
  thumbnailUrl: '',
};

/**
 * The start is included so that two showings under one id stay apart.
 */
export function getProgrammeId(programme: Pick<EPGProgrammeItem, 'id' | 'startDate'>): string {
  return `${programme.id}.${programme.startDate}`;
}

const placeholder = (id: string, startDate: number, endDate: number) =>
  ({ ...PLACEHOLDER_EPG_PROGRAMME, id: Number(id), startDate, endDate }) as EPGProgrammeItem;

/** The programmes, in start order, with placeholders wherever nothing is on for over a minute. */
export function fillGaps(
  programmes: EPGProgrammeItem[],
  windowStart?: number,
  windowEnd?: number,
  onlyNearWindow = false,
): EPGProgrammeItem[] {
  // A bound of 0 counts as missing too.
  if (!windowStart || !windowEnd) return programmes;
  const shown = onlyNearWindow
    ? programmes.filter(
        ({ startDate, endDate }) =>
          startDate <= windowEnd + FILTER_MARGIN && endDate >= windowStart - FILTER_MARGIN,
      )
    : programmes;
  const filled: EPGProgrammeItem[] = [];
  shown.forEach((programme, index) => {
    const { startDate, endDate } = programme;
    if (index === 0 && startDate - windowStart > SMALLEST_GAP) {
      // Joins time and index as digits: an end of 39600000 at index 0 gives the id 396000000.
      filled.push(placeholder(`${endDate}${index}`, windowStart, startDate));
    }
    filled.push(programme);
    // The last programme is measured against the window's end. Overlaps give a negative gap, so
    // nothing is added.
    const nextStart = shown[index + 1]?.startDate ?? windowEnd;
    if (nextStart - endDate > SMALLEST_GAP) {
      filled.push(placeholder(`${startDate}${index}`, endDate, nextStart));
    }
  });
  return filled;
}

/** The programmes and placeholders that a range of the guide shows some part of. */
export function getProgrammesWithinTimeRange(
  programmes: EPGProgrammeItem[],
  [from, to]: readonly [number, number],
  windowStart?: number,
  windowEnd?: number,
): EPGProgrammeItem[] {
  // Gaps are filled first, so that a placeholder can be part of the result.
  return fillGaps(programmes, windowStart, windowEnd).filter(
    ({ startDate, endDate }) => startDate < to && endDate > from,
  );
}
