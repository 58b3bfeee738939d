/*
 * Sends a login or registration flow to the service. The thunk finds the flow's provider, has
 * `getParams` choose the request body by flow id, and hands both to the API. It dispatches
 * nothing, so the outcome reaches the caller only through the promise.
 */
import type { Dispatch } from 'redux';
import { AuthenticationApi } from './api';
import { FlowId } from './enums';
import { getFlowProvider } from './flowSelectors';
import {
  getFirebaseIdLoginRequestParams,
  getFirebaseIdRegisterRequestParams,
  getIdLoginRequestParams,
  getIdRegisterRequestParams,
} from './requestParams';

type FlowOptions = {
  /** The answer of an outside identity provider. */
  socialPayload?: object;
  appCheckToken?: string;
  token?: string;
  isGuest?: boolean;
};

/**
 * The wrapping object tells two cases apart. A social flow without a payload gives `{ params:
 * undefined }` and is still sent, whereas a bare undefined marks a flow that is not supported.
 */
function getParams(
  state: object,
  flowId: FlowId,
  { socialPayload, appCheckToken }: FlowOptions,
): { params?: object } | undefined {
  switch (flowId) {
    case FlowId.QUORIN_ID_LOGIN:
    case FlowId.DOVRIN_ID_LOGIN:
      return { params: getIdLoginRequestParams(state, flowId) };
    case FlowId.QUORIN_ID_REGISTER:
      return { params: getIdRegisterRequestParams(state, flowId) };
    case FlowId.APPLE_ID:
    case FlowId.FACEBOOK:
    case FlowId.GOOGLE:
      return { params: socialPayload };
    case FlowId.FIREBASE_APPLE_ID:
    case FlowId.FIREBASE_FACEBOOK:
    case FlowId.FIREBASE_GOOGLE:
      // Spreading an absent payload adds nothing, so the app check token is passed on even then.
      return { params: { ...socialPayload, appCheckToken } };
    case FlowId.FIREBASE_ID_LOGIN:
      return { params: getFirebaseIdLoginRequestParams(state, flowId, appCheckToken) };
    case FlowId.FIREBASE_ID_REGISTER:
      return { params: getFirebaseIdRegisterRequestParams(state, flowId, appCheckToken) };
    default:
      return undefined;
  }
}

/** Operations that a caller runs with the store's dispatch and state, and waits for. */
export const AuthenticationThunks = {
  /** Sends what the flow has gathered; gives the session, or nothing for a flow that sends none. */
  authenticateWithFlow:
    (flowId: FlowId, options: FlowOptions = {}) =>
    async (_dispatch: Dispatch, getState: () => object) => {
      // Comes before the params are built: a flow without a provider ends quietly here, while one
      // with a provider but no e-mail or password rejects with the builder's error.
      const provider = getFlowProvider(getState(), flowId);
      if (!provider) return undefined;
      const request = getParams(getState(), flowId, options);
      if (!request) {
        console.error('>>> authenticateWithFlow:unsupportedFlow:', flowId);
        return undefined;
      }
      // The options go along whole, since `token` and `isGuest` are not used by `getParams`.
      return AuthenticationApi.authenticateWithFlow(flowId, provider, request.params, options);
    },
};
