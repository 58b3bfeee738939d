import { useEffect, useState } from 'react';
import type { Programme } from './liveCardStyles';
import { ONE_MINUTE } from './time';

/** How much of a programme is over, from 0 to 1; keeps up with the clock once a minute. */
export function useEPGProgress({ startDate, endDate, duration }: Programme): number {
  const start = new Date(startDate).getTime();
  const length = duration || new Date(endDate).getTime() - start;
  // Dates that can't be read count as no progress.
  const getProgress = () => Math.max(Math.min((Date.now() - start) / length, 1), 0) || 0;
  const [progress, setProgress] = useState(getProgress);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what it reads follows from these two
  useEffect(() => {
    const update = () => setProgress(getProgress());
    update();
    const timer = setInterval(update, ONE_MINUTE);
    return () => clearInterval(timer);
  }, [start, length]);
  return progress;
}
