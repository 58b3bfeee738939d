/*
 * Checks the message handlers on their own, with a mock `dispatch`, and then the subscriptions
 * against a sample service that each test starts and closes. `connect` loads the subscriber afresh
 * for that service and returns what a test needs to publish and to see what was heard. Since the
 * client loads in the background, most of these tests publish repeatedly until something arrives.
 * The last test covers the naming of channels and slugs.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { startDemo } from '../../demo/server';
import { getPubnubChannelName } from './config';
import { WebSocketHandlers } from './handlers';
import { slugify } from './slugify';

const text = (en: string) => ({ localisedValues: { en_US: en } });
const programme = (id: number) => ({
  id,
  startDate: '2026-05-17T10:00:00.000Z',
  endDate: '2026-05-17T11:00:00.000Z',
  description: text('d'),
  episode: text(`Episode ${id}`),
  genre: text('g'),
  programme: text('p'),
});
/**
 * Complete by default; a test passes `undefined` for a field to take it away, and `JSON.stringify`
 * then leaves it out.
 */
const entry = (liveEventId: number, fields = {}) => ({
  liveEventId,
  defaultLocale: { language: 'en', region: 'US' },
  currentProgramme: programme(1),
  nextProgramme: programme(2),
  ...fields,
});

const receive = (message: unknown) => {
  const dispatch = vi.fn();
  WebSocketHandlers.onEPGMessageReceived({ channel: 'c', message }, dispatch, () => ({
    preferredLocale: 'en_US',
  }));
  // The actions in the order of dispatch, or an empty list if the message changed nothing.
  return dispatch.mock.calls.map(([action]) => action);
};

// Runs after a failed test too, so fake timers don't leak into the next one, which may wait for a
// real server.
afterEach(() => {
  vi.useRealTimers();
});

test('a now-playing message updates its channels with what it has, and says what it lacks', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const message = JSON.stringify({
    programmingInfo: [
      entry(5),
      entry(6, { nextProgramme: undefined }),
      entry(7, { nextProgramme: { ...programme(2), genre: undefined }, defaultLocale: undefined }),
      entry(8, { currentProgramme: undefined, nextProgramme: { ...programme(2), endDate: null } }),
    ],
  });
  const [localised, lists] = receive(message);
  const { programmingInfo } = localised.payload;
  // Entry 8 is gone: it has no current programme, and its next one has no end.
  expect(programmingInfo.map(({ liveEventId }: { liveEventId: number }) => liveEventId)).toEqual([
    5, 6, 7,
  ]);
  expect(warn.mock.calls.map(([text]) => String(text).split('->')[1])).toEqual([
    '6 has no next programme',
    '8 has no current and next programme',
  ]);
  // Entry 6 is missing because it has no next programme. The empty object for entry 7 asks only
  // that a programme is there, although its genre and default locale are absent.
  expect(lists.payload).toMatchObject({
    contentId: [5, 7],
    programmes: [[{ episode: 'Episode 2' }], [{}]],
  });
});

// "no json" fails in the parser and "null" at the first property read, while the other two parse
// but have no list. All four must stop before the first dispatch.
test.each(['no json', '{}', 'null', JSON.stringify({ programmingInfo: null })])(
  'an unreadable message (%s) changes nothing and throws nothing',
  (message) => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(receive(message)).toEqual([]);
  },
);

test('an event counts as live ten seconds after its message, as ended at once', () => {
  vi.useFakeTimers();
  const dispatch = vi.fn();
  const send = (live: boolean) =>
    WebSocketHandlers.onLiveMessageReceived(
      { channel: 'c', message: { id: 5, live } },
      dispatch,
      (id) => id === 5,
    );
  send(true);
  send(false);
  // One millisecond short of the delay, so that only the removal has fired; the next step reaches
  // 10,000 and brings the addition.
  vi.advanceTimersByTime(9_999);
  expect(dispatch.mock.calls.map(([{ type }]) => type)).toEqual(['[LiveEvent] REMOVE_EVENT']);
  vi.advanceTimersByTime(1);
  expect(dispatch).toHaveBeenLastCalledWith({
    type: '[LiveEvent] ADD_EVENT',
    payload: { shouldUpdateContent: true, content: { id: 5, live: true } },
  });
});

const channel = 'shared';

/** A subscriber of the sample service, and what it has heard. */
async function connect() {
  const demo = await startDemo();
  // The service's address is the page's own, read as the modules load.
  vi.stubGlobal('location', new URL(demo.url));
  // Without the reset, modules already loaded by the imports above would keep the old address. For
  // the same reason `Subscriber` is imported here and not at the top.
  vi.resetModules();
  const { Subscriber } = await import('./Subscriber');
  const subscriber = new Subscriber({ pubnubConfig: { subscribeKey: 'demo' } });
  const heard: unknown[] = [];
  const handler = ({ message }: { message: unknown }) => heard.push(message);
  const control = (name: string, body: object) =>
    fetch(`${demo.url}/demo/${name}`, { method: 'POST', body: JSON.stringify(body) });
  const publish = (message: unknown) => control('publish', { channel, message });
  return { demo, subscriber, heard, handler, control, publish };
}

