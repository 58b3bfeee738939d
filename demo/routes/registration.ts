/*
 * Creates accounts and answers what a sign-up form asks beforehand: countries with their address
 * rules, and ways to sign in. A new account joins the shared list of the service and is signed in
 * at once, so the answer to a registration is that of a sign-in.
 */
import { type Context, Hono } from 'hono';
import { createAccount, createProfile } from '../accounts.ts';
import { readBody, refuse } from '../answers.ts';
import type { Service } from '../service.ts';

const countries = [
  {
    iso3166alpha2: 'GB',
    name: 'United Kingdom',
    addressRequiredFields: [
      { fieldName: 'postalCode', regexValidation: '^[A-Z0-9 ]+$' },
      {
        fieldName: 'administrativeLevel1',
        acceptableValues: [
          { value: 'ENG', displayName: 'England' },
          { value: 'SCT', displayName: 'Scotland' },
        ],
      },
    ],
  },
  { iso3166alpha2: 'FR', name: 'France', addressRequiredFields: [] },
];

/**
 * The name and the password may come under either pair of fields: `email` and `secret`, or
 * `username` and `password`.
 */
type Registration = {
  email: string;
  username: string;
  secret: string;
  password: string;
  partitionData: Record<string, string[]>;
};

/** Becoming a viewer: new accounts, and what their form must know. */
export const registrationRoutes = (service: Service): Hono => {
  const app = new Hono();
  let made = 0;

  const register = async (c: Context) => {
    const body = await readBody<Registration>(c.req);
    // The second name counts only where the first is absent; an empty `email` stays empty and is
    // refused.
    const { email = body.username, secret = body.password, partitionData = {} } = body;
    if (!email || !secret) return refuse(400, 'anErrorOccured');
    if (service.accounts.some((one) => one.email === email)) return refuse(409, 'emailInUse');
    // Counted after the checks, so refusals use up no id: the first account is `a-11`.
    made += 1;
    const id = `a-1${made}`;
    const fullName = email.split('@')[0] ?? email;
    const account = createAccount({
      id,
      email,
      secret,
      fullName,
      partitions: partitionData,
      profiles: [createProfile(id, `${id}-1`, fullName, { category: 'MAIN' })],
    });
    // The test for a taken email reads this list.
    service.accounts.push(account);
    return c.json(service.signIn(account));
  };
  // All four paths register alike; `:provider` isn't read.
  app.post('/api/v2/user', register);
  app.post('/api/v2/user/:provider', register);
  app.post('/api/v1/firebase-auth/signup', register);
  app.post('/api/v2/firebase-auth/signup', register);

  app.get('/api/v3/i18n/country-codes', (c) => c.json({ countries, callerCountryCode: 'GB' }));
  app.get('/api/v2/realm/authentication-providers', (c) =>
    c.json([{ name: 'ID', fields: [], order: 1 }]),
  );
  return app;
};
