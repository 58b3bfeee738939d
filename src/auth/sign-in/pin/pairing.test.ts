/*
 * Drives the pairing logic through its whole life with a fake service, fake channels and a fake
 * clock. Each test asks for a PIN, plays messages of the other device into the channel handlers
 * and moves the time on, then checks the last reported state, the redemptions made and the
 * channels still subscribed. The async timer calls matter, since they also let the promises
 * between two timers settle.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { MessageHandler } from '../../../live/types';
import { createPairing, type PairingState } from './pairing';

// The fake clock covers Date.now too, so advancing the timers also uses up the life of a PIN.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A service that hands out PIN 1, PIN 2 and so on, and channels that messages can be sent on. */
function setUp(...answers: (boolean | undefined)[]) {
  // Read at the moment of a call, so a test can change them midway: isDown rejects the request,
  // isEmpty answers without a PIN, and isDeaf never confirms that the channel is heard.
  const service = { isDown: false, isEmpty: false, isDeaf: false };
  const redeemed: string[] = [];
  const handlers = new Map<string, MessageHandler>();
  let state: PairingState | undefined;
  let count = 0;
  const pairing = createPairing({
    async requestPin() {
      if (service.isDown) throw new Error('No answer');
      if (service.isEmpty) return {};
      // Counts successful answers alone, so a failed request leaves no gap: the PIN after pin1 is
      // pin2.
      count += 1;
      return { pin: `pin${count}`, anchor: `a${count}` };
    },
    async redeem(anchor, pin) {
      redeemed.push(`${anchor} ${pin}`);
      // Answers are used up in order; once they run out this gives undefined, which the pairing
      // takes as "try the same PIN again".
      return answers.shift();
    },
    subscribe({ channel, handler, onListening }) {
      handlers.set(channel, handler);
      // Confirmed at once, so awaiting a request needs no advance of the clock unless the service
      // is deaf.
      if (!service.isDeaf) onListening();
    },
    unsubscribe: (channel) => void handlers.delete(channel),
    channelBase: 'pairing',
    onChange: (next) => {
      state = next;
    },
    onRequestFailed: () => {},
  });
  return {
    pairing,
    service,
    redeemed,
    handlers,
    // A function, because state is replaced on every change; it stays undefined until the first
    // one is reported.
    getState: () => state,
    send: (channel: string, message: object | string) =>
      handlers.get(channel)?.({
        channel,
        message: typeof message === 'string' ? message : JSON.stringify(message),
      }),
  };
}

test('a PIN is redeemed once, when the service says, however often it says so', async () => {
  const { pairing, send, redeemed, getState } = setUp(true);
  await pairing.request();
  send('pairing-a1', 'no JSON');
  send('pairing-a1', { status: 'connected' });
  expect(getState()).toMatchObject({ pin: 'pin1', isWaiting: true });
  send('pairing-a1', { redeemInMillis: 1500 });
  // The repeat must not set a second timer, or the PIN would show up twice in redeemed.
  send('pairing-a1', { redeemInMillis: 1500 });
  await vi.advanceTimersByTimeAsync(1499);
  expect(redeemed).toEqual([]);
  await vi.advanceTimersByTimeAsync(5000);
  expect(redeemed).toEqual(['a1 pin1']);
});

test('while the other device signs in, its PIN stays; when that fails, there is a new one', async () => {
  const { pairing, send, getState, handlers } = setUp(false);
  await pairing.request();
  send('pairing-a1', { status: 'connected', redeemInMillis: 100 });
  // Returns without asking the service, because the message above has set isWaiting.
  await pairing.request();
  expect(getState()?.pin).toBe('pin1');
  await vi.advanceTimersByTimeAsync(100);
  expect(getState()).toMatchObject({ pin: 'pin2', isWaiting: false });
  // The channel of the spent PIN is given up before the next request, so just the new one is left.
  expect([...handlers.keys()]).toEqual(['pairing-a2']);
});

