/*
 * Ties the search field to the host: what is typed leaves as search actions, and the placeholder
 * is worked out from a plain text or a label.
 */
import type { ReactNode } from 'react';
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps, ElementAction } from '../../adapter';
import { ActionType } from '../../elements';
import { getText } from '../../utils';
import { Search } from './Search';

type Attributes = {
  value?: string;
  placeholder?: string;
  placeholderLabel?: string;
  buttonList?: ReactNode;
  /** Its data hold the address that is searched. */
  action?: ElementAction;
};

/** The "search" element. */
export function MappedSearch({
  value,
  placeholder,
  placeholderLabel,
  buttonList,
  action,
  onAction,
}: AdapterProps<Attributes>) {
  // Hooks must run on each render, so without a label this one is called with an empty list rather
  // than skipped.
  const labels = useLabels(placeholderLabel ? [placeholderLabel] : []);
  // Runs on each change, also when the field is emptied, which sends an empty query. Without an
  // action nothing is sent.
  const search = (query: string) => {
    if (action) onAction?.({ type: ActionType.SEARCH, data: { url: action.data?.url, query } });
  };
  return (
    <Search
      defaultValue={value}
      placeholder={getText(placeholder, labels, placeholderLabel)}
      onChange={search}
      buttonList={buttonList}
    />
  );
}
