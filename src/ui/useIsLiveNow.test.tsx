// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import { useIsLiveNow } from './useIsLiveNow';

// React expects this flag where `act` is used, and warns without it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const MINUTE = 60_000;

const Programme = ({ start, end }: { start: number; end: number }) =>
  useIsLiveNow(start, end) ? 'on air' : 'off air';

test('a programme goes on air and off again by itself', () => {
  vi.useFakeTimers({ now: 100 * MINUTE });
  const page = globalThis.document.createElement('div');
  const root = createRoot(page);
  // Unmounting comes first, so that the hook clears its timers while the fake clock is still in
  // place.
  onTestFinished(() => {
    act(() => root.unmount());
    vi.useRealTimers();
  });
  act(() => root.render(<Programme start={110 * MINUTE} end={140 * MINUTE} />));
  // Each step adds to the last: the clock stands at minutes 100, 111, 131 and 141, for a programme
  // from 110 to 140.
  const states = [0, 11, 20, 10].map((minutes) => {
    act(() => vi.advanceTimersByTime(minutes * MINUTE));
    return page.textContent;
  });
  expect(states).toEqual(['off air', 'on air', 'on air', 'off air']);
});
