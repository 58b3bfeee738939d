/*
 * Draws a mute button with an optional vertical slider. Volume and mute state belong to the owner:
 * drags and arrow keys go through `setVolume`, which calls back only for what differs from the
 * props, while a click on the button asks for a toggle directly. Hover and focus are passed to the
 * menu helper unless the control is always open.
 */
import { createRef, type KeyboardEvent, PureComponent, type ReactNode } from 'react';
import { clamp } from '../../../../tolvar/player/time';
import { VolumeIcon } from '../icons/WebSkinIcons';
import { MenuCommon } from '../menus/MenuCommon';
import { KeyCode } from '../pieces/keyCodes';
import '../menus/menus.css';
import { css } from '../../../../tolvar/layers/css';
import { Button } from '../pieces/Button';
import { Slider, type SliderProps } from '../pieces/Slider';
import './volume.css';

export type VolumeProps = {
  volume: number;
  muted?: boolean;
  setVolume?(volume: number): void;
  toggleMute?(): void;
  showVolumeSlider?: boolean;
  sliderProps?: Partial<SliderProps>;
  /** Always open. */
  alwaysActive?: boolean;
  className?: string;
  keepOverlayActiveClassname?: string;
  onNudgeByKeyboard?(): void;
  icon?(sound: { muted?: boolean; volume: number }): ReactNode;
};

const STEP = 0.05;
const STEPS: Record<string, number> = {
  [KeyCode.ARROW_UP]: STEP,
  [KeyCode.ARROW_RIGHT]: STEP,
  [KeyCode.ARROW_DOWN]: -STEP,
  [KeyCode.ARROW_LEFT]: -STEP,
};

/** Unmuted, it can be heard. */
const LEAST_AUDIBLE = 0.4;

const defaultIcon: NonNullable<VolumeProps['icon']> = (sound) => <VolumeIcon {...sound} />;

export class Volume extends PureComponent<VolumeProps> {
  private root = createRef<HTMLDivElement>();
  /**
   * Has to come after `root`, since field initialisers run in order and this one reads it.
   */
  private menu = new MenuCommon(this.root);
  /**
   * The slider's value when the last drag began, needed if that drag ends at zero.
   */
  private volumeBeforeDrag = 1;

  /**
   * An argument left undefined leaves that part alone. The owner offers only a toggle for muting,
   * so it is called just when the wanted state differs from the present one. A volume outside 0 to
   * 1 is dropped, not clamped.
   */
  private setVolume(volume?: number, muted?: boolean) {
    const { props } = this;
    const isNews = volume !== undefined && volume !== props.volume;
    if (isNews && volume >= 0 && volume <= 1) props.setVolume?.(volume);
    if (muted !== undefined && muted !== !!props.muted) props.toggleMute?.();
  }

  private handleChange = (value: number) => this.setVolume(value);

  /**
   * Taking hold of the slider unmutes, whatever value it starts from.
   */
  private handleDragStart = (value: number) => {
    this.volumeBeforeDrag = value;
    this.setVolume(value, false);
    this.props.sliderProps?.onDragStart?.(value);
  };

  /** Dragged to the bottom, it is muted. */
  private handleDragEnd = (value: number) => {
    // The volume stored with the mute is what unmuting returns to, so it must not be zero. A drag
    // from 0.3 to the bottom stores 0.4, one from 0.7 stores 0.7.
    if (value === 0) this.setVolume(Math.max(LEAST_AUDIBLE, this.volumeBeforeDrag), true);
    else this.setVolume(value, false);
    this.props.sliderProps?.onDragEnd?.(value);
  };

  private handleKey = (event: KeyboardEvent) => {
    const step = STEPS[event.key];
    // Keys without a step are ignored, and combinations with a modifier are left to others.
    if (!step || event.shiftKey || event.altKey || event.ctrlKey || event.metaKey) return;
    // Keeps the arrow keys from scrolling the page as well.
    event.preventDefault();
    this.props.onNudgeByKeyboard?.();
    // Clamped because `setVolume` drops what is out of range: 0.98 and a step up would give 1.03,
    // and becomes 1. The mute state stays as it is.
    this.setVolume(clamp(this.props.volume + step, 0, 1));
  };

  override render() {
    const { volume, muted, showVolumeSlider, sliderProps, alwaysActive, className } = this.props;
    const { icon = defaultIcon, keepOverlayActiveClassname, toggleMute } = this.props;
    const { mouseEnter, mouseLeave } = this.menu;
    // Muted, slider and icon show zero while the owner's volume is kept.
    const shown = muted ? 0 : volume;
    // The order of the slider's props matters: `sliderProps` may replace `onChange`, but the drag
    // handlers come after it and call the owner's versions themselves.
    return (
      // biome-ignore lint/a11y/noStaticElementInteractions: its button and slider take the presses.
      <div
        ref={this.root}
        className={css('kq-menu', 'kq-volume', { 'kq-menu--active': alwaysActive }, className)}
        onMouseEnter={alwaysActive ? undefined : mouseEnter}
        onMouseLeave={alwaysActive ? undefined : mouseLeave}
      >
        {showVolumeSlider && (
          <div
            className={css(
              'kq-menu__content',
              'kq-volume__slider-container',
              keepOverlayActiveClassname,
            )}
          >
            <Slider
              name="Volume"
              value={shown}
              orientation="vertical-reversed"
              onChange={this.handleChange}
              {...sliderProps}
              onDragStart={this.handleDragStart}
              onDragEnd={this.handleDragEnd}
            />
          </div>
        )}
        <Button
          className="kq-menu__icon"
          aria-label={muted ? 'Unmute' : 'Mute'}
          onFocus={alwaysActive ? undefined : mouseEnter}
          onBlur={alwaysActive ? undefined : mouseLeave}
          onClick={() => toggleMute?.()}
          onKeyDown={showVolumeSlider ? this.handleKey : undefined}
        >
          {icon({ muted, volume: shown })}
        </Button>
      </div>
    );
  }
}
