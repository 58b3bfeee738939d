/*
 * Shows the fights as a column of cards with a scrollbar beside it, and lets one card at a time be
 * open. Focus drives the movement: a card that gains focus sets the current index, which moves the
 * scrollbar, and asks useWholeCards to scroll. A press changes the open index and requests the
 * figures of both fighters. The opened card then grows, its layout event reports the new height,
 * and the scroll position is worked out again from the measured heights.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import {
  FlatList,
  LayoutAnimation,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useDispatch } from 'react-redux';
import { Platform } from '../../core/platform/Platform';
import { FighterProfileActions } from '../../data/fighterProfile/actions';
import { getFighterId } from '../../data/fighterProfile/participants';
import { FighterProfileSelectors } from '../../data/fighterProfile/selectors';
import type { SubEvent } from '../../data/fighterProfile/types';
import { appear, glide } from '../../device/motion';
import { FocusableElement } from '../../focus/FocusableElement';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusGuide } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { TRANSLATION_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { useStore } from '../../store/useStore';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { Text } from '../../ui/components/Text';
import { useOverlayBackKey } from '../../ui/overlays/useOverlayBackKey';
import { EventCard } from './EventCard';

export const containerWidth = Styles.DEVICE_WIDTH * (Platform.isWebBased ? 0.364 : 0.4);
const EVENTLIST_MARGIN_TOP = Styles.DEVICE_HEIGHT * 0.15;
/** Televisions may cut off so much. */
const EDGE = Styles.GUTTER_BIGGER;

/**
 * Lasts 200 ms; views that come or go during the change of layout fade.
 */
const OPENING = LayoutAnimation.create(200, 'linear', 'opacity');
/**
 * The screen less em(7.5) at the top and as much at the bottom.
 */
const BAR_HEIGHT = Styles.DEVICE_HEIGHT - 2 * em(7.5);
const SLIDE_IN_MS = 300;
const FADE_IN_MS = 300;

/** The place of the caption, before the first fight. */
const CAPTION = -1;

type Props = {
  data: readonly SubEvent[];
  /** Focus stays in the list. */
  holdFocus?: boolean;
  /**
   * Passed to the container and, as forceFocus, to the first card.
   */
  shouldStealFocus?: boolean;
  /** Above the caption. High cards scroll into it. */
  roomAbove?: number;
  /**
   * Comes after the row's own style, so it wins where both set the same property.
   */
  outerStyle?: StyleProp<ViewStyle>;
};

type ScrollbarProps = { total: number; current: number; roomAbove: number };

/** How far down the list the viewer is. */
function EventListScrollbar({ total, current, roomAbove }: ScrollbarProps) {
  // The indicator takes one equal share of the bar per fight. With a bar of 500 and 5 fights it is
  // 100 high, and at index 2 it is moved down by 200, whatever the real heights of the cards are.
  const height = BAR_HEIGHT / total;
  return (
    <View style={[styles.track, { marginTop: roomAbove }]}>
      <View
        style={[styles.indicator, slide, { height, transform: [{ translateY: current * height }] }]}
      />
    </View>
  );
}

/**
 * Keeps the fight in focus in sight whole, also once it has grown, with an open one beside it, and its
 * neighbours as long as there is room. The list moves no further than that takes.
 */
