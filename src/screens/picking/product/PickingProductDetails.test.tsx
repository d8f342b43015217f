/*
 * Exercises the product detail screen together with the scanner, search and report screens,
 * against a simulated backend and the real store. Most tests go through openDetail, which creates
 * an order, starts it and renders the detail on top of the list. They then press buttons or feed
 * codes to the mocked scanner, and check the navigation stack, the submission record, the product
 * log and what reached the backend. Shelf tasks are rendered directly, since they need no order.
 * The mocked scanner handler is shared by the module, so a scanner must have rendered before scan
 * is called.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Toast } from '@/app-components/toast/Toast';
import { componentStrings, strings } from '@/locales';
import { type ImageAnswer } from '@/model/Form';
import { type OrderProduct } from '@/model/Product';
import { type ProductDetailParams } from '@/model/routeParams/picking';
import { type ProductState, type SubmissionRecord } from '@/model/Submission';
import { pickPhotos } from '@/platform/camera/gallery';
import { files } from '@/platform/files/files';
import { location } from '@/platform/location/location';
import { clearKeptPages } from '@/screens/forms/shared/questions/keptPages';
import * as restApi from '@/services/api/restApi';
import { putImage } from '@/services/api/uploads';
import { k } from '@/services/config';
import { storage } from '@/services/storage/storage';
import { actions, store } from '@/store';
import { alerts, backend, pressAlertButton, renderScreen } from '@/testing';
import { shelf } from '../../../../backend/forms/merchandising';
import { orderForm } from '../../../../backend/forms/order';
import { photo } from '../../../../backend/forms/question';
import { alternateCodes, skus } from '../../../../backend/world/catalogue';
import { type OrderOptions, stockoutSettings } from '../../../../backend/world/defaultTasks';
import { addOrder } from '../../../../backend/world/orderBuilder';
import { updateInitialProductsState } from '../list/pickingStatus';
import { ModalBarcodeScan } from '../scanner/ModalBarcodeScan';
import { ModalProductSearch } from '../search/ModalProductSearch';
import { ModalReportProblem } from './ModalReportProblem';
import { PickingProductDetails } from './PickingProductDetails';
import { reopenProduct, writeProduct } from './saveProduct';

/**
 * Jest lifts jest.mock calls above the other code and lets their factories use outer variables
 * only if the names begin with mock, so the prefix must stay.
 */
let mockScan: (code: string) => void;
jest.mock('@/platform/camera/codeScanner', () => ({
  CodeScanner: ({ onScan }: { onScan: typeof mockScan }) => {
    // Assigned on each render, so scan calls the handler of the latest render and not one with old
    // state.
    mockScan = onScan;
    return null;
  },
}));

// Without a configured result the mock returns undefined, so a test that picks photos must set one
// first.
jest.mock('@/platform/camera/gallery', () => ({ pickPhotos: jest.fn() }));

jest.mock('@/services/api/uploads', () => ({
  ...jest.requireActual<object>('@/services/api/uploads'),
  putImage: jest.fn(),
}));

// Its endless animation would update outside act().
jest.mock('@/screens/forms/shared/ScanMask', () => ({ ScanMask: () => null }));

const LIST = 'FormPickingProductList';
const DETAIL = 'FormPickingProductDetails';

/**
 * The ids 1 and 2 are the keys under which the tests find the quantity and the photo in
 * productAnswers.
 */
const photoForm = {
  questions: [{ id: 1, response_type: 'PICKING_INPUT' as const, title: 'Peso' }, photo(2, 'Foto')],
};

/** Replaces the milk. */
const soap = { id: skus.soap, sku: skus.soap, parentId: skus.milk, replacingTo: skus.milk };

type Options = {
  order?: OrderOptions;
  /**
   * Merged one level deep: a productState given here replaces the default map as a whole,
   * including the states of the other lines.
   */
  record?: Partial<SubmissionRecord>;
  tabFrom?: ProductDetailParams['tabFrom'];
  /**
   * Changes only the product passed to the screen; the line in the form keeps its values.
   */
  fields?: Partial<OrderProduct>;
};

