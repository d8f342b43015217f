/*
 * Runs the footer questions against the store and checks what ends up in the footerAnswers of an
 * order. The first test uploads a signature while another order is current. The table after it
 * covers when a stored hidden answer is kept and when it is filled in again from the quest. The
 * image upload is mocked, so no request is needed for it.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type FormQuestion } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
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
  // Makes 'other' the current order. An action that fell back on the current order would write
  // there and break the last expectation.
  store.dispatch(setQuestId('other'));
  // The upload answers with 'A', which has to become the remote of the signature while its local
  // and meta stay as they were.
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

const signed = { footerAnswers: { 2: 'at the door' } };
const delivered = { ...signed, localState: 'DELIVERED' } as const;

// Each row changes the quest and the record of order H and ends with the expected answer to
// question 2: 'at the door' is the stored one, 'here' the description of the quest. A DELIVERED
// record keeps its answer, for example, but the same record with countSoftReject 1 gets 'here'.
test.each<[string, Partial<Quest>, Partial<SubmissionRecord>, unknown]>([
  ['is kept when only the submission is missing', {}, delivered, 'at the door'],
  ['is kept on a resubmission', {}, { ...signed, localState: 'SUBMITTED' }, 'at the door'],
  ['is filled in if missing', {}, { ...delivered, footerAnswers: {} }, 'here'],
  ['is refilled before the delivery', {}, signed, 'here'],
  ['is refilled for a correction', { countSoftReject: 1 }, delivered, 'here'],
  ['is refilled for an in-store task', { type: 'MERCHANDISING' }, signed, 'here'],
  ['is kept for an order of the client’s app', { type: 'BELLVO_SHOPPER' }, signed, 'at the door'],
])('a hidden answer %s', async (_name, more, record, expected) => {
  await storeReady;
  store.dispatch(
    actions.SubmissionActions.setNewSubmission({ ...createSubmissionRecord('H'), ...record }),
  );
  const quest: Quest = {
    id: 'H',
    type: 'DELIVERY_SHOPPER',
    status: 'IN_PROGRESS',
    description: 'here',
    ...more,
  };
  // Points to the description of the quest, which is why a refilled answer reads 'here'.
  const hidden = { response_type: 'HIDDEN_INPUT', description: 'quest', helper: 'description' };
  const footer_questions = [
    { id: 1, response_type: 'HTML' },
    { id: 2, ...hidden },
  ] as FormQuestion[];
  jest.useFakeTimers();
  render(
    <StoreProvider>
      <FooterQuestionLoop quest={quest} schema={{ footer_questions }} onNext={async () => {}} />
    </StoreProvider>,
  );
  // Lets timers of up to a second fire before the press, without a real wait.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
  jest.useRealTimers();
  expect(store.getState().submission.quests.H?.footerAnswers[2]).toBe(expected);
});
