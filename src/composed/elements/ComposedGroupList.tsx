/*
 * Shows the groups of a schedule in a frame of fixed height, as a loader, a message or a scrolling
 * list. The loading flag of the components context comes first, then the check for groups left to
 * draw. The groups arrive as finished elements, so the list draws them as they are and leaves
 * paging to the action handler.
 */
import { type ReactElement, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatListWebCompatible } from '../../focus/FlatListWebCompatible';
import { FocusKeys } from '../../focus/focusKeys';
import type { AdapterProps, ElementAction } from '../../plenar/adapter';
import { ComponentsContext } from '../../plenar/context/ComponentsContext';
import { Styles } from '../../theme/styles';
import { ErrorView } from '../../ui/components/ErrorView';
import { Loader } from '../../ui/components/Loader';

type Attributes = {
  groups?: (ReactElement | null)[];
  actions?: { next?: ElementAction };
};

/** The "groupList" element: the days of a schedule, one below the other. */
export function ComposedGroupList({ groups = [], actions, onAction }: AdapterProps<Attributes>) {
  const { shouldShowLoader } = useContext(ComponentsContext);
  if (shouldShowLoader) {
    return (
      <View style={styles.frame}>
        <Loader />
      </View>
    );
  }
  const next = actions?.next;
  // Only null is dropped: [a, null, b] gives two rows, while [null] counts as empty and leads to
  // the error view.
  const drawn = groups.filter((group) => group !== null);
  if (drawn.length === 0) {
    return (
      <View style={styles.frame}>
        <ErrorView title="noResults" />
      </View>
    );
  }
  // Without a next action canPaginate is false and fetchNext does nothing.
  return (
    <View testID="ComposedGroupList" style={styles.frame}>
      <FlatListWebCompatible<ReactElement>
        isVerticalParent
        shouldScroll
        data={drawn}
        renderItem={({ item }) => item}
        focusKeyItemType={FocusKeys.SCHEDULE_COMPOSED}
        canPaginate={!!next}
        fetchNext={() => next && onAction?.(next)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { height: Styles.DEVICE_HEIGHT - 25 } });
