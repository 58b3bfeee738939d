import type { ReactNode } from 'react';
import {
  Image,
  type ImageProps,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { formatImage } from '../../../theme/imageUrl';
import { Styles } from './metrics';

type Props = Pick<ImageProps, 'onLoadStart' | 'onLoadEnd'> & {
  source: { uri?: string };
  width: number;
  height: number;
  /** How many times larger than drawn the picture is asked for. */
  imageResolutionMultiplier?: number;
  /** Of the box around the picture; its size stays. */
  animatedViewStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  children?: ReactNode;
};

/** A picture in the size it is drawn in, with its children over it. */
export function ImageBackground({
  source,
  width,
  height,
  imageResolutionMultiplier = 1,
  animatedViewStyle,
  imageStyle,
  onLoadStart,
  onLoadEnd,
  children,
}: Props) {
  const size = { width, height };
  const uri = formatImage(
    source.uri,
    Math.floor(width * imageResolutionMultiplier),
    Math.floor(height * imageResolutionMultiplier),
  );
  return (
    <View style={[styles.box, animatedViewStyle, size]}>
      {uri ? (
        <Image
          source={{ uri }}
          style={[styles.picture, size, imageStyle]}
          onLoadStart={onLoadStart}
          onLoadEnd={onLoadEnd}
        />
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: Styles.BORDER_RADIUS_BIG, overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: 0 },
});
