/*
 * Draws one tab of a season list. The season comes from the data by index, the handlers, card
 * style and focus rules from the context, and the context's renderItem fills a wrapper that can
 * take focus.
 */
import { useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { SeasonSummary } from '../../../../../data/content/series/types';
import { WrappedRenderItem } from '../../../../../focus/FlatListWebCompatible';
import { getDefaultAccessibilityLabel } from '../../../../../focus/listHelpers';
import { RTLSeasonTabsContext } from './RTLSeasonTabsContext';
import { PLACEHOLDER_ITEM_ID } from './webRTLListConstants';

type Props = {
  data: readonly SeasonSummary[];
  index: number;
  /** The place that the list has for it. */
  style?: StyleProp<ViewStyle>;
};

/**
 * The tabs and the container that prefers the current season on first entry both use this key, so
 * the two must stay alike: type "tab", id 7 and season 2 give "tab-7-2".
 */
export const getTabKey = (type: string, { id, seasonNumber }: SeasonSummary) =>
  `${type}-${id}-${seasonNumber}`;

/**
 * The id alone is not enough: a header counts only at index 0 and a footer only at the last index.
 */
function isPlaceholder(data: readonly SeasonSummary[], index: number) {
  const id = data[index]?.id;
  if (index === 0 && id === PLACEHOLDER_ITEM_ID.HEADER) return true;
  return index === data.length - 1 && id === PLACEHOLDER_ITEM_ID.FOOTER;
}

/** One tab that focus can reach, unless it only takes room at an end of the list. */
export function RTLTabRenderItem({ data, index, style }: Props) {
  const tabs = useContext(RTLSeasonTabsContext);
  const item = data[index];
  if (!item) return null;
  return (
    <View style={[row, style, tabs.cardStyle]}>
      <WrappedRenderItem
        item={item}
        index={index}
        disabled={isPlaceholder(data, index)}
        onFocusChange={tabs.onFocusChange}
        onEnterPress={tabs.onEnterPress}
        forceFocus={tabs.forceFocus && index === tabs.forceFocusIndex}
        accessibilityLabel={getDefaultAccessibilityLabel({ item: item as never })}
        focusKey={tabs.itemFocusKey?.(data) || getTabKey(tabs.focusKeyItemType, item)}
        testID={`${item.type}-${item.id}`}
        disableZoom
      >
        {(focused) => tabs.renderItem({ item, focused })}
      </WrappedRenderItem>
    </View>
  );
}

const row = { flexDirection: 'row' } as const;
