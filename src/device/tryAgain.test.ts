// @vitest-environment happy-dom
import { expect, onTestFinished, test, vi } from 'vitest';
import { restartApp } from './lifecycle';
import { tryAgain } from './tryAgain';

// Vitest lifts this above the imports, so tryAgain gets the mocked restartApp as well.
vi.mock('./lifecycle', () => ({ restartApp: vi.fn() }));

const missScript = () => window.dispatchEvent(new Event('vite:preloadError'));

test.each([
  ['still can’t be had starts the app anew', { isServerThere: true, after: 500 }, 1],
  ['is missed without a network leaves the app alone', { isServerThere: false, after: 500 }, 0],
  ['is missed much later has nothing to do with it', { isServerThere: true, after: 60_000 }, 0],
])('a script that %s', async (_, { isServerThere, after }, starts) => {
  // Must come before tryAgain, whose timeout would otherwise run on the real clock.
  vi.useFakeTimers();
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
    // The mock is shared by the cases, and its calls would add up.
    vi.mocked(restartApp).mockClear();
  });
  // An empty Response has status 200, so `ok` is true.
  const ask = isServerThere ? async () => new Response() : () => Promise.reject(new Error('away'));
  vi.stubGlobal('fetch', ask);
  const retry = vi.fn();
  tryAgain(retry);
  expect(retry).toHaveBeenCalledOnce();
  await vi.advanceTimersByTimeAsync(after);
  missScript();
  // Lets the promises of the server check settle before the count is read.
  await vi.advanceTimersByTimeAsync(0);
  expect(restartApp).toHaveBeenCalledTimes(starts);
});
