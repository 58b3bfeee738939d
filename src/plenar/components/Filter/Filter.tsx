/*
 * Draws a title row that can be pressed and, while expanded, the options beneath it. It holds no
 * state: the host passes isExpanded and filterState and gets the new filter state through
 * setFilterState. Title and options use the same navigation wrapper.
 */
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FilterState } from '../../context/ComponentsContext';
import {
  DefaultNavigationWrapper,
  type NavigationWrapperProps,
} from '../../context/DefaultNavigationWrapper';
import { Colors } from '../../theme';
import { AnimatedArrow } from '../AnimatedArrow/AnimatedArrow';
import { PanelRow } from '../Panel/PanelRow';
import { asText } from '../TextBlock/asText';
import { FilterOption } from './FilterOption';
import { isChosen, type Option, toggleFilter } from './toggleFilter';

type Props = NavigationWrapperProps & {
  title?: ReactNode;
  filterKey?: string;
  options?: Option[];
  filterState?: FilterState;
  setFilterState?: (filterState: FilterState) => void;
  isExpanded?: boolean;
  /** A press on the title. */
  onPress?: () => void;
  navigationWrapper?: ComponentType<NavigationWrapperProps>;
};

/** A group of options, of which any number may be chosen. */
export function Filter({
  title,
  options = [],
  filterState,
  setFilterState,
  isExpanded = false,
  navigationWrapper: NavigationWrapper = DefaultNavigationWrapper,
  ...others
}: Props) {
  // Without options the title is left out too.
  if (!options.length) return null;
  // The remaining props, such as filterKey, go to the title's wrapper and to every option; on the
  // options they are spread first, so the props set there win. Choosing an option works out the
  // next state from the current filterState, and without setFilterState the choice changes
  // nothing.
  return (
    <View style={styles.group}>
      <NavigationWrapper {...others}>
        <PanelRow style={styles.header}>
          {asText(title)}
          <AnimatedArrow isSelected={isExpanded} />
        </PanelRow>
      </NavigationWrapper>
      {isExpanded &&
        options.map((option) => (
          <FilterOption
            {...others}
            key={option.value}
            item={option}
            isSelected={isChosen(filterState, option)}
            toggleFilter={(item) => setFilterState?.(toggleFilter(filterState, item))}
            navigationWrapper={NavigationWrapper}
          />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { borderTopWidth: 1, borderColor: Colors.GREY_DARKER, paddingVertical: 10 },
  header: { justifyContent: 'space-between' },
});
