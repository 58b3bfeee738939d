import { memo, useCallback, useLayoutEffect, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import type { SeasonSummary } from '../../../data/content/series/types';
import type { Id } from '../../../data/content/types';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide } from '../../../focus/FocusGuide';
import { useFocusScroll } from '../../../focus/useFocusScroll';
import { useVisibleContainerWidth } from '../../../ui/useVisibleContainerWidth';
import { styles } from '../bucket/styles';
import { ComposedTab } from './ComposedTab';
import { getTabFocusKey, keyExtractor, PLACEHOLDERS, SEASONS_PER_PAGE } from './tabUtils';
import { type SeasonTabsProps, useSeasonTabs } from './useSeasonTabs';

/** Where a tab with focus stands in the row, of which more is seen in the direction of most seasons. */
const getViewPosition = (index: number) =>
  Platform.isWebBased && index <= SEASONS_PER_PAGE ? 0.2 : 0.8;

type RenderItemProps = {
  item: SeasonSummary;
  index: number;
  /** Of the season that the page is about. */
  seasonId: Id;
  onFocus: (index: number, seasonId: Id) => void;
  onEnterPress: (season: SeasonSummary) => void;
  focusableRef?: (view: View | null) => void;
};

const RenderItem = memo(function RenderItem(props: RenderItemProps) {
  const { item, index, seasonId, onFocus, onEnterPress, focusableRef } = props;
  return (
    <FocusableElement
      focusKey={getTabFocusKey(seasonId, item)}
      accessibilityLabel={item.title}
      focusableRef={focusableRef}
      onFocusChange={(focused) => {
        if (focused) onFocus(index, item.id);
      }}
      onEnterPress={() => onEnterPress(item)}
      disableZoom
      style={styles.tabStyles}
    >
      {(focused) => (
        <ComposedTab focused={focused} isActiveTab={item.id === seasonId} title={item.title} />
      )}
    </FocusableElement>
  );
});

/** The seasons of a series side by side; more of them come as focus nears either end. */
export function ComposedTabs(props: SeasonTabsProps) {
  const { currentSeason } = props;
  const seasonId = currentSeason.id;
  const { tabs = PLACEHOLDERS, loadEnd, openSeason } = useSeasonTabs(props);
  const isWaiting = tabs === PLACEHOLDERS;
  const { visibleWidth } = useVisibleContainerWidth();
  const { listProps, scrollTo } = useFocusScroll<SeasonSummary>({ dataLength: tabs.length });
  /** Where focus enters the row first. */
  const [currentTab, setCurrentTab] = useState<View | null>(null);
  const currentIndex = tabs.findIndex(({ id }) => id === seasonId);

  const latest = useRef({ tabs, focusedId: seasonId, isOpen: false, hadFocus: false });
  latest.current.tabs = tabs;

  // The list draws its tabs anew as others come before them: that must not call focus back here.
  const offerFirst = useCallback((view: View | null) => {
    if (!latest.current.hadFocus) setCurrentTab(view);
  }, []);

  const onFocus = useCallback(
    (index: number, id: Id) => {
      const now = latest.current;
      now.focusedId = id;
      now.hadFocus = true;
      // From now on the row itself knows where focus was last.
      setCurrentTab(null);
      scrollTo(index, { viewPosition: getViewPosition(index) });
      if (index === 0) loadEnd('precedingSeasons');
      else if (index === now.tabs.length - 1) loadEnd('followingSeasons');
    },
    [scrollTo, loadEnd],
  );

  const currentKey = getTabFocusKey(seasonId, currentSeason);
  const firstId = isWaiting ? undefined : tabs[0]?.id;
  // The row opens at the season of the page, and stays where it is when others come before its first.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only for another beginning
  useLayoutEffect(() => {
    if (firstId === undefined) return;
    const { focusedId, isOpen } = latest.current;
    const index = tabs.findIndex(({ id }) => id === focusedId);
    scrollTo(index, { viewPosition: isOpen ? 0 : getViewPosition(index), animated: false });
    // What came before it slides into sight.
    if (isOpen) scrollTo(index, { viewPosition: getViewPosition(index) });
    latest.current.isOpen = true;
  }, [firstId]);

  return (
    <View key={seasonId} trapFocusLeft trapFocusRight style={styles.tabContainer}>
      <FocusContainer preferredChildFocusKey={currentTab ? currentKey : undefined}>
        <FocusGuide destinations={currentTab ? [currentTab] : []} isEnabledForAndroid>
          <FlatList
            {...listProps}
            key={isWaiting ? 'waiting' : 'seasons'}
            horizontal
            data={tabs}
            keyExtractor={keyExtractor}
            initialScrollIndex={Math.max(0, currentIndex)}
            disableVirtualization
            scrollEnabled={false}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.tabList}
            style={{ maxWidth: visibleWidth }}
            renderItem={({ item, index }) =>
              isWaiting ? (
                <ComposedTab focused={false} isActiveTab={false} />
              ) : (
                <RenderItem
                  item={item}
                  index={index}
                  seasonId={seasonId}
                  onFocus={onFocus}
                  onEnterPress={openSeason}
                  focusableRef={index === currentIndex ? offerFirst : undefined}
                />
              )
            }
          />
        </FocusGuide>
      </FocusContainer>
    </View>
  );
}
