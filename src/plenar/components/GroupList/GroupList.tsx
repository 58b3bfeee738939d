import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { useTheme } from '../../ThemeProvider';

/** Groups below each other; takes what any list takes. */
export function GroupList<Group>({ testID, ...list }: FlatListProps<Group>) {
  const { gutter } = useTheme();
  return (
    <View testID={testID} style={[styles.list, { paddingTop: gutter }]}>
      <FlatList {...list} />
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
