/*
 * Draws a bar whose knob can be dragged, sent to either end by keys or nudged through a ref, with
 * markers, a tooltip and clickable annotations. The caller owns `value`; during a drag or a nudge
 * `held` covers it, and the callbacks report where the knob is. `commit` drops `held` and reports
 * the final value, so the caller has to pass that back as `value`, or the knob returns to its old
 * place. `Rail` draws the annotations of one side and spreads them with `keepApart` when asked.
 */
import {
  type CSSProperties,
  type KeyboardEvent,
  type PointerEvent,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { clamp } from '../../../../tolvar/player/time';
import { AnnotationPosition } from '../seek-bar/annotationPosition';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import './slider.css';
import { useResizeObserver } from '../../../../tolvar/layers/useResizeObserver';
import { keepApart } from './keepApart';

/** A marked moment of the stream. */
export type SkinAnnotation = {
  /** Seconds on the scale of the bar, or a moment. */
  timestamp?: number | Date;
  /**
   * Picks the rail that draws it; only TOP and BOTTOM have one.
   */
  position: AnnotationPosition;
  label?: string;
  Component?: ReactNode;
  /** Its height in pixels. */
  componentSize?: number;
};

export type SliderMarker = {
  className: string;
  /** Both are parts of the bar's length. */
  position: number;
  /**
   * Zero sets no width here and leaves it to the styles.
   */
  size: number;
  annotation?: SkinAnnotation;
};

export type SliderHandle = {
  /** Moves the knob by a part of the bar. Only with `commit` it stays there, as after a drag. */
  nudgeValue(by: number, commit?: boolean): void;
};

type OnValue = (value: number) => void;

/** All values are from 0 to 1. */
export type SliderProps = {
  value: number;
  /**
   * 'vertical-reversed' has 0 at the bottom and 1 at the top.
   */
  orientation?: 'horizontal' | 'vertical-reversed';
  draggable?: boolean;
  /**
   * Puts the bar in the tab order and turns on Home and End.
   */
  focusable?: boolean;
  /** The knob shows on hover, focus and drag. */
  shyScrubber?: boolean;
  markers?: SliderMarker[];
  displayAnnotations?: boolean;
  preventAnnotationsOverlapping?: boolean;
  tooltipLabel?(value: number): string;
  /**
   * Asked only during a drag or while the pointer is over the bar. The image is drawn inside the
   * tooltip, so it needs `tooltipLabel` too.
   */
  tooltipImage?(value: number): string;
  /**
   * Follows the moves of a drag and nudges without `commit`; the press that starts a drag goes to
   * `onDragStart` alone.
   */
  onChange?: OnValue;
  onDragStart?: OnValue;
  /**
   * Also called for Home, End, a committed nudge and a drag that the browser cancels.
   */
  onDragEnd?: OnValue;
  /**
   * Gets the true position of the annotation, even where it is drawn a little aside.
   */
  onAnnotationClick?: OnValue;
  /**
   * Runs before the bar's own keys; `preventDefault` in it keeps Home and End from acting.
   */
  onKeyDown?(event: KeyboardEvent): void;
  /** What a screen reader calls it. */
  name?: string;
  className?: string;
  ref?: Ref<SliderHandle>;
};

/**
 * Pixels, for an annotation that gives no `componentSize`.
 */
export const DEFAULT_ANNOTATION_SIZE = 18;

const percent = (value: number) => `${value * 100}%`;

/**
 * Narrows the type, so that `Rail` can read `annotation` without checking.
 */
const isAnnotated = (
  marker: SliderMarker,
): marker is SliderMarker & { annotation: SkinAnnotation } => !!marker.annotation;

type RailProps = {
  markers: (SliderMarker & { annotation: SkinAnnotation })[];
  side: AnnotationPosition;
  isKeptApart?: boolean;
  onClick?: OnValue;
};

/** What the annotations of one side of the bar show. */
function Rail({ markers, side, isKeptApart, onClick }: RailProps) {
  const { setRef, width } = useResizeObserver();
  // `filter` makes a new array, so sorting it leaves the caller's `markers` in their order.
  // `keepApart` compares each place with the one before and needs them rising.
  const inOrder = markers
    .filter(({ annotation }) => annotation.position === side)
    .sort((one, other) => one.position - other.position);
  const places = inOrder.map(({ position }) => position);
  // Places are parts of the bar but sizes are pixels, hence the division: 18 of 360 pixels are
  // 0.05. Two such marks at 0.5 are then drawn at 0.5 and 0.55. Until a width is measured, the
  // true places serve.
  const shown =
    isKeptApart && width
      ? keepApart(
          places,
          inOrder.map(
            ({ annotation }) => (annotation.componentSize ?? DEFAULT_ANNOTATION_SIZE) / width,
          ),
          1,
        )
      : places;
  return (
    <div ref={setRef} className={`kq-slider__rail kq-slider__rail--${side}`}>
      {inOrder.map(({ annotation, position }, index) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: two may stand at the same moment.
          key={index}
          type="button"
          className="kq-slider__annotation"
          style={{ left: percent(shown[index] ?? position) }}
          aria-label={annotation.label}
          onClick={() => onClick?.(position)}
        >
          {annotation.Component}
          {annotation.label && (
            <span className="kq-slider__annotation-label">{annotation.label}</span>
          )}
        </button>
      ))}
    </div>
  );
}

