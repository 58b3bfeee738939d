/*
 * Wraps the content of a sidebar line in a focusable element of the shared tab height and tells
 * the platform where focus goes from there. Two pieces of state drive this: the native view, which
 * lets a row at the edge point to itself, and whether the row has focus, which decides when the
 * way back to the screen is looked up.
 */
import { type ReactNode, useCallback, useContext, useState } from 'react';
import { View } from 'react-native';
import { FocusableElement } from '../../focus/FocusableElement';
import { backFocusNodes, screenFocusKeys } from '../../focus/state';
import { useIsRTL } from '../../i18n/RTLContext';
import { getActiveRoute } from '../../navigation/navigationService';
import { theme } from '../../theme/theme';
import { styles } from './styles';
import { TabHeightContext } from './tabHeight';

type Props = {
  focusKey: string;
  label: string;
  expanded: boolean;
  onPress: () => void;
  onFocusChange?: (isFocused: boolean) => void;
  focusRef?: (view: View | null) => void;
  forceFocus?: boolean;
  isFocusRestorable?: boolean;
  isFirst?: boolean;
  isLast?: boolean;
  children: ReactNode;
};

/** The system would look for the nearest card; the viewer wants to go back to theirs. */
function getWayBack(): object | undefined {
  const route = getActiveRoute()?.key ?? '';
  // Without a remembered key for the route, a node that is still stored is not used, and the
  // platform chooses the target.
  return screenFocusKeys.has(route) ? backFocusNodes.get(route) : undefined;
}

/** One line of a sidebar that the remote can reach. */
export function SidebarElement({
  focusKey,
  label,
  expanded,
  onPress,
  onFocusChange,
  focusRef,
  forceFocus,
  isFocusRestorable,
  isFirst,
  isLast,
  children,
}: Props) {
  const isRTL = useIsRTL();
  const height = useContext(TabHeightContext);
  // Kept as state because the view doesn't exist during the first render; storing it draws the row
  // again, now with its neighbours set.
  const [view, setView] = useState<View | null>(null);
  const [isFocused, setIsFocused] = useState(false);

  const takeView = useCallback(
    (drawn: View | null) => {
      // A null is not stored, but the caller's ref still hears of it.
      if (drawn) setView(drawn);
      focusRef?.(drawn);
    },
    [focusRef],
  );

  // The first row is its own neighbour above and the last its own below, so focus can't leave the
  // column there. The way back lies to the right, or to the left in right-to-left layouts. It is
  // looked up only while the row has focus, because the maps behind it cause no render when they
  // change.
  const neighbours = {
    ...(isFirst && { nextFocusUp: view }),
    ...(isLast && { nextFocusDown: view }),
    [isRTL ? 'nextFocusLeft' : 'nextFocusRight']: isFocused ? getWayBack() : undefined,
  } as Record<string, number | undefined>;

  return (
    <View style={[styles.tab, { height }]}>
      <FocusableElement
        {...neighbours}
        focusKey={focusKey}
        accessibilityLabel={label}
        onEnterPress={onPress}
        onFocusChange={(focused) => {
          // This render is what fills in the way back once focus arrives and drops it when focus
          // leaves.
          setIsFocused(focused);
          onFocusChange?.(focused);
        }}
        focusableRef={takeView}
        forceFocus={forceFocus}
        isFocusRestorable={isFocusRestorable}
        disableZoom
        style={styles.tabElement}
      >
        {(focused) => (
          <View
            style={[
              styles.tabBody,
              expanded && styles.tabBodyExpanded,
              focused && [styles.tabBodyFocused, { borderEndColor: theme.PRIMARY_COLOR }],
            ]}
          >
            {children}
          </View>
        )}
      </FocusableElement>
    </View>
  );
}
