import type { ElementAction } from '../../../plenar/adapter';
import type {
  ComponentsContextValue,
  FilterState,
} from '../../../plenar/context/ComponentsContext';

export type FilterOptionRecord = {
  text?: string;
  label?: string;
  value: string;
  /** The key under which the value is chosen. */
  filterKey: string;
  /** The page that is shown was made with it, or the one under way will be. */
  isActive?: boolean;
};

/**
 * An option as the viewer left it: the choice counts at once, and from when its page is there what
 * that was made with.
 */
export const asChosen = (
  option: FilterOptionRecord,
  { filterState, isUpdating }: ComponentsContextValue,
): FilterOptionRecord =>
  isUpdating && filterState
    ? { ...option, isActive: Boolean(filterState[option.filterKey]?.includes(option.value)) }
    : option;

const isChoice = (state?: FilterState | null): state is FilterState =>
  !!state && Object.values(state).some((values) => values.length > 0);

/** The choice after a press on an option; always a new record. */
export function toggleOption(
  state: FilterState | null | undefined,
  { filterKey, value, isActive }: FilterOptionRecord,
): FilterState {
  const { [filterKey]: chosen = [], ...others }: FilterState = isChoice(state) ? state : {};
  if (!isActive) {
    const next = chosen.includes(value) ? chosen : [...chosen, value];
    return { ...others, [filterKey]: next };
  }
  const left = chosen.filter((other) => other !== value);
  if (left.length) return { ...others, [filterKey]: left };
  // Only the page knew of it: the empty list tells that there is something to take back.
  return chosen.length || isChoice(others) ? others : { [filterKey]: [] };
}

export type FilterActions = {
  apply?: { action?: ElementAction };
  reset?: { text?: string; label?: string; action?: ElementAction };
};

/** What a change of the choice asks the page for, which may be one that was made with filters. */
export function getFilterAction(
  before: FilterState | null | undefined,
  now: FilterState | null | undefined,
  { apply, reset }: FilterActions,
  isPageFiltered = false,
): ElementAction | undefined {
  if (!now || now === before) return undefined;
  if (!isChoice(now)) {
    const isSomethingLeft = isPageFiltered || isChoice(before) || Object.keys(now).length > 0;
    return isSomethingLeft ? reset?.action : undefined;
  }
  return apply?.action && { ...apply.action, data: { ...apply.action.data, facets: now } };
}
