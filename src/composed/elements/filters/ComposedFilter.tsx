/*
 * Draws a filter as a focusable line with its name and the number of chosen options, and on a
 * press opens a second panel with those options. A toggle writes the new filterState to
 * ComponentsContext, and at each draw the options are worked out from that context again. Two
 * flags decide whether the panel shows: the local isOpen says that it belongs to this filter, the
 * shared secondaryPanelShowing that such a panel is open at all.
 */
import { cloneElement, isValidElement, type ReactNode, useContext, useState } from 'react';
import { FlatList, View } from 'react-native';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusContainer } from '../../../focus/FocusContainer';
import { useTrapFocusForwardProps } from '../../../focus/ScreenContainer';
import { useFocusScroll } from '../../../focus/useFocusScroll';
import { useLabels } from '../../../i18n/useLabels';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import type { AdapterProps } from '../../../plenar/adapter';
import { ComponentsContext } from '../../../plenar/context/ComponentsContext';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { FilterOption } from './FilterOption';
import { asChosen, type FilterOptionRecord, toggleOption } from './filterState';
import { styles } from './styles';

type TitleProps = { label?: string; text?: string; style?: object };

type Attributes = {
  title?: ReactNode;
  filterKey: string;
  options?: FilterOptionRecord[];
};

/**
 * Clones the title with another colour and, where given, other words, keeping the rest of its
 * style. A title that is no element, such as plain text, comes back as it is.
 */
const recolour = (title: ReactNode, color: string, change?: TitleProps) =>
  isValidElement<TitleProps>(title)
    ? cloneElement(title, { style: { ...title.props.style, color }, ...change })
    : title;

type OptionsProps = { title: ReactNode; options: FilterOptionRecord[] };

function Options({ title, options }: OptionsProps) {
  const { filterState, setFilterState } = useContext(ComponentsContext);
  const forwardTrap = useTrapFocusForwardProps();
  const { listProps, scrollTo } = useFocusScroll<FilterOptionRecord>({
    dataLength: options.length,
    viewPosition: 0.5,
  });
  // Only the shared state is written here; ComposedFilterList watches it and sends the action that
  // follows.
  const toggle = (option: FilterOptionRecord) =>
    setFilterState?.(toggleOption(filterState, option));
  return (
    <View {...forwardTrap} trapFocusUp trapFocusDown style={styles.optionPanel}>
      <View style={styles.title}>{title}</View>
      <FocusContainer isFocusBoundary>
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
  const { title, filterKey, context } = props;
  const components = useContext(ComponentsContext);
  const { secondaryPanelShowing, setSecondaryPanelShowing } = components;
  const options = (props.options ?? []).map((option) => asChosen(option, components));
  const chosenCount = options.filter(({ isActive }) => isActive).length;
  const [isOpen, setIsOpen] = useState(false);
  // React allows a component to set its own state while drawing. When the shared flag has been
  // taken back elsewhere the local one follows, or else this panel would come up again as soon as
  // another filter raised the flag.
  if (isOpen && !secondaryPanelShowing) setIsOpen(false);
  // From the options, the way leads back to the filter that they belong to.
  const [isNew, setIsNew] = useState(true);
  // Once a second panel has shown, this stays false while the filter is mounted, so the first
  // filter no longer forces focus to itself when the panel closes.
  if (isNew && secondaryPanelShowing) setIsNew(false);

  const label = isValidElement<TitleProps>(title) ? title.props.label : undefined;
  // The hook has to run at each draw, so without a label it gets an empty list.
  const labels = useLabels(label ? [label] : []);
  // Both flags are set in the same press and drawn as one change; with the local one alone, the
  // check above would close the panel at once.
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
        forceFocus={isNew && context.key.endsWith('[0]')}
        onEnterPress={open}
        disableZoom
        style={styles.title}
      >
        {(focused) => {
          // The title comes ready built, so its colour can only be put in by cloning. The number
          // of chosen options is a second clone of it and so shares its look.
          const color = focused ? theme.BLACK_COLOR : theme.WHITE_COLOR;
          return (
            <View style={[styles.line, focused && styles.lineInFocus]}>
              <View style={styles.name}>
                {recolour(title, color)}
                {chosenCount > 0 &&
                  recolour(title, color, { text: ` (${chosenCount})`, label: '' })}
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