async function openDetail(
  sku: string,
  { order, record, tabFrom = 'IN_LIST', fields }: Options = {},
) {
  await storage.set(k.storageKeys.SHOW_MORE_OPTIONS_TOOLTIP, 'true');
  const task = addOrder(backend.world, order);
  // The same worker id comes back as user_id in the reported picking events.
  backend.world.tasks.start(task.id, '1001');
  // Copied after the start, so the screen gets the started task, and fields that the backend later
  // sets on its own object do not show up in it.
  const quest = { ...task };
  const form = orderForm(task);
  // Order lines get their questId here because the form from the backend helper is used without
  // the app's own preparation.
  const products = (form.products ?? []).map((line) => ({ ...line, questId: task.id }));
  const schema = { ...form, products };
  const product = { ...(products.find(({ id }) => id === sku) as OrderProduct), ...fields };
  // All lines start as not yet picked, unless the test passes its own record.
  const productState = Object.fromEntries(products.map(({ id }) => [id, 'IN_LIST' as const]));
  const view = await renderScreen(
    PickingProductDetails,
    DETAIL,
    { quest, schema, product, tabFrom },
    {
      from: LIST,
      records: { [task.id]: { productState, ...record } },
      screens: {
        BarCode: ModalBarcodeScan,
        FormProductSearch: ModalProductSearch,
        ModalReportProblem,
      },
    },
  );
  return {
    ...view,
    quest,
    schema,
    product,
    // Goes through the list so that the detail is really left, then opens it with the original
    // parameters. Whatever differs afterwards comes from kept or stored data.
    reopen: async () => {
      await view.navigate(LIST, { quest, schema });
      await view.navigate(DETAIL, { quest, schema, product, tabFrom });
    },
    // Read from the store at each call, so a test can compare the record before and after a step.
    record: () => store.getState().submission.quests[task.id],
    log: () => store.getState().products.picking[task.id] ?? [],
  };
}

const press = async (text: string) => {
  // The whole text must match, but not its case, so a label that is shown in capitals is found
  // too.
  const button = await screen.findByText(new RegExp(`^${text}$`, 'i'));
  // The async act also lets promise work started by the press settle before the test goes on.
  await act(async () => fireEvent.press(button));
};
const scan = (code: string) => act(async () => mockScan(code));
const statuses = () => backend.world.progress.map(({ status }) => status);

/** Holds back the responses of a request until the returned function is called. */
function holdBack(name: 'getProduct' | 'searchProducts') {
  // Taken before the spy is installed; calling through restApi later would reach the mock again
  // and never send anything.
  const send = restApi[name] as (...args: unknown[]) => Promise<never>;
  const releases: (() => Promise<unknown>)[] = [];
  jest
    .spyOn(restApi, name)
    .mockImplementation(
      (...args: unknown[]) =>
        new Promise<never>((resolve) => releases.push(() => send(...args).then(resolve))),
    );
  // The index is the order of the calls, so a test can answer the second request before the first.
  // The real request is sent only on release, and an index without a call does nothing.
  return (index: number) => act(async () => void (await releases[index]?.()));
}

afterEach(() => {
  for (const request of [restApi.getProduct, restApi.searchProducts]) {
    // Undoes holdBack, so that lookups and searches in the next test are answered at once again.
    if (jest.isMockFunction(request)) request.mockRestore();
  }
});

test('a suggestion is saved for the customer, and removing it puts the line back to pending', async () => {
  const view = await openDetail(skus.milk, { order: { settings: stockoutSettings() } });
  await press(strings.showMoreOptions);
  await press(strings.suggestReplacement);
  await scan(skus.lactoseFreeMilk);
  await press(strings.savedForLate);
  expect(view.stack()).toEqual([LIST]);
  // The line keeps its ordered quantity of 3 under question 1, while the suggested milk starts
  // with 1.
  expect(view.record()).toMatchObject({
    productState: { [skus.milk]: 'PENDING', [skus.lactoseFreeMilk]: 'SUGGESTED' },
    productAnswers: { [skus.milk]: { 1: 3 }, [skus.lactoseFreeMilk]: { 1: 1 } },
    additionalProducts: {
      [skus.lactoseFreeMilk]: {
        replacementType: 'WHATSAPP',
        replacementState: 'WAITING_FOR_RESPONSE',
      },
    },
  });

  // Scanning the line in add mode opens its suggestion instead of picking it.
  const schema = orderForm(view.quest);
  await view.navigate('BarCode', { quest: view.quest, schema, addProduct: true });
  await scan(skus.milk);
  await press(strings.deleteReplacement);
  await press(strings.delete);
  expect(view.stack()).toEqual([LIST]);
  expect(view.record()?.additionalProducts).toEqual({});
  // Deleting the suggestion does not restore the earlier PENDING: the line is now NOT_AVAILABLE,
  // the state that the pending tab uses here.
  expect(view.record()?.productState[skus.milk]).toBe('NOT_AVAILABLE');
  // An array in toMatchObject must have the same length, so this also rules out further events.
  // The second event sets the line to 0 and refers to the 3 that were ordered.
  expect(view.log()).toMatchObject([
    { event: 'SUGGESTED', sku: skus.lactoseFreeMilk, reference: { sku: skus.milk, quantity: 3 } },
    { event: 'PENDING', sku: skus.milk, quantity: '0', reference: { quantity: '3' } },
  ]);
  // Neither the suggestion nor its removal may be reported as a picked product.
  expect(statuses()).not.toContain('PRODUCT_ADDED');
});

