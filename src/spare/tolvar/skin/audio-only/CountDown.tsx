/*
 * Shows the time left until a date and renews it each second. The parts are kept in state; an
 * interval works them out afresh from the clock, so late ticks add up to no error.
 */
import { useEffect, useState } from 'react';
import { formatDateCountdown } from '../pieces/time';
import './audio-only.css';

export const COUNTDOWN_DEFAULT_LABELS = {
  days: 'Days',
  hours: 'Hours',
  minutes: 'Mins',
  seconds: 'Secs',
};

type Labels = typeof COUNTDOWN_DEFAULT_LABELS;
type Props = {
  /** Milliseconds. */
  dateTime: number;
  labels?: Partial<Labels>;
};

/**
 * The order here is the order on the screen, and each name is a key of both the parts and the
 * labels.
 */
const UNITS = ['days', 'hours', 'minutes', 'seconds'] as const;

/** What is left until the start; it stands still from then on. */
export function CountDown({ dateTime, labels = COUNTDOWN_DEFAULT_LABELS }: Props) {
  // Handed to useState as a function, so the first drawing already has numbers and later ones do
  // not work them out again.
  const getParts = () => formatDateCountdown(new Date(dateTime), new Date());
  const [parts, setParts] = useState(getParts);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the parts follow from the date.
  useEffect(() => {
    // At or past the start the timer ends itself without touching the parts, so the last ones
    // stay.
    const timer = setInterval(() => {
      if (Date.now() < dateTime) setParts(getParts());
      else clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [dateTime]);

  return (
    <div className="kq-countdown" role="timer">
      {UNITS.filter((unit) => unit !== 'days' || parts.days).map((unit) => (
        <div key={unit} className="kq-countdown__item">
          <div className="kq-countdown__value">{parts[unit]}</div>
          <div className="kq-countdown__label">{labels[unit]}</div>
        </div>
      ))}
    </div>
  );
}
