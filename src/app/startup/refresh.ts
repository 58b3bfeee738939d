import { ContentActions } from '../../data/content/actions';
import { MenuActions } from '../../data/content/menu/actions';
import { DEFAULT_SECTION_LOAD_PROPS } from '../../data/content/sectionRequests';
import type { Id } from '../../data/content/types';
import { isInApp } from '../../navigation/navigationHelpers';
import { getActiveRoute, resetTo } from '../../navigation/navigationService';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { getRouteSection } from '../../navigation/routeSection';
import { getStore } from '../../store';
import { refreshSection } from '../../store/refreshSection';
import { sectionExists } from '../../store/sections';
import { requestSessionData } from './initialisationActions';

/** Begins the section of the screen in front anew, as for another viewer; tells whether there is one. */
export function refreshContent(): boolean {
  const { section, endpoint } = getRouteSection(getActiveRoute());
  if (!section || !sectionExists(section)) return false;
  refreshSection(section, endpoint);
  return true;
}

/** Sections look after themselves. Pages that show something else are asked for by its own address. */
function renewPageInFront(): void {
  const route = getActiveRoute();
  const { section, endpoint } = getRouteSection(route);
  if (!section || !endpoint) return;
  const { id } = (route?.params ?? {}) as { id?: Id };
  const sectionProps = DEFAULT_SECTION_LOAD_PROPS;
  getStore()?.dispatch(ContentActions.renewSectionRequest({ section, endpoint, id, sectionProps }));
}

/** The menu and the first page may have been asked for in the language before. */
export function refreshAppLanguage(): void {
  getStore()?.dispatch(MenuActions.fetchRequest({ deviceType: 'TV' }));
  refreshAppData();
}

/**
 * What the app does after it was away: everything but a running player gets fresh data. What is on
 * the screen stays until they are there, and the viewer where he is.
 */
export function refreshAppData(): void {
  try {
    // A start without a back end left the sidebar without menus, and nothing else asks them again.
    const store = getStore();
    if (!store?.getState().menu.menus?.length) {
      store?.dispatch(MenuActions.fetchRequest({ deviceType: 'TV' }));
    }
    if (getActiveRoute()?.name === STACK_NAMES.VideoPlayer) return;
    store?.dispatch(ContentActions.expire());
    requestSessionData();
    renewPageInFront();
  } catch (error) {
    console.warn('The app data refresh failed', error);
    if (isInApp()) resetTo(STACK_NAMES.Main);
  }
}