test('the answer of the customer shows on the open page of their suggestion', async () => {
  const suggestion = {
    ...soap,
    state: 'SUGGESTED',
    replacementState: 'CUSTOMER_WAITING_FOR_RESPONSE' as const,
  };
  // The page opens for the soap: the suggestion's id and sku replace those of the milk line, whose
  // other fields remain.
  const view = await openDetail(skus.milk, {
    order: { settings: stockoutSettings() },
    tabFrom: 'NOT_AVAILABLE',
    fields: suggestion,
    record: { additionalProducts: { [soap.id]: suggestion } },
  });
  const button = () => screen.getByRole('button', { name: strings.add_to_cart });
  expect(button()).toBeDisabled();
  const { setReplacementState } = actions.SubmissionActions;
  // Changes only the store, with the route parameters left as they are. The button can become
  // enabled only if the open page follows the record.
  act(() => store.dispatch(setReplacementState(view.quest.id, soap.id, 'CUSTOMER_ACCEPTED')));
  expect(button()).toBeEnabled();
  screen.getByText(componentStrings.replacementProductCustomerAccepted);
});

test.each([
  [skus.milk, 0],
  [skus.tomato, 1.5],
])('moving %s to pending stores the quantity %d', async (sku, quantity) => {
  // The milk goes from 3 ordered pieces to 0, whereas the tomato, which is sold by weight, keeps
  // its 1.5.
  const view = await openDetail(sku);
  await press(strings.showMoreOptions);
  await press(strings.moveToPending);
  await waitFor(() => expect(view.stack()).toEqual([LIST]));
  expect(view.record()?.productAnswers[sku]).toEqual({ 1: quantity });
  expect(view.record()?.productState[sku]).toBe('NOT_AVAILABLE');
  expect(view.log()).toMatchObject([
    { event: 'PENDING', reference: { reason: 'OUT_OF_STOCK_MANUAL' } },
  ]);
});

test('a related product that was updated leaves nothing behind when it is moved to pending', async () => {
  // The water is the only line, so the exact comparison of productState at the end shows any
  // leftover entry.
  const view = await openDetail(skus.water, { order: { lines: [{ sku: skus.water }] } });
  const schema = orderForm(view.quest);
  const reopen = async () => {
    await waitFor(() => expect(view.stack()).toEqual([LIST]));
    await view.navigate('BarCode', { quest: view.quest, schema, addProduct: true });
    await scan(skus.water);
  };
  await press(strings.add_to_cart);
  // The alternate code is not the line's own sku, so what goes into the cart is a related product
  // with an id of its own.
  await scan(alternateCodes.water);
  // The second update stores the product under the line's id too.
  for (let update = 0; update < 2; update++) {
    await reopen();
    await press(strings.upgrade);
  }
  await reopen();
  await press(strings.showMoreOptions);
  await press(strings.moveToPending);
  expect(view.record()?.additionalProducts).toEqual({});
  // Compared as a whole: an entry left under the alternate code would make this fail, even with
  // the line itself in the right state.
  expect(view.record()?.productState).toEqual({ [skus.water]: 'NOT_AVAILABLE' });
});

test('a pending product is confirmed by hand after a warning, once', async () => {
  const record = { productState: { [skus.milk]: 'NOT_AVAILABLE' as const } };
  const view = await openDetail(skus.milk, { record, tabFrom: 'NOT_AVAILABLE' });
  await press(strings.add_to_cart);
  // Adding from the pending tab asks for confirmation first, and the way to the scanner opens only
  // after this answer.
  await pressAlertButton(strings.continue);
  const button = screen.getByTestId('orderHandler-confirmManually');
  // Both presses happen inside one act, before the screen can render again. Disabling the button
  // in the next render would come too late, so the handler itself has to ignore the second press.
  await act(async () => [1, 2].forEach(() => fireEvent.press(button)));
  expect(view.stack()).toEqual([LIST]);
  expect(view.log()).toMatchObject([{ event: 'PRODUCT_FOUND', quantity: '3' }]);
  // The report reaches the backend after the screen has closed, hence the wait. The exact list
  // shows that it was sent once.
  await waitFor(() => expect(statuses()).toEqual(['PRODUCT_SCANNED']));
});

