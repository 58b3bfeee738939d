import { StyleSheet, View } from 'react-native';
import { ownLayer } from '../../../device/motion';
import { useTheme } from '../../ThemeProvider';
import { BackgroundTypes, Viewport } from '../../theme';
import { HeroGradients } from './HeroGradients';
import { HeroPicture, type ImageElement } from './HeroPicture';
import { isWide } from './layout';

const BLUR = 30;

type Props = {
  image?: ImageElement;
  /** Of the window. */
  width: number;
  height: number;
  dimensionsMultiplier?: number;
  testID?: string;
};

/** The key art far out of focus, or a colour, behind the top of the page. */
export function HeroBackdrop({ image, width, height, dimensionsMultiplier, testID }: Props) {
  const theme = useTheme();
  if (!image) return null;
  const { backgroundType = BackgroundTypes.KEY_ART, backgroundBlurAmount, colors } = theme;
  const isKeyArt = backgroundType === BackgroundTypes.KEY_ART;
  const isPrimary = backgroundType === BackgroundTypes.GRADIENT_PRIMARY_COLOR;
  const isSolid = backgroundType === BackgroundTypes.SOLID_BACKGROUND_COLOR;
  const left = theme.viewport === Viewport.TV ? 0 : -theme.gutter;
  const opacity = isWide(theme) ? 0.3 : 0.8;
  const backgroundColor = isPrimary ? colors.primary : colors.background;
  return (
    // Blurred once, not again whenever a button in front of it gains focus.
    <View testID={testID} style={[styles.backdrop, ownLayer, { left, width, height }]}>
      <View testID={`${testID}-container`} style={styles.box}>
        {isKeyArt ? (
          <View style={[StyleSheet.absoluteFill, styles.blurred, { opacity }]}>
            <HeroPicture
              image={image}
              blur={backgroundBlurAmount || BLUR}
              width={width}
              height={height}
              dimensionsMultiplier={dimensionsMultiplier}
              testID={`${testID}-image`}
            />
          </View>
        ) : (
          <View style={[StyleSheet.absoluteFill, { opacity, backgroundColor }]} />
        )}
        {!isSolid && <HeroGradients fullGradient={isPrimary} testID={`${testID}-gradient`} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, pointerEvents: 'none' },
  box: { width: '100%', height: '100%', overflow: 'hidden' },
  // A blurred picture fades at its edges: they lie outside the box.
  blurred: { transform: [{ scale: 1.1 }] },
});
