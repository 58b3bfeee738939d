import { useEffect, useState } from 'react';
import { ONE_MINUTE } from './epgcards/utils';

type Dated = { startDate: number | string; endDate: number | string; duration?: number };

/** How much of a programme is over, from 0 to 1. */
export function getProgress({ startDate, endDate, duration }: Dated, now = Date.now()): number {
  const start = new Date(startDate).getTime();
  const length = duration || new Date(endDate).getTime() - start;
  return Math.max(Math.min((now - start) / length, 1), 0);
}

/** Keeps up with the clock once a minute. */
export function useEPGProgress({ startDate, endDate, duration }: Dated): number {
  const [, setMinute] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setMinute((minute) => minute + 1), ONE_MINUTE);
    return () => clearInterval(timer);
  }, []);
  return getProgress({ startDate, endDate, duration });
}
