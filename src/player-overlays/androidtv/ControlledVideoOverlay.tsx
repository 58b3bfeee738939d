import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, I18nManager, StyleSheet, View } from 'react-native';
import type { ContentItem, Id } from '../../data/content/types';
import { FocusableElement, type FocusableElementProps } from '../../focus/FocusableElement';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusGuide, useFocusGuideDestinationRef } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { useFocusScroll } from '../../focus/useFocusScroll';
import { useFurtherPages } from '../../focus/useFurtherPages';
import { useLiveData } from '../../live/useLiveData';
import { playVideoHandler } from '../../navigation/playbackFlow';
import { OVERLAY_TYPE } from '../../playback/screen/overlayType';
import type { AnimateMenuOverlay } from '../../playback/screen/types';
import { shouldShowInterstitial } from '../../playback/session/liveProgramme';
import { Styles } from '../../theme/styles';
import { getBaseVideoCardProps } from '../../ui/cardImages';
import { LiveVideoCard } from '../../ui/components/cards/LiveVideoCard';
import { Loader } from '../../ui/components/Loader';
import { useIsPlayerInFront } from '../useIsPlayerInFront';

/** Two presses within this time are one. */
const PRESS_PAUSE_IN_MS = 200;
const CARDS_DRAWN = 40;
/** The next page is asked for from the card this far before the last. */
const CARDS_AHEAD = 3;

/** Focus, which lies around its card, is in sight too. */
const END_ROOM = Styles.SCREEN_INSET;
/** Where the card in focus comes to rest: in the middle, from right to left at the end of the row. */
const RESTING_PLACE = I18nManager.isRTL
  ? { viewPosition: 1, viewOffset: -END_ROOM }
  : { viewPosition: 0.5 };

type Props = {
  openOverlay: AnimateMenuOverlay;
  sessionId: Id;
  currentVideoId: Id;
};

/** Switches to the pressed channel, or lets the viewer choose where its programme begins. */
function useChannelPress({ openOverlay, currentVideoId }: Props, onAsk: (id: Id) => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback(
    (item: ContentItem) => {
      if (item.id === currentVideoId) return;
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        if (!shouldShowInterstitial(item)) return playVideoHandler({ content: item });
        onAsk(item.id);
        openOverlay(true, OVERLAY_TYPE.INTERSTITIAL_POPUP, item);
      }, PRESS_PAUSE_IN_MS);
    },
    [openOverlay, currentVideoId, onAsk],
  );
}

type CardProps = Pick<FocusableElementProps, 'focusableRef'> & {
  item: ContentItem;
  index: number;
  /** What its focus key begins with. */
  focusKeyItemType: string;
  onFocusChange: (index: number, isFocused: boolean) => void;
  onEnterPress: (item: ContentItem) => void;
};

/** One of the channels. News of another one leave it as it is. */
const RenderItem = memo(function RenderItem({
  item,
  index,
  focusKeyItemType,
  onFocusChange,
  onEnterPress,
  focusableRef,
}: CardProps) {
  return (
    <FocusableElement
      focusKey={`${focusKeyItemType}-${item.id}`}
      accessibilityLabel={item.title}
      focusableRef={focusableRef}
      onEnterPress={() => onEnterPress(item)}
      onFocusChange={(isFocused) => onFocusChange(index, isFocused)}
    >
      {(focused) => (
        <LiveVideoCard {...getBaseVideoCardProps(false)} data={item} isFocused={focused} />
      )}
    </FocusableElement>
  );
});

/** A card is built anew when another programme begins on its channel. */
const getKey = ({ id, title, programmingInfo }: ContentItem) =>
  `${id}_${programmingInfo?.currentProgramme?.episode || title}`;

/** The other live channels, below the picture of one. */
export function ControlledVideoOverlay(props: Props) {
  const isPlayerInFront = useIsPlayerInFront();
  const { data, isFetching, canPaginate, fetchNext, error } = useLiveData();
  const hasAskedForMore = useRef(false);
  const current = useFocusGuideDestinationRef();
  /** The channel whose start is being chosen: who goes back finds its card. */
  const [askedId, setAskedId] = useState<Id>();
  const handlePress = useChannelPress(props, setAskedId);
  const count = data.length;
  const { listProps, scrollTo } = useFocusScroll<ContentItem>({
    dataLength: count,
    ...RESTING_PLACE,
  });

  const noteFocus = useFurtherPages({
    count,
    itemsAhead: CARDS_AHEAD,
    isHorizontal: true,
    fetchNext: () => {
      if (!canPaginate || (hasAskedForMore.current && !error)) return;
      hasAskedForMore.current = true;
      fetchNext();
    },
  });
  const handleFocusChange = useCallback(
    (index: number, isFocused: boolean) => {
      noteFocus(index, isFocused);
      if (!isFocused) return;
      setAskedId(undefined);
      scrollTo(index);
    },
    [noteFocus, scrollTo],
  );

  const entryId = askedId ?? props.currentVideoId;

  if (count <= 1) return null;

  return (
    // Else the row opens at the channel that is on.
    <FocusGuide
      autoFocus
      isEnabledForAndroid
      destinations={current.destinations.length ? current.destinations : undefined}
    >
      <View
        style={[styles.strip, !isPlayerInFront && styles.covered]}
        trapFocusDown
        trapFocusLeft
        trapFocusRight
      >
        {isFetching ? (
          <Loader />
        ) : (
          <FocusContainer focusKey={FocusKeys.VIDEO_OVERLAY_LIST} isFocusBoundary>
            <FlatList
              {...listProps}
              horizontal
              data={data}
              keyExtractor={getKey}
              initialNumToRender={CARDS_DRAWN}
              maxToRenderPerBatch={CARDS_DRAWN}
              windowSize={CARDS_DRAWN}
              scrollEnabled={false}
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.cards}
              renderItem={({ item, index }) => (
                <RenderItem
                  item={item}
                  index={index}
                  focusableRef={item.id === entryId ? current.ref : undefined}
                  focusKeyItemType={`${FocusKeys.LIVE_CHANNELS}-${props.sessionId}`}
                  onFocusChange={handleFocusChange}
                  onEnterPress={handlePress}
                />
              )}
            />
          </FocusContainer>
        )}
      </View>
    </FocusGuide>
  );
}

const styles = StyleSheet.create({
  strip: { width: Styles.DEVICE_WIDTH, height: Styles.BOTTOM_OVERLAY_HEIGHT },
  // Its cards stay, so that who comes back finds focus where it was.
  covered: { display: 'none' },
  cards: {
    alignItems: 'center',
    columnGap: Styles.GUTTER,
    paddingHorizontal: END_ROOM,
  },
});
