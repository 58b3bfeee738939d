import { type ComponentType, type ReactNode, useContext, useLayoutEffect } from 'react';
import { TVFocusGuideView } from 'react-native';
import { FocusContainer } from '../../../focus/FocusContainer';
import { currentFocusKeyRef, engine } from '../../../focus/state';
import { ComponentsContext } from '../../context/ComponentsContext';
import { DefaultWrapper } from '../../context/DefaultWrapper';
import { useTheme } from '../../ThemeProvider';
import { Direction, Viewport } from '../../theme';

export const PANEL_SIZE = 430;
export const PANEL_DURATION = 300;
/** Over all else on the page. */
export const PANEL_LAYER = 106;

export type PanelWrapperProps = {
  isVisible: boolean;
  isRtL: boolean;
  isMobile: boolean;
  children?: ReactNode;
};

type Props = {
  isVisible: boolean;
  /** Brings the panel in and out. */
  wrapper?: ComponentType<PanelWrapperProps>;
  children: ReactNode;
};

/** Takes the remote while it is shown, and gives it back to where it was. */
export function Panel({ isVisible, wrapper: Wrapper = DefaultWrapper, children }: Props) {
  const { extraSideComponent } = useContext(ComponentsContext);
  const { direction, viewport } = useTheme();
  useLayoutEffect(() => {
    if (!isVisible) return;
    const focusKey = currentFocusKeyRef.current;
    return () => {
      if (focusKey) engine.setFocus(focusKey);
    };
  }, [isVisible]);
  return (
    <>
      {isVisible && extraSideComponent}
      <Wrapper
        isVisible={isVisible}
        isRtL={direction === Direction.RTL}
        isMobile={viewport === Viewport.MOBILE}
      >
        <TVFocusGuideView
          focusable={isVisible}
          trapFocusUp
          trapFocusDown
          trapFocusLeft
          trapFocusRight
        >
          <FocusContainer focusable={isVisible} shouldStealFocus={isVisible} isFocusBoundary>
            {children}
          </FocusContainer>
        </TVFocusGuideView>
      </Wrapper>
    </>
  );
}
