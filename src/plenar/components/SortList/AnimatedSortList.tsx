/*
 * Places the sort panel by viewport: a sliding sheet of full width on phones, a box switched by
 * display elsewhere. The children stay mounted while hidden in both.
 */
import { Animated, View } from 'react-native';
import { useAnimatedValue } from '../../useAnimatedValue';
import { FIXED } from '../FilterList/AnimatedFilterList';
import { PANEL_DURATION, PANEL_LAYER, PANEL_SIZE, type PanelWrapperProps } from '../Panel/Panel';

/** Rises from below on phones; elsewhere it is there or not, near the end edge of the page. */
export function AnimatedSortList({ isVisible, isRtL, isMobile, children }: PanelWrapperProps) {
  // The sheet lies 430 below the page's bottom edge, and moving it by -430 brings it level. Called
  // before the branch, as hooks may not depend on a condition.
  const translateY = useAnimatedValue(0, isVisible ? -PANEL_SIZE : 0, PANEL_DURATION);
  if (isMobile) {
    const place = { right: 0, bottom: -PANEL_SIZE, width: '100%' } as const;
    return (
      <Animated.View style={[FIXED, place, { transform: [{ translateY }] }]}>
        {children}
      </Animated.View>
    );
  }
  return (
    <View
      style={{
        position: 'absolute',
        top: 55,
        [isRtL ? 'left' : 'right']: 80,
        zIndex: PANEL_LAYER,
        display: isVisible ? 'flex' : 'none',
      }}
    >
      {children}
    </View>
  );
}
