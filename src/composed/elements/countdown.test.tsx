// @vitest-environment happy-dom
import { NavigationContext } from '@react-navigation/native';
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { ComposedCountdown } from './ComposedCountdown';

// The page of these tests has no fonts.
vi.mock('../../device/fonts', () => ({}));

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test.each([true, false])('when the moment comes, a screen in front (%s) plays', (isFocused) => {
  // This fakes Date as well, so the target date and the timers run on one clock.
  vi.useFakeTimers();
  const page = globalThis.document.createElement('div');
  const root = createRoot(page);
  const onAction = vi.fn();
  act(() =>
    root.render(
      <NavigationContext.Provider value={{ isFocused: () => isFocused } as never}>
        <ComposedCountdown
          context={{ key: 'elements[0]' }}
          targetDate={Date.now() + 1500}
          action={{ type: 'play' }}
          elements={['On now']}
          onAction={onAction}
        />
      </NavigationContext.Provider>,
    ),
  );
  // Goes past the target, which is 1500 ms away. Inside act, what the timers change is drawn
  // before the checks: the elements show in both cases, the action is sent only from the screen in
  // front.
  act(() => vi.advanceTimersByTime(2000));
  expect(page.textContent).toBe('On now');
  expect(onAction).toHaveBeenCalledTimes(isFocused ? 1 : 0);
  // Unmounted while the fake timers are still in place, so that any cleanup meets the clock it
  // started with.
  act(() => root.unmount());
  vi.useRealTimers();
});
