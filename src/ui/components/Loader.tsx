/*
 * Draws a spinning image, centred over the parent, with an optional text above it. It can also
 * mount `HoldFocus` for as long as it is shown.
 */
import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { spin } from '../../device/motion';
import { HoldFocus } from '../../focus/HoldFocus';
import { assets } from '../../theme/assets/assets';
import { Styles } from '../../theme/styles';
import { GENERIC_TEST_ID } from '../../theme/testIds';
import { theme } from '../../theme/theme';
import { RTLReadyText } from './Text';

const TURN_MS = 1500;

type Props = {
  /**
   * Side of the square image, for width and height alike.
   */
  size?: number;
  containerStyle?: StyleProp<ViewStyle>;
  loaderText?: string;
  /** For what has nothing to press yet, and is not to lose the remote meanwhile. */
  holdsFocus?: boolean;
};

/** Drawn over its parent while that waits for data. */
export function Loader(props: Props) {
  const { size = Styles.LOADER_HEIGHT, containerStyle, loaderText, holdsFocus } = props;
  // The text is chosen with a ternary because an empty string passed on by `&&` would land bare in
  // a `View`, which React Native does not accept.
  return (
    <View testID={GENERIC_TEST_ID.LOADING_ICON} style={[styles.container, containerStyle]}>
      {holdsFocus && <HoldFocus />}
      {loaderText ? <RTLReadyText style={styles.text}>{loaderText}</RTLReadyText> : null}
      <Image source={assets.loader} style={[{ width: size, height: size }, spinning]} />
    </View>
  );
}

/**
 * Made once when the module loads, so loaders share one style object and a new render does not
 * build another.
 */
const spinning = spin(TURN_MS) as ImageStyle;

const styles = StyleSheet.create({
  container: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'transparent',
  },
  text: {
    color: theme.WHITE_COLOR,
    fontFamily: theme.PRIMARY_FONT,
    fontSize: Styles.FONT_SIZE_BIGGER,
    paddingVertical: Styles.PADDING_BIG,
  },
});
