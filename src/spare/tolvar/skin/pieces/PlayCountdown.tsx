/*
 * Draws a button whose press and whose timer both lead to `end`, which calls back once per
 * countdown. Switching `isCountdownDisabled` clears the timer or starts a fresh one.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { css } from '../../../../tolvar/layers/css';
import { Button, type ButtonProps } from './Button';

const DURATION = 5000;

type Props = ButtonProps & {
  icon?: ReactNode;
  onCountdownEnd?(): void;
  isCountdownDisabled?: boolean;
};

/** What comes by itself after five seconds, at once when pressed. */
export function PlayCountdown(props: Props) {
  const { icon, className, onCountdownEnd, isCountdownDisabled, ...rest } = props;
  const isOver = useRef(false);
  const end = () => {
    // The press and the timer can both arrive; the second is dropped.
    if (isOver.current) return;
    isOver.current = true;
    onCountdownEnd?.();
  };
  const latestEnd = useRef(end);
  // Renewed on each render, so a running timer calls the newest `onCountdownEnd` without starting
  // over.
  latestEnd.current = end;

  useEffect(() => {
    if (isCountdownDisabled) return;
    // A countdown that is switched on again may end again.
    isOver.current = false;
    const timer = setTimeout(() => latestEnd.current(), DURATION);
    return () => clearTimeout(timer);
  }, [isCountdownDisabled]);

  // `onClick` stands after `rest`, so it replaces a caller's own; the label stands before and can
  // be changed.
  return (
    <Button
      aria-label="Play now"
      {...rest}
      className={css('kq-play-countdown', className)}
      onClick={end}
    >
      {icon}
      {!isCountdownDisabled && (
        <svg className="kq-play-countdown__ring" viewBox="0 0 100 100" aria-hidden="true">
          <circle cx="50" cy="50" r="47" pathLength="1" />
        </svg>
      )}
    </Button>
  );
}
