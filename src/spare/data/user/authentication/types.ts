import type { AuthenticationProviderNames } from '../../../../core/realm/enums';
import type { AuthenticationFieldName, AuthenticationFieldType } from './enums';

/** One check of a field's value; its message is a label key. */
export type ValidationRule = {
  /** Forms consider the rules in ascending order. */
  order: number;
  errorMessage: string;
  required?: true;
  regex?: RegExp;
  /** The value is wrong when the pattern is found in it. */
  isRegexErrorPattern?: true;
  maxLength?: number;
  minLength?: number;
  /** The value must equal that field's. */
  matchField?: AuthenticationFieldName;
};

export type DropdownOption = { label: string; value: string };

/** What the tenant, or a country, says of a field. Its texts are label keys. */
export type FieldConfiguration = {
  fieldName: AuthenticationFieldName;
  fieldType?: AuthenticationFieldType;
  fieldLabel?: string;
  invalidMessageLabel?: string;
  isRequiredMessageLabel?: string;
  order?: number;
  required?: boolean;
  regexValidation?: string;
};

/** A field as a form shows it. */
export type FormField = FieldConfiguration & {
  value?: string;
  error: boolean;
  isVisible?: boolean;
  dropdownOptions?: DropdownOption[];
  validationRules: ValidationRule[];
};

type AddressFieldEntry = Partial<Omit<FormField, 'fieldName'>> & {
  fieldName: AuthenticationFieldName;
  acceptableValues?: { value: string; displayName: string }[];
};

export type AuthenticationCountry = {
  iso3166alpha2: string;
  name: string;
  addressRequiredFields?: AddressFieldEntry[];
  countryCallingCode?: string;
  flag?: string;
};

export type ConsentAnswer = { answer: unknown; promptField: string };

export type FlowProvider = {
  name: AuthenticationProviderNames;
  fields?: object[];
  /** In the path of its token request. */
  openIdClientName?: string;
};

type FlowConfig = {
  consentFields?: object[];
  providerName?: string;
  withProviderFields?: boolean;
  withConsent?: boolean;
};

export type AuthenticationFlow = {
  config?: FlowConfig;
  provider?: FlowProvider;
  fields?: Partial<Record<AuthenticationFieldName, { value?: unknown }>>;
  /** The chosen partitions by key. */
  partitions?: Record<string, string[]>;
};

/** A slice that this app's store does not have; the selectors then find nothing. */
export type AuthenticationSlice = {
  flows?: Record<string, AuthenticationFlow | undefined>;
  consentLabels?: {
    data?: unknown;
    values?: { fieldName: string; value: unknown }[];
    isFetching?: boolean;
  };
  countries?: {
    data?: AuthenticationCountry[];
    defaultCountry?: AuthenticationCountry;
    isFetching?: boolean;
  };
  providers?: { data?: FlowProvider[]; isFetching?: boolean };
};
