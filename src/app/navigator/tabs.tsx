/*
 * Builds the bottom tabs, with `TabBar` in place of the library's own bar. `buildNavigator` builds
 * each tab's navigator, and `withTabBarContext` wraps it. The wrapper looks up the tab's own stack
 * in the tab state, and passes the verdict of `isTabBarVisible` down through `AboveTabBar`.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useNavigationState, useRoute } from '@react-navigation/native';
import { type NavigatorNode } from '@/model/routes';
import { AboveTabBar } from '@/platform/display/bottomInset';
import { type NavigationState } from '@/services/navigation/navigation';
import { useSession } from '@/services/session';
import { build, type NavigatorProps } from './build';
import { type RouteComponent } from './routeOnDemand';
import { buildNavigator } from './stacks';
import { TabBar } from './TabBar';
import { isTabBarVisible } from './tabRules';

const { Navigator, Screen } = createBottomTabNavigator();

const WithTabBar = (props: NavigatorProps) => (
  <Navigator {...(props as object)} tabBar={(bar) => <TabBar {...bar} />}>
    {props.children}
  </Navigator>
);

/** Tells a tab's screens whether the tab bar is below them. */
function withTabBarContext(Stack: RouteComponent): RouteComponent {
  function Tab() {
    const { key, name } = useRoute();
    const { userTypeId } = useSession();
    // A stack without state yet counts as depth 0. Selecting just the boolean re-renders the tab
    // when the verdict changes, not on every navigation.
    const hasTabBar = useNavigationState(({ routes }) => {
      const stack = routes.find((route) => route.key === key)?.state;
      return isTabBarVisible(name, stack as NavigationState | undefined, userTypeId);
    });
    return (
      <AboveTabBar.Provider value={hasTabBar}>
        <Stack />
      </AboveTabBar.Provider>
    );
  }
  return Object.assign(Tab, { preload: Stack.preload });
}

export const buildTabs = (name: string, node: NavigatorNode): RouteComponent =>
  build(name, node, {
    components: { Navigator: WithTabBar, Screen },
    buildChild: (route, child) => withTabBarContext(buildNavigator(route, child)),
    // The stacks inside get their header options from `optionsOf`, so a tab header would be a
    // second one.
    options: () => ({ headerShown: false }),
  });
