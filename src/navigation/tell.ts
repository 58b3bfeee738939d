import { $authentication } from '../core/session';
import { getNetworkState } from '../device/network';
import { ALERTS, ERROR_DESCRIPTION_LABELS, ERROR_TITLE_LABELS } from '../i18n/labelKeys';
import { type AlertParams, showAlert } from './showAlert';

type Closing = Pick<AlertParams, 'onClose'> & { onPress?: () => void };
type Message = Omit<AlertParams, 'buttons'> & Closing;

/** Tells the viewer what he can only take note of. */
export const tell = ({ onPress, ...message }: Message) =>
  showAlert({ ...message, buttons: [{ text: ALERTS.OK, dismissAlert: true, onPress }] });

/**
 * Tells that what the viewer asked for could not be done now: he presses once more where he did
 * before. What the service refused is told in the words of the matter.
 */
export function tellFailure(closing: Closing = {}) {
  // That is why, and it is told by itself.
  if ($authentication.isExpiring) return;
  tell({
    title: ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE,
    subtitle: getNetworkState().isConnected
      ? ERROR_DESCRIPTION_LABELS.DEFAULT_ERROR_MESSAGE
      : ERROR_DESCRIPTION_LABELS.OFFLINE,
    ...closing,
  });
}
