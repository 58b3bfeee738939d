import { ContentActions } from '../../data/content/actions';
import { ContentSection } from '../../data/content/enums';
import { MenuActions } from '../../data/content/menu/actions';
import { DEFAULT_SECTION_LOAD_PROPS, displayGeoblocked } from '../../data/content/sectionRequests';
import {
  getActiveRoute,
  navigate,
  resetRootStack,
  resetTo,
} from '../../navigation/navigationService';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { getRouteSection } from '../../navigation/routeSection';
import { getStore } from '../../store';
import { refreshSection } from '../../store/refreshSection';
import { emptySection, sectionExists } from '../../store/sections';
import { dispatchInitialisationActions } from './initialisationActions';

const PLAYLIST_RESULT_PER_PAGE = 20;

/** Loads the section of the screen in front anew; tells whether there is one. */
export function refreshContent(shouldNavigateAgain = false): boolean {
  const route = getActiveRoute();
  const { section, endpoint } = getRouteSection(route);
  if (!route || !section || !sectionExists(section)) return false;
  refreshSection(section, endpoint);
  if (shouldNavigateAgain) navigate(route.name, route.params);
  return true;
}

/** Loads the section of the screen in front and mounts every screen afresh. */
export async function refreshAppContent(shouldNavigateAgain = false): Promise<void> {
  const route = getActiveRoute();
  const { section, endpoint } = getRouteSection(route);
  if (!route || !section) return;

  const isPlaylist = section === ContentSection.PLAYLIST;
  if (!isPlaylist) emptySection(section);
  getStore()?.dispatch(
    ContentActions.fetchContentRequest({
      ...(isPlaylist && { id: (route.params as { id?: string | number } | undefined)?.id }),
      endpoint,
      section,
      sectionProps: isPlaylist
        ? { resultPerPage: PLAYLIST_RESULT_PER_PAGE, displayGeoblocked }
        : DEFAULT_SECTION_LOAD_PROPS,
    }),
  );
  resetRootStack();
  if (shouldNavigateAgain && !isPlaylist) navigate(route.name, route.params);
}

/** What the app does after it was away: everything but a running player starts from fresh data. */
export async function refreshAppData(): Promise<void> {
  try {
    // A start without a back end left the sidebar without menus, and nothing else asks them again.
    const store = getStore();
    if (!store?.getState().menu.menus?.length) {
      store?.dispatch(MenuActions.fetchRequest({ deviceType: 'TV' }));
    }
    if (getActiveRoute()?.name !== STACK_NAMES.VideoPlayer) {
      await dispatchInitialisationActions(false);
    }
    refreshAppContent(true).catch((error) => console.warn('The content refresh failed', error));
  } catch (error) {
    console.warn('The app data refresh failed', error);
    resetTo(STACK_NAMES.Main);
  }
}
