import { randomInt } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { html } from 'hono/html';
import { readBody, refuse } from '../answers.ts';
import type { Service } from '../service.ts';

/** No letters and digits that look alike on a television. */
const PIN_SIGNS = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';
const PIN_LIFE_MS = 270_000;
/** The television waits this long before it redeems a PIN. */
const REDEEM_MS = 500;

type Pairing = {
  anchor: string;
  pin: string;
  endsAt: number;
  /** The television knows that a second device is at it. */
  isConnected: boolean;
  /** Who signed in on the second device. */
  email?: string;
};

const page = (pin: string, message: string) => html`<!doctype html>
  <html lang="en">
    <head>
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>Parvel! TV</title>
      <style>
        body { font: 18px/1.5 system-ui; background: #0b0b10; color: #fff; margin: 0 }
        main { max-width: 20em; margin: 12vh auto; padding: 0 1em }
        input, button { font: inherit; box-sizing: border-box; width: 100%; margin: 0 0 1em;
          padding: .6em .8em; border: 0; border-radius: .4em }
        button { background: #e51837; color: #fff; font-weight: 600 }
      </style>
    </head>
    <body>
      <main>
        <h1>Sign in on your television</h1>
        <p role="status">${message}</p>
        <form method="post">
          <label>Code on the television <input name="pin" value="${pin}" required /></label>
          <label>Email <input name="id" type="email" autocomplete="username" required /></label>
          <label>
            Password <input name="secret" type="password" autocomplete="current-password" required />
          </label>
          <button>Sign in</button>
        </form>
      </main>
    </body>
  </html>`;

/** Signing a television in from a second device, with the PIN that the television shows. */
export const pairingRoutes = (service: Service): Hono => {
  const app = new Hono();
  const pairings = new Map<string, Pairing>();
  let made = 0;

  const findByPin = (pin: string | undefined) =>
    [...pairings.values()].find((one) => one.pin === pin?.trim().toUpperCase());
  const tell = ({ anchor }: Pairing, message: object) =>
    service.demo.publish(`pinLogin-${anchor}`, JSON.stringify(message));
  const connect = (pairing: Pairing) => {
    if (!pairing.isConnected) tell(pairing, { status: 'connected' });
    pairing.isConnected = true;
  };

  app.post('/api/v3/token/alt/pin', (c) => {
    const now = Date.now();
    for (const { anchor, endsAt } of pairings.values()) if (endsAt < now) pairings.delete(anchor);
    const pin = Array.from({ length: 6 }, () => PIN_SIGNS[randomInt(PIN_SIGNS.length)]).join('');
    made += 1;
    const anchor = `an-${made}`;
    pairings.set(anchor, { anchor, pin, endsAt: now + PIN_LIFE_MS, isConnected: false });
    return c.json({ anchor, pin });
  });

  app.get('/tv', (c) => {
    const { pin = '' } = c.req.query();
    const pairing = findByPin(pin);
    if (pairing) connect(pairing);
    return c.html(page(pin, ''));
  });
  app.post('/tv', async (c) => {
    const { pin, id, secret } = (await c.req.parseBody()) as Record<string, string | undefined>;
    const pairing = findByPin(pin);
    const account = service.accounts.find((one) => one.email === id && one.secret === secret);
    if (!pairing) return c.html(page('', 'No television shows this code.'), 404);
    if (!account) return c.html(page(pairing.pin, 'Email or password is incorrect.'), 403);
    pairing.email = account.email;
    connect(pairing);
    tell(pairing, { redeemInMillis: REDEEM_MS });
    return c.html(page('', 'Done. Your television signs in now.'));
  });

  const redeem = async (c: Context) => {
    const { anchor = '', pin } = await readBody<{ anchor: string; pin: string }>(c.req);
    const pairing = pairings.get(anchor);
    const account = service.accounts.find(({ email }) => email === pairing?.email);
    if (!account || pairing?.pin !== pin) return refuse(403, 'failedAuthentication');
    pairings.delete(anchor);
    return c.json(service.signIn(account));
  };
  app.post('/api/v2/token/alt/pin', redeem);
  app.post('/api/v2/token/alt/pin/redeem', redeem);
  app.post('/api/v1/token/alt/otp/login', redeem);
  return app;
};