test('a failed save logs nothing and keeps the entered quantity', async () => {
  // A photo marked as taken with a mocked position makes the save fail with the GPS message,
  // without any outage.
  const mocked = { local: 'a.jpg', remote: '', meta: { mocked: '1' } } as const;
  const view = await openDetail(skus.tomato, {
    order: { form: photoForm },
    record: { productAnswers: { [skus.tomato]: { 1: 0.8, 2: [mocked] } } },
  });
  await press(strings.add_to_cart);
  await screen.findByText(strings.mocked_gps_message);
  // The event must not be logged before the save has succeeded, or the log would contain a pick
  // that never happened.
  expect(view.log()).toEqual([]);
  expect(view.stack()).toEqual([LIST, DETAIL]);
  // The entered 0.80 is still there; a fall back to the order would show 1.50.
  expect(screen.getByLabelText('Peso').props.value).toMatch(/^0.80$/);
});

test('a product keeps what a failed save was to store, until something else stores it', async () => {
  const mocked = { local: 'a.jpg', remote: '', meta: { mocked: '1' } } as const;
  const view = await openDetail(skus.tomato, {
    order: { form: photoForm },
    record: { productAnswers: { [skus.tomato]: { 2: [mocked] } } },
  });
  const { quest, schema, product } = view;
  // Takes the part before the first space, so the comparison is with a number and a text after it
  // does not matter.
  const weight = () => Number(screen.getByLabelText('Peso').props.value.split(' ')[0]);
  // Saves 0.90 in vain, then types 0.70 without saving. Reopening must show 0.7: after a failed
  // save the page keeps later input as well, not just the values of the attempt.
  const failToSave = async () => {
    fireEvent.changeText(screen.getByLabelText('Peso'), '0.90');
    await press(strings.add_to_cart);
    await screen.findByText(strings.mocked_gps_message);
    fireEvent.changeText(screen.getByLabelText('Peso'), '0.70');
    await view.reopen();
    expect(weight()).toBe(0.7);
  };
  fireEvent.changeText(screen.getByLabelText('Peso'), '0.90');
  await view.reopen();
  // Without a failed save, input on a picking product is dropped on leaving, and the ordered 1.5
  // is back.
  expect(weight()).toBe(1.5);

  await failToSave();
  // Reopening the product discards what the failed save left. The page shows 1.5 both with an
  // original product in its parameters and, after the next reopening, without one.
  reopenProduct(quest.id, product.id);
  await view.navigate(LIST, { quest, schema });
  const originalProduct = schema.products.find(({ id }) => id === skus.milk);
  await view.navigate(DETAIL, { quest, schema, product, originalProduct });
  expect(weight()).toBe(1.5);
  await view.reopen();
  expect(weight()).toBe(1.5);

  await failToSave();
  // A store from elsewhere is newer than the kept input, so 1.2 must win over the 0.7 typed
  // before.
  const stored = { id: product.id, answers: { 1: 1.2, 2: [mocked] }, state: 'IN_CART' as const };
  act(() => writeProduct(quest.id, stored));
  await view.reopen();
  expect(weight()).toBe(1.2);
});

test('a product that was left during its upload goes on with it when it is reopened', async () => {
  const taken: ImageAnswer = { local: 'a.jpg', remote: '', meta: {} };
  const view = await openDetail(skus.tomato, {
    order: { form: photoForm },
    record: { productAnswers: { [skus.tomato]: { 1: 0.8, 2: [taken] } } },
  });
  let arrive = (_: { data: string; error: null; traceId: string }) => {};
  // Only one upload gets an answer. The second press therefore has to go on with the running or
  // finished upload; a new one would receive undefined.
  jest.mocked(putImage).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  await press(strings.add_to_cart);
  await view.reopen();
  await act(async () => arrive({ data: 'A', error: null, traceId: '' }));
  // The photo has arrived, but the page that asked for the save is gone, so its arrival alone must
  // not put the product in the cart.
  expect(view.record()?.productState[skus.tomato]).toBe('IN_LIST');
  await press(strings.add_to_cart);
  await waitFor(() => expect(view.stack()).toEqual([LIST]));
  // The stored photo has the remote value 'A' from the first upload, next to the untouched weight
  // of 0.8.
  expect(view.record()?.productAnswers[skus.tomato]).toEqual({
    1: 0.8,
    2: [{ ...taken, remote: 'A' }],
  });
});

