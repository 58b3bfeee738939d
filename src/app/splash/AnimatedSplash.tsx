/*
 * Plays a Lottie animation once and announces its end through a device event. The event is sent a
 * short rest after completion, or by a fallback timer counted from the start. Unmounting, or a new
 * source or duration, clears the fallback and destroys the animation.
 */
import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { DeviceEventEmitter, View } from 'react-native';
import { Styles } from '../../theme/styles';
import { type AnimationRecord, SPLASH_ANIMATION_ENDED_EVENT } from './splashConstants';

/**
 * For a duration of 3000 the regular end comes at about 3500 ms, the fallback at 4500.
 */
const REST_IN_MS = 500;
/** Longer than any animation that plays as it should. */
const LEEWAY_IN_MS = 1500;
const SHARE_OF_SCREEN = 0.66;

const { DEVICE_WIDTH, DEVICE_HEIGHT } = Styles;

function getSize({ w, h }: AnimationRecord) {
  if (!w || !h)
    return { width: DEVICE_WIDTH * SHARE_OF_SCREEN, height: DEVICE_HEIGHT * SHARE_OF_SCREEN };
  // Too large in one direction is enough to fill the whole screen; otherwise the animation keeps
  // its own size.
  return h > DEVICE_HEIGHT || w > DEVICE_WIDTH
    ? { width: DEVICE_WIDTH, height: DEVICE_HEIGHT }
    : { width: w, height: h };
}

const play = (container: Element, source: AnimationRecord): AnimationItem =>
  lottie.loadAnimation({ container, animationData: source, loop: false, autoplay: true });

const endSplash = () => DeviceEventEmitter.emit(SPLASH_ANIMATION_ENDED_EVENT, []);

/** Plays the tenant's animation once and then ends the splash. */
export function AnimatedSplash({
  duration,
  source,
}: {
  duration: number;
  source: AnimationRecord;
}) {
  const view = useRef<View>(null);
  useEffect(() => {
    const animation = play(view.current as unknown as Element, source);
    animation.addEventListener('complete', () => setTimeout(endSplash, REST_IN_MS));
    // One that breaks off never completes, and tells nobody.
    const timer = setTimeout(endSplash, duration + LEEWAY_IN_MS);
    return () => {
      clearTimeout(timer);
      animation.destroy();
    };
  }, [source, duration]);
  return <View ref={view} style={getSize(source)} />;
}
