import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { type NavigatorNode } from '@/model/routes';
import { build, type NavigatorProps } from './build';
import { type RouteComponent } from './routeOnDemand';
import { buildNavigator } from './stacks';
import { TabBar } from './TabBar';

const { Navigator, Screen } = createBottomTabNavigator();

const WithTabBar = (props: NavigatorProps) => (
  <Navigator {...(props as object)} tabBar={(bar) => <TabBar {...bar} />}>
    {props.children}
  </Navigator>
);

export const buildTabs = (name: string, node: NavigatorNode): RouteComponent =>
  build(name, node, {
    components: { Navigator: WithTabBar, Screen },
    buildChild: buildNavigator,
    options: () => ({ headerShown: false }),
  });
