/*
 * Renders the delivery map through renderScreen with order records already in the store, then
 * checks what the worker sees and what reaches the backend. A test first gets its orders and route
 * params from startDeliveries, then changes the backend's world or the location spies to set up
 * the case. Arrival tests press the arrival button and wait for the outcome in the navigation
 * stack, the alerts or the reported statuses. Failures are queued in backend.world.outages and
 * tasks are edited in place, so those steps must come before the action that sends the request.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type SubmissionRecord } from '@/model/Submission';
import { type Coordinates } from '@/model/wire';
import { location } from '@/platform/location/location';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { alerts, backend, pressAlertButton, renderScreen } from '@/testing';
import { reportedStatuses, startDeliveries } from '@/testing/deliveries';
import { requestsSettled } from '@/testing/network';
import { testids } from '@/theme/testids';
import { type Task } from '../../../../backend/world/defaultTasks';
import { startRetry } from '../summary/startRetry';
import { DeliveryMap } from './DeliveryMap';
import { type MapParams } from './mapRules';

// The native map plays no part in these tests, so an empty component takes its place. Jest hoists
// this call above the imports, which is why DeliveryMap already gets the replacement.
jest.mock('./LegMap', () => ({ LegMap: () => null }));

type Message = { conversationId: string };

/** Every order starts with the same record. */
const openMap = (params: MapParams, record: Partial<SubmissionRecord>) =>
  renderScreen(DeliveryMap, 'FormDeliveryMap', params, {
    records: Object.fromEntries((params.batchedQuests ?? []).map(({ id }) => [id, record])),
  });

/**
 * Looks the button up again at each use, because an element kept from before a render could carry
 * outdated props.
 */
const arrivalButton = () => screen.getByTestId(testids.delivery.mapArrivedStoreOrDestination);
const pressArrived = () => fireEvent.press(arrivalButton());
/**
 * Reads the store at the moment of the call, so it can be polled inside waitFor. The result is
 * undefined for an order without a record.
 */
const recordOf = (id: string) => store.getState().submission.quests[id];

/**
 * The state in which an arrival needs no position check: the drive has begun and the geofence was
 * entered. The const assertion keeps 'ENTER' a literal type, as a plain string would not fit the
 * record's type.
 */
const inGeofence = { startedNavigation: true, geofenceAtDropoff: 'ENTER' } as const;

/**
 * Can be called several times in one test: spying again on a method that is already spied returns
 * the same spy, so the newest point replaces the earlier answer.
 */
function standAt(point: Coordinates, mock = false) {
  const coords = { ...point, accuracy: 5, altitude: null, heading: null, speed: null };
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  jest.spyOn(location, 'getFix').mockResolvedValue({ coords, mock, timestamp: 1 });
}

it('keeps the worker on the map when the arrival fails, and reports a double press once', async () => {
  const { params } = startDeliveries(1, { settings: { allowWarnings: true } });
  const { id } = params.quest;
  // Fails the first report alone, so the later double press can succeed in the same test.
  backend.world.outages.push({ path: '/in-progress', answer: 500, times: 1 });
  const { stack } = await openMap(params, { ...inGeofence, numberReattempts: 1 });

  pressArrived();
  await waitFor(() => expect(alerts).toHaveBeenCalled());
  // The alert's message must end with a trace id of exactly 16 word characters.
  expect(alerts.mock.lastCall?.[1]).toMatch(/TraceId: \w{16}$/);
  // A refused arrival must leave the record as it was, or the app would treat the worker as
  // arrived while the backend does not.
  expect(recordOf(id)?.atDropOff).toBe(false);

  // Takes the handler out of the props and calls it twice within one act, so the second call comes
  // before a render could disable the button. Two fireEvent presses would allow a render in
  // between.
  const { onClick } = arrivalButton().props as { onClick: (event: object) => void };
  act(() => [1, 2].forEach(() => onClick({})));
  await waitFor(() => expect(stack()).toEqual(['FormDeliveryRecomendation']));
  // The RETRYING status comes from numberReattempts being 1. The single entry shows that neither
  // the failed report nor the second half of the double press was counted.
  expect(reportedStatuses()).toEqual([`${id} AT_DROPOFF_RETRYING`]);
  // Three presses lead to two score requests: the failed arrival and the double press, which
  // counts as one.
  expect(backend.world.asked.filter(({ path }) => path.includes('scoring'))).toHaveLength(2);
});

