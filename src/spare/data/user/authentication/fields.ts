/*
 * Builds the form fields for sign-in, sign-up and address entry. Each builder describes a field as
 * a draft and passes it to toField, which adds the start value, the error flag and the validation
 * rules. Address line, state and post code go through toAddressField first, where the selected
 * country may override the defaults. The builders keep no state, so a change of country needs new
 * fields.
 */
import { getCountryDropdownOptions, getStateDropdownOptions } from './dropdownOptions';
import {
  AuthenticationFieldNameEnum as Field,
  AuthenticationFieldTypesEnum as FieldType,
  RulesetVariant,
} from './enums';
import { FormValidationRules } from './rules';
import type { AuthenticationCountry, DropdownOption, FieldConfiguration, FormField } from './types';

/**
 * A field as the builders describe it. The error flag and the rules are left out because toField
 * sets them.
 */
type FieldDraft = Omit<FormField, 'error' | 'validationRules'>;

/**
 * The order of the entries matters. The empty value stands before the draft, so a draft may bring
 * its own; error and validationRules stand after it, so a draft cannot replace them. The rules are
 * worked out from the draft and the optional variant.
 */
const toField = <Draft extends FieldDraft>(draft: Draft, variant?: RulesetVariant) => ({
  value: '',
  ...draft,
  error: false,
  validationRules: FormValidationRules.getRuleset(draft, variant),
});

const EMAIL_FIELD = {
  fieldName: Field.EMAIL,
  fieldType: FieldType.EMAIL,
  fieldLabel: 'email',
  invalidMessageLabel: 'validEmailRequired',
  isRequiredMessageLabel: 'pleaseProvideYourEmail',
  required: true,
  isVisible: true,
};

const PASSWORD_FIELD = {
  fieldName: Field.PASSWORD,
  fieldType: FieldType.PASSWORD,
  fieldLabel: 'password',
  invalidMessageLabel: 'passwordRequirementRules',
  isRequiredMessageLabel: 'passwordRequired',
  required: true,
  isVisible: true,
};

/**
 * Each call makes a new object, so a change to one form's field does not reach the shared
 * constant.
 */
export const getEmailField = (): FormField => toField(EMAIL_FIELD);
export const getPasswordField = (): FormField => toField(PASSWORD_FIELD);

/**
 * The variant selects the rules for choosing a new password; getPasswordField passes none, so
 * signing in is not held to them.
 */
export const getRegisterPasswordField = (): FormField =>
  toField({ ...PASSWORD_FIELD, fieldLabel: 'createPassword' }, RulesetVariant.PASSWORD_REGISTER);

/**
 * Has its own field name, so both passwords can stand in one flow, and passes no variant. Its
 * message is about a mismatch, not about the password's form.
 */
export const getRegisterPasswordConfirmField = (): FormField =>
  toField({
    ...PASSWORD_FIELD,
    fieldName: Field.PASSWORD_CONFIRM,
    fieldLabel: 'confirmPassword',
    invalidMessageLabel: 'passwordsDontMatch',
  });

/** Only a country that must be given is filled in beforehand. */
export function getAddressCountryDropdownField(
  configuration: Partial<FieldConfiguration>,
  countries: AuthenticationCountry[],
  selectedCountry?: AuthenticationCountry,
  defaultCountry?: AuthenticationCountry,
): FormField {
  // The configuration may be partial: a missing required counts as false, which also leaves the
  // value empty, and missing labels get defaults below.
  const { required = false, order, regexValidation } = configuration;
  return toField({
    fieldName: Field.ADDRESS_COUNTRY,
    fieldType: FieldType.DROPDOWN,
    fieldLabel: configuration.fieldLabel ?? 'addressField',
    invalidMessageLabel: configuration.invalidMessageLabel ?? 'addressFieldIsInvalid',
    isRequiredMessageLabel: configuration.isRequiredMessageLabel ?? 'addressFieldIsRequired',
    required,
    isVisible: true,
    order,
    regexValidation,
    value: (required && (selectedCountry ?? defaultCountry)?.iso3166alpha2) || '',
    dropdownOptions: getCountryDropdownOptions(countries),
  });
}

/** A field of which the country tells whether, and how, it is asked. */
function toAddressField(defaults: FieldDraft, country?: AuthenticationCountry): FormField {
  // The country's rules are searched by the field name of the defaults, so that name must equal
  // the one used in the rules.
  const entry = country?.addressRequiredFields?.find(
    ({ fieldName }) => fieldName === defaults.fieldName,
  );
  // The country's entry is spread over the defaults: a default order of 8 becomes 3 if the entry
  // says 3. Without an entry the field is still made, with its defaults, but hidden. isVisible
  // comes last, so the entry cannot change it.
  return toField({ ...defaults, ...entry, isVisible: Boolean(entry) });
}

/**
 * Options and visibility are taken from the same country, so the list cannot belong to another
 * one. The default orders put the address line at 6, the state at 7 and the post code at 8.
 */
export const getAddressStateSelectField = (country?: AuthenticationCountry): FormField =>
  toAddressField(
    {
      fieldName: Field.ADDRESS_STATE,
      fieldType: FieldType.DROPDOWN,
      fieldLabel: 'addressCountryState',
      invalidMessageLabel: 'addressAdministrativeLevel1IsInvalid',
      isRequiredMessageLabel: 'administrativeLevel1FieldIsRequired',
      required: true,
      order: 7,
      dropdownOptions: getStateDropdownOptions(country),
    },
    country,
  );

export const getAddressPostCodeField = (country?: AuthenticationCountry): FormField =>
  toAddressField(
    {
      fieldName: Field.ADDRESS_POST_CODE,
      fieldType: FieldType.TEXT,
      fieldLabel: 'addressCountryPostCode',
      invalidMessageLabel: 'addressPostalCodeIsInvalid',
      isRequiredMessageLabel: 'postalCodeFieldIsRequired',
      required: true,
      order: 8,
    },
    country,
  );

export const getAddressLine1Field = (country?: AuthenticationCountry): FormField =>
  toAddressField(
    {
      fieldName: Field.ADDRESS_LINE_1,
      fieldType: FieldType.TEXT,
      fieldLabel: 'addressLine1',
      invalidMessageLabel: 'addressLine1IsInvalid',
      isRequiredMessageLabel: 'line1FieldIsRequired',
      required: true,
      order: 6,
    },
    country,
  );

/**
 * The configuration supplies labels, order and whether the field is required. It is spread first,
 * so the name, type, empty value and visibility set here hold whatever it contains.
 */
export const getGenderDropdownField = (
  dropdownOptions: DropdownOption[],
  configuration: FieldConfiguration,
): FormField =>
  toField({
    ...configuration,
    fieldName: Field.GENDER_DROPDOWN,
    fieldType: FieldType.DROPDOWN,
    value: '',
    isVisible: true,
    dropdownOptions,
  });

/** Shows once the dropdown says "other". */
export const getGenderCustomInputField = ({ order }: FieldConfiguration): FormField =>
  toField({
    fieldName: Field.GENDER_TEXT,
    fieldType: FieldType.TEXT,
    fieldLabel: 'other',
    invalidMessageLabel: 'isInvalid',
    isRequiredMessageLabel: 'isRequired',
    required: true,
    isVisible: false,
    order,
  });
