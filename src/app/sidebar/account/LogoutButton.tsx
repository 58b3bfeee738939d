/*
 * Draws the button that signs the viewer out, with a confirmation in between. The press only opens
 * the alert; the session ends when OK is chosen there. The button's native view is kept in state,
 * so that the button can name itself as the next stop downwards.
 */
import { useCallback, useState } from 'react';
import type { View } from 'react-native';
import { $authentication } from '../../../core/session';
import { FocusGuide, useFocusGuideDestinationRef } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { ALERTS, BUTTON_LABELS } from '../../../i18n/labelKeys';
import { useLabels } from '../../../i18n/useLabels';
import { showAlert } from '../../../navigation/showAlert';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { accountStyles } from './styles';

const askToLogOut = () =>
  showAlert({
    title: ALERTS.LOGOUT_CONFIRMATION,
    cancelable: true,
    buttons: [
      // The way to the next screen takes the alert away too.
      {
        text: ALERTS.OK,
        // Logging out is asynchronous and nobody waits for it here, so a failure is caught and
        // logged instead of ending as an unhandled rejection.
        onPress: () => {
          $authentication
            .logout()
            .catch((error) => console.warn('The viewer could not be signed out', error));
        },
      },
      { text: ALERTS.CANCEL, dismissAlert: true },
    ],
  });

export function LogoutButton({ expanded }: { expanded: boolean }) {
  const { value: label } = useLabels([BUTTON_LABELS.LOGOUT])[BUTTON_LABELS.LOGOUT];
  const [view, setView] = useState<View | null>(null);
  // A ref is also called with null when its view goes away. Skipping that keeps the last view and
  // saves a pointless state change.
  const keepView = useCallback((drawn: object | null) => {
    if (drawn) setView(drawn as View);
  }, []);
  // The view is known only after the first drawing; storing it triggers a second one, in which
  // nextFocusDown is set.
  const { destinations, ref } = useFocusGuideDestinationRef(keepView);
  return (
    <FocusGuide destinations={destinations}>
      <Button
        text={label}
        accessibilityLabel={label}
        focusKey={`${FocusKeys.SIDE_NAV_BAR}-${FocusKeys.LOGOUT}`}
        focusableRef={ref}
        // Nothing lies below.
        nextFocusDown={view as unknown as number}
        backgroundColor={BackgroundColor.SECONDARY}
        iconOnly={!expanded}
        disableZoom
        style={accountStyles.button}
        onPress={askToLogOut}
      />
    </FocusGuide>
  );
}
