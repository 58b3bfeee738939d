import { withMappedNavigationProps } from '../../app/hooks/withMappedNavigationProps';
import { STACK_NAMES } from '../../app/navigation/routeConstants';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { Alert, type AlertProps } from './Alert';

export const PureAlertContainer = (props: AlertProps) => (
  <ScreenContainer screenName={STACK_NAMES.Alert}>
    <Alert {...props} />
  </ScreenContainer>
);

export const AlertContainer = withMappedNavigationProps(PureAlertContainer);
