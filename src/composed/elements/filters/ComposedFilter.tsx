import { cloneElement, isValidElement, type ReactNode, useContext, useState } from 'react';
import { FlatList, View } from 'react-native';
import { FocusableElement } from '../../../focus/FocusableElement';
import { allBoundariesExcept, FocusContainer } from '../../../focus/FocusContainer';
import { NavigationDirection } from '../../../focus/remoteKeys';
import { useFocusScroll } from '../../../focus/useFocusScroll';
import { useLabels } from '../../../i18n/useLabels';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import type { AdapterProps } from '../../../plenar/adapter';
import { ComponentsContext } from '../../../plenar/context/ComponentsContext';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { FilterOption } from './FilterOption';
import { type FilterOptionRecord, toggleOption } from './filterState';
import { styles } from './styles';

type TitleProps = { label?: string; text?: string; style?: object };

type Attributes = {
  title?: ReactNode;
  filterKey: string;
  options?: FilterOptionRecord[];
  /** " (2)": how many options are chosen. */
  activeFilters?: string;
};

const recolour = (title: ReactNode, color: string, change?: TitleProps) =>
  isValidElement<TitleProps>(title)
    ? cloneElement(title, { style: { ...title.props.style, color }, ...change })
    : title;

function Options({ title, options = [] }: Pick<Attributes, 'title' | 'options'>) {
  const { filterState, setFilterState } = useContext(ComponentsContext);
  const { listProps, scrollTo } = useFocusScroll<FilterOptionRecord>({
    dataLength: options.length,
    viewPosition: 0.5,
  });
  const toggle = (option: FilterOptionRecord) =>
    setFilterState?.(toggleOption(filterState, option));
  return (
    <View trapFocusUp trapFocusDown trapFocusRight style={styles.optionPanel}>
      <View style={styles.title}>{title}</View>
      <FocusContainer
        isFocusBoundary
        focusBoundaryDirections={allBoundariesExcept(NavigationDirection.LEFT)}
      >
        <FlatList
          {...listProps}
          data={options}
          extraData={filterState}
          keyExtractor={({ value }) => value}
          renderItem={({ item, index }) => (
            <FilterOption item={item} index={index} toggleFilter={toggle} onFocus={scrollTo} />
          )}
          scrollEnabled={false}
          showsVerticalScrollIndicator={false}
          style={styles.options}
        />
      </FocusContainer>
    </View>
  );
}

/** The "filter" element: its name, and behind a press the values to choose from. */
export function ComposedFilter(props: AdapterProps<Attributes>) {
  const { title, filterKey, options, activeFilters, context } = props;
  const { secondaryPanelShowing, setSecondaryPanelShowing } = useContext(ComponentsContext);
  const [isOpen, setIsOpen] = useState(false);
  if (isOpen && !secondaryPanelShowing) setIsOpen(false);

  const label = isValidElement<TitleProps>(title) ? title.props.label : undefined;
  const labels = useLabels(label ? [label] : []);
  const open = () => {
    setIsOpen(true);
    setSecondaryPanelShowing?.(true);
  };
  return (
    <>
      <FocusableElement
        focusKey={filterKey}
        accessibilityLabel={label && labels[label]?.value}
        disabled={secondaryPanelShowing}
        forceFocus={context.key.endsWith('[0]')}
        onEnterPress={open}
        disableZoom
        style={styles.title}
      >
        {(focused) => {
          const color = focused ? theme.BLACK_COLOR : theme.WHITE_COLOR;
          return (
            <View style={[styles.line, focused && styles.lineInFocus]}>
              <View style={styles.name}>
                {recolour(title, color)}
                {!!activeFilters && recolour(title, color, { text: activeFilters, label: '' })}
              </View>
              <Icon
                name={IconName.RIGHT_ARROW}
                width={Styles.FONT_SIZE_BIGGER}
                height={Styles.FONT_SIZE_BIGGER}
                fill={color}
              />
            </View>
          );
        }}
      </FocusableElement>
      {isOpen && secondaryPanelShowing && <Options title={title} options={options} />}
    </>
  );
}
