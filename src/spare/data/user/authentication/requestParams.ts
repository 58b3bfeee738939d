/*
 * Builds the bodies of login and registration requests from the values that a flow holds in the
 * store. The exported builders throw on an empty flow id, and the login ones also when the e-mail
 * or the password is missing. Registration divides the fields into login data, an address and the
 * remaining meta fields. The Firebase variants rename the same values to `username` and `password`
 * and add the app check token.
 */
import { sanitizeObject } from '../../../../data/core/dataUtils';
import { type AuthenticationFieldName, AuthenticationFieldNameEnum as Field } from './enums';
import {
  getAllSelectedPartitions,
  getConsentAnswers,
  getFieldValue,
  getFlow,
  getGender,
  getPhoneNumber,
} from './flowSelectors';
import type { ConsentAnswer } from './types';

export type RegisterParams = {
  email?: unknown;
  secret?: unknown;
  consentAnswers?: ConsentAnswer[];
  partitionData?: Record<string, string[]>;
  meta_fields?: Record<string, unknown>;
};

const ADDRESS_FIELDS = [
  Field.ADDRESS_COUNTRY,
  Field.ADDRESS_STATE,
  Field.ADDRESS_LINE_1,
  Field.ADDRESS_POST_CODE,
];
const LOGIN_FIELDS = [Field.EMAIL, Field.PASSWORD];
/**
 * Kept out of the remaining meta fields: login and address fields are collected by name on their
 * own, and the repeated password is not sent at all.
 */
const ELSEWHERE: AuthenticationFieldName[] = [
  ...ADDRESS_FIELDS,
  ...LOGIN_FIELDS,
  Field.PASSWORD_CONFIRM,
];

/** Two fields of a form can make one entry for the service. */
function toEntry(state: object, flowId: string, fieldName: AuthenticationFieldName) {
  // Either field of a pair gives the whole entry. A form with both phone fields therefore makes
  // `phoneNumber` twice, and the merge in `collect` leaves one.
  switch (fieldName) {
    case Field.PASSWORD:
      return { secret: getFieldValue(state, flowId, Field.PASSWORD) };
    case Field.PHONE_NUMBER:
    case Field.PHONE_COUNTRY_CODE:
      return { phoneNumber: getPhoneNumber(state, flowId) };
    case Field.GENDER_DROPDOWN:
    case Field.GENDER_TEXT:
      return { gender: getGender(state, flowId) };
    default:
      return { [fieldName]: getFieldValue(state, flowId, fieldName) };
  }
}

/**
 * Merges one small object per field from left to right. The leading `{}` gives an empty list of
 * names a result, where `Object.assign` without a target would throw.
 */
const collect = (state: object, flowId: string, fieldNames: AuthenticationFieldName[]) =>
  Object.assign(
    {},
    ...fieldNames.map((fieldName) => sanitizeObject(toEntry(state, flowId, fieldName))),
  ) as Record<string, unknown>;

function getLogin(state: object, flowId: string) {
  const email = getFieldValue(state, flowId, Field.EMAIL);
  const password = getFieldValue(state, flowId, Field.PASSWORD);
  if (!email || !password) throw new Error('invalidIdLoginParams');
  return { email, password };
}

export function getIdLoginRequestParams(state: object, flowId: string) {
  if (!flowId) throw new Error('getIdLoginRequestParams: missingFlowId');
  const { email, password } = getLogin(state, flowId);
  return { id: email, secret: password };
}

export function getFirebaseIdLoginRequestParams(
  state: object,
  flowId: string,
  appCheckToken?: string,
) {
  if (!flowId) throw new Error('getFirebaseIdLoginRequestParams: missingFlowId');
  const { email, password } = getLogin(state, flowId);
  return { appCheckToken, password, username: email };
}

/** What the viewer filled in, as the service stores it; nothing empty is sent. */
export function getIdRegisterRequestParams(state: object, flowId: string): RegisterParams {
  if (!flowId) throw new Error('missingFlowId: getIdRegisterRequestParams');
  // The names are the keys of the flow's own fields, so a flow that does not exist adds no others;
  // login and address fields are looked up regardless.
  const fieldNames = Object.keys(getFlow(state, flowId)?.fields ?? {}) as AuthenticationFieldName[];
  const others = fieldNames.filter((fieldName) => !ELSEWHERE.includes(fieldName));
  return sanitizeObject({
    ...collect(state, flowId, LOGIN_FIELDS),
    consentAnswers: getConsentAnswers(state),
    partitionData: getAllSelectedPartitions(state, flowId),
    meta_fields: sanitizeObject({
      address: collect(state, flowId, ADDRESS_FIELDS),
      ...collect(state, flowId, others),
    }),
  });
}

export function getFirebaseIdRegisterRequestParams(
  state: object,
  flowId: string,
  appCheckToken?: string,
) {
  if (!flowId) throw new Error('getFirebaseIdRegisterRequestParams: missingFlowId');
  // `email` and `secret` are taken out so that they do not travel a second time under their old
  // names. Consent answers, partitions and meta fields pass through unchanged.
  const { email, secret, ...others } = getIdRegisterRequestParams(state, flowId);
  return { ...others, appCheckToken, password: secret, username: email };
}
