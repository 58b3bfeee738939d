/*
 * Draws a rail of annotation marks above which and below which a label may stand. getPlace turns a
 * timestamp into a percentage of the seekable duration, and marks that fall outside the rail are
 * left out. Dates on a live stream are measured from the present moment, so the rail is redrawn
 * every second while it has any.
 */
import { useEffect, useReducer } from 'react';
import { AnnotationPosition } from '../seek-bar/annotationPosition';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import type { SkinAnnotation } from '../pieces/Slider';
import './annotations.css';

export type AnnotationsProps = {
  annotations?: SkinAnnotation[];
  topLabel?: string;
  bottomLabel?: string;
  onClick?(timestamp: number | Date): void;
  /** Seconds. */
  seekableDuration: number;
  live?: boolean;
};

const isMoment = (timestamp?: number | Date) => timestamp instanceof Date;

/** Moments fall behind the live position second by second. */
function useSlidingMarks(isSliding: boolean) {
  // The count itself is never read; raising it makes React render again, and getPlace then reads
  // the clock anew.
  const [, draw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!isSliding) return;
    const timer = setInterval(draw, 1000);
    return () => clearInterval(timer);
  }, [isSliding]);
}

/** Moments of a live stream count from its live position, at the right end of the rail. */
function getPlace(timestamp: number | Date | undefined, seekableDuration: number, live?: boolean) {
  // A date has a place on a live stream alone; a number of seconds has one on either kind.
  if (timestamp === undefined || (typeof timestamp !== 'number' && !live)) return undefined;
  const isDate = typeof timestamp !== 'number';
  const seconds = isDate ? (Date.now() - timestamp.getTime()) / 1000 : timestamp;
  // A date 30 seconds ago on a rail of 120 seconds gives 25, set from the right; the number 30
  // gives 25 from the left. The shift by half its width then centres the mark on that point.
  const offset = (seconds / seekableDuration) * 100;
  // Written as a negation so that NaN, as from 0 / 0, is turned away too.
  if (!(offset >= 0 && offset <= 100)) return undefined;
  return isDate
    ? { right: `${offset}%`, transform: 'translateX(50%)' }
    : { left: `${offset}%`, transform: 'translateX(-50%)' };
}

/** A rail of marks, each of which leads to its moment. */
export function Annotations(props: AnnotationsProps) {
  const { annotations, topLabel, bottomLabel, onClick, seekableDuration, live } = props;
  // Runs before the early return below, since hooks may not be skipped between renders.
  useSlidingMarks(!!live && !!annotations?.some(({ timestamp }) => isMoment(timestamp)));
  if (!annotations?.length) return null;
  return (
    <div className="kq-annotations-container">
      <div className="kq-annotations">
        {topLabel && <div className="kq-annotations__text kq-annotations__top">{topLabel}</div>}
        <div className="kq-annotations__rail" />
        {bottomLabel && (
          <div className="kq-annotations__text kq-annotations__bottom">{bottomLabel}</div>
        )}
        {annotations.map(({ timestamp, position, label, Component }, index) => {
          const place = getPlace(timestamp, seekableDuration, live);
          // getPlace already gives nothing for undefined; the second test tells TypeScript that
          // onClick gets a real timestamp.
          if (!place || timestamp === undefined) return null;
          return (
            <button
              // biome-ignore lint/suspicious/noArrayIndexKey: two may stand at the same moment.
              key={index}
              type="button"
              className={css('kq-annotations__text', 'kq-annotations__annotation', {
                'kq-annotations__annotation-live': live,
                'kq-annotations__annotation-bottom': position === AnnotationPosition.BOTTOM,
                'kq-annotations__center': position === AnnotationPosition.CENTER,
              })}
              style={place}
              onClick={() => onClick?.(timestamp)}
            >
              {label && <div className="kq-annotations__label">{label}</div>}
              <div className="kq-annotations__component">{Component}</div>
            </button>
          );
        })}
      </div>
    </div>
  );
}
