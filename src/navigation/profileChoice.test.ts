/*
 * Checks when a start asks who is watching, in two halves. The first runs `isProfileChoiceDue`
 * against a store with the real profile reducer and fake time; the second writes the flag and time
 * of a change of profile to `$storage` and reads the decision back. The module under test keeps
 * its state from case to case, so the order counts: the case that waits in vain comes last of its
 * table, and the restart test comes last of all.
 */
import { combineReducers, legacy_createStore } from 'redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { $realm } from '../core/realm';
import { $storage } from '../core/storage';
import { StorageKeys } from '../core/storage/types';
import { UserProfileActions } from '../data/user/profiles/actions';
import { userProfileReducer } from '../data/user/profiles/reducer';
import { setStore } from '../store';
import {
  endProfileChange,
  isProfileChoiceDue,
  restartAfterChoice,
  shouldNavigateToProfiles,
} from './profileChoice';

vi.mock('../device/lifecycle', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  restartApp: vi.fn(),
}));

const list = (...ids: string[]) => UserProfileActions.fetchProfileListSuccess({ ids, data: {} });
const failure = UserProfileActions.fetchProfileListFailure({});

test.each([
  { gets: 'one profile', after: 2900, answer: list('robin'), isDue: false },
  { gets: 'three profiles', after: 150, answer: list('alex', 'sam', 'mia'), isDue: true },
  { gets: 'no list', after: 150, answer: failure, isDue: true },
  // The last, as the app waits in vain but once.
  { gets: 'one profile', after: 9000, answer: list('robin'), isDue: true },
])('a start that gets $gets after $after ms', async ({ after, answer, isDue }) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn($realm, 'isProfilesEnabled', 'get').mockReturnValue(true);
  const store = legacy_createStore(combineReducers({ userProfile: userProfileReducer }));
  setStore(store as never);

  store.dispatch(UserProfileActions.fetchProfileListRequest());
  // With 9000 the answer lies beyond the 6000 ms that are played below, so the decision falls
  // without a list.
  setTimeout(() => store.dispatch(answer), after);
  const startedAt = Date.now();
  const ask = async () => [await isProfileChoiceDue(), Date.now() - startedAt];
  // For a link, and then for the landing.
  const asked = ask().then(async (first) => [first, await ask()]);
  // Long enough for two full waits of 3000 ms: a second wait would show as a wrong time instead of
  // hanging the test.
  await vi.advanceTimersByTimeAsync(6000);
  // An answer after 2900 ms ends the wait at 2900, one after 9000 leaves it to end at 3000. Both
  // questions must give the same time, as the second finds the list there or the patience spent.
  const told = [isDue, Math.min(after, 3000)];
  expect(await asked).toEqual([told, told]);
});

const { IS_CHANGING_PROFILE, PROFILE_CHANGED_AT } = StorageKeys;

async function changeProfile(minutesAgo?: number) {
  vi.spyOn($realm, 'isProfilesEnabled', 'get').mockReturnValue(true);
  await $storage.set(IS_CHANGING_PROFILE, 'true');
  // The age runs from the loading of the module: half a minute gives just under 30,000 ms, within
  // the 60,000 allowed, and -60 gives a negative age. A missing time fails the same check.
  if (minutesAgo === undefined) await $storage.remove(PROFILE_CHANGED_AT);
  else await $storage.set(PROFILE_CHANGED_AT, String(Date.now() - minutesAgo * 60_000));
}

test.each([
  { when: 'half a minute after', minutesAgo: 0.5, isAsked: false },
  { when: 'the day after', minutesAgo: 24 * 60, isAsked: true },
  { when: 'by a clock that was put back after', minutesAgo: -60, isAsked: true },
  { when: 'who knows how long after', isAsked: true },
])('a start $when a change of profile asks who is watching: $isAsked', async (start) => {
  await changeProfile(start.minutesAgo);
  expect(await shouldNavigateToProfiles()).toBe(start.isAsked);
});

test('one more restart, however late, asks again only who has not said who is watching', async () => {
  // Has to come before `endProfileChange` below, which notes a choice that would make this restart
  // set the flag.
  await $storage.remove(IS_CHANGING_PROFILE);
  await restartAfterChoice();
  expect(await $storage.get(IS_CHANGING_PROFILE)).toBeFalsy();

  await changeProfile(0.5);
  expect(await endProfileChange()).toBe(true);
  expect(await $storage.get(IS_CHANGING_PROFILE)).toBeFalsy();
  // This hour goes into the time that the restart writes. The flag is gone by now, so only the
  // choice noted in this run makes the restart set it again.
  vi.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 3_600_000);
  await restartAfterChoice();
  // The first page may open while the app is on its way out.
  await endProfileChange();
  expect(await $storage.get(IS_CHANGING_PROFILE)).toBe('true');
});
