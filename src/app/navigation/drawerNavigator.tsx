/*
 * Builds a navigator that shows one screen at a time with a sidebar beside it. The library's
 * drawer router holds the state, and from it the navigator works out which routes to draw. Pages
 * gets those, with the focused one in front. The sidebar is given the same state, along with the
 * navigation object and the descriptors.
 */
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type DrawerNavigationState,
  DrawerRouter,
  type NavigationProp,
  type ParamListBase,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ComponentType, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { drawerStyles } from './navigatorStyles';
import { Pages } from './Pages';

type ScreenOptions = {
  /** Built anew each time the viewer comes to it. */
  unmountOnBlur?: boolean;
};

type State = DrawerNavigationState<ParamListBase>;

export type DrawerContentProps = {
  state: State;
  navigation: NavigationProp<ParamListBase>;
  descriptors: Record<string, { options: ScreenOptions }>;
};

type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  State,
  ScreenOptions,
  Record<string, never>,
  NavigationProp<ParamListBase>
> & {
  /** What is drawn beside the screens: the sidebar. */
  Content: ComponentType<DrawerContentProps>;
  /**
   * Goes on to DrawerRouter with the other props: back leads through the visited routes, or to the
   * first one.
   */
  backBehavior?: 'history' | 'firstRoute';
  sceneStyle?: ViewStyle;
};

/** A sidebar that is always there, and the screen it has switched to. */
function DrawerNavigator({ Content, sceneStyle, ...props }: Props) {
  const { state, navigation, descriptors, NavigationContent } = useNavigationBuilder(
    DrawerRouter,
    props,
  );
  // A ref, because it is filled while drawing and must not cause another pass. It holds keys, so a
  // route that is made anew counts as not visited.
  const visited = useRef(new Set<string>());
  const focusedKey = state.routes[state.index]?.key;
  if (focusedKey) visited.current.add(focusedKey);

  // With home visited and search in front, both are drawn, and a third route isn't until it is
  // first focused. If home has unmountOnBlur, search alone remains. The order is that of the
  // state, not of the visits.
  const pages = state.routes
    .filter(
      ({ key }) =>
        key === focusedKey ||
        (visited.current.has(key) && !descriptors[key]?.options.unmountOnBlur),
    )
    .map(({ key }) => ({ key, content: descriptors[key]?.render(), style: styles.scene }));

  return (
    <NavigationContent>
      <View style={styles.frame}>
        <View style={[styles.scenes, sceneStyle]}>
          <View style={styles.scene}>
            <Pages pages={pages} front={focusedKey ?? ''} />
          </View>
        </View>
        <View style={drawerStyles.drawer}>
          <Content
            state={state}
            navigation={navigation as unknown as NavigationProp<ParamListBase>}
            descriptors={descriptors}
          />
        </View>
      </View>
    </NavigationContent>
  );
}

export const createDrawerNavigator = () => createNavigatorFactory(DrawerNavigator)();

/**
 * Row-reverse puts the last child at the start of the row, so the sidebar can be drawn last and
 * still stand first.
 */
const styles = StyleSheet.create({
  // The sidebar comes last, so that it opens over the screen beside it.
  frame: { flex: 1, flexDirection: 'row-reverse' },
  scenes: { flex: 1 },
  scene: { flex: 1 },
});
