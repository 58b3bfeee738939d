/**
 * Builds the demo accounts as nested plain objects: an account holds its profiles and watchlists,
 * and a profile points back through `accountId`. Small builders fill in defaults and spread the
 * caller's changes last, so a change wins over its default. `createAccounts` runs them anew on
 * each call, so what a caller alters in one set does not reach another. `preferencesOf` later
 * merges the two levels of preferences, with the profile's values on top.
 */
export type Profile = {
  profileId: string;
  displayName: string;
  avatar: string;
  type: 'ADULT' | 'CHILD';
  category: 'MAIN' | 'SECONDARY';
  accountId: string;
  preferences: Record<string, unknown>;
};

export type Watchlist = {
  id: string;
  name: string;
  ownership: 'OWNED' | 'SHARED';
  owner: string;
  /**
   * The same `id` may occur under several content types, so it takes both fields to tell entries
   * apart. The order is that of the tuples given to `watchlist`.
   */
  content: { contentType: string; id: number }[];
};

export type Account = {
  id: string;
  email: string;
  secret: string;
  fullName: string;
  preferences: Record<string, unknown>;
  profiles: Profile[];
  /** Guards the way into adult profiles. */
  profilePin?: string;
  /** While `isRestricted`: what switches parental control off. */
  parentalPin?: string;
  isRestricted: boolean;
  watchlists: Watchlist[];
  /** Chosen options by the mapping key of their type. */
  partitions: Record<string, string[]>;
};

/** What holds in a profile: its own choices, then the account's. */
export const preferencesOf = (session?: { account: Account; profile?: Profile }) =>
  session && { ...session.account.preferences, ...session.profile?.preferences };

/**
 * The changes are spread shallowly: passing `preferences` replaces all four defaults instead of
 * merging with them. As these defaults sit on the profile, they hide the account's values of the
 * same name in `preferencesOf`, even where the value is `false`.
 */
export const createProfile = (
  accountId: string,
  profileId: string,
  displayName: string,
  changes: Partial<Profile> = {},
): Profile => ({
  profileId,
  displayName,
  avatar: `avatar/${profileId}`,
  type: 'ADULT',
  category: 'SECONDARY',
  accountId,
  preferences: {
    language: 'en_US',
    subTitleLanguage: false,
    audioLanguage: 'en_US',
    autoAdvance: true,
  },
  ...changes,
});

const watchlist = (
  id: string,
  name: string,
  content: [contentType: string, id: number][],
  changes: Partial<Watchlist> = {},
): Watchlist => ({
  id,
  name,
  ownership: 'OWNED',
  owner: 'a-1',
  content: content.map(([contentType, contentId]) => ({ contentType, id: contentId })),
  ...changes,
});

/**
 * Gives consecutive ids, first one included: `videos(1003, 3)` yields 1003, 1004 and 1005.
 */
const videos = (from: number, count: number): [string, number][] =>
  Array.from({ length: count }, (_, index) => ['VOD', from + index]);

/** Seven lists: of anything, long, shared, of one kind, with few pictures and without any. */
const createWatchlists = (): Watchlist[] => [
  watchlist('w1', 'Saved for Later', [
    ['VOD', 1001],
    ['PLAYLIST', 42],
    ['VOD_SERIES', 7],
    ['VOD_SEASON', 71],
    ['VOD', 1003],
  ]),
  watchlist('w2', 'The Long Evening', [
    ...videos(1020, 25),
    ['PLAYLIST', 300],
    ...videos(1045, 14),
  ]),
  watchlist('w3', "Robin's Harbour Nights", videos(1003, 3), { ownership: 'SHARED', owner: 'a-2' }),
  watchlist('w4', 'Rainy Sundays', videos(1053, 6)),
  watchlist('w5', 'For the Night Train', [
    // Some lists from before still name their videos so.
    ['VOD_VIDEO', 1031],
    ['VOD', 1032],
  ]),
  watchlist('w6', 'With Grandpa', [['VOD', 1044]]),
  watchlist('w7', 'Half-Finished', []),
];

/**
 * Each name returns every five lists with a higher number, so no full name repeats. Index 7 gives
 * list `m8`, "Loud Ones 2", with the three videos 1020 to 1022.
 */
const NAMES = ['Rope and Tar', 'Before Breakfast', 'Loud Ones', 'Twice a Year', 'Not for Bo'];

/** Sixty lists, so that their page has a second and a third one. */
const createManyWatchlists = (owner: string): Watchlist[] =>
  Array.from({ length: 60 }, (_, index) =>
    watchlist(
      `m${index + 1}`,
      `${NAMES[index % NAMES.length]} ${Math.floor(index / NAMES.length) + 1}`,
      videos(1013 + index, 1 + (index % 5)),
      { owner },
    ),
  );

/**
 * The three picked fields have no default, so the type demands them. A given `preferences` or
 * `partitions` replaces the whole default record.
 */
export const createAccount = (
  changes: Pick<Account, 'id' | 'email' | 'fullName'> & Partial<Account>,
): Account => ({
  secret: 'watch',
  preferences: {
    language: 'en_US',
    subTitleLanguage: false,
    audioLanguage: '',
    autoAdvance: true,
    videoBackgroundAutoPlay: 'VIDEO_ONLY',
    preferredMeasurementUnit: 'imperial',
  },
  profiles: [],
  isRestricted: false,
  watchlists: [],
  partitions: {},
  ...changes,
});

/**
 * Each `accountId` must repeat the id of the account around it by hand, since nothing here derives
 * or checks it.
 */
export const createAccounts = (): Account[] => [
  createAccount({
    id: 'a-1',
    email: 'viewer@parvel.test',
    fullName: 'Alex Doe',
    profilePin: '1234',
    // The main profile stands third: clients put it in front.
    profiles: [
      createProfile('a-1', 'p-2', 'Sam'),
      createProfile('a-1', 'p-3', 'Mia', { type: 'CHILD', avatar: 'avatar/p-6' }),
      createProfile('a-1', 'p-1', 'Alex', { category: 'MAIN' }),
    ],
    watchlists: createWatchlists(),
    partitions: { favTeam: ['ravens'], country: ['lantern-isles'] },
  }),
  createAccount({
    id: 'a-2',
    email: 'solo@parvel.test',
    fullName: 'Robin Solo',
    profiles: [createProfile('a-2', 'p-9', 'Robin', { category: 'MAIN' })],
  }),
  createAccount({
    id: 'a-3',
    email: 'family@parvel.test',
    fullName: 'Noor Ferris',
    profiles: [
      createProfile('a-3', 'p-4', 'Noor', { category: 'MAIN' }),
      createProfile('a-3', 'p-5', 'Bo', { avatar: 'avatar/p-3' }),
      createProfile('a-3', 'p-6', 'Pip', { type: 'CHILD', avatar: 'avatar/p-5' }),
    ],
    watchlists: createManyWatchlists('a-3'),
  }),
];