test('the first product is in the cart before it is reported, and stays deleted afterwards', async () => {
  const view = await openDetail(skus.tomato);
  // Delays the answer to the progress report, which leaves time to check the cart and delete the
  // product first.
  backend.world.outages.push({ path: '/in-progress', answer: 'late' });
  await press(strings.add_to_cart);
  expect(view.stack()).toEqual([LIST]);
  expect(view.log()).toMatchObject([{ event: 'ADDED', quantity: '1.5' }]);
  expect(view.record()?.productState[skus.tomato]).toBe('IN_CART');
  // Still empty while the product is already in the cart, which shows that the save does not wait
  // for the backend.
  expect(statuses()).toEqual([]);

  const deleted = { id: skus.tomato, answers: { 1: 0 }, state: 'DELETED' as const };
  act(() => writeProduct(view.quest.id, deleted));
  await waitFor(() => expect(statuses()).toEqual(['PRODUCT_ADDED']));
  // The late report must not write the cart state again over the deletion made in the meantime.
  expect(view.record()?.productState[skus.tomato]).toBe('DELETED');
});

test("the scale's error is shown and leaves the weight alone", async () => {
  await openDetail(skus.tomato);
  backend.world.scale = { error: 'Sin peso' };
  await press(strings.get_weight_from_scale);
  // Only title and message are compared; further arguments of the alert are left open.
  await waitFor(() =>
    expect(alerts.mock.lastCall?.slice(0, 2)).toEqual([strings.errorOops, 'Sin peso']),
  );
  // The ordered weight stays in the field, so a failing scale does not clear it or set it to 0.
  expect(screen.getByLabelText('Cantidad').props.value).toMatch(/^1.50$/);
});

test('the customer is called in the country of the worker', async () => {
  // Stored without a country code. The expected call has +52 in front of the same ten digits.
  const customerInfo = { name: 'Lucía', phoneNumber: '5510009001' };
  const record = { productAnswers: { [skus.milk]: { 1: 0 } } };
  await openDetail(skus.milk, {
    order: { order: { customerInfo } },
    record,
    tabFrom: 'NOT_AVAILABLE',
  });
  await press(strings.showMoreOptions);
  await press(strings.voiceCallClient);
  await waitFor(() =>
    expect(backend.world.customers.calls).toMatchObject([{ customerNumber: '+525510009001' }]),
  );
});

test.each([
  [404, 'scanned_wrong_product_copy'],
  [503, 'networkError'],
] as const)(
  'a lookup that ends with %d says so, and the code can be scanned again',
  async (answer, text) => {
    const view = await openDetail(skus.water, { order: { lines: [{ sku: skus.water }] } });
    await press(strings.add_to_cart);
    // Fails one request only, so the second scan of the same code can succeed.
    backend.world.outages.push({ path: alternateCodes.water, answer, times: 1 });
    await scan(alternateCodes.water);
    await screen.findByText(strings[text]);
    // Takes away the first message before the next scan, so the screen no longer shows the outcome
    // of the failed lookup.
    await act(async () => Toast.hide());
    await scan(alternateCodes.water);
    // The line becomes RELATED because it was fulfilled under another code.
    await waitFor(() => expect(view.record()?.productState[skus.water]).toBe('RELATED'));
  },
);

test('a lookup that ends after the scanner was closed opens nothing', async () => {
  // The quantity of 0 and the pending tab put the line in the situation where a replacement is
  // offered.
  const view = await openDetail(skus.milk, { tabFrom: 'NOT_AVAILABLE', fields: { quantity: 0 } });
  const release = holdBack('getProduct');
  await press(strings.replacement);
  await scan(skus.soap);
  // Leaves both the scanner and the detail while the lookup is still held back.
  await view.navigate(LIST, { quest: view.quest, schema: {} });
  await release(0);
  expect(view.stack()).toEqual([LIST]);
  // Besides not navigating, the late answer must leave no flag in the record.
  expect(view.record()?.flags).toEqual([]);
});

