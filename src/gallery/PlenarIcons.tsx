/*
 * Draws every export of the composed pages' icons module in three sizes with its name below, so
 * that module must export nothing but icon components.
 */
import { StyleSheet, Text, View } from 'react-native';
import * as icons from '../plenar/components/icons/icons';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';

/**
 * The sizes are also the React keys and must differ. The largest, 96, fits the row height of 100,
 * and their sum of 169 leaves 51 of the cell's 220 for the two gaps.
 */
const SIZES = [96, 48, 25];

/** The icons of composed pages, as large as a button, a card and a text show them. */
export const PlenarIcons = () => (
  <View style={styles.sheet}>
    {Object.entries(icons).map(([name, Icon]) => (
      <View key={name} style={styles.cell}>
        <View style={styles.sizes}>
          {SIZES.map((size) => (
            <Icon key={size} width={size} height={size} fill={theme.WHITE_COLOR} />
          ))}
        </View>
        <Text style={styles.name}>{name}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: 220, margin: Styles.GUTTER_SMALL, alignItems: 'center' },
  sizes: { height: 100, flexDirection: 'row', alignItems: 'center', gap: Styles.GUTTER_SMALL },
  name: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_X_SMALLEST },
});
