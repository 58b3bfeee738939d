import { useEffect, useState } from 'react';
import { isCurrentTimeBetween } from '../../i18n/dates';

/** Whether a programme is on air; draws anew when it starts and when it ends. */
export function useIsLiveNow(startDate: number, endDate: number): boolean {
  const [isLiveNow, setIsLiveNow] = useState(() => isCurrentTimeBetween(startDate, endDate));
  useEffect(() => {
    const update = () => setIsLiveNow(isCurrentTimeBetween(startDate, endDate));
    update();
    const timers = [startDate, endDate]
      .map((moment) => moment - Date.now())
      .filter((wait) => wait > 0)
      .map((wait) => setTimeout(update, wait));
    return () => timers.forEach(clearTimeout);
  }, [startDate, endDate]);
  return isLiveNow;
}
