import type { ComponentType, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Panel, type PanelWrapperProps } from '../Panel/Panel';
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
  return (
    <Panel
      isVisible={shouldShowSortPanel}
      wrapper={animationWrapper}
      title={title}
      onClose={closePanels}
      style={styles.panel}
    >
      {options.map((option, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two orders may have one text
        <SortOption key={`${option.text}-${index}`} sortItem={option} handleSort={onAction} />
      ))}
    </Panel>
  );
}

const styles = StyleSheet.create({
  panel: { minWidth: 230, paddingBottom: 10 },
});
