import { StyleSheet, View } from 'react-native';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';

type Props = { text?: string; isActive: boolean; focusKey: string };

/** Tells whether a digit was entered, never which one. */
export const PinTextbox = ({ text, isActive, focusKey }: Props) => (
  <View testID={focusKey} style={[styles.box, isActive && styles.active]}>
    {text ? <View style={styles.dot} /> : null}
  </View>
);

const DOT_SIZE = em(1);

const styles = StyleSheet.create({
  box: {
    width: em(3.5),
    height: em(5),
    borderWidth: 1,
    borderColor: theme.TEXT_COLOR,
    // What shines through from below would be read as a digit.
    backgroundColor: theme.BLACK_COLOR,
    borderRadius: Styles.BORDER_RADIUS,
    alignItems: 'center',
    justifyContent: 'center',
  },
  active: { borderWidth: 2, borderColor: theme.WHITE_COLOR },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: theme.WHITE_COLOR,
  },
});
