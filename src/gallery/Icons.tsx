import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconProps } from '../icons/Icon';
import { IconName } from '../icons/IconName';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';

// For the badges that say something.
const SIZES = [64, 24];
const BADGES: readonly IconName[] = [IconName.LIVE, IconName.PREMIERE, IconName.TEXT];

/** What the screens ask for beside a size, where the icon says little without it. */
const ASKED: Partial<Record<IconName, (size: number) => Partial<IconProps>>> = {
  [IconName.ADDED_TO_WATCHLIST]: () => ({ fill: theme.GREY_COLOR }),
  [IconName.LIVE_DOT]: (size) => ({ fill: undefined, viewBox: `0 0 ${size} ${size}` }),
  [IconName.LIVE_NOW]: () => ({ fill: theme.ERROR_COLOR }),
  [IconName.TEXT]: () => ({ text: 'HD' }),
  [IconName.TRASH]: () => ({ viewBox: '0 0 40 40' }),
};

/** Every icon, large and as small as a card shows it. */
export const Icons = () => (
  <View style={styles.sheet}>
    {[...new Set(Object.values(IconName))].map((name) => (
      <View key={name} style={styles.cell}>
        <View style={styles.sizes}>
          {SIZES.slice(BADGES.includes(name) ? 1 : 0).map((size) => (
            <Icon
              key={size}
              name={name}
              width={size}
              height={size}
              fill={theme.WHITE_COLOR}
              {...ASKED[name]?.(size)}
            />
          ))}
        </View>
        <Text style={styles.name}>{name}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // Lighter than the app's ground, so that the black icons show.
  sheet: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: '#4A5670' },
  cell: {
    width: Styles.CARD_WIDTH_SMALL / 2,
    margin: Styles.GUTTER_SMALL,
    alignItems: 'center',
  },
  sizes: { height: 64, flexDirection: 'row', alignItems: 'center', gap: Styles.GUTTER_SMALL },
  name: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_X_SMALLEST, marginTop: 8 },
});
