/*
 * Draws a side panel of sort options and sends a sort action when one is pressed. A press is kept
 * in local state and handed to onAction. While the page updates, that state decides which option
 * is ticked, and otherwise the isActive flags of the options do. Focus on an option reports its
 * index, which scrolls the list.
 */
import { type ReactNode, useContext, useState } from 'react';
import { FlatList, View } from 'react-native';
import { FocusableElement } from '../../focus/FocusableElement';
import { useFocusScroll } from '../../focus/useFocusScroll';
import { useLabels } from '../../i18n/useLabels';
import type { AdapterProps, ElementAction } from '../../plenar/adapter';
import { ComponentsContext } from '../../plenar/context/ComponentsContext';
import { ActionType } from '../../plenar/elements';
import { getText } from '../../plenar/utils';
import { OptionLine } from './filters/OptionLine';
import { SidePanel } from './filters/SidePanel';
import { styles } from './filters/styles';

type SortItem = {
  text?: string;
  label?: string;
  /**
   * Field and direction together identify an option, both as list key and when a choice is
   * matched, so the same field may appear once for each direction.
   */
  field: string;
  direction?: string;
  /** What is shown is sorted by it. */
  isActive?: boolean;
};

type OptionProps = {
  sortItem: SortItem;
  handleSort: (sortItem: SortItem) => void;
  index: number;
  onFocus: (index: number) => void;
};

/** One way to sort, ticked while it is in force. */
function SortOption({ sortItem, handleSort, index, onFocus }: OptionProps) {
  const { text: literalText, label, isActive } = sortItem;
  // The hook runs even without a label, with an empty list, because hooks may not be called
  // conditionally.
  const labels = useLabels(label ? [label] : []);
  const text = getText(literalText, labels, label) ?? '';
  return (
    <FocusableElement
      focusKey={`CONSA-${text}`}
      accessibilityLabel={text}
      forceFocus={index === 0}
      onFocusChange={(isFocused) => isFocused && onFocus(index)}
      onEnterPress={() => handleSort(sortItem)}
      disableZoom
      style={styles.option}
    >
      {(focused) => <OptionLine text={text} focused={focused} isActive={isActive} />}
    </FocusableElement>
  );
}

type Attributes = {
  title?: ReactNode;
  options?: SortItem[];
  /** Its data goes out with every choice. */
  action?: ElementAction;
};

/** The "sortList" element: a panel at the end of the page. It stays open after a choice. */
export function ComposedSortList({
  title,
  options = [],
  action,
  onAction,
}: AdapterProps<Attributes>) {
  const { isUpdating, shouldShowSortPanel } = useContext(ComponentsContext);
  const [choice, setChoice] = useState<SortItem>();
  const { listProps, scrollTo } = useFocusScroll<SortItem>({
    dataLength: options.length,
    viewPosition: 0.5,
  });

  // The choice is stored before the action goes out, so the tick can move as soon as isUpdating
  // turns true. It needs no clearing, as it is ignored once the update ends.
  const sortBy = (item: SortItem) => {
    setChoice(item);
    // The item's values are spread last and win over the same keys in the action's data: { id: 5,
    // sort: 'date' } with the field 'title' and direction 'asc' goes out as { id: 5, sort:
    // 'title', sortDirection: 'asc' }.
    onAction?.({
      type: ActionType.SORT,
      data: { ...action?.data, sort: item.field, sortDirection: item.direction },
    });
  };
  // The choice shows at once, and from then on what the page was made with.
  const shown =
    isUpdating && choice
      ? options.map((item) => ({
          ...item,
          isActive: item.field === choice.field && item.direction === choice.direction,
        }))
      : options;

  // This stands after the hooks, which must run in every render, and the choice outlasts a hidden
  // panel as long as the element stays mounted.
  if (!shouldShowSortPanel) return null;
  return (
    <SidePanel>
      <View>
        <View style={styles.title}>{title}</View>
        <FlatList
          {...listProps}
          data={shown}
          keyExtractor={({ field, direction }) => `${field} ${direction}`}
          renderItem={({ item, index }) => (
            <SortOption sortItem={item} handleSort={sortBy} index={index} onFocus={scrollTo} />
          )}
          scrollEnabled={false}
          showsVerticalScrollIndicator={false}
          style={styles.options}
        />
      </View>
    </SidePanel>
  );
}
