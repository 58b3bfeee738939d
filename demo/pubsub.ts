import { Hono } from 'hono';

/** A held request is answered after this long without a message, as the hosted service does. */
const HOLD_MS = 280_000;
const KEPT_MESSAGES = 1000;

type Message = { at: bigint; channel: string; message: unknown };
type Waiting = { channels: string[]; answer: () => void };

/** Tokens follow the clock, so that they go on rising for clients that knew an earlier service. */
const nextToken = (time: number, last = 0n) => {
  const clock = BigInt(time) * 10_000n;
  return clock > last ? clock : last + 1n;
};

/** The publish/subscribe service, in the protocol of its real client. */
export function createPubsub(getTime: () => number) {
  let now = nextToken(getTime());
  const messages: Message[] = [];
  const waiting = new Set<Waiting>();

  function publish(channel: string, message: unknown) {
    now = nextToken(getTime(), now);
    messages.push({ at: now, channel, message });
    if (messages.length > KEPT_MESSAGES) messages.shift();
    for (const request of [...waiting]) if (request.channels.includes(channel)) request.answer();
  }

  /** All since a time token, so that a client that was away misses nothing. */
  const since = (key: string, channels: string[], token: bigint) => ({
    t: { t: String(now), r: 1 },
    m: messages
      .filter(({ at, channel }) => at > token && channels.includes(channel))
      .map(({ at, channel, message }) => ({
        a: '1',
        f: 0,
        i: 'srv',
        s: 1,
        p: { t: String(at), r: 1 },
        k: key,
        c: channel,
        d: message,
      })),
  });

  const routes = new Hono();
  routes.get('/v2/subscribe/:key/:channels/0', (c) => {
    const { key } = c.req.param();
    const channels = c.req.param('channels').split(',');
    const token = BigInt(/^\d{1,20}$/.exec(c.req.query('tt') ?? '')?.[0] ?? 0);
    if (!token) return c.json({ t: { t: String(now), r: 1 }, m: [] });
    const missed = since(key, channels, token);
    if (missed.m.length) return c.json(missed);
    return new Promise<Response>((resolve) => {
      const finish = () => {
        clearTimeout(timer);
        waiting.delete(request);
        resolve(c.json(since(key, channels, token)));
      };
      const request = { channels, answer: finish };
      const timer = setTimeout(finish, HOLD_MS);
      waiting.add(request);
      c.req.raw.signal.addEventListener('abort', finish);
    });
  });
  routes.get('/v2/presence/sub-key/:key/channel/:channels/:event', (c) =>
    c.json({ status: 200, message: 'OK', service: 'Presence' }),
  );

  return {
    routes,
    publish,
    close() {
      for (const request of [...waiting]) request.answer();
    },
  };
}
