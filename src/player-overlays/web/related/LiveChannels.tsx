/*
 * Shows a row of live channels beside the one that plays, from data that the parent fetches and
 * passes in. The list asks for more through fetchNext as long as canPaginate holds. A press runs
 * through one stable handler, which either opens the popup for the chosen item or starts the
 * channel at once.
 */
import { useCallback, useRef } from 'react';
import type { ContentItem } from '../../../data/content/types';
import { FlatListWebCompatible } from '../../../focus/FlatListWebCompatible';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import type { useLiveData } from '../../../live/useLiveData';
import { shouldShowInterstitial } from '../../../playback/session/liveProgramme';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { getBaseVideoCardProps } from '../../../ui/cardImages';
import { LiveVideoCard } from '../../../ui/components/cards/LiveVideoCard';
import { rowProps } from './row';

const card = getBaseVideoCardProps(false);

/**
 * Defined outside the component, so the list gets the same function on each render.
 */
const renderCard = ({ item, focused }: { item: ContentItem; focused?: boolean }) => (
  <LiveVideoCard {...card} data={item} isFocused={focused} />
);

/** A card is built anew when another programme begins on its channel. */
const getKey = ({ id, title, programmingInfo }: ContentItem) =>
  `${id}_${programmingInfo?.currentProgramme?.episode || title}`;

/**
 * Falls through on an empty string as well as on a missing value: episode, then programme, then
 * the channel's title.
 */
const getName = ({ title, programmingInfo }: ContentItem) =>
  programmingInfo?.currentProgramme?.episode ||
  programmingInfo?.currentProgramme?.programme ||
  title;

type Props = {
  setPopupUi: (item: ContentItem) => void;
  liveData: ReturnType<typeof useLiveData>;
};

/** What is on elsewhere. */
export function LiveChannels({ setPopupUi, liveData }: Props) {
  const { data, fetchNext, canPaginate, isFetching } = liveData;
  const { video, playNewVideo } = useVideoContext();
  const press = (item: ContentItem) => {
    // A press on the channel that already plays must not start it again.
    if (item.id === video?.id) return;
    if (shouldShowInterstitial(item)) setPopupUi(item);
    else playNewVideo(false, item.id);
  };
  // The handler below keeps its identity for the list, yet it reads this ref at the time of the
  // press and so compares with the video that plays then, not with the one of the first render.
  const latestPress = useRef(press);
  latestPress.current = press;
  const handlePress = useCallback((item: ContentItem) => () => latestPress.current(item), []);

  // A single entry offers no choice. This return has to stay below the hooks, which must run on
  // every render.
  if (data.length <= 1) return null;
  return (
    <FocusContainer>
      <FlatListWebCompatible
        {...rowProps}
        focusKeyItemType={FocusKeys.LIVE_CHANNELS}
        data={data}
        extraData={isFetching}
        keyExtractor={getKey}
        renderItem={renderCard}
        buildAccessibilityLabel={(item) => `${getName(item)}_${data.indexOf(item)}`}
        onEnterPress={handlePress}
        canPaginate={canPaginate}
        fetchNext={fetchNext}
      />
    </FocusContainer>
  );
}
