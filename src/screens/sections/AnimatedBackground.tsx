import { useState } from 'react';
import { Image, type ImageStyle, StyleSheet, View, type ViewStyle } from 'react-native';
import { glide } from '../../device/motion';
import { getSourceImage } from '../../ui/theme/images';
import { Styles } from '../../ui/theme/styles';
import { useVisibleContainerWidth } from './heroes/video/useVisibleContainerWidth';
import { type Background, BackgroundGradient, getOpacity } from './SectionBackground';

const REVEAL_IN_MS = 500;

/**
 * A picture that repeats down the page. It lies among the rows and scrolls with them, while the
 * gradients over it stay where they are.
 */
export function AnimatedBackground({ background }: { background: Background }) {
  const { visibleWidth } = useVisibleContainerWidth();
  const [isLoaded, setIsLoaded] = useState(false);
  const { image } = background;
  return (
    <>
      <Image
        source={getSourceImage(image?.imageUrl, visibleWidth, 'AUTO')}
        resizeMode="repeat"
        style={[
          StyleSheet.absoluteFill,
          glide('opacity', REVEAL_IN_MS) as ImageStyle,
          { opacity: isLoaded ? getOpacity(image?.opacity) : 0 },
        ]}
        onLoad={() => setIsLoaded(true)}
      />
      <View style={styles.gradient}>
        <BackgroundGradient {...background} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  gradient: {
    position: 'sticky' as ViewStyle['position'],
    top: 0,
    height: Styles.DEVICE_HEIGHT,
    marginBottom: -Styles.DEVICE_HEIGHT,
  },
});
