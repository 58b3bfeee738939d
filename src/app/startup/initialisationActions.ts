/*
 * Dispatches the requests that fill the store for a session, according to whether the viewer is a
 * guest and the tenant has live content. Nothing is awaited, so callers go on before any answer
 * has come, and without a store both functions do nothing.
 */
import { $realm } from '../../core/realm';
import { $authentication } from '../../core/session';
import { ContentActions } from '../../data/content/actions';
import { LiveEventActions } from '../../data/content/liveEvent/actions';
import { MenuActions } from '../../data/content/menu/actions';
import { AccountActions } from '../../data/user/account/actions';
import { AccountHolderActions } from '../../data/user/accountHolder';
import { UserProfileActions } from '../../data/user/profiles/actions';
import { getStore } from '../../store';

export const FIRST_LIVE_PAGE = { p: 1, rpp: 10 };

/** Empties what was loaded and asks for what every session needs. */
export async function dispatchInitialisationActions(refetch = false): Promise<void> {
  const store = getStore();
  if (!store) return;
  store.dispatch(ContentActions.empty());
  // Preferences and the menu are asked for only on request, as when a viewer enters a session; the
  // content is emptied either way.
  if (refetch) {
    store.dispatch(AccountActions.fetchUserPreferencesRequest());
    store.dispatch(MenuActions.fetchRequest({ deviceType: 'TV' }));
  }
  requestSessionData();
}

/** Profiles and what is live. */
export function requestSessionData(): void {
  const store = getStore();
  if (!store) return;
  // Guests get neither a profile list nor an account request, but the live page below is fetched
  // for them too.
  if (!$authentication.isGuest) {
    if ($realm.isProfilesEnabled) store.dispatch(UserProfileActions.fetchProfileListRequest());
    store.dispatch(AccountHolderActions.fetchRequest());
  }
  if ($realm.data.settings.hasLive) {
    store.dispatch(LiveEventActions.fetchRequest(FIRST_LIVE_PAGE));
  }
}
