/*
 * Frames its children under a title row and leaves it to a wrapper to show and hide them. The
 * children are handed to the wrapper in either state, and visibility also goes to two focus
 * holders: the native guide, which traps the remote in all four directions, and the container of
 * the app's own focus engine. While the panel is shown, an effect holds the focus key found at
 * opening and uses it again at closing.
 */
import { type ComponentType, type ReactNode, useContext, useLayoutEffect } from 'react';
import { type StyleProp, StyleSheet, TVFocusGuideView, View, type ViewStyle } from 'react-native';
import { FocusContainer } from '../../../focus/FocusContainer';
import { currentFocusKeyRef, engine } from '../../../focus/state';
import { ComponentsContext } from '../../context/ComponentsContext';
import { DefaultWrapper } from '../../context/DefaultWrapper';
import { useTheme } from '../../ThemeProvider';
import { Colors, Direction, Viewport } from '../../theme';
import { PanelTitle } from '../PanelTitle/PanelTitle';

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
  title?: ReactNode;
  onClose?: () => void;
  /** For the button that closes it. */
  closeProps?: Record<string, unknown>;
  /**
   * Comes last in the frame's list of styles, so it wins over the background and the border.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A frame with a title and a button that closes it. Takes the remote while it is shown, and gives it back to where it was. */
export function Panel({
  isVisible,
  wrapper: Wrapper = DefaultWrapper,
  title,
  onClose,
  closeProps,
  style,
  children,
}: Props) {
  // Drawn beside the wrapper, not in it, and only while the panel is shown.
  const { extraSideComponent } = useContext(ComponentsContext);
  const { colors, direction, viewport } = useTheme();
  // Layout effects run before passive ones, so a focus move made in a passive effect of the same
  // commit comes after the key is read.
  useLayoutEffect(() => {
    if (!isVisible) return;
    const focusKey = currentFocusKeyRef.current;
    // Runs when the panel is hidden, or unmounted while shown. If nothing had the focus at
    // opening, there is no key and the focus stays where it is.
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
            <View style={[styles.frame, { backgroundColor: colors.background }, style]}>
              <PanelTitle {...closeProps} title={title} onPress={onClose} />
              {children}
            </View>
          </FocusContainer>
        </TVFocusGuideView>
      </Wrapper>
    </>
  );
}

const styles = StyleSheet.create({ frame: { borderWidth: 1, borderColor: Colors.GREY_DARKER } });
