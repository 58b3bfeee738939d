import { ContentSection } from '../../data/content/enums';
import type { SectionState } from '../../data/content/types';
import { ERROR_TITLE_LABELS } from '../../data/overlay/model';

type SectionView = 'loader' | 'content' | 'noContent' | 'loadError';

type State = {
  isFetching: boolean;
  hasRows: boolean;
  hasHeroes: boolean;
  shouldShowError: boolean;
  /** Screens that wait behind others keep their errors to themselves. */
  isInFront: boolean;
};

export function getSectionView(state: State): SectionView {
  const { isFetching, hasRows, hasHeroes, shouldShowError, isInFront } = state;
  if (isInFront && !isFetching && !hasRows && !hasHeroes) return 'noContent';
  if (isInFront && shouldShowError) return 'loadError';
  return isFetching && !hasRows ? 'loader' : 'content';
}

export const getNoContentTitle = (section: string) =>
  section === ContentSection.SCHEDULE
    ? 'noContentAvailableSchedule'
    : ERROR_TITLE_LABELS.NO_CONTENT_AVAILABLE;

/**
 * Whether a section has neither rows nor a request for them under way. The built-in ones stand in
 * the store from the start as if they were being loaded; `initial` is such an entry.
 */
export function isSectionUnasked(stored?: SectionState, initial?: SectionState): boolean {
  if (!stored || stored === initial) return true;
  return !stored.isFetching && !stored.bucketIds.length;
}
