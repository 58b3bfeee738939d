/*
 * Shows the filters in a side panel and turns changes of the shared filterState into actions for
 * the page. The options and the clear button only write to ComponentsContext; the effect here
 * compares the new state with the one it saw last, and getFilterAction decides what is sent, if
 * anything. The effect stands before the early return, so it also runs while the panel is hidden.
 */
import { isValidElement, type ReactNode, useContext, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusKeys } from '../../../focus/focusKeys';
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps } from '../../../plenar/adapter';
import { ComponentsContext } from '../../../plenar/context/ComponentsContext';
import { getText } from '../../../plenar/utils';
import { SEARCH_FILTERS_MENU_ID } from '../../../theme/testIds';
import { theme } from '../../../theme/theme';
import { Text } from '../../../ui/components/Text';
import { type FilterActions, getFilterAction } from './filterState';
import { SidePanel } from './SidePanel';
import { styles } from './styles';

type Attributes = { title?: ReactNode; filters?: ReactNode[]; actions?: FilterActions };

/** Whether the page was made with options of this filter. */
const isInForce = (filter: ReactNode) =>
  isValidElement<{ activeFilters?: string }>(filter) && !!filter.props.activeFilters;

/**
 * Clearing sets a state without any choices and sends nothing itself: the effect in
 * ComposedFilterList meets it like any other change.
 */
function ClearButton({ text, label }: NonNullable<FilterActions['reset']>) {
  const { setFilterState } = useContext(ComponentsContext);
  const labels = useLabels(label ? [label] : []);
  return (
    <FocusableElement
      focusKey={`${FocusKeys.HERO_ACTIONS_SECONDARY_BUTTON}${text}`}
      testID={SEARCH_FILTERS_MENU_ID.CLEAR_FILTER_BUTTON}
      accessibilityLabel={text}
      onEnterPress={() => setFilterState?.({})}
      disableZoom
    >
      {(focused) => (
        <View style={[styles.line, styles.clear, focused && styles.lineInFocus]}>
          <Text
            subheading
            style={[styles.clearText, { color: focused ? theme.BLACK_COLOR : theme.WHITE_COLOR }]}
          >
            {getText(text, labels, label)}
          </Text>
        </View>
      )}
    </FocusableElement>
  );
}

/** The "filterList" element: a panel at the end of the page. Hidden, it still tells of each change. */
export function ComposedFilterList(props: AdapterProps<Attributes>) {
  const { title, filters = [], actions } = props;
  const { filterState, shouldShowFilterPanel, secondaryPanelShowing } =
    useContext(ComponentsContext);
  // The effect depends on filterState alone, so that new props do not set it off; it takes the
  // actions and filters of the newest draw from here.
  const latest = useRef(props);
  latest.current = props;

  // Undefined until the effect has run once, so the first comparison has no earlier state to go
  // by.
  const sent = useRef<typeof filterState>(undefined);
  useEffect(() => {
    const { onAction, actions: current = {}, filters: shown = [] } = latest.current;
    const action = getFilterAction(sent.current, filterState, current, shown.some(isInForce));
    // Kept even when no action follows, so that the next comparison starts from this state.
    sent.current = filterState;
    if (action) onAction?.(action);
  }, [filterState]);

  if (!shouldShowFilterPanel) return null;
  return (
    <SidePanel testID={SEARCH_FILTERS_MENU_ID.FILTER_MENU}>
      <View testID={SEARCH_FILTERS_MENU_ID.FILTER_OPTIONS}>
        <View style={styles.title}>{title}</View>
        {filters}
      </View>
      {!secondaryPanelShowing && actions?.reset && <ClearButton {...actions.reset} />}
    </SidePanel>
  );
}
