/*
 * Runs the real PubNub client against a demo server opened anew in each test, so the protocol is
 * checked by the client that has to understand it. `listen` subscribes and gathers what arrives in
 * an array; the tests then cause messages through the control call or the sign-in routes and poll
 * that array, because delivery takes its own time. One test covers catching up after a disconnect,
 * the other signing in a television by PIN.
 */
import PubNub from 'pubnub';
import { expect, onTestFinished, test } from 'vitest';
import { openDemo } from './testClient.ts';

/** The real client, listening on one channel. */
async function listen(url: string, channel: string) {
  const client = new PubNub({
    subscribeKey: 'sub-c-test',
    userId: 'television',
    origin: new URL(url).host,
    ssl: false,
  });
  // Registered before the wait below, so the client is destroyed even when the connection never
  // comes about.
  onTestFinished(() => client.destroy(true));
  const messages: unknown[] = [];
  const connected = new Promise<void>((resolve) =>
    client.addListener({
      status: ({ category }) => category === 'PNConnectedCategory' && resolve(),
      message: ({ message }) => messages.push(message),
    }),
  );
  client.subscribe({ channels: [channel, 'another'] });
  // The first subscribe request only fetches a time token, and messages count from that token on.
  // Something published earlier would not be heard.
  await connected;
  return { client, messages };
}

test('the real client hears what is published, also what came while it was away', async () => {
  const { control, url } = await openDemo();
  const { client, messages } = await listen(url, 'zop.parvel_prod_events_live');
  const publish = (id: number, channel = 'zop.parvel_prod_events_live') =>
    control('publish', { channel, message: { id, live: true } });

  await publish(1);
  await expect.poll(() => messages).toEqual([{ id: 1, live: true }]);
  client.disconnect();
  // No request is held now. The returning client brings its last token, so 2 is found among the
  // kept messages, while 3 stays out because its channel is not subscribed to.
  await publish(2);
  await publish(3, 'not listened to');
  client.reconnect();
  await publish(4);
  await expect.poll(() => messages).toMatchObject([{ id: 1 }, { id: 2 }, { id: 4 }]);
});

test('a television is signed in from a second device', async () => {
  const { ask, url } = await openDemo();
  const { anchor, pin } = (await ask('POST', '/api/v3/token/alt/pin')).body;
  const { messages } = await listen(url, `zop.parvel_prod_pinLogin-${anchor}`);
  const redeem = () => ask('POST', '/api/v2/token/alt/pin', { anchor, pin });
  expect((await redeem()).status).toBe(403);

  const form = (secret: string) =>
    fetch(`${url}/tv`, {
      method: 'POST',
      body: new URLSearchParams({ pin, id: 'viewer@parvel.test', secret }),
    });
  await fetch(`${url}/tv?pin=${pin}`);
  expect((await form('wrong')).status).toBe(403);
  expect((await form('watch')).status).toBe(200);
  await expect
    .poll(() => messages.map((message) => JSON.parse(String(message))))
    .toEqual([{ status: 'connected' }, { redeemInMillis: expect.any(Number) }]);
  // Nobody else may take the television over before it redeems the PIN.
  expect((await form('watch')).status).toBe(404);
  const { refreshToken } = (await redeem()).body;
  expect(refreshToken).toBeTruthy();
  // The same anchor and PIN that just gave a token are refused the second time.
  expect((await redeem()).status).toBe(403);

  // The other way to approve a PIN: a device that is already signed in vouches with its refresh
  // token, without the form.
  const other = (await ask('POST', '/api/v3/token/alt/pin')).body;
  await ask('POST', '/api/v2/token/alt/pin/redeem', { pin: other.pin, refreshToken });
  expect((await ask('POST', '/api/v2/token/alt/pin', other)).status).toBe(200);
});
