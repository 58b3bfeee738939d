import { memo, useState } from 'react';
import { View } from 'react-native';
import type { ContentItem, Id } from '../../../data/content/types';
import { allBoundariesExcept, FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import { NavigationDirection } from '../../../focus/remoteKeys';
import { useLiveData } from '../../../live/useLiveData';
import { MatchEvents } from '../../../sports/match-events/MatchEvents';
import { usePlayerContext } from '../../../tolvar/container/usePlayerContext';
import { LiveChannels } from './LiveChannels';
import { styles } from './row';
import { VideoEpisodes } from './VideoEpisodes';

const BOUNDARIES = allBoundariesExcept(NavigationDirection.UP);

type Props = {
  /** Videos follow the one that plays. */
  isPlaylist: boolean;
  isLive: boolean;
  /** Of a football match with a list of what has happened. */
  matchId?: Id;
  /** The controls are to be seen. */
  isVisible: boolean;
  isLoading: boolean;
  onFocusChange: (hasFocus: boolean) => void;
  /** Asks from where a channel shall begin. */
  setPopupUi: (item: ContentItem) => void;
};

/** What else there is to watch, below the controls. */
export const RelatedContent = memo(function RelatedContent(props: Props) {
  const { isPlaylist, isLive, matchId, isVisible, isLoading, onFocusChange, setPopupUi } = props;
  const { player } = usePlayerContext();
  const liveData = useLiveData();
  // Once the viewer has seen the controls of a playing video, the row is there for good.
  const [isInReach, setIsInReach] = useState(false);
  if (isVisible && !isLoading && !isInReach) setIsInReach(true);

  if (isLive && !matchId && liveData.data.length < 2) return null;
  return (
    <FocusContainer
      focusKey={FocusKeys.RELATED_CONTENT}
      focusable={isInReach}
      isFocusBoundary
      focusBoundaryDirections={BOUNDARIES}
      onFocusChange={onFocusChange}
    >
      {isPlaylist && !matchId && <VideoEpisodes />}
      {isLive && !matchId && <LiveChannels setPopupUi={setPopupUi} liveData={liveData} />}
      {matchId && (
        <View style={styles.match}>
          <MatchEvents
            matchId={matchId}
            isLive={isLive}
            seekTo={(position) => void player?.seekTo(position)}
          />
        </View>
      )}
    </FocusContainer>
  );
});
