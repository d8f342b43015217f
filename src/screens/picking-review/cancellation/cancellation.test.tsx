/*
 * Drives both cancellation screens against a simulated backend and checks what the worker sees,
 * what the server holds and which screens remain on the stack. Most tests start an order, render a
 * screen with the answer already filled in, then press through to the end. Failures are injected
 * by pushing an entry to `backend.world.outages` before the request is made.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type SubmissionParams } from '@/model/routeParams/forms';
import { addGeofence, watchedGeofences } from '@/platform/tracking/geofences';
import { withoutEndedSince } from '@/services/batch/workingOrders';
import { k } from '@/services/config';
import { store } from '@/store/store';
import { alerts, backend, pressAlertButton, renderScreen } from '@/testing';
import { testids } from '@/theme/testids';
import { updateUserStatus } from '@/utils';
import { type OrderOptions } from '../../../../backend/world/defaultTasks';
import { geofenceSettings } from '../../../../backend/world/deliveries';
import { addOrder } from '../../../../backend/world/orderBuilder';
import { CancelBellvoScreen } from './CancelBellvoScreen';
import { CancelGenericScreen } from './CancelGenericScreen';

// The stub registers nothing and returns an empty unsubscribe function, which callers can still
// run on cleanup.
jest.mock('@/platform/lifecycle/backButton', () => ({ onBackPress: () => () => {} }));
// Only `updateUserStatus` is replaced; the rest of the module stays real. The tests reach the same
// mock through `@/utils`.
jest.mock('@/services/checkin/presence', () => ({
  ...jest.requireActual<object>('@/services/checkin/presence'),
  updateUserStatus: jest.fn(),
}));
// Several tests count the calls exactly, so each must start from zero.
beforeEach(() => jest.mocked(updateUserStatus).mockClear());

/**
 * `quest` is a copy of the backend's task, so it keeps the state from when the screen was opened
 * while `task` shows what the server does later. The saved footer answer completes the form in
 * advance, and `from` puts `QuestsScreen` beneath the tested screen.
 */
function startOrder(order?: OrderOptions) {
  const task = addOrder(backend.world, order);
  backend.world.tasks.start(task.id, '1001');
  const records = { [task.id]: { footerAnswers: { 901: 'Tuve un imprevisto' } } };
  return { task, quest: { ...task }, options: { records, from: 'QuestsScreen' } as const };
}

/**
 * Waits for the button, which appears only once the form's questions have loaded.
 */
const pressNext = async () => fireEvent.press(await screen.findByTestId(testids.forms.nextButton));

test('"Cancelled!" and the presence update wait until the server has accepted', async () => {
  const { task, quest, options } = startOrder();
  const params = { quest, source: 'ORDER_SUMMARY_SCREEN' };
  await renderScreen(CancelGenericScreen, 'CancelGenericScreen', params, options);
  // `times: 1` fails the first attempt only, so the retry below succeeds.
  backend.world.outages.push({ path: '/task-reservations/', answer: 503, times: 1 });
  await pressNext();
  fireEvent.press(await screen.findByText(strings.yes_cancel_task));

  await waitFor(() => expect(alerts.mock.lastCall?.[1]).toContain('TraceId'));
  // After the failure neither sign of success may show: telling the worker "cancelled" here would
  // leave the order assigned to them.
  expect(screen.queryByText(strings.questCancelled)).toBeNull();
  expect(updateUserStatus).not.toHaveBeenCalled();

  await pressAlertButton(strings.retry);
  await screen.findByText(strings.questCancelled);
  // The order is open for others again, and the cancellation left no form submission behind.
  expect(task.status).toBe('OPEN');
  expect(backend.world.submissions.size).toBe(0);
  expect(updateUserStatus).toHaveBeenCalledTimes(1);
});

test.each([
  ['was begun', 'IN_PROGRESS', 1],
  ['was only reserved', 'RESERVED', 0],
] as const)(
  'an order that %s (%s) and is cancelled from the list changes the presence %i times',
  async (_, status, times) => {
    const { quest, options } = startOrder();
    // Only the route's copy changes its status; the backend's task is started in both rows. The
    // different counts therefore come from the `quest` that the list passed.
    const params = { quest: { ...quest, status }, source: 'QUESTS_SCREEN' };
    await renderScreen(CancelGenericScreen, 'CancelGenericScreen', params, options);
    await pressNext();
    fireEvent.press(await screen.findByText(strings.yes_cancel_task));
    await screen.findByText(strings.questCancelled);
    expect(updateUserStatus).toHaveBeenCalledTimes(times);
  },
);

test('a worker who called from the door can still say that nobody is in', async () => {
  const { task, quest } = startOrder();
  // Set after `quest` was copied, so the route param lacks it. The saved `atDropOff` record is
  // what the device knows by itself.
  task.inProgressStatus = 'CALLED_CUSTOMER';
  const params = { quest, source: 'ORDER_SUMMARY_SCREEN' };
  const records = { [task.id]: { atDropOff: true } };
  await renderScreen(CancelGenericScreen, 'CancelGenericScreen', params, { records });
  // No answer was saved this time, so the selector still shows its prompt. Opening it reveals the
  // reasons on offer, which must leave out the general one.
  fireEvent.press(await screen.findByText(/^Selecciona/));
  expect(screen.getByText('El cliente no está en el domicilio')).toBeOnTheScreen();
  expect(screen.queryByText('Tuve un imprevisto')).toBeNull();
});

