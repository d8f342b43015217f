import { createDrawerNavigator } from '@react-navigation/drawer';
import { type NavigatorNode } from '@/model/routes';
import { shade } from '@/theme/color';
import { build, type NavigatorProps } from './build';
import { PlainView } from './PlainScreen';
import { type RouteComponent } from './routeOnDemand';
import { buildNavigator } from './stacks';

const { Navigator, Screen } = createDrawerNavigator();

/** Right-hand drawer with the order details, over the picking and delivery steps. */
const WithPanel = (props: NavigatorProps) => (
  <Navigator {...(props as object)} drawerContent={() => <PlainView name="OrderDetailsScan" />}>
    {props.children}
  </Navigator>
);

export const buildDrawer = (name: string, node: NavigatorNode): RouteComponent =>
  build(name, node, {
    components: { Navigator: WithPanel, Screen },
    buildChild: buildNavigator,
    options: () => ({
      headerShown: false,
      drawerPosition: 'right',
      overlayColor: shade('B3'),
    }),
  });
