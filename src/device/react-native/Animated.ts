import { Animated as WebAnimated } from 'react-native-web';
import { isTelevision } from './Platform';
import { View } from './View';

type Animate = (value: object, config: { useNativeDriver?: boolean }) => object;

/** A browser has no native driver; asked for one, the library only complains. */
const byScript =
  (animate: unknown): Animate =>
  (value, config) =>
    (animate as Animate)(value, { ...config, useNativeDriver: false });

export const Animated = {
  ...WebAnimated,
  timing: byScript(WebAnimated.timing),
  spring: byScript(WebAnimated.spring),
  decay: byScript(WebAnimated.decay),
  event: (mapping: never, config?: object) =>
    WebAnimated.event(mapping, { ...config, useNativeDriver: false }),
  View: isTelevision ? WebAnimated.createAnimatedComponent(View) : WebAnimated.View,
};
