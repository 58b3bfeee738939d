/** Values of the profile-type claim. */
export const SessionProfileTypes = { CHILD: 'c', ADULT: 'a' } as const;

/** Claims of the authorisation token; one that is missing or unreadable has none of them. */
export type TokenPayload = {
  /** The realm or realms it was issued for. */
  aud: string | string[];
  env: string;
  /** The user's id. */
  sub: string;
  /** Set in guest tokens. */
  gue: boolean;
  /** The current viewer profile; "c" child, "a" adult. */
  pro: { id: string; tp: string };
  /** Whether parental control is on. */
  par: boolean;
  /** The sign-in provider's type. */
  ap: { apt: string };
  /** The viewer's id for advertisers. */
  ads: { id: string };
  ip: string;
  loc: string;
  /** The partitions the user belongs to. */
  rpd: { clb?: string[] };
};
