import { type Context, Hono } from 'hono';
import type { Item } from '../catalogue/types.ts';
import type { Demo } from '../context.ts';
import { audienceOf, numberedPageOf, sizeOf } from './lists.ts';

/** The longest wait a timer can hold is some 24 days; events further off are left to a restart. */
const LONGEST_WAIT = 2 ** 31 - 1;

/** What is on air and what will be; tells the listening televisions when an event begins. */
export const liveRoutes = (demo: Demo): Hono => {
  const app = new Hono();

  const list = (c: Context, items: Item[], size: number) => {
    const page = numberedPageOf(items, sizeOf(c, 'rpp', size), sizeOf(c, 'p', 1));
    const { list: events, ...paging } = page;
    return c.json({ events, ...paging });
  };
  app.get('/api/v2/event/live', (c) => list(c, demo.catalogue.liveNow(audienceOf(demo, c)), 10));
  app.get('/api/v2/event/upcoming', (c) =>
    list(c, demo.catalogue.upcoming(audienceOf(demo, c)), 25),
  );

  const now = Date.now();
  for (const { id, startDate } of demo.catalogue.upcoming({ origin: '', now })) {
    const wait = Number(startDate) - now;
    if (wait > LONGEST_WAIT) continue;
    setTimeout(() => {
      const message = { id, type: 'LIVE', live: true };
      demo.publish('zop.parvel_prod_events_live', message);
    }, wait).unref();
  }

  return app;
};
