import type { ComponentType, ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { Colors, Viewport } from '../../theme';
import { Panel, type PanelWrapperProps } from '../Panel/Panel';
import { PanelTitle } from '../PanelTitle/PanelTitle';
import { getPanelHeight } from './AnimatedFilterList';

type Props = {
  title?: ReactNode;
  filters?: ReactNode[];
  resetButton?: ReactNode;
  shouldShowFilterPanel?: boolean;
  handleClose?: () => void;
  animationWrapper?: ComponentType<PanelWrapperProps>;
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
  const { colors, gap, viewport } = useTheme();
  const { height: windowHeight } = useWindowDimensions();
  const isMobile = viewport === Viewport.MOBILE;
  const height = getPanelHeight(windowHeight, isMobile);
  // Title and reset button stay in sight.
  const maxHeight = height - (isMobile ? 110 : 140);
  // Televisions cut off the edges of their picture.
  const paddingVertical = viewport === Viewport.TV ? 2 * gap : 0;
  return (
    <Panel isVisible={shouldShowFilterPanel} wrapper={animationWrapper}>
      <View style={[styles.panel, { height, paddingVertical, backgroundColor: colors.background }]}>
        <PanelTitle {...others} title={title} onPress={handleClose} />
        <ScrollView style={[styles.list, { maxHeight }]}>{filters}</ScrollView>
        {resetButton}
      </View>
    </Panel>
  );
}

const styles = StyleSheet.create({
  panel: { borderWidth: 1, borderColor: Colors.GREY_DARKER },
  list: { flexGrow: 1, flexShrink: 1 },
});
