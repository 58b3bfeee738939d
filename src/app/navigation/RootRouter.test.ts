import { CommonActions } from '@react-navigation/native';
import { expect, test } from 'vitest';
import { RootRouter } from './RootRouter';

const options = {
  routeNames: ['Splash', 'Main', 'Playlist'],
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
  const [{ key } = {}] = state.preloadedRoutes;
  expect(dispatch(CommonActions.navigate('Main'))).toEqual(['Splash', 'Main']);
  expect(state.routes.at(-1)?.key).toBe(key);
  dispatch(CommonActions.navigate('Playlist'));
  expect(dispatch(CommonActions.navigate('Main'))).toEqual(['Splash', 'Main']);
  expect(router.getStateForAction(state, CommonActions.goBack(), options)).toBeNull();
});
