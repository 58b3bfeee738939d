/*
 * Answers the play and trailer buttons of a composed collection page by building the content that
 * playVideoHandler expects. The pressed button's data says which video and which collection are
 * meant; the page adds its items, the series and the watchlist.
 */
import { Platform } from '../../core/platform/Platform';
import { $authentication } from '../../core/session';
import { SessionState } from '../../core/session/sessionState';
import { AccessTypes, EContentType } from '../../data/content/enums';
import type { ContentItem, Id } from '../../data/content/types';
import { backFocusNodes, screenFocusKeys, setFocusRef } from '../../focus/state';
import { getActiveRoute } from '../../navigation/navigationService';
import { playVideoHandler } from '../../navigation/playbackFlow';
import { ComposedContentType } from '../../plenar/elements';

/** A collection whose first video asks for a sign-in asks for it as a whole. */
const getCollectionVideoState = ([first]: readonly ContentItem[]) =>
  first?.accessLevel === AccessTypes.GRANTED_ON_SIGN_IN ? { accessLevel: first.accessLevel } : {};

type PlayAction = {
  data: { type?: string; id: Id; videoId: Id };
  items: readonly ContentItem[];
  seriesId?: Id;
  watchlistId?: Id;
};

/** Plays a video as a part of its collection. */
export function handleCollectionPlayAction({ data, items, seriesId, watchlistId }: PlayAction) {
  // Decides both the content type and the name under which the collection's id travels: playlistId
  // or seasonId.
  const isPlaylist = data.type === ComposedContentType.PLAYLIST;
  // If the first item is granted on sign-in, pressing the third one also sends that accessLevel.
  // With any other first item, or none, no accessLevel is sent.
  playVideoHandler({
    content: {
      id: data.videoId,
      type: isPlaylist ? EContentType.VOD_PLAYLIST : EContentType.VOD_SEASON,
      ...(isPlaylist ? { playlistId: data.id } : { seasonId: data.id }),
      ...getCollectionVideoState(items),
      seriesId,
      watchlistId,
    },
    isLoggedIn: $authentication.sessionState === SessionState.LOGGED_IN,
    isComposedBucketVod: true,
  });
}

/** So that Back from what opens now finds the pressed element again. */
function keepFocus() {
  const route = getActiveRoute()?.key ?? '';
  const focusKey = screenFocusKeys.get(route);
  // Without an active route, or a key noted for it, there is nothing to restore.
  if (!focusKey) return;
  if (!Platform.isWebBased) {
    const view = backFocusNodes.get(route) as { requestTVFocus?: () => void } | undefined;
    view?.requestTVFocus?.();
  }
  setFocusRef?.(focusKey);
  // Noted again after setFocusRef, so the route ends up with the key read above, whatever the
  // focus change may have stored.
  screenFocusKeys.set(route, focusKey);
}

export function handleTrailerAction({ trailers }: { trailers?: ContentItem[] }) {
  // The first trailer is the one played; a missing or empty list ends here without touching the
  // focus.
  const [trailer] = trailers ?? [];
  if (!trailer) return;
  // Has to run before the player opens, while the active route is still this page.
  keepFocus();
  playVideoHandler({ content: { ...trailer, isTrailer: true } });
}
