import { ContentSection, Endpoints } from '../data/content/enums';
import { ROUTE_NAMES } from './routeConstants';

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
