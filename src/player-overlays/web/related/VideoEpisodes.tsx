/*
 * Shows the videos that follow the current one and loads further ones as focus moves along the
 * row. The list itself lives in the video context; this component keeps what paging and focus
 * need: whether a request is under way, which video turned out to be the last, and where the row
 * was entered. A press hands the video's id to loadNextVideo.
 */
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import type { ContentItem, Id } from '../../../data/content/types';
import { FlatListWebCompatible } from '../../../focus/FlatListWebCompatible';
import { FocusContainer } from '../../../focus/FocusContainer';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { useTranslate } from '../../../i18n/TranslationContext';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { getBaseVideoCardProps } from '../../../ui/cardImages';
import { VideoCard } from '../../../ui/components/cards/VideoCard';
import { Text } from '../../../ui/components/Text';
import { rowProps, styles } from './row';

/**
 * Serves both the list and the focus key built below, so the two have to change together.
 */
const ITEM_KEY = 'episodes-';
const card = getBaseVideoCardProps(false);

const renderCard = ({ item, focused }: { item: ContentItem; focused?: boolean }) => (
  <VideoCard {...card} data={item} focused={focused} showEpisodeNumber isRelatedContentInPlayer />
);

/** The videos that follow. */
export function VideoEpisodes() {
  const { translate } = useTranslate();
  const { followingVods, getFollowingVods, loadNextVideo } = useVideoContext();
  // Undefined while the list is empty. It then equals the initial endId, so canPaginate is false
  // until there are videos.
  const lastId = followingVods.at(-1)?.id;
  /** The video that is known to be the last one. */
  const [endId, setEndId] = useState<Id>();
  // A ref, because a second call before the next render must already see the change.
  const isFetching = useRef(false);

  const fetchNext = async () => {
    if (isFetching.current) return;
    isFetching.current = true;
    try {
      const page = await getFollowingVods(lastId);
      // An empty page marks the current last video as the end, which turns canPaginate off. Should
      // the list later end in another video, the ids differ and paging is possible again.
      if (!page?.length) setEndId(lastId);
    } catch (error) {
      // The next press along the row asks again.
      console.warn('The next videos could not be loaded', error);
    }
    // Reached after a failure too, since the catch above swallows the error; otherwise one failed
    // request would block all later ones.
    isFetching.current = false;
  };
  const handlePress = useCallback(
    ({ id }: ContentItem) =>
      () =>
        void loadNextVideo(id),
    [loadNextVideo],
  );

  // The row begins at its first video, wherever in the controls focus comes from, or where it was left.
  const [next] = followingVods;
  // For a first video with id 42 this gives "episodes--42-0".
  const nextKey = next && `${ITEM_KEY}-${next.id}-0`;
  // While this differs from nextKey, focus is sent to the first video. Once focus has been inside,
  // they are equal and no child is preferred. A new first video makes them differ again.
  const [enteredAt, setEnteredAt] = useState<string>();
  return (
    <FocusContainer
      preferredChildFocusKey={enteredAt === nextKey ? undefined : nextKey}
      onFocusChange={(isInside) => {
        if (isInside) setEnteredAt(nextKey);
      }}
    >
      <View>
        {followingVods.length > 0 && (
          <Text subheading style={styles.heading}>
            {translate(BUTTON_LABELS.UP_NEXT)}
          </Text>
        )}
        <FlatListWebCompatible
          {...rowProps}
          focusKeyItemType={ITEM_KEY}
          data={followingVods}
          renderItem={renderCard}
          onEnterPress={handlePress}
          canPaginate={lastId !== endId}
          fetchNext={fetchNext}
        />
      </View>
    </FocusContainer>
  );
}
