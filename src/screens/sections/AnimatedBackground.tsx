import { useState } from 'react';
import { Image, type ImageStyle, StyleSheet, View, type ViewStyle } from 'react-native';
import { glide } from '../../device/motion';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { useImageAspectRatio } from '../../ui/useImageAspectRatio';
import { useVisibleContainerWidth } from '../../ui/useVisibleContainerWidth';
import { type Background, BackgroundGradient, getOpacity } from './SectionBackground';

const REVEAL_IN_MS = 500;

/**
 * A picture that repeats down the page. It lies among the rows and scrolls with them, while the
 * gradients over it stay where they are.
 */
export function AnimatedBackground({ background }: { background: Background }) {
  const { visibleWidth } = useVisibleContainerWidth();
  const [pageHeight, setPageHeight] = useState(0);
  const { image } = background;
  const source = getSourceImage(image?.imageUrl, visibleWidth, 'AUTO');
  const ratio = useImageAspectRatio(source.uri);
  const height = ratio ? visibleWidth / ratio : 0;
  const count = height ? Math.ceil(pageHeight / height) : 0;
  return (
    <>
      <View
        style={[styles.page, { opacity: count ? getOpacity(image?.opacity) : 0 }]}
        // Behind another screen it has no height, and keeps its pictures.
        onLayout={({ nativeEvent }) => setPageHeight((last) => nativeEvent.layout.height || last)}
      >
        {Array.from({ length: count }, (_, index) => (
          <Image
            // biome-ignore lint/suspicious/noArrayIndexKey: the pictures are all the same
            key={index}
            source={source}
            resizeMode="stretch"
            style={{ width: visibleWidth, height } as ImageStyle}
          />
        ))}
      </View>
      <View style={styles.gradient}>
        <BackgroundGradient {...background} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, overflow: 'hidden', ...glide('opacity', REVEAL_IN_MS) },
  gradient: {
    position: 'sticky' as ViewStyle['position'],
    top: 0,
    height: Styles.DEVICE_HEIGHT,
    marginBottom: -Styles.DEVICE_HEIGHT,
  },
});
