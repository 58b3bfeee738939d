import { readFile } from 'node:fs/promises';
import { Hono } from 'hono';

const SCRIPT = new URL('../analytics/player.js', import.meta.url);

/** The video analytics service: its script, and the reports, found again in the request log. */
export const analyticsRoutes = (): Hono => {
  const app = new Hono();
  app.get('/analytics/player.js', async (c) =>
    c.body(await readFile(SCRIPT, 'utf8'), 200, {
      'content-type': 'text/javascript; charset=utf-8',
    }),
  );
  app.post('/analytics/reports', (c) => c.body(null, 204));
  return app;
};
