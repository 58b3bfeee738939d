import { $authentication } from '../../core/session';
import { isScreenAfterLogin } from '../../navigation/navigationHelpers';

/** Whether the account's language may be applied now: right after the viewer has signed in. */
export const canUpdateLocale = () => $authentication.isLoggedIn && isScreenAfterLogin();
