import { renderHook } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { readRecord } from '@/store/readRecord';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { createSubmissionRecord } from '@/store/submission/record';
import { useOpenTask } from './useOpenTask';
import { workLeft } from './workLeft';

beforeAll(() => storeReady);

const submitted = { localState: 'SUBMITTED', submissionTimestamp: 1 } as const;

test.each<[string, Quest['type'], string]>([
  ['a visit that is offered again starts anew', 'MERCHANDISING', 'deliver'],
  ['an order that is taken again only needs submitting', 'DELIVERY_SHOPPER', 'submit'],
])('%s', (_, type, expected) => {
  const record = { ...createSubmissionRecord('A'), ...submitted, deliveredReservation: 'Monday' };
  store.dispatch(SubmissionActions.setNewSubmission(record));
  const reservation = { userId: '7', date: 'Tuesday' };
  const quest: Quest = { id: 'A', type, status: 'IN_PROGRESS', reservation };
  renderHook(() => useOpenTask([quest]));
  expect(workLeft(quest, readRecord('A'))).toBe(expected);
});
