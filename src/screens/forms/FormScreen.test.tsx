/*
 * Opens FormScreen with tasks from a simulated backend and checks where the worker lands: the
 * screen, its params and the record stored on the phone. Outages make chosen requests fail, hang
 * or answer with a given body. Progress that is set directly in the backend plays the part of
 * another phone. Opening a task is asynchronous, so the expectations about the route wait until it
 * has settled.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import * as alertModule from '@/platform/dialogs/alert';
import { getTaskStart } from '@/services/checkin/taskStart';
import * as taskStack from '@/services/navigation/taskStack';
import { readAttempts, storeAttempts } from '@/services/submission/attempts';
import { setOwner } from '@/store/perWorker';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { backend, renderScreen } from '@/testing';
import { type OrderOptions, type Task } from '../../../backend/world/defaultTasks';
import { asDelivery } from '../../../backend/world/deliveries';
import { addBatch, addOrder } from '../../../backend/world/orderBuilder';
import { FormScreen } from './FormScreen';

// Removes the spies on the alert and on leaveTask, so that later tests get the real functions.
afterEach(() => jest.restoreAllMocks());

test('a notification for another task replaces the open task', async () => {
  // The failure page names its task.
  backend.world.outages.push({ path: '/form-schemas', answer: 500 });
  // The outage has no limit on its uses, so the second task fails to load as well and shows its
  // own id.
  const paramsOf = (id: string) => {
    const quest = backend.world.tasks.getOrThrow(id);
    return { quest, batchedQuests: [quest] };
  };
  const { stack, navigate } = await renderScreen(FormScreen, 'FormScreen', paramsOf('1-audit'), {
    from: 'FormFooter',
  });
  await screen.findByText('ID: 1-audit');
  // FormFooter, from which the screen was opened, must be gone from the stack.
  expect(stack()).toEqual(['FormScreen']);

  await navigate('FormScreen', paramsOf('1-shelf'));
  await screen.findByText('ID: 1-shelf');
});

test.each(['FormPickingProductList', 'FormPickingCashier'] as const)(
  'the chat of one order opens over its batch at %s',
  async (currentStep) => {
    const [first, second] = addBatch(backend.world, [{}, {}], { type: 'PICKING_SHOPPER' }) as [
      Task,
      Task,
    ];
    backend.world.tasks.start(first.id, '1001');
    const params = { batchedQuests: [first, second], customParams: { chatWith: second } };
    const records = { [first.id]: { currentStep }, [second.id]: { currentStep } };
    const { currentRoute, stack } = await renderScreen(FormScreen, 'FormScreen', params, {
      records,
    });
    // The screen of the batch has to lie beneath the chat, so that closing the chat leads back to
    // the work.
    await waitFor(() => expect(stack()).toEqual([currentStep, 'ChatScreen']));
    // The chat belongs to the second order, whose index in the batch is 1.
    expect(currentRoute()?.params).toMatchObject({ quest: { id: second.id, index: 1 } });
  },
);

test('an order that joined a running batch gets the answers of its header pages', async () => {
  const batch = addBatch(backend.world, [{}, {}, {}], { type: 'PICKING_SHOPPER' });
  const [first, joined, other] = batch.map(({ id }) => id) as [string, string, string];
  backend.world.tasks.start(first, '1001');
  // The joined order has no record, and the other two hold different answers. The gap must be
  // filled with 'a' from the first order, without overwriting the 'b' of the last.
  const records = {
    [first]: { currentStep: 'FormPickingProductList' as const, headerAnswers: { 1: 'a' } },
    [other]: { headerAnswers: { 1: 'b' } },
  };
  const { currentRoute } = await renderScreen(
    FormScreen,
    'FormScreen',
    { batchedQuests: batch },
    { records },
  );
  await waitFor(() => expect(currentRoute()?.name).toBe('FormPickingProductList'));
  const answers = [first, joined, other].map((id) => readRecord(id)?.headerAnswers);
  expect(answers).toEqual([{ 1: 'a' }, { 1: 'a' }, { 1: 'b' }]);
});

test.each<[string, Partial<Quest>, string]>([
  ['somebody else holds', { status: 'IN_PROGRESS' }, strings.taskAlreadyTaken],
  ['somebody else handed in', { status: 'REVIEWING' }, strings.taskAlreadyTaken],
  ['was cancelled', { status: 'CANCELLED' }, strings.dastiro_task_cancelled],
])('a link to an order that %s says so', async (_, changes, text) => {
  const alert = jest.spyOn(alertModule, 'showAlert').mockImplementation(() => {});
  // The link is opened by worker 1001, while the reservation below names 1002.
  store.dispatch(setOwner('1001'));
  const order = addOrder(backend.world, {});
  // The changes come last and replace the status. The cancelled order is reserved by 1002 too, so
  // that row also shows that the cancellation is what the worker is told, not that the task is
  // taken.
  const quest = { ...order, reservation: { userId: '1002' }, ...changes };
  await renderScreen(FormScreen, 'FormScreen', { quest, batchedQuests: [quest] });
  await waitFor(() => expect(alert.mock.lastCall?.[1]).toBe(text));
});

test.each(['', 'OK', { message: 'OK' }])('the schema %j is not taken for a form', async (body) => {
  // The request itself succeeds, so only the body can reveal that this is no form. The outage is
  // used up after one answer, and the retry below gets the real schema.
  backend.world.outages.push({ path: '/form-schemas', answer: 200, body, times: 1 });
  const quest = backend.world.tasks.getOrThrow('1-audit');
  const { stack } = await renderScreen(FormScreen, 'FormScreen', { quest, batchedQuests: [quest] });
  await screen.findByText(strings.incorrectForm, { exact: false });
  expect(stack()).toEqual(['FormScreen']);

  fireEvent.press(screen.getByText('Intentar de nuevo'));
  await screen.findByTestId('forms-nextButton');
});

// The outcome pairs the current route with the number of calls to leaveTask: FormSeparate and 0 if
// the training opens, FormScreen and 1 if the task is left instead.
test.each([
  ['has begun opens, and the worker is busy', 'STARTED', ['FormSeparate', 0], true],
  ['has not begun closes, and the worker stays free', '', ['FormScreen', 1], false],
])('a training that %s', async (_, inProgressStatus, outcome, isBusy) => {
  // Does nothing when called, so the route stays at FormScreen and can be compared together with
  // the number of calls.
  const leave = jest.spyOn(taskStack, 'leaveTask').mockImplementation(() => {});
  const task = backend.world.tasks.getOrThrow('1-training');
  const quest = { ...task, status: 'IN_PROGRESS' as const, inProgressStatus };
  const params = { quest, batchedQuests: [quest] };
  const { currentRoute } = await renderScreen(FormScreen, 'FormScreen', params);
  fireEvent.press(await screen.findByTestId('forms-nextButton'));
  await waitFor(() => expect([currentRoute()?.name, leave.mock.calls.length]).toEqual(outcome));
  // A stored start is what makes the worker busy, so its presence is compared and not its value.
  const isBegun = async () => (await getTaskStart('1001', quest)) !== undefined;
  await waitFor(async () => expect(await isBegun()).toBe(isBusy));
});

test.each([
  ['starts anew if the platform has the submission', 5, 'FormDeliveryPickupOrder'],
  ['only needs submitting otherwise', 4, 'FormFooter'],
])('an order taken again after a lost response %s', async (_, submissionTimestamp, step) => {
  const { outages, submissions, tasks } = backend.world;
  const quest = addOrder(backend.world, asDelivery());
  const { id, type } = quest;
  // The attempt was made at time 5. A submission with timestamp 5 shows that it arrived, and the
  // order starts anew at the pickup. With 4, the platform only has an older one, so the delivered
  // order goes to the footer to be submitted.
  const attempt = { time: 5, type, countSoftReject: 0, reservation: 'Monday' };
  await storeAttempts('1001', id, [attempt]);
  submissions.set(id, {
    submission: { userId: '1001', type, submissionTimestamp },
    schema: {},
    at: 0,
  });
  tasks.start(id, '1001');
  const params = { quest, batchedQuests: [quest] };
  const records = { [id]: { delivered: true, isReady: true, localState: 'DELIVERED' as const } };
  // The first question about the submission fails and brings up the page with the retry button.
  // The outage is then used up, so the press gets an answer.
  outages.push({ path: 'submissions/complete', answer: 500, times: 1 });
  const { currentRoute } = await renderScreen(FormScreen, 'FormScreen', params, { records });
  fireEvent.press(await screen.findByText(strings.errorRetry));
  await waitFor(() => expect(currentRoute()?.name).toBe(step));
  // Later openings need not ask again.
  await waitFor(async () => expect(await readAttempts('1001', id)).toEqual([]));
});

// Each row gives the status left by the other phone, the options of the order, the expected screen
// and some fields of the expected record. The status alone does not decide: READY_FOR_DELIVERY
// leads to the map for a default order, to the pickup for one made with asDelivery and to the
// product list for a PICKING_SHOPPER.
test.each<[string, OrderOptions, string, Partial<SubmissionRecord>]>([
  ['READY_FOR_DELIVERY', {}, 'FormDeliveryMap', { pickedOut: true, startedNavigation: false }],
  ['ENROUTE_TO_DROPOFF', {}, 'FormDeliveryMap', { startedNavigation: true }],
  ['ENROUTE_TO_DROPOFF', asDelivery(), 'FormDeliveryMap', { pickedOut: true }],
  ['READY_FOR_DELIVERY', asDelivery(), 'FormDeliveryPickupOrder', { pickedOut: false }],
  ['AT_DROPOFF', {}, 'FormDeliveryRecomendation', { atDropOff: true }],
  ['AT_DROPOFF', { settings: { isSummaryEnabled: true } }, 'FormDeliverySummary', {}],
  ['DELIVERED', {}, 'FormFooter', { delivered: true }],
  ['BACK_FOR_PROBLEM', {}, 'FormDeliveryMap', { delivered: false, isReady: true }],
  [
    'READY_FOR_DELIVERY',
    { type: 'PICKING_SHOPPER' },
    'FormPickingProductList',
    { pickedOut: false, syncedFinalStep: true },
  ],
])('an order that another phone left at %s opens there', async (status, options, route, record) => {
  const quest = addOrder(backend.world, options);
  // Only the backend learns of the start and the progress. The screen is opened without a prepared
  // record, so the fields compared at the end have to come from the status.
  backend.world.tasks.start(quest.id, '1001');
  backend.world.tasks.progress(quest.id, '1001', status);
  const params = { quest, batchedQuests: [quest] };
  const { currentRoute } = await renderScreen(FormScreen, 'FormScreen', params);
  await waitFor(() => expect(currentRoute()?.name).toBe(route));
  expect(readRecord(quest.id)).toMatchObject(record);
});

test('a batch that another phone took out opens whole, with the customer on the way first', async () => {
  const { tasks } = backend.world;
  const batch = addBatch(backend.world, [asDelivery(), asDelivery(), asDelivery()]);
  const ids = batch.map(({ id }) => id);
  tasks.start(ids[0] ?? '', '1001');
  // Only the second order is on its way to the customer, so the map must open for that one
  // although it is not the first of the batch.
  const statuses = ['PICKED_OUT', 'ENROUTE_TO_DROPOFF', 'PICKED_OUT'];
  statuses.forEach((status, index) => tasks.progress(ids[index] ?? '', '1001', status));
  const params = { batchedQuests: batch };
  const { currentRoute } = await renderScreen(FormScreen, 'FormScreen', params);
  await waitFor(() => expect(currentRoute()?.name).toBe('FormDeliveryMap'));
  // The quest is the second order, but batchedQuests still has all three in the order in which
  // they were added.
  expect(currentRoute()?.params).toMatchObject({
    quest: { id: ids[1] },
    batchedQuests: ids.map((id) => ({ id })),
  });
});

// The first order is READY_FOR_DELIVERY in both rows, so the second one decides: the batch is at
// the review once both are ready, and at the product list while one is still being picked.
test.each([
  ['READY_FOR_DELIVERY', 'FormPickingReviewOrders'],
  ['PICKING_STARTED', 'FormPickingProductList'],
])('a batch whose second order another phone left at %s resumes at %s', async (status, step) => {
  const split = { order: { splittedFlow: true } };
  const quests = addBatch(backend.world, [split, split]);
  const [first, second] = quests as [Task, Task];
  backend.world.tasks.start(first.id, '1001');
  backend.world.tasks.progress(first.id, '1001', 'READY_FOR_DELIVERY');
  backend.world.tasks.progress(second.id, '1001', status);
  const { currentRoute } = await renderScreen(FormScreen, 'FormScreen', {
    quest: first,
    batchedQuests: quests,
  });
  // The product list is the open screen in both rows; the difference shows only in the currentStep
  // stored for the first order.
  await waitFor(() => expect(currentRoute()?.name).toBe('FormPickingProductList'));
  expect(readRecord(first.id)?.currentStep).toBe(step);
});

test('a visit taken again opens while the platform cannot tell whether it was submitted', async () => {
  const quest = backend.world.tasks.getOrThrow('1-audit');
  const { id, type } = quest;
  await storeAttempts('1001', id, [{ time: 5, type, countSoftReject: 0, reservation: 'Monday' }]);
  // The request neither succeeds nor fails, so a screen that waited for it would never show the
  // form. Unlike the delivered order in the test of a lost response, this visit has no prepared
  // record on the phone.
  backend.world.outages.push({ path: 'submissions/complete', answer: 'hang' });
  await renderScreen(FormScreen, 'FormScreen', { quest, batchedQuests: [quest] });
  await screen.findByTestId('forms-nextButton');
});