// Each row gives the end of the test's title and the changes made to the first order's task. The
// three cases differ in the backend but must look the same to the worker.
it.each<[string, Partial<Task>]>([
  ['was cancelled', { status: 'CANCELLED' }],
  ['is offered to everyone again', { status: 'OPEN', reservation: null }],
  ['was given to another worker', { reservation: { userId: '1002' } }],
])('goes on to the next stop when the order of a refused arrival %s', async (_, changes) => {
  const { params, orders } = startDeliveries(3);
  const { currentRoute } = await openMap(params, inGeofence);
  // The map asks about the order when it opens.
  await act(requestsSettled);
  // Changed after the opening requests have settled, so that the arrival is what discovers the
  // change and not the check made on opening.
  Object.assign(backend.world.tasks.getOrThrow(orders[0].id), changes);
  pressArrived();
  await waitFor(() => expect(alerts).toHaveBeenCalled());
  expect(alerts.mock.lastCall?.[1]).toBe(strings.dastiro_task_cancelled);

  await pressAlertButton(strings.ok);
  const shown = () => currentRoute()?.params as MapParams;
  // Of three orders the first is dropped, so the map shows orders[1] with the schema at index 1,
  // and the batch shrinks to the last two.
  await waitFor(() => expect(shown().quest.id).toBe(orders[1].id));
  const { schema, batchedQuests } = shown();
  expect(schema).toBe(params.schemas[1]);
  expect(batchedQuests?.map(({ id }) => id)).toEqual([orders[1].id, orders[2].id]);
});

it('asks for no score if the platform has not learned when the drive began', async () => {
  const { params } = startDeliveries(1, { settings: { allowWarnings: true } });
  // The geofence and navigation state would allow a normal arrival, so the flag is the one thing
  // that can hold back the score request.
  const { stack } = await openMap(params, { ...inGeofence, flags: ['DEPARTURE_LOST'] });
  pressArrived();
  await waitFor(() => expect(stack()).toEqual(['FormDeliveryRecomendation']));
  expect(backend.world.asked.filter(({ path }) => path.includes('scoring'))).toEqual([]);
});

it('goes on with the arrival when the fast-track alert has no count to show', async () => {
  const { params } = startDeliveries(1, { settings: { allowWarnings: true } });
  // A count of 0 makes isCompleteAlert false, so the dialog would render nothing and offer no
  // button to press. An arrival that waited for that button would stay stuck on the map.
  const body = { showAlert: true, alertType: 'warning', totalCurrentAlerts: 0, totalAlerts: 3 };
  // An entry with status 200 works as a prepared answer here, not as a failure.
  backend.world.outages.push({ path: '/scoring', answer: 200, body });
  const { stack } = await openMap(params, inGeofence);
  pressArrived();
  await waitFor(() => expect(stack()).toEqual(['FormDeliveryRecomendation']));
});

it('ends a far-away arrival at the door, with nothing left over or under it', async () => {
  const { params } = startDeliveries(2);
  // The record has no geofence entry, so the press leads to the far-away dialog instead of a
  // report.
  const { stack, currentRoute } = await openMap(params, { startedNavigation: true });
  pressArrived();
  fireEvent.press(await screen.findByText(strings.continue_away_from_destination));
  expect(currentRoute()).toMatchObject({ params: { source: 'CONTINUE_FAR_FROM_DROP_OFF' } });

  // The next screen receives its confirmation as a callback in the route params. Calling it
  // directly finishes the arrival without rendering that screen.
  await act((currentRoute()?.params as { onConfirm: () => Promise<void> }).onConfirm);
  // A stack of one entry shows that both the map and the confirmation screen are gone, so going
  // back cannot reopen a finished arrival.
  expect(stack()).toEqual(['FormDeliveryRecomendation']);
  expect(reportedStatuses()).toEqual([`${params.quest.id} AT_DROPOFF`]);
});

