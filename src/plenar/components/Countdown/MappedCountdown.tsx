/*
 * Counts down to a moment, then sends an action and shows other elements in its place. A timer
 * ticks once a second; each tick compares the target with the clock and either redraws or
 * finishes. What is left is worked out from the clock during each drawing, so late ticks add up to
 * no error.
 */
import { type ReactNode, useEffect, useMemo, useReducer, useState } from 'react';
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps, ElementAction } from '../../adapter';
import { Countdown } from './Countdown';
import { getPaddedTime, getTimeLabel, getTimeParts } from './timeParts';

const TICK_IN_MS = 1000;

const LABELS = ['day', 'days', 'hour', 'hours', 'minute', 'minutes', 'second', 'seconds'] as const;

type Attributes = {
  targetDate?: string | number;
  /** Sent when the moment has come. */
  action?: ElementAction;
  /** Then stand in place of the countdown. */
  elements?: ReactNode[];
};

/** Without a moment that can be read there is nothing to count down to. */
const parseDate = (date?: string | number | null) => new Date(date ?? Number.NaN).getTime();

/** The "countdown" element. */
export function MappedCountdown({
  targetDate,
  action,
  elements,
  onAction,
  style,
}: AdapterProps<Attributes>) {
  const target = useMemo(() => parseDate(targetDate), [targetDate]);
  // Read only on the first drawing, and never set back to false, so a later date does not bring
  // the countdown back. NaN compares as false and counts as not reached.
  const [isReached, setIsReached] = useState(() => target <= Date.now());
  // The count itself is not used; raising it makes React draw again.
  const [, redraw] = useReducer((ticks: number) => ticks + 1, 0);
  const labels = useLabels(LABELS);

  // The first check comes after one tick, also for a moment already past. A new target, action or
  // onAction clears the timer and begins a full second again.
  useEffect(() => {
    if (Number.isNaN(target)) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      if (target > Date.now()) {
        redraw();
        timer = setTimeout(tick, TICK_IN_MS);
        return;
      }
      if (action) onAction?.(action);
      setIsReached(true);
    };
    timer = setTimeout(tick, TICK_IN_MS);
    return () => clearTimeout(timer);
  }, [target, action, onAction]);

  // The returns must stay below the hooks, which React needs in the same order on every drawing.
  if (isReached) return elements;
  if (Number.isNaN(target)) return null;

  const { days, hours, minutes, seconds } = getTimeParts(target);
  const getLabel = (count: number, unit: 'day' | 'hour' | 'minute' | 'second') =>
    getTimeLabel(count, labels[unit].value, labels[`${unit}s`].value);
  const timeParts = [
    { value: getPaddedTime(hours), label: getLabel(hours, 'hour') },
    { value: getPaddedTime(minutes), label: getLabel(minutes, 'minute') },
    { value: getPaddedTime(seconds), label: getLabel(seconds, 'second') },
  ];
  // Days appear only from 1 up and without padding, while hours stay even as "00".
  if (days) timeParts.unshift({ value: String(days), label: getLabel(days, 'day') });
  return <Countdown timeParts={timeParts} fontSizeMultiplier={Number(style?.size) || 1} />;
}
