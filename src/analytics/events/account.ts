/** Events of signing in, signing up and the account. */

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

/**
 * The strings are the keys by which a tenant's override list finds an event, so changing one
 * silently detaches its entry. Matching is exact: an entry for 'signup.form' has no effect on
 * 'signup.form.error'. The reporting prefix is added later, so 'signup.completed' goes out as
 * 'nuvra_signup.completed' and must not carry the prefix here.
 */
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
