/*
 * Runs the demo as one HTTP server that splits requests between an API router and the app's pages.
 * Controls come first, then back-end paths, which are observed and handed to the API, then the
 * pages. Service and API are a pair that a reset replaces together while the server keeps
 * listening. Handlers therefore look both up at each request instead of holding on to them.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getRequestListener } from '@hono/node-server';
import { Hono } from 'hono';
import { refuse } from './answers.ts';
import { createControls } from './controls.ts';
import { servePages } from './pages.ts';
import { accountRoutes } from './routes/account.ts';
import { analyticsRoutes } from './routes/analytics.ts';
import { consentRoutes } from './routes/consent.ts';
import { contentRoutes } from './routes/content.ts';
import { fighterRoutes } from './routes/fighters.ts';
import { guideRoutes } from './routes/guide.ts';
import { itemRoutes } from './routes/items.ts';
import { liveRoutes } from './routes/live.ts';
import { matchRoutes } from './routes/matches.ts';
import { pairingRoutes } from './routes/pairing.ts';
import { partitionRoutes } from './routes/partitions.ts';
import { pictureRoutes } from './routes/pictures.ts';
import { playbackRoutes } from './routes/playback.ts';
import { profileRoutes } from './routes/profiles.ts';
import { registrationRoutes } from './routes/registration.ts';
import { searchRoutes } from './routes/search.ts';
import { sessionRoutes } from './routes/session.ts';
import { startRoutes } from './routes/start.ts';
import { streamRoutes } from './routes/streams.ts';
import { viewRoutes } from './routes/views.ts';
import { watchlistRoutes } from './routes/watchlists.ts';
import { createService, type Service } from './service.ts';
import { isTenant } from './tenants.ts';

/**
 * Everything is optional. Without options the server takes a free port on this machine alone and
 * serves the pages from dist.
 */
export type DemoOptions = {
  /** 0 takes a free one. */
  port?: number;
  /** Who may reach it: this machine alone, or with "0.0.0.0" everybody on its networks. */
  host?: string;
  /** Where the two builds stand. */
  dist?: string;
  /** Its clock, in milliseconds; the machine's, unless a test lives at another hour. */
  now?: () => number;
  /** Serves the pages in their place, for development. */
  pages?: (request: IncomingMessage, response: ServerResponse) => void;
};

/** Signing in and starting up must work with a token that has run out. */
const NEEDS_NO_TOKEN = /\/(login|token|init|reset-password)\b/;

/** What a tenant closed to guests keeps for those who have signed in. */
const FOR_MEMBERS =
  /^\/api\/v\d\/(content|customer|epg|event\/\d|favourite|parental-control|partition|playlist|popular|profile|search|season|series|stream|tagged|user\/(preferences|profile|watchlist)|view|vods?)\b/;

/**
 * Both routers use this: the error itself goes to the console, and the caller gets a plain 500.
 */
const failed = (error: Error) => {
  console.error(error);
  return refuse(500, 'internalError');
};

/**
 * The router is bound to the service it is given, so a new service needs a new router. The token
 * check is registered before the routes because Hono runs handlers in the order they were added;
 * it covers paths under /api/ only.
 */
