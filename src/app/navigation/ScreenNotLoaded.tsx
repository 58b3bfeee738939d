import { StyleSheet, View } from 'react-native';
import { tryAgain } from '../../device/tryAgain';
import { NotLoaded } from '../../ui/components/NotLoaded';

/** In place of a screen whose script could not be fetched. */
export const ScreenNotLoaded = ({ retry }: { retry: () => void }) => (
  <View style={styles.screen}>
    <NotLoaded onRetry={() => tryAgain(retry)} />
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
