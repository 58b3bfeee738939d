/*
 * Shows the sharp key art in a rounded frame of fixed ratio, beside the texts in the wide layout
 * and above them otherwise. The frame follows the space on the page, while the window's width and
 * height go on to the picture element.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { Direction } from '../../theme';
import { PICTURE_RATIO } from '../Image/Image';
import { HeroPicture, type ImageElement } from './HeroPicture';
import { isWide } from './layout';

const MAX_HEIGHT = 510;
/** Between the texts and the art beside them. */
export const KEY_ART_MARGIN = 30;

type Props = {
  image?: ImageElement;
  /** Of the window. */
  width: number;
  height: number;
  dimensionsMultiplier?: number;
  testID?: string;
};

export function KeyArt({ image, width, height, dimensionsMultiplier, testID }: Props) {
  const theme = useTheme();
  // Comes after the hook, so that hooks run in the same order with and without an image.
  if (!image) return null;
  const { gutter, maxContentWidth = width, scaleMultiplier: scale = 1 } = theme;
  // Without a maxContentWidth the window's width counts: 800 with a gutter of 20 leaves 760, and a
  // height of 760 / (16 / 9) = 427.5.
  const ownWidth = Math.min(width, maxContentWidth) - 2 * gutter;
  const start = theme.direction === Direction.RTL ? 'marginRight' : 'marginLeft';
  // Beside the texts this also limits the width: at scale 1, 510 high allows about 907 wide.
  const maxHeight = MAX_HEIGHT * scale;
  const isBeside = isWide(theme);
  return (
    <View
      style={
        isBeside
          ? [styles.beside, { marginTop: 110 * scale, [start]: KEY_ART_MARGIN * scale, maxHeight }]
          : [styles.above, { width: ownWidth, height: ownWidth / PICTURE_RATIO }]
      }
    >
      <View style={[styles.frame, isBeside && { maxWidth: maxHeight * PICTURE_RATIO }]}>
        {/* As high as its width asks for, also where aspect ratios are unknown. */}
        <View style={styles.height} />
        <View style={StyleSheet.absoluteFill}>
          <HeroPicture
            image={image}
            width={width}
            height={height}
            dimensionsMultiplier={dimensionsMultiplier}
            testID={testID}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The empty height view opens the frame by padding: 100 / (16 / 9) = 56.25% of the width. The
 * picture lies over it and adds no height.
 */
const styles = StyleSheet.create({
  beside: { flexGrow: 1, flexShrink: 1, flexBasis: 0, alignItems: 'center' },
  above: { alignSelf: 'center', alignItems: 'center' },
  frame: { width: '100%', borderRadius: 12, overflow: 'hidden' },
  height: { paddingTop: `${100 / PICTURE_RATIO}%` },
});
