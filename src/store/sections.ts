import { ContentActions } from '../data/content/actions';
import type { SectionProps } from '../data/content/api';
import { ContentSection } from '../data/content/enums';
import { DEFAULT_SECTION_LOAD_PROPS } from '../epg/data/epgSectionUtils';
import { getStore } from '.';

const storedSection = (section: string) => getStore()?.getState().content.sections[section];

export function sectionExists(section: string): boolean {
  return Boolean(storedSection(section));
}

export function sectionIsEmpty(section: string): boolean {
  return !storedSection(section)?.bucketIds?.length;
}

/** A playlist is asked by its id, never as a section. */
export function shouldFetchSection(section: string): boolean {
  return section !== ContentSection.PLAYLIST && sectionExists(section);
}

export function emptySection(section: string): void {
  if (sectionExists(section)) getStore()?.dispatch(ContentActions.emptySection({ section }));
}

/** Loads a stored section anew. */
export function refreshSection(
  section?: string,
  endpoint?: string,
  sectionProps: SectionProps = DEFAULT_SECTION_LOAD_PROPS,
): void {
  if (!section || !shouldFetchSection(section)) return;
  emptySection(section);
  getStore()?.dispatch(ContentActions.fetchContentRequest({ section, endpoint, sectionProps }));
}
