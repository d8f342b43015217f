/*
 * Drives the pickup screen against a test backend and checks what reaches the outside: reported
 * statuses, fences, PIN codes, stored markers and the next screen. Each case seeds deliveries and
 * records, renders the screen and presses the same controls a worker would. The requests run in
 * the background, so results are awaited rather than read straight after a press. The last table
 * calls departureTiming directly with a fixed time.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { k } from '@/services/config';
import { testQuest } from '@/services/quests/testQuest';
import { kvstorage, storage } from '@/services/storage/storage';
import { readRecord } from '@/store/readRecord';
import { alerts, backend, renderScreen } from '@/testing';
import { reportedStatuses, startDeliveries } from '@/testing/deliveries';
import { testids } from '@/theme/testids';
import { DeliveryPickupOrder } from './DeliveryPickupOrder';
import { departureTiming } from './pickupRules';

const PICKUP = 'FormDeliveryPickupOrder';
const confirmButton = () => screen.getByTestId(testids.delivery.buttonOrder);
/**
 * departureTiming needs both switches as well as a limit; without either one it reports nothing
 * early or late.
 */
const injecting = { ordersHandler: true, orderInjectionPickingSplit: true };

it('picks out each order with its own PIN and fences, and moves on after the last', async () => {
  const { params, orders } = startDeliveries(2, { order: { meta: { pinRequired: true } } });
  const [unreachable, second] = orders;
  const addGeoFence = jest.fn();
  const corrected = { latitude: 19.41, longitude: -99.17 };
  // The first order's report fails with a 500, yet its fences are still expected below: a failed
  // report does not hold the delivery up.
  backend.world.outages.push({ path: `${unreachable.id}/in-progress`, answer: 500 });
  const { stack } = await renderScreen(DeliveryPickupOrder, PICKUP, params, {
    session: { addGeoFence },
    records: {
      [unreachable.id]: { flags: ['INVALID_PHONE_NUMBER'] },
      [second.id]: { addressSuggested: { dropOffLocation: corrected } },
    },
  });

  fireEvent.press(confirmButton());
  // Two calls are one order's pair of fences, so this waits for the first pickup to get through
  // before the other chip is chosen.
  await waitFor(() => expect(addGeoFence).toHaveBeenCalledTimes(2));
  fireEvent.press(screen.getByText(/^Mateo R/));
  await waitFor(() => expect(confirmButton()).toBeEnabled());
  fireEvent.press(confirmButton());
  // Another chip is selected while the last request runs.
  fireEvent.press(screen.getByText(/^Lucía H/));

  await waitFor(() => expect(stack()).toEqual(['FormDeliveryMap']));
  // The report that was answered with a 500 never took effect, so the second order's status stands
  // alone here.
  expect(reportedStatuses()).toEqual([`${second.id} PICKED_OUT`]);
  const customers = unreachable.pickingAndDelivery?.dropOffLocation;
  // The first order is fenced at the drop-off from the quest, the second at the corrected location
  // held in its record.
  expect(addGeoFence.mock.calls).toEqual([
    [k.PREFIX_GEOFENCE + unreachable.id, customers, 120],
    [k.PREFIX_NEARGEOFENCE + unreachable.id, customers, 300],
    [k.PREFIX_GEOFENCE + second.id, corrected, 120],
    [k.PREFIX_NEARGEOFENCE + second.id, corrected, 300],
  ]);
  // The first order's record carries INVALID_PHONE_NUMBER, and no code is expected for it.
  await waitFor(() => expect([...backend.world.deliveryCodes.keys()]).toEqual([second.id]));
});

it('begins with the order that is still at the store', async () => {
  const { params, orders } = startDeliveries(2);
  // The first order is already in hand, so the initial selection must skip it; one press then
  // reports the second.
  const records = { [orders[0].id]: { pickedOut: true }, [orders[1].id]: {} };
  await renderScreen(DeliveryPickupOrder, PICKUP, params, { records });
  fireEvent.press(confirmButton());
  await waitFor(() => expect(reportedStatuses()).toEqual([`${orders[1].id} PICKED_OUT`]));
});

