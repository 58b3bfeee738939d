/** What a caster needs to let its receiver play as the viewer who is signed in here. */
export { configureChromecast } from './configureChromecast';
export { getBaseUrl, getBeaconUrl } from './environment';
export {
  isChromecastSessionV1,
  isChromecastSessionV2,
  isGetLoginDetailsMessage,
  isLoginDetailsMessage,
  isLoginErrorMessage,
  isWatchContext,
} from './messages';
export { decodeToken, isTokenPayload } from './token';
