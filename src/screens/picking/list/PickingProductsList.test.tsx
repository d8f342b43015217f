/*
 * Runs the picking list against a simulated backend and the real store, and checks what reaches
 * the server, the saved records, the alerts and the navigation stack. `openList` builds a batch,
 * seeds one saved record for each order and renders the screen; the tests then press texts or
 * dispatch actions as if a message had arrived. The tests of suggestions go through
 * `chooseSecondOrder`, which first replays the choice of an order. Outages and statuses must be in
 * place before the render, because opening the list already reports new orders.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { componentStrings, strings } from '@/locales';
import { COMMS_ORIGINS } from '@/model/Comms';
import { type PickingListParams, type ProductDetailParams } from '@/model/routeParams/picking';
import { type SubmissionRecord } from '@/model/Submission';
import { type SettingsLevel } from '@/model/TaskSettings';
import { actions, store } from '@/store';
import { readRecord } from '@/store/readRecord';
import { alerts, backend, pressAlertButton, renderScreen } from '@/testing';
import { k, storage } from '@/utils';
import { orderForm } from '../../../../backend/forms/order';
import { skus } from '../../../../backend/world/catalogue';
import { stockoutSettings } from '../../../../backend/world/defaultTasks';
import { addBatch, addOrder } from '../../../../backend/world/orderBuilder';
import { FormSection } from './FormSection';
import { PickingProductsList } from './PickingProductsList';

jest.mock('./usePreloadedScreens', () => ({ usePreloadedScreens: () => {} }));
// The refresh of the task list that follows a status would outlive the test.
jest.mock('@/services/api/reservations');

const { milk, coffee } = skus;
const ANA = '1001';

type Setup = {
  settings?: SettingsLevel;
  /** What another phone has reported of each order. */
  statuses?: string[];
  /**
   * Spread last over the default route params, so a test can replace any of them.
   */
  params?: Partial<PickingListParams>;
  session?: object;
};

/** Opens a batch of milk and coffee orders, one for each record. */
async function openList(
  progress: Partial<SubmissionRecord>[],
  { settings, statuses = [], params, session }: Setup = {},
) {
  // The restore test depends on the 3: it expects that quantity back when there is stock.
  const lines = [{ sku: milk, quantity: 3 }, { sku: coffee }];
  const tasks = addBatch(
    backend.world,
    progress.map(() => ({})),
    { type: 'PICKING_SHOPPER', lines, settings },
  );
  const ids = tasks.map(({ id }) => id);
  // Only the first task is started here. Statuses are matched by position, so a shorter list
  // leaves the later orders without a report.
  backend.world.tasks.start(ids[0]!, ANA);
  statuses.forEach((status, at) => backend.world.tasks.progress(ids[at]!, ANA, status));
  const batchedQuests = tasks.map((task, index) => ({ ...task, index, color: 'red' }));
  const quest = batchedQuests[0]!;
  const schemas = tasks.map(orderForm);
  store.dispatch(actions.SubmissionActions.setQuestBatchId(quest.batching?.batchId ?? ''));
  await storage.set(k.storageKeys.INSTRUCTIONS_BATCHING_SHOWED, 'true');
  // The pending tab's tour hides toasts when it starts.
  await storage.set(k.storageKeys.VALIDATE_REMPLACEMENTS_TOOLTIP, 'true');
  // The default record belongs to an order whose list was already open. A test passes `localState:
  // ''` to get a new order, since its progress is spread over the default.
  const records = Object.fromEntries(
    ids.map((id, at) => [id, { localState: 'FormPickingProductList', ...progress[at] } as const]),
  );
  const view = await renderScreen(
    PickingProductsList,
    'FormPickingProductList',
    { quest, schema: schemas[0]!, batchedQuests, schemas, ...params },
    { records, session },
  );
  // The cast spares the tests a check for undefined, but there are only as many ids as progress
  // entries: with a single entry, `ids[1]` is undefined.
  return { ...view, ids: ids as [string, string] };
}

/**
 * The async `act` lets promises that the handler started settle before the next step. `getByText`
 * throws unless exactly one element matches, so each press also proves that its text is on screen.
 */
const press = (text: string | RegExp) => act(async () => fireEvent.press(screen.getByText(text)));

