/*
 * Builds a table of countries from the country-codes-list package and joins calling codes with
 * phone numbers. The table is made once, when the module loads, and later lookups are plain
 * property reads.
 */
import { all, type CountryData } from 'country-codes-list';

const COUNTRY_FIELDS = [
  'countryCallingCode',
  'countryCode',
  'countryNameEn',
  'countryNameLocal',
  'currencyCode',
  'currencyNameEn',
  'flag',
  'officialLanguageCode',
  'officialLanguageNameEn',
  'officialLanguageNameLocal',
  'region',
  'tinName',
  'tinType',
] as const satisfies (keyof CountryData)[];

/**
 * Derived from COUNTRY_FIELDS, so a field added there reaches both the type and the copied
 * objects.
 */
export type Country = Pick<CountryData, (typeof COUNTRY_FIELDS)[number]>;

const toCountry = (data: CountryData) =>
  Object.fromEntries(COUNTRY_FIELDS.map((field) => [field, data[field]])) as Country;

/** The countries of the world by their two-letter code. */
export const countriesData: Record<string, Country | undefined> = Object.fromEntries(
  all().map((data) => [data.countryCode, toCountry(data)]),
);

/** One text without blanks: "44" and "20 7946 0018" give "+442079460018". */
export const parsePhoneNumber = (callingCode: string, number: string): string =>
  `${callingCode && `+${callingCode}`}${number}`.replaceAll(' ', '');