test('the search ignores results for an older query, and refuses the replaced product', async () => {
  const view = await openDetail(skus.milk, { tabFrom: 'NOT_AVAILABLE', fields: { quantity: 0 } });
  const release = holdBack('searchProducts');
  await press(strings.replacement);
  await press(strings.add_manually);
  const field = screen.getByLabelText(strings.search_by_name_or_sku);
  // Three quick changes lead to two requests, as checked below.
  for (const query of ['caf', 'café', 'leche']) fireEvent.changeText(field, query);
  // The later request is answered first and the earlier one last. If the last answer simply won,
  // the results for 'leche' would be overwritten.
  await release(1);
  await release(0);
  expect(restApi.searchProducts).toHaveBeenCalledTimes(2);
  expect(screen.getByText('Leche deslactosada 1 L')).toBeTruthy();

  // This is the product being replaced. The search shows it, but choosing it gives a message and
  // leaves the search open.
  fireEvent.press(screen.getByRole('button', { name: 'Leche entera 1 L' }));
  await screen.findByText(strings.you_cant_add_the_same_product_as_replacemente);
  expect(view.stack()).toEqual([LIST, DETAIL, 'FormProductSearch']);
});

test('a report that failed can be sent again with the same reason', async () => {
  const view = await openDetail(skus.tomato);
  await view.navigate('ModalReportProblem', { quest: view.quest, product: view.product });
  await press(strings.the_price_is_not_correct);
  // Only the first POST fails, so the second press on the same button goes through.
  backend.world.outages.push({ path: k.api.PICKING_EVENTS, method: 'POST', answer: 500, times: 1 });
  await press(strings.report);
  await waitFor(() => expect(alerts.mock.lastCall?.[0]).toBe(strings.errorTitle));
  // The radio buttons are hidden during sending; that one is checked again shows that the choice
  // survived the failure.
  await screen.findByRole('radio', { checked: true });
  await press(strings.report);
  await waitFor(() => expect(view.stack()).toEqual([LIST, DETAIL]));
  // One entry although the button was pressed twice: the failed attempt left nothing in the
  // backend.
  expect(backend.world.pickingEvents).toMatchObject([
    {
      quest_id: view.quest.id,
      user_id: '1001',
      skus: [{ event: 'REPORT_PROBLEM', quantity: '1.5', weightable: true, reference: { id: 1 } }],
    },
  ]);
  // A report goes straight to the backend and is not part of the order's product log.
  expect(view.log()).toEqual([]);
});

test('a shelf product keeps what was entered, and counts as finished only when it is saved', async () => {
  const quest = backend.world.tasks.getOrThrow('1-shelf');
  const schema = shelf;
  const [coffee, cookies] = schema.products as [OrderProduct, OrderProduct];
  const open = (product: OrderProduct) => ({ quest, schema, product });
  // The record starts empty, so any status seen later was written by the page.
  const view = await renderScreen(PickingProductDetails, DETAIL, open(coffee), {
    from: LIST,
    records: { [quest.id]: {} },
  });
  const field = () => screen.getByLabelText('Piezas en anaquel');
  const leave = () => view.navigate(LIST, { quest, schema });
  const statusOf = ({ id }: OrderProduct) =>
    store.getState().submission.quests[quest.id]?.productStatus[id];

  fireEvent.changeText(field(), '12');
  await leave();
  await view.navigate(DETAIL, open(cookies));
  // The 12 typed for the coffee must not appear on the page of another product with the same
  // question.
  expect(field().props.value).toBe('');
  await leave();
  await view.navigate(DETAIL, open(coffee));
  expect(field().props.value).toBe('12');
  // Unlike a picking product, a shelf product keeps unsaved input, but that alone gives it no
  // status.
  expect(statusOf(coffee)).toBeUndefined();
  await press(strings.save);
  expect(view.stack()).toEqual([LIST]);

  await view.navigate(DETAIL, open(coffee));
  await leave();
  // Opening a finished product and leaving it unchanged must not reopen it.
  expect(statusOf(coffee)).toBe('CLOSED');
  await view.navigate(DETAIL, open(coffee));
  fireEvent.changeText(field(), '13');
  await leave();
  // Changing 12 to 13 without saving takes the product back to OPEN, while the new value is kept.
  expect(statusOf(coffee)).toBe('OPEN');
  await view.navigate(DETAIL, open(coffee));
  expect(field().props.value).toBe('13');

  await leave();
  // With no questions there is nothing to enter, yet saving must still finish the product.
  await view.navigate(DETAIL, { quest, schema: { ...shelf, questions: [] }, product: cookies });
  await press(strings.save);
  expect(statusOf(cookies)).toBe('CLOSED');
});

