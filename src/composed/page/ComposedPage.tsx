/*
 * Gets a view from the store, or takes the one its caller holds, and shows a loader, an error or
 * the composed elements according to its state. The view goes down two ways: as facts through the
 * page context, and whole into `manager.render`. Retries go back up as dispatched actions or
 * through `onTryAgain`. The hooks all stand before the first early return, because React needs
 * them in the same order at each render.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { ViewType } from '../../data/content/enums';
import type { Id } from '../../data/content/types';
import type { StoredView } from '../../data/content/view/types';
import { getViewId, ViewActions, ViewSelectors } from '../../data/content/view/viewData';
import { allBoundariesExcept, FocusContainer } from '../../focus/FocusContainer';
import { FocusKeys } from '../../focus/focusKeys';
import { NavigationDirection } from '../../focus/remoteKeys';
import { getTimezoneOffset } from '../../i18n/dates';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { getLocale } from '../../i18n/locale';
import { useIsRTL } from '../../i18n/RTLContext';
import { useKeyboardOverlay } from '../../keyboard/contexts';
import {
  ComponentsContextProvider,
  type ComponentsContextValue,
} from '../../plenar/context/ComponentsContext';
import { ThemeProvider } from '../../plenar/ThemeProvider';
import { useStore } from '../../store/useStore';
import { ErrorView } from '../../ui/components/ErrorView';
import { Loader } from '../../ui/components/Loader';
import { NotLoaded } from '../../ui/components/NotLoaded';
import { PageLoader } from '../../ui/components/PageLoader';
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

/**
 * Made once outside the component, so that rendering does not create a new selector.
 */
const selectView = ViewSelectors.makeGetViewByTypeAndId();
const doNothing = () => {};

type Props = {
  type: ViewType;
  id?: Id;
  /** A view that the screen holds itself: nothing is asked for. */
  view?: StoredView;
  /** Asks for that view again. */
  onTryAgain?: () => void;
  /** What the screen shares with the elements of the page. */
  ComponentContext?: ComponentsContextValue;
  watchlistId?: Id;
};

/** A page that the service composes, from the request to the last element. */
export function ComposedPage({
  type,
  id,
  view: givenView,
  onTryAgain,
  ComponentContext,
  ...others
}: Props) {
  const dispatch = useDispatch();
  const isRTL = useIsRTL();
  const storedView = useStore((state) => selectView(state, id, type));
  const isScreenSaverActive = useStore((state) => state.screenSaver.isActive);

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
  const viewId = getViewId(type, id);
  // Undefined at first, and behind `viewId` for one render after the type or id changes; in both
  // cases the stored view is held back.
  const [askedId, setAskedId] = useState<string>();
  // The request is dispatched before the id is noted, so the render that lets the stored view
  // through comes after the request.
  useEffect(() => {
    if (givenView) return;
    fetchView();
    setAskedId(viewId);
  }, [fetchView, givenView, viewId]);
  // What an earlier visit left is about to go: drawn, its rows would ask for pages of their own.
  const view = givenView ?? (askedId === viewId ? storedView : undefined);
  const failedUpdate = view?.failedUpdate;
  const { isKeyboardOverlayOpen } = useKeyboardOverlay();
  /** Who is still typing is about to ask for something else, and told of the failure after that. */
  const isUntold = Boolean(failedUpdate) && isKeyboardOverlayOpen;
  // A failed update is sent again as it was, which spares a fetch of the whole view.
  const fetchAgain = () =>
    failedUpdate ? dispatch(ViewActions.update(failedUpdate)) : fetchView();
  const tryAgain = givenView ? onTryAgain : fetchAgain;

  const { watchlistId } = others;
  // Memoised because a new object would make each reader of the context render again. The facts
  // not picked out by name travel together as `composedButtonContextProps`.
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
  // The screen's functions are spread last and replace the empty ones, so elements can call both
  // even where the screen passes no context.
  const components = useMemo(
    () => ({ openFilterPanel: doNothing, openSortPanel: doNothing, ...ComponentContext }),
    [ComponentContext],
  );

  if (isScreenSaverActive) return <Loader />;
  // While the keyboard is open, a failed update passes by here and counts as no reason to wait
  // below, so the elements stay drawn. Closing the keyboard brings up the error.
  if (view?.error && !isUntold) {
    // A refused view, or one that cannot be asked for again, gets the plain error; its button
    // appears only if there is something to try.
    if (!view.isRefused && tryAgain) return <NotLoaded onRetry={tryAgain} />;
    return (
      <ErrorView
        title="sorrySomethingWentWrong"
        subtitle="contentNotAvailable"
        buttons={tryAgain && [{ text: BUTTON_LABELS.TRY_AGAIN, onPress: tryAgain }]}
      />
    );
  }
  // The heights of its lines are those of the language on the screen.
  manager.language = getLocale().split('_')[0] ?? '';
  // `isFetchingNext` is left out on purpose of staying drawn: the page remains visible while more
  // of it loads.
  const isWaiting = !view?.elements || view.isFetching || (failedUpdate && !isUntold);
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
            {isWaiting ? (
              <PageLoader holdsFocus />
            ) : (
              manager.render(LAYOUTS[type] ?? 'default', view)
            )}
          </ComponentsContextProvider>
        </ComposedPageContext.Provider>
      </FocusContainer>
    </ThemeProvider>
  );
}
