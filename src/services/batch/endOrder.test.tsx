import { act, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { useBatch } from '@/services/batch/useBatch';
import { type ScreenNavigation, type ScreenProps } from '@/services/navigation/screen.types';
import { alerts, backend, pressAlertButton, renderScreen } from '@/testing';
import { brands } from '../../../backend/world/city';
import { type OrderOptions, type Task } from '../../../backend/world/defaultTasks';
import { addBatch, addOrder } from '../../../backend/world/orderBuilder';
import { endOrder, showCancelled } from './endOrder';
import { inBatchOrder } from './orders';
import { releaseCancelled } from './releaseOrder';

let navigation: ScreenNavigation;
let shownIds: string[];

/** Any step of a task that shows the whole batch. */
function Step(props: ScreenProps<'FormDeliverySummary'>) {
  navigation = props.navigation;
  shownIds = (useBatch(props.route.params).batchedQuests ?? []).map(({ id }) => id);
  return null;
}

const dastiro: OrderOptions = { type: 'DASTIRO_SHOPPER', brand: brands.dastiro };

async function openBatch(kind?: OrderOptions) {
  const orders = addBatch(backend.world, [{}, {}], kind);
  const [first, second] = orders as [Task, Task];
  backend.world.tasks.start(first.id, '1001');
  const batchedQuests = inBatchOrder(structuredClone(orders), ['red', 'blue']);
  const [quest = first] = batchedQuests;
  const records = Object.fromEntries(orders.map(({ id }) => [id, {}]));
  const params = { quest, schema: {}, batchedQuests };
  const view = await renderScreen(Step, 'FormDeliverySummary', params, {
    records,
    from: 'TabNavigator',
  });
  return { ...view, first, second, quest };
}

test('a batch goes on without a cancelled order, which is reported until the platform lets it go', async () => {
  const { first, second, quest, stack } = await openBatch(dastiro);
  backend.world.picking.cancelledOrders.add(first.id);
  expect(shownIds).toEqual([first.id, second.id]);
  backend.world.outages.push({ path: first.id, method: 'POST', answer: 503 });
  act(() => showCancelled(quest, navigation));
  await pressAlertButton(strings.ok);
  expect(shownIds).toEqual([second.id]);
  expect(stack()).toEqual(['TabNavigator', 'FormDeliverySummary']);

  const listed = structuredClone([first, second]);
  await releaseCancelled(listed);
  expect(first.status).toBe('IN_PROGRESS');
  backend.world.outages.length = 0;
  await waitFor(async () => {
    await releaseCancelled(listed);
    expect(first.status).toBe('CANCELLED');
  });
  // A response may be older than that, and must not end the rest of the batch.
  await releaseCancelled(listed);
  expect(second.status).toBe('IN_PROGRESS');
});

test('an order that only the cashier knows to be cancelled does not take its batch along', async () => {
  // Another id than in the test above, whose release is remembered.
  addOrder(backend.world);
  const { first, second, quest } = await openBatch();
  endOrder(quest);
  const listed = structuredClone([first, second]);
  await waitFor(async () => {
    await releaseCancelled(listed);
    expect(backend.world.asked.length).toBeGreaterThan(3);
  });
  expect([first.status, second.status]).toEqual(['IN_PROGRESS', 'IN_PROGRESS']);
  backend.world.tasks.finish(second.id, 'REVIEWING');
  await waitFor(async () => {
    await releaseCancelled(listed);
    expect([first.status, second.status]).toEqual(['OPEN', 'REVIEWING']);
  });
});

test('a notice that is closed late leaves the task alone that was opened meanwhile', async () => {
  const { second, quest, stack, navigate } = await openBatch();
  act(() => showCancelled(quest, navigation));
  const other = { ...second, id: 'other' };
  await navigate('TabNavigator');
  await navigate('FormBody', { quest: other, schema: {} });
  await pressAlertButton(strings.ok);
  expect(alerts).toHaveBeenCalledTimes(1);
  expect(stack()).toEqual(['TabNavigator', 'FormBody']);
});