export function Slider(props: SliderProps) {
  const { value, orientation = 'horizontal', draggable = true, focusable = false } = props;
  const { markers = [], tooltipLabel, tooltipImage, onChange, onDragStart, onDragEnd } = props;
  const track = useRef<HTMLDivElement>(null);
  /** Where the knob was taken, until it is let go. */
  const [held, setHeld] = useState<number>();
  // Kept apart from `held`, because a nudge also holds a value though no pointer is down.
  const [isDragging, setIsDragging] = useState(false);
  // Undefined while the pointer is elsewhere; 0 is a real place, so test for undefined and not for
  // falsy.
  const [pointed, setPointed] = useState<number>();
  const isVertical = orientation === 'vertical-reversed';
  const shown = held ?? value;

  const commit = (next: number) => {
    setHeld(undefined);
    onDragEnd?.(next);
  };

  // There is no dependency list, so each render renews the handle and the next nudge adds to the
  // latest `shown`. From 0.95, a nudge of 0.1 stops at 1.
  useImperativeHandle(props.ref, () => ({
    nudgeValue(by, isLast) {
      const next = clamp(shown + by, 0, 1);
      if (isLast) return commit(next);
      setHeld(next);
      onChange?.(next);
    },
  }));

  const getValue = ({ clientX, clientY }: PointerEvent) => {
    const box = track.current?.getBoundingClientRect();
    // Without a size there is nothing to divide by, so the knob stays at `value`.
    if (!box?.width || !box.height) return value;
    // With the bottom at 300 and a height of 200, a pointer at 250 gives 0.25. A pointer beyond an
    // end counts as that end.
    return isVertical
      ? clamp((box.bottom - clientY) / box.height, 0, 1)
      : clamp((clientX - box.left) / box.width, 0, 1);
  };

  const take = (event: PointerEvent<HTMLElement>) => {
    if (!draggable || event.button !== 0) return;
    // Moves and the release keep coming here even when the pointer leaves the bar during the drag.
    event.currentTarget.setPointerCapture(event.pointerId);
    const next = getValue(event);
    setIsDragging(true);
    setHeld(next);
    onDragStart?.(next);
  };
  const move = (event: PointerEvent) => {
    const next = getValue(event);
    setPointed(next);
    // Hovering only moves the tooltip. A drag reports a place once, so pulling on past the end
    // stays quiet.
    if (!isDragging || next === held) return;
    setHeld(next);
    onChange?.(next);
  };
  const letGo = () => {
    if (!isDragging) return;
    setIsDragging(false);
    // Ends at the last value shown, not at the place of this event, which may be a cancel.
    commit(shown);
  };

  const press = (event: KeyboardEvent) => {
    props.onKeyDown?.(event);
    // The caller has had the key first and may have used it up.
    if (event.defaultPrevented || !focusable) return;
    if (event.key !== 'Home' && event.key !== 'End') return;
    event.preventDefault();
    commit(event.key === 'Home' ? 0 : 1);
  };

  const label = tooltipLabel?.(shown);
  // The tooltip follows the hovering pointer, but the knob during a drag; `label` above stays with
  // the knob for screen readers.
  const told = isDragging ? shown : (pointed ?? shown);
  const image = tooltipImage && (isDragging || pointed !== undefined) ? tooltipImage(told) : '';
  const annotated = props.displayAnnotations ? markers.filter(isAnnotated) : [];

  return (
    <div
      className={css(
        'kq-slider',
        `kq-slider--${isVertical ? 'vertical' : 'horizontal'}`,
        {
          'kq-slider--shy': props.shyScrubber,
          'kq-slider--dragging': isDragging,
          'kq-slider--pointed': pointed !== undefined,
        },
        props.className,
      )}
    >
      <div
        className="kq-slider__area"
        role="slider"
        tabIndex={focusable ? 0 : -1}
        aria-label={props.name}
        aria-orientation={isVertical ? 'vertical' : 'horizontal'}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(shown * 100)}
        aria-valuetext={label}
        onPointerDown={take}
        onPointerMove={move}
        onPointerUp={letGo}
        onPointerCancel={letGo}
        onPointerLeave={() => setPointed(undefined)}
        onKeyDown={press}
      >
        <div ref={track} className="kq-slider__track">
          <div
            className="kq-slider__progress"
            style={isVertical ? { height: percent(shown) } : { width: percent(shown) }}
          />
          {markers.map(({ className, position, size }, index) => (
            <div
              // biome-ignore lint/suspicious/noArrayIndexKey: two may stand at the same moment.
              key={index}
              className={css('kq-slider__marker', className)}
              style={{ left: percent(position), width: size ? percent(size) : undefined }}
            />
          ))}
          <div
            className="kq-slider__scrubber"
            style={isVertical ? { bottom: percent(shown) } : { left: percent(shown) }}
          />
          {tooltipLabel && (
            <div
              className={css('kq-slider__tooltip', { 'kq-slider__tooltip--with-image': !!image })}
              style={{ '--kq-at': percent(told) } as CSSProperties}
            >
              {image && <img className="kq-slider__tooltip-image" src={image} alt="" />}
              {tooltipLabel(told)}
            </div>
          )}
        </div>
      </div>
      {annotated.length > 0 &&
        [AnnotationPosition.TOP, AnnotationPosition.BOTTOM].map((side) => (
          <Rail
            key={side}
            side={side}
            markers={annotated}
            isKeptApart={props.preventAnnotationsOverlapping}
            onClick={props.onAnnotationClick}
          />
        ))}
    </div>
  );
}
