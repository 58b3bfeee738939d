/*
 * Turns countries, states and calling codes into label and value pairs for dropdowns. The value is
 * the code that a form stores, while the label is only for display and skips missing parts.
 */
import { type Country, countriesData } from './countries';
import { AuthenticationFieldNameEnum } from './enums';
import type { AuthenticationCountry, DropdownOption } from './types';

/** Countries that the table lacks have neither flag nor calling code. */
const toLabel = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' ');

export const getCountryDropdownOptions = (countries: AuthenticationCountry[]): DropdownOption[] =>
  countries.map(({ flag, name, iso3166alpha2 }) => ({
    label: toLabel(flag, name),
    value: iso3166alpha2,
  }));

/**
 * The states come from the country's own address rules. No country, no state entry or no accepted
 * values gives an empty list.
 */
export function getStateDropdownOptions(country?: AuthenticationCountry): DropdownOption[] {
  const entry = country?.addressRequiredFields?.find(
    ({ fieldName }) => fieldName === AuthenticationFieldNameEnum.ADDRESS_STATE,
  );
  return (entry?.acceptableValues ?? []).map(({ value, displayName }) => ({
    label: displayName,
    value,
  }));
}

/**
 * Name "Spain" with calling code "34" gives "Spain (+34)" after the flag; without a calling code
 * the brackets are left out too.
 */
const toPhoneOption = (
  value: string,
  name: string,
  { flag, countryCallingCode }: Partial<Country>,
): DropdownOption => ({
  label: toLabel(flag, name, countryCallingCode && `(+${countryCallingCode})`),
  value,
});

/** Every country; the selected one comes first as well. */
export function getPhoneCountryCodeDropdownOptions(
  selected?: AuthenticationCountry & Partial<Country>,
): DropdownOption[] {
  const options = Object.values(countriesData).flatMap((country) =>
    country ? [toPhoneOption(country.countryCode, country.countryNameEn, country)] : [],
  );
  if (!selected) return options;
  const { iso3166alpha2, countryNameEn, name } = selected;
  // The selected country keeps its regular place as well, so its value can occur twice and is no
  // unique key.
  return [toPhoneOption(iso3166alpha2, countryNameEn ?? name, selected), ...options];
}
