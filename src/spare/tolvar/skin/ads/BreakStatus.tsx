/*
 * Fills a text pattern with the place of the current ad in its break and with its times, and
 * offers a container that makes room for an active overlay.
 */
import type { ReactNode } from 'react';
import { formatTime } from '../../../../device/formatTime';
import type { BreakStatus as Status } from '../../../../tolvar/container/playerTime';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './ads.css';

export const BreakStatusVariables = {
  COUNT: '%COUNT%',
  DURATION: '%DURATION%',
  INDEX: '%INDEX%',
  REMAINING: '%REMAINING%',
  TIME: '%TIME%',
} as const;

const { INDEX, COUNT, REMAINING } = BreakStatusVariables;
export const DEFAULT_LABEL_PATTERN = `Ad ${INDEX} of ${COUNT} · ${REMAINING}`;

/**
 * The skip time is left out, since the text has no use for it.
 */
type Props = Omit<Status, 'whenSkippable'> & { labelPattern?: string };

/** Which ad of the break plays, and how long it takes. */
export function BreakStatus({ labelPattern = DEFAULT_LABEL_PATTERN, ...status }: Props) {
  const { currentBreakClipDuration: duration, currentBreakClipTime: time } = status;
  // Each replace changes only the first match, so a variable used twice stays in the text the
  // second time. The index counts from 0: 1 is shown as "Ad 2". Time past the end, such as 31 of
  // 30 seconds, leaves 0:00 and not a negative rest.
  const text = labelPattern
    .replace(COUNT, String(status.breakClipCount))
    .replace(INDEX, String(status.breakClipIndex + 1))
    .replace(BreakStatusVariables.DURATION, formatTime(duration))
    .replace(BreakStatusVariables.TIME, formatTime(time))
    .replace(REMAINING, formatTime(Math.max(0, duration - time)));
  return (
    <div className="kq-break-status">
      <span>{text}</span>
    </div>
  );
}

type ContainerProps = { children?: ReactNode; isOverlayActive?: boolean };

export const BreakStatusContainer = ({ children, isOverlayActive }: ContainerProps) => (
  <div
    className={css('kq-break-status-container', {
      'kq-break-status-container__overlay-active': isOverlayActive,
    })}
  >
    {children}
  </div>
);
