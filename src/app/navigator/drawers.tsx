import { createDrawerNavigator } from '@react-navigation/drawer';
import { View } from 'react-native';
import { type NavigatorNode } from '@/model/routes';
import { clipped } from '@/platform/display/clipped';
import { shade } from '@/theme/color';
import { build, mountAfterParent, type NavigatorProps } from './build';
import { PlainView } from './PlainScreen';
import { type RouteComponent } from './routeOnDemand';
import { screenFor } from './screens';
import { buildNavigator } from './stacks';

const { Navigator, Screen } = createDrawerNavigator();

/** Right-hand drawer with the order details, over the picking and delivery steps. */
const WithPanel = (props: NavigatorProps) => (
  // The closed panel lies off screen, where a browser would let the page scroll to it.
  <View style={[{ flex: 1 }, clipped]}>
    <Navigator {...(props as object)} drawerContent={() => <PlainView name="OrderDetailsScan" />}>
      {props.children}
    </Navigator>
  </View>
);

export const buildDrawer = (name: string, node: NavigatorNode): RouteComponent =>
  build(name, node, {
    components: { Navigator: WithPanel, Screen },
    // Steps hand their header its callbacks through `setParams` when they mount.
    screen: (route) => mountAfterParent(screenFor(name, route)),
    buildChild: buildNavigator,
    options: () => ({
      headerShown: false,
      drawerPosition: 'right',
      overlayColor: shade('B3'),
    }),
  });
