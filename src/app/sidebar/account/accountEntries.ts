/*
 * Decides which entries the account's menu has and in what order. Each entry is a constant that
 * ties a route to an icon, a label key and a navigation function; getAccountEntries picks among
 * them by the realm's settings, the profile and the screens available. The conditions are read
 * afresh at each call, so the result follows the settings as they are at that moment.
 */
import { ConsentManager } from '../../../core/consent';
import { $realm } from '../../../core/realm';
import { AvailabilityState, IPartitionStatus, ProfileStatus } from '../../../core/realm/enums';
import type { RealmSettings } from '../../../core/realm/types';
import { $authentication } from '../../../core/session';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { IconName } from '../../../icons/IconName';
import { ROUTE_NAMES, STACK_NAMES } from '../../../navigation/routeConstants';
import {
  navigateToFavourite,
  navigateToHistory,
  navigateToPartitions,
  navigateToPreferences,
  navigateToWatchLists,
} from '../accountNavigation';

type AccountEntry = {
  /**
   * Serves as the name checked for availability, and in AccountStackMenu as the tab's section and
   * the match for the active route.
   */
  routeName: string;
  iconName: IconName;
  /** A label key. */
  label: string;
  onPress: () => void;
};

/** Whether the viewer has preferences to set. Menu and screens of the account both go by it. */
export const arePreferencesOffered = (): boolean =>
  !$authentication.isKidsProfile &&
  ($realm.isParentalControlEnabled ||
    $realm.isProfilesEnabled ||
    $realm.data.profileConfiguration?.status === ProfileStatus.NONE ||
    ConsentManager.hasPrivacySettingsMenuItem);

/**
 * Both conditions must hold; if the partition settings are missing, the entry is left out.
 */
const arePartitionsOffered = ({
  partitionSettings,
  optionalPartitionsStatus,
}: RealmSettings): boolean =>
  partitionSettings?.status === IPartitionStatus.PARTITIONED &&
  optionalPartitionsStatus === AvailabilityState.ENABLED;

const history: AccountEntry = {
  routeName: ROUTE_NAMES.History,
  iconName: IconName.HISTORY,
  label: BUTTON_LABELS.HISTORY,
  onPress: navigateToHistory,
};
const watchlists: AccountEntry = {
  routeName: STACK_NAMES.Watchlists,
  iconName: IconName.WATCHLIST_ADD,
  label: BUTTON_LABELS.MY_WATCHLISTS,
  onPress: navigateToWatchLists,
};
const favourites: AccountEntry = {
  routeName: ROUTE_NAMES.Favourites,
  iconName: IconName.FAVOURITE,
  label: BUTTON_LABELS.FAVOURITE,
  onPress: navigateToFavourite,
};
const preferences: AccountEntry = {
  routeName: ROUTE_NAMES.Preferences,
  iconName: IconName.LOCATION,
  label: BUTTON_LABELS.PREFERENCES,
  onPress: navigateToPreferences,
};
const partitions: AccountEntry = {
  routeName: ROUTE_NAMES.Partitions,
  iconName: IconName.CLONE,
  label: BUTTON_LABELS.PARTITIONS,
  onPress: navigateToPartitions,
};

/** The account's menu as this tenant and this profile have it. */
export function getAccountEntries(
  settings: RealmSettings,
  isScreenAvailable: (name: string) => boolean,
): AccountEntry[] {
  // The order here is the order on the screen. With watchlists enabled, a kids' profile and no
  // partitions this gives history, watchlists, false, false, of which two entries remain.
  // Watchlists and favourites never appear together.
  const entries = [
    history,
    settings.watchlistsEnabled ? watchlists : favourites,
    arePreferencesOffered() && preferences,
    arePartitionsOffered(settings) && partitions,
  ];
  // The refused entries go first, because the second filter reads routeName, which false doesn't
  // have.
  return entries
    .filter((entry) => entry !== false)
    .filter((entry) => isScreenAvailable(entry.routeName));
}
