/** The Samsung television's own objects, as far as the app knows them, where there is no such television. */

export const adinfo = { getTIFA: () => '', isLATEnabled: () => false };
export const productinfo = { getModelCode: () => '' };
export const network = {
  NetworkState: { GATEWAY_DISCONNECTED: 0, GATEWAY_CONNECTED: 1 },
};
export const voiceinteraction = {
  setCallback: (_callback: unknown) => null,
  listen: () => null,
};

export const appcommon = {};
export const avinfo = {};
export const avplay = {};
export const avplaystore = {};
export const billing = {};
export const sso = {};
export const systeminfo = {};
export const tvinfo = {};
export const widgetdata = {};

export default {};
