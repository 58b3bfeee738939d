import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';

/** What each route is called in an address, for links that lead into the app. */
export const ROUTES_PATHS = {
  [STACK_NAMES.Splash]: '/',
  [STACK_NAMES.Alert]: '/alert',
  [STACK_NAMES.Upgrade]: '/upgrade',
  [STACK_NAMES.Guest]: '/welcome',
  [ROUTE_NAMES.WelcomeScreen]: '/welcome',
  [STACK_NAMES.Authentication]: '/login',
  [ROUTE_NAMES.Login]: '/login',
  [ROUTE_NAMES.ForgotPassword]: '/login/forgot-password',
  [STACK_NAMES.Main]: '/home',
  [ROUTE_NAMES.Home]: '/home',
  [ROUTE_NAMES.Browse]: '/browse',
  [ROUTE_NAMES.CustomSection]: '/section/:section',
  [ROUTE_NAMES.LiveNowPlaylist]: '/live',
  [ROUTE_NAMES.Schedule]: '/schedule',
  [ROUTE_NAMES.Search]: '/search',
  [ROUTE_NAMES.Releases]: '/releases',
  [ROUTE_NAMES.EPG]: '/epg',
  [ROUTE_NAMES.Grid]: '/grid',
  [STACK_NAMES.Playlist]: '/playlist/:id',
  [STACK_NAMES.Season]: '/season/:id',
  [STACK_NAMES.VideoPlayer]: '/video/:type/:id',
  [STACK_NAMES.Account]: '/account',
  [ROUTE_NAMES.Favourites]: '/account/favourites',
  [ROUTE_NAMES.History]: '/account/history',
} as const;
