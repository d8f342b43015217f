/*
 * Checks how an order leaves a batch, in the app and on a simulated platform. openBatch renders a
 * small step that notes which orders it shows; the tests then change the platform's tasks
 * directly, queue failing answers, and call the functions that end or release orders. The orders
 * it returns as first, second and third are the platform's live objects, whereas quest and the
 * structuredClone lists are snapshots, like responses that the app received earlier. Many cases
 * depend on that difference in age.
 */
import { act, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { type ApiError } from '@/services/api/result';
import { useBatch } from '@/services/batch/useBatch';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { readRecord } from '@/store/readRecord';
import { alerts, backend, pressAlertButton, renderScreen } from '@/testing';
import { brands } from '../../../backend/world/city';
import { type OrderOptions, type Task } from '../../../backend/world/defaultTasks';
import { addBatch, addOrder } from '../../../backend/world/orderBuilder';
import { softReject } from '../../../backend/world/submissions';
import { endOrder, endOwnOrder, showOver } from './endOrder';
import { inBatchOrder } from './orders';
import { endIfOver, standingAfter } from './refusals';
import { releaseCancelled, releaseOrder } from './releaseOrder';
import { updateQuestInProgressStatus } from './reports';
import { markAsTaken } from './takenOrders';

/**
 * Overwritten on each render of Step, so it holds what the step showed last.
 */
let shownIds: string[];

/** Any step of a task that shows the whole batch. */
function Step(props: ScreenProps<'FormDeliverySummary'>) {
  shownIds = (useBatch(props.route.params).batchedQuests ?? []).map(({ id }) => id);
  return null;
}

/**
 * Tests with this kind expect a released order to become CANCELLED; those with the default kind
 * expect OPEN.
 */
const dastiro: OrderOptions = { type: 'DASTIRO_SHOPPER', brand: brands.dastiro };

/**
 * Raised after use: the first call adds no extra orders, the second 3, the third 6. Three is also
 * the size of the largest batch opened here.
 */
let batchesOpened = 0;

async function openBatch(kind?: OrderOptions, size = 2) {
  // The app remembers what it has released, so each test needs ids of its own.
  for (let count = 3 * batchesOpened++; count > 0; count -= 1) addOrder(backend.world);
  const orders = addBatch(backend.world, Array<OrderOptions>(size).fill({}), kind);
  const [first, second, third] = orders as [Task, Task, Task?];
  // Starting one order puts its batch in progress; later expectations rely on the second order
  // being IN_PROGRESS too.
  backend.world.tasks.start(first.id, '1001');
  // Cloned so that later changes to the platform's tasks do not reach the orders that the app
  // holds.
  const batchedQuests = inBatchOrder(structuredClone(orders), ['red', 'blue']);
  const [quest = first] = batchedQuests;
  const records = Object.fromEntries(orders.map(({ id }) => [id, {}]));
  const params = { quest, schema: {}, batchedQuests };
  const view = await renderScreen(Step, 'FormDeliverySummary', params, {
    records,
    from: 'TabNavigator',
  });
  return { ...view, first, second, third, quest };
}

test('a batch goes on without a cancelled order, which is reported until the platform lets it go', async () => {
  const { first, second, quest, stack } = await openBatch(dastiro);
  backend.world.picking.cancelledOrders.add(first.id);
  expect(shownIds).toEqual([first.id, second.id]);
  // Without times the outage lasts until the list of outages is emptied, so the report from
  // showOver and the first releaseCancelled both fail.
  backend.world.outages.push({ path: first.id, method: 'POST', answer: 503 });
  act(() => showOver(quest, 'ended'));
  await pressAlertButton(strings.ok);
  expect(shownIds).toEqual([second.id]);
  expect(stack()).toEqual(['TabNavigator', 'FormDeliverySummary']);

  // Taken while both orders are in progress and used again after the release, when it is out of
  // date.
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

test('a list that loads during a lost report waits for it, and repeats it once', async () => {
  const { first, second, quest } = await openBatch(dastiro);
  const { asked, outages, picking } = backend.world;
  picking.cancelledOrders.add(first.id);
  outages.push({ path: first.id, method: 'POST', answer: 503, times: 1 });
  act(() => endOrder(quest));
  const listed = structuredClone([first, second]);
  const onReleased = jest.fn();
  // Two lists load while the first report is still under way. Both must wait for it and share a
  // single repeat, hence the two POST requests, 503 and then 200, and one onReleased call for each
  // list.
  await Promise.all([releaseCancelled(listed, onReleased), releaseCancelled(listed, onReleased)]);
  expect(first.status).toBe('CANCELLED');
  expect(onReleased).toHaveBeenCalledTimes(2);
  const reports = asked.filter(({ method, path }) => method === 'POST' && path.includes(first.id));
  expect(reports.map(({ status }) => status)).toEqual([503, 200]);
});

test('a lost response does not cost the worker the order that they took again', async () => {
  const { first, second, quest } = await openBatch(dastiro);
  const { outages, picking } = backend.world;
  picking.cancelledOrders.add(first.id);
  // Here the platform carries out the request and only the answer goes missing, so the order
  // becomes CANCELLED although the app sees a failure.
  outages.push({ path: first.id, method: 'POST', answer: 'lost', times: 1 });
  const listed = structuredClone([first, second]);
  act(() => endOrder(quest));
  await waitFor(() => expect(first.status).toBe('CANCELLED'));
  // The new date sets this reservation apart from the one in listed, which was cloned before.
  Object.assign(first, { status: 'RESERVED', reservation: { userId: '1001', date: 'later' } });
  const onReleased = jest.fn();
  await releaseCancelled(listed, onReleased);
  expect(first.status).toBe('RESERVED');
  expect(onReleased).toHaveBeenCalled();
});

test('a response that is older than the reservation does not prove that the order was let go', async () => {
  const { first, second, quest } = await openBatch(dastiro);
  backend.world.picking.cancelledOrders.add(first.id);
  const { reservation, status } = first;
  Object.assign(first, { reservation: null, status: 'OPEN' });
  // The list still shows the reservation that the platform's own order lacks at this moment.
  const listed = structuredClone([{ ...first, reservation, status }, second]);
  const count = backend.world.asked.length;
  act(() => endOrder(quest));
  // The reservation must stay away until the request of endOrder has gone out, otherwise the app
  // would never meet the state without it.
  await waitFor(() => expect(backend.world.asked).not.toHaveLength(count));
  await releaseCancelled(listed);
  Object.assign(first, { reservation, status });
  await releaseCancelled(listed);
  expect(first.status).toBe('CANCELLED');
});

const onTheWay = (order: Quest) => updateQuestInProgressStatus(order, 'ENROUTE_TO_DROPOFF');

test.each<[string, (order: Task) => unknown, string]>([
  [
    'submitted from another phone',
    ({ id }) => backend.world.tasks.finish(id, 'REVIEWING'),
    strings.you_have_already_submitted_this_task_previously,
  ],
  [
    'given to another worker',
    (order) => backend.world.tasks.assignTo(order, '1002'),
    strings.dastiro_task_cancelled,
  ],
])('a refused report ends an order that was %s, and says so once', async (_, change, text) => {
  const { first, second, quest, stack } = await openBatch({ order: { allowResubmission: true } });
  change(first);
  // Both reports start before either has an answer. The second must learn the outcome from the
  // first, so a single PUT is sent and one alert is shown.
  const [, behind] = await act(() => Promise.all([onTheWay(quest), onTheWay(quest)]));
  expect(behind.error?.isOrderOver).toBe(true);
  expect(backend.world.asked.filter(({ method }) => method === 'PUT')).toHaveLength(1);
  expect(alerts).toHaveBeenCalledTimes(1);
  expect(alerts.mock.lastCall?.[1]).toBe(text);
  await pressAlertButton(strings.ok);
  expect(shownIds).toEqual([second.id]);
  expect(stack()).toEqual(['TabNavigator', 'FormDeliverySummary']);

  // With the notice closed, a further report still answers that the order is over, but raises no
  // second alert.
  const { error } = await onTheWay(quest);
  expect(error?.isOrderOver).toBe(true);
  expect(await endIfOver(quest)).toBe(true);
  expect(alerts).toHaveBeenCalledTimes(1);
});

test('a report that is refused for another reason ends nothing', async () => {
  const { first, second, quest } = await openBatch();
  // The refusal comes without any change to the task, so the order is still this worker's and
  // isOrderOver stays unset.
  backend.world.outages.push({ path: first.id, method: 'PUT', answer: 409, times: 1 });
  const { error } = await onTheWay(quest);
  expect([error?.statusCode, error?.isOrderOver]).toEqual([409, undefined]);
  expect(alerts).not.toHaveBeenCalled();
  expect(shownIds).toEqual([first.id, second.id]);
});

test('a refused submission does not end a visit, which is open until it is submitted', async () => {
  const refusal = { statusCode: 422 } as ApiError;
  const visit = backend.world.tasks.getOrThrow('1-audit');
  expect(await standingAfter(refusal, visit)).toBe('expected');
});

test("the worker's own cancellation ends what the platform took with it, but not what was handed in", async () => {
  const { first, second, third, quest } = await openBatch({}, 3);
  // The rest of a batch is ended only for orders found among the store's reservations, so the
  // worker's list is loaded first.
  await getQuestsByUser({ userId: '1001' });
  // Handed in before the release, which takes the third order along but must leave this one alone.
  backend.world.tasks.finish(second.id, 'REVIEWING');
  backend.world.tasks.release(first.id, '1001');
  act(() => endOwnOrder(quest));
  // The worker's own order goes at once; the third stays until the app has asked the platform for
  // its standing.
  expect(shownIds).toEqual([second.id, third?.id]);
  await waitFor(() => expect(shownIds).toEqual([second.id]));
  const isGivenBack = ({ id }: Task) => readRecord(id)?.isGivenBack;
  expect([first, second, third as Task].map(isGivenBack)).toEqual([true, undefined, true]);
});

test('an order that only the cashier knows to be cancelled does not take its batch along', async () => {
  const { first, second, quest } = await openBatch();
  act(() => endOrder(quest));
  const listed = structuredClone([first, second]);
  // Waits for more than three requests, so that the unchanged statuses below are not merely
  // checked too early.
  await waitFor(async () => {
    await releaseCancelled(listed);
    expect(backend.world.asked.length).toBeGreaterThan(3);
  });
  expect([first.status, second.status]).toEqual(['IN_PROGRESS', 'IN_PROGRESS']);
  // With the other order handed in, nothing in the batch is held up any longer and the owed
  // release goes through.
  backend.world.tasks.finish(second.id, 'REVIEWING');
  await waitFor(async () => {
    await releaseCancelled(listed);
    expect([first.status, second.status]).toEqual(['OPEN', 'REVIEWING']);
  });
});

test('an order sent back after its rejection is only released if it is cancelled since', async () => {
  const { first, second, quest } = await openBatch();
  backend.world.tasks.finish(second.id, 'REVIEWING');
  // Before the worker has closed the notice of the rejection.
  softReject(backend.world, first);
  expect(await releaseOrder(quest)).toBe(false);
  act(() => endOrder(quest));
  // Cloned after the rejection, unlike quest. The ending noted for quest therefore must not
  // release the order as it stands now; ending listed itself does.
  const listed = structuredClone(first);
  await releaseCancelled([listed]);
  expect(first.status).toBe('IN_PROGRESS');

  backend.world.outages.push({ path: first.id, method: 'POST', answer: 503, times: 1 });
  act(() => endOrder(listed));
  await waitFor(async () => {
    await releaseCancelled([listed]);
    expect(first.status).toBe('OPEN');
  });
});

test('a notice that is closed late leaves the task alone that was opened meanwhile', async () => {
  const { second, quest, stack, navigate } = await openBatch();
  act(() => showOver(quest, 'ended'));
  // Has an id of its own, so closing the notice finds no open task for the ended order and leaves
  // the stack untouched.
  const other = { ...second, id: 'other' };
  await navigate('TabNavigator');
  await navigate('FormBody', { quest: other, schema: {} });
  await pressAlertButton(strings.ok);
  expect(alerts).toHaveBeenCalledTimes(1);
  expect(stack()).toEqual(['TabNavigator', 'FormBody']);
});

/** An order whose batch is done otherwise, and its reservation without a date. */
async function openUndated() {
  const { first, second } = await openBatch();
  backend.world.tasks.finish(second.id, 'REVIEWING');
  // Clears the date on the platform's order first and then clones it, so both sides lack it.
  const forget = () => {
    if (first.reservation) first.reservation.date = null;
    return structuredClone(first);
  };
  const takeAgain = () => {
    backend.world.tasks.assignTo(first, '1001');
    return forget();
  };
  return { first, quest: forget(), takeAgain };
}

test('an order that was given back and taken again is not given back once more', async () => {
  const { first, quest, takeAgain } = await openUndated();
  backend.world.tasks.release(first.id, '1001');
  act(() => endOwnOrder(quest));
  // The argument is evaluated first, so the order is taken again before the list is processed.
  // Neither reservation has a date to tell them apart.
  await releaseCancelled([takeAgain()]);
  expect(first.status).toBe('RESERVED');
});

test.each([
  ['the platform took away', false],
  ['the worker gave up at the till', true],
])('an order without a date that %s is released from a list', async (_, isGivenBack) => {
  const { first, quest, takeAgain } = await openUndated();
  // The report sent by endOrder itself fails once, which leaves the release to the list.
  backend.world.outages.push({ path: first.id, method: 'POST', answer: 503, times: 1 });
  act(() => endOrder(quest, isGivenBack));
  await waitFor(async () => {
    await releaseCancelled([quest]);
    expect(first.status).toBe('OPEN');
  });

  // A release still marked as owed would give the order back again after the worker retakes it.
  expect(readRecord(first.id)?.isReleaseOwed).toBeFalsy();

  takeAgain();
  // From here the same undated quest stands for a new reservation: a list must leave it alone, yet
  // ending it once more must release it again, despite the earlier release.
  markAsTaken(quest);
  await releaseCancelled([quest]);
  expect(first.status).toBe('RESERVED');
  act(() => endOrder(quest, isGivenBack));
  await waitFor(() => expect(first.status).toBe('OPEN'));
});
