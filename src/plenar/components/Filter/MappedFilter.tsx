/*
 * Connects a filter group to the shared choices in ComponentsContext and gives each option its
 * text. The choices live in the context, but whether the group is expanded is known here alone.
 */
import { type ReactNode, useContext, useState } from 'react';
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps } from '../../adapter';
import { ComponentsContext } from '../../context/ComponentsContext';
import { getText } from '../../utils';
import { Filter } from './Filter';
import type { Option } from './toggleFilter';

type Attributes = { title?: ReactNode; filterKey?: string; options?: Option[] };

/** The "filter" element. */
export function MappedFilter({ title, filterKey, options = [] }: AdapterProps<Attributes>) {
  const { filterState, setFilterState } = useContext(ComponentsContext);
  // Starts open, and is open again after a remount.
  const [isExpanded, setIsExpanded] = useState(true);
  // Options without a label, or with an empty one, add nothing to the list: flatMap drops the
  // empty array.
  const labels = useLabels(options.flatMap(({ label }) => label || []));
  return (
    <Filter
      title={title}
      filterKey={filterKey}
      options={options.map((option) => ({
        ...option,
        text: getText(option.text, labels, option.label),
      }))}
      filterState={filterState}
      setFilterState={setFilterState}
      isExpanded={isExpanded}
      onPress={() => setIsExpanded((wasExpanded) => !wasExpanded)}
    />
  );
}
