/*
 * Sets the column of filters beside the zones of the schedule, with the sidebar laid over the end
 * of both. ScheduleLayout takes the children of the first header element and hands them, with
 * `build`, to FilterColumn, which draws each in its own focus guide. The other zones are drawn
 * whole by `zone`. All of it stands inside the schedule's own theme.
 */
import { View } from 'react-native';
import type { ViewElement } from '../../../data/content/view/types';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { NavigationDirection } from '../../../focus/remoteKeys';
import { ThemeProvider } from '../../../plenar/ThemeProvider';
import type { LayoutProps } from '../../engine/types';
import { scheduleTheme } from '../composedTheme';
import { styles } from '../styles';

/**
 * Left and right are missing on purpose: the column holds focus vertically, and sideways the
 * viewer can still get to the schedule.
 */
const UP_AND_DOWN = [NavigationDirection.UP, NavigationDirection.DOWN];

/** The month and the filters, one above the other, beside the schedule. */
const FilterColumn = ({
  elements,
  build,
}: Pick<LayoutProps, 'build'> & { elements: ViewElement[] }) => (
  <FocusContainer
    focusKey={`${FocusKeys.COMPOSED_PAGE_PREFIX}_filter-column`}
    isFocusBoundary
    focusBoundaryDirections={UP_AND_DOWN}
  >
    <View trapFocusUp trapFocusDown style={styles.filterColumn}>
      <FocusGuide autoFocus isEnabledForAndroid style={styles.fullHeight}>
        {elements.map((element, index) => {
          // The key comes from the type alone, so the column relies on its elements all being of
          // different types.
          const key = `header-${element.$type}`;
          return (
            <FocusGuide key={key} autoFocus isEnabledForAndroid>
              <View style={[styles.filterColumnItem, !index && styles.firstFilterColumnItem]}>
                {build(element, { key })}
              </View>
            </FocusGuide>
          );
        })}
      </FocusGuide>
    </View>
  </FocusContainer>
);

/**
 * The header is never drawn by `zone`: only the children of its first element are used. Without a
 * list of them the column is left out, and the zones take the whole row.
 */
export function ScheduleLayout({ zone, getZoneElements, build }: LayoutProps) {
  const elements = getZoneElements('header')[0]?.attributes?.elements;
  return (
    <ThemeProvider theme={scheduleTheme}>
      <View style={styles.scheduleContainer}>
        <View style={styles.contentContainer}>
          {Array.isArray(elements) && <FilterColumn elements={elements} build={build} />}
          <View style={styles.zone}>
            {zone('A')}
            {zone('list')}
            {zone('content')}
          </View>
        </View>
        <View style={[styles.sidebarZone, styles.scheduleSidebarZone]}>{zone('sidebar')}</View>
      </View>
    </ThemeProvider>
  );
}
