import { $authentication } from '../core/session';
import { getNetworkState } from '../device/network';
import {
  ALERTS,
  BUTTON_LABELS,
  ERROR_DESCRIPTION_LABELS,
  ERROR_TITLE_LABELS,
} from '../i18n/labelKeys';
import { type AlertParams, showAlert } from './showAlert';

type Closing = Pick<AlertParams, 'onClose'> & { onPress?: () => void };
type Message = Omit<AlertParams, 'buttons'> & Closing;

/** Tells the viewer what he can only take note of. */
export const tell = ({ onPress, ...message }: Message) =>
  showAlert({ ...message, buttons: [{ text: ALERTS.OK, dismissAlert: true, onPress }] });

/**
 * Tells that what the viewer asked for could not be done now. With `onRetry` it can be tried again
 * from here, else he presses once more where he did before. What the service refused is told in the
 * words of the matter.
 */
export function tellFailure({ onRetry, ...closing }: Closing & { onRetry?: () => void } = {}) {
  // That is why, and it is told by itself.
  if ($authentication.isExpiring) return;
  const message = {
    title: ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE,
    subtitle: getNetworkState().isConnected
      ? ERROR_DESCRIPTION_LABELS.DEFAULT_ERROR_MESSAGE
      : ERROR_DESCRIPTION_LABELS.OFFLINE,
  };
  if (!onRetry) {
    tell({ ...message, ...closing });
    return;
  }
  showAlert({
    ...message,
    onClose: closing.onClose,
    cancelable: true,
    buttons: [
      { text: BUTTON_LABELS.TRY_AGAIN, dismissAlert: true, onPress: onRetry },
      { text: ALERTS.CANCEL, dismissAlert: true, onPress: closing.onPress },
    ],
  });
}
