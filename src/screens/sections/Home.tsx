import { ROUTE_NAMES } from '../../app/navigation/routeConstants';
import { ContentSection } from '../../data/content/enums';
import { SectionContainer } from './SectionContainer';

export const Home = () => (
  <SectionContainer hasSidebar screenName={ROUTE_NAMES.Home} sectionId={ContentSection.HOME} />
);
