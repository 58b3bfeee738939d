import { useCallback, useEffect, useMemo } from 'react';
import { useDispatch } from 'react-redux';
import type { ViewType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import type { StoredView } from '../../data/content/view/types';
import { ViewActions, ViewSelectors } from '../../data/content/view/viewData';
import { allBoundariesExcept, FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys } from '../../focus/focusKeys';
import { NavigationDirection } from '../../focus/remoteKeys';
import { getTimezoneOffset } from '../../i18n/dates';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { useIsRTL } from '../../i18n/RTLContext';
import {
  ComponentsContextProvider,
  type ComponentsContextValue,
} from '../../plenar/context/ComponentsContext';
import { ThemeProvider } from '../../plenar/ThemeProvider';
import { useStore } from '../../store/useStore';
import { Error as ErrorView } from '../../ui/components/ErrorView';
import { Loader } from '../../ui/components/Loader';
import { ComposedPageContext } from './ComposedPageContext';
import { theme } from './composedTheme';
import { getUrlOverride } from './getUrlOverride';
import { manager } from './manager';
import { getViewFacts } from './viewFacts';

/** Every other view is drawn as details. */
const LAYOUTS: Partial<Record<string, string>> = {
  schedule: 'schedule',
  search: 'search',
  grid: 'search',
};

const selectView = ViewSelectors.makeGetViewByTypeAndId();
const doNothing = () => {};

type Props = {
  type: ViewType;
  id?: Id;
  /** A view that the screen holds itself: nothing is asked for. */
  view?: StoredView;
  /** What the screen shares with the elements of the page. */
  ComponentContext?: ComponentsContextValue;
  watchlistId?: Id;
};

/** A page that the service composes, from the request to the last element. */
export function ComposedPage({ type, id, view: givenView, ComponentContext, ...others }: Props) {
  const dispatch = useDispatch();
  const isRTL = useIsRTL();
  const storedView = useStore((state) => selectView(state, id, type));
  const isScreenSaverActive = useStore((state) => state.screenSaver.isActive);
  const view = givenView ?? storedView;

  const fetchView = useCallback(() => {
    dispatch(
      ViewActions.fetch({
        id: `${id ?? ''}`,
        type,
        urlOverride: getUrlOverride(type),
        timezone: getTimezoneOffset(),
      }),
    );
  }, [dispatch, type, id]);
  useEffect(() => {
    if (!givenView) fetchView();
  }, [fetchView, givenView]);

  const { watchlistId } = others;
  const page = useMemo(() => {
    const { seriesId, headerTitle, ...composedButtonContextProps } = getViewFacts(view);
    return {
      id,
      type,
      watchlistId,
      isUpdating: view?.isFetchingNext,
      seriesId,
      headerTitle,
      composedButtonContextProps,
    };
  }, [id, type, watchlistId, view]);
  const components = useMemo(
    () => ({ openFilterPanel: doNothing, openSortPanel: doNothing, ...ComponentContext }),
    [ComponentContext],
  );

  if (isScreenSaverActive) return <Loader />;
  if (view?.error) {
    return (
      <ErrorView
        title="sorrySomethingWentWrong"
        subtitle="contentNotAvailable"
        buttons={givenView ? undefined : [{ text: BUTTON_LABELS.TRY_AGAIN, onPress: fetchView }]}
      />
    );
  }
  const isWaiting = !view?.elements || view.isFetching;
  return (
    <ThemeProvider theme={theme}>
      <FocusContainer
        focusKey={`${FocusKeys.COMPOSED_PAGE_PREFIX}${type}`}
        shouldStealFocus
        isFocusBoundary
        focusBoundaryDirections={allBoundariesExcept(
          isRTL ? NavigationDirection.RIGHT : NavigationDirection.LEFT,
        )}
      >
        <ComposedPageContext.Provider value={page}>
          <ComponentsContextProvider value={components}>
            {isWaiting ? <Loader /> : manager.render(LAYOUTS[type] ?? 'default', view)}
          </ComponentsContextProvider>
        </ComposedPageContext.Provider>
      </FocusContainer>
    </ThemeProvider>
  );
}
