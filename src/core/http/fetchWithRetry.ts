import { REQUEST_TIMEOUT_MS } from './Http';
import { $http } from './instances';

const MAX_ATTEMPTS = 3;

/** Asks up to three times without a pause; an answer without a body counts as a failure. */
export async function fetchWithRetry<Body>(
  url: string,
  options: Parameters<typeof $http.fetch>[1],
): Promise<Body> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      const body = (await $http.fetch<Body>(url, { timeout: REQUEST_TIMEOUT_MS, ...options }))
        ?.parsedData;
      if (!body) throw new Error('fetchDataFailed');
      return body;
    } catch (error) {
      if (attempt === MAX_ATTEMPTS) throw error;
    }
  }
}
