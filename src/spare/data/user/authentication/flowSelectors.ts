/*
 * Reads flows, fields, consents, countries and providers out of the authentication part of the
 * store. The selectors build on each other, from the slice to the flow to the field to its value,
 * and a missing step gives undefined instead of an error. Some answers join several places, such
 * as the phone number, the gender and the selected country. Providers can also come from the realm
 * service, outside the store.
 */
import { DependencyManager } from '../../../../core/DependencyManager';
import { countriesData } from './countries';
import { type AuthenticationFieldName, AuthenticationFieldNameEnum as Field } from './enums';
import type { AuthenticationFlow, AuthenticationSlice, ConsentAnswer, FlowProvider } from './types';

/**
 * Must equal the value of the dropdown entry that opens the free text field.
 */
const OTHER_GENDER = 'other';
const NO_SLICE: AuthenticationSlice = {};
const NO_PARTITIONS: string[] = [];

/**
 * A store without an authentication part reads as an empty slice, so the selectors below need no
 * check of their own.
 */
const getSlice = (state: object) =>
  (state as { authentication?: AuthenticationSlice }).authentication ?? NO_SLICE;

export const getFlow = (state: object, flowId: string): AuthenticationFlow | undefined =>
  flowId ? getSlice(state).flows?.[flowId] : undefined;
export const getFlowConfig = (state: object, flowId: string) => getFlow(state, flowId)?.config;
export const getFlowProvider = (state: object, flowId: string) => getFlow(state, flowId)?.provider;
export const getFlowProviderName = (state: object, flowId: string) =>
  getFlowProvider(state, flowId)?.name;

export const getField = (state: object, flowId: string, fieldName: AuthenticationFieldName) =>
  getFlow(state, flowId)?.fields?.[fieldName];
export const getFieldValue = (state: object, flowId: string, fieldName: AuthenticationFieldName) =>
  getField(state, flowId, fieldName)?.value;

/** What the viewer wrote, where the list had no fitting entry. */
export function getGender(state: object, flowId: string) {
  const chosen = getFieldValue(state, flowId, Field.GENDER_DROPDOWN);
  return chosen === OTHER_GENDER ? getFieldValue(state, flowId, Field.GENDER_TEXT) : chosen;
}

/** With the country's calling code; a number without a country is none. */
export function getPhoneNumber(state: object, flowId: string): string | undefined {
  const number = getFieldValue(state, flowId, Field.PHONE_NUMBER);
  // An unset country becomes the text "undefined", which is no key of the table, so the lookup
  // finds nothing.
  const country = countriesData[String(getFieldValue(state, flowId, Field.PHONE_COUNTRY_CODE))];
  // "GB" and "2079" give "+442079". Blanks inside the number stay: "20 79" gives "+4420 79".
  return number && country ? `+${country.countryCallingCode}${number}` : undefined;
}

/**
 * An empty flow id gives the shared empty list, but an unknown flow or key gives undefined, so
 * callers must handle both.
 */
export const getSelectedPartitions = (state: object, flowId: string, key: string) =>
  flowId ? getFlow(state, flowId)?.partitions?.[key] : NO_PARTITIONS;
export const getAllSelectedPartitions = (state: object, flowId: string) =>
  getFlow(state, flowId)?.partitions;

export const getConsentLabels = (state: object) => getSlice(state).consentLabels?.data;
/**
 * Builds a new array at each call, so two results are never the same reference even for an
 * unchanged state.
 */
export const getConsentAnswers = (state: object): ConsentAnswer[] =>
  (getSlice(state).consentLabels?.values ?? []).map(({ fieldName, value }) => ({
    answer: value,
    promptField: fieldName,
  }));

export const getCountryList = (state: object) => getSlice(state).countries?.data;
export function getDefaultCountry(state: object) {
  const { data, defaultCountry } = getSlice(state).countries ?? {};
  // A list with a single country makes that one the default, whatever default is stored.
  return data?.length === 1 ? data[0] : defaultCountry;
}
/**
 * The form stores only the code; the whole country is looked up in the fetched list. Until that
 * list is there the answer is undefined, even with a code chosen.
 */
export function getSelectedCountry(state: object, flowId: string) {
  const code = getFieldValue(state, flowId, Field.ADDRESS_COUNTRY);
  return code
    ? getCountryList(state)?.find(({ iso3166alpha2 }) => iso3166alpha2 === code)
    : undefined;
}

export function getProviders(state: object): FlowProvider[] | undefined {
  const { data } = getSlice(state).providers ?? {};
  // A fetched list that is empty counts as none and gives way to the realm's providers. That path
  // needs an initialised DependencyManager.
  return data?.length ? data : DependencyManager.instance.realmService.data.authenticationProviders;
}
export const getProviderByName = (state: object, name: string) =>
  getProviders(state)?.find((provider) => provider.name === name);

/**
 * True as soon as one of the three requests runs; a part that was never requested counts as idle.
 */
export function getIsFlowFetching(state: object): boolean {
  const { consentLabels, countries, providers } = getSlice(state);
  return [consentLabels, countries, providers].some((part) => Boolean(part?.isFetching));
}