test('a screen that leaves a shared channel does not silence the others', async () => {
  const { demo, subscriber, heard, handler, publish } = await connect();
  subscriber.subscribe({ channel, handler });
  // The same id a second time: the manager raises the count of uses to two and keeps a single
  // handler.
  subscriber.subscribe({ channel, handler });
  await vi.waitFor(async () => {
    // Published anew on each try, because the client may not be listening yet when the first one
    // goes out.
    await publish('both');
    expect(heard).toContain('both');
  });
  // Takes the uses from two to one, so the channel has to stay open.
  subscriber.unsubscribe({ channel });
  await publish('one');
  await vi.waitFor(() => expect(heard).toContain('one'));
  subscriber.unsubscribe({ channel });
  // The second call brought the uses to zero, and the client must have left the channel.
  expect(subscriber.manager.pubnub?.getSubscribedChannels()).toEqual([]);
  await demo.close();
});

test('messages come again after an hour without the service, or without the client', async () => {
  // Only these two are faked: the requests to the sample service are real and still need
  // `setImmediate` and the rest of the event loop.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { demo, subscriber, heard, handler, control, publish } = await connect();
  const pass = async (minutes: number) => {
    for (let step = 0; step < minutes * 2; step += 1) {
      // Half a minute a step, as long as the manager's pause between two tries to load; `pass(60)`
      // takes 120 steps.
      await vi.advanceTimersByTimeAsync(30_000);
      // Lets real network traffic and promises move on before the clock jumps again.
      await new Promise((resolve) => setImmediate(resolve));
    }
  };
  // Makes the manager's own `import('pubnub')` fail, which stands for a device that is offline
  // when the first channel is asked for.
  vi.doMock('pubnub', () => {
    throw new Error('offline');
  });
  subscriber.subscribe({ channel, handler });
  await pass(1);
  expect(subscriber.manager.pubnub).toBeUndefined();
  // A try on its way would bring the missing client back for good.
  await vi.dynamicImportSettled();
  vi.doUnmock('pubnub');
  await control('answer', { path: '/v2/subscribe', times: 0, drop: true });
  // By now the client can load but gets no proper answer. It must go on trying for the whole hour,
  // which the manager's unlimited retries allow.
  await pass(60);
  await fetch(`${demo.url}/demo/answer`, { method: 'DELETE' });
  await vi.waitFor(async () => {
    // Slowly: the client gives up on an answer that takes ten seconds.
    await vi.advanceTimersByTimeAsync(2000);
    await publish('back');
    expect(heard).toContain('back');
  });
  subscriber.unsubscribe({ channel });
  await demo.close();
});

test('whoever was told that a channel is listened to misses nothing on it', async () => {
  const { demo, subscriber, heard, handler, control } = await connect();
  const { manager, id: subscriptionId } = subscriber;
  // The subscription below finds the loading under way, and the manager adds the channel once the
  // client is there.
  manager.prepare();
  // Two channels, because the client reports the first as a new connection and the second as a
  // changed subscription, and both must reach `onListening`.
  for (const name of ['first', 'second']) {
    await new Promise<void>((onListening) =>
      manager.subscribe({ channel: name, handler, subscriptionId, onListening }),
    );
    // Published just once, unlike in the other tests: a message lost after `onListening` has to
    // make this one fail.
    await control('publish', { channel: name, message: name });
    await vi.waitFor(() => expect(heard).toContain(name));
  }
  for (const name of ['first', 'second']) subscriber.unsubscribe({ channel: name });
  await demo.close();
});

test('who comes back hears what is said from then on', async () => {
  const { demo, subscriber, heard, handler, publish } = await connect();
  subscriber.subscribe({ channel, handler });
  await vi.waitFor(async () => {
    await publish('before');
    expect(heard).toContain('before');
  });
  subscriber.manager.pubnub?.disconnect();
  await publish('missed');
  // Leaves all channels and joins them again, so the client does not resume where it was cut off.
  subscriber.manager.startAfresh();
  await vi.waitFor(async () => {
    await publish('after');
    expect(heard).toContain('after');
  });
  // Checked after "after" has come; any earlier it could pass merely because nothing had arrived
  // yet.
  expect(heard).not.toContain('missed');
  subscriber.unsubscribe({ channel });
  await demo.close();
});

test('names of channels and keys', () => {
  // No environment is given, so the name says "prod".
  expect(getPubnubChannelName({ realm: 'zop.parvel' }, 'events_live')).toBe(
    'zop.parvel_prod_events_live',
  );
  expect(getPubnubChannelName({ realm: 'r', environment: 'dev' }, 't', 42)).toBe('r_dev_t_42');
  // The "&" goes and the blanks on both sides become a dash each, hence two in a row. If nothing
  // is left the result is `null`, not an empty string.
  expect([slugify('Live Now!'), slugify('a & b'), slugify('!!')]).toEqual([
    'live-now',
    'a--b',
    null,
  ]);
});
