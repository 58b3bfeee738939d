import { ContentActions } from '../../data/content/actions';
import { ContentSection, Endpoints } from '../../data/content/enums';
import { AccountActions } from '../../data/user/account/actions';
import { WatchlistActions } from '../../data/user/watchlist/actions';
import { navigate } from '../../navigation/navigationService';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { getStore } from '../../store';
import { ACCOUNT_CARDS_PER_PAGE } from '../../theme/grid';

export function fetchFavourites(): void {
  getStore()?.dispatch(
    ContentActions.fetchContentRequest({
      endpoint: Endpoints.FAVOURITE,
      section: ContentSection.FAVOURITE,
      sectionProps: { resultPerPage: ACCOUNT_CARDS_PER_PAGE, bucketPerPage: 1 },
    }),
  );
}

export function fetchWatchlists(): void {
  getStore()?.dispatch(WatchlistActions.fetchRequest());
}

export function navigateToFavourite(): void {
  fetchFavourites();
  navigate(STACK_NAMES.Account, { screen: ROUTE_NAMES.Favourites });
}

export function navigateToWatchLists(): void {
  fetchWatchlists();
  navigate(STACK_NAMES.Account, {
    screen: STACK_NAMES.Watchlists,
    params: { screen: ROUTE_NAMES.WatchlistsSelection },
  });
}

export function navigateToPreferences(): void {
  getStore()?.dispatch(AccountActions.fetchUserPreferencesRequest());
  navigate(STACK_NAMES.Account, { screen: ROUTE_NAMES.Preferences });
}

export const navigateToPartitions = () =>
  navigate(STACK_NAMES.Account, { screen: ROUTE_NAMES.Partitions });

export const navigateToHistory = () =>
  navigate(STACK_NAMES.Account, { screen: ROUTE_NAMES.History });
