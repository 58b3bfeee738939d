/**
 * The names by which screens reach each other. Nobody writes a route name or a path by hand.
 * This file imports nothing, so that data, navigation and screens may all use it.
 */

/** The routes of the root stack. */
export const STACK_NAMES = {
  Alert: 'Alert',
  AppSwitcherInterstitial: 'AppSwitcherInterstitial',
  Guest: 'Guest',
  Splash: 'Splash',
  Main: 'Main',
  Authentication: 'Authentication',
  Account: 'Account',
  Upgrade: 'Upgrade',
  VideoPlayer: 'VideoPlayer',
  Playlist: 'Playlist',
  Season: 'Season',
  Profile: 'Profile',
  /** A screen of the main and account drawers, never a root route. */
  Watchlists: 'Watchlists',
  IncompatibilityMessage: 'IncompatibilityMessage',
} as const;

/** The routes inside stacks and drawers. */
export const ROUTE_NAMES = {
  Browse: 'Browse',
  CustomSection: 'CustomSection',
  ForgotPassword: 'ForgotPassword',
  Home: 'Home',
  Login: 'Login',
  Partitions: 'Partitions',
  Schedule: 'Schedule',
  Releases: 'Releases',
  Search: 'Search',
  Grid: 'Grid',
  WelcomeScreen: 'WelcomeScreen',
  Favourites: 'Favourites',
  History: 'History',
  EPG: 'EPG',
  Preferences: 'Preferences',
  /** The default-route mapping looks names up by key, so key and value differ on purpose. */
  LiveNowPlaylist: 'LiveNow',
  SelectProfile: 'SelectProfile',
  EditProfile: 'EditProfile',
  AvatarSelection: 'AvatarSelection',
  WatchlistsSelection: 'WatchlistsSelection',
  Watchlist: 'Watchlist',
} as const;

/** Screens of the main drawer opened by their own name; any other section is a CustomSection. */
export const MainScreens = {
  Home: 'Home',
  Browse: 'Browse',
  CustomSection: 'CustomSection',
  Schedule: 'Schedule',
  Releases: 'Releases',
  Search: 'Search',
  Grid: 'Grid',
} as const;

export const AccountScreens = {
  History: 'History',
  Favourites: 'Favourites',
  Watchlists: 'Watchlists',
  Partitions: 'Partitions',
  Preferences: 'Preferences',
} as const;

/** The tab value of a sidebar entry by route name; compared with a menu item's `view`. */
export const TabValues = {
  Home: 'home',
  Account: 'account',
  Browse: 'browse',
  Live: 'liveNow',
  Schedule: 'schedule',
  Search: 'search',
  EPG: 'epg',
  SIGN_IN: 'signIn',
} as const;

/** Lower-cased names of the routes on which a return to the foreground refreshes nothing. */
export const IGNORED_REFRESH_ROUTES: readonly string[] = [
  ROUTE_NAMES.SelectProfile.toLowerCase(),
  STACK_NAMES.Guest.toLowerCase(),
];
