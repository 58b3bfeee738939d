/*
 * Shows the filter panel and reports the viewer's choices through onAction. Choices come from
 * ComponentsContext; when they change, an effect sends the apply action with the choices as
 * facets, or the reset action once none are left. The reset button sends nothing itself: it sets
 * the choices to an empty object, and the effect does the rest.
 */
import { type ReactNode, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps, ButtonEntry } from '../../adapter';
import { ComponentsContext, type FilterState } from '../../context/ComponentsContext';
import { HoverWrapper } from '../../context/HoverWrapper';
import { ButtonType } from '../../elements';
import { getText } from '../../utils';
import { Button } from '../Button/Button';
import { ButtonList } from '../ButtonList/ButtonList';
import { AnimatedFilterList } from './AnimatedFilterList';
import { FilterList } from './FilterList';

type Attributes = {
  title?: ReactNode;
  filters?: ReactNode[];
  actions?: { apply?: ButtonEntry; reset?: ButtonEntry };
};

/**
 * Counts keys, not values, so it relies on toggleFilter leaving out a key whose last value is
 * gone.
 */
const hasChoices = (choices?: FilterState) => !!choices && Object.keys(choices).length > 0;

/** The "filterList" element. Each change of the viewer's choices is sent at once. */
export function MappedFilters({ title, filters, actions, onAction }: AdapterProps<Attributes>) {
  const { filterState, setFilterState, shouldShowFilterPanel, closePanels } =
    useContext(ComponentsContext);
  const { apply, reset } = actions ?? {};
  const labels = useLabels(reset?.label ? [reset.label] : []);

  // As an effect event it reads the latest actions and onAction without making the effect run
  // again when they change.
  const send = useEffectEvent((facets: FilterState) => {
    const action = hasChoices(facets) ? apply?.action : reset?.action;
    if (!action) return;
    // The action's own data is kept beside the facets; facets already in it are replaced.
    const data = action.data as Record<string, unknown> | undefined;
    onAction?.(hasChoices(facets) ? { ...action, data: { ...data, facets } } : action);
  });
  // A page drawn anew brings new actions, but no new choices.
  const sent = useRef<FilterState>(undefined);
  useEffect(() => {
    // Undefined means that nothing was chosen yet and sends nothing, while an empty object passes
    // and leads to the reset action. Choices that exist at mount are sent too.
    if (!filterState || filterState === sent.current) return;
    sent.current = filterState;
    send(filterState);
  }, [filterState]);

  return (
    <FilterList
      title={title}
      filters={filters}
      shouldShowFilterPanel={shouldShowFilterPanel}
      handleClose={closePanels}
      animationWrapper={AnimatedFilterList}
      resetButton={
        <View style={styles.foot}>
          <ButtonList>
            <HoverWrapper style={styles.reset}>
              <Button
                type={ButtonType.SECONDARY}
                fullWidth
                text={getText(reset?.text, labels, reset?.label)}
                disabled={!hasChoices(filterState)}
                onPress={() => setFilterState?.({})}
              />
            </HoverWrapper>
          </ButtonList>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  foot: { padding: 10 },
  reset: { width: '100%' },
});
