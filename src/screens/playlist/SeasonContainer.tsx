import { EContentType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../navigation/withMappedNavigationProps';
import { Playlist } from './Playlist';
import { useMultiVideoDataHook } from './useMultiVideoDataHook';

const adConfig = { iuLevelFour: 'Season' };

/** Some playlists are kept like a season, and open as one. */
function SeasonScreen({ id, type }: { id: Id; type?: string }) {
  const isPlaylist = type === EContentType.PLAYLIST || type === EContentType.VOD_PLAYLIST;
  const { videos, heroes, fetchData, ...model } = useMultiVideoDataHook({
    id,
    type: isPlaylist ? EContentType.PLAYLIST : EContentType.VOD_SEASON,
  });
  return (
    <ScreenContainer screenName={STACK_NAMES.Season}>
      <Playlist
        {...model}
        {...(isPlaylist ? { playlistId: id } : { seasonId: id })}
        data={videos?.vods}
        hero={heroes[0]}
        fetchNext={fetchData}
        adConfig={adConfig}
      />
    </ScreenContainer>
  );
}

export const SeasonContainer = withMappedNavigationProps(SeasonScreen);
