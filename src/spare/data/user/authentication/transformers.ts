/*
 * Turns what the service and the tenant say of countries and fields into the shape a sign-up form
 * keeps. A group of fields leaves as a list of names, which carries the order, and a record for
 * looking a field up by name. The address group is built for one country at a time, so a new
 * choice of country calls for a new group.
 */
import { countriesData } from './countries';
import {
  getAddressCountryDropdownField,
  getAddressLine1Field,
  getAddressPostCodeField,
  getAddressStateSelectField,
  getGenderCustomInputField,
  getGenderDropdownField,
} from './fields';
import { FormValidationRules } from './rules';
import type { AuthenticationCountry, DropdownOption, FieldConfiguration, FormField } from './types';

type Countries = { countries: AuthenticationCountry[]; defaultCountry?: AuthenticationCountry };

/** The service's countries with their flags and calling codes, and the one the viewer is in. */
export function transformCountryResponse(answer: {
  countries?: AuthenticationCountry[];
  callerCountryCode?: string;
}): Countries {
  const countries = (answer.countries ?? []).map((country) => {
    const { countryCallingCode, flag } = countriesData[country.iso3166alpha2] ?? {};
    // Spreading undefined adds no key, so a country that the table does not know keeps exactly the
    // properties it came with.
    return { ...country, ...(flag && { flag }), ...(countryCallingCode && { countryCallingCode }) };
  });
  const { callerCountryCode } = answer;
  // The search runs over the enriched list, so the default is one of its own objects. Among
  // duplicates the last one wins, and a code that is not listed gives undefined.
  const defaultCountry = callerCountryCode
    ? countries.findLast(({ iso3166alpha2 }) => iso3166alpha2 === callerCountryCode)
    : undefined;
  return { countries, defaultCountry };
}

/**
 * Overrides come last and can replace even `error` and the rules. The rules follow the
 * configuration alone, so overriding `required` does not change them.
 */
export const transformProviderField = (
  configuration: FieldConfiguration,
  overrides?: Partial<FormField>,
): FormField => ({
  ...configuration,
  error: false,
  validationRules: FormValidationRules.getRuleset(configuration),
  ...overrides,
});

const byName = (fields: FormField[]) => ({
  fieldNames: fields.map(({ fieldName }) => fieldName),
  fields: Object.fromEntries(fields.map((field) => [field.fieldName, field])),
});

export function initializeAddressFieldsForCountry(
  configuration: Partial<FieldConfiguration>,
  countries: AuthenticationCountry[],
  selectedCountry?: AuthenticationCountry,
  defaultCountry?: AuthenticationCountry,
) {
  // A chosen country wins. Without one, only a required address falls back to the default, and an
  // optional one has its dependent fields built for no country.
  const country = selectedCountry ?? (configuration.required ? defaultCountry : undefined);
  return byName([
    getAddressCountryDropdownField(configuration, countries, selectedCountry, defaultCountry),
    getAddressStateSelectField(country),
    getAddressPostCodeField(country),
    getAddressLine1Field(country),
  ]);
}

export const initializeGenderFields = (
  options: DropdownOption[],
  configuration: FieldConfiguration,
) =>
  byName([
    getGenderDropdownField(options, configuration),
    getGenderCustomInputField(configuration),
  ]);

/** The default country leads the list, and stays in its place too. */
export function setDefaultCountryAsFirst(
  countries: AuthenticationCountry[],
  defaultCountry?: AuthenticationCountry,
): AuthenticationCountry[] {
  // Without a default the very same array is returned, otherwise a new one. With B as default, [A,
  // B] becomes [B, A, B].
  if (!defaultCountry) return countries;
  return countries.length > 1 ? [defaultCountry, ...countries] : [...countries];
}
