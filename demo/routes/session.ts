import { randomInt } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { readBody, refuse } from '../answers.ts';
import type { Service } from '../service.ts';

/** No letters and digits that look alike on a television. */
const PIN_SIGNS = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';

/** Signing in, as a guest, with a password or with a second device; and staying so. */
export const sessionRoutes = (service: Service): Hono => {
  const app = new Hono();
  /** Pairings under way: anchor to PIN, and who has confirmed it. */
  const pairings = new Map<string, { pin: string; email?: string }>();

  const signIn = async (c: Context) => {
    const { id, secret } = await readBody<{ id: string; secret: string }>(c.req);
    const account = service.accounts.find((one) => one.email === id && one.secret === secret);
    return account
      ? c.json(service.signIn(account))
      : refuse(403, 'invalidUsernamePasswordCombination');
  };
  app.post('/api/v2/login', signIn);
  app.post('/api/v2/login/auth-provider/:provider', signIn);
  app.post('/api/v2/login/guest/checkin', (c) => c.json(service.checkInGuest()));
  app.post('/api/v2/reset-password/create', (c) => c.json({}));

  const refresh = async (c: Context) => {
    const { refreshToken } = await readBody<{ refreshToken: string }>(c.req);
    const pair = service.renew(refreshToken);
    return pair ? c.json(pair) : refuse(401, 'unauthorised');
  };
  app.post('/api/v2/token/refresh', refresh);
  app.post('/api/v3/token/refresh', refresh);

  app.post('/api/v3/token/alt/pin', (c) => {
    const pin = Array.from({ length: 6 }, () => PIN_SIGNS[randomInt(PIN_SIGNS.length)]).join('');
    const anchor = `an-${pairings.size + 1}`;
    pairings.set(anchor, { pin });
    return c.json({ anchor, pin });
  });
  /** What the page on the second device does: the television hears of it and redeems the PIN. */
  app.post('/demo/pair', async (c) => {
    const { pin, email } = await readBody<{ pin: string; email: string }>(c.req);
    const [anchor, pairing] = [...pairings].find(([, one]) => one.pin === pin) ?? [];
    if (!anchor || !pairing) return refuse(404, 'pinNotFound');
    pairing.email = email ?? 'viewer@parvel.test';
    service.demo.publish(
      `zop.parvel_prod_pinLogin-${anchor}`,
      JSON.stringify({ anchor, pin, status: 'CONFIRMED' }),
    );
    return c.json({});
  });
  app.post('/api/v2/token/alt/pin', async (c) => {
    const { anchor, pin } = await readBody<{ anchor: string; pin: string }>(c.req);
    const pairing = pairings.get(anchor ?? '');
    const account = service.accounts.find(({ email }) => email === pairing?.email);
    if (!account || pairing?.pin !== pin) return refuse(403, 'failedAuthentication');
    pairings.delete(anchor ?? '');
    return c.json(service.signIn(account));
  });
  app.post('/api/v2/token/alt/pin/redeem', (c) => c.json({}));
  return app;
};
