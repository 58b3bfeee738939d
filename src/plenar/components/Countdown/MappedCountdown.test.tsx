// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MappedCountdown } from './MappedCountdown';

// The page of these tests has no fonts.
vi.mock('../../../device/fonts', () => ({}));

// React expects this flag wherever act is used, and warns without it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const START = Date.parse('2030-01-01T00:00:00Z');
const action = { type: 'play', data: { progress: 0 } };

beforeEach(() => {
  // The clock and the timers are both faked, so advancing the time moves Date.now() along with the
  // ticks.
  vi.useFakeTimers({ now: START });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Inside act, the state changes that the timers cause are drawn before the next check.
 */
const pass = (time: number) => act(() => vi.advanceTimersByTime(time));

function openCountdown() {
  const page = globalThis.document.createElement('div');
  const root = createRoot(page);
  const onAction = vi.fn();
  // Draws into the same root each time with the same action and onAction, so a second call changes
  // only the date of a mounted countdown.
  const draw = (targetDate?: string | number) =>
    act(() =>
      root.render(
        <MappedCountdown
          context={{ key: 'elements[0]' }}
          targetDate={targetDate}
          action={action}
          elements={[<b key="0">On now</b>]}
          onAction={onAction}
        />,
      ),
    );
  return { page, draw, onAction, close: () => act(() => root.unmount()) };
}

test('it counts down by the clock, and once the moment has come acts and gives way', () => {
  const { page, draw, onAction, close } = openCountdown();
  // One day and two seconds ahead of the start.
  draw(START + 86_402_000);
  expect(page.textContent).toBe('1day00hours00minutes02seconds');
  pass(1000);
  expect(page.textContent).toBe('1day00hours00minutes01second');
  // Moves the clock without running a timer. The next tick then sees 86,401 seconds gone and one
  // left, which a count of ticks would miss.
  vi.setSystemTime(START + 86_400_000);
  pass(1000);
  expect(page.textContent).toBe('00hours00minutes01second');
  expect(onAction).not.toHaveBeenCalled();
  pass(1000);
  expect(page.textContent).toBe('On now');
  // Five more seconds show that no tick follows the last one: the action is still sent just once.
  pass(5000);
  expect(onAction).toHaveBeenCalledExactlyOnceWith(action);
  // What has begun does not begin again.
  draw(START + 2 * 86_402_000);
  expect(page.textContent).toBe('On now');
  close();
});

// The date lies a minute before the start, so the first drawing already shows the elements, while
// the action waits for the first tick.
test('a moment that has passed shows at once what follows it, and acts a second later', () => {
  const { page, draw, onAction, close } = openCountdown();
  draw('2029-12-31T23:59:00Z');
  expect(page.textContent).toBe('On now');
  expect(onAction).not.toHaveBeenCalled();
  pass(1000);
  expect(onAction).toHaveBeenCalledTimes(1);
  close();
});

// Both values become NaN, which is neither reached nor counted down to, so nothing is drawn or
// sent.
test.each([undefined, 'soon'])('%s is no moment to count down to', (targetDate) => {
  const { page, draw, onAction, close } = openCountdown();
  draw(targetDate);
  pass(5000);
  expect(page.textContent).toBe('');
  expect(onAction).not.toHaveBeenCalled();
  close();
});

// Unmounted before its first tick, which would have been the one to send the action.
test('a countdown that is gone does nothing', () => {
  const { draw, onAction, close } = openCountdown();
  draw(START + 1000);
  close();
  pass(5000);
  expect(onAction).not.toHaveBeenCalled();
});
