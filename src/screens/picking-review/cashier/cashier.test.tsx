/*
 * Runs the cashier and review screens against a simulated backend and checks what the worker sees,
 * what the store records and what the server received. A typical test builds an order with
 * pickedOrder, queues outages or changes the task, opens a screen and presses buttons by test id.
 * An outage has to be queued before the request it is meant for. A check that something did not
 * happen needs a wait for something that does happen first, or it would pass too early.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type SubmissionParams } from '@/model/routeParams/forms';
import { type SubmissionRecord } from '@/model/Submission';
import { isOrderClosed } from '@/screens/picking/shared/isOrderClosed';
import { keloClient } from '@/services/api/clients';
import { releaseCancelled } from '@/services/batch/releaseOrder';
import { k } from '@/services/config';
import { storage } from '@/services/storage/storage';
import { store } from '@/store/store';
import { alerts, backend, pressAlertButton, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { orderForm } from '../../../../backend/forms/order';
import { skus } from '../../../../backend/world/catalogue';
import { cashierPin } from '../../../../backend/world/checkout';
import { type OrderOptions, type Task } from '../../../../backend/world/defaultTasks';
import { addBatch, addOrder } from '../../../../backend/world/orderBuilder';
import { PickingCashier } from './PickingCashier';
import { PickingCustoms } from './PickingCustoms';

const ids = testids.orderHandler;

/** A started order without footer questions, whose only line is in the cart. */
function pickedOrder(options: OrderOptions, progress: Partial<SubmissionRecord> = {}) {
  const lines = [{ sku: skus.milk, quantity: 2 }];
  // The options are spread last, so a test can replace the lines or the form as well as add
  // settings.
  const quest = addOrder(backend.world, { lines, form: { footer_questions: [] }, ...options });
  backend.world.tasks.start(quest.id, '1001');
  const form = orderForm(quest);
  const schema = {
    ...form,
    products: form.products?.map((line) => ({ ...line, questId: quest.id })),
  };
  // The progress comes last, so a test can start from a later point of the checkout, for example
  // with syncedFinalStep already true.
  const record: Partial<SubmissionRecord> = {
    productAnswers: { [skus.milk]: { 1: 2 } },
    productState: { [skus.milk]: 'IN_CART' },
    ...progress,
  };
  return { quest, schema, records: { [quest.id]: record } };
}

async function openCashier(...args: Parameters<typeof pickedOrder>) {
  // The records go to the store and the rest to the route. The quest in the params is the object
  // that the backend changes, which is why tests can read its status after a request.
  const { records, ...params } = pickedOrder(...args);
  const view = await renderScreen(PickingCashier, 'FormPickingCashier', params, {
    records,
    from: 'TabNavigator',
  });
  // record is a function so that each call reads the store as it is then, not as it was when the
  // screen opened.
  return { ...view, ...params, record: () => store.getState().submission.quests[params.quest.id] };
}

const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
const alertCount = (count: number) => waitFor(() => expect(alerts).toHaveBeenCalledTimes(count));
// A boolean: printing a React element on every failed poll would starve the backend.
const idle = () =>
  waitFor(() => expect(screen.queryByTestId(ids.buttonConfirm) === null).toBe(true));
/**
 * Matches part of the path, so '/publish' finds the final orders of whichever order sent them.
 */
const requestsTo = (path: string) => backend.world.asked.filter((each) => each.path.includes(path));

