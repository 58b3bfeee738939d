/*
 * Shows how far playback has come: the position, a bar that pauses or plays when pressed, and then
 * the length or the distance behind live. React sets up the elements, and one `write` function
 * fills them through refs, called by events of the video and by the scrubber's `onMove`. It reads
 * the range from `playback` and the sought place from `scrubber`. A second effect holds the
 * preview pictures, which live as long as their address stays the same.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';
import { formatTime } from '../formatTime';
import styles from './controls.module.css';
import type { Playback } from './Playback';
import { Previews } from './previews';
import type { Scrubber } from './Scrubber';

export const SEEK_BAR = 'PLAYER_SEEK_BAR';

type TimelineProps = {
  playback: Playback;
  scrubber: Scrubber;
  /** The clock of a moment of a live stream. */
  formatClock: (date: number) => string;
  label?: string;
  /** Of the file with the pictures for the way to another place. */
  previewsUrl?: string;
};

/** Where the viewer is. The page is written to directly: time passing draws nothing anew. */
export function Timeline({ playback, scrubber, formatClock, label, previewsUrl }: TimelineProps) {
  const bar = useRef<HTMLButtonElement>(null);
  const position = useRef<HTMLSpanElement>(null);
  const rest = useRef<HTMLSpanElement>(null);
  const picture = useRef<HTMLImageElement>(null);
  const previews = useRef<Previews>(undefined);

  useEffect(() => {
    if (!previewsUrl) return;
    const loaded = new Previews(previewsUrl);
    previews.current = loaded;
    return () => {
      loaded.destroy();
      previews.current = undefined;
    };
  }, [previewsUrl]);

  // A layout effect, so that the first `write` below fills the empty spans before the browser
  // paints them.
  useLayoutEffect(() => {
    const { video } = playback;
    const write = () => {
      const { range } = playback;
      if (!range || !bar.current || !position.current || !rest.current) return;
      // While the viewer is looking for a place, that target counts instead of where the video
      // still is.
      const now = scrubber.target ?? video.currentTime;
      // An empty range would divide by zero, hence 1. In a range from 100 to 400, second 175 gives
      // a share of 0.25; places outside the range are held to 0 or 1.
      const length = range.end - range.start || 1;
      const share = Math.min(1, Math.max(0, (now - range.start) / length));
      bar.current.style.setProperty('--played', String(share));
      const { target } = scrubber;
      const preview = target === undefined ? undefined : previews.current?.getUrl(target);
      if (picture.current) {
        picture.current.hidden = !preview;
        if (preview) picture.current.src = preview;
      }
      // Without a date, as for recordings, the position is counted from the start of the range.
      const onAir = playback.isLive ? playback.toDate(now) : undefined;
      position.current.textContent =
        onAir === undefined ? formatTime(now - range.start) : formatClock(onAir);
      // Negative behind the live edge: at 370 with the range ending at 400 it is -30.
      const behind = now - range.end;
      rest.current.textContent = playback.isLive
        ? formatTime(playback.getState().isAtLiveEdge ? 0 : behind)
        : formatTime(Math.round(length));
      rest.current.hidden = playback.isLive && playback.getState().isAtLiveEdge;
    };
    scrubber.onMove = write;
    const events = ['timeupdate', 'durationchange', 'seeked'] as const;
    for (const event of events) video.addEventListener(event, write);
    write();
    return () => {
      for (const event of events) video.removeEventListener(event, write);
    };
  }, [playback, scrubber, formatClock]);

  return (
    <div className={styles.timeline} dir="ltr">
      <span ref={position} className={styles.time} data-testid="player-position" />
      <div className={styles.barFrame} data-trap="left right">
        <button
          ref={bar}
          type="button"
          className={styles.bar}
          aria-label={label}
          data-focused="false"
          data-focus-key={SEEK_BAR}
          onClick={() => playback.setPaused(!playback.video.paused)}
        >
          <span className={styles.track}>
            <span className={styles.played} />
          </span>
          <span className={styles.thumb} />
          <img ref={picture} className={styles.preview} alt="" hidden />
        </button>
      </div>
      <span ref={rest} className={styles.time} />
    </div>
  );
}
