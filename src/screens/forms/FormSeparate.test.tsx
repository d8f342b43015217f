import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type Answers, type FormSchema } from '@/model/Form';
import { putImage } from '@/services/api/restApi';
import { actions, store } from '@/store';
import { renderScreen } from '@/testing';
import { FormSeparate } from './FormSeparate';

jest.mock('@/services/api/restApi', () => ({ putImage: jest.fn() }));

const { setQuestId } = actions.SubmissionActions;
const answersOf = (id: string) => store.getState().submission.quests[id]?.separateAnswers;

/** Opens the page while another task is the current one. */
async function openPage(schema: FormSchema, separateAnswers: Answers) {
  store.dispatch(setQuestId('other'));
  const quest = { id: 'Q', type: 'MERCHANDISING', status: 'IN_PROGRESS' } as const;
  const view = await renderScreen(
    FormSeparate,
    'FormSeparate',
    { quest, schema },
    { records: { Q: { separateAnswers } } },
  );
  await act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
  return view;
}

test('stores answers under its own task when another task was current', async () => {
  const { currentRoute } = await openPage(
    { questions: [{ id: 1, response_type: 'LABEL' }] },
    { 1: 'x' },
  );
  expect(currentRoute()?.name).toBe('FormSubmission');
  expect([answersOf('Q'), answersOf('other')]).toEqual([{ 1: 'x' }, {}]);
});

test('stores an upload under its own task after the worker has switched tasks', async () => {
  let finishUpload = (_: Awaited<ReturnType<typeof putImage>>) => {};
  jest.mocked(putImage).mockReturnValue(new Promise((resolve) => (finishUpload = resolve)));
  const photo = { local: 'a.jpg', remote: '', meta: {} };
  await openPage({ questions: [{ id: 1, response_type: 'IMAGE_LOADER' }] }, { 1: [photo] });
  screen.unmount();
  store.dispatch(setQuestId('other'));
  await act(async () => finishUpload({ data: 'A', error: null, traceId: 'n/a' }));
  await waitFor(() => expect(answersOf('Q')).toEqual({ 1: [{ ...photo, remote: 'A' }] }));
  expect(answersOf('other')).toEqual({});
  expect(store.getState().drafts.tasks).toEqual({});
});
