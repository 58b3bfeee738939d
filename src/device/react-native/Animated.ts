// Without the library's lists, which come along with its whole kit.
import animation from 'react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation.js';
import { Image } from './Image';
import { Text } from './Text';
import { View } from './View';

type Animate = (value: object, config: { useNativeDriver?: boolean }) => object;

/** A browser has no native driver; asked for one, the library only complains. */
const byScript =
  (animate: unknown): Animate =>
  (value, config) =>
    (animate as Animate)(value, { ...config, useNativeDriver: false });

const animate = (Component: unknown) => animation.createAnimatedComponent(Component as never);

export const Animated = {
  ...animation,
  timing: byScript(animation.timing),
  spring: byScript(animation.spring),
  decay: byScript(animation.decay),
  event: (mapping: never, config?: object) =>
    animation.event(mapping, { ...config, useNativeDriver: false }),
  Image: animate(Image),
  Text: animate(Text),
  View: animate(View),
};
