import { combineReducers, legacy_createStore } from 'redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { $realm } from '../core/realm';
import { UserProfileActions } from '../data/user/profiles/actions';
import { userProfileReducer } from '../data/user/profiles/reducer';
import { setStore } from '../store';
import { isProfileChoiceDue } from './profileChoice';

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
  setTimeout(() => store.dispatch(answer), after);
  const startedAt = Date.now();
  const ask = async () => [await isProfileChoiceDue(), Date.now() - startedAt];
  // For a link, and then for the landing.
  const asked = ask().then(async (first) => [first, await ask()]);
  await vi.advanceTimersByTimeAsync(6000);
  const told = [isDue, Math.min(after, 3000)];
  expect(await asked).toEqual([told, told]);
});
