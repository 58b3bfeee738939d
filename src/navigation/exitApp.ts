import { deviceFlags } from '../core/platform/deviceFlags';
import { ALERTS } from '../i18n/labelKeys';
import { $translation } from '../i18n/translationService';
import { showAlert } from './showAlert';

/** Asks the viewer to confirm leaving the app; consoles leave by a key of their own. */
export function exitApp({
  title,
  handleExit,
  showCustomAlert = false,
}: {
  title: string;
  handleExit: () => void;
  showCustomAlert?: boolean;
}): void {
  if (deviceFlags.isPlaystation4 || deviceFlags.isPlaystation5) return;
  // So early in the start there are no words to ask with.
  if (!Object.keys($translation.labels).length) {
    handleExit();
    return;
  }
  showAlert({
    title,
    showCustomAlert,
    cancelable: true,
    buttons: [
      { text: ALERTS.OK, dismissAlert: true, onPress: handleExit },
      { text: ALERTS.CANCEL, dismissAlert: true },
    ],
  });
}
