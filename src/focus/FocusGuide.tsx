import { type ComponentRef, type ReactNode, useCallback, useMemo, useState } from 'react';
import { type StyleProp, TVFocusGuideView, type ViewStyle } from 'react-native';
import { Platform } from '../core/platform/Platform';
import { Styles } from '../theme/styles';

type NativeView = ComponentRef<typeof TVFocusGuideView>;

type Props = {
  children?: ReactNode;
  /** Where focus that enters the guide goes on to. */
  destinations?: object[];
  /** Without destinations, it goes to what the guide holds. */
  autoFocus?: boolean;
  /** Covers the free width beside what is drawn. */
  fill?: boolean;
  widthToFill?: number;
  /** On Android a guide is there only where this is given; false keeps its place and guides nowhere. */
  isEnabledForAndroid?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Leads the system's focus across empty stretches of the screen. */
export function FocusGuide({
  children,
  destinations,
  autoFocus = false,
  fill = false,
  widthToFill = Styles.DEVICE_WIDTH,
  isEnabledForAndroid,
  style,
}: Props) {
  // Switched on or off, what it holds stays as it is: a text that is being typed, a place in a list.
  const isDrawn = Platform.isTVOS || (Platform.isAndroid && isEnabledForAndroid !== undefined);
  if (!isDrawn) return children;
  const way = destinations ? { destinations: destinations as NativeView[] } : { autoFocus };
  return (
    <TVFocusGuideView
      {...(Platform.isTVOS || isEnabledForAndroid ? way : undefined)}
      style={[style, fill && { flexGrow: 1, width: widthToFill }]}
    >
      {children}
    </TVFocusGuideView>
  );
}

/** Collects the view that a guide leads to from the element that draws it. */
export function useFocusGuideDestinationRef(forward?: (view: object | null) => void) {
  const [view, setView] = useState<object | null>(null);
  const ref = useCallback(
    (drawn: object | null) => {
      if (drawn) setView(drawn);
      forward?.(drawn);
    },
    [forward],
  );
  const destinations = useMemo(() => (view ? [view] : []), [view]);
  return { destinations, ref };
}