describe('the cashier outside a batch flow', () => {
  test('brings a dismissed sheet back until it is confirmed, then starts the delivery', async () => {
    const { quest, currentRoute, record } = await openCashier({
      order: { meta: { pinRequired: true } },
    });
    expect(record()?.currentStep).toBe('FormPickingCashier');
    // Cancelling only hides the sheet. The order is still unsent, so the form's button brings the
    // sheet back instead of leaving the screen.
    press(ids.buttonCancel);
    press(testids.forms.nextButton);

    fireEvent.press(await screen.findByTestId(ids.buttonConfirm));
    await idle();
    expect(backend.world.checkout.invoices.has(quest.id)).toBe(true);

    // The same button now leads on, because the final order has been accepted in the meantime.
    press(testids.forms.nextButton);
    await waitFor(() => expect(currentRoute()?.name).toBe('FormDeliveryMap'));
    await waitFor(() => expect(backend.world.deliveryCodes.has(quest.id)).toBe(true));
    await waitFor(() => expect(quest.inProgressStatus).toBe('READY_FOR_DELIVERY'));
  });

  test('sends nothing again for an order that has its final order', async () => {
    await openCashier({}, { syncedFinalStep: true });
    // The sheet is still offered for such an order. Confirming it has to close it without a
    // request or a picking event.
    press(ids.buttonConfirm);
    await idle();
    expect(requestsTo('/publish')).toEqual([]);
    expect(backend.world.pickingEvents).toEqual([]);
  });

  test('sends the events after a failed final order, and retries it on request', async () => {
    // The outage is used up by the first attempt, so the retry succeeds. Exactly two picking
    // events are expected in total.
    backend.world.outages.push({ path: '/publish', answer: 500, times: 1 });
    const { record } = await openCashier({});
    press(ids.buttonConfirm);
    await alertCount(1);
    expect(alerts.mock.lastCall?.[1]).toMatch(/^TraceId: \w+\n\nService unavailable\n\n/);
    expect(record()?.syncedFinalStep).toBe(false);

    await pressAlertButton(strings.yes);
    await waitFor(() => expect(backend.world.pickingEvents).toHaveLength(2));
    expect(record()?.syncedFinalStep).toBe(true);
  });

  test.each([false, true])('tells the customer, unless they cancelled: %s', async (isCancelled) => {
    const { records, ...order } = pickedOrder({ settings: { whatsappUpdates: true } });
    // The screen gets a copy made before the task is cancelled. With the shared object it would
    // already see the new status in its params, and not have to learn it from the server.
    const params = structuredClone(order);
    if (isCancelled) backend.world.tasks.finish(order.quest.id, 'CANCELLED');
    await renderScreen(PickingCashier, 'FormPickingCashier', params, { records });
    const { sent } = backend.world;
    // Waits for the outcome that each case does have, an alert or a message. Only then does a
    // count of 0 messages mean that none was sent.
    await waitFor(() => expect(isCancelled ? alerts.mock.calls : sent).not.toEqual([]));
    expect(sent).toHaveLength(isCancelled ? 0 : 1);
  });

  test('tells the customer once, and the platform each time', async () => {
    const { records, ...params } = pickedOrder({ settings: { whatsappUpdates: true } });
    const { progress, sent } = backend.world;
    for (const times of [1, 2, 3]) {
      // The records are supplied on the first opening only. The later two work with what the first
      // one left in the store, so they can tell that the customer has been told: progress grows
      // from 1 to 3 while sent stays at 1.
      const options = times === 1 ? { records } : {};
      await renderScreen(PickingCashier, 'FormPickingCashier', params, options);
      await waitFor(() => expect(progress).toHaveLength(times));
      await waitFor(() => expect(sent).toHaveLength(1));
      screen.unmount();
    }
  });

  // Each answer becomes one outage that is used once, in order. With one answer, the repeated
  // final order gets through; with [503, 500] both attempts fail, and the delivery starts all the
  // same.
  test.each<[string, (number | 'lost')[]]>([
    ['arrives then', [503]],
    ['had arrived', ['lost']],
    ['fails again', [503, 500]],
  ])('repeats a final order before the delivery that %s', async (_, answers) => {
    const outage = { path: '/publish', times: 1 };
    backend.world.outages.push(...answers.map((answer) => ({ ...outage, answer })));
    const post = jest.spyOn(keloClient, 'post');
    const { quest, currentRoute, record } = await openCashier({
      type: 'PERLANU_SHOPPER',
      settings: { anyCashier: true },
    });
    fireEvent.changeText(screen.getByPlaceholderText('ej. 1'), '7');
    fireEvent.press(screen.getByText(strings.confirm));
    await alertCount(1);
    await pressAlertButton(strings.no);
    // The button is pressed twice in a row, yet two requests are expected below: the refused one
    // and a single repetition.
    press(testids.forms.nextButton);
    press(testids.forms.nextButton);
    await waitFor(() => expect(currentRoute()?.name).toBe('FormDeliveryMap'));

    await waitFor(() => expect(quest.inProgressStatus).toBe('READY_FOR_DELIVERY'));
    expect(requestsTo('/publish')).toHaveLength(2);
    // The repeated one holds up the start of the delivery.
    expect(post.mock.calls.map(([, , config]) => config?.timeout)).toEqual([20_000, 10_000]);
    post.mockRestore();
    // Keeps just the matched word of each path, in the order of the requests; a path without a
    // match adds nothing. The last two words then show that the final order was repeated before
    // the delivery was started.
    const sent = backend.world.asked.flatMap(({ path }) => /publish|in-progress/.exec(path) ?? []);
    expect(sent.slice(-2)).toEqual(['publish', 'in-progress']);
    // One answer means that the order reached the checkout in the end, with register 7 on its
    // invoice and nothing left unconfirmed. Two mean that there is no invoice and the record still
    // holds the unconfirmed order.
    const isCharged = answers.length === 1;
    expect(backend.world.checkout.invoices.get(quest.id)?.cashier).toBe(isCharged ? 7 : undefined);
    expect(record()?.unconfirmedFinalOrder === undefined).toBe(isCharged);
  });

  // A row holds the response, its body and whether the cart must stay closed. After a lost
  // response, or a 409 that reports the order as final, the order may already be at the checkout,
  // so changing the cart would make the two differ. The 400 is the one answer here that opens the
  // cart again.
  test.each([
    ['lost', undefined, true],
    [409, { message: 'Order already in FINAL status' }, true],
    [408, undefined, true],
    [429, undefined, true],
    [400, undefined, false],
  ] as const)('after the response %s %j the cart is closed: %s', async (answer, body, isClosed) => {
    backend.world.outages.push({ path: '/publish', answer, body, times: 1 });
    const { record } = await openCashier({});
    press(ids.buttonConfirm);
    await alertCount(1);
    expect(isOrderClosed(record())).toBe(isClosed);
  });
});

