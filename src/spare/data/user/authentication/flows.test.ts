/*
 * Checks the authentication flows from the stored form fields to the requests that leave Http.
 * start puts a real Http with a fake driver into DependencyManager and returns the list in which
 * the driver records each request. stateOf builds just enough store state for the selectors. The
 * thunks are then run by hand with a dispatch and a getState, so no store is needed. Each test
 * that sends must call start first, because the services are shared through DependencyManager.
 */
import { expect, test, vi } from 'vitest';
import { DependencyManager, type Services } from '../../../../core/DependencyManager';
import { Http } from '../../../../core/http/Http';
import { createMemoryStorageProvider } from '../../../../core/storage/providers';
import { AccountThunks } from '../account';
import { AuthenticationActions, AuthenticationSelectors } from '.';
import { FlowId } from './enums';

type Sent = { method?: string; path: string; body: unknown; authorization?: string };

/** The flows over a service that gives every request the same answer. */
function start(answer: object | 'offline' = {}) {
  const sent: Sent[] = [];
  const httpService = new Http({
    baseUrl: 'http://tv/api/v2',
    storageProvider: createMemoryStorageProvider({ authToken: 'stored' }),
    async driver(url, { method, body, headers }) {
      // Only the part up to "/api" is cut off, so the recorded path still shows the API version.
      const path = url.replace('http://tv/api', '');
      const json = typeof body === 'string' ? JSON.parse(body) : undefined;
      // Recorded before the driver can throw, so requests that fail offline are listed too.
      sent.push({ method, path, body: json, authorization: headers?.Authorization });
      if (answer === 'offline') throw new TypeError('offline');
      // Made anew for each request, since the body of a Response can be read only once.
      return new Response(JSON.stringify(answer), {
        headers: { 'content-type': 'application/json' },
      });
    },
  });
  // Only httpService is filled in; the cast hides that the other services are absent.
  DependencyManager.init({ httpService } as Services);
  return sent;
}

const valuesOf = (fields: Record<string, string>) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, { value }]));

/**
 * Builds one flow under the given id, with each field wrapped as an object with a value, as
 * getFieldValue expects. The consents are separate from the flow because the store keeps them
 * beside it.
 */
const stateOf = (flowId: string, fields: Record<string, string>, consents: object[] = []) => ({
  authentication: {
    flows: { [flowId]: { fields: valuesOf(fields), provider: { name: 'ID' } } },
    consentLabels: { values: consents },
  },
});

const LOGIN = { email: 'viewer@parvel.test', password: 'watch' };

// In the first case the calling code 44 and "20 79" become "+4420 79", and the "other" gender is
// replaced by its text. The repeated password and the empty address line are left out. In the
// second case the phone number has no country and is dropped, and with nothing left for it the
// whole meta_fields entry is missing.
test.each([
  [
    'pairs of fields become one entry',
    {
      ...LOGIN,
      passwordConfirm: 'watch',
      phoneCountryCode: 'GB',
      phoneNumber: '20 79',
      genderDropdown: 'other',
      genderText: 'own',
      firstName: 'Ann',
      countryCode: 'GB',
      line1: '',
    },
    {
      email: LOGIN.email,
      secret: 'watch',
      meta_fields: {
        address: { countryCode: 'GB' },
        phoneNumber: '+4420 79',
        gender: 'own',
        firstName: 'Ann',
      },
    },
  ],
  [
    'nothing empty is sent',
    { ...LOGIN, phoneNumber: '2079', genderDropdown: '', countryCode: '' },
    { email: LOGIN.email, secret: 'watch' },
  ],
])('the register record: %s', (_, fields, record) => {
  const { getIdRegisterRequestParams } = AuthenticationSelectors;
  const state = stateOf(FlowId.QUORIN_ID_REGISTER, fields);
  expect(getIdRegisterRequestParams(state, FlowId.QUORIN_ID_REGISTER)).toEqual(record);
});

