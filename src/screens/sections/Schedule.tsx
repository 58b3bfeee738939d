/*
 * Shows the schedule section with a sidebar, handing its route name and section id to
 * SectionContainer.
 */
import { ContentSection } from '../../data/content/enums';
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import { SectionContainer } from './SectionContainer';

export const Schedule = () => (
  <SectionContainer
    hasSidebar
    screenName={ROUTE_NAMES.Schedule}
    sectionId={ContentSection.SCHEDULE}
  />
);