test('a pickup order leads back to the review of its batch', async () => {
  // The final order counts as sent from the start, so the form's button can go straight on to the
  // submission screen.
  const { records, quest, schema } = pickedOrder(
    { order: { deliveryType: 'RECOGIDA' } },
    { syncedFinalStep: true },
  );
  const other = { ...addOrder(backend.world), index: 1, color: '' };
  const batchedQuests = [{ ...quest, index: 0, color: '' }, other];
  const params = { quest, schema, batchedQuests, schemas: [schema, {}], batchFlow: true };
  const options = { records, from: 'FormPickingReviewOrders' as const };
  const view = await renderScreen(PickingCashier, 'FormPickingCashier', params, options);
  press(testids.forms.nextButton);
  await waitFor(() => expect(view.currentRoute()?.name).toBe('FormSubmission'));

  const submission = view.currentRoute()?.params as SubmissionParams;
  // Compares by identity: the batch has to be passed on as the same array, not as a copy.
  expect(submission.batchedQuests).toBe(batchedQuests);
  // Calls the callback as the submission screen would when another order of the batch is pending.
  // The cashier and the submission must both be gone from the stack afterwards.
  await act(async () => submission.onPendingBatch?.(other, {}));
  expect(view.stack()).toEqual(['FormPickingReviewOrders']);
});