it('without a position, explains why the arrival is in doubt, and goes by a position found since', async () => {
  const { params } = startDeliveries(1);
  // The spy is kept so that location can be switched on later in the same test.
  const isEnabled = jest.spyOn(location, 'isEnabled').mockResolvedValue(false);
  const { stack } = await openMap(params, { startedNavigation: true });
  pressArrived();
  await screen.findByText(strings.location_off_title);
  expect(screen.getByText(strings.continue_away_from_destination)).toBeOnTheScreen();
  // Going back closes the dialog without reporting, which leaves the button free for the next
  // attempt.
  fireEvent.press(screen.getByText(strings.questGoBack));

  isEnabled.mockResolvedValue(true);
  // Location is now on but gives no fix, and this must be explained with a different title from
  // location being off.
  jest.spyOn(location, 'getFix').mockRejectedValue(new Error('denied'));
  pressArrived();
  await screen.findByText(strings.location_not_found_title);
  fireEvent.press(screen.getByText(strings.questGoBack));

  const dropOff = params.quest.pickingAndDelivery?.dropOffLocation as Coordinates;
  // The record still lacks a geofence entry, so this position at the drop-off is what settles the
  // arrival. The same coordinates must appear in the report as lastLocation.
  standAt(dropOff);
  pressArrived();
  await waitFor(() => expect(stack()).toEqual(['FormDeliveryRecomendation']));
  expect(backend.world.progress).toMatchObject([{ additionalData: { lastLocation: dropOff } }]);
});

it('takes the arrival at the store only from a real position nearby, for every order', async () => {
  const { params, orders } = startDeliveries(2);
  const storePosition = params.quest.location as Coordinates;
  jest.spyOn(location, 'isEnabled').mockResolvedValue(false);
  const { stack } = await openMap(
    { ...params, driveToStore: true },
    { startedNavigationToStore: true },
  );
  // No button has been pressed yet: on the way to the store, the map raises this alert by itself
  // on opening.
  await waitFor(() => expect(alerts.mock.lastCall?.[0]).toBe(strings.location_off_title));

  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  jest.spyOn(location, 'getFix').mockRejectedValue(new Error('timeout'));
  pressArrived();
  await waitFor(() => expect(alerts.mock.lastCall?.[0]).toBe(strings.location_not_found_title));
  // A press on a disabled button does nothing in the testing library, so the next attempt has to
  // wait until the button is enabled again.
  await waitFor(() => expect(arrivalButton()).toBeEnabled());

  // The point is exactly the store's, so the mock flag is the sole reason for the refusal.
  standAt(storePosition, true);
  pressArrived();
  await waitFor(() => expect(alerts.mock.lastCall?.[0]).toBe(strings.mocked_gps_title));
  await waitFor(() => expect(arrivalButton()).toBeEnabled());

  // One degree of latitude is about 111 km, so 0.005 degrees puts the worker roughly 550 m north
  // of the store.
  standAt({ ...storePosition, latitude: storePosition.latitude + 0.005 });
  pressArrived();
  fireEvent.press(await screen.findByText(strings.understood));
  // None of the four refused attempts may have reached the backend.
  expect(reportedStatuses()).toEqual([]);

  standAt(storePosition);
  pressArrived();
  // One arrival at the store covers the whole batch: both records are marked, and the backend gets
  // one report per order with the same position.
  await waitFor(() => expect(orders.map(({ id }) => recordOf(id)?.atStore)).toEqual([true, true]));
  expect(stack()).toEqual(['FormDeliveryPickupOrder']);
  const reported = { additionalData: { lastLocation: storePosition } };
  expect(backend.world.progress).toMatchObject([reported, reported]);
});

it('reports each returned order with its own form', async () => {
  const { params, orders } = startDeliveries(3, {}, ['AT_STORE_TO_RETURN']);
  const [, failing, last] = orders;
  // The path contains the failing order's id, so the other returned order can still be reported.
  backend.world.outages.push({ path: `${failing.id}/in-progress`, answer: 500 });
  // The first order is left out of questsToReturn, so it must be neither reported nor marked,
  // although its record is the same as the others.
  const { currentRoute } = await openMap(
    { ...params, questsToReturn: [failing, last] },
    { isReady: true, startedNavigationReturn: true, headerAnswers: { 0: 'x', 1: 'x', 2: 'x' } },
  );
  pressArrived();

  await waitFor(() => expect(currentRoute()?.name).toBe('FormDeliverySummary'));
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(1));
  // The last order has index 2 in the batch and must carry 'Form 2'. Counting within
  // questsToReturn would give index 1 and send the wrong form.
  expect(backend.world.progress).toMatchObject([
    { questId: last.id, additionalData: { evidenceEventData: [{ title: 'Form 2' }] } },
  ]);
  // The failed report leaves its order unmarked, but it does not stop the move to the summary.
  expect(orders.map(({ id }) => recordOf(id)?.atStoreToReturn)).toEqual([false, false, true]);
});

