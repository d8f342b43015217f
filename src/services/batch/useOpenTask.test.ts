/*
 * Checks which orders of a batch an opened task shows, and what becomes of their stored records
 * when it opens. Each case writes its records to the real store, renders `useOpenTask` and then
 * reads the hook's result or the records. Where an earlier reservation matters, `renewRecords`
 * runs first, as it must before a task opens. The ids repeat from case to case, so a case has to
 * write its whole record before it opens anything.
 */
import { renderHook } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { readRecord } from '@/store/readRecord';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { createSubmissionRecord } from '@/store/submission/record';
import { adoptProgress } from './adoptProgress';
import { renewRecords } from './renewRecords';
import { useOpenTask } from './useOpenTask';
import { isAtDoor, workLeft } from './workLeft';

beforeAll(() => storeReady);

const atStore = {};
const collected = { pickedOut: true };
const onTheWay = { pickedOut: true, startedNavigation: true };
const submitted = { ...onTheWay, localState: 'SUBMITTED', submissionTimestamp: 1 } as const;

const nextVisit = { ...collected, numberReattempts: 1 };

// The records belong to orders A, B and C by position, and the last column joins the ids that the
// task shows. With A submitted, B collected and C still at the store, the result is "AB": C waits
// until B is done, while the submitted A stays listed.
test.each<[string, Partial<SubmissionRecord>[], string]>([
  ['waits while another is on its way', [onTheWay, atStore], 'A'],
  ['waits between two customers', [submitted, collected, atStore], 'AB'],
  ['waits before a second attempt', [nextVisit, atStore], 'A'],
  ['is collected with the others', [collected, atStore], 'AB'],
  ['is next once the others are submitted', [submitted, atStore], 'AB'],
  ['stays if it is on its way too', [onTheWay, collected], 'AB'],
])('an order %s', (_, records, expected) => {
  const { setNewSubmission } = SubmissionActions;
  const ids = records.map((_record, index) => 'ABC'.charAt(index));
  ids.forEach((id, index) =>
    store.dispatch(setNewSubmission({ ...createSubmissionRecord(id), ...records[index] })),
  );
  const quests = ids.map((id): Quest => ({
    id,
    type: 'DELIVERY_SHOPPER',
    status: 'IN_PROGRESS',
  }));
  const { result } = renderHook(() => useOpenTask(quests));
  expect(result.current.orders.map(({ id }) => id).join('')).toBe(expected);
});

/**
 * The quest below is reserved on Tuesday. A record that names Monday therefore stems from an
 * earlier reservation, and one that names Tuesday from the current one.
 */
const takenAgain = { ...submitted, deliveredReservation: 'Monday' };
const takenAway = { ...onTheWay, isReady: true, delivered: false, deliveredReservation: 'Monday' };
/**
 * Cancelled, but the platform never got it back, so its progress still counts. Once `isGivenBack`
 * is true, the same record is void.
 */
const lost = { ...onTheWay, cancelledReservation: 'Monday', isGivenBack: false };
const givenBack = { ...lost, isGivenBack: true };
const killed = { ...takenAgain, deliveredReservation: 'Tuesday', currentFlowStatus: 'FINISHED' };

/** On the same date as before. */
const sameDay = { deliveredReservation: 'Tuesday', isTakenAgain: true };
/**
 * With equal dates, `isTakenAgain` is all that tells the reservations apart. It voids a submitted
 * record, but not one that was cancelled without being given back.
 */
const lostSameDay = { ...onTheWay, cancelledReservation: 'Tuesday', isTakenAgain: true };

