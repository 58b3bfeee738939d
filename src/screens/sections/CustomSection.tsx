import { useEffect } from 'react';
import { screenFocusKeys } from '../../focus/state';
import { getDefaultRoute } from '../../navigation/navigationService';
import { ROUTE_NAMES } from '../../navigation/routeConstants';
import { withMappedNavigationProps } from '../../navigation/withMappedNavigationProps';
import { SectionContainer } from './SectionContainer';

/** The one screen of all sections that have none of their own. */
function CustomSectionScreen({ section = getDefaultRoute() }: { section?: string }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: what had focus belongs to the section before
  useEffect(() => {
    const route = [...screenFocusKeys.keys()].find((key) =>
      key.includes(ROUTE_NAMES.CustomSection),
    );
    if (route) screenFocusKeys.delete(route);
  }, [section]);
  return <SectionContainer hasSidebar screenName={ROUTE_NAMES.CustomSection} sectionId={section} />;
}

export const CustomSection = withMappedNavigationProps(CustomSectionScreen);