test('a gallery photo that arrives late reopens its product, unless the task was submitted', async () => {
  const quest = backend.world.tasks.getOrThrow('1-shelf');
  // Optional, so that the product can be saved and closed before it has a photo.
  const picture = photo(3, 'Foto', { image_source: 'gallery', required: false });
  const schema = { ...shelf, questions: [picture] };
  const [coffee, cookies] = schema.products as [OrderProduct, OrderProduct];
  const view = await renderScreen(
    PickingProductDetails,
    DETAIL,
    { quest, schema, product: coffee },
    { from: LIST, records: { [quest.id]: {} } },
  );
  // Reads the product statuses in the store and hides the outer helper of the same name, which
  // reads the backend's progress.
  const statuses = () => store.getState().submission.quests[quest.id]?.productStatus;
  jest.mocked(pickPhotos).mockResolvedValue(['a.jpg']);
  jest.spyOn(files, 'keep').mockImplementation(async (uri) => uri);
  const locate = jest.spyOn(location, 'getFix');

  for (const product of [coffee, cookies]) {
    await view.navigate(DETAIL, { quest, schema, product });
    await press(strings.save);
    await view.navigate(DETAIL, { quest, schema, product });
    let giveUp = (_: Error) => {};
    // The position stays pending until giveUp is called. That holds the photo back until after the
    // page was left.
    locate.mockReturnValue(new Promise((_, reject) => (giveUp = reject)));
    await act(async () => fireEvent.press(screen.getByTestId('forms-photo')));
    await view.navigate(LIST, { quest, schema });
    // The photo is still on its way, so the earlier save stands for now.
    expect(statuses()?.[product.id]).toBe('CLOSED');
    // Plays the part of a submitted task for the cookies only; the coffee takes the same steps
    // without it.
    if (product === cookies) clearKeptPages(quest.id);
    // Failing to get a position ends the wait, and the photo then arrives without one.
    await act(async () => giveUp(new Error('No position')));
  }
  // The late photo changed the coffee's answers, so it must be saved again. For the cookies the
  // kept page was gone, and the status stayed as it was.
  expect(statuses()).toEqual({ [coffee.id]: 'OPEN', [cookies.id]: 'CLOSED' });
  locate.mockRestore();
});

test('a scan keeps the other answers, and is not possible while a required one is missing', async () => {
  const questions = [
    { id: 1, response_type: 'PICKING_INPUT' as const, title: 'Piezas' },
    { id: 2, response_type: 'TEXT_INPUT' as const, title: 'Lote', required: true },
  ];
  const view = await openDetail(skus.milk, { order: { form: { questions } } });
  const openScanner = () =>
    view.navigate('BarCode', { quest: view.quest, schema: view.schema, addProduct: true });
  await press(strings.add_to_cart);
  // The required Lote is empty, so the press does not open the scanner.
  expect(view.stack()).toEqual([LIST, DETAIL]);
  fireEvent.changeText(screen.getByLabelText('Lote'), 'A7');
  await press(strings.add_to_cart);
  await scan(skus.milk);
  expect(view.stack()).toEqual([LIST]);
  // The scan adds the quantity of 3 and must not overwrite the text entered before it.
  expect(view.record()?.productAnswers[skus.milk]).toEqual({ 1: 3, 2: 'A7' });

  await openScanner();
  await scan(skus.coffee);
  // The scanned coffee lacks its own Lote, so the scanner makes way for the detail page instead of
  // picking the product.
  expect(view.stack()).toEqual([LIST, DETAIL]);
  expect(view.record()?.productState[skus.coffee]).toBe('IN_LIST');
  // Only the quantity gets a title that fits the product.
  screen.getByLabelText(strings.available_units);
  fireEvent.changeText(screen.getByLabelText('Lote'), 'B8');
  await press(strings.add_to_cart);
  // No second scan is needed, because the coffee was scanned on the way to this page.
  await waitFor(() => expect(view.stack()).toEqual([LIST]));
  expect(view.record()?.productState[skus.coffee]).toBe('IN_CART');
});

