/*
 * Lays a linear gradient over a picture for each edge asked for, so that the picture fades into a
 * single colour. Color.shadeFrom makes the stops from that colour and a list of opacities. Each
 * gradient starts at the opposite side and ends at its own edge, which is why the lists rise from
 * clear to solid. The gradients cover the same area and add up where they overlap.
 */
import { I18nManager, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRealmSettings } from '../core/realm/settingsContext';
import { Color } from '../theme/Color';
import { Styles } from '../theme/styles';
import { HERO_GRADIENT_ID } from '../theme/testIds';
import { LinearGradient } from '../ui/components/LinearGradient';
import { useVisibleContainerWidth } from '../ui/useVisibleContainerWidth';

/** In shares of the layer, from its top left corner. */
const leftGradientStart = { x: 1, y: 0 };
/**
 * The left gradient runs from x 1 to x 0, so its last and strongest stop lies on the left edge.
 */
const leftGradientEnd = { x: 0, y: 0 };
const topGradientStart = { x: 0, y: 1 };
const topGradientEnd = { x: 0, y: 0 };
const rightGradientStart = { x: 0, y: 0 };
const rightGradientEnd = { x: 1, y: 0 };
const bottomGradientStart = { x: 0, y: 0 };
const bottomGradientEnd = { x: 0, y: 1 };

/** The opacities of the colour on its way to the edge. */
const STANDARD = [0, 0, 0, 1];
/**
 * Already at 0.8 one stop before the edge, where STANDARD is still clear.
 */
const DEEP = [0, 0, 0.8, 1];
/**
 * Used for overlay, which draws the bottom gradient even without bottom and replaces its usual
 * stops.
 */
const FULL = [0, 0.5, 1];

type Props = {
  /**
   * A side of the screen, whatever the direction of the app; the same goes for right.
   */
  left?: boolean;
  top?: boolean;
  right?: boolean;
  bottom?: boolean;
  /**
   * Changes one side only: the left, or the right when the app runs right to left. That side must
   * be asked for as well.
   */
  hasDeepGradient?: boolean;
  /** Darkens the whole height towards the bottom. */
  overlay?: boolean;
  layerStyle?: StyleProp<ViewStyle>;
  color?: string;
  /**
   * Replaces STANDARD unless it is empty; the deep side and the overlay keep their own stops.
   */
  opacity?: readonly number[];
};

/** Lets a picture run out into the colour of the page at its edges. */
export function HeroGradient({
  left,
  top,
  right,
  bottom,
  hasDeepGradient = false,
  overlay,
  layerStyle,
  color,
  opacity,
}: Props) {
  const { visibleWidth } = useVisibleContainerWidth();
  const { settings } = useRealmSettings();
  // An empty colour is passed over just like a missing one.
  const base = color || settings.BG_COLOR || 'black';
  const standard = Color.shadeFrom(base, opacity?.length ? opacity : STANDARD);
  // Under the texts, which change sides with the direction of the app.
  const underTexts = hasDeepGradient ? Color.shadeFrom(base, DEEP) : standard;
  // Given to the container and to each gradient, so that they coincide. The visible width comes
  // last and overrides any width in layerStyle.
  const layer = [
    styles.layer,
    I18nManager.isRTL && styles.rightToLeft,
    layerStyle,
    { width: visibleWidth },
  ];
  return (
    <View style={layer} testID={HERO_GRADIENT_ID.CONTAINER}>
      {left && (
        <LinearGradient
          style={layer}
          colors={I18nManager.isRTL ? standard : underTexts}
          start={leftGradientStart}
          end={leftGradientEnd}
          testID={HERO_GRADIENT_ID.LEFT}
        />
      )}
      {top && (
        <LinearGradient
          style={layer}
          colors={standard}
          start={topGradientStart}
          end={topGradientEnd}
          testID={HERO_GRADIENT_ID.TOP}
        />
      )}
      {right && (
        <LinearGradient
          style={layer}
          colors={I18nManager.isRTL ? underTexts : standard}
          start={rightGradientStart}
          end={rightGradientEnd}
          testID={HERO_GRADIENT_ID.RIGHT}
        />
      )}
      {(bottom || overlay) && (
        <LinearGradient
          style={layer}
          colors={overlay ? Color.shadeFrom(base, FULL) : standard}
          start={bottomGradientStart}
          end={bottomGradientEnd}
          testID={HERO_GRADIENT_ID.BOTTOM}
        />
      )}
    </View>
  );
}

/**
 * The height is the device's unless layerStyle changes it, as a row does with '100%'. In a
 * right-to-left app 'auto' undoes the left of 0.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT,
  },
  rightToLeft: { left: 'auto' },
});
