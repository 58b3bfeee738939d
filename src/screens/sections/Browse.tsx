/*
 * Shows the browse section in the shared section container, with the sidebar beside it.
 */
import { ContentSection } from '../../data/content/enums';
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import { SectionContainer } from './SectionContainer';

export const Browse = () => (
  <SectionContainer hasSidebar screenName={ROUTE_NAMES.Browse} sectionId={ContentSection.BROWSE} />
);
