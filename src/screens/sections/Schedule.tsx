import { ROUTE_NAMES } from '../../app/navigation/routeConstants';
import { ContentSection } from '../../data/content/enums';
import { SectionContainer } from './SectionContainer';

export const Schedule = () => (
  <SectionContainer
    hasSidebar
    screenName={ROUTE_NAMES.Schedule}
    sectionId={ContentSection.SCHEDULE}
  />
);
