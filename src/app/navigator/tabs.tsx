import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type NavigatorNode } from '@/model/routes';
import { build, type NavigatorProps } from './build';
import { type RoutePart } from './routeOnDemand';
import { buildNavigator } from './stacks';
import { TabBar } from './TabBar';

const { Navigator, Screen } = createBottomTabNavigator();

const WithTabBar = (props: NavigatorProps) => (
  <Navigator {...(props as object)} tabBar={(bar) => <TabBar {...bar} />}>
    {props.children}
  </Navigator>
);

export const buildTabs = (name: string, node: NavigatorNode): RoutePart =>
  build(name, node, {
    toolkit: { Navigator: WithTabBar, Screen },
    below: buildNavigator,
    options: () => ({ headerShown: false }),
  });
