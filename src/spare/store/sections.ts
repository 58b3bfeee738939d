import { getStore } from '../../store';

/** Whether a section has no rows; true for one that is not stored. */
export const sectionIsEmpty = (section: string) =>
  !getStore()?.getState().content.sections[section]?.bucketIds.length;
