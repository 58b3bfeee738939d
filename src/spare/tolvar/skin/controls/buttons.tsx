/*
 * Provides the buttons of the control bar, built on the shared `Button`. They hold no state: what
 * they show comes from their props, and a press calls the owner's handler without passing on the
 * click event. Some draw nothing when their feature is not to be shown or not supported.
 */
import type { ComponentType, ReactNode } from 'react';
import { css } from '../../../../tolvar/layers/css';
import type { CastStates } from '../../../../tolvar/player/enums';
import {
  AirPlayIcon,
  ChromecastIcon,
  EnterFullscreenIcon,
  ExitFullscreenIcon,
  ForwardIcon,
  PauseIcon,
  PictureInPictureIcon,
  PlayIcon,
  PlayNextIcon,
  PlayPreviousIcon,
  ReplayIcon,
  RewindIcon,
} from '../icons/WebSkinIcons';
import { Button } from '../pieces/Button';
import './control-bar.css';

type PlayPauseProps = {
  paused?: boolean;
  togglePlay?(): void;
  className?: string;
  /**
   * Unless this is set, the replay icon is not rendered at all, even after the end.
   */
  showRestartIconOnEnded?: boolean;
  hasEnded?: boolean;
};

/** All its icons are there; its classes say which one shows. */
export function PlayPause(props: PlayPauseProps) {
  const { paused, togglePlay, className, showRestartIconOnEnded, hasEnded } = props;
  // Needs both the wish and the end. The label then says 'Play again' whether or not it is paused,
  // while the paused or playing class stays beside the ended one.
  const restarts = !!showRestartIconOnEnded && !!hasEnded;
  return (
    <Button
      className={css('kq-play-pause', className, paused ? 'kq-paused' : 'kq-playing', {
        'kq-ended': restarts,
      })}
      aria-label={restarts ? 'Play again' : paused ? 'Play' : 'Pause'}
      onClick={() => togglePlay?.()}
    >
      <PlayIcon />
      <PauseIcon />
      {showRestartIconOnEnded && <ReplayIcon />}
    </Button>
  );
}

type PlainButtonProps = { className?: string; onClick?(): void };

/**
 * Makes a button component from its class, label and icon. It is called once for each button at
 * module level, so that the component's identity is stable; a component made anew during a render
 * would be remounted every time.
 */
const plainButton =
  (ownClass: string, name: string, Icon: ComponentType) =>
  ({ className, onClick }: PlainButtonProps) => (
    <Button className={css(ownClass, className)} aria-label={name} onClick={() => onClick?.()}>
      <Icon />
    </Button>
  );

export const PlayPrevious = plainButton('kq-play-previous', 'Previous', PlayPreviousIcon);
export const PlayNext = plainButton('kq-play-next', 'Next', PlayNextIcon);
export const Rewind = plainButton('kq-rewind', 'Rewind', RewindIcon);
export const Forward = plainButton('kq-forward', 'Fast forward', ForwardIcon);

type FullscreenProps = {
  isFullscreen?: boolean;
  onClick?(): void;
  iconEnterFullscreen?: ReactNode;
  iconExitFullscreen?: ReactNode;
};

export function Fullscreen(props: FullscreenProps) {
  const { isFullscreen, onClick } = props;
  // A default of this kind applies only to undefined, so an owner can pass null to have no icon.
  const { iconEnterFullscreen = <EnterFullscreenIcon /> } = props;
  const { iconExitFullscreen = <ExitFullscreenIcon /> } = props;
  return (
    <Button
      className="kq-fullscreen"
      aria-label={isFullscreen ? 'Exit full screen' : 'Full screen'}
      onClick={() => onClick?.()}
    >
      {isFullscreen ? iconExitFullscreen : iconEnterFullscreen}
    </Button>
  );
}

type PictureInPictureProps = { onClick?(): void; isPipSupported?: boolean };

export const PictureInPictureButton = ({ onClick, isPipSupported }: PictureInPictureProps) =>
  isPipSupported ? (
    <Button className="kq-pip" aria-label="Picture-in-Picture" onClick={() => onClick?.()}>
      <PictureInPictureIcon />
    </Button>
  ) : null;

type AirPlayProps = {
  show?: boolean;
  isAirPlaying?: boolean;
  icon?: ReactNode;
  classes?: string;
  showAirPlayTargetPicker?(): void;
};

export function AirPlayButton(props: AirPlayProps) {
  const { show, isAirPlaying, icon, classes, showAirPlayTargetPicker } = props;
  // Being asked to show is not enough: without a picker to open, the button is left out.
  if (!show || !showAirPlayTargetPicker) return null;
  // Any falsy icon, null included, gives way to the standard one.
  return (
    <Button className={classes} aria-label="AirPlay" onClick={() => showAirPlayTargetPicker()}>
      {icon || <AirPlayIcon isAirPlaying={isAirPlaying} />}
    </Button>
  );
}

type ChromecastProps = {
  show?: boolean;
  icon?: ReactNode;
  castState?: CastStates;
  /** Decides itself whether and when casting starts. */
  onClick?(startCasting?: () => void): void;
  startCasting?(): void;
};

export function ChromecastButton({
  show,
  icon,
  castState,
  onClick,
  startCasting,
}: ChromecastProps) {
  if (!show) return null;
  // An owner's `onClick` replaces the direct start. It receives `startCasting`, possibly
  // undefined, and has to call it for casting to begin from here. Without an `onClick`, the press
  // starts casting at once.
  const press = () => (typeof onClick === 'function' ? onClick(startCasting) : startCasting?.());
  return (
    <Button aria-label="Cast" onClick={press}>
      {icon || <ChromecastIcon castState={castState} />}
    </Button>
  );
}
