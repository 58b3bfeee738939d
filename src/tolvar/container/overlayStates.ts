/** The pointer over an element of this class holds the overlay. */
export const KEEP_OVERLAY_ACTIVE_CLASSNAME = 'kq-keep-overlay-active';

/** Whether the controls over the picture show. */
export type OverlayStates = {
  activateOverlay(): void;
  deactivateOverlay(): void;
  /** Shows them for 3 seconds. */
  activateOverlayTimed(): void;
  /** True shows and holds them; false hides them, with `timed` after 3 seconds. */
  keepOverlayActivated(keep: boolean, timed?: boolean): void;
  keepOverlayActiveClassname: string;
};

const nothing = () => {};

export const IDLE_OVERLAY_STATES: OverlayStates = {
  activateOverlay: nothing,
  deactivateOverlay: nothing,
  activateOverlayTimed: nothing,
  keepOverlayActivated: nothing,
  keepOverlayActiveClassname: KEEP_OVERLAY_ACTIVE_CLASSNAME,
};
