/*
 * Answers with one match as it stands at the moment of asking, and, when the routes are made, sets
 * a publication for the time that each event carries.
 */
import { Hono } from 'hono';
import { MATCH, matchEvents, matchSoFar } from '../catalogue/matches.ts';
import type { Demo } from '../context.ts';
import { notFound } from './lists.ts';
import { at } from './live.ts';

/** What has happened in a football match, and word of what happens next. */
export const matchRoutes = (demo: Demo): Hono => {
  const app = new Hono();
  app.get('/match-events/:realm/matches/:file', (c) =>
    c.req.param('file') === `${MATCH.id}.json`
      ? c.json(matchSoFar(demo.startedAt, demo.now(), demo.origin(c)))
      : notFound(),
  );
  // Subscribers get every event as a list of one.
  for (const event of matchEvents(demo.startedAt)) {
    at(demo, Date.parse(event.time), () =>
      demo.publish(`kelvor-match-events_${MATCH.id}`, [event]),
    );
  }
  return app;
};