// The rows cover both API versions and both kinds of body. All four runs get the same options, yet
// only the Firebase bodies carry appCheckToken, and the login flows take their body from the
// fields instead of the social payload.
test.each([
  [FlowId.QUORIN_ID_LOGIN, '/v2/login', { id: LOGIN.email, secret: 'watch' }],
  [
    FlowId.FIREBASE_ID_LOGIN,
    '/v1/firebase-auth/auth',
    { username: LOGIN.email, password: 'watch', appCheckToken: 'check' },
  ],
  [FlowId.FIREBASE_GOOGLE, '/v1/firebase-auth/social', { code: 'x', appCheckToken: 'check' }],
  [FlowId.GOOGLE, '/v2/login/social/google', { code: 'x' }],
])('the flow %s posts to %s', async (flowId, path, body) => {
  const sent = start({ authorisationToken: 'new' });
  const options = { socialPayload: { code: 'x' }, appCheckToken: 'check', token: 'own' };
  const run = AuthenticationActions.authenticateWithFlow(flowId, options);
  expect(await run(vi.fn(), () => stateOf(flowId, LOGIN))).toEqual({ authorisationToken: 'new' });
  // "stored" is the token in storage, so "Bearer own" proves that the token in the options wins.
  // Comparing the whole list also proves that exactly one request went out.
  expect(sent).toEqual([{ method: 'POST', path, body, authorization: 'Bearer own' }]);
});

test('a flow without a password fails before anything is sent', async () => {
  const sent = start();
  const run = AuthenticationActions.authenticateWithFlow(FlowId.QUORIN_ID_LOGIN);
  const state = stateOf(FlowId.QUORIN_ID_LOGIN, { email: LOGIN.email });
  await expect(run(vi.fn(), () => state)).rejects.toThrow('invalidIdLoginParams');
  // The rejection alone would not show when the flow failed; the empty list shows that no request
  // was made.
  expect(sent).toEqual([]);
});

test('missing information opens a flow only when some is missing', async () => {
  const dispatch = vi.fn();
  start({ signUpFields: [], consentFields: [] });
  expect(await AccountThunks.getMissingInformation()(dispatch)).toEqual({});
  expect(dispatch).not.toHaveBeenCalled();

  // One consent field is enough to open the flow, even with no sign-up field missing. The same
  // dispatch mock is used again, which works because the first run left it without calls.
  start({ signUpFields: [], consentFields: [{ fieldName: 'terms' }] });
  await AccountThunks.getMissingInformation()(dispatch);
  expect(dispatch.mock.calls[0]?.[0]).toMatchObject({
    type: '[Authentication] CREATE_FLOW',
    payload: { flowId: 'missingInformation', config: { withConsent: true } },
  });
});

test('given information goes to the account and to the consents; silence is a failure', async () => {
  const consents = [{ fieldName: 'TERMS_AND_CONDITIONS', value: true }];
  const state = stateOf(FlowId.MISSING_INFORMATION, { firstName: 'Ann' }, consents);
  // A function, so the same update can run twice: first against a service that answers, then
  // against one that is offline.
  const update = () => AccountThunks.updateMissingInformation()(vi.fn(), () => state);
  const sent = start();
  expect(await update()).toHaveLength(2);
  // The fields and the consents go out as two requests, hence the two results. No token is passed,
  // so the consents use the stored one. The pattern checks only the start of the query, where the
  // purposes repeat under one name.
  expect(sent).toMatchObject([
    { method: 'PUT', path: '/v2/user/billing-details', body: { firstName: 'Ann' } },
    {
      method: 'PUT',
      path: expect.stringMatching(
        /^\/v2\/consent-prompt\?functionalPurposes=THIRD_PARTY_MARKETING_ALLOWED&functionalPurposes=/,
      ),
      body: [{ answer: true, promptField: 'TERMS_AND_CONDITIONS' }],
      authorization: 'Bearer stored',
    },
  ]);
  // A new start swaps the service under the same update. Both calls must have an answer, so the
  // lost connection has to surface as a rejection.
  start('offline');
  await expect(update()).rejects.toBeDefined();
});

test('a store that keeps no flows has nothing to send', async () => {
  const sent = start();
  // The state has no authentication part at all, so there are neither fields nor consents, and the
  // update ends with an empty list instead of an error.
  expect(await AccountThunks.updateMissingInformation()(vi.fn(), () => ({}))).toEqual([]);
  expect(sent).toEqual([]);
});
