import { isScreenAfterLogin } from '../app/navigation/navigationHelpers';
import { $authentication } from '../auth/session';

/** Whether the account's language may be applied now: right after the viewer has signed in. */
export const canUpdateLocale = () => $authentication.isLoggedIn && isScreenAfterLogin();
