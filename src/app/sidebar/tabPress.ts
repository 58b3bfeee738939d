/*
 * Carries out the press of a sidebar tab. The item is turned into a target, the sidebar folds, and
 * the target's kind decides what is refreshed and where navigation goes. Fetches and refreshes are
 * started before the navigation and are not waited for.
 */
import { CommonActions } from '@react-navigation/native';
import { $authentication } from '../../core/session';
import type { NavigationMenuItem } from '../../data/content/menu/types';
import { screenFocusKeys } from '../../focus/state';
import { getActiveRoute, navigate, openSection } from '../../navigation/navigationService';
import { navigatorRef } from '../../navigation/navigatorRef';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { getRouteSection } from '../../navigation/routeSection';
import { refreshSection } from '../../store/refreshSection';
import { fetchFavourites, fetchWatchlists } from './accountNavigation';
import { getSectionText, getTabTarget } from './tabTarget';

const refreshNamedSection = (name: string) => refreshSection(getRouteSection({ name }).section);

/** The screen shows from its beginning, whatever had focus on it. */
function forgetFocus(screen: string): void {
  // React Navigation starts a generated route key with the route's name, so a search for the name
  // finds the entries without knowing the rest of the key.
  for (const key of screenFocusKeys.keys()) if (key.includes(screen)) screenFocusKeys.delete(key);
}

function showSection(section: string): void {
  const route = getActiveRoute();
  if (route?.name === ROUTE_NAMES.CustomSection) {
    // The custom section screen is already in front, so it gets the new section as a parameter
    // instead of being opened again; source names the route that is meant.
    navigatorRef.dispatch({ ...CommonActions.setParams({ section }), source: route.key });
    return;
  }
  refreshSection(section);
  openSection(section);
}

type Sidebar = { collapse: () => void; openLiveNow: () => void };

export function pressTab(item: NavigationMenuItem, { collapse, openLiveNow }: Sidebar): void {
  const target = getTabTarget(item, $authentication.isLoggedIn);
  const isSearch = target.kind === 'main' && target.screen === ROUTE_NAMES.Search;
  // Returns before the sidebar folds, so this press changes nothing.
  if (isSearch && getActiveRoute()?.name === ROUTE_NAMES.Search) return;

  collapse();
  switch (target.kind) {
    case 'account':
      if (target.screen === ROUTE_NAMES.Favourites) fetchFavourites();
      if (target.screen === STACK_NAMES.Watchlists) fetchWatchlists();
      refreshNamedSection(getSectionText(item));
      navigate(STACK_NAMES.Account, { screen: target.screen });
      break;
    case 'main':
      refreshNamedSection(getSectionText(item));
      navigate(STACK_NAMES.Main, { screen: target.screen });
      forgetFocus(target.screen);
      break;
    case 'liveNow':
      openLiveNow();
      break;
    case 'section':
      showSection(target.section);
      break;
    case 'login':
      navigate(STACK_NAMES.Authentication, { screen: ROUTE_NAMES.Login });
      break;
    case 'stack':
      // A name that is no known stack only folds the sidebar.
      if (Object.hasOwn(STACK_NAMES, target.name)) navigate(target.name);
  }
}
