/*
 * Connects the playlist route to its data: the route's props go into useMultiVideoDataHook, and
 * what comes back is handed to Playlist under the names it expects.
 */
import { EContentType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../navigation/withMappedNavigationProps';
import { Playlist } from './Playlist';
import { useMultiVideoDataHook } from './useMultiVideoDataHook';

type Props = {
  id: Id;
  /** The watchlist that led here. */
  watchlistId?: Id;
  /** Opened from a page that does not ask for the playlist's videos. */
  isFromComposedCard?: boolean;
};

/**
 * Kept outside the component so that it stays the same object; Playlist's onEnterPress depends on
 * it and would otherwise be rebuilt on each render.
 */
const adConfig = { iuLevelFour: 'Playlist' };

function PlaylistScreen({ id, watchlistId, isFromComposedCard }: Props) {
  const { videos, heroes, fetchData, ...model } = useMultiVideoDataHook({
    id,
    type: EContentType.PLAYLIST,
    isFromComposedCard,
  });
  // The hook gives one hero or none, so heroes[0] is undefined until the collection is there.
  return (
    <ScreenContainer screenName={STACK_NAMES.Playlist}>
      <Playlist
        {...model}
        playlistId={id}
        watchlistId={watchlistId}
        data={videos?.vods}
        hero={heroes[0]}
        fetchNext={fetchData}
        adConfig={adConfig}
      />
    </ScreenContainer>
  );
}

export const PlaylistContainer = withMappedNavigationProps(PlaylistScreen);
