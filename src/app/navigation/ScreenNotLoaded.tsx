import { StyleSheet, View } from 'react-native';
import { NotLoaded } from '../../ui/components/NotLoaded';

/** In place of a screen whose script could not be fetched. */
export const ScreenNotLoaded = ({ retry }: { retry: () => void }) => (
  <View style={styles.screen}>
    <NotLoaded onRetry={retry} />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
