/*
 * Draws the alert inside a screen container marked as a layer, and exports the pair through the
 * wrapper that connects it to navigation.
 */
import { ScreenContainer } from '../../focus/ScreenContainer';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../navigation/withMappedNavigationProps';
import { Alert, type AlertProps } from './Alert';

export const PureAlertContainer = (props: AlertProps) => (
  <ScreenContainer screenName={STACK_NAMES.Alert} isLayer>
    <Alert {...props} />
  </ScreenContainer>
);

export const AlertContainer = withMappedNavigationProps(PureAlertContainer);
