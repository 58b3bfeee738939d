import { KEEP_OVERLAY_ACTIVE_CLASSNAME, type OverlayStates } from './overlayStates';
import type { PlayerState } from './playerState';
import type { TrackedStore } from './trackedStore';

const PATIENCE = 3000;

export function createOverlayStates(state: TrackedStore<PlayerState>): OverlayStates {
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** A drag goes on although the pointer has left the controls. */
  let isHeld = false;

  const show = (isOverlayActive: boolean) => {
    clearTimeout(timer);
    state.set({ isOverlayActive });
  };
  const showTimed = () => {
    show(true);
    if (!isHeld) timer = setTimeout(() => show(false), PATIENCE);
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