// The lists of codes differ in whether they include the line's own sku; the result has to be the
// same in all three cases.
test.each([
  ['rice', [skus.rice, alternateCodes.rice]],
  ['water', [skus.water, alternateCodes.water]],
  ['water', [alternateCodes.water]],
] as const)(
  'a line scanned under another code is finished on its own page (%s, listed under %j)',
  async (name, alternateIds) => {
    // Changes the catalogue entry before the order is built, so the order and the later lookup
    // both see the listed codes.
    Object.assign(backend.world.catalogue.get(skus[name])?.attributes ?? {}, { alternateIds });
    const questions = [
      { id: 1, response_type: 'PICKING_INPUT' as const, title: 'Piezas' },
      { id: 2, response_type: 'TEXT_INPUT' as const, title: 'Lote', required: true },
    ];
    const order = { form: { questions }, lines: [{ sku: skus[name], quantity: 2 }] };
    const view = await openDetail(skus[name], { order });
    await view.navigate(LIST, { quest: view.quest, schema: view.schema });
    await view.navigate('BarCode', { quest: view.quest, schema: view.schema, addProduct: true });
    await scan(alternateCodes[name]);
    fireEvent.changeText(await screen.findByLabelText('Lote'), 'A7');
    await press(strings.add_to_cart);
    await waitFor(() => expect(view.stack()).toEqual([LIST]));
    // Everything is stored under the line's own sku with the ordered quantity of 2, not under the
    // scanned code.
    expect(view.record()).toMatchObject({
      productState: { [skus[name]]: 'IN_CART' },
      productAnswers: { [skus[name]]: { 1: 2, 2: 'A7' } },
      additionalProducts: {},
    });
  },
);

/**
 * Stands for the milk line scanned under another code: its id differs from the line's, while
 * parentId and relatingTo point back to it.
 */
const scannedMilk = { id: '0001', sku: skus.milk, parentId: skus.milk, relatingTo: skus.milk };

// The columns are the case name, the additional products, the state of the milk line before, and
// the quantity that it should have afterwards.
test.each<[string, SubmissionRecord['additionalProducts'], ProductState, number | undefined]>([
  ['itself', {}, 'IN_CART', 3],
  ['its replacement', { [soap.id]: soap }, 'REPLACED', undefined],
  [
    'another code of it, updated since',
    { [scannedMilk.id]: scannedMilk, [skus.milk]: scannedMilk },
    'RELATED',
    undefined,
  ],
])(
  'a line is back in the list if %s was left without its required photo',
  async (_, additionalProducts, lineState, quantity) => {
    const taken: ImageAnswer = { local: 'a.jpg', remote: 'A', meta: {} };
    // Without additional products the milk itself was picked. In the last case both entries hold
    // the same object, so it does not matter which comes first.
    const [picked = { id: skus.milk }] = Object.values(additionalProducts);
    // The same answers go to the line and to what was picked for it, so the test can tell whose
    // quantity survives.
    const answers = { 1: 3, 2: [taken] };
    const view = await openDetail(skus.milk, {
      order: { form: photoForm, lines: [{ sku: skus.milk }, { sku: skus.coffee }] },
      tabFrom: 'IN_CART',
      fields: picked,
      record: {
        additionalProducts,
        productAnswers: { [skus.milk]: answers, [picked.id]: answers },
        productState: { [skus.milk]: lineState, [picked.id]: 'IN_CART', [skus.coffee]: 'IN_CART' },
        productStatus: { [picked.id]: 'CLOSED', [skus.coffee]: 'CLOSED' },
      },
    });
    // Removing the required photo makes a closed product incomplete without any save.
    await act(async () => fireEvent.press(screen.getByLabelText('Eliminar foto')));
    // Until then it can be updated without another scan.
    expect(view.record()?.productState[picked.id]).toBe('IN_CART');
    const quest = { ...view.quest, index: 0, color: '' };
    const { schema } = view;
    // Called directly in place of opening the list; this is the step that looks for picked
    // products with a required answer missing.
    updateInitialProductsState({ quest, schema, batchedQuests: [quest], schemas: [schema] });
    expect(view.record()?.additionalProducts).toEqual({});
    // The exact comparison shows that the state of the replacement or other code is gone, and that
    // the complete coffee was left alone.
    expect(view.record()?.productState).toEqual({
      [skus.milk]: 'IN_LIST',
      [skus.coffee]: 'IN_CART',
    });
    // The line keeps its 3 if it was picked itself. If another product stood in for it, its
    // quantity answer is removed.
    expect(view.record()?.productAnswers[skus.milk]?.[1]).toBe(quantity);
  },
);
