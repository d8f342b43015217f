import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type Answers, type FormSchema } from '@/model/Form';
import { putImage } from '@/services/api/restApi';
import { actions, store, StoreProvider, storeReady } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { FormSeparate } from './FormSeparate';

jest.mock('@/services/api/restApi', () => ({ putImage: jest.fn() }));

const { setNewSubmission, setQuestId } = actions.SubmissionActions;
const navigation = { setOptions: jest.fn(), addListener: jest.fn(), navigate: jest.fn() };
const answersOf = (id: string) => store.getState().submission.quests[id]?.separateAnswers;

/** Opens the page while another task is the current one. */
async function openPage(schema: FormSchema, separateAnswers: Answers) {
  await storeReady;
  store.dispatch(setNewSubmission({ ...createSubmissionRecord('Q'), separateAnswers }));
  store.dispatch(setQuestId('other'));
  const quest = { id: 'Q', type: 'MERCHANDISING', status: 'IN_PROGRESS' };
  const route = { key: 'k', name: 'FormSeparate', params: { quest, schema } };
  render(
    <StoreProvider>
      <FormSeparate navigation={navigation as never} route={route as never} />
    </StoreProvider>,
  );
  await act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
}

test('stores answers under its own task when another task was current', async () => {
  await openPage({ questions: [{ id: 1, response_type: 'LABEL' }] }, { 1: 'x' });
  expect(navigation.navigate).toHaveBeenCalledWith('FormSubmission', expect.anything());
  expect([answersOf('Q'), answersOf('other')]).toEqual([{ 1: 'x' }, {}]);
});

test('stores an upload under its own task after the worker has switched tasks', async () => {
  let arrive = (_: object) => {};
  jest.mocked(putImage).mockReturnValue(new Promise((resolve) => (arrive = resolve as never)));
  const photo = { local: 'a.jpg', remote: '', meta: {} };
  await openPage({ questions: [{ id: 1, response_type: 'IMAGE_LOADER' }] }, { 1: [photo] });
  screen.unmount();
  store.dispatch(setQuestId('other'));
  await act(async () => arrive({ data: 'A', error: null }));
  await waitFor(() => expect(answersOf('Q')).toEqual({ 1: [{ ...photo, remote: 'A' }] }));
  expect(answersOf('other')).toEqual({});
});
