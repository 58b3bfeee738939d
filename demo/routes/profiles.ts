import { type Context, Hono } from 'hono';
import { createProfile, type Profile } from '../accounts.ts';
import { readBody, refuse } from '../answers.ts';
import type { Service } from '../service.ts';
import { forAccount } from './account.ts';
import { notFound } from './lists.ts';

/** What an editor may change: not whose profile it is, nor which is the main one. */
const EDITABLE = new Set(['avatar', 'displayName', 'preferences', 'type']);

const readFields = async (c: Context): Promise<Partial<Profile>> => {
  const fields = Object.entries(await readBody<Profile>(c.req));
  return Object.fromEntries(fields.filter(([name]) => EDITABLE.has(name)));
};

/** The profiles of an account, and the one PIN that guards the adults among them. */
export const profileRoutes = (service: Service): Hono => {
  const app = new Hono();
  const account = (answer: Parameters<typeof forAccount>[1]) => forAccount(service, answer);
  let made = 0;

  const withPicture = (c: Context, profile: Profile) => {
    const isAddress = /^(https?:|\/)/.test(profile.avatar);
    const address = `${service.demo.origin(c)}/images/original/${profile.avatar}.jpg`;
    return { ...profile, avatar: isAddress ? profile.avatar : address };
  };

  // The PIN's paths first: a profile is asked under the same one, by its id.
  app.put(
    '/api/v1/profile/pin',
    account(async (c, viewer) => {
      // The PIN keeps children out of the other profiles: theirs can't lift it.
      if (service.session(c)?.profile?.type === 'CHILD') return refuse(403, 'noAccess');
      viewer.profilePin = (await readBody<{ pin: string }>(c.req)).pin || undefined;
      return c.body(null, 204);
    }),
  );
  app.post(
    '/api/v1/profile/pin',
    account((c) => c.body(null, 204)),
  );
  app.post(
    '/api/v1/profile/pin/confirm',
    account((c) => c.body(null, 204)),
  );

  app.get(
    '/api/v1/profile',
    account((c, { profiles, profilePin }) =>
      c.json({
        items: profiles.map((profile) => withPicture(c, profile)),
        flow: 'NONE',
        pinProtection: profilePin ? 'PROTECTED' : 'UNPROTECTED',
      }),
    ),
  );
  app.post(
    '/api/v1/profile',
    account(async (c, viewer) => {
      const fields = await readFields(c);
      if (!fields.displayName) return refuse(400, 'anErrorOccured');
      made += 1;
      const id = `p-1${made}`;
      viewer.profiles.push(createProfile(viewer.id, id, fields.displayName, fields));
      return c.json({ id });
    }),
  );

  const find = (c: Context, profiles: Profile[]) =>
    profiles.find(({ profileId }) => profileId === c.req.param('id'));

  app.get(
    '/api/v1/profile/:id',
    account((c, { profiles }) => {
      const profile = find(c, profiles);
      return profile ? c.json(withPicture(c, profile)) : notFound();
    }),
  );
  app.put(
    '/api/v1/profile/:id',
    account(async (c, { profiles }) => {
      const profile = find(c, profiles);
      if (!profile) return notFound();
      Object.assign(profile, await readFields(c));
      return c.body(null, 204);
    }),
  );
  app.delete(
    '/api/v1/profile/:id',
    account((c, viewer) => {
      const profile = find(c, viewer.profiles);
      if (!profile) return notFound();
      if (profile.category === 'MAIN') return refuse(409, 'mainProfileDescription');
      viewer.profiles = viewer.profiles.filter((other) => other !== profile);
      return c.body(null, 204);
    }),
  );
  /** Changes over to a profile. Only the way to an adult's asks for the PIN. */
  app.post(
    '/api/v1/profile/:id',
    account(async (c, viewer) => {
      const profile = find(c, viewer.profiles);
      if (!profile) return notFound();
      const { pin } = await readBody<{ pin: string }>(c.req);
      const isGuarded = viewer.profilePin && profile.type === 'ADULT';
      if (isGuarded && pin !== viewer.profilePin) return refuse(403, 'invalidPin');
      return c.json({ authToken: service.signIn(viewer, profile).authorisationToken });
    }),
  );
  return app;
};
