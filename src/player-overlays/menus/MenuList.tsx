import { type ReactElement, useRef } from 'react';
import { FlatList, type StyleProp, View, type ViewStyle } from 'react-native';
import { FocusableElement } from '../../focus/FocusableElement';

type Props<Row> = {
  rows: readonly Row[];
  getKey: (row: Row) => string;
  renderRow: (row: Row, isFocused: boolean) => ReactElement;
  getSpokenLabel: (row: Row) => string;
  onPress?: (row: Row) => void;
  /** The first row takes focus. */
  forceFocus?: boolean;
  onEndReached?: () => void;
  rowStyle?: StyleProp<ViewStyle>;
};

const MIDDLE = 0.5;

/** The rows of a menu over the picture; the one in focus is kept in its middle. */
export function MenuList<Row>({
  rows,
  getKey,
  renderRow,
  getSpokenLabel,
  onPress,
  forceFocus = false,
  onEndReached,
  rowStyle,
}: Props<Row>) {
  const list = useRef<FlatList<Row>>(null);
  return (
    <FlatList
      ref={list}
      data={rows}
      keyExtractor={getKey}
      initialNumToRender={rows.length}
      scrollEnabled={false}
      showsVerticalScrollIndicator={false}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.6}
      // Every row is drawn from the start, so only one that has just gone can't be found.
      onScrollToIndexFailed={() => undefined}
      renderItem={({ item, index }) => (
        <View style={rowStyle}>
          <FocusableElement
            focusKey={getKey(item)}
            accessibilityLabel={getSpokenLabel(item)}
            forceFocus={forceFocus && index === 0}
            isFocusRestorable={false}
            disableZoom
            onEnterPress={() => onPress?.(item)}
            onFocusChange={(isFocused) => {
              if (!isFocused) return;
              list.current?.scrollToIndex({ index, viewPosition: MIDDLE, animated: true });
            }}
          >
            {(isFocused) => renderRow(item, isFocused)}
          </FocusableElement>
        </View>
      )}
    />
  );
}
