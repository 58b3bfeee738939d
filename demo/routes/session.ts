/*
 * Password logins look for an account whose email and secret both match, provider logins all
 * resolve to one fixed account, and a guest check-in needs no account. Each hands its result to
 * the shared service, which issues the session, so the routes keep no state. Refreshing gives the
 * service both the refresh token from the body and the bearer of the request.
 */
import { type Context, Hono } from 'hono';
import { readBody, refuse } from '../answers.ts';
import type { Service } from '../service.ts';

/** Signing in, as a guest or with a password, and staying so. */
export const sessionRoutes = (service: Service): Hono => {
  const app = new Hono();

  const signIn = async (c: Context) => {
    const body = await readBody<Record<string, string>>(c.req);
    // Clients name the credentials in two ways: `id` and `secret` come first, and `username` or
    // `password` fills in only where its counterpart is undefined, so an empty `id` stays empty.
    const { id = body.username, secret = body.password } = body;
    const account = service.accounts.find((one) => one.email === id && one.secret === secret);
    return account
      ? c.json(service.signIn(account))
      : refuse(403, 'invalidUsernamePasswordCombination');
  };
  app.post('/api/v2/login', signIn);
  app.post('/api/v2/login/auth-provider/:provider', signIn);
  app.post('/api/v2/login/dovrin', signIn);
  app.post('/api/v1/firebase-auth/auth', signIn);

  // Outside providers can't be asked from here: whoever comes from one is the second sample viewer.
  const vouched = (c: Context) => {
    const account = service.accounts.find(({ email }) => email === 'solo@parvel.test');
    return account ? c.json(service.signIn(account)) : refuse(403, 'failedAuthentication');
  };
  app.post('/api/v2/login/apple-id', vouched);
  app.post('/api/v2/login/social/:network', vouched);
  app.post('/api/v2/user/gigya/jwt', vouched);
  app.post('/api/v1/firebase-auth/social', vouched);
  for (const provider of ['openid', 'generic-oauth']) {
    app.post(`/api/v2/${provider}/:name/token`, vouched);
    app.get(`/api/v2/${provider}/:name/auth-uri`, (c) =>
      c.json({ authorisationUri: `${service.demo.origin(c)}/tv` }),
    );
  }

  app.post('/api/v2/login/guest/checkin', (c) => c.json(service.checkInGuest()));
  app.post('/api/v2/reset-password/create', (c) => c.json({}));

  const refresh = async (c: Context) => {
    const { refreshToken } = await readBody<{ refreshToken: string }>(c.req);
    // A falsy result means that the pair can't be renewed, and becomes a 401.
    const pair = service.renew(refreshToken, service.bearer(c));
    return pair ? c.json(pair) : refuse(401, 'unauthorised');
  };
  app.post('/api/v2/token/refresh', refresh);
  app.post('/api/v3/token/refresh', refresh);
  return app;
};
