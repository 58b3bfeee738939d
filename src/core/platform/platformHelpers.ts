import { I18nManager, UIManager } from 'react-native';
import { restartApp } from '../../device/lifecycle';
import { Platform } from './Platform';

/** How many screens of a long list are kept drawn. */
export function getWindowSize(): number {
  if (Platform.isTVOS) return I18nManager.isRTL ? 15 : 10;
  return Platform.isWebBased ? 10 : 7;
}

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
