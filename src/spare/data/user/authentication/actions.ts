/*
 * Holds the action types of the authentication store and the functions that build those actions. A
 * creator pairs one fixed type with the payload it is given and returns the result of
 * createAction; nothing is dispatched here. Most creators come from creatorOf, which is called
 * once with the type and later with the payload. The request creators and deleteConsentLabels take
 * no payload.
 */
import { createAction } from '../../../../data/core/createAction';
import type { FlowId } from './enums';
import type { AuthenticationFlow } from './types';

/**
 * The const assertion keeps each value a literal type, so creatorOf can carry the exact action
 * type into the action. The texts identify the actions at run time: the CREATE_FLOW text is also
 * what the flow tests expect.
 */
export const AuthenticationActionTypes = {
  CREATE_FLOW: '[Authentication] CREATE_FLOW',
  CREATE_FLOW_SUCCESS: '[Authentication] CREATE_FLOW_SUCCESS',
  DELETE_FLOW: '[Authentication] DELETE_FLOW',
  PREPARE_FLOWS: '[Authentication] PREPARE_FLOWS',
  UPDATE_FIELDS: '[Authentication] UPDATE_FIELDS',
  UPDATE_CONSENT_VALUES: '[Authentication] UPDATE_CONSENT_VALUES',
  UPDATE_PARTITIONS: '[Authentication] UPDATE_PARTITIONS',
  CONSENT_SUBMIT: '[Authentication] CONSENT_SUBMIT',
  SUBMIT: '[Authentication] SUBMIT',
  SUBMIT_DONE: '[Authentication] SUBMIT_DONE',
  FETCH_CONSENT_LABELS_REQUEST: '[Authentication] FETCH_CONSENT_LABELS_REQUEST',
  FETCH_CONSENT_LABELS_SUCCESS: '[Authentication] FETCH_CONSENT_LABELS_SUCCESS',
  FETCH_CONSENT_LABELS_FAILURE: '[Authentication] FETCH_CONSENT_LABELS_FAILURE',
  DELETE_CONSENT_LABELS: '[Authentication] DELETE_CONSENT_LABELS',
  FETCH_COUNTRY_LIST_REQUEST: '[Authentication] FETCH_COUNTRY_LIST_REQUEST',
  FETCH_COUNTRY_LIST_SUCCESS: '[Authentication] FETCH_COUNTRY_LIST_SUCCESS',
  FETCH_COUNTRY_LIST_FAILURE: '[Authentication] FETCH_COUNTRY_LIST_FAILURE',
  FETCH_PROVIDERS_REQUEST: '[Authentication] FETCH_PROVIDERS_REQUEST',
  FETCH_PROVIDERS_SUCCESS: '[Authentication] FETCH_PROVIDERS_SUCCESS',
  FETCH_PROVIDERS_FAILURE: '[Authentication] FETCH_PROVIDERS_FAILURE',
  UPDATE_SESSION: '[Authentication] UPDATE_SESSION',
} as const;

const Types = AuthenticationActionTypes;

/**
 * What is needed to open a flow: its id, its configuration and the provider it runs with. The
 * first two parts are picked from AuthenticationFlow, so they follow changes of that type.
 */
type FlowDescription = Pick<AuthenticationFlow, 'config' | 'provider'> & { flowId: FlowId };

/** Payloads belong to the store that handles them; only flows are made here. */
const creatorOf =
  <Type extends string>(type: Type) =>
  <Payload>(payload: Payload) =>
    createAction(type, payload);

export const authenticationActionCreators = {
  // The one creator with a declared payload type, so a flow with a missing id or a wrong
  // configuration is refused by the type check.
  createFlow: (payload: FlowDescription) => createAction(Types.CREATE_FLOW, payload),
  createFlowSuccess: creatorOf(Types.CREATE_FLOW_SUCCESS),
  deleteFlow: creatorOf(Types.DELETE_FLOW),
  prepareFlows: creatorOf(Types.PREPARE_FLOWS),
  updateFields: creatorOf(Types.UPDATE_FIELDS),
  updateConsentValues: creatorOf(Types.UPDATE_CONSENT_VALUES),
  updatePartitions: creatorOf(Types.UPDATE_PARTITIONS),
  consentSubmit: creatorOf(Types.CONSENT_SUBMIT),
  submit: creatorOf(Types.SUBMIT),
  submitDone: creatorOf(Types.SUBMIT_DONE),
  // Written out instead of using creatorOf, because the inner function of creatorOf would demand a
  // payload argument.
  fetchConsentLabelsRequest: () => createAction(Types.FETCH_CONSENT_LABELS_REQUEST),
  fetchConsentLabelsSuccess: creatorOf(Types.FETCH_CONSENT_LABELS_SUCCESS),
  fetchConsentLabelsFailure: creatorOf(Types.FETCH_CONSENT_LABELS_FAILURE),
  deleteConsentLabels: () => createAction(Types.DELETE_CONSENT_LABELS),
  fetchCountryListRequest: () => createAction(Types.FETCH_COUNTRY_LIST_REQUEST),
  fetchCountryListSuccess: creatorOf(Types.FETCH_COUNTRY_LIST_SUCCESS),
  fetchCountryListFailure: creatorOf(Types.FETCH_COUNTRY_LIST_FAILURE),
  fetchProvidersRequest: () => createAction(Types.FETCH_PROVIDERS_REQUEST),
  fetchProvidersSuccess: creatorOf(Types.FETCH_PROVIDERS_SUCCESS),
  fetchProvidersFailure: creatorOf(Types.FETCH_PROVIDERS_FAILURE),
  updateSession: creatorOf(Types.UPDATE_SESSION),
};
