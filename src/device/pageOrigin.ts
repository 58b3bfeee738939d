/** Where the app was loaded from, "http://host:port". */
export const pageOrigin = globalThis.location?.origin ?? 'http://localhost';

/** Where the back end answers; a page that is served elsewhere names it in the global `API_HOST_URL`. */
export const apiOrigin =
  (globalThis as { API_HOST_URL?: string }).API_HOST_URL?.replace(/\/$/, '') || pageOrigin;
