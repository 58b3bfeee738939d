import { DependencyManager } from '../../../core/DependencyManager';
import { confirmed, parsedAnswer } from '../../../core/http/answers';
import { replaceApiVersion } from '../../../core/http/apiHelpers';
import type { AccountProfile } from '../profile';
import type { AccountPreferences } from './types';

const http = () => DependencyManager.instance.httpService;
const versioned = (version: string, path: string) =>
  replaceApiVersion(http().baseUrl, version) + path;

export const AccountApi = {
  deleteAccount: () => confirmed(http().delete(versioned('v4', '/user'))),
  getUserPreferences: () =>
    parsedAnswer<Partial<AccountPreferences>>(http().get('/user/preferences')),
  updateUserPreferences: (fields: Partial<AccountPreferences>) =>
    confirmed(http().put('/user/preferences', JSON.stringify(fields))),
  getAccountInformation: () => parsedAnswer<AccountProfile>(http().get('/user/profile')),
  updateBillingDetails: (metaFields: object) =>
    parsedAnswer(http().put('/user/billing-details', metaFields)),
  getMissingInformation: (deviceTarget?: string) =>
    parsedAnswer<{ signUpFields?: object[]; consentFields?: object[] }>(
      http().get(
        '/user/missing-information',
        deviceTarget ? { queryParams: { deviceTarget } } : undefined,
      ),
    ),
  pinLogin: (fields: object) =>
    confirmed(http().post('/token/alt/pin/redeem', JSON.stringify(fields))),
  updateParentalControl: (fields: object) =>
    parsedAnswer<{ authToken?: string }>(
      http().post(versioned('v1', '/parental-control'), JSON.stringify(fields)),
    ),
  parentalControlForgottenPin: () =>
    confirmed(http().post(versioned('v1', '/parental-control/pin'), '')),
  unlinkProvider: (provider: string) =>
    confirmed(
      http().delete(`/realm/authentication-providers/${encodeURIComponent(provider)}`, undefined, {
        useAuth: true,
      }),
    ),
};
