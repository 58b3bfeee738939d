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
  backBehavior?: 'history' | 'firstRoute';
  sceneStyle?: ViewStyle;
};

/** A sidebar that is always there, and the screen it has switched to. */
function DrawerNavigator({ Content, sceneStyle, ...props }: Props) {
  const { state, navigation, descriptors, NavigationContent } = useNavigationBuilder(
    DrawerRouter,
    props,
  );
  const visited = useRef(new Set<string>());
  const focusedKey = state.routes[state.index]?.key;
  if (focusedKey) visited.current.add(focusedKey);

  return (
    <NavigationContent>
      <View style={styles.frame}>
        <View style={[styles.scenes, sceneStyle]}>
          {state.routes.map(({ key }) => {
            const isFocused = key === focusedKey;
            const isKept = visited.current.has(key) && !descriptors[key]?.options.unmountOnBlur;
            return isFocused || isKept ? (
              <View key={key} style={[styles.scene, !isFocused && styles.hidden]}>
                {descriptors[key]?.render()}
              </View>
            ) : null;
          })}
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

const styles = StyleSheet.create({
  // The sidebar comes last, so that it opens over the screen beside it.
  frame: { flex: 1, flexDirection: 'row-reverse' },
  scenes: { flex: 1 },
  scene: { flex: 1 },
  hidden: { display: 'none' },
});