function useWholeCards(openIndex?: number) {
  // What follows is kept in refs, as it serves the scrolling alone and a change to it need not
  // draw anything.
  const list = useRef<FlatList<SubEvent>>(null);
  const area = useRef<View>(null);
  // The visible height for cards; the whole screen until measureArea has run.
  const room = useRef(Styles.DEVICE_HEIGHT);
  /** Of the caption and then of each fight. */
  const heights = useRef<number[]>([]);
  // The fight last shown, to be shown again when a height changes.
  const shown = useRef(0);
  // The offset last asked for; the list can't be scrolled by hand, so this stands for its
  // position.
  const offset = useRef(0);
  // Written on each render, so a handler made in an earlier render still reads the fight that is
  // open now.
  const latestOpen = useRef(openIndex);
  latestOpen.current = openIndex;

  // The top of a fight is the sum of the caption and the fights before it. With heights 50, 200,
  // 200 the top of fight 1 is 250, and that of the caption, index -1, is 0. An index past the end
  // gives the full height.
  const getTop = (index: number) =>
    heights.current.slice(0, index + 1).reduce((sum, height) => sum + height, 0);
  // Picks the largest range that fits: the fight with both neighbours, else with an open
  // neighbour, else alone. For fight 2 with fight 3 open it tries 1 to 3, then 2 to 3, then 2.
  const getWanted = (index: number) => {
    const open = latestOpen.current ?? index;
    // An open fight further away than one place is left out, and the second range is then the
    // fight alone.
    const beside = Math.abs(open - index) === 1 ? open : index;
    const wanted = [
      { first: index - 1, last: index + 1 },
      { first: Math.min(index, beside), last: Math.max(index, beside) },
    ];
    const hasRoom = ({ first, last }: { first: number; last: number }) =>
      getTop(last + 1) - getTop(first) <= room.current;
    return wanted.find(hasRoom) ?? { first: index, last: index };
  };
  // Finds the smallest move that brings the wanted range into sight. Take a caption of 50, four
  // fights of 200, room for 500 and offset 0: for fight 2 three cards need 600, so it is wanted
  // alone. Its bottom at 650 calls for an offset of 150, and the next card top is 250, so the list
  // goes there.
  const show = (index: number) => {
    shown.current = index;
    const { first, last } = getWanted(index);
    // With the first fight comes the caption, where there is room.
    const furthest = first > 0 ? getTop(first) : 0;
    // The first term brings the bottom of the range into sight; the second keeps the present
    // offset unless that would hide the top of the range.
    const least = Math.max(getTop(last + 1) - room.current, Math.min(offset.current, furthest));
    // Nothing is cut off at the top.
    const tops = heights.current.map((_, place) => getTop(place - 1));
    // Rounding up to a card top must not pass the top of the range, hence the minimum. Where no
    // top is far enough down, Infinity leaves the top of the range as the result.
    offset.current = Math.min(getTop(first), tops.find((top) => top >= least) ?? Infinity);
    list.current?.scrollToOffset({ offset: offset.current, animated: true });
  };
  const measureArea = () =>
    area.current?.measureInWindow((_x, y) => {
      // From the top of the area to the bottom of the screen, less a small gutter.
      room.current = Styles.DEVICE_HEIGHT - y - Styles.GUTTER_SMALL;
    });
  const noteHeight = (index: number, { nativeEvent }: LayoutChangeEvent) => {
    // Shifted by one, since the caption with index -1 takes place 0.
    heights.current[index + 1] = nativeEvent.layout.height;
    // A card that opens or closes changes height after the press, so the position has to be worked
    // out again here.
    show(shown.current);
  };
  return { list, area, measureArea, noteHeight, show };
}