// The last two columns are the work left after opening and whether `pickedOut` survives, which
// shows if the record was kept.
test.each<[string, Quest['type'], object, string, boolean]>([
  ['a visit that is offered again starts anew', 'MERCHANDISING', submitted, 'deliver', true],
  ['so does an order', 'DELIVERY_SHOPPER', { ...submitted, ...sameDay }, 'deliver', false],
  [
    'one taken away for a while keeps its progress',
    'DELIVERY_SHOPPER',
    lostSameDay,
    'deliver',
    true,
  ],
  ['an order taken again starts anew', 'DELIVERY_SHOPPER', takenAgain, 'deliver', false],
  ['an order given back starts anew', 'DELIVERY_SHOPPER', givenBack, 'deliver', false],
  ['one cancelled by the platform keeps its progress', 'DELIVERY_SHOPPER', lost, 'deliver', true],
  ['one only taken away keeps its progress', 'DELIVERY_SHOPPER', takenAway, 'return', true],
  ['one can be submitted again after a restart', 'DELIVERY_SHOPPER', killed, 'submit', true],
])('%s', (_, type, record, work, pickedOut) => {
  const { setNewSubmission } = SubmissionActions;
  store.dispatch(setNewSubmission({ ...createSubmissionRecord('A'), ...record, sort: 2 }));
  const quest: Quest = {
    id: 'A',
    type,
    status: 'IN_PROGRESS',
    reservation: { userId: '7', date: 'Tuesday' },
    pickingAndDelivery: { allowResubmission: true },
  };
  renewRecords([quest]);
  renderHook(() => useOpenTask([quest]));
  expect(workLeft(quest, readRecord('A'))).toBe(work);
  // `renewRecords` keeps the 2 even in a new record. The 0 comes from the hook, which numbers the
  // stops again while nothing is collected, and a single order is then the first stop.
  expect(readRecord('A')).toMatchObject({ sort: pickedOut ? 2 : 0, pickedOut });
  expect(readRecord('A')?.updated).toBeGreaterThan(0);
  // The flag has to be used up by the opening, also where the record is kept. Otherwise it would
  // count against the same reservation the next time.
  expect(readRecord('A')?.isTakenAgain).toBeUndefined();
});

const sentBack = { ...submitted, pickedOut: false };

// The last column lists `sort` and `previousQuestId` of A, then of B. Both start with 1 and "X",
// which no numbering of these two stops would give, so finding them again means that the route was
// left alone.
test.each<[string, Partial<SubmissionRecord>, Partial<SubmissionRecord>, unknown[]]>([
  ['as the platform sends them, at the store', atStore, atStore, [0, null, 1, 'A']],
  ['as they were, once one is collected', atStore, collected, [1, 'X', 1, 'X']],
  ['as they were, for a correction', sentBack, sentBack, [1, 'X', 1, 'X']],
])('stops of earlier batches are numbered %s', (_, first, second, expected) => {
  const progress = { A: first, B: second };
  const quests = (['A', 'B'] as const).map((id, batchIndex): Quest => {
    const record = {
      ...createSubmissionRecord(id),
      ...progress[id],
      sort: 1,
      previousQuestId: 'X',
    };
    store.dispatch(SubmissionActions.setNewSubmission(record));
    // Compared by reference, so only the orders of the correction row count as rejected.
    const countSoftReject = progress[id] === sentBack ? 1 : 0;
    return {
      id,
      type: 'DELIVERY_SHOPPER',
      status: 'IN_PROGRESS',
      countSoftReject,
      batching: { batchIndex },
    };
  });
  // Reversed, so the places must come from `batchIndex` and not from the order of the list.
  renderHook(() => useOpenTask(quests.reverse()));
  const places = ['A', 'B'].flatMap((id) => [
    readRecord(id)?.sort,
    readRecord(id)?.previousQuestId,
  ]);
  expect(places).toEqual(expected);
});

test('an order that was given back is at the door once the platform has a new status of it', () => {
  const { setNewSubmission } = SubmissionActions;
  store.dispatch(setNewSubmission({ ...createSubmissionRecord('D'), ...givenBack }));
  const open = (inProgressStatus: string) => {
    const quest: Quest = {
      id: 'D',
      type: 'PICKING_DELIVERY_SHOPPER',
      status: 'IN_PROGRESS',
      inProgressStatus,
      reservation: { userId: '7', date: 'Tuesday' },
    };
    renewRecords([quest]);
    // Read before `adoptProgress`, which may write the record that this looks at.
    const isOldDoor = isAtDoor(quest, readRecord('D'));
    adoptProgress([quest], () => {});
    return [isOldDoor, readRecord('D')?.atDropOff];
  };
  // The first opening replaces the record and notes AT_DROPOFF as outdated, since that status was
  // left by the earlier reservation. The second finds the same status and still ignores it.
  expect(open('AT_DROPOFF')).toEqual([false, false]);
  expect(open('AT_DROPOFF')).toEqual([false, false]);
  // A different status clears the note, so the AT_DROPOFF that follows is new and counts.
  expect(open('PICKING_STARTED')).toEqual([false, false]);
  expect(open('AT_DROPOFF')).toEqual([true, true]);
});
