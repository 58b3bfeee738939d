/*
 * Opens the account's screens and, where needed, asks for their data first. Favourites, watchlists
 * and preferences are requested anew at each visit, history only after an error, and partitions
 * not at all. Requests are dispatched without waiting, so the screen opens while the answer is
 * still on its way.
 */
import { ContentActions } from '../../data/content/actions';
import { ContentSection, Endpoints } from '../../data/content/enums';
import { AccountActions } from '../../data/user/account/actions';
import { WatchlistActions } from '../../data/user/watchlist/actions';
import { navigate } from '../../navigation/navigationService';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { getState, getStore } from '../../store';
import { ACCOUNT_CARDS_PER_PAGE } from '../../theme/grid';

/**
 * Asks for a single bucket with one page of cards. While there is no store yet, the request is
 * quietly dropped.
 */
const fetchVideos = (endpoint: Endpoints, section: ContentSection) =>
  getStore()?.dispatch(
    ContentActions.fetchContentRequest({
      endpoint,
      section,
      sectionProps: { resultPerPage: ACCOUNT_CARDS_PER_PAGE, bucketPerPage: 1 },
    }),
  );

export function fetchFavourites(): void {
  fetchVideos(Endpoints.FAVOURITE, ContentSection.FAVOURITE);
}

export function fetchWatchlists(): void {
  getStore()?.dispatch(WatchlistActions.fetchRequest());
}

export function navigateToFavourite(): void {
  fetchFavourites();
  navigate(STACK_NAMES.Account, { screen: ROUTE_NAMES.Favourites });
}

/**
 * Watchlists are a stack inside the account's stack, so the target screen is named one level
 * deeper, in params.
 */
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

/** The page asks for its videos when it is first drawn, and stays as it is from then on. */
export function navigateToHistory(): void {
  const { sections } = getState().content;
  // A section that loaded well, or that was never asked for, has no error and causes no request
  // here.
  if (sections[ContentSection.HISTORY]?.error) {
    fetchVideos(Endpoints.HISTORY, ContentSection.HISTORY);
  }
  navigate(STACK_NAMES.Account, { screen: ROUTE_NAMES.History });
}
