/*
 * Decides where a press on a section's card leads, and goes there. getCardDestination only names
 * the destination from the kind of item and the section the card stands in; openCard acts on that
 * name through the navigation and playback helpers. The order of the tests matters, as the first
 * match wins.
 */
import { $authentication } from '../../core/session';
import { SessionState } from '../../core/session/sessionState';
import {
  isContentEPG,
  isContentPlaylist,
  isContentSectionLink,
  isContentVodSeason,
  isContentVodSeries,
} from '../../data/content/predicates';
import { displayGeoblocked } from '../../data/content/sectionRequests';
import type { ContentItem } from '../../data/content/types';
import { navigate, openSection } from '../../navigation/navigationService';
import { openPlaylist } from '../../navigation/openPlaylist';
import { type AdConfig, openSeries, playVideoHandler } from '../../navigation/playbackFlow';
import { STACK_NAMES } from '../../navigation/routeConstants';

const PLAYLIST_RESULT_PER_PAGE = 20;

type CardDestination =
  'nowhere' | 'otherSection' | 'thisSection' | 'playlist' | 'season' | 'series' | 'player';

/** Where a press on a card of a section leads. */
export function getCardDestination(
  item: ContentItem,
  section: string,
  isPlaylistCard: boolean,
): CardDestination {
  if (isContentEPG(item)) return 'nowhere';
  if (isContentSectionLink(item)) {
    // A link without a section name leads nowhere, so openCard has a name whenever it opens
    // another section.
    if (!item.sectionName) return 'nowhere';
    // Letter case is ignored: a link to "Sports" on the section "sports" stays where it is.
    const isThisSection = item.sectionName.toLowerCase() === section.toLowerCase();
    return isThisSection ? 'thisSection' : 'otherSection';
  }
  // A playlist opens as one only from a playlist card; from another card it goes on to the tests
  // below.
  if (isPlaylistCard && isContentPlaylist(item)) return 'playlist';
  if (isContentVodSeason(item)) return 'season';
  // The player is the fallback for whatever no test above has claimed.
  return isContentVodSeries(item) ? 'series' : 'player';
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
      openSection(item.sectionName);
      return;
    case 'playlist':
      openPlaylist(item, { resultPerPage: PLAYLIST_RESULT_PER_PAGE, displayGeoblocked });
      return;
    case 'season':
      navigate(STACK_NAMES.Season, item);
      return;
    case 'series':
      openSeries(item.id);
      return;
    case 'player':
      // The item is copied one level deep, and the session state is read at the moment of the
      // press, not when the card was drawn.
      playVideoHandler({
        adConfig,
        content: { ...item },
        isLoggedIn: $authentication.sessionState === SessionState.LOGGED_IN,
      });
  }
}
