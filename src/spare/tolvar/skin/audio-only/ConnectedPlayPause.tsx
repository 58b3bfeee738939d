import { usePlayerContext } from '../../../../tolvar/container/usePlayerContext';
import { css } from '../../../../tolvar/layers/css';

/** One shape that turns from a triangle into two bars and back. */
export function ConnectedPlayPause() {
  const { state, controls } = usePlayerContext();
  const { isPaused } = state;
  return (
    <div className="kq-play-pause-wrapper">
      <button
        type="button"
        aria-label={isPaused ? 'Play' : 'Pause'}
        className={css('kq-play-pause-morph', { 'kq-play-pause-morph--paused': isPaused })}
        onClick={controls.togglePlay}
      />
    </div>
  );
}
