import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type FormSchema } from '@/model/Form';
import { putImage } from '@/services/api/restApi';
import { actions, store, StoreProvider, storeReady } from '@/store';
import { newRecord } from '@/store/submission/record';
import { SeparateQuestionLoop } from './SeparateQuestionLoop';

jest.mock('@/services/api/restApi', () => ({ putImage: jest.fn() }));

const { setNewSubmission, setQuestId } = actions.SubmissionActions;

test('a photo that arrives when the worker is at other work is kept with its own task', async () => {
  await storeReady;
  const photo = { local: 'a.jpg', remote: '', meta: {} };
  store.dispatch(setNewSubmission({ ...newRecord('Q'), separateAnswers: { 1: [photo] } }));
  store.dispatch(setQuestId('Q'));
  let arrive = (_: object) => {};
  jest.mocked(putImage).mockReturnValue(new Promise((resolve) => (arrive = resolve as never)));

  const schema: FormSchema = { questions: [{ id: 1, response_type: 'IMAGE_LOADER' }] };
  const quest = { id: 'Q', type: 'MERCHANDISING', status: 'IN_PROGRESS' } as const;
  render(
    <StoreProvider>
      <SeparateQuestionLoop schema={schema} quest={quest} onNext={jest.fn()} />
    </StoreProvider>,
  );
  await act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
  screen.unmount();
  store.dispatch(setQuestId('other'));
  await act(async () => arrive({ data: 'A', error: null }));

  const answersOf = (id: string) => store.getState().submission.quests[id]?.separateAnswers;
  await waitFor(() => expect(answersOf('Q')).toEqual({ 1: [{ ...photo, remote: 'A' }] }));
  expect(answersOf('other')).toEqual({});
});