const picked = { productState: { [milk]: 'IN_CART', [coffee]: 'IN_CART' } } as const;
/**
 * Coffee stays in the cart, so milk is the one product that can be restored.
 */
const milkRemoved = { productState: { [milk]: 'DELETED', [coffee]: 'IN_CART' } } as const;
const inCartTab = { params: { showTab: 'IN_CART' } } as const;

// The first order is new and the second is already at the cashier. One alert for two orders shows
// that only the new one was reported.
test('reports the start of new orders only, and counts a failed report as made', async () => {
  backend.world.outages.push({ path: '/in-progress', answer: 500 });
  const { ids } = await openList([{ localState: '' }, { localState: 'FormPickingCashier' }]);
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(1));
  // The second argument of an alert is its message.
  expect(alerts.mock.calls[0]?.[1]).toMatch(/SOL-701\n\nTraceId: \w+$/);
  expect(ids.map((id) => readRecord(id)?.localState)).toEqual([
    'FormPickingProductList',
    'FormPickingCashier',
  ]);
  // The new order's products are set up as `IN_LIST` although its report failed. The other record
  // was seeded without product states and still has none, so it was left alone.
  expect(ids.map((id) => readRecord(id)?.productState[milk])).toEqual(['IN_LIST', undefined]);
});

// After a 503 or a 429 the shopper can carry on, and the product page stays open. A 422 puts the
// reservations screen in its place, above the list.
test.each([
  [503, ['FormPickingProductList', 'FormPickingProductDetails']],
  [429, ['FormPickingProductList', 'FormPickingProductDetails']],
  [422, ['FormPickingProductList', 'ReservationsScreen']],
])('a single order whose start gets a %d leaves %j open', async (answer, open) => {
  backend.world.outages.push({ path: '/in-progress', answer });
  const { ids, navigate, stack } = await openList([{ localState: '' }]);
  // The product page is opened before the alert is confirmed, so that the stack shows whether
  // confirming it removes a page that lies over the list.
  await navigate('FormPickingProductDetails', { quest: { id: ids[0] } } as ProductDetailParams);
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(1));
  await pressAlertButton(strings.ok);
  await waitFor(() => expect(stack()).toEqual(open));
});

// Three new orders are opened, and the first already has a status from elsewhere. All three move
// on locally, but only the last two are reported and announced.
test('reports new orders to their customers too, but none that another phone has started', async () => {
  const { ids } = await openList(Array(3).fill({ localState: '' }), {
    statuses: ['AT_CASHIER'],
    settings: { whatsappUpdates: true },
  });
  const listed = Array(3).fill('FormPickingProductList');
  await waitFor(() => expect(ids.map((id) => readRecord(id)?.localState)).toEqual(listed));
  const newIds = ids.slice(1);
  // Only the received side is sorted, because requests may arrive in any order. The expected ids
  // must therefore already be in ascending order.
  expect(backend.world.progress.map(({ questId }) => questId).sort()).toEqual(newIds);
  const messages = () => backend.world.sent.map(({ body }) => JSON.stringify(body)).sort();
  // Waits separately, as the messages may go out after the records have changed.
  await waitFor(() =>
    expect(messages()).toEqual(
      newIds.map((id) => expect.stringContaining(`${id}-picking-started`)),
    ),
  );
});

// The saved `currentStep` decides here, although `localState` still names the list. The review
// replaces the list and isn't stacked on top of it.
test('a task that was left in the review goes back there', async () => {
  const { stack } = await openList([{ ...picked, currentStep: 'FormPickingReviewOrders' }]);
  expect(stack()).toEqual(['FormPickingReviewOrders']);
});

