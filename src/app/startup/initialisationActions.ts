import { $realm } from '../../core/realm';
import { $authentication } from '../../core/session';
import { ContentActions } from '../../data/content/actions';
import { LiveEventActions } from '../../data/content/liveEvent/actions';
import { MenuActions } from '../../data/content/menu/actions';
import { accountActionCreators as AccountActions } from '../../data/user/account/actions';
import { ProfileActions } from '../../data/user/profile';
import { userProfileActionCreators as UserProfileActions } from '../../data/user/userProfile/actions';
import { getStore } from '../../store';

export const FIRST_LIVE_PAGE = { p: 1, rpp: 10 };

/** Empties what was loaded and asks for what every session needs: profiles and what is live. */
export async function dispatchInitialisationActions(refetch = false): Promise<void> {
  const store = getStore();
  if (!store) return;
  store.dispatch(ContentActions.empty());
  if (refetch) {
    store.dispatch(AccountActions.fetchUserPreferencesRequest());
    store.dispatch(MenuActions.fetchRequest({ deviceType: 'TV' }));
  }
  if (!$authentication.isGuest) {
    if ($realm.isProfilesEnabled) store.dispatch(UserProfileActions.fetchProfileListRequest());
    store.dispatch(ProfileActions.fetchProfileRequest());
  }
  if ($realm.data.settings.hasLive) {
    store.dispatch(LiveEventActions.fetchRequest(FIRST_LIVE_PAGE));
  }
}
