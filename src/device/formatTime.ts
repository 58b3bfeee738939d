const HOUR = 3600;

/** "0:45", "10:00", "1:02:03"; behind live "-0:30". Without a wish, hours show when there are any. */
export function formatTime(seconds: number, showHours = Math.abs(seconds) >= HOUR): string {
  if (!Number.isFinite(seconds)) return '0:00';
  // Streams end a hair before their last second.
  const whole = Math.floor(Math.abs(seconds) + 0.001);
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  const minutes = Math.floor(whole / 60);
  const text = showHours
    ? `${Math.floor(minutes / 60)}:${twoDigits(minutes % 60)}:${twoDigits(whole % 60)}`
    : `${minutes}:${twoDigits(whole % 60)}`;
  return seconds < 0 && whole > 0 ? `-${text}` : text;
}
