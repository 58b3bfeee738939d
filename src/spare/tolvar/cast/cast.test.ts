/*
 * Tests the cast set-up with a hand-made player, caster, storage and HTTP client. `setUp` catches
 * the callbacks that `configureChromecast` registers; a test then calls `load`, as if a video were
 * cast, or `ask`, as if the receiver wanted login details. Each `setUp` has its own state, so
 * messages and requests don't carry over between tests.
 */
import { expect, test, vi } from 'vitest';
import { CHROMECAST_HANDLER_ID } from '../../../tolvar/handlers/guards';
import { CastStates, EventTypes } from '../../../tolvar/player/enums';
import { type CastingPlayer, configureChromecast } from './configureChromecast';
import { CastMessageTypes, NUVRA_AUTH_CAST_CHANNEL } from './messages';

/**
 * A JWT has three parts between dots; only the middle one, with the claims, is filled here.
 */
const tokenOf = (claims: object) => `x.${btoa(JSON.stringify(claims))}.x`;
const VIEWER = tokenOf({ aud: ['zop.parvel'], env: 'prod', sub: 'u-1' });

type Interceptor = (request: object, item: unknown) => Promise<object>;
type Listener = (message: unknown) => Promise<void>;

/** A sender that casts, and the receiver that it talks to. */
function setUp({ tokens = { authToken: VIEWER, refresh: 'r-1' } as object, otp = {} as unknown }) {
  const sent: unknown[] = [];
  // Passes the request through unchanged until an interceptor is registered.
  let intercept: Interceptor = async (request) => request;
  let ask: Listener | undefined;
  let tell: (type: string, state?: string) => void = () => {};
  let isConnected = false;
  const post = vi.fn(async () => {
    // An `Error` given as `otp` makes the request fail; anything else becomes its parsed answer.
    if (otp instanceof Error) throw otp;
    return { parsedData: otp };
  });
  const messageHandler = {
    addMessageListener: (channel: string, listener: Listener) => {
      // Listeners on other channels are ignored, so `ask` reaches the one for logins.
      if (channel === NUVRA_AUTH_CAST_CHANNEL) ask = listener;
    },
    sendMessage: (_channel: string, message: unknown) => void sent.push(message),
  };
  const caster = {
    getId: () => CHROMECAST_HANDLER_ID,
    addLoadInterceptor: (next: Interceptor) => {
      intercept = next;
    },
    // There is no message handler before the connection, so code that asks too early gets
    // undefined.
    getCustomMessageHandler: () => (isConnected ? messageHandler : undefined),
  };
  const player = {
    getCastHandler: () => caster,
    // Keeps the latest listener and ignores the event types it was registered for.
    on: (_types: unknown, listener: typeof tell) => {
      tell = listener;
    },
  };
  const storageProvider = { get: async (key: string) => (tokens as Record<string, string>)[key] };
  const http = { baseUrl: 'http://service/api/v2', post, storageProvider };
  configureChromecast(player as unknown as CastingPlayer, {
    realm: 'zop.parvel',
    http: http as never,
    env: '',
    supportedReceiverVersion: 0,
  });
  return {
    post,
    load: (request: object) => intercept(request, {}),
    async ask(message: object) {
      // The first state is told while there is no message handler, the second once there is one.
      tell(EventTypes.CAST_STATE_CHANGE, CastStates.INITIALIZING);
      isConnected = true;
      tell(EventTypes.CAST_STATE_CHANGE, CastStates.CONNECTING);
      // Lets promise callbacks that are already queued run before the question is put.
      await Promise.resolve();
      // `message` is spread last, so a test can replace the expected user, even with undefined.
      await ask?.({ type: CastMessageTypes.GET_LOGIN_DETAILS, exid: 'u-1', ...message });
      // The newest message sent is taken as the answer.
      return sent.at(-1);
    },
  };
}

test('a cast video says whose it is, and keeps what it said before', async () => {
  // The session starts empty to show that it is filled in, while `a` and `b` survive beside it.
  const request = { customData: { a: 1 }, media: { customData: { b: 2, chromecastSession: {} } } };
  expect(await setUp({}).load(request)).toEqual({
    customData: { a: 1, supportedReceiverVersion: 0 },
    media: { customData: { b: 2, chromecastSession: { exid: 'u-1', realm: 'zop.parvel' } } },
  });
});

// Each row fails at a later step: no token, one that can't be decoded, and one that decodes but
// names no user.
test.each([
  ['nobody signed in', {}, 'Unknown user id!'],
  ['an unreadable token', { authToken: 'x' }, 'Unable to decode JWT token.'],
  [
    'a token of no user',
    { authToken: tokenOf({ aud: ['a'], env: 'prod' }) },
    'The provided JWT token failed validation!',
  ],
])('with %s, nothing is cast', async (_case, tokens, reason) => {
  await expect(setUp({ tokens }).load({})).rejects.toThrow(reason);
});

test('the receiver gets a one-time password, and its own numbers back', async () => {
  const { ask, post } = setUp({ otp: { anchor: 'a-1', pin: '123456' } });
  // `toEqual` also rules out extra fields with a value: the "8" isn't sent back.
  expect(await ask({ requestId: 7, requestIdentifier: '8' })).toEqual({
    type: CastMessageTypes.LOGIN_DETAILS,
    exid: 'u-1',
    details: { type: 'OTP', anchor: 'a-1', pin: '123456' },
    requestId: 7,
  });
  // The base address says v2, but the password is asked of v1.
  expect(post).toHaveBeenCalledWith(
    'http://service/api/v1/token/alt/otp',
    '{"refreshToken":"r-1"}',
  );
});

// In the second row the user is undefined on both sides, which must not count as a match.
test.each([
  ['somebody else', { authToken: VIEWER, refresh: 'r-1' }, 'u-2'],
  ['nobody, as nobody is signed in,', { refresh: 'r-1' }, undefined],
])(
  'a receiver that expects %s gets nothing, and no password is asked for',
  async (_who, tokens, exid) => {
    const { ask, post } = setUp({ tokens });
    expect(await ask({ exid })).toMatchObject({
      type: CastMessageTypes.LOGIN_ERROR,
      reason: 'Failed to authenticate!',
    });
    // The user has to be compared before the refresh token is sent anywhere.
    expect(post).not.toHaveBeenCalled();
  },
);

// The second row lacks the refresh token; the login is then refused, not answered with half a
// pair.
test.each([
  [
    { authToken: VIEWER, refresh: 'r-1' },
    { details: { type: 'TOKEN', authToken: VIEWER, refreshToken: 'r-1' } },
  ],
  [{ authToken: VIEWER }, { type: 'LOGIN_ERROR', reason: 'Failed to authenticate!' }],
])('without a one-time password, the stored pair serves if it is whole', async (tokens, answer) => {
  // The failing request forces the fallback to the stored tokens.
  const { ask } = setUp({ tokens, otp: new Error('No service') });
  expect(await ask({})).toMatchObject(answer);
});
