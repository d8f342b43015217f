/*
 * Checks which order the side panel shows when it is opened over a picking or delivery step. Each
 * row seeds the saved progress of the first two orders, may press one order's chip, and gives the
 * index of the order expected in the panel. The test opens the panel, picks the third order inside
 * it, then closes and reopens it to see that the step's own order is back.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { componentTheme } from '@/app-components/theme';
import { type OrderStepParams } from '@/model/routeParams/task';
import { type SubmissionRecord } from '@/model/Submission';
import { customerNameOf } from '@/screens/delivery/shared/orderRules';
import { renderScreen } from '@/testing';
import { startDeliveries } from '@/testing/deliveries';
import { buildDrawer } from './drawers';

// Babel transforms lazy modules on first import, which can exceed the test timeout.
beforeAll(() => import('@/screens/picking-review/drawer/OrderDetailsScan'));

const collected = { pickedOut: true };
const delivered = { ...collected, isReady: true, delivered: true };

type Step = 'FormPickingProductList' | 'FormDeliveryPickupOrder' | 'FormDeliverySummary';
type Progress = Partial<SubmissionRecord>;

// For example, in the `FormDeliveryPickupOrder` row order 0 is already picked out and order 1 is
// not, so index 1 is expected. In the last row order 0 is delivered, which again leaves order 1.
test.each<[Step, RegExp | undefined, Progress, Progress, number]>([
  ['FormPickingProductList', undefined, {}, {}, 0],
  ['FormPickingProductList', /^Mateo R/, {}, {}, 1],
  ['FormDeliveryPickupOrder', undefined, collected, {}, 1],
  ['FormDeliverySummary', undefined, {}, {}, 0],
  ['FormDeliverySummary', undefined, delivered, collected, 1],
])('each time, the drawer of %s opens with the order on screen', async (...row) => {
  const [step, chip, first, second, shown] = row;
  const { params, orders } = startDeliveries(3);
  const names = orders.map(customerNameOf);
  const node = { kind: 'deliveryDrawer', routes: { PickingList: 'screen' } } as const;
  const Drawer = buildDrawer(step, node);
  await Drawer.preload?.();
  const nested = { screen: 'PickingList', params } as never;
  const { currentRoute } = await renderScreen<Step>(() => <Drawer />, step, nested, {
    records: { [orders[0].id]: first, [orders[1].id]: second, [orders[2].id]: collected },
  });
  // The step mounts one commit after the drawer and only then puts `toggleDrawer` in its params,
  // so an earlier toggle would do nothing.
  await waitFor(() => expect(currentRoute()?.params).toHaveProperty('toggleDrawer'));
  if (chip) fireEvent.press(screen.getByText(chip));

  const toggle = () =>
    act(async () => (currentRoute()?.params as OrderStepParams).toggleDrawer?.());
  // The drawer's animation does not run in tests, so the panel stays transparent.
  const hidden = { includeHiddenElements: true };
  const shownName = () => screen.findByTestId(componentTheme.testids.drawer.name, hidden);
  await toggle();
  expect(await shownName()).toHaveTextContent(names[shown]!);
  fireEvent.press(screen.getByText(names[2]!, hidden));
  expect(await shownName()).toHaveTextContent(names[2]!);
  // The first toggle closes the panel and the second reopens it.
  await toggle();
  await toggle();
  expect(await shownName()).toHaveTextContent(names[shown]!);
});
