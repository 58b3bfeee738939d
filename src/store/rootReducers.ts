import { deepLinkReducer } from '../app/deeplink/deepLinkSlice';
import { screenSaverReducer } from '../app/screen-saver/screenSaverSlice';
import { liveEventReducer } from '../data/content/liveEvent/reducer';
import { menuReducer } from '../data/content/menu/reducer';
import { contentReducer } from '../data/content/reducer';
import { seasonReducer } from '../data/content/season/reducer';
import { seriesReducer } from '../data/content/series/reducer';
import { videoPlayerStatusReducer } from '../playback/session/videoPlayerStatus';
import { overlayReducer } from '../ui/overlays/overlayReducer';
import { appLifecycleReducer } from './slices/appLifecycle';
import { appLocusReducer } from './slices/appLocus';
import { currentRouteReducer } from './slices/currentRoute';

/**
 * The slices that exist from the start, by key. To add one, import its reducer and name it here;
 * `RootState` follows by itself. Its watchers go into `rootSaga.ts`.
 */
export const rootReducers = {
  appLifecycle: appLifecycleReducer,
  appLocus: appLocusReducer,
  currentRoute: currentRouteReducer,
  content: contentReducer,
  deepLinks: deepLinkReducer,
  liveEvent: liveEventReducer,
  menu: menuReducer,
  overlay: overlayReducer,
  screenSaver: screenSaverReducer,
  season: seasonReducer,
  series: seriesReducer,
  videoPlayerStatus: videoPlayerStatusReducer,
};

export type RootState = {
  [Key in keyof typeof rootReducers]: ReturnType<(typeof rootReducers)[Key]>;
};
