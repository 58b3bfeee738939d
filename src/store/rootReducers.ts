import { deepLinkReducer } from '../app/deeplink/deepLinkSlice';
import { screenSaverReducer } from '../app/screen-saver/screenSaverSlice';
import { contentReducer } from '../data/content/reducer';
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
  overlay: overlayReducer,
  screenSaver: screenSaverReducer,
  videoPlayerStatus: videoPlayerStatusReducer,
};

export type RootState = {
  [Key in keyof typeof rootReducers]: ReturnType<(typeof rootReducers)[Key]>;
};
