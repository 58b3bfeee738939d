/*
 * Gathers the reducers of the starting slices in one object and derives the type of the whole
 * state from it. createReducer spreads this object and then the injected reducers into
 * combineReducers, so an injected one replaces the slice of the same key. The keys are the names
 * under which selectors read the state, such as content, overlay and appLifecycle. The account and
 * watchlist keys also stand as plain strings in the list of slices forgotten at logout, where the
 * compiler would not notice a renamed key.
 */
import { appLifecycleReducer } from '../data/app/appLifecycle';
import { appLocusReducer } from '../data/app/appLocus';
import { currentRouteReducer } from '../data/app/currentRoute';
import { deepLinkReducer } from '../data/app/deepLinks';
import { screenSaverReducer } from '../data/app/screenSaver';
import { subtitlesCustomisationReducer } from '../data/captions/SubtitlesCustomisation';
import { liveEventReducer } from '../data/content/liveEvent/reducer';
import { menuReducer } from '../data/content/menu/reducer';
import { contentReducer } from '../data/content/reducer';
import { seasonReducer } from '../data/content/season/reducer';
import { seriesReducer } from '../data/content/series/reducer';
import { textReducer } from '../data/content/text/text';
import { viewReducer } from '../data/content/view/reducer';
import { fighterProfileReducers } from '../data/fighterProfile/reducer';
import { epgReducer } from '../data/guide/epgReducer';
import { externalEPGReducer } from '../data/guide/externalEpg';
import { overlayReducer } from '../data/overlay/overlayReducer';
import { videoPlayerStatusReducer } from '../data/playback/videoPlayerStatus';
import { accountReducer } from '../data/user/account/reducer';
import { accountHolderReducer } from '../data/user/accountHolder';
import { partitionsReducer } from '../data/user/partitions/reducer';
import { editProfileReducer } from '../data/user/profiles/editProfileReducer';
import { userProfileReducer } from '../data/user/profiles/reducer';
import { watchlistReducer } from '../data/user/watchlist/reducer';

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
  profile: accountHolderReducer,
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

/**
 * Covers the starting slices only: one injected later under a new key is in the state but not in
 * this type.
 */
export type RootState = {
  /**
   * Takes each slice's type from what its reducer returns, so overlay has the return type of
   * overlayReducer.
   */
  [Key in keyof typeof rootReducers]: ReturnType<(typeof rootReducers)[Key]>;
};
