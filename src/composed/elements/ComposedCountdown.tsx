import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useRef, useState } from 'react';
import type { ElementAction } from '../../plenar/adapter';
import { MappedCountdown } from '../../plenar/components/Countdown/MappedCountdown';

/**
 * The "countdown" element. When its moment comes behind another screen, nobody waits for what it
 * asks, and the handlers are those of the screen in front.
 */
export function ComposedCountdown(props: ComponentProps<typeof MappedCountdown>) {
  const navigation = useNavigation();
  const latest = useRef(props);
  latest.current = props;
  const [handOn] = useState(() => (action: ElementAction) => {
    if (navigation.isFocused()) latest.current.onAction?.(action);
  });
  return <MappedCountdown {...props} onAction={handOn} />;
}