it('does not collect an order that was given to somebody else', async () => {
  const { params } = startDeliveries(1);
  const { id } = params.quest;
  await renderScreen(DeliveryPickupOrder, PICKUP, params, { records: { [id]: {} } });
  // The order changes hands after the screen has rendered, so the worker can still press the
  // button and the refusal arrives with the report.
  backend.world.tasks.assignTo(backend.world.tasks.getOrThrow(id), '1002');
  fireEvent.press(confirmButton());
  await waitFor(() => expect(alerts).toHaveBeenCalled());
  await waitFor(() => expect(confirmButton()).toBeEnabled());
  // The pickup stops before setPickedOut when the order is over, so the record must stay unmarked.
  expect(readRecord(id)?.pickedOut).toBe(false);
});

it('asks before an early start', async () => {
  // The limit of 30 makes the press open the dialog instead of reporting, and isSummaryEnabled
  // sends the worker to the summary rather than the map.
  const meta = {
    store: { ...injecting, deliveryTimeLimit: 30 },
    brand: { isSummaryEnabled: true },
  };
  const { params } = startDeliveries(1, { task: { meta } });
  const { stack } = await renderScreen(DeliveryPickupOrder, PICKUP, params, {
    records: { [params.quest.id]: {} },
  });
  fireEvent.press(confirmButton());
  fireEvent.press(screen.getByText(strings.delivery_modal_iniciar));
  await waitFor(() => expect(stack()).toEqual(['FormDeliverySummary']));
  expect(reportedStatuses()).toEqual([`${params.quest.id} PICKED_OUT`]);
});

it.each([
  [1, true],
  [2, false],
])('announces an added order; after %i explanations, explains: %s', async (shown, explains) => {
  const { params, orders } = startDeliveries(2);
  // The pickup's tour hides toasts when it starts.
  await storage.set(k.storageKeys.INSTRUCTIONS_BATCHING_PICKUP_SHOWED, 'true');
  // This marker makes the second order count as added to the route; it is pending until its alert
  // marker is set as well.
  kvstorage.set(k.storageKeys.INJECTING_QUEST + orders[1].id, '1');
  // Both rows end with a counter of 2: starting at 1, the dialog opens and its button adds one;
  // starting at 2, there is no dialog and nothing is added.
  kvstorage.set(k.storageKeys.BATCHING_DELIVERY_MODAL_COUNTER, shown);
  await renderScreen(DeliveryPickupOrder, PICKUP, params);

  // While the dialog is open the toast is held back, so it has to be dismissed before the toast
  // can appear.
  if (explains) fireEvent.press(screen.getByText(strings.batch_modal_button));
  expect(await screen.findByText(strings.batch_total_value_toast_title)).toBeOnTheScreen();
  expect(screen.queryByText(strings.batch_modal_title)).toBeNull();
  expect(kvstorage.getNumber(k.storageKeys.BATCHING_DELIVERY_MODAL_COUNTER)).toBe(2);
  expect(kvstorage.getBoolean(k.storageKeys.INJECTING_QUEST_SHOWED_ALERT + orders[1].id)).toBe(
    true,
  );
});

// Whole minutes are compared. At noon 12:30:59 is 30 minutes away, which is neither above nor
// below a limit of 30, while 12:29:59 is 29 and counts as late. With a limit of 0, an order an
// hour overdue is still not late. The last two rows expect no count although an hour is left.
it.each<[unknown, string, object]>([
  [30, '12:31:00', { early: 1, late: 0 }],
  [30, '12:30:59', { early: 0, late: 0 }],
  [30, '12:29:59', { early: 0, late: 1 }],
  [0, '12:01:00', { early: 1, late: 0 }],
  [0, '11:00:00', { early: 0, late: 0 }],
  [null, '13:00:00', { early: 0, late: 0 }],
  ['', '13:00:00', { early: 0, late: 0 }],
])('with a limit of %j minutes, an order due at %s is %j at noon', (limit, due, timing) => {
  const order = testQuest({
    meta: { store: { ...injecting, deliveryTimeLimit: limit } },
    pickingAndDelivery: { deliveryWindowEndTime: `2026-01-05T${due}` },
  } as Partial<Quest>);
  // Months start at 0 in Date.UTC, so this is noon on the same January day as the due times, which
  // have no zone and are read as UTC.
  expect(departureTiming(order, [order], Date.UTC(2026, 0, 5, 12))).toEqual(timing);
});
