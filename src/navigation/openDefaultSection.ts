import { refreshSection } from '../store/refreshSection';
import { getActiveRoute, getDefaultRoute, navigateToDefaultRoute } from './navigationService';
import { STACK_NAMES } from './routeConstants';
import { getRouteSection } from './routeSection';

/** Leads to the default section; whoever is there already sees it loaded anew. */
export function openDefaultSection(): void {
  const target = getDefaultRoute();
  const { section } = getRouteSection(getActiveRoute());
  if (section?.toLowerCase() === target.toLowerCase()) refreshSection(section);
  navigateToDefaultRoute(STACK_NAMES.Main, target);
}
