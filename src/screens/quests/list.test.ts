/*
 * Checks how loaded tasks become the list the worker sees: which tab a card belongs to, how cards
 * are sorted and searched, how batch members merge into one task, and which store settings apply.
 * The helpers are called directly on tasks built with `testQuest`, without rendering or requests.
 * Most results are compared as a string of ids joined by spaces, so an assertion covers both the
 * selection and the order.
 */
import { setLocale } from '@/locales';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { type Quest, type QuestMeta } from '@/model/Quest';
import { getFormattedQuest } from '@/services/quests/cards';
import { filterFormattedQuestsByType, tabOf, tabsFor } from '@/services/quests/tabs';
import { testQuest } from '@/services/quests/testQuest';
import {
  addMembers,
  findByReference,
  groupBatches,
  missingMembers,
  orderedBatchQuests,
} from './shared/batches';
import { mergeLayoutFlags, layoutFlagsOf, withSettings } from './shared/storeSettings';
import { searchQuests, sortCards } from './sorting';

beforeAll(() => setLocale('en'));

/**
 * Goes through the real formatter, so the tab, sort and search tests see cards as the app builds
 * them. The worker here is no supervisor and has no shift.
 */
const card = (quest: Partial<Quest>): FormattedQuest =>
  getFormattedQuest(
    testQuest(quest),
    { reservationLimit: 5, reservationExpirationTime: '' },
    { supervisorSession: false, isReservationsActive: false, isUserInReservation: false },
  );
const ids = (list: readonly { id: string }[]) => list.map(({ id }) => id).join(' ');

describe('tabs', () => {
  const order = (deliveryType: string) => ({ pickingAndDelivery: { deliveryType } });

  // Each row gives the one tab that counts the task, then every tab whose filter lets it through.
  // The two can differ: a VHX task counts for VHX only, but also shows in INVENTORY.
  test.each<[string, string, Partial<Quest>]>([
    ['VHX', 'VHX INVENTORY', { type: 'INVENTORY', storeDepartment: 'VHX shelf' }],
    ['SUPERVISOR', 'SUPERVISOR MERCHANDISING', { storeDepartment: 'For a supervisor' }],
    ['WHATSAPP', 'WHATSAPP', { type: 'SHOPPER', brand: { name: 'Luna WhatsApp' } }],
    ['OTHERS', 'OTHERS', { type: 'SOMETHING_NEW' as Quest['type'] }],
    ['PICKING', 'PICKING', { type: 'DASTIRO_SHOPPER', ...order('DHL') }],
    ['PICKING', 'PICKING', { type: 'SHOPPER', pickingAndDelivery: { splittedFlow: true } }],
    ['DELIVERY', 'DELIVERY', { type: 'DELIVERY_SHOPPER', ...order('') }],
    ['SHOPPER', 'SHOPPER', { type: 'PICKING_DELIVERY_SHOPPER' }],
    ['SALES', 'SALES', { type: 'SALES' }],
  ])('a task counts for %s and shows in %s: %j', (counted, shown, quest) => {
    const one = card(quest);
    const keys =
      'VHX SUPERVISOR WHATSAPP INVENTORY MERCHANDISING PICKING DELIVERY SHOPPER SALES OTHERS';
    // The filter runs once per key on a list of one card, so a hit means that the tab shows it.
    // Matches come out in the order of `keys`, and the expected strings have to follow that order.
    const found = keys.split(' ').filter((key) => filterFormattedQuestsByType(key, [one], 1)[0]);
    expect([tabOf(one), found.join(' ')]).toEqual([counted, shown]);
  });

  test('sorts by task count, keeps the order of ties, and shows a trainee one tab', () => {
    const types: Quest['type'][] = ['SALES', 'SALES', 'INVENTORY', 'MERCHANDISING', 'Dummy'];
    // Ids are the positions in `types`, so the Dummy card has id 4.
    const cards = types.map((type, index) => card({ type, id: String(index) }));
    const keys = (userTypeId: number) => tabsFor(cards, userTypeId).map(({ key }) => key);
    // SALES leads with two tasks; the other three have one each and stay in the order in which
    // they were listed.
    expect(keys(1)).toEqual(['SALES', 'INVENTORY', 'MERCHANDISING', 'Dummy']);
    expect(keys(163)).toEqual(['Dummy']);
    // A trainee (163) gets the Dummy card even when the filter is asked for SALES.
    expect(ids(filterFormattedQuestsByType('SALES', cards, 163))).toBe('4');
  });
});

