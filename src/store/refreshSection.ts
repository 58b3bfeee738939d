/*
 * Empties a section the store already holds and requests it again; a missing name, the playlist or
 * a section not stored is passed over.
 */
import { ContentActions } from '../data/content/actions';
import type { SectionProps } from '../data/content/api';
import { DEFAULT_SECTION_LOAD_PROPS } from '../data/content/sectionRequests';
import { getStore } from '.';
import { emptySection, shouldFetchSection } from './sections';

/** Loads a stored section anew. */
export function refreshSection(
  section?: string,
  endpoint?: string,
  sectionProps: SectionProps = DEFAULT_SECTION_LOAD_PROPS,
): void {
  if (!section || !shouldFetchSection(section)) return;
  // Goes before the request, so that it can't wipe what the request brings.
  emptySection(section);
  getStore()?.dispatch(ContentActions.fetchContentRequest({ section, endpoint, sectionProps }));
}
