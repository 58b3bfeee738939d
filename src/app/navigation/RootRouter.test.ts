/*
 * Drives RootRouter without drawing anything. Both tests feed actions to getStateForAction and
 * hand the state that comes back to the next call. The first follows a page preloaded behind the
 * splash, the second the ways past the choice of a profile.
 */
import { CommonActions } from '@react-navigation/native';
import { expect, test } from 'vitest';
import { RootRouter } from './RootRouter';

/**
 * The stack router refuses to navigate to a name that isn't listed here.
 */
const options = {
  routeNames: ['Splash', 'Main', 'Playlist', 'Profile'],
  routeParamList: {},
  routeGetIdList: {},
};

test('what was drawn behind the splash opens as it is, and nothing leads back there', () => {
  const router = RootRouter({ initialRouteName: 'Splash' });
  let state = router.getInitialState(options);
  const dispatch = (action: ReturnType<typeof CommonActions.navigate>) => {
    state = router.getStateForAction(state, action, options) as typeof state;
    return state.routes.map(({ name }) => name);
  };
  expect(dispatch(CommonActions.preload('Main'))).toEqual(['Splash']);
  // Noted before Main opens: the same key afterwards shows that the preloaded route itself moved
  // into the stack.
  const [{ key } = {}] = state.preloadedRoutes;
  expect(dispatch(CommonActions.navigate('Main'))).toEqual(['Splash', 'Main']);
  expect(state.routes.at(-1)?.key).toBe(key);
  dispatch(CommonActions.navigate('Playlist'));
  // Main is open below Playlist, so this goes back to it instead of adding a second Main.
  expect(dispatch(CommonActions.navigate('Main'))).toEqual(['Splash', 'Main']);
  expect(router.getStateForAction(state, CommonActions.goBack(), options)).toBeNull();
});

test('nothing but a reset leads past the choice of a profile', () => {
  const router = RootRouter({ initialRouteName: 'Splash' });
  const splash = router.getInitialState(options);
  const go = (state: typeof splash, action: Parameters<typeof router.getStateForAction>[1]) =>
    router.getStateForAction(state, action, options) as typeof splash;
  const choice = go(splash, CommonActions.navigate('Profile'));
  expect(choice.routes).toHaveLength(2);
  // A refusal hands back the very same state object, hence toBe.
  expect(go(choice, CommonActions.navigate('Main'))).toBe(choice);
  const reset = go(choice, CommonActions.reset({ routes: [{ name: 'Main' }] }));
  // A reset gives a partial state, which must be completed before the router can take another
  // action.
  const app = router.getRehydratedState(reset, options);
  const again = go(app, CommonActions.navigate('Profile'));
  // Main already lies below the choice here, so Playlist is let through: Main, Profile, Playlist.
  expect(go(again, CommonActions.navigate('Playlist')).routes).toHaveLength(3);
});
