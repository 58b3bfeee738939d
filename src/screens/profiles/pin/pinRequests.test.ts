/*
 * Checks the PIN requests against a fake store whose `dispatch` plays the service and answers at
 * once through the callback in the payload. The first test follows a wrong and then a right PIN
 * and makes sure the session still belongs to the same profile; the second looks at the tokens
 * that are sent.
 */
import { expect, test, vi } from 'vitest';
import { $authentication } from '../../../core/session';
import { $storage } from '../../../core/storage';
import { type AppStore, setStore } from '../../../store';
import { INVALID_PIN, provePin, toggleParentalControl } from './pinRequests';

/**
 * Only the middle part, the claims, has content; header and signature are fillers.
 */
const jwt = (claims: object) => `x.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.x`;

const RIGHT_PIN = '1234';

/** The service: an adult's profile asks for the PIN, a child's takes any. */
function start({ children }: { children: string[] }) {
  // The first id is the one `provePin` asks for, and the 403 makes a failed switch count as a
  // wrong PIN.
  const userProfile = { ids: ['alex', 'sam'], data: {}, error: { status: 403 } };
  const dispatch = vi.fn(({ payload: { id, pin, callback } }) => {
    const isOpen = children.includes(id) || pin === RIGHT_PIN;
    callback(isOpen, isOpen ? jwt({ pro: { id } }) : '');
  });
  setStore({ getState: () => ({ userProfile }), dispatch } as unknown as AppStore);
  return dispatch;
}

// In the last case any PIN would open sam, yet '9999' must fail, because alex is the one who is
// asked for.
test.each([
  { who: 'the main profile', own: 'alex', children: [] },
  { who: 'another adult', own: 'sam', children: [] },
  { who: 'one who has been made a child since', own: 'sam', children: ['sam'] },
])('$who is asked for the right PIN, and stays who he is', async ({ own, children }) => {
  start({ children });
  await $authentication.setTokenKeys({ authorisationToken: jwt({ pro: { id: own, tp: 'a' } }) });
  expect(await provePin('9999')).toBe(INVALID_PIN);
  expect(await provePin(RIGHT_PIN)).toBeUndefined();
  await $authentication.initState();
  expect($authentication.profileState?.id).toBe(own);
});

test('parental control is sent each token under the name of the other', async () => {
  const dispatch = start({ children: [] });
  // Not done but refused, which gives `INVALID_PIN` while the control is on.
  dispatch.mockImplementation(({ payload }) => payload.callback(false, {}, true));
  const refresh = jwt({ aud: 'zop.parvel' });
  for (const [key, value] of Object.entries({ authToken: 'a', refresh, realm: 'zop.parvel' })) {
    await $storage.set(key, value);
  }
  expect(await toggleParentalControl('9999', true)).toBe(INVALID_PIN);
  expect(dispatch.mock.calls[0]?.[0].payload.tokens).toEqual({
    authToken: refresh,
    refreshToken: 'a',
  });
});
