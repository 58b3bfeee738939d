import { StyleSheet, type ViewStyle } from 'react-native';
import { em } from '../../theme/em';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';

/** Of the screen's width at each side of the timeline, in per cent. */
export const TIMELINE_PADDING = 5;

/** For menus that open at the top, over the picture as it is. */
export const overlayOverride: ViewStyle = {
  backgroundColor: undefined,
  justifyContent: 'flex-start',
  paddingTop: Styles.GUTTER_BIG,
};

/** For panels that bring their own ground along. */
export const panelOverride: ViewStyle = { backgroundColor: undefined };

const RADIUS = 10;

const screen = {
  position: 'absolute',
  top: 0,
  start: 0,
  width: Styles.DEVICE_WIDTH,
  height: Styles.DEVICE_HEIGHT,
} as const;

export const styles = StyleSheet.create({
  screen,
  /** Over the picture and all that it shows of its own. */
  layer: { ...screen, overflow: 'hidden', zIndex: 110 },
  /** The timeline and its buttons lead through the picture the same way in every language. */
  leftToRight: { direction: 'ltr' },
  time: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: em(1.2),
    fontVariant: ['tabular-nums'],
    ...Styles.TEXT_SHADOW,
  },
  /** A button of words; its frame is there from the start, so that nothing moves with focus. */
  wordButton: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: Styles.GUTTER_SMALL,
    paddingVertical: Styles.GUTTER_SMALL,
    paddingHorizontal: Styles.GUTTER,
    borderWidth: Styles.BORDER,
    borderColor: 'transparent',
    borderRadius: RADIUS,
  },
  wordButtonFocused: {
    backgroundColor: theme.DARK_GREY_COLOR,
    borderColor: theme.WHITE_COLOR,
  },
  word: {
    color: theme.GREY_COLOR,
    fontFamily: theme.SECONDARY_FONT,
    fontSize: em(1.2),
    ...Styles.TEXT_SHADOW,
  },
  wordFocused: { color: theme.WHITE_COLOR, fontFamily: theme.PRIMARY_FONT },
});
