import { userProfileActionCreators as UserProfileActions } from '../../../data/user/userProfile/actions';
import { FocusKeys } from '../../../focus/focusKeys';
import { screenFocusKeys } from '../../../focus/state';
import { getCurrentRoute, profileChangeReloadHandler } from '../../../navigation/navigationHelpers';
import {
  getActiveRoute,
  getDefaultRoute,
  navigate,
  navigateToDefaultRoute,
  redirectToDeepLink,
} from '../../../navigation/navigationService';
import { navigatorRef } from '../../../navigation/navigatorRef';
import { ROUTE_NAMES, STACK_NAMES } from '../../../navigation/routeConstants';
import { getStore } from '../../../store';
import type { EditType } from '../editor/vocabulary';

type Link = { stackName: string; params?: object };

/** A page that was asked for before it was known who is watching. */
const getWaitingLink = () =>
  (getCurrentRoute(navigatorRef.getRootState()).params as { deepLinkData?: Link } | undefined)
    ?.deepLinkData;

/** From the choice of a profile to the sections, or to the page that waits for it. */
export function navigateToDefaultAfterProfileSelection(): void {
  profileChangeReloadHandler();
  const section = getDefaultRoute();
  const link = getWaitingLink();
  if (link) redirectToDeepLink(section, link);
  else navigateToDefaultRoute(STACK_NAMES.Main, section, true);
}

/** Moves among the screens of the profiles; a page that waits goes on waiting. */
export function openProfileScreen(screen: string, params?: object): void {
  const deepLinkData = getWaitingLink();
  navigate(STACK_NAMES.Profile, { ...(deepLinkData && { deepLinkData }), screen, params });
}

const EDIT_SUFFIX = `-${FocusKeys.EDIT_AVATAR_ICON}`;

/** A profile that is still to be made has no id. */
export type EditorParams = { id?: string; editType: EditType };

/** Whoever comes back from the editor is on the profile again, not on its small edit button. */
export function openEditor(params: EditorParams, openerKey?: string): void {
  const { id } = params;
  // Before the editor is drawn: a draft begins with what is shown first.
  if (id) getStore()?.dispatch(UserProfileActions.fetchProfileRequest({ id }));
  const route = getActiveRoute()?.key;
  if (route && openerKey) screenFocusKeys.set(route, openerKey.replace(EDIT_SUFFIX, ''));
  openProfileScreen(ROUTE_NAMES.EditProfile, params);
}
