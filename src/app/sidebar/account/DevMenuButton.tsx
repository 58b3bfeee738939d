/*
 * Offers a button that opens the native development menu. The module is looked up once at load,
 * and where there is none the component draws nothing.
 */
import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { FocusKeys } from '../../../focus/focusKeys';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { BackgroundColor } from '../../../ui/components/button/BaseButton';
import { Button } from '../../../ui/components/button/Button';
import { accountStyles } from './styles';

type DevMenu = TurboModule & { show: () => void };

/**
 * The lookup gives null for a module the device lacks instead of throwing, so the button can
 * simply be left out. Release builds and browsers never get as far as the lookup.
 */
const devMenu =
  __DEV__ && !Platform.isWebBased ? TurboModuleRegistry.get<DevMenu>('DevMenu') : null;

/** The framework's own menu, in development builds of devices that have one. */
export const DevMenuButton = ({ expanded }: { expanded: boolean }) =>
  devMenu && (
    <Button
      text={BUTTON_LABELS.DEV_MENU}
      focusKey={`${FocusKeys.SIDE_NAV_BAR}-${FocusKeys.DEV_MENU}`}
      backgroundColor={BackgroundColor.SECONDARY}
      iconOnly={!expanded}
      disableZoom
      style={accountStyles.button}
      onPress={() => devMenu.show()}
    />
  );