function createApi(service: Service) {
  const { demo } = service;
  const api = new Hono();
  api.use('/api/*', async (c, next) => {
    const token = service.bearer(c);
    // A request without a token is not refused here; only one whose token can't be read as an
    // access token is.
    const isRefused = token && !service.tokens.read(token, 'access');
    if (isRefused && !NEEDS_NO_TOKEN.test(c.req.path)) return refuse(401, 'unauthorised');
    // Guests have no session, so for them the path decides: /api/v2/user/profile is for members,
    // /api/v2/realm-settings is not. It matters only while the tenant disallows guest access.
    const isStranger = FOR_MEMBERS.test(c.req.path) && !service.session(c);
    if (isStranger && demo.settings().fullGuestAccess === 'DISALLOWED') {
      return refuse(401, 'unauthorised');
    }
    return next();
  });
  const routes = [
    startRoutes(service),
    sessionRoutes(service),
    pairingRoutes(service),
    registrationRoutes(service),
    consentRoutes(service),
    analyticsRoutes(),
    accountRoutes(service),
    profileRoutes(service),
    watchlistRoutes(service),
    partitionRoutes(service),
    contentRoutes(demo),
    itemRoutes(demo),
    liveRoutes(demo),
    matchRoutes(demo),
    guideRoutes(demo),
    fighterRoutes(demo),
    playbackRoutes(demo),
    viewRoutes(demo),
    searchRoutes(demo),
    pictureRoutes(),
    streamRoutes(demo),
    service.pubsub.routes,
  ];
  // Routes carry their full paths, so all are mounted at the root. Where two match, the earlier in
  // the list answers first.
  for (const route of routes) api.route('/', route);
  api.notFound(() => refuse(404, 'notFound'));
  api.onError(failed);
  return api;
}

/**
 * Draws the line between back end and pages: what doesn't match is a page. The word boundary keeps
 * longer words out, so /api/v1/view matches and /apiary does not.
 */
const BACK_END =
  /^\/(api|1\/indexes|demo|playback|images|images-dev|vod-images|media|v2|crash|match-events|tv|consent|analytics)\b/;

const LOOPBACK = '127.0.0.1';
const EVERYWHERE = ['0.0.0.0', '::'];

/** Starts the service with the app's pages; each call is a service of its own. */
export async function startDemo({
  port = 0,
  host = LOOPBACK,
  dist = 'dist',
  now = () => Date.now(),
  pages,
}: DemoOptions = {}) {
  // Both are variables because reset replaces them. The functions below read them when called, so
  // they see the new pair.
  let service = createService(now);
  let api = createApi(service);
  const reset = () => {
    // The old pubsub must be closed first; after the next line nothing here can reach it.
    service.pubsub.close();
    service = createService(now);
    api = createApi(service);
  };
  const controls = createControls(() => service, reset);

  const app = new Hono();
  // Mounted before the observer, so requests that the controls answer themselves never get to it.
  app.route('/', controls.routes);
  app.use('*', async (c, next) => {
    if (!BACK_END.test(c.req.path)) return next();
    return controls.observe(c, async () => {
      // The environment is passed on so that the API's handlers can still reach the Node request
      // behind the call.
      c.res = await api.fetch(c.req.raw, c.env);
    });
  });
  app.use('*', servePages(dist));
  app.onError(failed);

  /** "?tenant=classic" on the page's address, for a person trying things out. */
  const chooseTenant = (address: string) => {
    const tenant = new URLSearchParams(address.split('?')[1]).get('tenant');
    // Unknown names are ignored. A known one also drops the settings changed so far, as setTenant
    // does.
    if (tenant && isTenant(tenant)) service.setTenant(tenant);
  };

  const listener = getRequestListener(app.fetch);
  const server = createServer((request, response) => {
    const address = request.url ?? '/';
    const isPage = !BACK_END.test(address);
    if (isPage) chooseTenant(address);
    // The tenant is chosen before the page goes out, so the page's own requests already meet it. A
    // pages handler replaces the page half only; back-end paths still go to the listener.
    if (pages && isPage) pages(request, response);
    else listener(request, response);
  });
  await new Promise<void>((resolve, reject) => {
    // A failed listen is reported by an event, not thrown. This turns it into a rejection, such as
    // EADDRINUSE for a taken port.
    server.once('error', reject);
    server.listen(port, host, resolve);
  });
  // With port 0 the system picks the port, so the real one is known only after listening has
  // begun.
  const { port: taken } = server.address() as AddressInfo;

  // Loopback and the addresses that mean every network are shown as localhost, which a browser
  // here can open; another host is shown as given.
  return {
    url: `http://${[LOOPBACK, ...EVERYWHERE].includes(host) ? 'localhost' : host}:${taken}`,
    port: taken,
    server,
    async close() {
      service.pubsub.close();
      // close waits for connections to end, and one still open could keep it waiting, so they are
      // cut off first.
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
