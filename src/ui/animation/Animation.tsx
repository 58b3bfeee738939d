/*
 * Draws a view with up to three effects, a fade, a zoom and a change of width, each described by a
 * config. Animation decides between MovingView, where one hook per effect drives an Animated.Value
 * and returns a piece of style, and a plain View that gets the end states straight away. The hooks
 * run whether or not their config is there, and a missing one yields no style.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { shouldAnimate } from '../../theme/animationSwitches';
import {
  ANIMATION_TYPES,
  type AnimationConfig,
  type FadeInConfig,
  getFadeInConfig,
  type Overrides,
  type ScaleConfig,
  type WidthConfig,
} from './configs';

export type DrawnProps = {
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

type Props = DrawnProps &
  Pick<ViewProps, 'dataSet'> & {
    configs: AnimationConfig[];
    /** False for what must move on every device, such as a countdown. */
    canBeDegraded?: boolean;
  };

/** What an effect ends in. */
export function getEndState(config: AnimationConfig): ViewStyle {
  // A hidden fade ends where it began, so a plain view has to stay at fromValue too.
  if (config.animationType === ANIMATION_TYPES.FADE_IN) {
    return { opacity: config.hidden ? config.fromValue : config.toValue };
  }
  // Reads the range as a pair: a toValue of 0 ends at the first entry, another at the second. With
  // an outputRange of ['0%', '100%'] and a toValue of 1 the width is '100%'.
  const end = config.outputRange[config.toValue === 0 ? 0 : 1];
  return config.animationType === ANIMATION_TYPES.SCALE
    ? { transform: [{ scale: end as number }] }
    : { width: end as ViewStyle['width'] };
}

/** Made once: an effect that is missing at first never comes. */
const useAnimatedValue = (config: AnimationConfig | undefined) =>
  useState(() => config && new Animated.Value(config.fromValue))[0];

// Each effect starts anew when one of its values changes, not when its config is merely rebuilt.

function useFadeIn(config: FadeInConfig | undefined) {
  const value = useAnimatedValue(config);
  // The defaults stand in for a missing config, since hooks can't be skipped.
  const { hidden, toValue: shown = 1, duration, useNativeDriver = false } = config ?? {};
  const toValue = hidden ? 0 : shown;
  useEffect(() => {
    // Timing sets out from where the value stands now, so a change halfway through a fade turns it
    // round without a jump.
    if (value) Animated.timing(value, { toValue, duration, useNativeDriver }).start();
  }, [value, toValue, duration, useNativeDriver]);
  return value && { opacity: value };
}

function useScale(config: ScaleConfig | undefined) {
  const value = useAnimatedValue(config);
  const { toValue = 1, duration, useNativeDriver = false, easing } = config ?? {};
  useEffect(() => {
    if (value) Animated.timing(value, { toValue, duration, useNativeDriver, easing }).start();
  }, [value, toValue, duration, useNativeDriver, easing]);
  // The value outlives its config: when the config goes away later, the style goes with it.
  if (!value || !config) return undefined;
  const { inputRange, outputRange, extrapolate } = config;
  return { transform: [{ scale: value.interpolate({ inputRange, outputRange, extrapolate }) }] };
}

function useWidth(config: WidthConfig | undefined) {
  const value = useAnimatedValue(config);
  const callback = useRef(config?.callback);
  // Renewed at each render, so the end calls the latest callback, and a new function from the
  // owner doesn't restart the effect.
  callback.current = config?.callback;
  const { hidden, fromValue = 0, toValue = 1, duration, useNativeDriver = false } = config ?? {};
  useEffect(() => {
    if (!value) return undefined;
    // Jumps back without a timing; once hidden is false again, the width grows from fromValue.
    if (hidden) {
      value.setValue(fromValue);
      return undefined;
    }
    const animation = Animated.timing(value, { toValue, duration, useNativeDriver });
    // A run cut short by the cleanup below reports finished as false, and then the callback stays
    // silent.
    animation.start(({ finished }) => {
      if (finished) callback.current?.();
    });
    return () => animation.stop();
  }, [value, hidden, fromValue, toValue, duration, useNativeDriver]);
  if (!value || !config) return undefined;
  const { inputRange, outputRange } = config;
  return { width: value.interpolate({ inputRange, outputRange }) };
}

/**
 * Of two configs of one type the first counts.
 */
const findConfig = <Config extends AnimationConfig>(
  configs: AnimationConfig[],
  type: Config['animationType'],
) => configs.find(({ animationType }) => animationType === type) as Config | undefined;

function MovingView({ configs, style, ...view }: Omit<Props, 'canBeDegraded'>) {
  const fade = useFadeIn(findConfig<FadeInConfig>(configs, ANIMATION_TYPES.FADE_IN));
  const scale = useScale(findConfig<ScaleConfig>(configs, ANIMATION_TYPES.SCALE));
  const width = useWidth(findConfig<WidthConfig>(configs, ANIMATION_TYPES.WIDTH));
  // The effects come after the owner's style and win over it. A scale replaces a transform given
  // there as a whole, as style lists don't merge transforms.
  return <Animated.View {...view} style={[style, fade, scale, width]} />;
}

/** Fades, zooms and widens what it holds; where the device is too slow, it shows the end at once. */
export function Animation({ canBeDegraded = true, configs, style, ...view }: Props) {
  return shouldAnimate || !canBeDegraded ? (
    <MovingView {...view} configs={configs} style={style} />
  ) : (
    <View {...view} style={[style, configs.map(getEndState)]} />
  );
}

export const AnimateFadeIn = ({
  style,
  testID,
  children,
  ...effect
}: DrawnProps & Overrides<FadeInConfig>) => (
  <Animation configs={[getFadeInConfig(effect)]} style={style} testID={testID}>
    {children}
  </Animation>
);
