import { $authentication } from '../../core/session';
import { SessionState } from '../../core/session/sessionState';
import { ContentActions } from '../../data/content/actions';
import { ContentSection, Endpoints, PlaylistTypes } from '../../data/content/enums';
import {
  isContentEPG,
  isContentPlaylist,
  isContentSectionLink,
  isContentVodSeason,
  isContentVodSeries,
} from '../../data/content/predicates';
import { displayGeoblocked } from '../../data/content/sectionRequests';
import type { ContentItem } from '../../data/content/types';
import { navigate } from '../../navigation/navigationService';
import { type AdConfig, openSeries, playVideoHandler } from '../../navigation/playbackFlow';
import { ROUTE_NAMES, STACK_NAMES } from '../../navigation/routeConstants';
import { getStore } from '../../store';

const PLAYLIST_RESULT_PER_PAGE = 20;

type CardDestination =
  | 'nowhere'
  | 'otherSection'
  | 'thisSection'
  | 'playlist'
  | 'playlistAsSeason'
  | 'season'
  | 'series'
  | 'player';

/** Where a press on a card of a section leads. */
export function getCardDestination(
  item: ContentItem,
  section: string,
  isPlaylistCard: boolean,
): CardDestination {
  if (isContentEPG(item)) return 'nowhere';
  if (isContentSectionLink(item)) {
    if (!item.sectionName) return 'nowhere';
    const isThisSection = item.sectionName.toLowerCase() === section.toLowerCase();
    return isThisSection ? 'thisSection' : 'otherSection';
  }
  if (isPlaylistCard && isContentPlaylist(item)) {
    return item.playlistType === PlaylistTypes.SEASON ? 'playlistAsSeason' : 'playlist';
  }
  if (isContentVodSeason(item)) return 'season';
  return isContentVodSeries(item) ? 'series' : 'player';
}

function openPlaylist(item: ContentItem, route: string): void {
  getStore()?.dispatch(
    ContentActions.fetchContentRequest({
      id: item.id,
      endpoint: Endpoints.PLAYLIST,
      section: ContentSection.PLAYLIST,
      sectionProps: { resultPerPage: PLAYLIST_RESULT_PER_PAGE, displayGeoblocked },
    }),
  );
  navigate(route, item);
}

type Press = {
  item: ContentItem;
  section: string;
  isPlaylistCard: boolean;
  adConfig?: AdConfig;
  /** The viewer stands on the section that the card leads to. */
  onThisSection: () => void;
};

export function openCard({ item, section, isPlaylistCard, adConfig, onThisSection }: Press): void {
  switch (getCardDestination(item, section, isPlaylistCard)) {
    case 'nowhere':
      return;
    case 'thisSection':
      onThisSection();
      return;
    case 'otherSection':
      navigate(STACK_NAMES.Main, {
        screen: ROUTE_NAMES.CustomSection,
        params: { section: item.sectionName },
      });
      return;
    case 'playlist':
      openPlaylist(item, STACK_NAMES.Playlist);
      return;
    case 'playlistAsSeason':
      openPlaylist(item, STACK_NAMES.Season);
      return;
    case 'season':
      navigate(STACK_NAMES.Season, item);
      return;
    case 'series':
      openSeries(item.id);
      return;
    case 'player':
      playVideoHandler({
        adConfig,
        content: { ...item },
        isLoggedIn: $authentication.sessionState === SessionState.LOGGED_IN,
      });
  }
}
