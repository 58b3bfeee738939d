/*
 * Draws a seek bar on top of the general slider and turns the slider's values into times and back.
 * On the way in, the current time, the ad breaks and the annotations become values from 0 to 1. On
 * the way out, a drag or a click on an annotation becomes a time, which seek() turns into stream
 * time for the caller. With collapsed breaks the range itself is in content time, so the methods
 * take it from getSeekableRange() and not from the prop. Arrow keys go round the slider's value
 * and step from the current time.
 */
import { type CSSProperties, createRef, type KeyboardEvent, PureComponent } from 'react';
import { formatTime } from '../../../../device/formatTime';
import {
  clamp,
  getContentRangeFromStreamRange,
  getContentTimeFromStreamTime,
  getStreamTimeFromContentTime,
} from '../../../../tolvar/player/time';
import type { AdBreak, Range } from '../../../../tolvar/player/types';
import { KeyCode } from '../pieces/keyCodes';
import { SECONDS_PER_HOUR } from '../pieces/time';
import { AnnotationPosition } from './annotationPosition';
import '../base.css';
import { css } from '../../../../tolvar/layers/css';
import {
  DEFAULT_ANNOTATION_SIZE,
  type SkinAnnotation,
  Slider,
  type SliderHandle,
  type SliderMarker,
  type SliderProps,
} from '../pieces/Slider';
import './seek-bar.css';

/**
 * The presence of a set, even one with an empty list, turns on the class and the slider's
 * annotations.
 */
export type SkinAnnotationSet = {
  annotations: SkinAnnotation[];
  topLabel?: string;
  bottomLabel?: string;
  preventOverlapping?: boolean;
};

export type SeekBarProps = {
  /** In stream time, as the next one. */
  seekable: Range;
  currentTime: number;
  breaks?: AdBreak[];
  /** Ad breaks take no room: the bar shows content time. */
  collapseBreaks?: boolean;
  annotations?: SkinAnnotationSet;
  /** The moment of stream time 0. */
  endDate?: Date;
  /** Times count from the start of the bar. */
  displayRelativeTime?: boolean;
  getPreviewImage?(time: number): string | undefined;
  /**
   * Called before each step by arrow key, whether or not there is a seek function.
   */
  onNudgeByKeyboard?(): void;
  seek?(time: number): void;
  sliderProps?: Partial<SliderProps>;
};

const STEP = 5;
const STEPS: Record<string, number> = {
  [KeyCode.ARROW_LEFT]: -STEP,
  [KeyCode.ARROW_DOWN]: -STEP,
  [KeyCode.ARROW_UP]: STEP,
  [KeyCode.ARROW_RIGHT]: STEP,
};

/** Pixels between the annotations and the label of their side. */
const LABEL_GAP = 16;

/**
 * The stream's time line. Three scales meet in it: stream time, the time that the bar shows, which
 * may leave out the ads, and the slider's value from 0 to 1.
 */
export class SeekBar extends PureComponent<SeekBarProps> {
  private slider = createRef<SliderHandle>();

  /** Moves the knob by seconds, as the slider does it by a part of its length. */
  nudgeValue = (seconds: number, commit?: boolean) =>
    this.slider.current?.nudgeValue(seconds / this.getSeekableDuration(), commit);

  /**
   * A break of 30 seconds on a bar of 600 has a size of 0.05, and none at all when breaks are
   * collapsed. For a bar without length the divisor becomes Infinity, so the size is 0 and not the
   * result of a division by zero.
   */
  getAdMarkers = (): SliderMarker[] => {
    const range = this.getSeekableRange();
    return this.getBreaks().map(({ startTime, duration, isWatched }) => ({
      className: css('kq-seek-bar__ad', { 'kq-seek-bar__ad--watched': isWatched }),
      position: this.getValueFromTime(startTime, range),
      size: this.props.collapseBreaks ? 0 : duration / (this.getSeekableDuration() || Infinity),
    }));
  };

  getAnnotations = (): SliderMarker[] => {
    const range = this.getSeekableRange();
    const { annotations, endDate = new Date() } = this.props;
    return (annotations?.annotations ?? []).flatMap((annotation) => {
      const { timestamp, position } = annotation;
      if (timestamp === undefined || position === AnnotationPosition.CENTER) return [];
      // A number is used as it stands; a date is counted from the moment of stream time 0. A date
      // one minute before endDate gives -60.
      const time =
        typeof timestamp === 'number'
          ? timestamp
          : (timestamp.getTime() - endDate.getTime()) / 1000;
      // Dates outside the range are dropped. Numbers outside it stay, and getValueFromTime() puts
      // them at the nearer end.
      if (typeof timestamp !== 'number' && (time < range.start || time > range.end)) return [];
      return {
        className: `kq-seek-bar__annotation kq-seek-bar__annotation--${position}`,
        position: this.getValueFromTime(time, range, false),
        size: 0,
        annotation,
      };
    });
  };

  getBreaks = (): AdBreak[] => this.props.breaks ?? [];

  getMarkers = (): SliderMarker[] => [...this.getAdMarkers(), ...this.getAnnotations()];

