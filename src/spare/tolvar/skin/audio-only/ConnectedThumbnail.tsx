/*
 * Stacks the play button and the loader over the stream's picture and, while the player is not
 * ready, the local time and date of the start. The overlay hands in picture and date; readiness
 * comes from the player context.
 */
import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { css } from '../../../../tolvar/layers/css';
import { ConnectedLoader } from '../connected/layers';
import { ConnectedPlayPause } from './ConnectedPlayPause';
import { Image } from './Image';

type Props = {
  imgSrc?: string;
  imgAlt?: string;
  /** When it starts, in milliseconds. */
  dateTime?: number;
};

/**
 * Without the const assertion both values would widen to string, which the options of
 * toLocaleTimeString do not accept.
 */
const HOURS_AND_MINUTES = { hour: '2-digit', minute: '2-digit' } as const;

export function ConnectedThumbnail({ imgSrc, imgAlt = 'Thumbnail', dateTime }: Props) {
  const { isReady } = usePlayerContext().state;
  // Undefined once the player is ready, which takes the schedule away even though the date is
  // still given.
  const start = dateTime && !isReady ? new Date(dateTime) : undefined;
  return (
    <div className="kq-thumbnail-wrapper">
      <div className="kq-thumbnail">
        <div className={css('kq-thumbnail__play', { 'kq-thumbnail__play--ready': isReady })}>
          <ConnectedPlayPause />
          <ConnectedLoader />
        </div>
        {start && (
          <div className="kq-thumbnail__schedule">
            <span className="kq-thumbnail__time">
              {start.toLocaleTimeString(undefined, HOURS_AND_MINUTES)}
            </span>
            <span className="kq-thumbnail__date">{start.toLocaleDateString()}</span>
          </div>
        )}
        <Image src={imgSrc} alt={imgAlt} />
      </div>
    </div>
  );
}
