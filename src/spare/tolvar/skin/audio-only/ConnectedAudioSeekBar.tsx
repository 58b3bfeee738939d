/*
 * Puts the time played and the full length on either side of the seek bar. It draws nothing for a
 * live stream or before the player is ready.
 */
import { formatTime } from '../../../../device/formatTime';
import {
  usePlayerContext,
  usePlayerTimeContext,
} from '../../../../tolvar/container/usePlayerContext';
import { ConnectedSeekBar } from '../connected/sliders';
import { SECONDS_PER_HOUR } from '../pieces/time';

export function ConnectedAudioSeekBar() {
  const { isReady } = usePlayerContext().state;
  const { live, currentTime, duration } = usePlayerTimeContext();
  if (live || !isReady) return null;
  // The length decides for both times, so they keep one shape: 65 seconds of 3600 read 0:01:05
  // beside 1:00:00.
  const showsHours = duration >= SECONDS_PER_HOUR;
  return (
    <div className="kq-audio-seek">
      <span className="kq-audio-seek__time">{formatTime(currentTime, showsHours)}</span>
      <ConnectedSeekBar />
      <span className="kq-audio-seek__time">{formatTime(duration, showsHours)}</span>
    </div>
  );
}