test('cards are sorted by reservation, express, supervision, type and hour', () => {
  const at = (id: string, hour: string, more: Partial<Quest> = {}) =>
    card({
      id,
      type: 'PICKING_SHOPPER',
      pickingAndDelivery: { storeArrivalTime: `2030-05-01T${hour}:00` },
      ...more,
    });
  const reserved = (reservationType: string): Partial<Quest> => ({
    status: 'RESERVED',
    reservationType,
    reservation: { userId: '9' },
  });
  // Deliberately out of order, so that each rule has to move something. "express" starts at 11:00,
  // yet must pass "nine", and "others", reserved by somebody else, must drop from first to last.
  const cards = [
    card({ id: 'others', ...reserved('other') }),
    at('ten', '10:00'),
    at('nine', '09:00'),
    card({ id: 'audit', brand: { name: 'Auditoría' } }),
    card({ id: 'plain' }),
    at('eight', '08:00'),
    at('express', '11:00', {
      type: 'BELLVO_SHOPPER',
      pickingAndDelivery: { deliveryType: 'EXPRESS' },
    }),
    card({ id: 'own', ...reserved('user') }),
  ];
  // "eight" stays last: a card without a start time separates it from the others.
  expect(ids(sortCards(cards))).toBe('own express nine ten eight plain audit others');
});

test('search matches the order, or the whole card if it has none', () => {
  const cards = [
    card({ id: 'a', type: 'SHOPPER', pickingAndDelivery: { externalOrderId: 'AB-77' } }),
    card({ id: 'b', storeDepartment: 'ab-77 shelf' }),
    card({ id: 'c' }),
  ];
  // Case is ignored and part of the text is enough: "Ab-7" finds the order "AB-77" and the
  // department "ab-77 shelf".
  expect(ids(searchQuests(cards, 'Ab-7'))).toBe('a b');
  // Only values are searched. Card "a" has a field called `externalOrderId`, but its name must not
  // count as a match.
  expect(ids(searchQuests(cards, 'orderId'))).toBe('');
  expect(ids(searchQuests(cards, ''))).toBe('a b c');
});

describe('batches', () => {
  // The id itself lists the members after its prefix, which is how absent ones can be found.
  const batching = { batchId: 'BTCH1,a,b,c' };
  const member = (id: string, rewardAmount: number, more: Partial<Quest> = {}) =>
    testQuest({
      id,
      rewardAmount,
      batching,
      pickingAndDelivery: { externalOrderId: `O-${id}` },
      ...more,
    });

  test('groups members into one task and sums the rewards of those not cancelled', () => {
    const list = groupBatches([
      testQuest({ id: 'alone' }),
      member('a', 10),
      member('b', 15.5),
      member('c', 20, { status: 'CANCELLED' }),
      member('rejected', 5, { countSoftReject: 1 }),
      testQuest({ id: 'gone', status: 'CANCELLED' }),
    ]);
    // The batch goes by the id of its first member and comes ahead of "alone", though that was
    // listed first. "rejected" has the same batch id, but its soft reject keeps it a task of its
    // own, and the cancelled "gone" is dropped.
    expect(ids(list)).toBe('a alone rejected');
    // 10 + 15.5 = 25.5: the 20 of the cancelled "c" is left out, although "c" remains a member and
    // its order id is still joined in.
    expect(list[0]).toMatchObject({
      rewardAmount: 25.5,
      pickingAndDelivery: { batchId: 'O-a,O-b,O-c' },
    });
    expect(ids(list[0]?.batchedQuests ?? [])).toBe('a b c');
    // Only the first member carries the joined order ids; the others have none.
    const orderIds = list[0]?.batchedQuests?.map((quest) => quest.pickingAndDelivery?.batchId);
    expect(orderIds).toEqual(['O-a,O-b,O-c', undefined, undefined]);
    // A batch is found by its full batch id, its first member or a later member such as "b". An
    // unknown id gives `undefined`.
    const named = ['BTCH1,a,b,c', 'a', 'b', 'alone', 'x'].map(
      (id) => findByReference(list, id)?.id,
    );
    expect(named).toEqual(['a', 'a', 'a', 'alone', undefined]);
  });

  test('orders members by batch index, not by list position', () => {
    const at = (id: string, batchIndex: number) =>
      member(id, 1, { batching: { ...batching, batchIndex } });
    const [head] = groupBatches([at('c', 2), at('a', 0), at('b', 1)]);
    expect(ids(orderedBatchQuests(head ?? testQuest()))).toBe('a b c');
  });

  // The offer has the batch reference as its own id. It stays while "x" is not listed and gives
  // way once "x" is there, so the same work is not shown twice.
  test('drops a batch of one once its task is listed unbatched', () => {
    const offer = testQuest({ id: 'BTCH2,x' });
    expect(ids(groupBatches([offer]))).toBe('BTCH2,x');
    expect(ids(groupBatches([offer, testQuest({ id: 'x' })]))).toBe('x');
  });

  test('finds missing members and adds those the worker holds', () => {
    const list = [member('a', 1), member('z', 1, { countSoftReject: 1 })];
    // "z" shares the batch id but is not named in it, so only "b" and "c" are missing.
    expect(missingMembers(list)).toEqual(['b', 'c']);
    const own = member('b', 1, { reservation: { userId: '9' } });
    const lost = testQuest({ id: 'c', type: 'BELLVO_SHOPPER', status: 'CANCELLED' });
    const foreign = testQuest({ id: 'd', reservation: { userId: '8' } });
    // "b" is reserved by worker 9 and is added once despite being passed twice. The cancelled "c"
    // has no reservation and joins too, while "d" belongs to worker 8 and stays out.
    const all = addMembers(list, [own, lost, foreign, own], '9');
    expect(ids(all)).toBe('a z b c');
    // "c" was built without batching, so it must have received the batch id from the list.
    expect(all[3]?.batching?.batchId).toBe(batching.batchId);
  });
});