it('gives way to the summary when no order is pending', async () => {
  // Every record is ready, so no stop is left to drive to. The summary replaces the map instead of
  // being opened on top of it.
  const { stack } = await openMap(startDeliveries(2).params, { isReady: true });
  expect(stack()).toEqual(['FormDeliverySummary']);
});

it('tells each customer when the worker sets off to them, and nobody on the way to the store', async () => {
  const { params, orders } = startDeliveries(3, { settings: { whatsappUpdates: true } });
  const [first, second, failed] = orders;
  // Opens as a return to the store, then goes on as a drive to the store. Neither may send a
  // message; the first one is due when the leg becomes a drop-off.
  const { navigate } = await openMap({ ...params, quest: failed, questsToReturn: [failed] }, {});
  await navigate('FormDeliveryMap', { ...params, driveToStore: true, questsToReturn: undefined });
  await navigate('FormDeliveryMap', { ...params, driveToStore: undefined });
  await navigate('FormDeliverySummary', params);
  // Finishing the first order makes the second one next while the summary is in front. Its
  // customer must not be told until the map is shown again.
  await act(async () => store.dispatch(SubmissionActions.setIsReady(true, first.id)));
  const told = () => backend.world.sent.map(({ body }) => (body as Message).conversationId);
  await waitFor(() => expect(told()).toEqual([`${first.id}-delivery`]));

  await navigate('FormDeliveryMap', params);
  await waitFor(() => expect(told()).toEqual([`${first.id}-delivery`, `${second.id}-delivery`]));
});

it('tells a customer once for each visit, also after a restart', async () => {
  const { params } = startDeliveries(1, { settings: { whatsappUpdates: true } });
  await openMap(params, {});
  // Opens the screen again without passing records, so what has already been sent must be known
  // from state that outlives the component.
  const restart = () => {
    screen.unmount();
    return renderScreen(DeliveryMap, 'FormDeliveryMap', params);
  };
  await waitFor(() => expect(backend.world.sent).toHaveLength(1));
  await restart();
  // A retry begins a new visit to the same customer, so a second message is due. The total of 2
  // after three openings shows that the first restart sent nothing.
  startRetry(params.quest, params.schema, jest.fn());
  await restart();
  await waitFor(() => expect(backend.world.sent).toHaveLength(2));
});

it('asks about a next order that the task list lacks before its customer is told', async () => {
  const { params, orders } = startDeliveries(2, { settings: { whatsappUpdates: true } });
  backend.world.tasks.getOrThrow(orders[0].id).status = 'CANCELLED';
  const { currentRoute } = await openMap(params, {});
  await waitFor(() => expect(alerts.mock.lastCall?.[1]).toBe(strings.dastiro_task_cancelled));
  await pressAlertButton(strings.ok);
  expect(currentRoute()).toMatchObject({ params: { quest: { id: orders[1].id } } });
  const conversationId = `${orders[1].id}-delivery`;
  // An array in toMatchObject must also match in length, so this proves that the customer of the
  // cancelled order got no message.
  await waitFor(() => expect(backend.world.sent).toMatchObject([{ body: { conversationId } }]));
});

it('asks for an invalid address to be corrected before navigating to the customer', async () => {
  const { params } = startDeliveries(1, { order: { meta: { invalidAddress: true } } });
  const showNavigationOptions = jest.fn();
  const { currentRoute, navigate } = await renderScreen(
    DeliveryMap,
    'FormDeliveryMap',
    { ...params, driveToStore: true },
    { session: { showNavigationOptions } },
  );
  fireEvent.press(screen.getByTestId(testids.delivery.mapNavigate));
  // The customer's invalid address does not matter on the way to the store, so navigation opens at
  // once.
  expect(showNavigationOptions).toHaveBeenCalledTimes(1);

  await navigate('FormDeliveryMap', { ...params, driveToStore: undefined });
  fireEvent.press(screen.getByTestId(testids.delivery.mapNavigate));
  fireEvent.press(screen.getByText(strings.confirm_address));
  // The count stays at 1: confirming the address leads to the search screen and does not open
  // navigation to the wrong place.
  expect(showNavigationOptions).toHaveBeenCalledTimes(1);
  expect(currentRoute()).toMatchObject({
    name: 'FormSearchAdress',
    params: { source: 'INCORRECT_ADDRESS_MODAL' },
  });
});
