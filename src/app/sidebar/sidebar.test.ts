/*
 * Checks the sidebar's helpers: where tabs lead, how high they are, which menu and account entries
 * a viewer gets, the times of live programmes, when the hidden focus is taken and how the logo is
 * scaled. Tables of cases feed most tests, and their cells fill in the titles. The account test
 * replaces getters on the shared realm and session objects, which are restored after each test so
 * that no later one sees them.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { getLogoWidth } from '../../auth/sign-in/frame/useLogoWidth';
import { $realm } from '../../core/realm';
import type { RealmSettings } from '../../core/realm/types';
import { $authentication } from '../../core/session';
import type { NavigationMenu } from '../../data/content/menu/types';
import type { ContentItem } from '../../data/content/types';
import { getLocalisedTime } from '../../i18n/dates';
import { getAccountEntries } from './account/accountEntries';
import { shouldTakeFocus } from './HiddenFocus';
import { getItemTimeProperties } from './live/timeProperties';
import { splitMenus } from './menuSplit';
import { getTabHeight } from './tabHeight';
import { getTabTarget } from './tabTarget';

afterEach(() => void vi.restoreAllMocks());

const view = (name: string) => ({ title: name, type: 'VIEW' as const, data: { view: name } });
const section = (name: string) => ({
  title: name,
  type: 'SECTION' as const,
  data: { section: name },
});

// The first letter is raised before the lookup, so "favourites" is found as the account screen
// "Favourites", while "Kids & Family" matches no route and stays a section. The last two rows
// differ only in the sign-in.
it.each([
  [view('favourites'), true, { kind: 'account', screen: 'Favourites' }],
  [section('home'), true, { kind: 'main', screen: 'Home' }],
  [view('liveNow'), true, { kind: 'liveNow' }],
  [section('Kids & Family'), true, { kind: 'section', section: 'Kids & Family' }],
  [view('account'), true, { kind: 'stack', name: 'Account' }],
  [view('account'), false, { kind: 'login' }],
])('leads from the tab %o (signed in: %s) to %o', (item, isLoggedIn, target) => {
  expect(getTabTarget(item, isLoggedIn)).toEqual(target);
});

it('cuts the last tab in sight through its middle where not all fit', () => {
  const room = 500;
  // Eleven tabs still fit and share the room evenly, at 500 / 11 or about 45.5 each.
  expect(getTabHeight(11, room) * 11).toBeCloseTo(room);
  // The remainder of 0.5 is the half tab at the lower edge. Once the tabs no longer fit, the
  // height depends on the room alone, so 20 and 50 give the same.
  for (const count of [20, 50]) expect((room / getTabHeight(count, room)) % 1).toBeCloseTo(0.5);
});

/**
 * The first menu belongs to neither list, the second sidebar menu must lose to the first, and the
 * utilities menu must lose to the secondary one before it.
 */
const menus: NavigationMenu[] = [
  { type: 'PRIMARY', layout: 'TOP', items: [section('home')] },
  {
    type: 'PRIMARY',
    layout: 'SIDEBAR',
    items: [section('home'), view('favourites'), view('watchlists'), view('search'), section('x')],
  },
  { type: 'PRIMARY', layout: 'SIDEBAR', items: [section('browse')] },
  { type: 'SECONDARY', layout: 'TOP_RIGHT', items: [view('account'), view('history')] },
  { type: 'PRIMARY', layout: 'TOP_RIGHT_UTILITIES', items: [section('browse')] },
];

// In the last row "history" goes too, as the way to it leads through Account. The lower menu is
// then there but empty, which gives an empty text and not undefined.
it.each([
  ['with watchlists', { watchlistsEnabled: true }, 'home watchlists search x', 'history account'],
  ['with favourites', { watchlistsEnabled: false }, 'home favourites search x', 'history account'],
  ['to a guest', { isGuest: true, isLoggedIn: false }, 'home search x', 'account'],
  [
    'without screens that do not exist',
    { isScreenAvailable: (name: string) => !['Search', 'Account'].includes(name) },
    'home x',
    '',
  ],
])('shows the menu %s', (_case, changes, upper, lower) => {
  // The changes come last, so a row names only what differs from a signed-in viewer who can open
  // everything.
  const viewer = { isGuest: false, isLoggedIn: true, isScreenAvailable: () => true, ...changes };
  const { primaryMenu, secondaryMenu } = splitMenus(menus, viewer);
  const titles = (menu?: NavigationMenu) => menu?.items.map(({ title }) => title).join(' ');
  expect([titles(primaryMenu), titles(secondaryMenu)]).toEqual([upper, lower]);
});

