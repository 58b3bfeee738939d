import { ROUTE_NAMES } from '../../app/navigation/routeConstants';
import { ContentSection } from '../../data/content/enums';
import { SectionContainer } from './SectionContainer';

export const Browse = () => (
  <SectionContainer hasSidebar screenName={ROUTE_NAMES.Browse} sectionId={ContentSection.BROWSE} />
);
