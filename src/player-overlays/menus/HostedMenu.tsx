import { NavigationContext } from '@react-navigation/native';
import type { ContextType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Styles } from '../../theme/styles';
import { theme } from '../../theme/theme';
import { useCloseOverlay } from '../../ui/overlays/useCloseOverlay';

/** What every opener of a menu writes beside the menu's own fields. */
export type HostedPayload = { navigation: ContextType<typeof NavigationContext> };

type Props = HostedPayload & {
  /** Of a column at the end side of the screen; without one, the menu stands as it is. */
  width?: number;
  children: (close: () => void) => ReactNode;
};

/** A menu of the player as an overlay of the app, where the player has no frame for it. */
export function HostedMenu({ navigation, width, children }: Props) {
  const close = useCloseOverlay(navigation);
  return (
    <NavigationContext.Provider value={navigation}>
      <View style={width !== undefined && [styles.column, { width }]}>{children(close)}</View>
    </NavigationContext.Provider>
  );
}

const styles = StyleSheet.create({
  column: {
    alignSelf: 'flex-end',
    height: Styles.DEVICE_HEIGHT,
    backgroundColor: theme.OVERLAY_BACKGROUND_COLOR_LIGHT,
  },
});
