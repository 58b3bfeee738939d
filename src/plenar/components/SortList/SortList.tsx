import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { Colors } from '../../theme';
import { Panel, type PanelWrapperProps } from '../Panel/Panel';
import { PanelTitle } from '../PanelTitle/PanelTitle';
import { type SortItem, SortOption } from './SortOption';

type Props = {
  title?: ReactNode;
  options?: SortItem[];
  shouldShowSortPanel?: boolean;
  closePanels?: () => void;
  /** Takes the pressed option. */
  onAction?: (option: SortItem) => void;
  animationWrapper?: ComponentType<PanelWrapperProps>;
};

/** A panel of orders, one of which is in force. */
export function SortList({
  title,
  options = [],
  shouldShowSortPanel = false,
  closePanels,
  onAction,
  animationWrapper,
}: Props) {
  const { colors } = useTheme();
  return (
    <Panel isVisible={shouldShowSortPanel} wrapper={animationWrapper}>
      <View style={[styles.panel, { backgroundColor: colors.background }]}>
        <PanelTitle title={title} onPress={closePanels} />
        {options.map((option, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two orders may have one text
          <SortOption key={`${option.text}-${index}`} sortItem={option} handleSort={onAction} />
        ))}
      </View>
    </Panel>
  );
}

const styles = StyleSheet.create({
  panel: { minWidth: 230, paddingBottom: 10, borderWidth: 1, borderColor: Colors.GREY_DARKER },
});
