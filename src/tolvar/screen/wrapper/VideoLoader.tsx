/*
 * Fills the visible area with the item's picture and a loader on top, as a layer placed absolutely
 * over whatever is drawn beneath it.
 */
import { ImageBackground, StyleSheet } from 'react-native';
import { getSourceImage } from '../../../theme/images';
import { Styles } from '../../../theme/styles';
import { Loader } from '../../../ui/components/Loader';
import { useVisibleContainerWidth } from '../../../ui/useVisibleContainerWidth';

/** The item's picture, until its stream shows one. */
export default function VideoLoader({ imageUrl }: { imageUrl?: string }) {
  // One width serves both the choice of the image and the box, so the two agree.
  const { visibleWidth } = useVisibleContainerWidth();
  return (
    <ImageBackground
      source={getSourceImage(imageUrl, visibleWidth, Styles.DEVICE_HEIGHT)}
      style={[styles.container, { width: visibleWidth }]}
    >
      <Loader />
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  container: { position: 'absolute', top: 0, start: 0, height: Styles.DEVICE_HEIGHT },
});
