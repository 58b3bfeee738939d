/*
 * Lets a television sign in without a typed password, by way of pairings kept in memory under
 * their anchors. The television asks for a pairing and gets an anchor and a PIN; a second device
 * names the PIN, which first marks the pairing as connected and then writes an email into it. Each
 * step is published on the channel of the anchor. At last the anchor and the PIN are traded for a
 * sign-in, which uses the pairing up. A one-time password takes the same road, but starts with the
 * email filled in.
 */
import { randomInt } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { type Account, createAccounts } from '../accounts.ts';
import { readBody, refuse } from '../answers.ts';
import { labelsFor } from '../labels.ts';
import { pairingPage } from '../pairingPage.ts';
import type { Service } from '../service.ts';

/** No letters and digits that look alike on a television. */
const PIN_SIGNS = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';
/**
 * Four and a half minutes, on the demo's own clock.
 */
const PIN_LIFE_MS = 270_000;
/** The television waits this long before it redeems a PIN. */
const REDEEM_MS = 500;

type Pairing = {
  /**
   * Key of the pairing in the map and tail of its channel: `an-1` is told things on
   * `pinLogin-an-1`.
   */
  anchor: string;
  pin: string;
  endsAt: number;
  /** The television knows that a second device is at it. */
  isConnected: boolean;
  /** Who signed in on the second device. */
  email?: string;
};

/** Signing a television in from a second device, with the PIN that the television shows. */
export const pairingRoutes = (service: Service): Hono => {
  const app = new Hono();
  const pairings = new Map<string, Pairing>();
  let made = 0;

  function open(email?: string) {
    const now = service.demo.now();
    // Opening a pairing is the one moment at which expired ones are cleared away, so `waitingFor`
    // and `redeem` must still compare `endsAt` themselves. A Map allows deletion during its own
    // iteration.
    for (const { anchor, endsAt } of pairings.values()) if (endsAt < now) pairings.delete(anchor);
    // `randomInt` leaves out its upper bound, so the index stays within the 31 signs.
    const pin = Array.from({ length: 6 }, () => PIN_SIGNS[randomInt(PIN_SIGNS.length)]).join('');
    made += 1;
    const anchor = `an-${made}`;
    pairings.set(anchor, { anchor, pin, endsAt: now + PIN_LIFE_MS, isConnected: false, email });
    return { anchor, pin };
  }
  /** The television that shows a PIN and that nobody has signed in yet. */
  const waitingFor = (pin = '') =>
    [...pairings.values()].find(
      (one) =>
        one.pin === pin.trim().toUpperCase() && !one.email && one.endsAt > service.demo.now(),
    );

  app.post('/api/v3/token/alt/pin', (c) => c.json(open()));

  const tell = ({ anchor }: Pairing, message: object) =>
    service.demo.publish(`pinLogin-${anchor}`, JSON.stringify(message));
  // Sent once for a pairing: loading the page again with the same PIN publishes nothing more.
  const connect = (pairing: Pairing) => {
    if (!pairing.isConnected) tell(pairing, { status: 'connected' });
    pairing.isConnected = true;
  };

  // Connects first, so that the television hears of the second device even when the PIN arrives
  // without a visit to the page. The email must be in place before the redeem message goes out,
  // because `redeem` finds the account by it; it also hides the pairing from `waitingFor`, so a
  // PIN is handed over once.
  const hand = (pairing: Pairing, { email }: Account) => {
    connect(pairing);
    pairing.email = email;
    tell(pairing, { redeemInMillis: REDEEM_MS });
  };

  // `state` is spread last, so what a handler passes wins over the defaults.
  const page = (c: Context, state: Partial<Parameters<typeof pairingPage>[0]>) => {
    const settings = service.demo.settings(c).settings as Record<string, string>;
    const { selected_locale: locale, translations } = labelsFor(c.req.header('accept-language'));
    const { LOGO: logo = '', LANDING_BG: picture = '', PRIMARY_COLOR: colour = '' } = settings;
    const brand = { logo, picture, colour };
    const accounts = createAccounts().map(({ email }) => email);
    return pairingPage({ labels: translations[locale] ?? {}, locale, brand, accounts, ...state });
  };

  app.get('/tv', (c) => {
    const { pin } = c.req.query();
    const pairing = waitingFor(pin);
    if (pairing) connect(pairing);
    // A visit without a PIN finds no pairing either, but gets the empty form rather than an error.
    const error = pin && !pairing ? 'altAuthIncorrectPin' : undefined;
    return c.html(page(c, { pin: pairing?.pin, error }));
  });
  app.post('/tv', async (c) => {
    const { pin, id, secret } = (await c.req.parseBody()) as Record<string, string | undefined>;
    const pairing = waitingFor(pin);
    if (!pairing) return c.html(page(c, { email: id, error: 'altAuthIncorrectPin' }), 404);
    const account = service.accounts.find((one) => one.email === id && one.secret === secret);
    if (!account) {
      const error = 'invalidUsernamePasswordCombination';
      return c.html(page(c, { pin: pairing.pin, email: id, error }), 403);
    }
    hand(pairing, account);
    return c.html(page(c, { isDone: true }));
  });

  /** A device on which the viewer is signed in needs no password. */
  app.post('/api/v2/token/alt/pin/redeem', async (c) => {
    const { pin, refreshToken } = await readBody<{ pin: string; refreshToken: string }>(c.req);
    const pairing = waitingFor(pin);
    const session = service.sessionOf(service.tokens.read(refreshToken, 'refresh'));
    if (!pairing || !session) return refuse(403, 'altAuthIncorrectPin');
    hand(pairing, session.account);
    return c.json({});
  });

  /** A one-time password with which a receiver in the room signs in as the same viewer. */
  app.post('/api/v1/token/alt/otp', async (c) => {
    const { refreshToken } = await readBody<{ refreshToken: string }>(c.req);
    const session = service.sessionOf(service.tokens.read(refreshToken, 'refresh'));
    return session ? c.json(open(session.account.email)) : refuse(403, 'signInToContinue');
  });

  // Refuses until somebody has signed in: a pairing without an email matches no account. The
  // anchor and the PIN must both fit, and the PIN is compared exactly as sent.
  const redeem = async (c: Context) => {
    const { anchor = '', pin } = await readBody<{ anchor: string; pin: string }>(c.req);
    const pairing = pairings.get(anchor);
    const account = service.accounts.find(({ email }) => email === pairing?.email);
    const isLate = !pairing || pairing.endsAt < service.demo.now();
    if (!account || isLate || pairing.pin !== pin) return refuse(403, 'failedAuthentication');
    // Makes the PIN good for one sign-in.
    pairings.delete(anchor);
    return c.json(service.signIn(account));
  };
  app.post('/api/v2/token/alt/pin', redeem);
  app.post('/api/v1/token/alt/otp/login', redeem);
  return app;
};
