/*
 * Holds in the store what was last reported about the app's surroundings: whether it is in sight,
 * whether there is a network and how the device's subtitle setting stands. A report becomes an
 * action through a creator, and the reducer writes its value into one field and leaves the others
 * as they are. A reset brings back the assumptions made before the first report.
 */
import { createAction } from '../core/createAction';

// The host integrations report the very same texts.
export const VisibilityStatus = { HIDDEN: 'hidden', VISIBLE: 'visible' } as const;
/**
 * Shares its name with the constant and is the union of its values, here 'hidden' | 'visible', so
 * a value added there is allowed here at once.
 */
export type VisibilityStatus = (typeof VisibilityStatus)[keyof typeof VisibilityStatus];

export const NetworkStatus = { CONNECTED: 'connected', DISCONNECTED: 'disconnected' } as const;
export type NetworkStatus = (typeof NetworkStatus)[keyof typeof NetworkStatus];

export const DeviceSubtitleSetting = { ON: 'on', OFF: 'off' } as const;
export type DeviceSubtitleSetting =
  (typeof DeviceSubtitleSetting)[keyof typeof DeviceSubtitleSetting];

interface AppLifecycleState {
  visibilityStatus: VisibilityStatus;
  networkStatus: NetworkStatus;
  /** Null while the device has not reported its setting. */
  deviceSubtitleSetting: DeviceSubtitleSetting | null;
}

/**
 * The app counts as visible and connected until something else is reported.
 */
const initialState: AppLifecycleState = {
  visibilityStatus: VisibilityStatus.VISIBLE,
  networkStatus: NetworkStatus.CONNECTED,
  deviceSubtitleSetting: null,
};

const AppLifecycleActionTypes = {
  SET_VISIBILITY_STATUS: '[AppLifecycle] SET_VISIBILITY_STATUS',
  SET_NETWORK_STATUS: '[AppLifecycle] SET_NETWORK_STATUS',
  SET_DEVICE_SUBTITLE_SETTING: '[AppLifecycle] SET_DEVICE_SUBTITLE_SETTING',
  RESET_STATE: '[AppLifecycle] RESET_STATE',
} as const;

export const AppLifecycleActions = {
  setAppVisibilityStatus: (visibilityStatus: VisibilityStatus) =>
    createAction(AppLifecycleActionTypes.SET_VISIBILITY_STATUS, { visibilityStatus }),
  setAppNetworkStatus: (networkStatus: NetworkStatus) =>
    createAction(AppLifecycleActionTypes.SET_NETWORK_STATUS, { networkStatus }),
  setDeviceSubtitleSetting: (deviceSubtitleSetting: DeviceSubtitleSetting) =>
    createAction(AppLifecycleActionTypes.SET_DEVICE_SUBTITLE_SETTING, { deviceSubtitleSetting }),
  resetAppLifecycleState: () => createAction(AppLifecycleActionTypes.RESET_STATE, {}),
};

/**
 * Derived from the creators, so a new one joins the union by itself; the reducer's switch then
 * narrows the payload by the action's type.
 */
type AppLifecycleAction = ReturnType<
  (typeof AppLifecycleActions)[keyof typeof AppLifecycleActions]
>;

export function appLifecycleReducer(
  state: AppLifecycleState = initialState,
  action: AppLifecycleAction,
): AppLifecycleState {
  switch (action.type) {
    case AppLifecycleActionTypes.SET_VISIBILITY_STATUS:
      return { ...state, visibilityStatus: action.payload.visibilityStatus };
    case AppLifecycleActionTypes.SET_NETWORK_STATUS:
      return { ...state, networkStatus: action.payload.networkStatus };
    case AppLifecycleActionTypes.SET_DEVICE_SUBTITLE_SETTING:
      return { ...state, deviceSubtitleSetting: action.payload.deviceSubtitleSetting };
    case AppLifecycleActionTypes.RESET_STATE:
      // The copy is a new object even when nothing had changed, so a comparison by reference sees
      // a change.
      return { ...initialState };
    default:
      // Foreign actions must give back the same object, by which Redux tells that nothing changed.
      return state;
  }
}
