/*
 * Gathers the authentication modules into two objects, one with everything that can be dispatched
 * and one with everything that reads the state. Plain selectors are passed on as they are, and the
 * make functions wrap some of them with memoiseLast.
 */
import { memoiseLast } from '../../../../data/core/memoiseLast';
import { authenticationActionCreators } from './actions';
import * as flowSelectors from './flowSelectors';
import * as requestParams from './requestParams';
import { sessionSelectors } from './sessionSelectors';
import { AuthenticationThunks } from './thunks';

/**
 * Thunks are spread last, so a thunk replaces a plain creator of the same name.
 */
export const AuthenticationActions = { ...authenticationActionCreators, ...AuthenticationThunks };

/**
 * Whole modules are spread in, so each function exported from flowSelectors or requestParams
 * becomes a selector here without further work. On equal names the later module wins.
 */
export const AuthenticationSelectors = {
  ...sessionSelectors,
  ...flowSelectors,
  ...requestParams,
  // Each call wraps the selector anew, so a consumer should call the make function once and keep
  // the result. It matters here because getConsentAnswers builds a new array at each run.
  makeGetConsentAnswers: () => memoiseLast(flowSelectors.getConsentAnswers),
  makeGetConsentLabels: () => memoiseLast(flowSelectors.getConsentLabels),
  makeGetCountryList: () => memoiseLast(flowSelectors.getCountryList),
  makeGetDefaultCountry: () => memoiseLast(flowSelectors.getDefaultCountry),
  makeGetField: () => memoiseLast(flowSelectors.getField),
  makeGetFieldValue: () => memoiseLast(flowSelectors.getFieldValue),
  makeGetFlow: () => memoiseLast(flowSelectors.getFlow),
  makeGetFlowConfig: () => memoiseLast(flowSelectors.getFlowConfig),
  makeGetFlowProvider: () => memoiseLast(flowSelectors.getFlowProvider),
  makeGetFlowProviderName: () => memoiseLast(flowSelectors.getFlowProviderName),
  makeGetGender: () => memoiseLast(flowSelectors.getGender),
  makeGetIdLoginRequestParams: () => memoiseLast(requestParams.getIdLoginRequestParams),
  makeGetIdRegisterRequestParams: () => memoiseLast(requestParams.getIdRegisterRequestParams),
  makeGetIsFlowFetching: () => memoiseLast(flowSelectors.getIsFlowFetching),
  makeGetPhoneNumber: () => memoiseLast(flowSelectors.getPhoneNumber),
  makeGetProviderByName: () => memoiseLast(flowSelectors.getProviderByName),
  makeGetProviders: () => memoiseLast(flowSelectors.getProviders),
  makeGetSelectedCountry: () => memoiseLast(flowSelectors.getSelectedCountry),
  makeGetSelectedPartitions: () => memoiseLast(flowSelectors.getSelectedPartitions),
};
