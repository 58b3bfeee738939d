/** By this a television's browser tells its model year. */
export const getUserAgent = () => globalThis.navigator?.userAgent ?? '';
