/*
 * Lets any screen below the provider empty the content and rebuild the navigation, while a shared
 * flag says that this is under way. A reset records its request, clears the content, resets the
 * navigator and only then asks for the menu and the target's section. An effect holds that request
 * against the section's fetching state and the root navigation state, and lowers the flag once the
 * target has arrived. Viewers at the guest entrance take a shorter path that touches neither
 * content nor flag.
 */
import { CommonActions, type NavigationState } from '@react-navigation/native';
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { useDispatch } from 'react-redux';
import { $realm } from '../core/realm';
import { ContentActions } from '../data/content/actions';
import { ContentSection } from '../data/content/enums';
import { MenuActions } from '../data/content/menu/actions';
import { DEFAULT_SECTION_LOAD_PROPS } from '../data/content/sectionRequests';
import { useStore } from '../store/useStore';
import { getCurrentRoute } from './navigationHelpers';
import { navigatorRef } from './navigatorRef';
import { ROUTE_NAMES, STACK_NAMES } from './routeConstants';

type Navigation = {
  getState: () => NavigationState | undefined;
  dispatch: (action: CommonActions.Action) => void;
};

type Target = { stack: string; screen?: string; section: string };

type ResetRequest = {
  navigation: Navigation;
  callbacks?: { before?: () => void; after?: () => void };
  /** Where the viewer stands afterwards; Home when left out. */
  target?: Target;
};

const HOME: Target = {
  stack: STACK_NAMES.Main,
  screen: ROUTE_NAMES.Home,
  section: ContentSection.HOME,
};

type AppStateRecord = {
  /** From the start of a reset until the new screen has its content. */
  isReloading: boolean;
  /**
   * Missing in the default record, so a reader outside the provider has to allow for undefined.
   */
  resetAppState?: (request: ResetRequest) => void;
};

const AppStateContext = createContext<AppStateRecord>({ isReloading: false });

export const useAppState = () => useContext(AppStateContext);

/** The root is asked, as the reset may have taken away the navigator that it came from. */
function hasArrived({ target = HOME }: ResetRequest): boolean {
  const last = navigatorRef.getRootState()?.routes.at(-1);
  const { screen } = (last?.params ?? {}) as { screen?: string };
  // A target's screen may be the route itself or a nested one named in the route's parameters, so
  // both names are compared.
  return Boolean(last) && [last?.name, screen].includes(target.screen);
}

/** Empties the content and builds the navigation anew, as after a change of language. */
export function AppStateContextProvider({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  const [isReloading, setIsReloading] = useState(false);
  const [request, setRequest] = useState<ResetRequest>();
  const watchedSection = request?.target?.section ?? HOME.section;
  const isFetching = useStore(
    ({ content }) => content?.sections[watchedSection]?.isFetching ?? false,
  );

  const resetAppState = useCallback(
    (next: ResetRequest) => {
      const { navigation, callbacks, target = HOME } = next;
      const { name } = getCurrentRoute(navigation.getState());
      // On a realm closed to guests, a reset from Login leads back to the guest stack instead of
      // into the app.
      const isSigningIn = name === ROUTE_NAMES.Login && !$realm.isOpenToGuests;
      if (name === STACK_NAMES.Guest || isSigningIn) {
        callbacks?.before?.();
        if (isSigningIn) {
          navigation.dispatch(
            CommonActions.reset({ index: 0, routes: [{ name: STACK_NAMES.Guest }] }),
          );
        }
        callbacks?.after?.();
        return;
      }
      // The request is kept in state because the effect below needs its target after this call has
      // returned.
      setRequest(next);
      setIsReloading(true);
      dispatch(ContentActions.empty());
      callbacks?.before?.();
      const { stack, screen, section } = target;
      navigation.dispatch(
        CommonActions.reset({
          index: 0,
          routes: [{ name: stack, ...(screen && { params: { screen } }) }],
        }),
      );
      dispatch(MenuActions.fetchRequest({ deviceType: 'TV' }));
      dispatch(
        ContentActions.fetchContentRequest({
          section,
          sectionProps: { ...DEFAULT_SECTION_LOAD_PROPS },
        }),
      );
      callbacks?.after?.();
    },
    [dispatch],
  );

  // The navigation state is read here but not subscribed to: only a new request or a change of
  // `isFetching` runs this check again.
  useEffect(() => {
    if (!request || isFetching || !hasArrived(request)) return;
    setIsReloading(false);
    // Without a request the effect stops at its first test, and the watched section falls back to
    // Home.
    setRequest(undefined);
  }, [request, isFetching]);

  const record = useMemo(() => ({ isReloading, resetAppState }), [isReloading, resetAppState]);
  return <AppStateContext.Provider value={record}>{children}</AppStateContext.Provider>;
}
