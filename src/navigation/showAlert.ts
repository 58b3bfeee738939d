import { Alert, I18nManager } from 'react-native';
import { Platform } from '../core/platform/Platform';
import type { LabelTokens } from '../i18n/format';
import { translate } from '../i18n/translationService';
import { getActiveSceneName, navigate } from './navigationService';
import { STACK_NAMES } from './routeConstants';

export type AlertButton = {
  /** A label key. */
  text: string;
  onPress?: () => void;
  /** Closes the alert before `onPress` runs; a system dialog closes by itself. */
  dismissAlert?: boolean;
};

export type AlertParams = {
  /** Label keys of the heading and the line below it. */
  title?: string;
  subtitle?: string;
  tokens?: LabelTokens;
  /** Ready texts in their place. */
  translatedTitle?: string;
  translatedSubTitle?: string;
  markdown?: string;
  buttons: AlertButton[];
  cancelable?: boolean;
  showCustomAlert?: boolean;
  errorCode?: string;
  /** Told when the app's own screen has gone, also by Back, which leaves a question unanswered. */
  onClose?: () => void;
};

const toText = (ready = '', key = '', tokens?: LabelTokens) =>
  ready || (key && translate(key, tokens));

/** Puts a message with buttons in front of the viewer: the device's own dialog, or the app's screen. */
export function showAlert({ showCustomAlert = false, ...params }: AlertParams): void {
  const buttons = params.buttons.map((button) => ({ ...button, text: translate(button.text) }));
  // The device's dialog draws no markdown, and does not turn with the direction of the app.
  const isOwnScreenWanted =
    showCustomAlert ||
    Platform.isWebBased ||
    Boolean(params.markdown) ||
    (Platform.isAndroid && I18nManager.isRTL);
  // Nothing leads back to the splash, so a screen over it could not be closed.
  if (isOwnScreenWanted && getActiveSceneName() !== STACK_NAMES.Splash) {
    navigate(STACK_NAMES.Alert, { ...params, buttons });
    return;
  }
  const { title, subtitle, translatedTitle, translatedSubTitle, tokens, cancelable } = params;
  Alert.alert(
    toText(translatedTitle, title, tokens),
    toText(translatedSubTitle, subtitle, tokens),
    buttons,
    // Back on a message that has OK alone is its OK.
    buttons.length > 1
      ? { cancelable: cancelable ?? false }
      : { cancelable: true, onDismiss: buttons[0]?.onPress },
  );
}
