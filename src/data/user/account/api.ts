/*
 * Holds the HTTP calls for the user's account, for the sagas and other callers to run. Calls whose
 * answer is used go through `parsedAnswer` with the expected shape, while those where only the
 * outcome counts go through `confirmed`. Some paths are built by `apiUrl` with an explicit
 * version, and the others are passed to the client as they are.
 */
import { confirmed, parsedAnswer } from '../../../core/http/answers';
import { apiUrl, http } from '../../../core/http/api';
import type { AccountHolder } from '../accountHolder';
import type { AccountPreferences } from './types';

export const AccountApi = {
  deleteAccount: () => confirmed(http().delete(apiUrl('v4', '/user'))),
  getUserPreferences: () =>
    parsedAnswer<Partial<AccountPreferences>>(http().get('/user/preferences')),
  updateUserPreferences: (fields: Partial<AccountPreferences>) =>
    confirmed(http().put('/user/preferences', JSON.stringify(fields))),
  getAccountInformation: () => parsedAnswer<AccountHolder>(http().get('/user/profile')),
  updateBillingDetails: (metaFields: object) =>
    parsedAnswer(http().put('/user/billing-details', metaFields)),
  // A missing or empty target sends no query at all, rather than an empty `deviceTarget`.
  getMissingInformation: (deviceTarget?: string) =>
    parsedAnswer<{ signUpFields?: object[]; consentFields?: object[] }>(
      http().get(
        '/user/missing-information',
        deviceTarget ? { queryParams: { deviceTarget } } : undefined,
      ),
    ),
  // The token is optional in the type, so the caller has to check for it; the saga treats its
  // absence as a failure.
  updateParentalControl: (fields: object) =>
    parsedAnswer<{ authToken?: string }>(
      http().post(apiUrl('v1', '/parental-control'), JSON.stringify(fields)),
    ),
  parentalControlForgottenPin: () =>
    confirmed(http().post(apiUrl('v1', '/parental-control/pin'), '')),
  // Encoding keeps the id within one path segment: `a/b` becomes `a%2Fb` instead of adding a
  // level.
  unlinkProvider: (provider: string) =>
    confirmed(
      http().delete(`/realm/authentication-providers/${encodeURIComponent(provider)}`, undefined, {
        useAuth: true,
      }),
    ),
};