test('a PIN that got no answer is tried again, as long as it lives', async () => {
  const { pairing, send, getState, redeemed } = setUp(undefined, true);
  await pairing.request();
  send('pairing-a1', { status: 'connected', redeemInMillis: 100 });
  await vi.advanceTimersByTimeAsync(100);
  expect(getState()).toMatchObject({ pin: 'pin1', isWaiting: true, hasFailed: true });
  // The second try comes 3000 ms after the unanswered one, and its true ends the series.
  await vi.advanceTimersByTimeAsync(3000);
  expect(redeemed).toEqual(['a1 pin1', 'a1 pin1']);

  const late = setUp();
  await late.pairing.request();
  late.send('pairing-a1', { status: 'connected', redeemInMillis: 100 });
  // Tries run at 100 ms, 3100 ms and so on up to 267,100 ms. The one at 270,100 ms finds the PIN's
  // 270,000 ms over, so its missing answer leads to a new PIN instead of another try.
  await vi.advanceTimersByTimeAsync(280_000);
  expect(late.getState()).toMatchObject({ pin: 'pin2', isWaiting: false, hasFailed: false });
});

test('a PIN is shown when the other device can be heard, or can not be for long', async () => {
  const { pairing, service, getState, send, handlers } = setUp();
  service.isDeaf = true;
  const asked = pairing.request();
  await vi.advanceTimersByTimeAsync(4000);
  expect(getState()).toBeUndefined();
  // Together with the 4000 ms before, this reaches the 5000 ms after which a PIN is shown even
  // though its channel was never confirmed.
  await vi.advanceTimersByTimeAsync(1000);
  await asked;
  expect(getState()?.pin).toBe('pin1');

  // Whoever signs in with the PIN that is seen keeps it, though the next is on its way.
  const renewed = pairing.request();
  await vi.advanceTimersByTimeAsync(10);
  send('pairing-a1', { status: 'connected' });
  // The second PIN's wait ends here, but isWaiting is set by now, so its channel is dropped and
  // pin1 stays.
  await vi.advanceTimersByTimeAsync(5000);
  await renewed;
  expect(getState()).toMatchObject({ pin: 'pin1', isWaiting: true });
  expect([...handlers.keys()]).toEqual(['pairing-a1']);
});

test('nothing signs the television in once the viewer has left', async () => {
  const { pairing, send, redeemed, handlers } = setUp();
  await pairing.request();
  send('pairing-a1', { redeemInMillis: 100 });
  // No "connected" has come, so this replaces the first PIN while its redemption timer still runs;
  // leave has to clear that one as well as the second.
  await pairing.request();
  send('pairing-a2', { redeemInMillis: 100 });
  pairing.leave();
  await vi.advanceTimersByTimeAsync(1000);
  expect(redeemed).toEqual([]);
  expect(handlers.size).toBe(0);
});

test('a PIN stays for its life; without one, the next is asked for soon', async () => {
  const { pairing, service, getState } = setUp();
  await pairing.request();
  service.isDown = true;
  await pairing.request();
  // A failed renewal is not shown while the present PIN is still good.
  expect(getState()).toMatchObject({ pin: 'pin1', hasFailed: false });
  await vi.advanceTimersByTimeAsync(270_000);
  await pairing.request();
  expect(getState()).toMatchObject({ pin: '', hasFailed: true });
  // An answer without a PIN counts as a failure like a rejected one, so another retry is set
  // 10,000 ms later.
  Object.assign(service, { isDown: false, isEmpty: true });
  await vi.advanceTimersByTimeAsync(10_000);
  expect(getState()).toMatchObject({ pin: '', hasFailed: true });
  service.isEmpty = false;
  await vi.advanceTimersByTimeAsync(10_000);
  expect(getState()).toMatchObject({ pin: 'pin2', hasFailed: false });
});
