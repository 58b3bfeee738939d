/** Where the app was loaded from, "http://host:port"; its back end answers there too. */
export const pageOrigin = globalThis.location?.origin ?? 'http://localhost';