// Three units of milk were ordered. A stock of 5 brings the product back to the list with 3, while
// a stock of 0 makes it pending with quantity 0 and a reason.
test.each([
  [5, 'IN_LIST', { event: 'RESTORED', quantity: '3' }],
  [
    0,
    'NOT_AVAILABLE',
    { event: 'PENDING', quantity: '0', reference: { reason: 'OUT_OF_STOCK_MANUAL' } },
  ],
])('a removed product with stock %s is restored to %s', async (stock, state, event) => {
  const { ids } = await openList([{ ...milkRemoved, productsStock: { [milk]: stock } }], inCartTab);
  // A leftover draft with the answer 9 must be dropped by the restore. The saved answer has to be
  // 3 or 0, depending on the stock.
  store.dispatch(actions.DraftActions.setDraft(ids[0], milk, { answers: { 1: 9 } }));
  await press(componentStrings.restore);
  expect(store.getState().drafts.tasks).toEqual({});
  expect(readRecord(ids[0])).toMatchObject({
    productState: { [milk]: state },
    productStatus: { [milk]: 'OPEN' },
    productAnswers: { [milk]: { 1: Number(event.quantity) } },
  });
  expect(store.getState().products.picking[ids[0]]).toMatchObject([event]);
});

// Either mark alone is enough to close an order: the synced final step or the flag.
test.each<Partial<SubmissionRecord>>([{ syncedFinalStep: true }, { flags: ['FINAL_ORDER_SENT'] }])(
  'an order whose final order was sent takes no change: %j',
  async (progress) => {
    const { ids, stack } = await openList([{ ...milkRemoved, ...progress }], inCartTab);
    await press(componentStrings.restore);
    await press(strings.add_product);
    await press(strings.continue);
    await press(/Café molido/);
    const closed = strings.you_cant_modify_the_order_because_its_already_reviewd;
    // Four presses raise three alerts. The add button still opens its notice on a closed order,
    // otherwise the press on continue would find nothing.
    expect(alerts.mock.calls.map(([, message]) => message)).toEqual([
      closed,
      closed,
      strings.orderAlreadySyncedWarning,
    ]);
    expect(readRecord(ids[0])?.productState[milk]).toBe('DELETED');
    expect(stack()).toEqual(['FormPickingProductList']);
  },
);

// The message belongs to the second order, so the gate must look at the whole batch and not just
// at the first order.
test('an unread message of any order holds the review back', async () => {
  const { ids, stack } = await openList([picked, picked]);
  const message = { uuid: 'm', origin: COMMS_ORIGINS.CHAT, event: 'message', questId: ids[1] };
  act(() => store.dispatch(actions.CommsActions.setMessageComms(message)));
  await press(strings.go_to_review);
  expect(screen.getByText(strings.open_chat)).toBeTruthy();
  expect(stack()).toEqual(['FormPickingProductList']);

  act(() => store.dispatch(actions.CommsActions.setRead('m', true)));
  await press(strings.go_to_review);
  expect(stack()).toEqual(['FormPickingReviewOrders']);
});

// The first order is unfinished and the second is fully picked. Both get a message, but reading
// the second one's is enough to open the review while the other stays unread.
test('in a split batch, only unread messages of finished orders hold the review back', async () => {
  const settings = { orderInjectionPickingSplit: true };
  const { ids, stack } = await openList([{}, picked], { settings });
  const receive = (uuid: string, questId: string) => {
    const message = { uuid, origin: COMMS_ORIGINS.CHAT, event: 'message', questId };
    act(() => store.dispatch(actions.CommsActions.setMessageComms(message)));
  };
  receive('open', ids[0]);
  receive('finished', ids[1]);
  await press(strings.go_to_review);
  expect(stack()).toEqual(['FormPickingProductList']);

  act(() => store.dispatch(actions.CommsActions.setRead('finished', true)));
  await press(strings.go_to_review);
  expect(stack()).toEqual(['FormPickingReviewOrders']);
});

// Rendered without `openList` and without batch params, so this also covers a single order whose
// route carries only its quest and schema.
test('a form section shows the list under its own title', async () => {
  const quest = addOrder(backend.world, { type: 'PICKING_SHOPPER' });
  const params = { quest, schema: orderForm(quest), title: 'Pasillo 4' };
  const records = { [quest.id]: { localState: 'FormPickingProductList' } } as const;
  await renderScreen(FormSection, 'FormSection', params, { records });
  expect(screen.getByText('Pasillo 4')).toBeTruthy();
  expect(screen.getByText(/Café molido/)).toBeTruthy();
});

// The notice appears without a press, and the first order's record remembers that it was shown.
test('a split batch says that its finished order can be reviewed', async () => {
  const { ids } = await openList([picked, {}], { settings: { orderInjectionPickingSplit: true } });
  expect(await screen.findByText(strings.parallelOrdersModalTitle)).toBeTruthy();
  expect(readRecord(ids[0])?.showedParallelOrdersModal).toBe(true);
});

