import { setLocale } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { createSubmissionRecord } from '@/store/submission/record';
import { getCancelEnabledByStatus } from './cancelRules';
import { getFormattedQuest } from './cards';
import { testQuest } from './testQuest';

beforeAll(async () => {
  setLocale('en');
  await storeReady;
});

const worker = { reservationLimit: 5, reservationExpirationTime: '' };
const ordinary = {
  supervisorSession: false,
  isReservationsActive: false,
  isUserInReservation: false,
};
const card = (quest: Partial<Quest>, situation = {}) =>
  getFormattedQuest(testQuest(quest), worker, { ...ordinary, ...situation });

const inMinutes = (minutes: number) =>
  new Date(Date.now() + minutes * 60_000).toISOString().slice(0, 19);
const arriving = (minutes: number) => ({ storeArrivalTime: inMinutes(minutes) });
const bellvo = { id: 120, name: 'Bellvo' };
const batchOfTwo = {
  batching: { batchId: 'BTCH1,a,b' },
  batchedQuests: [testQuest({ id: 'a' }), testQuest({ id: 'b' })],
};

test.each<[string, string, Partial<Quest>]>([
  ['open', 'OPEN', {}],
  ['of the client retailer', 'BELLVO', { brand: bellvo }],
  ['of the client retailer, not for this worker', 'DISABLED', { brand: bellvo, available: false }],
  ['reserved', 'RESERVED', { status: 'RESERVED', reservationType: 'user' }],
  ['reserved by another', 'RESERVED_BY_OTHER', { status: 'RESERVED', reservationType: 'other' }],
  ['started', 'RESERVED_BY_ME', { status: 'IN_PROGRESS', reservationType: 'user' }],
  ['an order', 'SHOPPER', { type: 'BELLVO_SHOPPER', brand: bellvo }],
  ['an order of another', 'RESERVED_BY_OTHER', { type: 'SHOPPER', reservationType: 'other' }],
  ['to deliver later', 'SHOPPER', { type: 'DELIVERY_TEMPORAL', available: false }],
  [
    'the training under way',
    'IN_PROGRESS',
    { type: 'Dummy', status: 'IN_PROGRESS', reservationType: 'user' },
  ],
  ['the training', 'DELIVERED', { type: 'Dummy', inProgressStatus: 'DELIVERED' }],
])('a task that is %s has the card %s', (_, status, quest) => {
  expect(card(quest).status).toBe(status);
});

test('orders need a booked shift where shifts are on, except for bookings and supervisors', () => {
  const quest: Partial<Quest> = { type: 'SHOPPER' };
  expect(card(quest, { isReservationsActive: true })).toMatchObject({
    status: 'DISABLED',
    text: 'Reserve to be able to take the order',
  });
  expect(card({ type: 'RESERVATION' }, { isReservationsActive: true }).status).toBe('OPEN');
  const order: Partial<Quest> = { type: 'PICKING_SHOPPER' };
  const supervising = { isReservationsActive: true, supervisorSession: true };
  expect(card(order, supervising)).toMatchObject({ status: 'SHOPPER', showAssignTask: true });
  expect(card(order).showAssignTask).toBe(false);
  const inShift = { isReservationsActive: true, isUserInReservation: true };
  expect(card(quest, inShift).status).toBe('SHOPPER');
});

test.each<[string, Partial<Quest>]>([
  ['SHOPPER_OPEN', {}],
  ['SHOPPER_STARTED', { status: 'RESERVED', pickingAndDelivery: arriving(-4) }],
  ['SHOPPER_CANCELED', { status: 'RESERVED', pickingAndDelivery: arriving(-7) }],
  ['SHOPPER_IN_PROGRESS', { status: 'IN_PROGRESS' }],
  ['SHOPPER_DELIVERED', { status: 'IN_PROGRESS', inProgressStatus: 'RETURNED' }],
  ['CONTINUE_BATCH', { status: 'IN_PROGRESS', inProgressStatus: 'RETURNED', ...batchOfTwo }],
])('an order has the status %s', (orderStatus, quest) => {
  const { pickingAndDelivery } = card({ type: 'BELLVO_SHOPPER', ...quest });
  expect(pickingAndDelivery?.orderStatus).toBe(orderStatus);
});

test('a card shows the currency of the task, and times in the device time zone', () => {
  const quest = {
    country: { currencySymbol: 'S/' },
    reservation: { userId: '9', expirationDate: '2030-05-02T20:45:17' },
  };
  const known = { reservationLimit: 5, reservationExpirationTime: '01 Jan, 09:00' };
  expect(getFormattedQuest(testQuest(quest), known, ordinary)).toMatchObject({
    currency: 'S/',
    dueTime: '02 May, 14:45',
  });
  expect(getFormattedQuest(testQuest(), known, ordinary).dueTime).toBe('01 Jan, 09:00');
});

test('an order is late from 30 minutes before its arrival time, and never without one', () => {
  const onTime = (pickingAndDelivery?: Quest['pickingAndDelivery']) =>
    card({ type: 'SHOPPER', status: 'RESERVED', pickingAndDelivery }).pickingAndDelivery?.onTime;
  expect([onTime(arriving(29)), onTime(arriving(32)), onTime()]).toEqual([false, true, true]);
});

test('shows the reward with two decimals, or the picker when another worker picks the order', () => {
  expect(card({ rewardAmount: 12.5 }).reward).toBe('12.50');
  const quest: Partial<Quest> = {
    type: 'DELIVERY_TEMPORAL',
    status: 'IN_PROGRESS',
    inProgressStatus: 'PRODUCT_ADDED',
    user: { firstName: 'Ana', phoneNumber: '+52551' },
  };
  expect(card(quest)).toMatchObject({
    reward: false,
    disabledButton: true,
    infoUserTask: { title: 'Picking by Ana', phoneNumber: '+52551' },
  });
});

test.each<[boolean, Partial<Quest>, Partial<SubmissionRecord>]>([
  [true, {}, {}],
  [false, { meta: { brand: { cancelEnabled: false } } }, {}],
  [false, { inProgressStatus: 'AT_DROPOFF' }, {}],
  [false, { inProgressStatus: 'AT_DROPOFF_RETRYING' }, {}],
  [false, { inProgressStatus: 'BACK_FOR_PROBLEM' }, {}],
  [true, { inProgressStatus: 'ENROUTE_TO_DROPOFF' }, {}],
  // A call replaces the status of an order.
  [true, { inProgressStatus: 'CALLED_CUSTOMER' }, {}],
  [false, { inProgressStatus: 'CALLED_CUSTOMER' }, { atDropOff: true }],
  [false, { inProgressStatus: 'CALLED_CUSTOMER' }, { isReady: true, delivered: false }],
])('cancelling is offered: %s for %j with the record %j', (isOffered, changes, record) => {
  const quest = testQuest({ type: 'DELIVERY_SHOPPER', status: 'IN_PROGRESS', ...changes });
  const { setNewSubmission } = SubmissionActions;
  store.dispatch(setNewSubmission({ ...createSubmissionRecord(quest.id), ...record }));
  expect(getCancelEnabledByStatus(null, quest)).toBe(isOffered);
});