describe('store settings', () => {
  const worker = {
    userTypeId: 1,
    userTypeMeta: { supportOrdersHandler: true, ordersHandler: true, requireCheckin: true },
    supervisorSession: false,
  };
  const tasks = (store: QuestMeta['store'], more: Partial<Quest> = {}) => [
    testQuest({ meta: { store }, ...more }),
  ];
  const all = { ordersHandler: true, requireCheckin: true, requireCheckout: true };

  // The expected values are, in order: check-in layout, orders-handler layout, check-out. In the
  // row with user type 2, even the worker's own settings are not applied, as no listed task is
  // meant for them.
  test.each([
    ['orders, a check-in and a check-out', tasks(all), worker, [true, true, true]],
    [
      'no orders handler during fallback',
      tasks({ ...all, ordersHandlerFallback: true }),
      worker,
      [true, false, true],
    ],
    [
      'ignores tasks for other user types',
      tasks(all, { userTypes: [2] }),
      worker,
      [false, false, false],
    ],
    [
      'falls back to the settings of the user type',
      tasks({}, { userTypes: null }),
      worker,
      [true, true, false],
    ],
    [
      'no orders handler for a supervisor',
      tasks(all),
      { ...worker, supervisorSession: true },
      [true, false, false],
    ],
  ])('%s', (_, quests, who, expected) => {
    const found = layoutFlagsOf(quests, who);
    const { showCrossCheckinLayout, showOrderHandlersLayout, requireCheckout } = found;
    expect([showCrossCheckinLayout, showOrderHandlersLayout, requireCheckout]).toEqual(expected);
  });

  test('a later load turns no flag off', () => {
    // The second load has no store settings and asks for no check-out, so the merge must keep that
    // flag from the first.
    const on = layoutFlagsOf(tasks(all), worker);
    const off = layoutFlagsOf(tasks({}), worker);
    expect(mergeLayoutFlags(on, off)).toMatchObject({
      showCrossCheckinLayout: true,
      showOrderHandlersLayout: true,
      requireCheckout: true,
    });
  });

  test('the first level that requires a check-in decides for which action', () => {
    const quest = testQuest({
      meta: {
        task: {},
        store: { requireCheckin: true, requireCheckinTo: 'START' },
        brand: { requireCheckin: true, requireCheckinTo: 'ALL', requireGeofence: true },
      },
    });
    // The task level requires nothing, so the store decides: START wins over the brand's ALL. The
    // geofence is set on the brand alone and still holds.
    expect(withSettings(quest, true).meta?.brand).toMatchObject({
      requireCheckin: true,
      requireCheckinTo: 'START',
      requireGeofence: true,
    });
    // With `false`, the resolved settings drop the geofence along with the check-in.
    expect(withSettings(quest, false).meta?.brand).toMatchObject({
      requireCheckin: false,
      requireGeofence: false,
    });

    const unnamed = testQuest({ meta: { store: { requireCheckin: true, requireCheckinTo: '' } } });
    expect(withSettings(unnamed, true).meta?.brand?.requireCheckinTo).toBe('RESERVE');
  });
});