describe("the cashier's PIN", () => {
  const withLimit = (maxPinAtCashierAllow?: number) => ({
    settings: { pinAtCashierSettings: { pinAtCashier: true, maxPinAtCashierAllow } },
  });
  // Waits for the first alert of the test, so it suits only entries that raise one, and only
  // before another alert has been shown.
  async function enterPin(pin: string) {
    fireEvent.changeText(screen.getByLabelText(strings.validate_order), pin);
    press(ids.buttonCheckout);
    await alertCount(1);
  }

  test('has no limit unless the brand sets one', async () => {
    // 50 wrong entries are already counted. Without a limit the next one makes 51 and gives the
    // ordinary message.
    const { record } = await openCashier(withLimit(), { currentPinAtCashierAttemps: 50 });
    await enterPin('9x9');
    expect(alerts.mock.lastCall?.[0]).toBe(strings.incorrect_pin);
    expect(record()?.currentPinAtCashierAttemps).toBe(51);
  });

  test('cancels the task at the limit, and leaves only once the server has accepted', async () => {
    // Two wrong entries are counted and the limit is 3, so the next one reaches it.
    const { quest, stack } = await openCashier(withLimit(3), { currentPinAtCashierAttemps: 2 });
    await enterPin('9x9');
    // Makes the first attempt to give the task back fail. The screen has to stay open until the
    // retry is accepted, as the task would otherwise still be the worker's on the server.
    backend.world.outages.push({ path: quest.id, method: 'POST', answer: 503, times: 1 });
    await pressAlertButton(strings.goToTasks);
    await alertCount(2);
    expect(alerts.mock.lastCall?.[1]).toContain('TraceId: ');
    expect(stack()).toContain('FormPickingCashier');

    await pressAlertButton(strings.retry);
    await waitFor(() => expect(stack()).toEqual(['TabNavigator']));
    expect(quest.status).toBe('OPEN');
  });

  test.each<[string, (quest: Task) => void]>([
    ['was cancelled', ({ id }) => backend.world.tasks.finish(id, 'CANCELLED')],
    ['was taken away', (quest) => backend.world.tasks.assignTo(quest, '1002')],
  ])('leaves an order that %s, and reports the worker ready', async (_, end) => {
    const { quest, stack, record } = await openCashier(withLimit(3), {
      currentPinAtCashierAttemps: 2,
    });
    // Checks the worker in at the order's store, since the test ends by expecting one report that
    // this worker is ready.
    const checkin = { userId: '1001', store: quest.store, storeIds: [quest.store?.id] };
    await storage.set(k.storageKeys.CHECKIN_RECORD, JSON.stringify(checkin));
    // The order ends only once the screen is open. The PIN entered next is the right one, so the
    // alert can't be about a wrong PIN.
    end(quest);
    await enterPin(cashierPin);
    expect(alerts.mock.lastCall?.[0]).toBe(strings.order_is_not_available);
    await pressAlertButton(strings.goToTasks);
    expect(stack()).toEqual(['TabNavigator']);
    // A slow task list may still offer it.
    expect(record()).toMatchObject({
      cancelledReservation: quest.reservation?.date,
      currentPinAtCashierAttemps: 0,
    });
    await waitFor(() => expect(requestsTo(k.api.CONTROL_TOWER_USER_READY)).toHaveLength(1));
  });

  test('ends only its own order of a batch at the limit', async () => {
    // The app remembers what it has released: the first order's id belongs to other tests.
    addOrder(backend.world);
    // With a limit of 1, the first wrong PIN already ends the order.
    const [first, second] = addBatch(backend.world, [{}, {}], withLimit(1));
    if (!first || !second) throw new Error('The batch has two orders');
    backend.world.tasks.start(first.id, '1001');
    // The order has yet to be given back to the platform, even if its reservation has no date.
    Object.assign(first, { reservation: { userId: '1001', date: null } });
    // The screen gets its own copy of the quest, so later changes in the backend do not reach its
    // params.
    const { stack } = await renderScreen(
      PickingCashier,
      'FormPickingCashier',
      { quest: structuredClone(first), schema: {}, batchFlow: true },
      { records: { [first.id]: {}, [second.id]: {} }, from: 'TabNavigator' },
    );
    await enterPin('9x9');
    await pressAlertButton(strings.goToTasks);
    expect(stack()).toEqual(['TabNavigator']);
    const { [first.id]: ended, [second.id]: other } = store.getState().submission.quests;
    // Only the first order is marked in the store. On the server both are still in progress at
    // this point, as the next check shows.
    expect([ended?.isGivenBack, other?.isGivenBack]).toEqual([true, undefined]);
    expect([first.status, second.status]).toEqual(['IN_PROGRESS', 'IN_PROGRESS']);

    backend.world.tasks.finish(second.id, 'REVIEWING');
    // A copy of the task as listed while still in progress; the release below works from this list
    // and not from the object that the backend changes.
    const listed = structuredClone([first]);
    // Repeats the release until the server shows the first order as open. The second must keep the
    // status REVIEWING, which shows that the release did not touch the rest of the batch.
    await waitFor(async () => {
      await releaseCancelled(listed);
      expect([first.status, second.status]).toEqual(['OPEN', 'REVIEWING']);
    });
  });

  // A row holds the end of the title, the record's progress, the order's options and whether the
  // PIN is asked for. A sent flag is enough to skip the PIN, even if the response never came. An
  // order of the review type has its final order before this screen, so there the PIN is still
  // asked for.
  test.each<[string, Partial<SubmissionRecord>, OrderOptions, boolean]>([
    ['again, if it was refused', {}, {}, true],
    ['no more, once the order is paid', { syncedFinalStep: true }, {}, false],
    ['no more, if only the response was lost', { flags: ['FINAL_ORDER_SENT'] }, {}, false],
    ['after the review step', { syncedFinalStep: true }, { type: 'DASTIRO_SHOPPER' }, true],
  ])('is asked for %s', async (_, progress, options, isAsked) => {
    const count = { currentPinAtCashierAttemps: 2 };
    // The options that follow withLimit only set a type, so the PIN settings survive the spread.
    await openCashier({ ...withLimit(3), ...options }, { ...count, ...progress });
    // The PIN page and the confirmation sheet exclude each other: exactly one of them is expected
    // in each case.
    expect(screen.queryByText(strings.validate_order) !== null).toBe(isAsked);
    expect(screen.queryByTestId(ids.buttonConfirm) === null).toBe(isAsked);
    // Only the review row goes on. Its count stands at 2 of 3, and one more wrong PIN must still
    // give the ordinary message although the order is already paid.
    if (!options.type) return;
    await enterPin('9x9');
    expect(alerts.mock.lastCall?.[0]).toBe(strings.incorrect_pin);
  });

  test('forgets the wrong ones after a right one', async () => {
    const { record } = await openCashier(withLimit(3), { currentPinAtCashierAttemps: 2 });
    // Does not use enterPin, which would wait for an alert that a right PIN is not expected to
    // raise.
    fireEvent.changeText(screen.getByLabelText(strings.validate_order), cashierPin);
    press(ids.buttonCheckout);
    await waitFor(() => expect(record()?.currentPinAtCashierAttemps).toBe(0));
  });

  test('does not count a server error', async () => {
    backend.world.outages.push({ path: 'validate-token', answer: 500 });
    // The limit is 1, so if the failed request were counted, this single entry would already end
    // the order.
    const { record } = await openCashier(withLimit(1));
    await enterPin('9x9');
    expect(alerts.mock.lastCall?.[1]).toContain(strings.networkServerError);
    expect(record()?.currentPinAtCashierAttemps).toBe(0);
  });
});

