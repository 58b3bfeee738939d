/*
 * Holds the fixed styles of a button: its base look, then its sizes and the placing of its
 * content. `sizes` and `positions` set some of the same keys as `box`, so they take effect only
 * when they come after it in a style array.
 */
import { StyleSheet } from 'react-native';
import { glide } from '../../../device/motion';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';

const { BUTTON_HEIGHT, BUTTON_WIDTH, PADDING_SMALL } = Styles;
const ZOOM_MS = 150;

export const styles = StyleSheet.create({
  box: {
    height: BUTTON_HEIGHT,
    minWidth: BUTTON_WIDTH,
    borderRadius: Styles.BORDER_RADIUS,
    marginBottom: Styles.GUTTER,
    paddingHorizontal: PADDING_SMALL,
    backgroundColor: 'transparent',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    ...glide('transform', ZOOM_MS),
  },
  caption: {
    textAlign: 'center',
    textAlignVertical: 'center',
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE,
  },
  smallCaption: { fontSize: Styles.FONT_SIZE_SMALLER },
  iconBeforeCaption: { marginEnd: Styles.GUTTER_SMALL },
});

/**
 * Fractions of the base size: with a BUTTON_WIDTH of 200, `small` may shrink to 120. `medium` is
 * empty and leaves the base as it is.
 */
export const sizes = StyleSheet.create({
  fullWidth: { flex: 1 },
  small: { minWidth: BUTTON_WIDTH * 0.6, height: BUTTON_HEIGHT * 0.8 },
  '1/3': { width: Styles.DEVICE_WIDTH / 3 },
  smaller: { minWidth: BUTTON_WIDTH * 0.3, height: BUTTON_HEIGHT * 0.6 },
  medium: {},
});

/**
 * Start and end follow the writing direction, unlike left and right.
 */
export const positions = StyleSheet.create({
  alignStart: { paddingStart: PADDING_SMALL, justifyContent: 'flex-start' },
  alignEnd: { paddingEnd: PADDING_SMALL, justifyContent: 'flex-end' },
  alignCenter: { paddingHorizontal: PADDING_SMALL, justifyContent: 'center' },
  spaceBetween: { paddingHorizontal: PADDING_SMALL, justifyContent: 'space-between' },
});
