import { beforeEach, expect, test, vi } from 'vitest';
import { $authentication } from '../../../core/session';
import type { UserProfileSliceState } from '../../../data/user/profiles/types';
import { type AppStore, setStore } from '../../../store';
import { switchProfile } from './switchProfile';

const dispatch = vi.fn();

const profile = (profileId: string, type: string, category = 'SECONDARY') => ({
  [profileId]: { profileId, type, category },
});

/**
 * What a test passes is spread last and so wins over the defaults. The main profile, alex, stands
 * last in the data, and is found by its category.
 */
function start(userProfile: Partial<UserProfileSliceState>) {
  const data = { ...profile('sam', 'ADULT'), ...profile('mia', 'CHILD') };
  const main = profile('alex', 'ADULT', 'MAIN');
  const state = {
    userProfile: { ids: ['alex', 'sam', 'mia'], data: { ...data, ...main }, ...userProfile },
  };
  setStore({ getState: () => state, dispatch } as unknown as AppStore);
}

const onSuccess = () => {};
const types = () => dispatch.mock.calls.map(([{ type }]) => type);
/**
 * Reads the payload of every recorded action, so it suits only tests in which each action carries
 * one.
 */
const asked = () => dispatch.mock.calls.map(([{ payload }]) => [payload.id, payload.pin]);

// The recorder is shared: without this, calls[0] and the lists of sent actions would still hold
// those of the test before.
beforeEach(() => dispatch.mockClear());

// With protection on, an adult profile needs a PIN. From another adult profile the held 1234 is
// enough; from a kids profile it is not, and only an entered one such as 4711 gets through. A
// child profile never needs one, and null or an unknown id leads to alex, the main profile.
test.each([
  { from: 'adult', to: 'mia', isProtected: true, sent: [['mia', undefined]] },
  { from: 'kids', to: 'mia', isProtected: true, pin: '1234', sent: [['mia', '1234']] },
  { from: 'adult', to: 'sam', isProtected: false, sent: [['sam', undefined]] },
  { from: 'adult', to: 'sam', isProtected: true, sent: [] },
  { from: 'adult', to: 'sam', isProtected: true, pin: '1234', sent: [['sam', '1234']] },
  { from: 'kids', to: 'sam', isProtected: true, pin: '1234', sent: [] },
  { from: 'kids', to: 'sam', isProtected: true, pinInput: '4711', sent: [['sam', '4711']] },
  { from: 'kids', to: 'sam', isProtected: false, sent: [['sam', undefined]] },
  { from: 'adult', to: null, isProtected: false, sent: [['alex', undefined]] },
  { from: 'adult', to: 'gone', isProtected: false, sent: [['alex', undefined]] },
])(
  'from $from to $to, protected: $isProtected, held: $pin, entered: $pinInput',
  ({ from, to, isProtected, pin, pinInput, sent }) => {
    $authentication.profileState = { id: 'now', tp: from === 'kids' ? 'c' : 'a' };
    start({ pin, pinProtection: isProtected ? 'PROTECTED' : 'UNPROTECTED' });
    expect(switchProfile(to, { onSuccess, pinInput })).toBe(sent.length > 0);
    expect(asked()).toEqual(sent);
  },
);

test('a profile that was deleted elsewhere has the list loaded anew', () => {
  $authentication.profileState = { id: 'now', tp: 'a' };
  start({ error: { status: 404 } });
  switchProfile('sam', { onSuccess });
  // Plays the refusal; the status is not an argument but is read from the error that start put
  // into the state.
  dispatch.mock.calls[0]?.[0].payload.callback(false, '');
  expect(types()).toContain('[User Profile] FETCH_LIST_REQUEST');
});

// Only a 403 without an entered PIN speaks against the held one. With 4711 entered, that was the
// PIN sent, so the held 1234 stays; a 500 says nothing about either.
test.each([
  { status: 403, isPinNeeded: true },
  { status: 403, pinInput: '4711', isPinNeeded: false },
  { status: 500, isPinNeeded: false },
])(
  'a held PIN is forgotten when it was refused: $status, entered: $pinInput',
  ({ status, pinInput, isPinNeeded }) => {
    $authentication.profileState = { id: 'now', tp: 'a' };
    start({ pin: '1234', pinProtection: 'PROTECTED', error: { status } });
    const onError = vi.fn();
    switchProfile('sam', { onSuccess, onError, pinInput });
    dispatch.mock.calls[0]?.[0].payload.callback(false, '');
    expect(onError).toHaveBeenCalledWith(isPinNeeded);
    expect(types().includes('[User Profile] UPDATE_STORED_PIN')).toBe(isPinNeeded);
  },
);
