import { getIsUpcomingEvent } from '../../../../data/content/contentUtils';
import { EContentType } from '../../../../data/content/enums';
import type { ContentItem } from '../../../../data/content/types';
import { getActiveStackName } from '../../../../navigation/navigationService';
import { STACK_NAMES } from '../../../../navigation/routeConstants';

/** Playlists, and what is live or still to come, have no page that tells more. */
export function showMoreInfoButton(item?: ContentItem | null): boolean {
  if (!item || item.live || item.type === EContentType.PLAYLIST) return false;
  if (getActiveStackName() === STACK_NAMES.Playlist) return false;
  return !getIsUpcomingEvent(item.type, item.live, item.startDate);
}
