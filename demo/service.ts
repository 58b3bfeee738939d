/*
 * Holds the state of one running demo in closures: accounts, viewers, tokens, the chosen tenant
 * and changed settings. A request's bearer token is read into claims, which lead to a viewer's
 * history and favourites or to an account session. Routes get the smaller demo object or the whole
 * service. Nothing is written to disk, so a new service starts afresh.
 */
import type { Context } from 'hono';
import { type Account, createAccounts, type Profile } from './accounts.ts';
import { createCatalogue } from './catalogue/index.ts';
import { sampleFavourites, sampleHistory } from './catalogue/sampleHistory.ts';
import type { Demo, Viewer } from './context.ts';
import { createPubsub } from './pubsub.ts';
import { createSettings, DEFAULT_TENANT, overlay } from './tenants.ts';
import { type Claims, createTokens } from './tokens.ts';

export type Service = ReturnType<typeof createService>;

/** Everything the running service remembers. */
export function createService(now: () => number) {
  const startedAt = now();
  const tokens = createTokens();
  const pubsub = createPubsub(now);
  const accounts = createAccounts();
  const viewers = new Map<string, Viewer>();
  const catalogue = createCatalogue(startedAt);
  let tenant = DEFAULT_TENANT;
  let changes: Record<string, unknown> = {};
  let guests = 0;

  const origin = (c?: Context) => {
    if (!c) return 'http://localhost';
    const { protocol, host } = new URL(c.req.url);
    // The Host header wins, so addresses in answers use the name by which the caller reached the
    // service.
    return `${protocol}//${c.req.header('host') ?? host}`;
  };

  // Only the Bearer scheme counts: 'Bearer abc' gives 'abc', and a header of another scheme gives
  // undefined, as if there were none.
  const bearer = (c: Context) =>
    c.req.header('authorization')?.match(/^Bearer (.+)$/)?.[1] ?? undefined;

  /** What a profile, or a guest, has watched and liked. */
  function viewerOf({ sub, gue, pro }: Pick<Claims, 'sub' | 'gue' | 'pro'>): Viewer {
    // Each profile has its own history and favourites: profile 7 of account a is kept under a/7,
    // and a token without a profile under a.
    const key = pro ? `${sub}/${pro.id}` : sub;
    const known = viewers.get(key);
    // Viewers are made when first seen and then shared, so what one request changes on them the
    // next one finds.
    if (known) return known;
    const viewer: Viewer = {
      id: sub,
      guest: gue,
      profileId: pro?.id,
      progress: sampleHistory(startedAt, gue),
      favourites: gue ? [] : [...sampleFavourites],
      favouriteChannels: new Set(),
    };
    viewers.set(key, viewer);
    return viewer;
  }

  const demo: Demo = {
    startedAt,
    now,
    catalogue,
    settings: (c) => createSettings(tenant, changes, origin(c)),
    // Callers without a readable access token all share one anonymous guest.
    viewer: (c) =>
      viewerOf(tokens.read(bearer(c), 'access') ?? { sub: 'demo|anonymous', gue: true }),
    origin,
    publish: (topic, message) => pubsub.publish(`${demo.settings().realm}_prod_${topic}`, message),
  };

  /** A pair for an account, in one of its profiles. */
  function signIn(account: Account, profile?: Profile) {
    // Without a profile the main one is taken; if there is none either, the claims leave out pro
    // altogether.
    const current = profile ?? account.profiles.find(({ category }) => category === 'MAIN');
    const claims = {
      sub: account.id,
      gue: false,
      ...(current && {
        pro: {
          id: current.profileId,
          tp: current.type === 'CHILD' ? ('c' as const) : ('a' as const),
        },
      }),
      par: account.isRestricted,
      ap: { apt: 'ID' },
      ads: { id: `ad-${account.id}` },
      ip: '127.0.0.1',
      loc: 'GB',
      rpd: { clb: Object.values(account.partitions).flat() },
    };
    return {
      authorisationToken: tokens.sign(claims, 'access'),
      refreshToken: tokens.sign(claims, 'refresh'),
    };
  }

  function checkInGuest(sub?: string) {
    // A known sub is signed again as the same guest and doesn't count. New guests become demo|1,
    // demo|2 and so on.
    if (!sub) guests += 1;
    const claims = { sub: sub ?? `demo|${guests}`, gue: true };
    return {
      authorisationToken: tokens.sign(claims, 'access'),
      refreshToken: tokens.sign(claims, 'refresh'),
    };
  }

  // Guests match no account and get undefined. An account can come without a profile when the
  // claims name none that it has.
  function sessionOf(claims: Claims | undefined) {
    const account = accounts.find(({ id }) => id === claims?.sub);
    const profile = account?.profiles.find(({ profileId }) => profileId === claims?.pro?.id);
    return account && { account, profile };
  }

  return {
    demo,
    tokens,
    pubsub,
    accounts,
    signIn,
    checkInGuest,
    bearer,
    /** The signed-in account and the profile its token names; nothing for guests. */
    session: (c: Context) => sessionOf(tokens.read(bearer(c), 'access')),
    sessionOf,
    /**
     * Another pair for the same viewer. Changing over to a profile renews the access token only, so
     * it is the last of those that tells the profile.
     */
    renew(refreshToken: string | undefined, lastAccess: string | undefined) {
      const claims = tokens.read(refreshToken, 'refresh');
      if (!claims) return undefined;
      const last = tokens.open(lastAccess);
      // The last access token counts only if it belongs to the same sub; otherwise the refresh
      // token's own claims decide, profile included.
      const session = sessionOf(last?.sub === claims.sub ? last : claims);
      if (session) return signIn(session.account, session.profile);
      return claims.gue ? checkInGuest(claims.sub) : undefined;
    },
    setTenant(name: string) {
      tenant = name;
      // Changes were made on top of the former tenant, so the new one starts without them.
      changes = {};
    },
    changeSettings(more: Record<string, unknown>) {
      // Changes add up over calls; for the same key the later one wins.
      changes = overlay(changes, more);
    },
  };
}
