/*
 * Frames the partitions page: a screen registered under its route name, with the sidebar, holding
 * a full-height white area in which the choice itself is drawn. No state or data passes through
 * here.
 */
import { StyleSheet, View } from 'react-native';
import { ScreenContainer } from '../../../focus/ScreenContainer';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import { theme } from '../../../theme/theme';
import { Partitions } from './Partitions';

/** The teams and other favourites that the service goes by. */
export const PartitionsContainer = () => (
  <ScreenContainer screenName={ROUTE_NAMES.Partitions} hasSidebar>
    <View style={styles.page}>
      <Partitions />
    </View>
  </ScreenContainer>
);

/**
 * Exported by default as well as by name, so either style of import gets the same component.
 */
export default PartitionsContainer;

/**
 * The full height lets the white reach the bottom even when the content is short.
 */
const styles = StyleSheet.create({
  page: { height: '100%', backgroundColor: theme.WHITE_COLOR },
});
