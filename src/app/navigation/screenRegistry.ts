import type { ComponentType } from 'react';
import { Platform } from '../../core/platform/Platform';
import { $realm } from '../../core/realm';
import { ContentSearchEngineType } from '../../core/realm/enums';
import { idle } from '../../device/calm';
import { IconRegistry } from '../../icons/IconRegistry';
import { LazyComponent } from '../../icons/LazyComponent';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { ScreenSaverContent } from '../screen-saver/ScreenSaver';
import { ScreenLoading } from './ScreenLoading';
import { ScreenNotLoaded } from './ScreenNotLoaded';

/**
 * A screen that loads when it is first shown. What it needs to know comes from its route's
 * parameters, which the navigators hand over as they are.
 */
export const screen = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  LazyComponent(load as () => Promise<ComponentType<object>>, ScreenNotLoaded, ScreenLoading);

/**
 * The screens, each loaded when it is first shown. A route without an entry here has no screen, and
 * nothing leads to it.
 */
export const screens: Record<string, ReturnType<typeof screen> | undefined> = {
  [ROUTE_NAMES.Home]: screen(async () => (await import('../../screens/sections/Home')).Home),
  [ROUTE_NAMES.Browse]: screen(async () => (await import('../../screens/sections/Browse')).Browse),
  [ROUTE_NAMES.Schedule]: screen(
    async () => (await import('../../screens/sections/Schedule')).Schedule,
  ),
  [ROUTE_NAMES.CustomSection]: screen(
    async () => (await import('../../screens/sections/CustomSection')).CustomSection,
  ),
  [ROUTE_NAMES.Releases]: screen(
    async () =>
      (await import('../../composed/screens/schedule/ComposedSchedulePage')).ComposedSchedulePage,
  ),
  [ROUTE_NAMES.Search]: screen(async () => {
    if ($realm.dataRaw.contentSearchEngine === ContentSearchEngineType.QUORIN) {
      return (await import('../../composed/screens/ComposedSearchPage')).ComposedSearchPage;
    }
    const [{ addSearchSlices }, { SearchContainer }] = await Promise.all([
      import('../../search/screen/slices'),
      import('../../search/screen/SearchContainer'),
    ]);
    addSearchSlices();
    return SearchContainer;
  }),
  [ROUTE_NAMES.Grid]: screen(
    async () => (await import('../../composed/screens/ComposedSearchPage')).ComposedGridPage,
  ),
  [STACK_NAMES.Playlist]: screen(
    async () => (await import('../../screens/playlist/PlaylistContainer')).PlaylistContainer,
  ),
  [STACK_NAMES.Season]: screen(
    async () => (await import('../../screens/playlist/SeasonContainer')).SeasonContainer,
  ),
  [STACK_NAMES.VideoPlayer]: screen<object>(async () => {
    const [{ addPlaybackSlices }, Player] = await Promise.all([
      import('../../playback/session/slices'),
      Platform.isWebBased
        ? import('../../screens/player/web/VideoPage').then(({ VideoPage }) => VideoPage)
        : import('../../screens/player/androidtv/VideoPlayerScreen').then(
            (module) => module.VideoPlayerScreen,
          ),
    ]);
    addPlaybackSlices();
    return Player as ComponentType<object>;
  }),
  [STACK_NAMES.AppSwitcherInterstitial]: screen(
    async () => (await import('../app-switcher/AppSwitcherInterstitial')).AppSwitcherInterstitial,
  ),
  [STACK_NAMES.Guest]: screen(async () => {
    const [{ addUpcomingSlice }, { WelcomeScreen }] = await Promise.all([
      import('../../auth/guest/upcomingSlice'),
      import('../../auth/guest/WelcomeScreen'),
    ]);
    addUpcomingSlice();
    return WelcomeScreen;
  }),
  [STACK_NAMES.Authentication]: screen(
    async () => (await import('./AuthenticationStack')).AuthenticationStack,
  ),
  [ROUTE_NAMES.History]: screen(
    async () => (await import('../../screens/account/history/HistoryContainer')).HistoryContainer,
  ),
  [ROUTE_NAMES.Favourites]: screen(
    async () =>
      (await import('../../screens/account/favourites/FavouriteContainer')).FavouriteContainer,
  ),
  [STACK_NAMES.Watchlists]: screen(async () => (await import('./WatchListStack')).WatchListStack),
  [ROUTE_NAMES.Preferences]: screen(
    async () =>
      (await import('../../screens/account/preferences/PreferencesContainer')).PreferencesContainer,
  ),
  [ROUTE_NAMES.Partitions]: screen(
    async () =>
      (await import('../../screens/account/partitions/PartitionsContainer')).PartitionsContainer,
  ),
  [STACK_NAMES.Profile]: screen(async () => (await import('./ProfileStack')).ProfileStack),
  [STACK_NAMES.Alert]: screen(
    async () => (await import('../../screens/alert/AlertContainer')).AlertContainer,
  ),
  [STACK_NAMES.Upgrade]: screen(
    async () => (await import('../../screens/upgrade/UpgradeContainer')).UpgradeContainer,
  ),
};

/** Drawn by the root itself, around screens that are named above. */
const DRAWERS: readonly string[] = [STACK_NAMES.Account];

export const isScreenAvailable = (name: string): boolean =>
  Object.hasOwn(screens, name) || DRAWERS.includes(name);

/** Those that any section leads to. An alert must open without a network above all. */
const NEXT_SCREENS = [
  STACK_NAMES.Alert,
  STACK_NAMES.Authentication,
  ROUTE_NAMES.Browse,
  ROUTE_NAMES.Schedule,
  ROUTE_NAMES.CustomSection,
  STACK_NAMES.Playlist,
  STACK_NAMES.Season,
  STACK_NAMES.VideoPlayer,
];

/** On a slow television the first screen is still being drawn for a while after the landing. */
const FIRST_SCREEN_MS = 6000;

/** Fetches the next screens and all icons while the viewer looks at the first, one at a time. */
export async function fetchNextScreens(): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve, FIRST_SCREEN_MS));
  for (const name of NEXT_SCREENS) {
    await idle();
    await screens[name]?.preload();
  }
  await ScreenSaverContent.preload();
  for (const drawing of IconRegistry.values()) {
    await idle();
    await drawing.preload();
  }
}
