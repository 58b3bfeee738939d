/*
 * Asks for a playlist's content and opens its page at once, without waiting for the answer.
 */
import { ContentActions } from '../data/content/actions';
import type { SectionProps } from '../data/content/api';
import { ContentSection, Endpoints, PlaylistTypes } from '../data/content/enums';
import type { Id } from '../data/content/types';
import { getStore } from '../store';
import { navigate } from './navigationService';
import { STACK_NAMES } from './routeConstants';

/** Opens a playlist's page, or a season's for one that is kept as a season. */
export function openPlaylist(
  item: { id: Id; playlistType?: string; watchlistId?: Id },
  sectionProps?: SectionProps,
): void {
  // Seasons are asked for through the playlist endpoint and section too; the kind of playlist
  // changes only the page.
  getStore()?.dispatch(
    ContentActions.fetchContentRequest({
      id: item.id,
      endpoint: Endpoints.PLAYLIST,
      section: ContentSection.PLAYLIST,
      ...(sectionProps && { sectionProps }),
    }),
  );
  // Any other kind, or none at all, opens the playlist page.
  const isSeason = item.playlistType === PlaylistTypes.SEASON;
  navigate(isSeason ? STACK_NAMES.Season : STACK_NAMES.Playlist, item);
}