// Each row holds the expected route names, the settings laid over the realm's own, and the flags
// for parental control and a kids profile. Rows two and three show that Preferences is offered
// with parental control but not to a kids profile; the last two, that a partitioned realm alone
// does not bring Partitions.
it.each<[string, Partial<RealmSettings>, { parental?: boolean; kids?: boolean }]>([
  ['History Watchlists', {}, {}],
  ['History Favourites Preferences', { watchlistsEnabled: false }, { parental: true }],
  ['History Watchlists', {}, { parental: true, kids: true }],
  ['History Watchlists', { partitionSettings: { status: 'PARTITIONED' } }, {}],
  [
    'History Watchlists Partitions',
    { partitionSettings: { status: 'PARTITIONED' }, optionalPartitionsStatus: 'ENABLED' },
    {},
  ],
])('offers %s in the account', (names, settings, { parental = false, kids = false }) => {
  vi.spyOn($realm, 'isParentalControlEnabled', 'get').mockReturnValue(parental);
  vi.spyOn($realm, 'isProfilesEnabled', 'get').mockReturnValue(false);
  // The spread is evaluated before mockReturnValue is called, while the spy still passes through
  // to the real getter, so the copy holds the real data.
  vi.spyOn($realm, 'data', 'get').mockReturnValue({
    ...$realm.data,
    profileConfiguration: undefined,
  });
  vi.spyOn($authentication, 'isKidsProfile', 'get').mockReturnValue(kids);
  // The row's settings follow watchlistsEnabled, which lets the second row switch it off.
  const entries = getAccountEntries(
    { ...$realm.dataRaw, watchlistsEnabled: true, ...settings },
    () => true,
  );
  expect(entries.map(({ routeName }) => routeName).join(' ')).toBe(names);
});

it('measures a live programme by its own times, or else by those of its event', () => {
  // Without a programme the length is 5000 - 1000 = 4000, and both times of day are empty.
  const event = { id: 1, type: 'LIVE', startDate: 1000, endDate: 5000 } as ContentItem;
  expect(getItemTimeProperties(event)).toMatchObject({
    startTime: '',
    endTime: '',
    programmeDuration: 4000,
  });
  const startDate = '2026-01-01T10:00:00Z';
  // The duration of 0 is deliberate: it counts as given, since ?? passes over only null and
  // undefined. With || the result would be the event's 4000.
  const currentProgramme = { startDate, endDate: '2026-01-01T11:00:00Z', duration: 0 };
  const channel = { ...event, programmingInfo: { currentProgramme } } as ContentItem;
  expect(getItemTimeProperties(channel)).toMatchObject({
    startTime: getLocalisedTime(startDate),
    programmeDuration: 0,
    programmeStartDate: Date.parse(startDate),
  });
});

it.each([
  ['coming from the account to a screen without a place', {}, true],
  ['a second time', { isFirstReturn: false }, false],
  ['where the screen remembers one', { hasPlace: true }, false],
  ['coming from elsewhere', { focusKey: 'VIDEO_LIST-home-A-1-0' }, false],
  ['at a start on Apple', { isTVOS: true, focusKey: '' }, true],
  ['on the screen, on Apple', { isTVOS: true, focusKey: 'HOME-HERO' }, false],
  ['in the sidebar, on Apple', { isTVOS: true }, false],
])('holds focus unseen %s: %o, %s', (_case, changes, isTaken) => {
  // The basis of all rows is a first return from the account's history, not on Apple. The first
  // and the last row differ from each other only in isTVOS.
  const situation = {
    isTVOS: false,
    focusKey: 'SIDE_NAV_BAR-ACCOUNT-HISTORY-HISTORY',
    routeName: 'Home',
    isFirstReturn: true,
    hasPlace: false,
  };
  expect(shouldTakeFocus({ ...situation, ...changes })).toBe(isTaken);
});

// No scale or an empty one leaves the width at 10, and text after the number is ignored: "1.5x"
// gives 10 * 1.5 = 15. The NaN row works because toBe compares with Object.is.
it.each([
  [undefined, 10],
  ['', 10],
  ['1.5x', 15],
  ['abc', Number.NaN],
])('scales the logo by %j', (scale, width) => {
  expect(getLogoWidth(10, scale)).toBe(width);
});
