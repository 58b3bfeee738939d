import { ContentActions } from '../data/content/actions';
import { ContentSection, Endpoints } from '../data/content/enums';
import { ROUTE_NAMES } from '../navigation/routeConstants';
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

/** The section that a route shows, with its endpoint where it is not an ordinary one. */
export function getRouteSection(route?: { name: string; params?: object }): {
  section?: string;
  endpoint?: string;
} {
  if (!route) return {};
  const sections: Record<string, string> = ContentSection;
  const endpoints: Record<string, string> = Endpoints;
  const section =
    route.name === ROUTE_NAMES.CustomSection
      ? (route.params as { section?: string } | undefined)?.section
      : sections[route.name.toUpperCase()];
  const key = Object.keys(sections).find((name) => sections[name] === section);
  return { section, endpoint: key && endpoints[key] };
}
