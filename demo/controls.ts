/*
 * Lets tests watch and steer the demo service over HTTP. The observe middleware logs a request,
 * then looks for a forced answer that matches it and delays, cuts, replaces or amends the reply
 * accordingly; without one the request goes on to its route. The routes under /demo/ read and
 * clear the same log and list of forced answers, and pass other changes on to the service. That
 * shared state lives in the closure of createControls, and the service is fetched anew at each use
 * rather than kept.
 */
import type { HttpBindings } from '@hono/node-server';
import type { Context, MiddlewareHandler } from 'hono';
import { Hono } from 'hono';
import { refuse } from './answers.ts';
import type { Service } from './service.ts';
import { isTenant } from './tenants.ts';

export type LoggedRequest = {
  at: number;
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  body: unknown;
  /**
   * Stays 0 while the request is unanswered, and for good when its connection is cut.
   */
  status: number;
};

type ForcedAnswer = {
  /**
   * Matches anywhere in a request's path, so "/content" also catches "/v4/content/7".
   */
  path: string;
  method?: string;
  /** 0 for all. */
  times?: number;
  status?: number;
  /**
   * In milliseconds, waited before whatever else is to happen, be it a cut, a forced answer or the
   * real one.
   */
  delay?: number;
  headers?: Record<string, string>;
  /** A text is sent as it stands, all else as JSON. */
  body?: unknown;
  /** Cuts the connection without an answer. */
  drop?: boolean;
};

/** A long journey's worth, with its pictures and pieces of film. */
const LOGGED_REQUESTS = 5000;

/**
 * A body that isn't JSON, such as a posted form, is logged as its plain text, and an empty one as
 * undefined.
 */
function parseBody(text: string): unknown {
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * A name given once maps to its text, a repeated one to a list: "a=1&a=2&b=3" gives a as ["1",
 * "2"] and b as "3".
 */
function readQuery(url: URL) {
  const query: LoggedRequest['query'] = {};
  for (const name of new Set(url.searchParams.keys())) {
    const values = url.searchParams.getAll(name);
    query[name] = values.length > 1 ? values : (values[0] as string);
  }
  return query;
}

/**
 * A browser sends a request again by itself when a used connection ends without a word; after words
 * that are no answer it gives up, as on a line that broke for good.
 */
const cutConnection = (c: Context) =>
  new Promise<void>((resolve) => {
    const { socket } = (c.env as HttpBindings).incoming;
    // The socket is destroyed only in the callback of the write, so that the words have been
    // handed over before the connection ends.
    socket.write('The line is cut.\r\n\r\n', () => {
      socket.destroy();
      resolve();
    });
  });

/** Whoever is on the same network could read here what is typed on the phones. */
const isThisMachine = (c: Context) => {
  // A connection from this machine to itself has the same address at both ends, also when it is
  // made through the machine's network address.
  const { remoteAddress, localAddress } = (c.env as HttpBindings).incoming.socket;
  return remoteAddress === localAddress;
};

/** Lets tests and people steer the service and read what it was asked. */
export function createControls(service: () => Service, reset: () => void) {
  let log: LoggedRequest[] = [];
  let forced: (ForcedAnswer & { times: number })[] = [];

  const takeForced = (c: Context) => {
    // The oldest matching entry wins; a later one for the same path has its turn when that one is
    // used up.
    const answer = forced.find(
      ({ path, method }) =>
        c.req.path.includes(path) && (!method || method.toUpperCase() === c.req.method),
    );
    if (answer && answer.times > 0) {
      // An entry for 2 times counts 2, 1, 0 and is then removed. One that starts at 0 skips this
      // countdown and so stays until it is cleared.
      answer.times -= 1;
      if (answer.times === 0) forced = forced.filter((other) => other !== answer);
    }
    return answer;
  };

  const observe: MiddlewareHandler = async (c, next) => {
    const url = new URL(c.req.url);
    const entry: LoggedRequest = {
      at: service().demo.now(),
      method: c.req.method,
      path: url.pathname,
      query: readQuery(url),
      headers: c.req.header(),
      body: c.req.method === 'GET' ? undefined : parseBody(await c.req.raw.clone().text()),
      status: 0,
    };
    // Logged before it is answered, so a request that still hangs can already be seen. The status
    // is filled in later on this same object.
    log.push(entry);
    if (log.length > LOGGED_REQUESTS) log.shift();

    const answer = takeForced(c);
    if (answer?.delay) await new Promise((resolve) => setTimeout(resolve, answer.delay));
    if (answer?.drop) {
      await cutConnection(c);
      return new Response(null);
    }
    // Either a status or a body is enough to replace the route's answer: a body alone goes out
    // with 200, and a status of 400 or more alone becomes a refusal.
    if (answer?.status || answer?.body !== undefined) {
      const { status = 200, body } = answer;
      entry.status = status;
      if (status >= 400 && body === undefined) {
        return refuse(status, 'forced');
      }
      const isText = typeof body === 'string';
      const content = isText ? body : JSON.stringify(body ?? {});
      // A Response with status 204 must have no body, or its constructor throws.
      return new Response(status === 204 ? null : content, {
        status,
        headers: { 'content-type': isText ? 'text/html' : 'application/json', ...answer.headers },
      });
    }
    // Reached without a forced answer, or with one that only delays or sets headers. Those headers
    // are added after the route has run and so replace its own of the same name.
    await next();
    for (const [name, value] of Object.entries(answer?.headers ?? {})) c.header(name, value);
    entry.status = c.res.status;
    return undefined;
  };

  const routes = new Hono();
  // Must be registered before the routes below, since handlers run in the order they were added.
  routes.use('/demo/*', async (c, next) =>
    isThisMachine(c) ? next() : refuse(403, 'The test controls answer this machine alone'),
  );
  routes.get('/demo/requests', (c) => {
    const path = c.req.query('path') ?? '';
    return c.json(log.filter((entry) => entry.path.includes(path)));
  });
  routes.delete('/demo/requests', (c) => {
    log = [];
    return c.json({});
  });
  routes.post('/demo/answer', async (c) => {
    const answer: ForcedAnswer = await c.req.json();
    if (!answer.path) return refuse(400, 'Which path? {"path":"/v4/content"}');
    // Without a number the answer is used once; an explicit 0 is kept and means all requests.
    forced.push({ ...answer, times: answer.times ?? 1 });
    return c.json({});
  });
  routes.delete('/demo/answer', (c) => {
    forced = [];
    return c.json({});
  });
  routes.post('/demo/tenant', async (c) => {
    const { name } = await c.req.json();
    if (!isTenant(name)) return refuse(404, `There is no tenant "${name}"`);
    service().setTenant(name);
    return c.json({});
  });
  // All fields besides type and id are merged into the item, stamped with the service's own time.
  routes.post('/demo/item', async (c) => {
    const { type, id, ...fields } = await c.req.json();
    const { catalogue, now } = service().demo;
    catalogue.mergeItem(type, id, fields, now());
    return c.json({});
  });
  routes.post('/demo/settings', async (c) => {
    service().changeSettings(await c.req.json());
    return c.json({});
  });
  routes.post('/demo/publish', async (c) => {
    const { channel, message } = await c.req.json();
    service().pubsub.publish(channel, message);
    return c.json({});
  });
  routes.post('/demo/expire', (c) => {
    service().tokens.expire();
    return c.json({});
  });
  routes.post('/demo/reset', (c) => {
    log = [];
    forced = [];
    reset();
    return c.json({});
  });
  return { routes, observe };
}
