/*
 * Shows the schedule of one month and joins its date, its filters and its side panel.
 * useScheduleView supplies the date, the view and the actions; the page makes the date slider's
 * arrows fit that date, and adds its own state to the actions before they are registered. What the
 * elements need of panels, filters and loading reaches them through `components`. One API object
 * serves every draw.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { $http } from '../../../core/http/instances';
import { CLEAR_FLAGS } from '../../../data/content/view/transformers';
import { ScreenContainer } from '../../../focus/ScreenContainer';
import { getTimezoneOffset } from '../../../i18n/dates';
import { ROUTE_NAMES } from '../../../navigation/routeConstants';
import type { FilterState } from '../../../plenar/context/ComponentsContext';
import { ActionType } from '../../../plenar/elements';
import { useOverlayBackKey } from '../../../ui/overlays/useOverlayBackKey';
import { ComposedPage } from '../../page/ComposedPage';
import { manager } from '../../page/manager';
import { styles } from '../../page/styles';
import { useActionHandlers } from '../../page/useActionHandlers';
import { useButtonActions } from '../../page/useButtonActions';
import { DateSliderStepType, makeDateSliderTransformer } from './dateSliderTransformer';
import { type ScheduleParams, ScheduleViewApi } from './ScheduleViewApi';
import { useScheduleView } from './useScheduleView';

const api = new ScheduleViewApi($http);
// Set on import, before any draw can ask for a schedule.
api.timezone = getTimezoneOffset();

/** What comes to the service and when, month by month. */
export function ComposedSchedulePage() {
  const navigation = useNavigation();
  const { actions, date, state, view, isMissing } = useScheduleView(api);
  const {
    closePanels,
    openFilterPanel,
    secondaryPanelShowing,
    setSecondaryPanelShowing,
    shouldShowFilterPanel,
  } = useButtonActions();

  // A choice belongs to its month.
  const [choice, setChoice] = useState<{ date: Date; filterState: FilterState }>();
  // Compared as objects, not as days. When the hook hands out another date, the old choice is gone
  // in that same draw, with no effect needed to clear it.
  const filterState = choice?.date === date ? choice.filterState : undefined;

  // Done while drawing, so that the arrows already fit the new date when ComposedPage is drawn
  // below. An effect would run only after that.
  manager.setTransformers({
    dateSlider: makeDateSliderTransformer(date, DateSliderStepType.MONTH),
  });
  // From one month to the next the viewer stays at the arrows.
  const [isStepping, setIsStepping] = useState(false);
  useActionHandlers({
    ...actions,
    // Must follow the spread, as it replaces the action of the same name and then calls it. Trying
    // again goes to the action directly and doesn't count as a step.
    FETCH_VIEW: (data?: ScheduleParams) => {
      setIsStepping(true);
      return actions.FETCH_VIEW(data);
    },
    [ActionType.TOGGLE_FILTER]: () => {
      setIsStepping(false);
      openFilterPanel();
    },
  });

  useOverlayBackKey(navigation, closePanels, shouldShowFilterPanel);
  // closePanels leaves secondaryPanelShowing as it is, so that flag alone doesn't mean that
  // something is open.
  useOverlayBackKey(
    navigation,
    () => setSecondaryPanelShowing(false),
    shouldShowFilterPanel && secondaryPanelShowing,
  );

  const shouldShowLoader = state.isFetching || state.isUpdating;
  const components = useMemo(
    () => ({
      closePanels,
      filterState,
      isUpdating: state.isUpdating,
      openFilterPanel,
      // Stores the choice with the date on show, which is why `date` is a dependency. With an
      // older date, the comparison above would drop the choice at once.
      setFilterState: (next: FilterState) => setChoice({ date, filterState: next }),
      secondaryPanelShowing,
      setSecondaryPanelShowing,
      shouldKeepFocus: isStepping,
      shouldShowFilterPanel,
      shouldShowLoader,
    }),
    [
      closePanels,
      date,
      filterState,
      state.isUpdating,
      isStepping,
      openFilterPanel,
      secondaryPanelShowing,
      setSecondaryPanelShowing,
      shouldShowFilterPanel,
      shouldShowLoader,
    ],
  );
  // Only an empty page counts as fetching. With elements on show they stay, and shouldShowLoader
  // alone tells of the request.
  const isFetching = state.isFetching && view.elements.length === 0;
  // The order matters: the view's own values override the cleared flags, and the two worked out
  // here override both.
  const shownView = useMemo(
    () => ({ ...CLEAR_FLAGS, ...view, isFetching, error: isMissing }),
    [view, isFetching, isMissing],
  );

  return (
    <ScreenContainer screenName={ROUTE_NAMES.Releases} hasSidebar>
      <ComposedPage
        type="schedule"
        view={shownView}
        onTryAgain={() => actions.FETCH_VIEW()}
        ComponentContext={components}
      />
      {shouldShowFilterPanel && <View style={styles.dimOverlay} />}
    </ScreenContainer>
  );
}
