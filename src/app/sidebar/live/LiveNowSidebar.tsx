import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import { TVEventKeys } from '../../../focus/remoteKeys';
import { useTrapFocusForwardProps } from '../../../focus/ScreenContainer';
import { currentFocusKeyRef, engine, screenFocusKeys, setFocusRef } from '../../../focus/state';
import { useCloseSidebar } from '../../../focus/useCloseSidebar';
import { useKeyPress } from '../../../focus/useKeyPress';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { useIsRTL } from '../../../i18n/RTLContext';
import { useLiveData } from '../../../live/useLiveData';
import { getActiveRoute } from '../../../navigation/navigationService';
import { tellFailure } from '../../../navigation/tell';
import { getStore } from '../../../store';
import { isOverlayOpen } from '../../../store/overlaySelectors';
import { Styles } from '../../../theme/styles';
import { LinearGradient } from '../../../ui/components/LinearGradient';
import { Loader } from '../../../ui/components/Loader';
import { useOverlayBackKey } from '../../../ui/overlays/useOverlayBackKey';
import { getBackground } from '../styles';
import { LiveNow } from './LiveNow';
import { getLiveNowCardKey, LIVE_NOW_LIST_KEY, LiveNowCard } from './LiveNowCard';

/** From where to where the panel's background fades out. */
function getLinearGradientParameters(isRTL: boolean) {
  const [start, end] = isRTL ? [0.15, 0.08] : [0.85, 0.92];
  return { start: { x: start, y: 0 }, end: { x: end, y: 0 } };
}

const isCovered = () => isOverlayOpen() || Boolean(getStore()?.getState().screenSaver.isActive);

type Props = {
  setIsLiveTabOpen: (isOpen: boolean) => void;
  /** The focus key of the sidebar's first tab, where the viewer goes on afterwards. */
  firstTabKey: string;
};

function useClose({ setIsLiveTabOpen, firstTabKey }: Props) {
  const isClosed = useRef(false);
  return () => {
    if (isClosed.current) return;
    isClosed.current = true;
    setIsLiveTabOpen(false);
    const route = getActiveRoute()?.key;
    // Tells the sidebar that the viewer is in it, should it be drawn anew.
    if (route) screenFocusKeys.set(route, `${FocusKeys.SIDE_NAV_BAR}-LIVENOW`);
    // What has opened over the panel keeps the focus that it has taken.
    if (isCovered()) return;
    setFocusRef?.(engine.get(firstTabKey) ? firstTabKey : 'sidebar-Main');
  };
}

/** What is live now, beside the sidebar. */
export function LiveNowSidebar(props: Props) {
  const isRTL = useIsRTL();
  const forwardTrap = useTrapFocusForwardProps();
  const { data, fetchNext, isFetching, error } = useLiveData();
  const close = useClose(props);
  useOverlayBackKey(useNavigation(), close);
  useCloseSidebar(isRTL, close, true);

  const isEmpty = data.length === 0;
  const hasAsked = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: closed once, when there is nothing to show
  useEffect(() => {
    // Until it has asked itself, the list is the one of the last visit.
    if (isFetching) hasAsked.current = true;
    else if (isEmpty && hasAsked.current) {
      close();
      if (error) tellFailure();
    }
  }, [isEmpty, isFetching]);

  // On the last card no step is left to ask with for a page that failed.
  useKeyPress(
    (key) => {
      const last = data.at(-1);
      const isOnLast = last && currentFocusKeyRef.current === getLiveNowCardKey(last);
      if (isOnLast && key === TVEventKeys.down) fetchNext();
    },
    { isFirst: true },
  );

  // New cards come while the viewer is on one: only who is on none is led to the first.
  const [first] = data;
  const firstKey = first && getLiveNowCardKey(first);
  useEffect(() => {
    const isOnCard = currentFocusKeyRef.current.startsWith(LIVE_NOW_LIST_KEY);
    if (firstKey && !isOnCard) setFocusRef?.(firstKey);
  }, [firstKey]);

  return (
    <View style={[styles.screen, { backgroundColor: getBackground(SHADE) }]}>
      <LinearGradient
        {...getLinearGradientParameters(isRTL)}
        colors={[getBackground(1), getBackground(0)]}
        style={styles.panel}
      >
        <View style={styles.title}>
          <LiveNow isLive label={BUTTON_LABELS.LIVE} />
        </View>
        <FocusContainer
          focusKey={LIVE_NOW_LIST_KEY}
          isLayer
          onFocusChange={(isInside) => {
            if (!isInside) close();
          }}
        >
          <View {...forwardTrap} trapFocusUp trapFocusDown style={styles.list}>
            {isEmpty && <Loader holdsFocus />}
            <FlatList
              data={data}
              keyExtractor={({ id }) => String(id)}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={styles.cards}
              renderItem={({ item, index }) => (
                <LiveNowCard
                  item={item}
                  index={index}
                  dataLength={data.length}
                  fetchNext={fetchNext}
                />
              )}
            />
            <LinearGradient
              colors={[getBackground(0), getBackground(1)]}
              pointerEvents="none"
              style={styles.end}
            />
          </View>
        </FocusContainer>
      </LinearGradient>
    </View>
  );
}

/** The two shades of the background that lie over each other, as one. */
const SHADE = 0.81;

const { DEVICE_HEIGHT, DEVICE_WIDTH, GUTTER, SIDEBAR_COLLAPSED } = Styles;

const styles = StyleSheet.create({
  screen: {
    position: 'absolute',
    start: 0,
    top: 0,
    width: DEVICE_WIDTH,
    height: DEVICE_HEIGHT,
  },
  panel: {
    height: DEVICE_HEIGHT,
    width: Styles.LIVE_NOW_CARD_WIDTH + 2 * Styles.GUTTER_BIGGER + Styles.GUTTER_LARGE,
    marginStart: SIDEBAR_COLLAPSED,
    paddingVertical: GUTTER,
    paddingStart: Styles.GUTTER_BIGGER,
  },
  title: {
    width: Styles.LIVE_NOW_CARD_WIDTH,
    paddingTop: Styles.GUTTER_LARGE,
    paddingBottom: GUTTER,
    marginBottom: GUTTER,
    paddingStart: GUTTER,
  },
  list: { width: '100%', height: DEVICE_HEIGHT * 0.8, overflow: 'hidden' },
  cards: { paddingStart: GUTTER },
  /** The next card runs out into the panel. */
  end: { position: 'absolute', bottom: 0, width: '100%', height: Styles.GUTTER_BIGGER },
});
