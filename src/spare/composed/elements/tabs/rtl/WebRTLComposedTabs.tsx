/*
 * Joins the season data of useSeasonTabs to the list that shows it. Tabs, open ends and loaders go
 * down as props; a press comes back through openSeason, and focus on the first or last tab through
 * fetchPrevious or fetchNext. Nothing is drawn until the hook gives openEnds.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ComposedTab } from '../../../../../composed/elements/tabs/ComposedTab';
import { keyExtractor, TAB_FOCUS_KEY } from '../../../../../composed/elements/tabs/tabUtils';
import {
  type SeasonTabsProps,
  useSeasonTabs,
} from '../../../../../composed/elements/tabs/useSeasonTabs';
import { gutter } from '../../../../../composed/page/composedTheme';
import type { SeasonSummary } from '../../../../../data/content/series/types';
import { FocusContainer } from '../../../../../focus/FocusContainer';
import { Styles } from '../../../../../theme/styles';
import { useVisibleContainerWidth } from '../../../../../ui/useVisibleContainerWidth';
import { getTabKey } from './RTLTabRenderItem';
import { WebRTLSeasonList } from './WebRTLSeasonList';
import { PADDING_SIZE } from './webRTLListConstants';

/** The seasons of a long series on a web television that is read from right to left. */
export function WebRTLComposedTabs(props: SeasonTabsProps) {
  const { currentSeason } = props;
  const seasonId = currentSeason.id;
  const { tabs = [], openEnds, loadEnd, openSeason } = useSeasonTabs(props);
  const { visibleWidth } = useVisibleContainerWidth();

  /** Focus enters at the current season first, and later where it was last. */
  const [hasHadFocus, setHasHadFocus] = useState(false);
  // Ignores its argument and only sets true, after which no child is preferred. The state belongs
  // to this component and not to the keyed View below, so a change of season doesn't reset it.
  const setHadFocus = useCallback(() => setHasHadFocus(true), []);
  // The list passes the index of the focused tab, which is dropped here: the end to extend is
  // fixed by name.
  const fetchPrevious = useCallback(() => loadEnd('precedingSeasons'), [loadEnd]);
  const fetchNext = useCallback(() => loadEnd('followingSeasons'), [loadEnd]);
  const onEnterPress = useCallback(
    (season: SeasonSummary) => () => openSeason(season),
    [openSeason],
  );
  // A change of season makes a new function, and through it a new context value in the list, so
  // that the tabs draw their active state again.
  const renderItem = useCallback(
    ({ item, focused }: { item: SeasonSummary; focused: boolean }) => (
      <ComposedTab
        title={item.title}
        focused={focused}
        isActiveTab={item.id === seasonId}
        isWebRTL
      />
    ),
    [seasonId],
  );

  // Stands below the hooks, since React needs the same hooks to run on each render.
  if (!openEnds) return null;
  // The key mounts the row anew when the current season changes, so the list starts with fresh
  // refs and opens at that season.
  return (
    <View key={seasonId} style={[styles.row, { width: visibleWidth - Styles.GUTTER }]}>
      <FocusContainer
        preferredChildFocusKey={hasHadFocus ? undefined : getTabKey(TAB_FOCUS_KEY, currentSeason)}
        onFocusChange={setHadFocus}
      >
        <WebRTLSeasonList
          data={tabs}
          canPaginate={openEnds.followingSeasons}
          canPaginatePrevious={openEnds.precedingSeasons}
          fetchNext={fetchNext}
          fetchPrevious={fetchPrevious}
          keyExtractor={keyExtractor}
          focusKeyItemType={TAB_FOCUS_KEY}
          initialScrollIndex={tabs.findIndex(({ id }) => id === seasonId)}
          onEnterPress={onEnterPress}
          renderItem={renderItem}
          flatListWidth={visibleWidth - gutter}
        />
      </FocusContainer>
    </View>
  );
}

/**
 * The list pads its content by PADDING_SIZE, which the margin takes off again so that the padding
 * doesn't push the first tab inwards.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginStart: gutter - Styles.PADDING_SMALL - PADDING_SIZE,
  },
});
