import { createContext, type ReactNode, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FocusableElement } from '../../focus/FocusableElement';

/** Components are handed on what they don't use themselves; a wrapper takes its pick. */
export type NavigationWrapperProps = {
  children?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  testID?: string;
  focusKey?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
  [other: string]: unknown;
};

const HasFocusContext = createContext(false);

/** Whether the wrapper around a component has focus. Hosts that bring their own wrapper tell by property. */
export const useHasFocus = () => useContext(HasFocusContext);

/** Makes a component focusable, and pressable with Enter. */
export function DefaultNavigationWrapper({
  children,
  onPress,
  disabled,
  testID,
  focusKey,
  wrapperStyle = styles.wrapper,
}: NavigationWrapperProps) {
  return (
    <FocusableElement
      testID={testID}
      focusKey={focusKey}
      disabled={disabled}
      onEnterPress={() => onPress?.()}
      style={wrapperStyle}
      disableZoom
    >
      {(hasFocus) => (
        <HasFocusContext.Provider value={hasFocus}>{children}</HasFocusContext.Provider>
      )}
    </FocusableElement>
  );
}

const styles = { wrapper: {} };
