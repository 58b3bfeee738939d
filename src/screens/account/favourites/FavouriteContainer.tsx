import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { AccountScreen } from '../AccountScreen';
import { Favourite } from './Favourite';

/** The videos that the viewer has marked. */
export const FavouriteContainer = () => (
  <AccountScreen screenName={ROUTE_NAMES.Favourites}>
    <Favourite />
  </AccountScreen>
);

export default FavouriteContainer;
