/*
 * Draws a speaker with its sound waves and a cross, and puts the level worked out from volume and
 * mute into a class.
 */
import { css } from '../../../../tolvar/layers/css';

type Props = { muted?: boolean; volume?: number };

/**
 * Each limit belongs to the level above it: 0.25 is 'mid' and 0.75 is 'high'. Zero looks the same
 * as muted, and a missing volume counts as 1.
 */
function getLevel({ muted, volume = 1 }: Props) {
  if (muted || volume === 0) return 'muted';
  if (volume < 0.25) return 'low';
  if (volume < 0.75) return 'mid';
  return 'high';
}

/**
 * Shared by the cross and the waves, which are open strokes and not filled shapes; they take the
 * text colour around them.
 */
const line = {
  fill: 'none',
  stroke: 'currentColor',
  strokeWidth: 44,
  strokeLinecap: 'round',
} as const;

/** All marks are there at every level: the stylesheet hides those that don't apply. */
export function VolumeIcon(props: Props) {
  return (
    <svg
      xmlns="http://www.w3.org/2000/svg"
      aria-hidden="true"
      className={css('kq-icon', 'kq-icon__volume', `kq-icon__volume--${getLevel(props)}`)}
      viewBox="0 0 576 480"
    >
      <path
        className="kq-icon__volume-speaker"
        d="M44 160h84L244 62c11-9 28-1 28 14v328c0 15-17 23-28 14L128 320H44a24 24 0 0 1-24-24V184a24 24 0 0 1 24-24z"
      />
      <path className="kq-icon__volume-muted" {...line} d="M364 176l128 128M492 176L364 304" />
      <path className="kq-icon__volume-low" {...line} d="M332 182a82 82 0 0 1 0 116" />
      <path className="kq-icon__volume-mid" {...line} d="M392 122a167 167 0 0 1 0 236" />
      <path
        className="kq-icon__volume-high"
        {...line}
        fillRule="nonzero"
        d="M452 62a252 252 0 0 1 0 356"
      />
    </svg>
  );
}
