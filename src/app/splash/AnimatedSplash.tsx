import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import { DeviceEventEmitter, View } from 'react-native';
import { Styles } from '../../ui/theme/styles';
import { type AnimationRecord, SPLASH_ANIMATION_ENDED_EVENT } from './splashConstants';

const REST_IN_MS = 500;
const SHARE_OF_SCREEN = 0.66;

const { DEVICE_WIDTH, DEVICE_HEIGHT } = Styles;

function getSize({ w, h }: AnimationRecord) {
  if (!w || !h)
    return { width: DEVICE_WIDTH * SHARE_OF_SCREEN, height: DEVICE_HEIGHT * SHARE_OF_SCREEN };
  return h > DEVICE_HEIGHT || w > DEVICE_WIDTH
    ? { width: DEVICE_WIDTH, height: DEVICE_HEIGHT }
    : { width: w, height: h };
}

const play = (container: Element, source: AnimationRecord): AnimationItem =>
  lottie.loadAnimation({ container, animationData: source, loop: false, autoplay: false });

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
    const ownDuration = ((source.op ?? 0) / (source.fr ?? 1)) * 1000;
    animation.setSpeed(ownDuration / duration || 1);
    animation.addEventListener('complete', () =>
      setTimeout(() => DeviceEventEmitter.emit(SPLASH_ANIMATION_ENDED_EVENT, []), REST_IN_MS),
    );
    animation.play();
    return () => animation.destroy();
  }, [source, duration]);
  return <View ref={view} style={getSize(source)} />;
}
