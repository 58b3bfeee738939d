import { useState } from 'react';
import {
  type DimensionValue,
  type ImageResizeMode,
  type LayoutChangeEvent,
  Image as Picture,
  StyleSheet,
  View,
} from 'react-native';
import type { ImageType } from '../../../core/platform/imageType';
import { formatImage } from '../../../theme/imageUrl';

export const PICTURE_RATIO = 16 / 9;

type Size = { width: number; height: number };

const toUsable = ({ width, height }: Size): Size | undefined =>
  width && height ? { width, height } : undefined;

export type ImageProps = {
  url?: string;
  /** The size to ask the resizer for, where it isn't the one that the picture is drawn in. */
  width?: number;
  height?: number;
  /** Of the size asked for. */
  dimensionsMultiplier?: number;
  resizeMode?: ImageResizeMode;
  blurRadius?: number;
  borderRadius?: number;
  type?: ImageType;
  testID?: string;
};

/** A picture in the size it is shown in; as it is stored when the resizer has none. */
export function Image({
  url,
  width: givenWidth,
  height: givenHeight,
  dimensionsMultiplier = 1,
  resizeMode = 'cover',
  blurRadius,
  borderRadius = 0,
  type,
  testID,
}: ImageProps) {
  const getSize = (laidOut: Size) =>
    toUsable({ width: givenWidth || laidOut.width, height: givenHeight || laidOut.height });
  const [size, setSize] = useState(() => getSize({ width: 0, height: 0 }));
  const [failedUrl, setFailedUrl] = useState<string>();

  const getUri = () => {
    if (!url || !size) return undefined;
    if (url === failedUrl) return url;
    const height = resizeMode === 'cover' ? size.height : size.width / PICTURE_RATIO;
    return formatImage(
      url,
      Math.round(dimensionsMultiplier * size.width),
      Math.round(dimensionsMultiplier * height),
      type,
    );
  };
  const uri = getUri();
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    setSize((known) => known ?? getSize(nativeEvent.layout));
  };
  return (
    <View style={styles.box} onLayout={size ? undefined : handleLayout}>
      {/* Before its size is known, the view has nothing to show. */}
      <Picture
        testID={testID}
        source={{ uri }}
        resizeMode={resizeMode}
        blurRadius={blurRadius}
        style={[styles.picture, { borderRadius }]}
        onError={() => setFailedUrl(url)}
      />
    </View>
  );
}

const full: DimensionValue = '100%';

const styles = StyleSheet.create({
  box: { flexGrow: 1, width: full, height: full },
  picture: { width: full, height: full },
});
