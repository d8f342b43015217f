/*
 * Renders the review screen for a batch of two orders against the test backend, and checks where
 * its rows, its start button and the back press lead. The tests open the screen through
 * openReview, which adds both tasks to the backend world, stores their progress and returns
 * helpers to press the second row and to read both steps from the store. The back button module is
 * mocked so that a test can call the handler that the screen registered.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type StepHeaderParams } from '@/model/routeParams/task';
import { type SubmissionRecord } from '@/model/Submission';
import { store } from '@/store/store';
import { backend, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { orderForm } from '../../../../backend/forms/order';
import { skus } from '../../../../backend/world/catalogue';
import { type OrderOptions } from '../../../../backend/world/defaultTasks';
import { addBatch } from '../../../../backend/world/orderBuilder';
import { PickingReviewOrders } from './PickingReviewOrders';

/**
 * Jest hoists the mock below above the imports, and its factory may only refer to outer variables
 * whose name starts with "mock". The object is read when onBackPress is called, by which time it
 * has its value.
 */
const mockBackPress: { handler?: () => boolean } = {};
jest.mock('@/platform/lifecycle/backButton', () => ({
  onBackPress(handler: () => boolean) {
    mockBackPress.handler = handler;
    // Unsubscribing clears the handler, so an undefined handler means that no back handler is
    // registered at that moment.
    return () => delete mockBackPress.handler;
  },
}));

type Progress = Partial<SubmissionRecord>;

/**
 * Both orders share the same options, and progress is matched to them by index. An order without
 * an entry starts with an empty record.
 */
async function openReview(
  shared: OrderOptions,
  progress: Progress[],
  { returnToStore = false, isLastOne = false } = {},
) {
  const tasks = addBatch(backend.world, [{}, {}], shared);
  const batchedQuests = tasks.map((task, index) => {
    backend.world.tasks.assignTo(task, '1001');
    return { ...task, index, color: '#000000' };
  });
  const [first, second] = batchedQuests;
  if (!first || !second) throw new Error('The batch has two orders');
  // Follows the whole batch and not the list below. When only the second order is listed, at index
  // 0, its form is still schemas[1].
  const schemas = tasks.map(orderForm);
  // A return lists only some of the batch's orders, and a cancelled one is gone.
  const listed = returnToStore || isLastOne ? [second] : batchedQuests;
  const view = await renderScreen(
    PickingReviewOrders,
    'FormPickingReviewOrders',
    { quest: first, schema: orderForm(first), batchedQuests: listed, schemas, returnToStore },
    {
      records: Object.fromEntries(tasks.map(({ id }, index) => [id, progress[index] ?? {}])),
      from: 'TabNavigator',
    },
  );
  const pressSecond = () =>
    fireEvent.press(
      screen.getByText(new RegExp(`${second.pickingAndDelivery?.externalDeliveryId}`)),
    );
  // Reads the store anew at each call and covers both orders, including one that the screen does
  // not list.
  const steps = () => tasks.map(({ id }) => store.getState().submission.quests[id]?.currentStep);
  return { ...view, first, second, schemas, pressSecond, steps };
}

const injection = { settings: { orderInjectionPickingSplit: true } };

test("sends each customer's PIN by that order's own phone number, once", async () => {
  // An order at the cashier step has no review work left, which is what enables the start button.
  const closed: Progress = { localState: 'FormPickingCashier' };
  const { second, steps, currentRoute } = await openReview(
    { settings: { isSummaryEnabled: true }, order: { meta: { pinRequired: true } } },
    [{ ...closed, flags: ['INVALID_PHONE_NUMBER'] }, closed],
  );
  const button = screen.getByTestId(testids.orderHandler.startDelivery);
  fireEvent.press(button);
  // The second tap comes before the reports have ended and must not send them again: two orders
  // leave exactly two progress entries.
  fireEvent.press(button);

  // Checked without waiting, so the screen has to move on before the steps are written. Those are
  // awaited on the next line.
  expect(currentRoute()?.name).toBe('FormDeliverySummary');
  await waitFor(() => expect(steps()).toEqual(['FormDeliverySummary', 'FormDeliverySummary']));
  // The records differ only in the invalid phone number flag of the first order, so a code for the
  // second alone shows that the flag is read per order.
  await waitFor(() => expect([...backend.world.deliveryCodes.keys()]).toEqual([second.id]));
  expect(backend.world.progress).toHaveLength(2);
});

