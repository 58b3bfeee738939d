import { I18nManager, UIManager } from 'react-native';
import { restartApp } from '../../device/lifecycle';
import { getPageAddress } from '../../device/page';
import { appBuildEnv } from './buildEnv';
import { deviceFlags } from './deviceFlags';
import { Platform } from './Platform';

export const BUILD_DETAILS = appBuildEnv;

/** Televisions whose text fields lose letters when the app sets their value. */
export const shouldApplyUncontrolledInput =
  deviceFlags.isWebOs || deviceFlags.isTizen || deviceFlags.isPlaystation5;

/** How many screens of a long list are kept drawn. */
export function getWindowSize(): number {
  if (Platform.isTVOS) return I18nManager.isRTL ? 15 : 10;
  return Platform.isWebBased ? 10 : 7;
}

/** Whether this is the preview of a change under review. */
export const isPRUrl = () => Platform.isWebBased && getPageAddress().includes('/pr/');

let isDpadOn = true;

/** While the system leaves the arrows to the app, the app moves focus itself. */
export const isFocusLeftToApp = () => !isDpadOn;

/** Lets the arrows move focus, or leaves them to the app alone. */
export function triggerAndroidDpad(isOn: boolean): void {
  if (Platform.isAndroid) isDpadOn = isOn;
  if (Platform.isAndroid) UIManager.setDpadEnabled?.(isOn);
}

export const reloadApp = () => restartApp();

export const delay = (milliseconds = 500) =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, milliseconds);
  });