describe('the review step', () => {
  // Sends the final order from the review step and returns at the first alert. A caller therefore
  // has to queue a failure beforehand, or the wait runs out.
  async function confirmReview(vtex: boolean) {
    const { records, ...params } = pickedOrder({ type: 'DASTIRO_SHOPPER', settings: { vtex } });
    const view = await renderScreen(PickingCustoms, 'FormPickingCustoms', params, { records });
    press(testids.forms.nextButton);
    fireEvent.press(await screen.findByTestId(ids.buttonConfirm));
    await alertCount(1);
    return { ...view, record: () => store.getState().submission.quests[params.quest.id] };
  }

  test('lets the worker stay when VTEX gives no status, and change the cart if it fails again', async () => {
    // The outage has no times, because the retry has to fail as well. Its empty body gives no
    // status to show in the message.
    backend.world.outages.push({ path: '/publish', answer: 500, body: {} });
    const { currentRoute, record } = await confirmReview(true);
    expect(alerts.mock.lastCall?.[1]).toBe(strings.upstream_error_retry(''));
    expect(isOrderClosed(record())).toBe(true);
    await pressAlertButton(strings.retry);
    await alertCount(2);
    // The first failure left the cart closed; after the second it is open again, so the worker can
    // change it.
    expect(isOrderClosed(record())).toBe(false);
    await pressAlertButton(strings.no);
    expect(currentRoute()?.name).toBe('FormPickingCustoms');
    expect(record()?.syncedFinalStep).toBe(false);
  });

  test('leaves an order that VTEX reports as cancelled', async () => {
    const { records, ...params } = pickedOrder({
      type: 'DASTIRO_SHOPPER',
      settings: { vtex: true },
    });
    // Cancelled before the screen opens, so the worker learns of it only from the answer to the
    // confirmed order.
    backend.world.tasks.finish(params.quest.id, 'CANCELLED');
    const { currentRoute } = await renderScreen(PickingCustoms, 'FormPickingCustoms', params, {
      records,
    });
    press(testids.forms.nextButton);
    fireEvent.press(await screen.findByTestId(ids.buttonConfirm));
    fireEvent.press(await screen.findByText(strings.continue));
    expect(currentRoute()?.name).toBe('Reservations');
    // Leaving through the notice also ends the order locally: the record keeps the date of the
    // cancelled reservation.
    expect(store.getState().submission.quests[params.quest.id]).toMatchObject({
      cancelledReservation: params.quest.reservation?.date,
    });
  });

  test('retries a failed barcode without a second final order, and goes on without it', async () => {
    // Only the barcode request fails. The final order before it is accepted, so the retry must ask
    // for the barcode alone.
    backend.world.outages.push({ path: 'checkout-barcode', answer: 500 });
    const { currentRoute, record } = await confirmReview(false);
    await pressAlertButton(strings.retry);
    await alertCount(2);
    await pressAlertButton(strings.no);

    expect(currentRoute()?.name).toBe('FormPickingCashier');
    // A single request after two barcode attempts proves that the retry did not send the order
    // again.
    expect(requestsTo('/publish')).toHaveLength(1);
    expect(record()).toMatchObject({ localState: 'FormPickingCustoms', dastiroBarCode: '' });
  });
});
