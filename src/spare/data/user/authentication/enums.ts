/*
 * Names the flows, form steps, fields, field types and rule variants that the authentication code
 * shares. The constants are plain objects, and several have a type derived from their values, so a
 * new entry widens the type by itself. Field names and types extend the realm's lists with entries
 * that only the forms need.
 */
import { FieldNames, FieldTypes } from '../../../../core/realm/enums';

/** The ways to sign in or sign up. */
export const FlowId = {
  APPLE_ID: 'appleId',
  FACEBOOK: 'facebook',
  FIREBASE_APPLE_ID: 'firebaseAppleId',
  FIREBASE_FACEBOOK: 'firebaseFacebook',
  FIREBASE_GOOGLE: 'firebaseGoogle',
  FIREBASE_ID_LOGIN: 'firebaseIdLogin',
  FIREBASE_ID_PASSWORD_RESET: 'firebaseIdPasswordReset',
  FIREBASE_ID_REGISTER: 'firebaseIdRegister',
  GOOGLE: 'google',
  MISSING_INFORMATION: 'missingInformation',
  OPEN_ID_CONNECT_LOGIN: 'openIdConnectLogin',
  OPEN_ID_CONNECT_REGISTER: 'openIdConnectRegister',
  DOVRIN_ID_LOGIN: 'dovrinIdLogin',
  QUORIN_ID_LOGIN: 'quorinIdLogin',
  QUORIN_ID_PASSWORD_RESET: 'quorinPasswordReset',
  QUORIN_ID_REGISTER: 'quorinIdRegister',
} as const;
/**
 * Shares its name with the object above: FlowId.GOOGLE is a value, while FlowId in a type position
 * is the union of all the values.
 */
export type FlowId = (typeof FlowId)[keyof typeof FlowId];

export const AuthenticationStepType = { PARTITION: 'partitions', FORM: 'form' } as const;
export const MissingInformationStatus = { MISSING: 'MISSING', NONE: 'NONE' } as const;

/**
 * The values are the keys under which a flow stores its fields, and the address names are also
 * matched against the field names in a country's address rules. Changing one therefore breaks
 * lookups, not only labels.
 */
const LocalFieldNames = {
  ADDRESS_COUNTRY: 'countryCode',
  ADDRESS_STATE: 'administrativeLevel1',
  ADDRESS_LINE_1: 'line1',
  ADDRESS_POST_CODE: 'postalCode',
  EMAIL: 'email',
  GENDER_DROPDOWN: 'genderDropdown',
  GENDER_TEXT: 'genderText',
  PASSWORD: 'password',
  PASSWORD_CONFIRM: 'passwordConfirm',
  PHONE_COUNTRY_CODE: 'phoneCountryCode',
} as const;

/**
 * The local names come last and win where both lists have the same key.
 */
export const AuthenticationFieldNameEnum = { ...FieldNames, ...LocalFieldNames } as const;
export type AuthenticationFieldName =
  (typeof AuthenticationFieldNameEnum)[keyof typeof AuthenticationFieldNameEnum];

export const AuthenticationFieldTypesEnum = { ...FieldTypes, DROPDOWN: 'DROPDOWN' } as const;
export type AuthenticationFieldType =
  (typeof AuthenticationFieldTypesEnum)[keyof typeof AuthenticationFieldTypesEnum];

/** When a form checks a field. */
export const ValidationTriggerType = {
  INACTIVE: 'INACTIVE',
  ON_CHANGE: 'ON_CHANGE',
  SUBMIT: 'SUBMIT',
} as const;

/** Rules that a field has in one form only. */
export const RulesetVariant = { PASSWORD_REGISTER: 'passwordRegister' } as const;
export type RulesetVariant = (typeof RulesetVariant)[keyof typeof RulesetVariant];
