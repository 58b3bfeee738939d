import { CommonActions } from '@react-navigation/native';
import { LegacySearchActions } from '../../data/search/searchActions';
import { getSectionTarget } from '../../navigation/navigationService';
import { navigatorRef } from '../../navigation/navigatorRef';
import { STACK_NAMES } from '../../navigation/routeConstants';
import { getStore } from '../../store';

/** Mounts every page of the root stack afresh, each where it was; a search begins anew. */
export function resetRootStack(): void {
  getStore()?.dispatch(LegacySearchActions.empty());
  const root = navigatorRef.getRootState();
  if (!root) return;
  const suffix = Date.now();
  const routes = root.routes.map((route) => ({ ...route, key: `${route.key}${suffix}` }));
  navigatorRef.resetRoot({ ...root, routes });
}

/** Opens the page that a link names, with the section as all that lies behind it. */
export function redirectToDeepLink(
  section: string,
  { stackName, params }: { stackName: string; params?: object },
): void {
  const { Main } = STACK_NAMES;
  const routes = [
    { name: Main, params: getSectionTarget(Main, section) },
    { name: stackName, params },
  ];
  navigatorRef.dispatch(CommonActions.reset({ index: 1, routes }));
}