describe('suggestions chosen from "All"', () => {
  // Milk is pending and X is suggested in its place, with no replacement state yet, as before
  // anything was sent to the customer.
  const suggested = (more?: Partial<SubmissionRecord>): Partial<SubmissionRecord> => ({
    productState: { [milk]: 'PENDING', [coffee]: 'IN_CART', X: 'SUGGESTED' },
    additionalProducts: {
      X: { id: 'X', sku: 'X', replacingTo: milk, replacementType: 'WHATSAPP' },
    },
    ...more,
  });

  // Opens the second tab with "All" selected and presses the button that leads to the screen for
  // choosing an order. That screen's callback is taken from its route params, and is called only
  // once the list is in front again.
  async function chooseSecondOrder(record: Partial<SubmissionRecord>, session?: object) {
    const settings = stockoutSettings();
    const view = await openList([{}, record], {
      settings,
      session,
      params: { customParams: { tabIndex: 1 } },
    });
    await press(strings.validateReplacements);
    const { onSelectOrder } = view.currentRoute()?.params as {
      onSelectOrder: (customer: number, action: string) => void;
    };
    await view.navigate('FormPickingProductList', {} as PickingListParams);
    // Fake timers cover only the callback and the 500 ms after it, so that its delay passes at
    // once. Later waits run on real time.
    jest.useFakeTimers();
    // The 2 selects the second order, index 1 in the batch, so the callback's number is one higher
    // than the index.
    act(() => onSelectOrder(2, 'verify'));
    await act(() => jest.advanceTimersByTimeAsync(500));
    jest.useRealTimers();
    return view;
  }

  test('are not sent a second time', async () => {
    await chooseSecondOrder(suggested({ flags: ['STOCKOUTS_REQUESTED'] }));
    expect(
      screen.getByText(strings.processingTheSuggestionsWeWillConfirmInAFewSeconds),
    ).toBeTruthy();
    expect(screen.queryByText(strings.send)).toBeNull();
  });

  // The customer's state is dispatched in the same `act` as the press, ahead of the server's
  // response. The response must not overwrite it in either case, but only the accepted suggestion
  // leaves the order flagged as requested.
  test.each([
    ['CUSTOMER_ACCEPTED', true],
    ['WAITING_FOR_RESPONSE', false],
  ] as const)('keep a %s that arrives before the response', async (state, isRequested) => {
    const { ids } = await chooseSecondOrder(suggested());
    await act(async () => {
      fireEvent.press(screen.getByText(strings.send));
      store.dispatch(actions.SubmissionActions.setReplacementState(ids[1], 'X', state));
      store.dispatch(actions.SubmissionActions.setStockoutsAnswered(ids[1], 'X'));
    });
    // The negative case waits until the button is enabled again. Checking at once for a missing
    // flag would pass before the request had finished.
    await (isRequested
      ? screen.findByText(strings.sending_suggestions)
      : waitFor(() => expect(screen.getByText(strings.validateReplacements)).toBeEnabled()));
    expect(readRecord(ids[1])?.additionalProducts.X?.replacementState).toBe(state);
    expect(readRecord(ids[1])?.flags.includes('STOCKOUTS_REQUESTED')).toBe(isRequested);
  });

  // The order in question is the chosen one and not the first of the batch, so both its id and its
  // conversation id must reach the session, exactly once.
  test("close that order's own chat", async () => {
    const closeChatConversation = jest.fn();
    const record = suggested({ flags: ['CHAT_HAS_INITIALIZED'], conversationId: 'second' });
    const { ids } = await chooseSecondOrder(record, { closeChatConversation });
    await press(strings.send);
    await screen.findByText(strings.sending_suggestions);
    expect(closeChatConversation.mock.calls).toEqual([[ids[1], 'second']]);
    // With no earlier state from the customer, sending sets the waiting state itself.
    expect(readRecord(ids[1])).toMatchObject({
      stockoutsAnswered: ['X'],
      additionalProducts: { X: { replacementState: 'CUSTOMER_WAITING_FOR_RESPONSE' } },
    });
  });
});
