/*
 * Draws the live label as a button that seeks to 0, the live position, or as plain text when
 * seeking is disabled.
 */
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './control-bar.css';

export type LiveProps = {
  seek?(time: number): void;
  disableSeek?: boolean;
  label?: string;
  showLiveDot?: boolean;
};

/** Leads back to the live position. */
export function Live({ seek, disableSeek, label = 'Live', showLiveDot }: LiveProps) {
  const classes = css('kq-live-label', 'kq-control', {
    'kq-live-label--with-dot': !!showLiveDot,
    'kq-live-label--no-seek': disableSeek,
  });
  // A div rather than a disabled button, so it takes no focus and no clicks.
  if (disableSeek) return <div className={classes}>{label}</div>;
  return (
    <button type="button" className={classes} onClick={() => seek?.(0)}>
      {label}
    </button>
  );
}
