import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ErrorHandlingService } from './errorHandlingService';
import { Logger, LoggerMessageLevels } from './logger';

// The counter compares `Date.now()` values, so the clock must be fake before a press is simulated.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('swallows hasty presses on an error screen and leads home after three', () => {
  const logout = vi.fn(async () => {});
  const guard = new ErrorHandlingService({ logout });
  const start = Date.now();
  const pressAt = (time: number) => {
    vi.setSystemTime(start + time);
    // Read before `logError`, as a screen would: once the first press is recorded, its own time
    // would make it look like a double press.
    const isBlocked = guard.shouldBlockButton;
    guard.logError();
    return [isBlocked, guard.shouldShowDefaultButton];
  };
  // Times count from the oldest remembered press. At 500 that is 500 ms, so the press is blocked;
  // at 1200 three presses lie within 10 s, so home is offered. At 12,000 the press at 0 has
  // dropped out, and the oldest is 11,500 ms away.
  expect([0, 500, 1200, 12_000].map(pressAt)).toEqual([
    [false, false],
    [true, false],
    [false, true],
    [false, false],
  ]);
  // Needs no await: the reset and the call of `logout` both happen before `fallback` first yields.
  guard.fallback();
  expect([guard.shouldShowDefaultButton, guard.shouldBlockButton]).toEqual([false, false]);
  expect(logout).toHaveBeenCalledOnce();
});

it.each([
  [
    'a session',
    async () => ({ ip: '1.2.3.4', loc: 'GB', sub: 'u1' }),
    { ip: '1.2.3.4', location: 'GB', userId: 'u1' },
  ],
  ['none that can be read', () => Promise.reject(new Error('no store')), {}],
])('reports a message with %s, and says when it was refused', async (_, getDecodedToken, stamp) => {
  const driver = vi.fn(async (_url: string, _options: RequestInit) => new Response(null));
  const config = { environment: 'qa', realm: 'r', apiKey: 'k', version: '1', appName: 'TV' };
  const logger = new Logger(config, { getDecodedToken }, { api: '/logs', driver, useGET: false });
  const message = { message: 'broken', level: LoggerMessageLevels.ERROR };
  await logger.logMessage(message);
  // The key travels in a header and must not turn up in the body.
  const { apiKey: _key, ...sent } = config;
  const body = JSON.parse(String(driver.mock.calls[0]?.[1].body));
  // Without a token the three viewer fields are undefined, and `JSON.stringify` drops them, so the
  // empty stamp matches.
  expect(body).toEqual({ project: 'ZOP', ...sent, ...message, ...stamp });

  driver.mockResolvedValueOnce(new Response(null, { status: 500 }));
  await expect(logger.logMessage(message)).rejects.toThrow('500');
});
