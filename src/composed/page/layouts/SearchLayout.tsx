import { View } from 'react-native';
import type { LayoutProps } from '../../engine/types';
import { styles } from '../styles';

/** Results below what they were found with; the panels for filters and sorting lie over the end. */
export const SearchLayout = ({ zone }: LayoutProps) => (
  <View style={styles.searchLayout}>
    <View style={styles.searchZone}>{zone('A')}</View>
    <View style={styles.searchZone}>
      {zone('header')}
      {zone('list')}
      {zone('content')}
    </View>
    <View style={styles.sidebarZone}>{zone('sidebar')}</View>
  </View>
);