  getSeekableDuration = (): number => {
    const { start, end } = this.getSeekableRange();
    return end - start;
  };

  /**
   * The range on the scale that the bar shows. Everything that compares a time with the bar has to
   * use this scale, or markers and knob would drift apart once breaks are collapsed.
   */
  getSeekableRange = (): Range => {
    const { seekable, collapseBreaks } = this.props;
    return collapseBreaks ? getContentRangeFromStreamRange(seekable, this.getBreaks()) : seekable;
  };

  /**
   * The way back from getValueFromTime(): 0.25 on a bar from 100 to 500 gives 200. The result is
   * on the bar's scale, which is not stream time when breaks are collapsed.
   */
  getTimeFromValue = (value: number): number => {
    const { start, end } = this.getSeekableRange();
    return start + (end - start) * value;
  };

  getTooltipImage = (value: number): string =>
    this.props.getPreviewImage?.(this.getTimeFromValue(value)) || '';

  getTooltipLabel = (value: number): string => {
    const { displayRelativeTime, seekable } = this.props;
    const time = this.getTimeFromValue(value);
    // The flag depends on the length of the bar and not on the time pointed at, so it is the same
    // all along the bar.
    return formatTime(
      displayRelativeTime ? time - seekable.start : time,
      this.getSeekableDuration() >= SECONDS_PER_HOUR,
    );
  };

  /**
   * Takes stream time unless convert is false, and the range has to be on the bar's scale. On a
   * bar from 100 to 500, 200 gives 0.25 and 600 gives 1. A range without length gives 0, and so
   * does a result that is not a number.
   */
  getValueFromTime = (time: number, { start, end }: Range, convert = true): number => {
    const shown =
      this.props.collapseBreaks && convert
        ? getContentTimeFromStreamTime(time, this.getBreaks())
        : time;
    return end > start ? clamp((shown - start) / (end - start), 0, 1) || 0 : 0;
  };

  handleAnnotationClick = (value: number) => this.seek(value);

  /**
   * Replaces the caller's own onDragEnd on the slider, so it has to pass the value on after
   * seeking.
   */
  handleDragEnd = (value: number) => {
    this.seek(value);
    this.props.sliderProps?.onDragEnd?.(value);
  };

  onSliderKeyDown = (event: KeyboardEvent) => {
    const step = STEPS[event.key];
    // Other keys have no step, and combinations with a modifier are left to the browser.
    if (!step || event.shiftKey || event.altKey || event.ctrlKey || event.metaKey) return;
    event.preventDefault();
    this.props.onNudgeByKeyboard?.();
    // The current time is stream time already, so this step skips the conversion that seek()
    // makes.
    this.props.seek?.(this.props.currentTime + step);
  };

  /**
   * Goes from the slider's value to the bar's time, and from there to stream time if breaks are
   * collapsed. Without that second step the seek would land too early by the length of the breaks
   * left out before it.
   */
  seek = (value: number) => {
    const time = this.getTimeFromValue(value);
    const { collapseBreaks, seek } = this.props;
    seek?.(collapseBreaks ? getStreamTimeFromContentTime(time, this.getBreaks()) : time);
  };

  private drawLabels({ annotations, topLabel, bottomLabel }: SkinAnnotationSet) {
    const sizes = annotations.map(({ componentSize = DEFAULT_ANNOTATION_SIZE }) => componentSize);
    // The tallest annotation decides, with the default as the least: if the largest size is 48 and
    // the default is no larger, the labels get 64 pixels. An empty list gives the default and the
    // gap.
    const height = Math.max(DEFAULT_ANNOTATION_SIZE, ...sizes) + LABEL_GAP;
    const style = { '--annotation-height': `${height}px` } as CSSProperties;
    const name = 'kq-seek-bar__annotations-label';
    return (
      <div className="kq-seek-bar__annotations-label-container">
        {topLabel && (
          <div className={`${name} ${name}-top`} style={style}>
            {topLabel}
          </div>
        )}
        {bottomLabel && (
          <div className={`${name} ${name}-bottom`} style={style}>
            {bottomLabel}
          </div>
        )}
      </div>
    );
  }

  override render() {
    // The caller's slider props are spread in the middle: they can replace the value, the markers
    // and the tooltips, but not the handlers, the ref or the annotation settings that come after
    // them.
    const { annotations, currentTime, sliderProps } = this.props;
    return (
      <div className={css('kq-seek-bar', { 'kq-seek-bar--with-annotations': !!annotations })}>
        {annotations && this.drawLabels(annotations)}
        <Slider
          name="Seek"
          draggable
          orientation="horizontal"
          shyScrubber
          focusable
          tooltipImage={this.getTooltipImage}
          tooltipLabel={this.getTooltipLabel}
          value={this.getValueFromTime(currentTime, this.getSeekableRange())}
          markers={this.getMarkers()}
          {...sliderProps}
          onAnnotationClick={this.handleAnnotationClick}
          onDragEnd={this.handleDragEnd}
          onKeyDown={this.onSliderKeyDown}
          ref={this.slider}
          displayAnnotations={!!annotations}
          preventAnnotationsOverlapping={annotations?.preventOverlapping}
        />
      </div>
    );
  }
}