test('a cancellation whose response is lost counts once the task is found released', async () => {
  const { task, quest, options } = startOrder();
  const params = { quest, source: 'ORDER_SUMMARY_SCREEN' };
  await renderScreen(CancelGenericScreen, 'CancelGenericScreen', params, options);
  // Unlike the 503, `lost` lets the server release the task and drops just the response. The app
  // has to find that out and finish without an alert, instead of reporting a failure.
  backend.world.outages.push({ path: '/task-reservations/', answer: 'lost', times: 1 });
  await pressNext();
  fireEvent.press(await screen.findByText(strings.yes_cancel_task));

  await screen.findByText(strings.questCancelled);
  expect(task.status).toBe('OPEN');
  expect(alerts).not.toHaveBeenCalled();
  expect(updateUserStatus).toHaveBeenCalledTimes(1);
});

test('a cancelled order leaves no geofence, and is not offered again by a list that is older', async () => {
  // Taken before the cancellation, to stand for a list that was loaded while the order was still
  // active.
  const openedAt = Date.now();
  const { quest, options } = startOrder({ settings: { geofenceSettings } });
  const dropOff = { latitude: 19.4, longitude: -99.1, radius: 120 };
  // The identifier ties the geofence to this order by its id, which is how the cancellation can
  // find and remove it.
  addGeofence({ identifier: k.PREFIX_GEOFENCE + quest.id, ...dropOff });
  const params = { quest, source: 'ORDER_SUMMARY_SCREEN' };
  await renderScreen(CancelGenericScreen, 'CancelGenericScreen', params, options);
  await pressNext();
  fireEvent.press(await screen.findByText(strings.yes_cancel_task));
  await screen.findByText(strings.questCancelled);

  const records = store.getState().submission.quests;
  // The order appears twice, in a batch and alone. Alone it is dropped; in the batch it stays but
  // is marked cancelled, so the other member remains workable.
  const batch = { ...quest, batchedQuests: [quest, { ...quest, id: 'other' }] };
  const [listed, ...more] = withoutEndedSince(openedAt, [batch, quest], records);
  expect(listed?.batchedQuests?.map(({ status }) => status)).toEqual(['CANCELLED', 'IN_PROGRESS']);
  expect(more).toEqual([]);
  expect(watchedGeofences()).toEqual([]);
});

test('order problems abort the order once its form is posted, and lead back to the opener', async () => {
  const { quest, options } = startOrder();
  const { stack, currentRoute } = await renderScreen(
    CancelBellvoScreen,
    'CancelBellvoScreen',
    { quest },
    options,
  );
  fireEvent.press(await screen.findByText(strings.for_order_problems));
  await pressNext();
  await waitFor(() => expect(currentRoute()?.name).toBe('FormSubmission'));
  // The form is handed to the submission screen on a copy of the task marked `CANCELLATION`.
  // Nothing has been aborted yet, because the order must stay active until the form is posted.
  const submission = currentRoute()?.params as SubmissionParams;
  expect(submission.quest.internalType).toBe('CANCELLATION');
  expect(backend.world.cancellations).toEqual([]);

  // Calls the callback by hand, in place of a finished submission. `act` lets the resulting state
  // changes settle before the next query.
  await act(async () => void (await submission.onSubmitted?.()));
  fireEvent.press(await screen.findByTestId(testids.cancelScreen.buttonBack));

  // Leaving removes both the submission and the cancellation screen, not just the top one.
  expect(stack()).toEqual(['QuestsScreen']);
  expect(backend.world.cancellations).toMatchObject([
    { action: 'ABORT', additionalData: { reason: 'Tuve un imprevisto' } },
  ]);
  // The marker must not leak into the caller's object, or the order would later be treated as a
  // cancellation form.
  expect(quest).not.toHaveProperty('internalType');
});

test('a form that cannot be loaded is an alert, whose button leaves', async () => {
  const { quest, options } = startOrder();
  backend.world.outages.push({ path: '/form-schemas', answer: 500 });
  const { stack } = await renderScreen(
    CancelBellvoScreen,
    'CancelBellvoScreen',
    { quest },
    options,
  );
  await waitFor(() => expect(alerts.mock.lastCall?.[1]).toContain('TraceId'));
  await pressAlertButton(strings.ok);
  expect(stack()).toEqual(['QuestsScreen']);
});

test('without its form, the cancellation of an open task leads back to the page before it', async () => {
  const { quest, options } = startOrder();
  backend.world.outages.push({ path: '/form-schemas', answer: 'drop' });
  // An empty component is enough, since only its place in the stack matters.
  const Page = () => null;
  const { navigate, stack } = await renderScreen(
    Page,
    'FormPickingProductList',
    { quest, schema: {}, batchedQuests: [], schemas: [] },
    { ...options, screens: { CancelGenericScreen } },
  );
  await navigate('CancelGenericScreen', { quest, source: 'ORDER_SUMMARY_SCREEN' });
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(1));
  await pressAlertButton(strings.ok);
  // Two entries remain: just the cancellation screen was popped, so the worker returns to the open
  // task and not to the list.
  expect(stack()).toEqual(['QuestsScreen', 'FormPickingProductList']);
});
