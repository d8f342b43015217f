import { createDrawerNavigator } from '@react-navigation/drawer';
import { type NavigatorNode } from '@/model/routes';
import { shade } from '@/theme/color';
import { build, type NavigatorProps } from './build';
import { PlainView } from './PlainScreen';
import { type RoutePart } from './routeOnDemand';
import { buildNavigator } from './stacks';

const { Navigator, Screen } = createDrawerNavigator();

/** The details of the order, drawn in from the right over the steps of picking and delivery. */
const WithPanel = (props: NavigatorProps) => (
  <Navigator {...(props as object)} drawerContent={() => <PlainView name="OrderDetailsScan" />}>
    {props.children}
  </Navigator>
);

export const buildDrawer = (name: string, node: NavigatorNode): RoutePart =>
  build(name, node, {
    toolkit: { Navigator: WithPanel, Screen },
    below: buildNavigator,
    options: () => ({
      headerShown: false,
      drawerPosition: 'right',
      overlayColor: shade('B3'),
    }),
  });
