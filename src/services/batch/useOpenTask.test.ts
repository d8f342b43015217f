import { renderHook } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { readRecord } from '@/store/readRecord';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { createSubmissionRecord } from '@/store/submission/record';
import { renewRecords } from './renewRecords';
import { useOpenTask } from './useOpenTask';
import { workLeft } from './workLeft';

beforeAll(() => storeReady);

const atStore = {};
const collected = { pickedOut: true };
const onTheWay = { pickedOut: true, startedNavigation: true };
const submitted = { ...onTheWay, localState: 'SUBMITTED', submissionTimestamp: 1 } as const;

test.each<[string, Partial<SubmissionRecord>, Partial<SubmissionRecord>, string[]]>([
  ['waits while another is on its way', onTheWay, atStore, ['A']],
  ['is collected with the others', collected, atStore, ['A', 'B']],
  ['is next once the others are submitted', submitted, atStore, ['A', 'B']],
  ['stays if it is on its way too', onTheWay, collected, ['A', 'B']],
])('an order %s', (_, first, second, expected) => {
  const { setNewSubmission } = SubmissionActions;
  store.dispatch(setNewSubmission({ ...createSubmissionRecord('A'), ...first }));
  store.dispatch(setNewSubmission({ ...createSubmissionRecord('B'), ...second }));
  const quests = ['A', 'B'].map((id): Quest => ({
    id,
    type: 'DELIVERY_SHOPPER',
    status: 'IN_PROGRESS',
  }));
  const { result } = renderHook(() => useOpenTask(quests));
  expect(result.current.orders.map(({ id }) => id)).toEqual(expected);
});

const takenAgain = { ...submitted, deliveredReservation: 'Monday' };
const takenAway = { ...onTheWay, isReady: true, delivered: false, deliveredReservation: 'Monday' };
const killed = { ...takenAgain, deliveredReservation: 'Tuesday', currentFlowStatus: 'FINISHED' };

test.each<[string, Quest['type'], object, string, boolean]>([
  ['a visit that is offered again starts anew', 'MERCHANDISING', submitted, 'deliver', true],
  ['an order taken again starts anew', 'DELIVERY_SHOPPER', takenAgain, 'deliver', false],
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
  expect(readRecord('A')).toMatchObject({ sort: 2, pickedOut });
});
