import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { FocusContainer } from '../../../focus/FocusContainer';
import { useCloseSidebar } from '../../../focus/useCloseSidebar';
import { useIsRTL } from '../../../i18n/RTLContext';
import { ComponentsContext } from '../../../plenar/context/ComponentsContext';
import { styles } from './styles';

/** The frame of the panels for filters and for sorting, at the end of the page. */
export function SidePanel({ testID, children }: { testID?: string; children: ReactNode }) {
  const { closePanels } = useContext(ComponentsContext);
  const close = () => closePanels?.();
  useCloseSidebar(useIsRTL(), close, true);
  return (
    <View testID={testID} style={styles.panel}>
      <FocusContainer
        shouldStealFocus
        // The arrow that leads out only closes: focus returns to the button that opened the panel.
        isFocusBoundary
        onFocusChange={(hasFocus) => {
          if (!hasFocus && Platform.isWebBased) close();
        }}
      >
        <View trapFocusUp trapFocusDown trapFocusLeft trapFocusRight style={styles.content}>
          {children}
        </View>
      </FocusContainer>
    </View>
  );
}
