import { deviceFlags } from '../../core/platform/deviceFlags';

/** Told on the device's event bus once the opening is over. */
export const SPLASH_ANIMATION_ENDED_EVENT = 'splashAnimationEnded';

const { isPanasonic, isPlaystation5, isTizen, isWebOs, isXbox } = deviceFlags;

export const isAnimatedSplashSupportedByDevice = !(
  isPanasonic ||
  isPlaystation5 ||
  isTizen ||
  isWebOs ||
  isXbox
);

/** A vector animation as lottie plays it. */
export type AnimationRecord = {
  /** Frames a second, and the last frame. */
  fr?: number;
  op?: number;
  w?: number;
  h?: number;
};

/** An animation that the host page loaded before the app did. */
export const animatedSplashJsonRef: { current: AnimationRecord | null } = { current: null };
