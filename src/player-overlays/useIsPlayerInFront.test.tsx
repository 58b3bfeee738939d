// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import { createRootNavigator } from '../app/navigation/stackNavigator';
import { navigatorRef } from '../navigation/navigatorRef';
import { STACK_NAMES } from '../navigation/routeConstants';
import { useIsPlayerInFront } from './useIsPlayerInFront';

// The page of these tests has no fonts.
vi.mock('../device/fonts', () => ({}));

// Tells React that act is in use here; without it React warns about updates in the test.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const Stack = createRootNavigator();
const Page = () => null;
/**
 * Turns the answer of the hook into text that the test can read.
 */
const Row = () => (useIsPlayerInFront() ? 'in sight' : 'covered');

test('a row of the player, a root of its own, hears of pages that come and go over the player', async () => {
  const page = globalThis.document.createElement('div');
  // Two separate roots: the row has no navigation container above it, so it can't learn of the
  // route through React context, just through the shared navigatorRef.
  const row = createRoot(page);
  const app = createRoot(globalThis.document.createElement('div'));
  onTestFinished(() =>
    act(() => {
      // Unmounting both removes the row's listener and the container, so neither outlives the
      // test.
      row.unmount();
      app.unmount();
    }),
  );
  await act(async () => {
    row.render(<Row />);
    app.render(
      <NavigationContainer ref={navigatorRef}>
        <Stack.Navigator>
          <Stack.Screen name={STACK_NAMES.VideoPlayer} component={Page} />
          <Stack.Screen name={STACK_NAMES.Season} component={Page} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
  });
  // The player is the first screen of the stack, and so the one it starts with.
  expect(page.textContent).toBe('in sight');
  // Nothing renders the row again from here on. Its text can change only because the hook listens
  // to the navigator.
  await act(async () => navigatorRef.navigate(STACK_NAMES.Season));
  expect(page.textContent).toBe('covered');
  await act(async () => navigatorRef.goBack());
  expect(page.textContent).toBe('in sight');
});
