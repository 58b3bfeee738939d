import { useMemo } from 'react';

/** Hours and minutes as the viewer's language and the app's own time format want them. */
export function useClockFormat(locale?: string, timeFormat?: string) {
  return useMemo(() => {
    const format = new Intl.DateTimeFormat(locale?.replace('_', '-'), {
      hour: timeFormat && /hh/i.test(timeFormat) ? '2-digit' : 'numeric',
      minute: '2-digit',
      ...(timeFormat && { hour12: /a/i.test(timeFormat) }),
    });
    return (date: number) => format.format(date);
  }, [locale, timeFormat]);
}
