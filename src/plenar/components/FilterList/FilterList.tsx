/*
 * Puts filter groups into a Panel, with a scrolling list between the title and the reset button.
 * The height is worked out here from window and viewport, since the list can only scroll when it
 * is kept lower than the panel around it.
 */
import type { ComponentType, ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { Viewport } from '../../theme';
import { Panel, type PanelWrapperProps } from '../Panel/Panel';
import { getPanelHeight } from './AnimatedFilterList';

type Props = {
  title?: ReactNode;
  filters?: ReactNode[];
  resetButton?: ReactNode;
  shouldShowFilterPanel?: boolean;
  handleClose?: () => void;
  animationWrapper?: ComponentType<PanelWrapperProps>;
  /**
   * Props not named above are passed on to the panel as closeProps.
   */
  [other: string]: unknown;
};

/** A panel of filter groups. */
export function FilterList({
  title,
  filters,
  resetButton,
  shouldShowFilterPanel = false,
  handleClose,
  animationWrapper,
  ...others
}: Props) {
  const { gap, viewport } = useTheme();
  const { height: windowHeight } = useWindowDimensions();
  const isMobile = viewport === Viewport.MOBILE;
  // The same function sizes the animated wrapper, so panel and wrapper agree. Off mobile, a window
  // 1080 high gives a panel of 1080 and a list of at most 1080 - 140 = 940.
  const height = getPanelHeight(windowHeight, isMobile);
  // Title and reset button stay in sight.
  const maxHeight = height - (isMobile ? 110 : 140);
  // Televisions cut off the edges of their picture.
  const paddingVertical = viewport === Viewport.TV ? 2 * gap : 0;
  return (
    <Panel
      isVisible={shouldShowFilterPanel}
      wrapper={animationWrapper}
      title={title}
      onClose={handleClose}
      closeProps={others}
      style={{ height, paddingVertical }}
    >
      <ScrollView style={[styles.list, { maxHeight }]}>{filters}</ScrollView>
      {resetButton}
    </Panel>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, flexShrink: 1 },
});
