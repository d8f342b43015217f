/*
 * Builds a navigator that keeps a stack router's history and actions but draws just the route on
 * top. Routes beneath it stay in the state without being rendered.
 */
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type NavigationProp,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';

type State = StackNavigationState<ParamListBase>;

type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  State,
  object,
  EventMapBase,
  NavigationProp<ParamListBase>
> &
  StackRouterOptions;

/** Renders only the active route, without importing any stack navigator code. */
function SwitchView(props: Props) {
  // NavigationContent provides the context that the rendered screen's navigation hooks need, so it
  // has to wrap the output.
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props);
  const focused = state.routes[state.index];
  return <NavigationContent>{focused && descriptors[focused.key]?.render()}</NavigationContent>;
}

export const createSwitchNavigator = createNavigatorFactory(SwitchView);
