import {
  type PartitionChanges,
  PartitionItemStatus,
  type PartitionType,
} from '../../../data/user/partitions/types';

/** One press on an option. */
export type Change = { mappingKey: string; value: string; isAdded: boolean };

/**
 * What is chosen of a type: what the service holds, and the viewer's changes since. An option that
 * loads later is thus shown as it is held, and a change that was refused leaves no trace once it is
 * taken out of the changes.
 */
export function getSelectedValues(
  { mappingKey, maxOptions, options }: PartitionType,
  changes: readonly Change[],
): string[] {
  const held = options.items.filter(({ status }) => status === PartitionItemStatus.SELECTED);
  return changes
    .filter((change) => change.mappingKey === mappingKey)
    .reduce(
      (selected, { value, isAdded }) => {
        const others = selected.filter((other) => other !== value);
        if (!isAdded) return others;
        return maxOptions > 1 ? [...others, value] : [value];
      },
      held.map(({ value }) => value),
    );
}

/** Whether one more option may be chosen, or this one left out again. */
export const canAddMore = ({ maxOptions }: PartitionType, selected: string[], value: string) =>
  selected.length < maxOptions || selected.includes(value);

/** Whether a press on the option does anything. */
export function canBeSelected(type: PartitionType, selected: string[], value: string): boolean {
  if (type.userCanChangePartitions !== 'ALLOWED') return false;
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
