import {
  type PartitionChanges,
  PartitionItemStatus,
  type PartitionType,
} from '../../../data/user/partitions/types';

/** What is chosen of each type, under the key that it is held by. */
type Selection = Record<string, string[]>;

/** One press on an option. */
export type Change = { mappingKey: string; value: string; isAdded: boolean };

const getHeldValues = ({ options }: PartitionType) =>
  options.items
    .filter(({ status }) => status === PartitionItemStatus.SELECTED)
    .map(({ value }) => value);

/**
 * What is chosen of a type: what the service holds, and the viewer's changes since. An option that
 * loads later is thus shown as it is held, and a change that was refused leaves no trace once it is
 * taken out of the changes.
 */
export function getSelectedValues(type: PartitionType, changes: readonly Change[]): string[] {
  return changes
    .filter(({ mappingKey }) => mappingKey === type.mappingKey)
    .reduce((selected, { value, isAdded }) => {
      const others = selected.filter((other) => other !== value);
      if (!isAdded) return others;
      return type.maxOptions > 1 ? [...others, value] : [value];
    }, getHeldValues(type));
}

export const getSelection = (types: PartitionType[], changes: readonly Change[]): Selection =>
  Object.fromEntries(types.map((type) => [type.mappingKey, getSelectedValues(type, changes)]));

/** How a selection differs from what the service holds; null when it does not. */
export function separatePartitionsToAddFromDelete(
  types: PartitionType[],
  selection: Selection,
): PartitionChanges | null {
  const partitionDataToAdd: Selection = {};
  const partitionDataToDelete: Selection = {};
  for (const type of types) {
    const held = getHeldValues(type);
    const selected = selection[type.mappingKey] ?? [];
    partitionDataToAdd[type.mappingKey] = selected.filter((value) => !held.includes(value));
    partitionDataToDelete[type.mappingKey] = held.filter((value) => !selected.includes(value));
  }
  const lists = [partitionDataToAdd, partitionDataToDelete].flatMap(Object.values<string[]>);
  return lists.some(({ length }) => length > 0)
    ? { partitionDataToAdd, partitionDataToDelete }
    : null;
}

/** Whether one more option may be chosen, or this one left out again. */
export const canAddMore = ({ maxOptions }: PartitionType, selected: string[], value: string) =>
  selected.length < maxOptions || selected.includes(value);

/** Whether a press on the option does anything. What is fixed later can be chosen the first time. */
export function canBeSelected(
  type: PartitionType,
  selected: string[],
  value: string,
  isEditingMode = true,
): boolean {
  if (isEditingMode && type.userCanChangePartitions !== 'ALLOWED') return false;
  const isOnlyOne = selected.length === 1;
  // A single choice gives way to another one.
  if (!canAddMore(type, selected, value)) return isOnlyOne;
  const isMandatory = type.minOptions > 0 && type.maxOptions <= 1;
  return !(isMandatory && isOnlyOne && selected.includes(value));
}

export const toChangeRecord = ({ mappingKey, value, isAdded }: Change): PartitionChanges => ({
  partitionDataToAdd: { [mappingKey]: isAdded ? [value] : [] },
  partitionDataToDelete: { [mappingKey]: isAdded ? [] : [value] },
});

/** What the button that leads on says; without a label there is none, as a choice leads on itself. */
export function getPrimaryLabel(
  { minOptions, maxOptions }: PartitionType,
  selected: string[],
  isEditingMode: boolean,
): 'save' | 'continue' | 'skip' | undefined {
  if (isEditingMode) return 'save';
  if (selected.length > 0) return 'continue';
  if (minOptions <= 0) return 'skip';
  return maxOptions > 1 ? 'continue' : undefined;
}
