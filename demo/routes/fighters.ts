/*
 * Two addresses share one handler, which looks up the repeated id parameters in their order and
 * drops those without a profile; no id at all gives an empty array.
 */
import { type Context, Hono } from 'hono';
import { fighterProfile } from '../catalogue/fighters.ts';
import type { Demo } from '../context.ts';

/** The statistics table of the fights. */
export function fighterRoutes(demo: Demo) {
  const app = new Hono();
  const answer = (c: Context) =>
    c.json((c.req.queries('id') ?? []).flatMap((id) => fighterProfile(id, demo.origin(c)) ?? []));
  app.get('/api/v4/external-table/mma/fighter/profiles', answer);
  app.get('/api/v4/external-table/mma/fighter/profiles/external', answer);
  return app;
}
