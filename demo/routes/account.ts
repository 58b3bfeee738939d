/*
 * Serves the signed-in viewer's preferences, profile, deletion and parental control. Most routes
 * go through `forAccount`, which looks up the session and either hands its account to the handler
 * or refuses with 403. Handlers change the account or profile objects in place, so a later request
 * that reads the same objects sees the change.
 */
import { type Context, Hono } from 'hono';
import { type Account, preferencesOf } from '../accounts.ts';
import { readBody, refuse } from '../answers.ts';
import type { Service } from '../service.ts';

/** Answers for the signed-in account; guests are refused. */
export const forAccount =
  (service: Service, answer: (c: Context, account: Account) => Response | Promise<Response>) =>
  (c: Context) => {
    const session = service.session(c);
    return session ? answer(c, session.account) : refuse(403, 'signInToContinue');
  };

/** The account, its preferences and its parental control. */
export const accountRoutes = (service: Service): Hono => {
  const app = new Hono();
  const account = (answer: Parameters<typeof forAccount>[1]) => forAccount(service, answer);

  // Not wrapped in `account`, so a guest gets an answer too: US English whenever `preferencesOf`
  // has nothing to give.
  app.get('/api/v2/user/preferences', (c) =>
    c.json(preferencesOf(service.session(c)) ?? { language: 'en_US' }),
  );
  app.put(
    '/api/v2/user/preferences',
    account(async (c, viewer) => {
      // A session with a chosen profile changes the preferences of that profile, otherwise those
      // of the account. The body is merged in, so settings it leaves out keep their value.
      const { preferences } = service.session(c)?.profile ?? viewer;
      Object.assign(preferences, await readBody(c.req));
      return c.body(null, 204);
    }),
  );
  app.get(
    '/api/v2/user/profile',
    account((c, { id, email, fullName, preferences }) =>
      c.json({
        id,
        contactEmail: email,
        createdDate: 1_700_000_000_000,
        name: { fullName, firstName: fullName.split(' ')[0] },
        preferredLocale: preferences.language,
      }),
    ),
  );
  app.delete(
    '/api/v4/user',
    account((c, viewer) => {
      service.accounts.splice(service.accounts.indexOf(viewer), 1);
      return c.body(null, 204);
    }),
  );
  app.put(
    '/api/v2/user/billing-details',
    account((c) => c.json({})),
  );
  app.get('/api/v2/user/missing-information', (c) =>
    c.json({ signUpFields: [], consentFields: [] }),
  );
  app.delete(
    '/api/v2/realm/authentication-providers/:provider',
    account((c) => c.body(null, 204)),
  );

  app.post(
    '/api/v1/parental-control',
    account(async (c, viewer) => {
      // While the control is off, '1234' passes and becomes the PIN, while '12a4' or a missing PIN
      // is refused. While it is on, only the stored PIN passes.
      const { pin, status } = await readBody<{ pin: string; status: string }>(c.req);
      // The PIN that switches the control on is the one that switches it off.
      const isRight = viewer.isRestricted ? pin === viewer.parentalPin : /^\d{4}$/.test(pin ?? '');
      if (!isRight) return refuse(403, 'invalidPin');
      viewer.parentalPin = pin;
      // A status other than 'RESTRICTED' switches the control off. The stored PIN is then no
      // longer compared, so the next switching on may bring a new one.
      viewer.isRestricted = status === 'RESTRICTED';
      const profile = service.session(c)?.profile;
      // Signs in again with the profile of the current session, so that the viewer stays in it
      // under the token returned here.
      return c.json({ authToken: service.signIn(viewer, profile).authorisationToken });
    }),
  );
  app.post(
    '/api/v1/parental-control/pin',
    account((c) => c.body(null, 204)),
  );
  return app;
};
