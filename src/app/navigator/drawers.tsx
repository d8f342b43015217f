import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  useDrawerStatus,
} from '@react-navigation/drawer';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { onDemand } from '@/lib/onDemand';
import { type NavigatorNode } from '@/model/routes';
import { clipped } from '@/platform/display/clipped';
import { canSwipeDrawers } from '@/platform/display/drawerSwipe';
import { type OrderDetailsScanProps } from '@/screens/picking-review/drawer/OrderDetailsScan';
import { shade } from '@/theme/color';
import { build, mountAfterParent, type NavigatorProps } from './build';
import { type RouteComponent } from './routeOnDemand';
import { screenFor } from './screens';
import { buildNavigator } from './stacks';

const { Navigator, Screen } = createDrawerNavigator();

const OrderDetailsScan = onDemand(() =>
  import('@/screens/picking-review/drawer/OrderDetailsScan').then((m) => m.OrderDetailsScan),
);

type PanelProps = DrawerContentComponentProps & Pick<OrderDetailsScanProps, 'step' | 'inFlowType'>;

function Panel({ state, navigation, step, inFlowType }: PanelProps) {
  const isOpen = useDrawerStatus() === 'open';
  // A swipe reveals the panel before it counts as open. Without one, it mounts on first use.
  const [isMounted, setMounted] = useState(canSwipeDrawers);
  if (isOpen && !isMounted) setMounted(true);
  useEffect(() => OrderDetailsScan.preload(), []);

  // The step's own params, not the drawer's: the map and the door change orders with `setParams`.
  const params = state.routes[0]?.params as OrderDetailsScanProps['params'] | undefined;
  if (!isMounted || !params?.quest) return null;
  return (
    <OrderDetailsScan
      {...{ step, inFlowType, params, isOpen }}
      navigation={navigation as OrderDetailsScanProps['navigation']}
    />
  );
}

/** Right-hand drawer with the order details, over the picking and delivery steps. */
function withPanel(step: string, { kind }: NavigatorNode) {
  const inFlowType = kind === 'deliveryDrawer' ? 'DELIVERY' : 'PICKING';
  const renderPanel = (props: DrawerContentComponentProps) => (
    <Panel {...props} step={step} inFlowType={inFlowType} />
  );
  return function OrderDrawer(props: NavigatorProps) {
    return (
      // The closed panel is off screen, where a browser would let the page scroll to it.
      <View style={[{ flex: 1 }, clipped]}>
        <Navigator {...(props as object)} drawerContent={renderPanel}>
          {props.children}
        </Navigator>
      </View>
    );
  };
}

export const buildDrawer = (name: string, node: NavigatorNode): RouteComponent =>
  build(name, node, {
    components: { Navigator: withPanel(name, node), Screen },
    // Steps hand their header its callbacks through `setParams` when they mount.
    screen: (route) => mountAfterParent(screenFor(name, route)),
    buildChild: buildNavigator,
    options: () => ({
      headerShown: false,
      drawerPosition: 'right',
      drawerType: 'front',
      overlayColor: shade('B3'),
    }),
  });
