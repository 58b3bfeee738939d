/*
 * Keeps the address of the video link last asked for and flags for the outcome of opening it. The
 * request action carries all that is needed to open the video, but the reducer stores only its
 * URL; the id, type and action reach whoever listens for the action itself.
 */
import { createAction } from '../core/createAction';

/** A link to a video, as the saga that opens it takes it. */
interface DeepLinkRequest {
  id: number;
  type: string;
  /** The whole link as received. */
  url: string;
  /** "play", "display", or whatever else the link said. */
  actionParam?: string;
}

interface DeepLinkState {
  url: string | null;
  fulfilled: boolean;
  error: boolean;
}

const deepLinkInitialState: DeepLinkState = { url: null, fulfilled: false, error: false };

export const DeepLinkActionTypes = {
  HANDLE_VOD: '[DEEP_LINK] HANDLE_VOD',
  VOD_FAILURE: '[DEEP_LINK] VOD_FAILURE',
  VOD_SUCCESS: '[DEEP_LINK] VOD_SUCCESS',
  RESET: '[DEEP_LINK] RESET',
} as const;

export const DeepLinkActions = {
  handleVodDeepLink: (payload: DeepLinkRequest) =>
    createAction(DeepLinkActionTypes.HANDLE_VOD, payload),
  handleVodFailure: () => createAction(DeepLinkActionTypes.VOD_FAILURE),
  handleVodSuccess: () => createAction(DeepLinkActionTypes.VOD_SUCCESS),
  reset: () => createAction(DeepLinkActionTypes.RESET),
};

type DeepLinkAction = ReturnType<(typeof DeepLinkActions)[keyof typeof DeepLinkActions]>;

export function deepLinkReducer(
  state: DeepLinkState = deepLinkInitialState,
  action: DeepLinkAction,
): DeepLinkState {
  switch (action.type) {
    case DeepLinkActionTypes.HANDLE_VOD:
      // A new request takes back the error of an earlier one.
      return { ...state, url: action.payload.url, error: false };
    case DeepLinkActionTypes.VOD_SUCCESS:
      return { ...state, fulfilled: true };
    case DeepLinkActionTypes.VOD_FAILURE:
      return { ...state, error: true };
    case DeepLinkActionTypes.RESET:
      // This is the shared initial object, not a copy: resetting an untouched state changes no
      // reference, and nobody may mutate the result.
      return deepLinkInitialState;
    default:
      return state;
  }
}
