import { type MouseEvent, type PointerEvent, type ReactNode, useRef } from 'react';
import type { OverlayStates } from '../../../../tolvar/container/overlayStates';
import { OverlayLite } from '../layers/OverlayLite';

export type OverlayProps = Pick<
  OverlayStates,
  'activateOverlay' | 'activateOverlayTimed' | 'deactivateOverlay' | 'keepOverlayActiveClassname'
> & {
  isFullscreenAllowed?: boolean;
  loaded?: boolean;
  overlayIsActive?: boolean;
  toggleFullscreen(): void;
  className?: string;
  children?: ReactNode;
};

const CONTROLS = 'button, a, input, [role], .kq-control';

const isOver = (event: MouseEvent, selector: string) =>
  !!(event.target as Element).closest(selector);

/** Shows the controls while the viewer moves the pointer or uses the keys. */
export function Overlay(props: OverlayProps) {
  const { activateOverlay, activateOverlayTimed, deactivateOverlay, toggleFullscreen } = props;
  const { overlayIsActive, isFullscreenAllowed, keepOverlayActiveClassname } = props;

  const isTouched = useRef(false);

  // Whoever rests on the bar is about to use it.
  const show = (event: PointerEvent) =>
    isOver(event, `.${keepOverlayActiveClassname}, .kq-control-bar`)
      ? activateOverlay()
      : activateOverlayTimed();

  return (
    <OverlayLite
      className={props.className}
      loaded={props.loaded}
      overlayIsActive={overlayIsActive}
      onKeyInteraction={activateOverlayTimed}
      onPointerMove={(event) => event.pointerType !== 'touch' && show(event)}
      onPointerDown={({ pointerType }) => {
        isTouched.current = pointerType === 'touch';
      }}
      // A finger has no place over the picture: it taps to see the controls, and again to hide them.
      // Shown before the click, they would be pressed by it.
      onClick={(event) => {
        if (!isTouched.current) return;
        if (overlayIsActive && !isOver(event, CONTROLS)) deactivateOverlay();
        else activateOverlayTimed();
      }}
      onPointerLeave={(event) => event.pointerType !== 'touch' && deactivateOverlay()}
      onDoubleClick={(event) => {
        if (isFullscreenAllowed && !isOver(event, CONTROLS)) toggleFullscreen();
      }}
    >
      {props.children}
    </OverlayLite>
  );
}
