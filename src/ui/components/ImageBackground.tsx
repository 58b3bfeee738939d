import { memo, type ReactNode, useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type ImageURISource,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { glide } from '../../device/motion';

const FADE_IN_MS = 300;

type Props = {
  source?: ImageSourcePropType | null;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Places the whole, as one picture exactly over another. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Marks the box that holds the picture. */
  dataSet?: ViewProps['dataSet'];
  placeholder?: ImageURISource;
  /** Shows the placeholder until the picture is there, and for good when it never comes. */
  showPlaceholder?: boolean;
  /** 1 or 0: the picture fades in or out whenever this changes. */
  finalOpacity?: number;
  /** For a device that has to be asked for its own animation driver; a browser always fades so. */
  useNativeDriver?: boolean;
  onLoadEnd?: () => void;
  testID?: string;
  children?: ReactNode;
};

/** A picture with its children over it. It takes its placeholder's place, or fades in where it has none. */
export const ImageBackground = memo(function ImageBackground({
  source,
  width,
  height,
  style,
  imageStyle,
  containerStyle,
  dataSet,
  placeholder,
  showPlaceholder = false,
  finalOpacity = 1,
  onLoadEnd,
  testID,
  children,
}: Props) {
  const [isLoaded, setIsLoaded] = useState(false);
  // A picture that only shows in focus is not even asked for before its card first has it.
  const [isWanted, setIsWanted] = useState(finalOpacity > 0);
  if (finalOpacity > 0 && !isWanted) setIsWanted(true);

  const size = { width, height };
  if (showPlaceholder && placeholder) {
    // The device itself puts one in the other's place: rows full of cards are not drawn again for it.
    return (
      <View dataSet={dataSet} style={[styles.box, size, style, containerStyle]}>
        <Image
          source={source ?? placeholder}
          defaultSource={placeholder}
          style={[styles.layer, size, imageStyle]}
          onLoadEnd={onLoadEnd}
          testID={testID}
        />
        {children}
      </View>
    );
  }
  return (
    <View dataSet={dataSet} style={[styles.box, size, style, containerStyle]}>
      {source && isWanted && (
        <Image
          source={source}
          style={[styles.layer, size, imageStyle, fading, { opacity: isLoaded ? finalOpacity : 0 }]}
          onLoad={() => setIsLoaded(true)}
          onLoadEnd={onLoadEnd}
          testID={testID}
        />
      )}
      {children}
    </View>
  );
});

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  layer: { position: 'absolute', top: 0, left: 0 },
});
const fading = glide('opacity', FADE_IN_MS) as ImageStyle;
