/** What the sign-in screen shows: how to sign in from a phone, the form for e-mail and password. */
type LoginModes = { isPinMode: boolean; isEmailMode: boolean };

export const PIN_MODE: LoginModes = { isPinMode: true, isEmailMode: false };
export const EMAIL_MODE: LoginModes = { isPinMode: false, isEmailMode: true };
const BOTH_MODES: LoginModes = { isPinMode: true, isEmailMode: true };

/** What neither the tenant nor the caller has decided is offered as well. */
export function getFirstModes(pinLoginEnabled?: boolean, showPinLogin?: boolean): LoginModes {
  if (pinLoginEnabled === undefined) return BOTH_MODES;
  if (!pinLoginEnabled || showPinLogin === false) return EMAIL_MODE;
  return showPinLogin ? PIN_MODE : BOTH_MODES;
}
