/*
 * Carries what is the same for all tabs of a season list from the list to each tab. The defaults
 * draw nothing and ignore presses and focus, so a tab outside a provider stays empty.
 */
import { createContext, type ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SeasonSummary } from '../../../../../data/content/series/types';

/** What a list of season tabs hands to each of them. */
export type RTLSeasonTabs = {
  onEnterPress: (season: SeasonSummary) => () => void;
  focusKeyItemType: string;
  forceFocus: boolean;
  forceFocusIndex: number;
  /**
   * When this is absent or gives an empty string, the tab builds its key from focusKeyItemType and
   * its season.
   */
  itemFocusKey?: (seasons: readonly SeasonSummary[]) => string;
  renderItem: (info: { item: SeasonSummary; focused: boolean }) => ReactElement | null;
  cardStyle?: StyleProp<ViewStyle>;
  onFocusChange: (index: number) => (isFocused: boolean) => void;
};

export const RTLSeasonTabsContext = createContext<RTLSeasonTabs>({
  onEnterPress: () => () => {},
  focusKeyItemType: '',
  forceFocus: false,
  forceFocusIndex: 0,
  renderItem: () => null,
  onFocusChange: () => () => {},
});
RTLSeasonTabsContext.displayName = 'RTLSeasonTabsContext';
