/*
 * Builds the small records that the player draws beside the video: title and logo, which buttons
 * it has, theme colours and related items. Each function works from what it is given, apart from
 * three outside inputs: the clock, the login state and the tenant's settings.
 */
import { $realm } from '../../core/realm';
import type { RealmTheme } from '../../core/realm/types';
import { $authentication } from '../../core/session';
import { isContentLive, isContentVod } from '../../data/content/predicates';
import type { Id } from '../../data/content/types';
import { customisation } from '../../theme/customisation';
import type { NativeVideoMetadata, PlayerButtons, RelatedVideos } from './nativeVideo';
import { getCurrentProgramme } from './sourceHelpers';
import type { PlayerFacts, PlayerItem } from './types';

/** What the player's own controls show beside the picture. */

export function getMetadata({ data, channel, pastProgramme }: PlayerFacts): NativeVideoMetadata {
  // A programme watched again comes first, so the channel's present programme cannot replace its
  // texts.
  if (pastProgramme) {
    const { description, thumbnailUrl, programme, episode } = pastProgramme;
    return { description, thumbnailUrl, title: episode || programme, type: data.type };
  }
  const current = getCurrentProgramme(channel?.programmes, Date.now());
  // For live items the title falls from the guide entry to the current episode, then to the
  // programme, and at last to an empty text.
  const liveTitle = data.epgItem?.title || current?.episode || current?.programme || '';
  return {
    channelLogoUrl: customisation.showChannelLogo
      ? data.programmingInfo?.secondaryChannelLogoUrl
      : undefined,
    description: current?.description || data.description,
    title: isContentLive(data) ? liveTitle : data.title,
    type: data.type,
    thumbnailUrl: current?.thumbnailUrl || data.thumbnailUrl,
  };
}

export function getPlayerButtons(facts: PlayerFacts): PlayerButtons {
  const { data, hasAnnotations, hasEPG, hasSubEvents, isTrailer } = facts;
  const canKeep = $authentication.isLoggedIn && isContentVod(data) && !isTrailer;
  // This flag picks one of two buttons: watchlist and favourite are never both shown, and neither
  // is when `canKeep` is false.
  const hasWatchlists = Boolean($realm.dataRaw.watchlistsEnabled);
  return {
    annotations: Boolean(hasAnnotations),
    epg: Boolean(hasEPG),
    favourite: canKeep && !hasWatchlists,
    stats: Boolean(hasSubEvents),
    watchlist: canKeep && hasWatchlists,
  };
}

export const getPlayerTheme = ({ colors, fonts }: RealmTheme) => ({
  colors: { primary: colors.primary, secondary: colors.secondary },
  fonts: { primary: fonts.primaryName, secondary: fonts.secondaryName },
});

/** The other items of the list, and where in it the playing one stands. */
export function getRelatedVideos(items: PlayerItem[] | undefined, id: Id): RelatedVideos | null {
  if (!items?.length) return null;
  // `headIndex` counts in the full list, while `items` lacks the playing one. With ids 1, 2, 3 and
  // 2 playing, `items` holds 1 and 3 and `headIndex` is 1; an id that is not in the list gives -1.
  return {
    items: items.filter((item) => item.id !== id),
    headIndex: items.findIndex((item) => item.id === id),
  };
}

export const getIsFavourite = (item: PlayerItem): boolean =>
  Boolean(isContentLive(item) ? item.favouriteChannel : item.favourite);