/** The fights of an evening. A press opens one, and closes the one before. */
export function EventList({
  data,
  holdFocus = false,
  shouldStealFocus = false,
  roomAbove = EVENTLIST_MARGIN_TOP - EDGE,
  outerStyle,
}: Props) {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  // The fight that last had focus; it stays when focus leaves the list.
  const [currentIndex, setCurrentIndex] = useState(0);
  const [openIndex, setOpenIndex] = useState<number>();
  const { list, area, measureArea, noteHeight, show } = useWholeCards(openIndex);
  const fighters = useStore(FighterProfileSelectors.getData).data ?? [];
  // The animation applies to the next change of layout, so it is set up before the state changes.
  const open = (index?: number) => {
    LayoutAnimation.configureNext(OPENING);
    setOpenIndex(index);
  };
  const close = () => open(undefined);
  useOverlayBackKey(useNavigation(), close, openIndex !== undefined);

  // The card opens at once and the request follows, so it first shows what is already known.
  // Closing requests nothing.
  const toggle = (index: number) => {
    if (index === openIndex) {
      close();
      return;
    }
    open(index);
    dispatch(
      FighterProfileActions.fetch({
        fighterId1: getFighterId(data[index], 0),
        fighterId2: getFighterId(data[index], 1),
        withExternalIds: true,
      }),
    );
  };

  // Every fight is rendered from the start, because positions are sums of measured heights and a
  // card not yet laid out would be missing from them. The preferred focus key is put together just
  // as the keys of the cards are; change both together.
  return (
    <FocusContainer
      focusKey={FocusKeys.EVENT_LIST}
      shouldStealFocus={shouldStealFocus}
      isFocusBoundary={holdFocus}
      preferredChildFocusKey={`${FocusKeys.EVENT_LIST}-${data[currentIndex]?.id}`}
    >
      <View style={[styles.row, outerStyle]} trapFocusLeft={holdFocus} trapFocusRight={holdFocus}>
        <View style={styles.column}>
          <FocusGuide autoFocus isEnabledForAndroid>
            <View ref={area} trapFocusUp trapFocusDown onLayout={measureArea}>
              <FlatList
                ref={list}
                data={data}
                extraData={[openIndex, fighters]}
                keyExtractor={({ id }) => String(id)}
                initialNumToRender={data.length}
                scrollEnabled={false}
                showsVerticalScrollIndicator={false}
                ListHeaderComponent={
                  <View
                    style={[styles.header, { paddingTop: roomAbove }]}
                    onLayout={(event) => noteHeight(CAPTION, event)}
                  >
                    <Text style={[styles.caption, appear(FADE_IN_MS)]}>
                      {translate(TRANSLATION_LABELS.TV_FIGHTER_STATS_CTA).toUpperCase()}
                    </Text>
                  </View>
                }
                ListFooterComponent={<View style={styles.footer} />}
                style={styles.list}
                renderItem={({ item, index }) => (
                  <View style={styles.card} onLayout={(event) => noteHeight(index, event)}>
                    <FocusableElement
                      focusKey={`${FocusKeys.EVENT_LIST}-${item.id}`}
                      accessibilityLabel={item.title}
                      forceFocus={shouldStealFocus && index === 0}
                      isFocusRestorable={false}
                      disableZoom
                      onEnterPress={() => toggle(index)}
                      onFocusChange={(isFocused) => {
                        // Loss of focus is ignored, so the scrollbar and the preferred child stay
                        // at the last fight.
                        if (!isFocused) return;
                        setCurrentIndex(index);
                        show(index);
                      }}
                    >
                      {(isFocused) => (
                        <EventCard
                          subEvent={item}
                          fighters={fighters}
                          isFocused={isFocused}
                          isOpen={index === openIndex}
                        />
                      )}
                    </FocusableElement>
                  </View>
                )}
              />
            </View>
          </FocusGuide>
        </View>
        <EventListScrollbar total={data.length} current={currentIndex} roomAbove={roomAbove} />
      </View>
    </FocusContainer>
  );
}

const slide = glide('transform', SLIDE_IN_MS);

/**
 * The footer is as high as the screen, so that even the last fights can be scrolled up to the top
 * of the list.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    marginTop: EDGE,
    paddingHorizontal: 2 * Styles.GUTTER_BIGGER,
  },
  column: { width: containerWidth },
  header: { paddingBottom: em(1.5) },
  caption: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_SMALL,
    textAlign: 'center',
  },
  list: { height: Styles.DEVICE_HEIGHT - EDGE },
  footer: { height: Styles.DEVICE_HEIGHT },
  card: { paddingTop: em(0.75), marginBottom: em(0.15) },
  track: {
    width: 10,
    height: BAR_HEIGHT,
    marginStart: Styles.GUTTER_BIGGER,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  indicator: {
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.5)',
    borderRadius: 10,
    backgroundColor: theme.BLACK_COLOR,
  },
});
