/*
 * Crossfades from a placeholder to a picture, with one animated value driving both opacities in
 * opposite directions. Loading the picture starts the fade, and its end takes the placeholder out
 * of the tree. If the picture fails, no fade starts and the placeholder stays.
 */
import { PureComponent } from 'react';
import {
  Animated,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { assets } from '../../theme/assets/assets';
import { theme } from '../../theme/theme';
import { getAnimatedValue } from '../animation/getAnimatedValue';

export const ImagePlaceholder = {
  DEFAULT: assets.videoPlaceholder,
  VIDEO: assets.videoPlaceholder,
  SECTION: assets.sectionPlaceholder,
  POSTER: assets.posterPlaceholder,
};

const FADE_MS = 400;

type Props = {
  source: ImageSourcePropType;
  defaultSource?: ImageSourcePropType;
  /**
   * Leaves out the placeholder alone; the picture still fades in.
   */
  hidePlaceholder?: boolean;
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  /** Of both pictures. */
  style?: StyleProp<ImageStyle>;
  containerStyles?: StyleProp<ViewStyle>;
  resizeMode?: ImageResizeMode;
  onError?: () => void;
  testID?: string;
};

/** A picture that takes its placeholder's place once it has loaded. */
export class ProgressiveImage extends PureComponent<Props, { loaded: boolean }> {
  /**
   * Turns true at the end of the fade, not when the picture arrives, as the placeholder has to
   * last through the fade.
   */
  state = { loaded: false };

  /** How much of the placeholder still shows. */
  private animatedValue = new Animated.Value(1);
  /**
   * The mirror of the placeholder's opacity: at 0.25 the placeholder shows a quarter and the
   * picture three quarters.
   */
  private pictureOpacity = this.animatedValue.interpolate({
    inputRange: [0, 1],
    outputRange: [1, 0],
  });
  /**
   * Kept so that unmounting can stop it.
   */
  private fade?: Animated.CompositeAnimation;

  componentWillUnmount() {
    this.fade?.stop();
  }

  private showPicture = () => {
    this.fade = getAnimatedValue(this.animatedValue, {
      toValue: 0,
      duration: FADE_MS,
      useNativeDriver: true,
    });
    // A stopped animation calls back with `finished` false, so stopping it in
    // `componentWillUnmount` sets no state on a component that is going away.
    this.fade.start(({ finished }) => finished && this.setState({ loaded: true }));
  };

  render() {
    const { source, defaultSource = ImagePlaceholder.DEFAULT, hidePlaceholder } = this.props;
    const { width, height, style, containerStyles, resizeMode = 'cover' } = this.props;
    const size = { width, height };
    return (
      <View style={[size, containerStyles]}>
        <Animated.Image
          source={source}
          resizeMode={resizeMode}
          testID={this.props.testID}
          onLoad={this.showPicture}
          onError={this.props.onError}
          style={[style, size, { opacity: this.pictureOpacity }]}
        />
        {!hidePlaceholder && !this.state.loaded && (
          <Animated.Image
            source={defaultSource}
            style={[
              styles.placeholder,
              { backgroundColor: theme.TAB_NAV_COLOR, opacity: this.animatedValue },
              style,
              size,
            ]}
          />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({ placeholder: { position: 'absolute', top: 0, left: 0 } });
