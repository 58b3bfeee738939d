/*
 * Requests the content of the active screen again and then resets the root stack. The route is
 * read once, at the start, and supplies the section, the parameters and the target of any renewed
 * navigation.
 */
import { ContentActions } from '../../../data/content/actions';
import { ContentSection } from '../../../data/content/enums';
import {
  DEFAULT_SECTION_LOAD_PROPS,
  displayGeoblocked,
} from '../../../data/content/sectionRequests';
import type { Id } from '../../../data/content/types';
import { getActiveRoute, navigate, resetTo } from '../../../navigation/navigationService';
import { getRouteSection } from '../../../navigation/routeSection';
import { getStore } from '../../../store';
import { emptySection } from '../../../store/sections';
import { resetRootStack } from '../../navigation/rootStack';

const PLAYLIST_PROPS = { resultPerPage: 20, displayGeoblocked };

/** Loads the section of the screen in front from its beginning, and mounts every page afresh. */
export function refreshAppContent(shouldNavigateAgain = false): void {
  const route = getActiveRoute();
  const { section, endpoint } = getRouteSection(route);
  // Without a route or a section nothing happens at all, not even the reset of the stack.
  if (!route || !section) return;

  const isPlaylist = section === ContentSection.PLAYLIST;
  const { id } = (route.params ?? {}) as { id?: Id };
  // A playlist is not emptied; its request carries the `id` that tells which one is meant.
  if (!isPlaylist) emptySection(section);
  getStore()?.dispatch(
    ContentActions.fetchContentRequest({
      section,
      endpoint,
      ...(isPlaylist && { id }),
      sectionProps: isPlaylist ? PLAYLIST_PROPS : DEFAULT_SECTION_LOAD_PROPS,
    }),
  );
  // First, while the navigators that know the way are still there.
  if (section === ContentSection.SEARCH) resetTo(route.name);
  // Playlists are not navigated to again, even when the caller asks for it.
  if (shouldNavigateAgain && !isPlaylist) navigate(route.name, route.params);
  resetRootStack();
}
