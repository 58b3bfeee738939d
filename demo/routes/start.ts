import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { preferencesOf } from '../accounts.ts';
import { labelsFor } from '../labels.ts';
import type { Service } from '../service.ts';
import { audienceOf } from './lists.ts';

/** What a television asks as it starts, and again when it comes back. */
export const startRoutes = (service: Service): Hono => {
  const { demo } = service;
  const app = new Hono();

  app.get('/api/v1/init/', (c) => {
    const [, access, refresh] = c.req.header('authorization')?.match(/^Mixed (\S+) (\S+)$/) ?? [];
    const isGood = service.tokens.read(access, 'access');
    // A pair that has run out is renewed, one that is none of ours makes a guest.
    const authentication = isGood
      ? undefined
      : (service.renew(refresh, access) ?? service.checkInGuest());
    const claims = service.tokens.read(authentication?.authorisationToken ?? access, 'access');
    if (!c.req.header('x-device-id')) c.header('x-device-id', randomUUID());
    // It asks before it knows the viewer's language, and names the preference that tells.
    const { lk: languageKey = '' } = c.req.query();
    const asked = [languageKey, ...(c.req.queries('pk') ?? [])];
    const known = preferencesOf(service.sessionOf(claims));
    const preferences =
      known && Object.fromEntries(Object.entries(known).filter(([name]) => asked.includes(name)));
    const language = preferences?.[languageKey];
    const audience = audienceOf(demo, c);
    if (language) audience.language = String(language).slice(0, 2);
    return c.json({
      authentication,
      labels: labelsFor(c.req.header('accept-language'), demo.origin(c)),
      preferences,
      settings: demo.settings(c),
      menu: { menus: demo.catalogue.menus(audience) },
      content: null,
    });
  });

  app.get('/api/v2/realm-settings/:kind{realm|domain}/:name', (c) => c.json(demo.settings(c)));
  app.get('/api/v2/navigation/menu/:platform', (c) =>
    c.json({ menus: demo.catalogue.menus(audienceOf(demo, c)) }),
  );
  app.get('/api/v2/menu-items', (c) => c.json([]));
  app.get('/api/v2/label', (c) =>
    c.json(labelsFor(c.req.header('accept-language'), demo.origin(c))),
  );
  app.post('/api/v2/texts', (c) =>
    c.json({
      defaultLocale: { language: 'en', region: 'US' },
      translations: {
        en_US: { cookieBannerText: 'We keep a few cookies, and only the good ones.' },
      },
    }),
  );

  // Remote logs and crash reports: taken in, and found again in the request log.
  app.post('/api/v2/log', (c) => c.json({}));
  app.post('/crash/*', (c) => c.json({}));
  return app;
};
