/*
 * Draws a horizontal strip of live channels and switches playback to the one that is pressed. The
 * cards come page by page from useLiveData, and a loader takes their place while isFetching is
 * set. A press goes through useChannelPress, which waits a moment and then opens the interstitial
 * popup or starts playback. Focus drives the rest: the focused card is scrolled to the middle, and
 * near the end of the list it asks for the next page.
 */
import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { getActiveRoute } from '../../app/navigation/navigationService';
import { STACK_NAMES } from '../../app/navigation/routeConstants';
import { getBaseVideoCardProps } from '../../app/services/appUtils/images';
import type { ContentItem, Id } from '../../data/content/types';
import { FocusableElement } from '../../focus/FocusableElement';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusGuide } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { useLiveData } from '../../live/useLiveData';
import { OVERLAY_TYPE } from '../../playback/screen/overlayType';
import type { AnimateMenuOverlay } from '../../playback/screen/types';
import { shouldShowInterstitial } from '../../playback/session/liveProgramme';
import { playVideoHandler } from '../../playback/session/playbackFlow';
import { LiveVideoCard } from '../../ui/components/cards/LiveVideoCard';
import { Loader } from '../../ui/components/Loader';
import { Styles } from '../../ui/theme/styles';

/** Two presses within this time are one. */
const PRESS_PAUSE_IN_MS = 200;
/**
 * Used as the first batch, the later batches and the window. windowSize counts visible lengths of
 * the list, not cards, so 40 there is far more than 40 cards. The list has no getItemLayout, so
 * scrollToIndex reaches just those cards that are already laid out.
 */
const CARDS_DRAWN = 40;
/** The next page is asked for from the card this far before the last. */
const CARDS_AHEAD = 3;

/**
 * The session id goes into the focus keys of the cards; the video id is the channel whose card
 * does nothing when pressed.
 */
type Props = {
  openOverlay: AnimateMenuOverlay;
  sessionId: Id;
  currentVideoId: Id;
};

/** Switches to the pressed channel, or lets the viewer choose where its programme begins. */
function useChannelPress({ openOverlay, currentVideoId }: Props) {
  // Kept in a ref so that a press after a new render still finds, and can cancel, the timer of the
  // press before it.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A press still waiting when the strip goes is dropped, so nothing starts to play or opens
  // afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);
  return (item: ContentItem) => {
    if (item.id === currentVideoId) return;
    // The last press wins: presses on two other channels at 0 ms and 150 ms lead to one switch, at
    // 350 ms, to the second of them.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      // Decided when the pause is over, not at the press. The item goes along to the popup, which
      // needs to know what to start.
      if (shouldShowInterstitial(item)) openOverlay(true, OVERLAY_TYPE.INTERSTITIAL_POPUP, item);
      else playVideoHandler({ content: item });
    }, PRESS_PAUSE_IN_MS);
  };
}

/** A card is built anew when another programme begins on its channel. */
const getKey = ({ id, title, programmingInfo }: ContentItem) =>
  `${id}_${programmingInfo?.currentProgramme?.episode || title}`;

/** The other live channels, below the picture of one. */
export function ControlledVideoOverlay(props: Props) {
  const { data, isFetching, canPaginate, fetchNext } = useLiveData();
  const list = useRef<FlatList<ContentItem>>(null);
  const hasAskedForMore = useRef(false);
  const handlePress = useChannelPress(props);
  const cardProps = getBaseVideoCardProps(false);

  // Stands below the hooks, because React needs the same hooks on every render. A single channel
  // leaves nothing to switch to, so the strip needs at least two.
  if (getActiveRoute()?.name !== STACK_NAMES.VideoPlayer || data.length <= 1) return null;

  const handleFocus = (index: number) => {
    // The list can't be scrolled by hand, so this call is what brings a card into view; 0.5 puts
    // it in the middle.
    list.current?.scrollToIndex({ index, animated: true, viewPosition: 0.5 });
    // With 40 cards the indexes 0 to 36 return here, and 37, the third from the end, is the first
    // to ask. With two cards the limit is -1, so either of them asks.
    if (index < data.length - CARDS_AHEAD || !canPaginate || hasAskedForMore.current) return;
    // Set before the call and in a ref, so a focus change that comes before the next render
    // already sees it.
    hasAskedForMore.current = true;
    fetchNext();
  };

  return (
    <FocusGuide autoFocus isEnabledForAndroid>
      <View style={styles.strip} trapFocusDown trapFocusLeft trapFocusRight>
        {isFetching ? (
          <Loader />
        ) : (
          <FocusContainer focusKey={FocusKeys.VIDEO_OVERLAY_LIST} isFocusBoundary>
            <FlatList
              ref={list}
              horizontal
              data={data}
              keyExtractor={getKey}
              initialNumToRender={CARDS_DRAWN}
              maxToRenderPerBatch={CARDS_DRAWN}
              windowSize={CARDS_DRAWN}
              scrollEnabled={false}
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.cards}
              // All cards are drawn at once, so only a card that has just gone can't be found.
              onScrollToIndexFailed={() => undefined}
              renderItem={({ item, index }) => (
                <FocusableElement
                  focusKey={`${FocusKeys.LIVE_CHANNELS}-${props.sessionId}-${item.id}`}
                  accessibilityLabel={item.title}
                  onEnterPress={() => handlePress(item)}
                  onFocusChange={(isFocused) => isFocused && handleFocus(index)}
                >
                  {(focused) => <LiveVideoCard {...cardProps} data={item} isFocused={focused} />}
                </FocusableElement>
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
  cards: { alignItems: 'center', columnGap: Styles.GUTTER, paddingHorizontal: Styles.GUTTER_BIG },
});
