import { deepLinkReducer } from '../app/deeplink/deepLinkSlice';
import { screenSaverReducer } from '../app/screen-saver/screenSaverSlice';
import { liveEventReducer } from '../data/content/liveEvent/reducer';
import { menuReducer } from '../data/content/menu/reducer';
import { contentReducer } from '../data/content/reducer';
import { seasonReducer } from '../data/content/season/reducer';
import { seriesReducer } from '../data/content/series/reducer';
import { textReducer } from '../data/content/text/text';
import { viewReducer } from '../data/content/view/reducer';
import { accountReducer } from '../data/user/account/reducer';
import { partitionsReducer } from '../data/user/partitions/reducer';
import { profileReducer } from '../data/user/profile';
import { editProfileReducer } from '../data/user/userProfile/editProfileReducer';
import { userProfileReducer } from '../data/user/userProfile/reducer';
import { watchlistReducer } from '../data/user/watchlist/reducer';
import { epgReducer } from '../epg/data/epgReducer';
import { externalEPGReducer } from '../epg/data/externalEpg';
import { videoPlayerStatusReducer } from '../playback/session/videoPlayerStatus';
import { subtitlesCustomisationReducer } from '../player-overlays/captions/SubtitlesCustomisation';
import { fighterProfileReducers } from '../sports/fighterProfile/reducer';
import { overlayReducer } from '../ui/overlays/overlayReducer';
import { appLifecycleReducer } from './slices/appLifecycle';
import { appLocusReducer } from './slices/appLocus';
import { currentRouteReducer } from './slices/currentRoute';

/**
 * The slices that exist from the start, by key. To add one, import its reducer and name it here;
 * `RootState` follows by itself. Its watchers go into `rootSaga.ts`.
 */
export const rootReducers = {
  account: accountReducer,
  appLifecycle: appLifecycleReducer,
  appLocus: appLocusReducer,
  currentRoute: currentRouteReducer,
  content: contentReducer,
  deepLinks: deepLinkReducer,
  editProfile: editProfileReducer,
  epg: epgReducer,
  externalEPG: externalEPGReducer,
  fighterProfile: fighterProfileReducers,
  liveEvent: liveEventReducer,
  menu: menuReducer,
  overlay: overlayReducer,
  partitions: partitionsReducer,
  profile: profileReducer,
  screenSaver: screenSaverReducer,
  season: seasonReducer,
  series: seriesReducer,
  subtitlesCustomisation: subtitlesCustomisationReducer,
  text: textReducer,
  videoPlayerStatus: videoPlayerStatusReducer,
  userProfile: userProfileReducer,
  view: viewReducer,
  watchlist: watchlistReducer,
};

export type RootState = {
  [Key in keyof typeof rootReducers]: ReturnType<(typeof rootReducers)[Key]>;
};
