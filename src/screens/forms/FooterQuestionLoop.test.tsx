import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { putImage } from '@/services/api/restApi';
import { actions, store, StoreProvider, storeReady } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { FooterQuestionLoop } from './FooterQuestionLoop';

jest.mock('@/services/api/restApi', () => ({ putImage: jest.fn() }));

test('stores evidence under its own order when another order is current', async () => {
  await storeReady;
  const { setNewSubmission, setQuestId } = actions.SubmissionActions;
  const signed = { local: 'a.jpg', remote: '', meta: {} };
  store.dispatch(
    setNewSubmission({ ...createSubmissionRecord('Q'), footerAnswers: { 1: [signed] } }),
  );
  store.dispatch(setQuestId('other'));
  jest.mocked(putImage).mockResolvedValue({ data: 'A', error: null, traceId: 't' });
  const quest: Quest = { id: 'Q', type: 'SALES', status: 'IN_PROGRESS' };
  const onNext = jest.fn(async () => {});
  render(
    <StoreProvider>
      <FooterQuestionLoop
        quest={quest}
        schema={{ footer_questions: [{ id: 1, response_type: 'SIGNATURE_PAD' }] }}
        onNext={onNext}
      />
    </StoreProvider>,
  );
  await act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
  await waitFor(() => expect(onNext).toHaveBeenCalledTimes(1));
  const { Q, other } = store.getState().submission.quests;
  expect(Q?.footerAnswers).toEqual({ 1: [{ ...signed, remote: 'A' }] });
  expect(other?.footerAnswers).toEqual({});
});
