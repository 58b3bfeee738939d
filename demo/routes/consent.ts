/*
 * Serves the consent prompt and the consent script, and remembers what each viewer answered.
 * Answers are kept in memory under the viewer's id, so they last as long as this set of routes; a
 * viewer without any gets an empty list.
 */
import { readFile } from 'node:fs/promises';
import { Hono } from 'hono';
import { readBody, refuse } from '../answers.ts';
import type { Service } from '../service.ts';

const SDK = new URL('../consent/televisionSdk.js', import.meta.url);

/** What viewers agree to: the platform's own prompts, and the consent platform's script. */
export const consentRoutes = (service: Service): Hono => {
  const app = new Hono();
  /** By account or guest. */
  const consents = new Map<string, unknown[]>();

  app.get('/api/v2/consent-prompt', (c) => c.json({ consentFields: [] }));
  app.get('/api/v2/consent-prompt/answers', (c) =>
    c.json(consents.get(service.demo.viewer(c).id) ?? []),
  );
  app.put('/api/v2/consent-prompt', async (c) => {
    const answers: unknown = await readBody(c.req);
    if (!Array.isArray(answers)) return refuse(400, 'anErrorOccured');
    // Replaces the earlier answers as a whole. Anything but an array was refused above, so the
    // route that reads them back can count on a list.
    consents.set(service.demo.viewer(c).id, answers);
    return c.body(null, 204);
  });

  app.get('/consent/tv.js', async (c) =>
    c.body(await readFile(SDK, 'utf8'), 200, { 'content-type': 'text/javascript; charset=utf-8' }),
  );
  return app;
};
