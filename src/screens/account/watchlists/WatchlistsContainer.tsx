import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { WATCHLIST_PAGE_ID } from '../../../theme/testIds';
import { AccountScreen } from '../AccountScreen';
import { Watchlists } from './Watchlists';

/** The lists that the viewer has made or was given. */
export const WatchlistsContainer = () => (
  <AccountScreen
    screenName={ROUTE_NAMES.WatchlistsSelection}
    testID={WATCHLIST_PAGE_ID.WATCHLIST_SELECTION_SCREEN}
  >
    <Watchlists />
  </AccountScreen>
);

export default WatchlistsContainer;
