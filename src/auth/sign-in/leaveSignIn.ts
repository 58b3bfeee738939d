import { $realm } from '../../core/realm';
import { $authentication } from '../../core/session';
import {
  getDefaultRoute,
  goBack,
  navigateToDefaultRoute,
  resetTo,
} from '../../navigation/navigationService';
import { navigatorRef } from '../../navigation/navigatorRef';
import { STACK_NAMES } from '../../navigation/routeConstants';

/** A link may have started the app here: nothing lies below then, and Back leads into the app. */
export function leaveSignIn(): void {
  if (navigatorRef.canGoBack()) {
    goBack();
    return;
  }
  if ($authentication.isLoggedIn || $realm.isOpenToGuests) {
    navigateToDefaultRoute(STACK_NAMES.Main, getDefaultRoute(), true);
  } else resetTo(STACK_NAMES.Guest);
}
