/*
 * Lays gradients over the whole backdrop, each running from the page's background colour to
 * transparent. The theme sets where the colours stop, and the viewport decides which edges fade:
 * top and bottom do so everywhere, the sides only in the wide layout.
 */
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from '../../../ui/components/LinearGradient';
import { useTheme } from '../../ThemeProvider';
import { isWide } from './layout';

/**
 * Points are fractions of the view, with y growing downwards.
 */
const TOP_LEFT = { x: 0, y: 0 };
const TOP_RIGHT = { x: 1, y: 0 };
const BOTTOM_LEFT = { x: 0, y: 1 };

/**
 * Named after the way the colour fades: TO_RIGHT is solid at the left edge.
 */
const TO_RIGHT = { start: TOP_LEFT, end: TOP_RIGHT };
const TO_LEFT = { start: TOP_RIGHT, end: TOP_LEFT };
const DOWN = { start: TOP_LEFT, end: BOTTOM_LEFT };
const UP = { start: BOTTOM_LEFT, end: TOP_LEFT };

type Props = {
  /** Fades at the right edge too. */
  fullGradient?: boolean;
  testID?: string;
};

/** Let the backdrop fade into the page at its edges. */
export function HeroGradients({ fullGradient = false, testID }: Props) {
  const theme = useTheme();
  const { gradientLargeSize, heroGradientHeader, heroGradientContent } = theme;
  const hasSides = isWide(theme);
  // Narrow layouts get two gradients, wide ones three, or four with fullGradient. Entries that
  // don't apply are false and skipped when drawing; the last item is both key and part of the
  // testID.
  const gradients = [
    hasSides && ([TO_RIGHT, gradientLargeSize, 'text'] as const),
    hasSides && fullGradient && ([TO_LEFT, gradientLargeSize, 'full'] as const),
    [DOWN, heroGradientHeader, 'top-to-bottom'] as const,
    [UP, heroGradientContent, 'bottom-to-top'] as const,
  ];
  return (
    <View testID={testID} style={StyleSheet.absoluteFill}>
      {gradients.map(
        (gradient) =>
          gradient && (
            <LinearGradient
              key={gradient[2]}
              testID={`${testID}-${gradient[2]}-gradient`}
              colors={[theme.colors.background, 'transparent', 'transparent']}
              locations={gradient[1]}
              {...gradient[0]}
              style={StyleSheet.absoluteFill}
            />
          ),
      )}
    </View>
  );
}
