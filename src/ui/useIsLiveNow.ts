import { useEffect, useState } from 'react';
import { isCurrentTimeBetween } from '../i18n/dates';

/** Timers take no more than this. */
const LONGEST_WAIT = 2 ** 31 - 1;

/** Whether a programme is on air; draws anew when it starts and when it ends. */
export function useIsLiveNow(startDate: number, endDate: number): boolean {
  const [isLiveNow, setIsLiveNow] = useState(() => isCurrentTimeBetween(startDate, endDate));
  useEffect(() => {
    const update = () => setIsLiveNow(isCurrentTimeBetween(startDate, endDate));
    update();
    const timers = [startDate, endDate]
      .map((moment) => moment - Date.now())
      .filter((wait) => wait > 0 && wait <= LONGEST_WAIT)
      .map((wait) => setTimeout(update, wait));
    return () => timers.forEach(clearTimeout);
  }, [startDate, endDate]);
  return isLiveNow;
}
