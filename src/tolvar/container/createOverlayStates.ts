import { KEEP_OVERLAY_ACTIVE_CLASSNAME, type OverlayStates } from './overlayStates';
import type { PlayerState } from './playerState';
import type { TrackedStore } from './trackedStore';

const PATIENCE = 3000;

const POINTED_AT = `.${KEEP_OVERLAY_ACTIVE_CLASSNAME}:hover, .kq-control-bar:hover`;

/** Whoever rests on the controls is about to use them. After a tap, a finger rests nowhere. */
const isPointedAt = (layer?: HTMLElement) =>
  matchMedia('(hover: hover)').matches && !!layer?.querySelector(POINTED_AT);

type Surroundings = { getLayer(): HTMLElement | undefined; state: TrackedStore<PlayerState> };

export function createOverlayStates({ getLayer, state }: Surroundings): OverlayStates {
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** A drag goes on although the pointer has left the controls. */
  let isHeld = false;

  const show = (isOverlayActive: boolean) => {
    clearTimeout(timer);
    state.set({ isOverlayActive });
  };
  const showTimed = () => {
    show(true);
    if (isHeld) return;
    timer = setTimeout(() => (isPointedAt(getLayer()) ? showTimed() : show(false)), PATIENCE);
  };

  return {
    activateOverlay: () => show(true),
    activateOverlayTimed: showTimed,
    deactivateOverlay: () => show(isHeld),
    keepOverlayActivated: (keep, timed) => {
      isHeld = keep;
      if (!keep && timed) showTimed();
      else show(keep);
    },
    keepOverlayActiveClassname: KEEP_OVERLAY_ACTIVE_CLASSNAME,
  };
}
