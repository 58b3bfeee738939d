import { createContext, type RefObject } from 'react';
import type { Animated } from 'react-native';

/** At 0 the hero's slide indicator is in sight, at 1 it is not; the section's list moves it. */
export const SectionAnimationContext = createContext<{
  heroSliderAnimatedValue: RefObject<Animated.Value | null>;
}>({ heroSliderAnimatedValue: { current: null } });
