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
import { glide } from '../../device/motion';
import { FocusableElement } from '../../focus/FocusableElement';
import { FocusContainer } from '../../focus/FocusContainer';
import { FocusGuide } from '../../focus/FocusGuide';
import { FocusKeys } from '../../focus/focusKeys';
import { useFocusScroll } from '../../focus/useFocusScroll';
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

const OPENING = LayoutAnimation.create(200, 'linear', 'opacity');
const BAR_HEIGHT = Styles.DEVICE_HEIGHT - 2 * em(7.5);
const SLIDE_IN_MS = 300;

type Props = {
  data: readonly SubEvent[];
  /** Focus stays in the list. */
  holdFocus?: boolean;
  shouldStealFocus?: boolean;
  outerStyle?: StyleProp<ViewStyle>;
};

/** How far down the list the viewer is. */
function EventListScrollbar({ total, current }: { total: number; current: number }) {
  const height = BAR_HEIGHT / total;
  return (
    <View style={styles.track}>
      <View
        style={[styles.indicator, slide, { height, transform: [{ translateY: current * height }] }]}
      />
    </View>
  );
}

/**
 * Scrolls a fight into sight whole, also once it has grown, with an open one below it, and the one
 * before it as long as there is room.
 */
function useWholeCards(
  scrollTo: ReturnType<typeof useFocusScroll>['scrollTo'],
  openIndex?: number,
) {
  const area = useRef<View>(null);
  const room = useRef(Styles.DEVICE_HEIGHT);
  const heights = useRef<number[]>([]);
  const shown = useRef(0);
  const latestOpen = useRef(openIndex);
  latestOpen.current = openIndex;

  const show = (index: number) => {
    shown.current = index;
    const end = latestOpen.current === index + 1 ? index + 2 : index + 1;
    const wanted = heights.current.slice(Math.max(0, index - 1), end);
    const hasRoom = wanted.reduce((sum, height) => sum + height, 0) <= room.current;
    scrollTo(hasRoom ? Math.max(0, index - 1) : index, { viewPosition: 0 });
  };
  const measureArea = () =>
    area.current?.measureInWindow((_x, y) => {
      room.current = Styles.DEVICE_HEIGHT - y - Styles.GUTTER_SMALL;
    });
  const noteHeight = (index: number, { nativeEvent }: LayoutChangeEvent) => {
    heights.current[index] = nativeEvent.layout.height;
    if (index === shown.current) show(index);
  };
  return { area, measureArea, noteHeight, show };
}

/** The fights of an evening. A press opens one, and closes the one before. */
export function EventList({
  data,
  holdFocus = false,
  shouldStealFocus = false,
  outerStyle,
}: Props) {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const { listProps, scrollTo } = useFocusScroll<SubEvent>({ dataLength: data.length });
  const [currentIndex, setCurrentIndex] = useState(0);
  const [openIndex, setOpenIndex] = useState<number>();
  const { area, measureArea, noteHeight, show } = useWholeCards(scrollTo, openIndex);
  const latestIndex = useRef(currentIndex);
  latestIndex.current = currentIndex;
  const fighters = useStore(FighterProfileSelectors.getData).data ?? [];
  const open = (index?: number) => {
    // Cards move as one opens or closes, and the list follows the one in focus.
    LayoutAnimation.configureNext(OPENING, () => show(latestIndex.current));
    setOpenIndex(index);
  };
  const close = () => open(undefined);
  useOverlayBackKey(useNavigation(), close, openIndex !== undefined);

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

  return (
    <FocusContainer
      focusKey={FocusKeys.EVENT_LIST}
      shouldStealFocus={shouldStealFocus}
      isFocusBoundary={holdFocus}
      preferredChildFocusKey={`${FocusKeys.EVENT_LIST}-${data[currentIndex]?.id}`}
    >
      <View style={[styles.row, outerStyle]} trapFocusLeft={holdFocus} trapFocusRight={holdFocus}>
        <View style={styles.column}>
          <Text style={styles.caption}>
            {translate(TRANSLATION_LABELS.TV_FIGHTER_STATS_CTA).toUpperCase()}
          </Text>
          <FocusGuide autoFocus isEnabledForAndroid>
            <View ref={area} trapFocusUp trapFocusDown onLayout={measureArea}>
              <FlatList
                {...listProps}
                data={data}
                extraData={[openIndex, fighters]}
                keyExtractor={({ id }) => String(id)}
                initialNumToRender={data.length}
                scrollEnabled={false}
                showsVerticalScrollIndicator={false}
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
        <EventListScrollbar total={data.length} current={currentIndex} />
      </View>
    </FocusContainer>
  );
}

const slide = glide('transform', SLIDE_IN_MS);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    marginTop: EVENTLIST_MARGIN_TOP,
    paddingHorizontal: 2 * Styles.GUTTER_BIGGER,
  },
  column: { width: containerWidth, maxHeight: Styles.DEVICE_HEIGHT - em(3) },
  caption: {
    marginBottom: em(1.5),
    color: theme.WHITE_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: Styles.FONT_SIZE_SMALL,
    textAlign: 'center',
  },
  list: { height: Styles.DEVICE_HEIGHT * 0.82 },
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
