/*
 * Checks the sign-up fields from their makers through the rules to the country transformers.
 * Fields are compared by the message keys of their rules, which fixes both the choice of rules and
 * their sequence. Two countries serve as data throughout: one with address requirements, the other
 * with nothing but code and name.
 */
import { expect, test } from 'vitest';
import {
  getAddressPostCodeField,
  getEmailField,
  getGenderCustomInputField,
  getPasswordField,
  getRegisterPasswordConfirmField,
  getRegisterPasswordField,
} from './fields';
import { FormValidationRules } from './rules';
import {
  initializeAddressFieldsForCountry,
  setDefaultCountryAsFirst,
  transformCountryResponse,
} from './transformers';
import type { AuthenticationCountry, FormField } from './types';

/**
 * Asks for a post code and a state but not for `line1`, which is why the address cases below
 * expect that last field to stay hidden.
 */
const britain: AuthenticationCountry = {
  iso3166alpha2: 'GB',
  name: 'United Kingdom',
  addressRequiredFields: [
    { fieldName: 'postalCode', regexValidation: '^[A-Z0-9 ]+$' },
    {
      fieldName: 'administrativeLevel1',
      acceptableValues: [{ value: 'ENG', displayName: 'England' }],
    },
  ],
};
/**
 * Has no entry in the table of flags and calling codes, so it must come through the transformation
 * unchanged.
 */
const atlantis: AuthenticationCountry = { iso3166alpha2: 'XA', name: 'Atlantis' };

// The order comes from the rules' numbers, not from the table: a new password lists its minimum
// first there, yet `isTooLong` (21) is expected before `isTooShort` (22).
test.each<[string, FormField, string[]]>([
  ['e-mail', getEmailField(), ['pleaseProvideYourEmail', 'noEmoji', 'emailMustBeInAscii']],
  ['password', getPasswordField(), ['passwordRequired']],
  ['new password', getRegisterPasswordField(), ['passwordRequired', 'isTooLong', 'isTooShort']],
  [
    'repeated password',
    getRegisterPasswordConfirmField(),
    ['passwordRequired', 'noEmoji', 'passwordsDontMatch'],
  ],
  [
    'post code with a pattern',
    getAddressPostCodeField(britain),
    [
      'postalCodeFieldIsRequired',
      'mustBePrintableAscii',
      'noEmoji',
      'isTooLong',
      'addressPostalCodeIsInvalid',
    ],
  ],
  ['own gender', getGenderCustomInputField({ fieldName: 'gender' }), ['isRequired']],
])('the rules of the field %s, in order', (_, field, messages) => {
  expect(field.validationRules.map(({ errorMessage }) => errorMessage)).toEqual(messages);
});

test('an unreadable pattern of the tenant costs the field that one rule', () => {
  // A lone bracket makes `new RegExp` throw. What remains are the three fixed rules for emoji,
  // ASCII and length; the field is not marked as required, so no rule comes from that.
  const field = { fieldName: 'postalCode', regexValidation: '[' } as const;
  expect(FormValidationRules.getRuleset(field)).toHaveLength(3);
});

const { validEmail, validAscii, noEmoji } = FormValidationRules;

// For the first two makers a match means a good value, for `noEmoji` a bad one. Digits, `*` and
// `#` can begin a keycap emoji, so they must not be found when they stand alone.
test.each([
  [validEmail, 'viewer@parvel.test', true],
  [validEmail, '"any one"@parvel.test', true],
  [validEmail, 'a.b@[127.0.0.1]', true],
  [validEmail, 'a..b@parvel.test', false],
  [validEmail, 'viewer@parvel.t', false],
  [validEmail, 'viewer@parvel.te5t', false],
  [validAscii, '', true],
  [validAscii, 'a\tb', false],
  [validAscii, 'é', false],
  [noEmoji, 'Ann 1*#', false],
  [noEmoji, 'Ann 🫠', true],
  [noEmoji, 'Ann 1️⃣', true],
  // Came with a later list than the service checks against.
  [noEmoji, 'Ann 🫨', false],
])('%o finds its pattern in %s: %s', (makeRule, value, isFound) => {
  // The makers put the same module-level pattern into each rule, so a remembered place would carry
  // over from row to row as well.
  const { regex } = makeRule();
  // Twice, since a pattern that remembers its place would answer differently.
  expect([regex?.test(value), regex?.test(value)]).toEqual([isFound, isFound]);
});

test('the service’s countries get flag and calling code, and the caller’s is the default', () => {
  const answer = { countries: [britain, atlantis], callerCountryCode: 'GB' };
  const { countries, defaultCountry } = transformCountryResponse(answer);
  expect(countries).toEqual([{ ...britain, flag: '🇬🇧', countryCallingCode: '44' }, atlantis]);
  // Compared by identity: the default has to be the enriched entry of the list, not the bare one
  // from the answer.
  expect(defaultCountry).toBe(countries[0]);
  expect(transformCountryResponse({}).countries).toEqual([]);
});

// The three booleans are the visibility of state, post code and address line, in that order.
test.each([
  ['a required address starts in the default country', true, undefined, 'GB', [true, true, false]],
  ['another waits for a choice', false, undefined, '', [false, false, false]],
  ['and shows the fields of the chosen one', false, britain, '', [true, true, false]],
])('%s', (_, required, selected, value, visible) => {
  const countries = [britain, atlantis];
  // Britain is the default in all three rows, so the difference comes only from `required` and the
  // chosen country.
  const form = initializeAddressFieldsForCountry({ required }, countries, selected, britain);
  expect(form.fieldNames).toEqual(['countryCode', 'administrativeLevel1', 'postalCode', 'line1']);
  const [country, ...others] = form.fieldNames.map((name) => form.fields[name]);
  expect(country?.value).toBe(value);
  expect(others.map((field) => field?.isVisible)).toEqual(visible);
  expect(others.every((field) => field?.required)).toBe(true);
  // A state field without a country offers no options; with one, the country's `displayName`
  // becomes the label.
  const states = visible[0] ? [{ value: 'ENG', label: 'England' }] : [];
  expect(others[0]?.dropdownOptions).toEqual(states);
});

test('the default country leads a list of several', () => {
  // The leading entry is an extra one, so two countries become three entries. A list of one is not
  // doubled.
  expect(setDefaultCountryAsFirst([atlantis, britain], britain)).toEqual([
    britain,
    atlantis,
    britain,
  ]);
  expect(setDefaultCountryAsFirst([britain], britain)).toEqual([britain]);
});
