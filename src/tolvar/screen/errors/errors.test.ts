/*
 * Covers the ways to a logged message: a status with its own entry, one that falls to the default,
 * and no status, where the error's own message is used.
 */
import { expect, it, vi } from 'vitest';
import { handlePlaybackError } from './beaconConfig';

it.each([
  [{ status: 409 }, 'toWatchHereCloseOtherSessions'],
  [{ status: 500 }, 'pleaseTryAgainVideoError'],
  [{ message: 'gone' }, 'gone'],
])('logs a heartbeat that failed with %o', (error, message) => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  handlePlaybackError(error);
  expect(log.mock.calls).toEqual([[error, `Error in beacon: ${message}`]]);
  handlePlaybackError(null);
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
});
