/*
 * Draws a small track with a knob at one end, purely from its props and with no press handling.
 */
import { StyleSheet, View } from 'react-native';
import { em } from '../../../theme/em';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';

type Props = { isToggled: boolean; focusColor: string };

/** A switch that shows its state; the button around it is what is pressed. */
export const ToggleIndicator = ({ isToggled, focusColor }: Props) => (
  <View style={[styles.track, isToggled && [styles.on, { backgroundColor: theme.PRIMARY_COLOR }]]}>
    <View style={[styles.knob, { backgroundColor: focusColor }]} />
  </View>
);

/**
 * A view lays out its children in a column by default, so `alignItems` moves the knob sideways:
 * `flex-start` is off, and `on` overrides it with `flex-end`.
 */
const styles = StyleSheet.create({
  track: {
    width: em(2),
    height: Styles.BUTTON_HEIGHT / 2,
    marginStart: Styles.GUTTER,
    borderRadius: em(0.6),
    alignItems: 'flex-start',
    justifyContent: 'center',
    backgroundColor: theme.GREY_COLOR,
  },
  on: { alignItems: 'flex-end' },
  knob: { width: em(1), height: em(1), borderRadius: em(0.6) },
});
