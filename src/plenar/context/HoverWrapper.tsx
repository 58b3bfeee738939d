import { cloneElement, type ReactElement, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { FocusContainer } from '../../focus/FocusContainer';

type Props = {
  children: ReactElement<{ isActive?: boolean }>;
  style?: StyleProp<ViewStyle>;
  /** Panels hand it to the wrapper and to what is in it; the press is not the wrapper's. */
  onPress?: unknown;
};

/** Tells its one child whether focus or the pointer is anywhere in it. */
export function HoverWrapper({ children, style }: Props) {
  const [hasFocus, setHasFocus] = useState(false);
  const [isHovered, setIsHovered] = useState(false);
  return (
    <View
      style={style}
      onPointerEnter={() => setIsHovered(true)}
      onPointerLeave={() => setIsHovered(false)}
    >
      <FocusContainer onFocusChange={setHasFocus}>
        {cloneElement(children, { isActive: hasFocus || isHovered })}
      </FocusContainer>
    </View>
  );
}
