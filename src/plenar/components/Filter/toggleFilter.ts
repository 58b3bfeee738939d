import type { FilterState } from '../../context/ComponentsContext';

export type Option = { filterKey: string; value: string; text?: string; label?: string };

export const isChosen = (choices: FilterState | undefined, { filterKey, value }: Option) =>
  !!choices?.[filterKey]?.includes(value);

/** The viewer's choices after a press on an option; a key without values is left out. */
export function toggleFilter(choices: FilterState = {}, option: Option): FilterState {
  const { filterKey, value } = option;
  const { [filterKey]: values = [], ...others } = choices;
  if (!isChosen(choices, option)) return { ...choices, [filterKey]: [...values, value] };
  const left = values.filter((chosen) => chosen !== value);
  return left.length ? { ...choices, [filterKey]: left } : others;
}
