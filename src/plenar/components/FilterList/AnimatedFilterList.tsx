import { Animated, useWindowDimensions, type ViewStyle } from 'react-native';
import { useAnimatedValue } from '../../useAnimatedValue';
import { PANEL_DURATION, PANEL_LAYER, PANEL_SIZE, type PanelWrapperProps } from '../Panel/Panel';

/** Slides the panel in from the end edge of the window, or from below on phones. */
export function AnimatedFilterList({ isVisible, isRtL, isMobile, children }: PanelWrapperProps) {
  const { width, height } = useWindowDimensions();
  const way = isRtL && !isMobile ? PANEL_SIZE : -PANEL_SIZE;
  const offset = useAnimatedValue(0, isVisible ? way : 0, PANEL_DURATION);
  const place = isMobile
    ? { left: 0, bottom: -PANEL_SIZE, width, height: getPanelHeight(height, isMobile) }
    : { [isRtL ? 'left' : 'right']: -PANEL_SIZE, bottom: 0, width: PANEL_SIZE, height };
  const transform = [isMobile ? { translateY: offset } : { translateX: offset }];
  return <Animated.View style={[FIXED, place, { transform }]}>{children}</Animated.View>;
}

/** To the window, however far the page has scrolled. */
export const FIXED = { position: 'fixed', zIndex: PANEL_LAYER } as unknown as ViewStyle;

export const getPanelHeight = (windowHeight: number, isMobile: boolean) =>
  isMobile ? Math.min(PANEL_SIZE, 0.8 * windowHeight) : windowHeight;
