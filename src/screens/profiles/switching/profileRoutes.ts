import { UserProfileActions } from '../../../data/user/profiles/actions';
import { FocusKeys } from '../../../focus/focusKeys';
import { screenFocusKeys } from '../../../focus/state';
import { profileChangeReloadHandler } from '../../../navigation/navigationHelpers';
import {
  getActiveRoute,
  getDefaultRoute,
  navigate,
  navigateToDefaultRoute,
} from '../../../navigation/navigationService';
import { ROUTE_NAMES, STACK_NAMES } from '../../../navigation/routeConstants';
import { getStore } from '../../../store';
import type { EditType } from '../editor/vocabulary';

/** From the choice of a profile to the sections. */
export function navigateToDefaultAfterProfileSelection(): void {
  profileChangeReloadHandler();
  navigateToDefaultRoute(STACK_NAMES.Main, getDefaultRoute(), true);
}

/** Moves among the screens of the profiles. */
export const openProfileScreen = (screen: string, params?: object): void =>
  navigate(STACK_NAMES.Profile, { screen, params });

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