test("repeats the batch's lost final orders together, and only then starts the delivery", async () => {
  const lost: Progress = {
    localState: 'FormPickingCashier',
    unconfirmedFinalOrder: { skus: [], quest_id: 'unknown' },
  };
  const { currentRoute } = await openReview({}, [lost, lost]);
  const { asked, outages } = backend.world;
  // Publish answers with 503 twice, and the batch must still reach the delivery map.
  outages.push({ path: '/publish', answer: 503, times: 2 });
  const button = screen.getByTestId(testids.orderHandler.startDelivery);
  fireEvent.press(button);
  fireEvent.press(button);
  // The review stays open right after the taps, because the final orders go out before the
  // delivery starts.
  expect(currentRoute()?.name).toBe('FormPickingReviewOrders');
  await waitFor(() => expect(currentRoute()?.name).toBe('FormDeliveryMap'));
  // Reduces each matching path to its keyword and drops the others. The expected list then proves
  // that both publish requests precede the first in-progress one, and that the second tap added
  // none.
  const sent = () => asked.flatMap(({ path }) => /publish|in-progress/.exec(path) ?? []);
  await waitFor(() => expect(sent()).toEqual(['publish', 'publish', 'in-progress', 'in-progress']));
});

test('an order with pending products leads back to the pending tab', async () => {
  const { pressSecond, currentRoute, steps } = await openReview(injection, [
    { productState: { [skus.milk]: 'IN_CART' } },
    { productState: { [skus.milk]: 'PENDING' } },
  ]);
  // Opening the review already writes its step to both orders.
  expect(steps()).toEqual(['FormPickingReviewOrders', 'FormPickingReviewOrders']);
  expect(screen.getAllByText(strings.orderWithPendings)).toHaveLength(1);

  pressSecond();
  expect(currentRoute()).toMatchObject({
    name: 'FormPickingProductList',
    params: { showTab: 'NOT_AVAILABLE' },
  });
  // The whole batch returns to picking, not just the order that was pressed.
  expect(steps()).toEqual(['FormPickingProductList', 'FormPickingProductList']);
});

const paid: Progress = { localState: 'FormPickingCashier', syncedFinalStep: true };

// Only the second order is listed, with its milk still pending. Unpaid, it opens the product list;
// once paid and synced, the press leaves the worker on the review.
test.each([
  [{}, 'FormPickingProductList'],
  [paid, 'FormPickingReviewOrders'],
])(
  "a split batch's last order with pending products and %j leads to %s",
  async (progress, route) => {
    const pending: Progress = { productState: { [skus.milk]: 'PENDING' }, ...progress };
    const options = { isLastOne: true };
    const { pressSecond, currentRoute } = await openReview(injection, [{}, pending], options);
    pressSecond();
    expect(currentRoute()?.name).toBe(route);
  },
);

// The last column tells whether the screen takes over the back button. It does so while at least
// one order is unpaid, and then a paid order goes back to picking with the other. With both paid,
// going back leaves the review and the steps stay as they are.
test.each<[string, Progress[], string, boolean]>([
  ['a batch', [{}, {}], 'FormPickingProductList', true],
  ['a batch with one order paid', [paid, {}], 'FormPickingProductList', true],
  ['a paid batch', [paid, paid], 'TabNavigator', false],
])('going back from the review of %s', async (_, progress, route, isOverridden) => {
  const { currentRoute, steps } = await openReview({}, progress);
  const { customGoBack } = currentRoute()?.params as StepHeaderParams;
  expect(mockBackPress.handler !== undefined).toBe(isOverridden);
  // Without a registered handler the header's customGoBack is called instead, so all three cases
  // go through one line.
  await act(async () => (mockBackPress.handler ?? customGoBack)?.());
  expect(currentRoute()?.name).toBe(route);
  const step = isOverridden ? 'FormPickingProductList' : 'FormPickingReviewOrders';
  expect(steps()).toEqual([step, step]);
});

test('a returned order opens its evidence with its own form, and keeps its step', async () => {
  const { pressSecond, currentRoute, schemas, steps } = await openReview(injection, [], {
    returnToStore: true,
  });
  expect(screen.queryByTestId(testids.orderHandler.startDelivery)).toBeNull();

  pressSecond();
  expect(currentRoute()?.name).toBe('FormUploadEvidence');
  // Compares by identity. The returned order is first in the list but second in the batch, so
  // taking the form by list index would give schemas[0] and fail.
  expect((currentRoute()?.params as { schema: unknown }).schema).toBe(schemas[1]);
  // Unlike a normal review, that of a return writes no step, neither on opening nor on the press.
  expect(steps()).toEqual(['', '']);
});
