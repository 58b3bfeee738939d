import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { AccountScreen } from '../AccountScreen';
import { History } from './History';

/** The videos that the viewer has watched. */
export const HistoryContainer = () => (
  <AccountScreen screenName={ROUTE_NAMES.History}>
    <History />
  </AccountScreen>
);

export default HistoryContainer;
