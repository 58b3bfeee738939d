import { ContentSection } from '../../data/content/enums';
import type { SectionState } from '../../data/content/types';
import { ERROR_TITLE_LABELS } from '../../i18n/labelKeys';

type SectionView = 'loader' | 'content' | 'noContent' | 'loadError';

type State = {
  isFetching: boolean;
  hasRows: boolean;
  hasHeroes: boolean;
  /** It could not be had; what is refused has no content. */
  hasFailed: boolean;
  /** Screens that wait behind others keep their errors to themselves. */
  isInFront: boolean;
};

export function getSectionView(state: State): SectionView {
  const { isFetching, hasRows, hasHeroes, hasFailed, isInFront } = state;
  // What is there stays while it is asked for again, and when that fails.
  if (hasRows || hasHeroes) return 'content';
  if (isFetching) return 'loader';
  if (!isInFront) return 'content';
  return hasFailed ? 'loadError' : 'noContent';
}

export const getNoContentTitle = (section: string) =>
  section === ContentSection.SCHEDULE
    ? 'noContentAvailableSchedule'
    : ERROR_TITLE_LABELS.NO_CONTENT_AVAILABLE;

type Visit = {
  /** The built-in sections stand in the store from the start as if they were being loaded. */
  initial?: SectionState;
  isDefault: boolean;
};

/** Whether a viewer who comes to a section lets it be asked for: what has rows is kept. */
export function isSectionDue(stored: SectionState | undefined, { initial, isDefault }: Visit) {
  if (!stored || stored === initial) return true;
  if (stored.isFetching || stored.bucketIds.length) return false;
  return isDefault || stored.error;
}
