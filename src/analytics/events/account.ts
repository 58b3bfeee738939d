/** Events of signing in, signing up and the account. */

export const AccountEvents = {
  DELETE_STARTED: 'account.delete.started',
  DELETE_NEXT: 'account.delete.next',
  DELETE_CANCELLED: 'account.delete.cancelled',
  DELETE_CONSENT: 'account.delete.consent',
  DELETE_ERROR: 'account.delete.error',
  DELETE_CONFIRMED: 'account.delete.confirmed',
  TAB_CHANGED: 'account.tab.changed',
  PROFILE_EDITED: 'account.profile.edited',
  PROFILE_SUBMITTED: 'account.profile.submitted',
  PROFILE_ERROR: 'account.profile.error',
  ADDRESS_EDITED: 'account.address.edited',
  ADDRESS_SUBMITTED: 'account.address.submitted',
  ADDRESS_ERROR: 'account.address.error',
  CONSENT_UPDATED: 'account.consent.updated',
  CONSENT_ERROR: 'account.consent.error',
  PASSWORD_UPDATED: 'account.password.updated',
} as const;

export const LoginEvents = {
  SUCCESS: 'login.success',
  ERROR: 'login.error',
  STARTED: 'login.form.started',
  FORGOTTEN_PASSWORD: 'login.forgotten-password.click',
  FORGOTTEN_PASSWORD_SUBMITTED: 'login.forgotten-password.submitted',
  FORGOTTEN_PASSWORD_ERROR: 'login.forgotten-password.error',
  PASSWORD_RESET_FIELD_FOCUS: 'login.password-reset.field.focused',
  FIELD_FOCUSED: 'login.field.focused',
  BUTTON_NEXT_PRESSED: 'login.button.next.pressed',
  CLOSED: 'login.closed',
  CANCELED: 'login.canceled',
} as const;

export const SignupEvents = {
  FORM_STARTED: 'signup.form.started',
  FORM_SUBMITTED: 'signup.form.submitted',
  FORM_ACCEPTED: 'signup.form.accepted',
  TERMS_ACCEPTED: 'signup.terms.accepted',
  FORM_ERROR: 'signup.form.error',
  FIELD_FOCUSED: 'signup.field.focused',
  BUTTON_NEXT_PRESSED: 'signup.button.next.pressed',
  BUTTON_SUBMIT_PRESSED: 'signup.button.submit.pressed',
  STEP_PRESSED: 'signup.step.pressed',
  CLOSED: 'signup.closed',
  CANCELED: 'signup.canceled',
  TERMS_CLOSED: 'signup.terms.closed',
  SIGNUP_COMPLETED: 'signup.completed',
} as const;

export const UserProfilesEvents = {
  SWITCH: 'user-profiles.switch',
  CREATE: 'user-profiles.create',
  DELETE: 'user-profiles.delete',
} as const;

export const PreferencesEvents = {
  OPEN: 'preferences.open',
  CLOSE: 'preferences.close',
  UPDATE: 'preferences.update',
  PLAYBACK_QUALITY_SET: 'preferences.playback.quality.set',
} as const;
