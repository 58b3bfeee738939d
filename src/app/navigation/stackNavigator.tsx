import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type StackNavigationState,
  useNavigationBuilder,
} from '@react-navigation/native';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ReturningStackRouter, RootRouter } from './RootRouter';

type CardOptions = { cardStyle?: ViewStyle };

type State = StackNavigationState<ParamListBase>;
type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  State,
  CardOptions,
  Record<string, never>,
  NavigationProp<ParamListBase>
>;

type RouterChoice = { router?: typeof ReturningStackRouter };

/** Screens on top of each other; those below keep their state and are out of sight and reach. */
function StackNavigator({ router = ReturningStackRouter, ...props }: Props & RouterChoice) {
  const { state, descriptors, describe, NavigationContent } = useNavigationBuilder(router, props);
  // What is drawn ahead stays the same element when it opens.
  const drawn = [
    ...state.routes.map(({ key }) => descriptors[key]),
    ...state.preloadedRoutes.map((route) => describe(route, true)),
  ];
  return (
    <NavigationContent>
      {drawn.map(
        (screen, index) =>
          screen && (
            <View
              key={screen.route.key}
              // Gone from the layout too, or focus would find its way into it.
              style={[
                styles.card,
                screen.options.cardStyle,
                index !== state.index && styles.hidden,
              ]}
            >
              {screen.render()}
            </View>
          ),
      )}
    </NavigationContent>
  );
}

const RootNavigator = (props: Props) => <StackNavigator router={RootRouter} {...props} />;

export const createStackNavigator = () => createNavigatorFactory(StackNavigator)();
export const createRootNavigator = () => createNavigatorFactory(RootNavigator)();

const styles = StyleSheet.create({
  card: { ...StyleSheet.absoluteFill, flex: 1 },
  hidden: { display: 'none' },
});
