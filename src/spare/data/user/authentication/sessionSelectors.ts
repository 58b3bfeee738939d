import { AuthenticationProviderNames } from '../../../../core/realm/enums';
import { SessionProfileTypes } from '../../../../core/session/tokenPayload';
import { memoiseLast } from '../../../../data/core/memoiseLast';
import {
  getIsGuest,
  getSessionState,
  getSessionUser,
  getTokens,
} from '../../../../data/user/sessionSelectors';

const getIsChildUser = (state: object) =>
  getSessionUser(state)?.pro?.tp === SessionProfileTypes.CHILD;

const ADOBE_PROVIDERS: string[] = [
  AuthenticationProviderNames.ADOBE,
  AuthenticationProviderNames.ADOBE_DCR,
];
const getIsAdobeUser = (state: object) =>
  ADOBE_PROVIDERS.includes(getSessionUser(state)?.ap?.apt ?? '');

export const sessionSelectors = {
  getState: getSessionState,
  getSessionUser,
  getTokens,
  getIsGuest,
  getIsChildUser,
  getIsAdobeUser,
  makeGetState: () => memoiseLast(getSessionState),
  makeGetSessionUser: () => memoiseLast(getSessionUser),
  makeGetIsGuest: () => memoiseLast(getIsGuest),
  makeGetIsChildUser: () => memoiseLast(getIsChildUser),
  makeGetIsAdobeUser: () => memoiseLast(getIsAdobeUser),
};
