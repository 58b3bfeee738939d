/*
 * Shows the home section in the shared section container, with the sidebar beside it.
 */
import { ContentSection } from '../../data/content/enums';
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import { SectionContainer } from './SectionContainer';

export const Home = () => (
  <SectionContainer hasSidebar screenName={ROUTE_NAMES.Home} sectionId={ContentSection.HOME} />
);
