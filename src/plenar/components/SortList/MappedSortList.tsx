/*
 * Fills the sort panel from the host's options. The context says whether it is shown and how to
 * close it, labels are turned into texts, and a press leaves as a sort action. No choice is kept
 * here: the mark of the active order arrives with the options.
 */
import { type ReactNode, useContext } from 'react';
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps, ElementAction } from '../../adapter';
import { ComponentsContext } from '../../context/ComponentsContext';
import { ActionType } from '../../elements';
import { getText } from '../../utils';
import { AnimatedSortList } from './AnimatedSortList';
import { SortList } from './SortList';
import type { SortItem } from './SortOption';

type Attributes = { title?: ReactNode; options?: SortItem[]; action?: ElementAction };

/** The "sortList" element. A press on an order sends it; the page then says which one is in force. */
export function MappedSortList(props: AdapterProps<Attributes>) {
  const { title, options = [], action, onAction } = props;
  const { shouldShowSortPanel, closePanels } = useContext(ComponentsContext);
  // An option without a label adds an empty list, which flatMap drops, so the lookup gets no gaps.
  const labels = useLabels(options.flatMap(({ label }) => label || []));
  // The pressed order is spread last and wins over the action's own data: a stored sort of "title"
  // and a press on "date" send "date".
  const handleSort = ({ field, direction }: SortItem) => {
    if (!action) return;
    const data = action.data as Record<string, unknown> | undefined;
    const sorting = { sort: field, sortDirection: direction };
    onAction?.({ type: ActionType.SORT, data: { ...data, ...sorting } });
  };
  return (
    <SortList
      title={title}
      options={options.map((option) => ({
        ...option,
        text: getText(option.text, labels, option.label),
      }))}
      shouldShowSortPanel={shouldShowSortPanel}
      closePanels={closePanels}
      onAction={handleSort}
      animationWrapper={AnimatedSortList}
    />
  );
}
