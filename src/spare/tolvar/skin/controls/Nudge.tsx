/*
 * Draws a button that skips by a fixed number of seconds, whose sign decides the icon, the spoken
 * name and the direction.
 */
import { type ReactNode, useCallback } from 'react';
import { NudgeBackwardIcon, NudgeForwardIcon } from '../icons/WebSkinIcons';

export type NudgeProps = {
  /** Seconds, backwards below 0. */
  time?: number;
  nudge?(seconds: number): void;
  iconNudgeForward?: ReactNode;
  iconNudgeBackward?: ReactNode;
};

/** It has no class that a style sheet could know it by. */
const STYLE = {
  padding: '0.3em',
  font: 'inherit',
  border: 0,
  lineHeight: 0,
  background: 'none',
  color: 'inherit',
  cursor: 'pointer',
};

export function Nudge(props: NudgeProps) {
  const { time, nudge } = props;
  const { iconNudgeForward = <NudgeForwardIcon /> } = props;
  const { iconNudgeBackward = <NudgeBackwardIcon /> } = props;
  // Stands before the early return to keep the order of hooks.
  const press = useCallback(() => time && nudge?.(time), [time, nudge]);
  // A time of 0 leads nowhere, so it draws nothing, just as a missing one.
  if (!time) return null;
  // A time of -10 reads '10 seconds back'.
  const name = `${Math.abs(time)} seconds ${time > 0 ? 'forward' : 'back'}`;
  return (
    <button type="button" style={STYLE} aria-label={name} onClick={press}>
      {time > 0 ? iconNudgeForward : iconNudgeBackward}
    </button>
  );
}
