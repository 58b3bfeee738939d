import { withMappedNavigationProps } from '../../app/hooks/withMappedNavigationProps';
import { STACK_NAMES } from '../../app/navigation/routeConstants';
import { EContentType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import { ScreenContainer } from '../../focus/ScreenContainer';
import { Playlist } from './Playlist';
import { useMultiVideoDataHook } from './useMultiVideoDataHook';

const adConfig = { iuLevelFour: 'Season' };

function SeasonScreen({ id }: { id: Id }) {
  const { videos, heroes, fetchData, ...model } = useMultiVideoDataHook({
    id,
    type: EContentType.VOD_SEASON,
  });
  return (
    <ScreenContainer screenName={STACK_NAMES.Season}>
      <Playlist
        {...model}
        collection={{ seasonId: id }}
        data={videos?.vods}
        hero={heroes[0]}
        fetchNext={fetchData}
        adConfig={adConfig}
      />
    </ScreenContainer>
  );
}

export const SeasonContainer = withMappedNavigationProps(SeasonScreen);
