import { ROUTE_NAMES, STACK_NAMES } from './routeConstants';

/** Screens that draw their rows virtualised on web-based televisions. */
export const VIRTUALISED_ROUTES: readonly string[] = [
  // The first of them is drawn behind it.
  STACK_NAMES.Splash,
  ROUTE_NAMES.Home,
  ROUTE_NAMES.Browse,
  ROUTE_NAMES.Schedule,
  ROUTE_NAMES.Search,
  ROUTE_NAMES.CustomSection,
  STACK_NAMES.Season,
  STACK_NAMES.VideoPlayer,
  STACK_NAMES.Playlist,
];

/** Lower-cased names of the routes that must be left before the app's data are refreshed. */
export const DELAYED_REFRESH_ROUTES: readonly string[] = [STACK_NAMES.VideoPlayer.toLowerCase()];
