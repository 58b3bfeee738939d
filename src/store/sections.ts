/*
 * Answers whether the store holds a section and may fetch it by name, and empties one that is
 * held.
 */
import { ContentActions } from '../data/content/actions';
import { ContentSection } from '../data/content/enums';
import { getStore } from '.';

/**
 * Undefined both before the store exists and for an unknown name, so the checks built on it give
 * false.
 */
const storedSection = (section: string) => getStore()?.getState().content.sections[section];

export function sectionExists(section: string): boolean {
  return Boolean(storedSection(section));
}

/** A playlist is asked by its id, never as a section. */
export function shouldFetchSection(section: string): boolean {
  return section !== ContentSection.PLAYLIST && sectionExists(section);
}

export function emptySection(section: string): void {
  if (sectionExists(section)) getStore()?.dispatch(ContentActions.emptySection({ section }));
}
