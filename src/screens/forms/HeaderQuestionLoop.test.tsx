import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type FormQuestion } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { inBatchOrder } from '@/services/batch/orders';
import { actions, store, StoreProvider, storeReady } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { HeaderQuestionLoop } from './HeaderQuestionLoop';

test('a double tap advances only one page', async () => {
  await storeReady;
  const pages = [1, 2, 3].map((id): FormQuestion[] => [{ id, response_type: 'LABEL' }]);
  const batch = inBatchOrder([{ id: 'Q', type: 'MERCHANDISING', status: 'IN_PROGRESS' }], ['']);
  const [quest] = batch;
  if (!quest) throw new Error('No task');
  const onNext = jest.fn();
  render(
    <StoreProvider>
      <HeaderQuestionLoop {...{ pages, quest, onNext }} schema={{}} batchedQuests={batch} />
    </StoreProvider>,
  );
  const clock = jest.spyOn(Date, 'now');
  const tapAt = async (time: number) => {
    clock.mockReturnValue(time);
    await act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
  };
  await tapAt(10_000);
  await tapAt(10_120);
  screen.getByTestId('question-2');
  await tapAt(11_000);
  screen.getByTestId('question-3');
  // The clock was set back by an hour.
  await tapAt(12_000 - 3_600_000);
  expect(onNext).toHaveBeenCalledTimes(1);
});

test('stores header answers for every order of the batch', async () => {
  await storeReady;
  const { setInitQuest, setNewSubmission } = actions.SubmissionActions;
  store.dispatch(
    setNewSubmission({ ...createSubmissionRecord('A'), headerAnswers: { 1: 'by car' } }),
  );
  store.dispatch(setInitQuest('B'));
  const orders = ['A', 'B'].map((id): Quest => ({ id, type: 'SHOPPER', status: 'IN_PROGRESS' }));
  const batch = inBatchOrder(orders, ['']);
  const pages: FormQuestion[][] = [[{ id: 1, response_type: 'LABEL' }]];
  const [quest] = batch;
  if (!quest) throw new Error('No task');
  render(
    <StoreProvider>
      <HeaderQuestionLoop
        {...{ pages, quest }}
        schema={{}}
        batchedQuests={batch}
        onNext={() => {}}
      />
    </StoreProvider>,
  );
  await act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
  const { A, B } = store.getState().submission.quests;
  expect([A?.headerAnswers, B?.headerAnswers]).toEqual([{ 1: 'by car' }, { 1: 'by car' }]);
});
