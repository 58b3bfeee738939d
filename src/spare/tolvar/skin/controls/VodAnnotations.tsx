/*
 * Spreads a button for each annotation over a strip, in proportion to its start time, and seeks to
 * that time when it is pressed. The strip must be mounted before it can be measured, so the first
 * render has no buttons and a later one places them.
 */
import { useCallback, useRef } from 'react';
import { formatTime } from '../../../../device/formatTime';
import type { VodAnnotation } from '../../../../tolvar/player/types';
import '../base.css';
import { useResizeObserver } from '../../../../tolvar/layers/useResizeObserver';
import './annotations.css';

export type VodAnnotationsProps = {
  /**
   * The start is also the React key, so it has to differ between annotations.
   */
  annotations: VodAnnotation[];
  /** Seconds. */
  duration: number;
  seek?(time: number): void;
};

/** The width on which the moments of the film are spread. */
function getUsableWidth(strip: HTMLElement) {
  const padding = Number.parseInt(getComputedStyle(strip).paddingLeft, 10);
  // offsetWidth includes the padding: 640 with 20 on each side leaves 600. The left padding stands
  // for both sides, and one that can't be parsed counts as none.
  return strip.offsetWidth - (padding ? 2 * padding : 0);
}

/** Pictures of the film's moments over its time line. */
export function VodAnnotations({ annotations, duration, seek }: VodAnnotationsProps) {
  const strip = useRef<HTMLDivElement>(null);
  const { setRef } = useResizeObserver();
  // Hands the element to both the local ref and the observer. It is memoised because React
  // detaches and reattaches a ref callback whose identity changes.
  const take = useCallback(
    (element: HTMLDivElement | null) => {
      strip.current = element;
      setRef(element);
    },
    [setRef],
  );
  // Null until the strip is mounted. With a width of 600 and a duration of 120, a start of 30 is
  // moved by 150px.
  const width = strip.current && getUsableWidth(strip.current);
  return (
    <div className="kq-vod-annotations-container">
      <div ref={take} className="kq-vod-annotations">
        {width !== null &&
          annotations.map(({ start, label, thumbnailUrl }) => (
            <button
              key={start}
              type="button"
              className="kq-vod-annotations__annotation"
              style={{ transform: `translate(${(width * start) / duration}px)` }}
              onClick={() => seek?.(start)}
            >
              <div
                className="kq-vod-annotations__thumbnail"
                style={{ backgroundImage: `url(${JSON.stringify(thumbnailUrl)})` }}
              >
                <div className="kq-vod-annotations__thumbnail-gradient" />
                <span>{label}</span>
              </div>
              <div className="kq-vod-annotations__time-wrapper">
                <span className="kq-vod-annotations__time">{formatTime(start)}</span>
              </div>
              <div className="kq-vod-annotations__marker" />
            </button>
          ))}
      </div>
    </div>
  );
}
