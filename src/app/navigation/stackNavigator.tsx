import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type StackNavigationState,
  useNavigationBuilder,
} from '@react-navigation/native';
import { StyleSheet, type ViewStyle } from 'react-native';
import { Pages } from './Pages';
import { ReturningStackRouter, RootRouter } from './RootRouter';

type CardOptions = {
  cardStyle?: ViewStyle;
  /** False for a page that is there at once. */
  isAnimated?: boolean;
};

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
  const screens = [
    ...state.routes.map(({ key }) => descriptors[key]),
    ...state.preloadedRoutes.map((route) => describe(route, true)),
  ];
  const pages = screens.flatMap((screen) => {
    if (!screen) return [];
    const { cardStyle, isAnimated } = screen.options;
    const { key } = screen.route;
    return { key, content: screen.render(), isAnimated, style: [styles.card, cardStyle] };
  });
  return (
    <NavigationContent>
      <Pages pages={pages} front={state.routes[state.index]?.key ?? ''} />
    </NavigationContent>
  );
}

const RootNavigator = (props: Props) => <StackNavigator router={RootRouter} {...props} />;

export const createStackNavigator = () => createNavigatorFactory(StackNavigator)();
export const createRootNavigator = () => createNavigatorFactory(RootNavigator)();

const styles = StyleSheet.create({
  card: { ...StyleSheet.absoluteFill, flex: 1 },
});
