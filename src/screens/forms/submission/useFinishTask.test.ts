/*
 * Checks at which step a batch resumes once one of its two orders is submitted. The hook runs
 * against the real store, and the test reads the steps back from both records.
 */
import { renderHook } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { readRecord } from '@/store/readRecord';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { useFinishTask } from './useFinishTask';

// Returning the promise makes Jest wait for the store before the first dispatch.
beforeAll(() => storeReady);

test.each<[string, Quest['pickingAndDelivery'], string]>([
  ['delivery', {}, 'FormDeliveryMap'],
  ['pickup', { deliveryType: 'RECOGIDA' }, 'FormPickingReviewOrders'],
  ['handover to a courier', { splittedFlow: true }, 'FormPickingReviewOrders'],
])('after a %s the batch resumes at the next step', (_, pickingAndDelivery, step) => {
  const batchedQuests = ['A', 'B'].map((id, index) => {
    store.dispatch(SubmissionActions.setInitQuest(id, index));
    const order = { type: 'PERLANU_SHOPPER', status: 'IN_PROGRESS', pickingAndDelivery } as const;
    return { ...order, id, index, color: '' };
  });
  const [quest, next] = batchedQuests as [(typeof batchedQuests)[0], (typeof batchedQuests)[0]];
  // `onPendingBatch` does nothing but must be there, or the hook would leave the task instead of
  // continuing.
  const params = { quest, schema: {}, batchedQuests, onPendingBatch: () => {} };
  const navigation = { goBack() {} } as ScreenNavigation;
  renderHook(() => useFinishTask(navigation, params)).result.current(next);
  // A is the submitted order, yet its step is set as well.
  expect(['A', 'B'].map((id) => readRecord(id)?.currentStep)).toEqual([step, step]);
});
