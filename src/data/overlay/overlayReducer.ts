import { createAction } from '../core/createAction';
import type { OverlayRoute } from './model';

/** The open overlay, or nothing. The store imports this file: no components here. */
interface OverlayState {
  route?: OverlayRoute;
  /** Written by the opener for that route; always carries its `navigation`. */
  payload?: object;
  /** Style laid over the frame that the overlay host draws. */
  styleOverrides?: object;
}

const noOverlay: OverlayState = {};

export const OverlayActionTypes = {
  LOAD_OVERLAY: '[Overlay] LOAD_OVERLAY',
  CLOSE_OVERLAY: '[Overlay] CLOSE_OVERLAY',
} as const;

export const OverlayActions = {
  loadOverlay: (payload: OverlayState) => createAction(OverlayActionTypes.LOAD_OVERLAY, payload),
  closeOverlay: () => createAction(OverlayActionTypes.CLOSE_OVERLAY),
};

type OverlayAction = ReturnType<(typeof OverlayActions)[keyof typeof OverlayActions]>;

export function overlayReducer(
  state: OverlayState = noOverlay,
  action: OverlayAction,
): OverlayState {
  switch (action.type) {
    // Overlays are never stacked: a second one takes the first one's place.
    case OverlayActionTypes.LOAD_OVERLAY: {
      const { route, payload, styleOverrides } = action.payload;
      return { route, payload, styleOverrides };
    }
    case OverlayActionTypes.CLOSE_OVERLAY:
      return noOverlay;
    default:
      return state;
  }
}
