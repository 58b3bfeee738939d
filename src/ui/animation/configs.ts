/*
 * Describes the effects that a view can go through and builds a full config for each from a few
 * overrides. The three builders work alike: shared timing and the effect's own defaults go through
 * override, and the type is added at the end. That type tells the members of the AnimationConfig
 * union apart.
 */
import { Easing, type EasingFunction } from 'react-native';
import { noop } from '../../core/values';
import { SCALE_SIZE } from '../../focus/focusKeys';

/**
 * FADE_IN is 0 and thus falsy, so compare with the member instead of testing for truth.
 */
export enum ANIMATION_TYPES {
  FADE_IN = 0,
  SCALE = 1,
  WIDTH = 2,
}

type Timing = {
  fromValue: number;
  toValue: number;
  duration: number;
  useNativeDriver: boolean;
  easing: EasingFunction;
};

type Range = {
  inputRange: number[];
  outputRange: number[] | string[];
  extrapolate?: 'extend' | 'identity' | 'clamp';
};

export type FadeInConfig = Timing & { animationType: ANIMATION_TYPES.FADE_IN; hidden: boolean };
export type ScaleConfig = Timing & Range & { animationType: ANIMATION_TYPES.SCALE };
export type WidthConfig = Timing &
  Range & {
    animationType: ANIMATION_TYPES.WIDTH;
    /** Back to the start at once. */
    hidden: boolean;
    /** Told when the width has reached its end. */
    callback: () => void;
  };
export type AnimationConfig = FadeInConfig | ScaleConfig | WidthConfig;

/**
 * The duration is in milliseconds.
 */
const TIMING: Timing = {
  fromValue: 0,
  toValue: 1,
  duration: 500,
  useNativeDriver: false,
  easing: Easing.linear,
};

/** The defaults, with whatever the overrides really give; 0, false and the empty text count. */
function override<Config extends object>(defaults: Config, overrides: object): Config {
  // { toValue: 0, duration: undefined } changes toValue to 0 and leaves the duration at 500. Keys
  // that the defaults lack are dropped without notice.
  const given = Object.entries(overrides).filter(
    ([key, value]) => key in defaults && value !== undefined && !Number.isNaN(value),
  );
  return { ...defaults, ...Object.fromEntries(given) };
}

export type Overrides<Config> = Partial<Omit<Config, 'animationType'>>;

/**
 * The type is written after the overrides, so none of them can change it.
 */
export const getFadeInConfig = (overrides: Overrides<FadeInConfig> = {}): FadeInConfig => ({
  ...override({ ...TIMING, hidden: false }, overrides),
  animationType: ANIMATION_TYPES.FADE_IN,
});

/**
 * extrapolate is listed although it is undefined: override takes only keys found in the defaults.
 */
export const getScaleConfig = (overrides: Overrides<ScaleConfig> = {}): ScaleConfig => ({
  ...override<Timing & Range>(
    { ...TIMING, inputRange: [0, 1], outputRange: [1, SCALE_SIZE], extrapolate: undefined },
    overrides,
  ),
  animationType: ANIMATION_TYPES.SCALE,
});

export const getWidthConfig = (overrides: Overrides<WidthConfig> = {}): WidthConfig => ({
  ...override<Timing & Range & Pick<WidthConfig, 'hidden' | 'callback'>>(
    {
      ...TIMING,
      hidden: false,
      callback: noop,
      inputRange: [0, 1],
      outputRange: ['0%', '100%'],
      extrapolate: 'clamp',
    },
    overrides,
  ),
  animationType: ANIMATION_TYPES.WIDTH,
});
