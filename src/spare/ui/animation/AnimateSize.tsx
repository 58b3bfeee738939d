/*
 * Wraps children in an Animation with a single config, built from whatever props remain once
 * style, testID and children are taken out.
 */
import { Animation, type DrawnProps } from '../../../ui/animation/Animation';
import {
  getScaleConfig,
  getWidthConfig,
  type Overrides,
  type ScaleConfig,
  type WidthConfig,
} from '../../../ui/animation/configs';

/** Zooms to the size of what has focus with `toValue` 1, and back with 0. */
export const AnimateScale = ({
  style,
  testID,
  children,
  ...effect
}: DrawnProps & Overrides<ScaleConfig>) => (
  <Animation configs={[getScaleConfig(effect)]} style={style} testID={testID}>
    {children}
  </Animation>
);

/**
 * Passes canBeDegraded as false, which AnimateScale leaves to the default of Animation.
 */
export const AnimateWidth = ({
  style,
  testID,
  children,
  ...effect
}: DrawnProps & Overrides<WidthConfig>) => (
  <Animation canBeDegraded={false} configs={[getWidthConfig(effect)]} style={style} testID={testID}>
    {children}
  </Animation>
);
