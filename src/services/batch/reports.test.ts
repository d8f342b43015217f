import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { putRequestApiClient } from '@/services/api/clients';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { UserActions } from '@/store/user';
import { updateQuestInProgressStatus } from './reports';

jest.mock('@/services/api/clients', () => ({ putRequestApiClient: jest.fn() }));
jest.mock('@/services/api/graphqlApi', () => ({ getQuestsByUser: jest.fn() }));

const put = jest.mocked(putRequestApiClient);
const succeed = { data: {}, error: null, traceId: '1' };
const fail = { data: null, error: { statusCode: 500 }, traceId: '1' } as never;

const quest = { id: 'Q/1', reservation: { userId: '7' } } as Quest;
const question = (id: number, ...statuses: string[]) => ({
  id,
  response_type: 'TEXT_INPUT',
  title: `Question ${id}`,
  meta: { sendInProgressStatus: statuses },
});
const schema = {
  header_questions: [question(1, 'AT_CASHIER'), question(2, 'DELIVERED')],
  footer_questions: [question(3, 'AT_CASHIER'), question(4, 'AT_CASHIER')],
} as unknown as FormSchema;

beforeAll(() => storeReady);

test('a milestone includes the answers marked for it and the last position', async () => {
  put.mockResolvedValue(succeed);
  await updateQuestInProgressStatus(quest, 'AT_CASHIER', schema, { bags: 2 });
  expect(put).toHaveBeenCalledWith(
    expect.stringMatching(/\/Q%2F1\/in-progress$/),
    expect.objectContaining({
      userId: '7',
      status: 'AT_CASHIER',
      action: 'AT_CASHIER',
      additionalData: { bags: 2, features: { chat: false } },
    }),
  );

  store.dispatch(SubmissionActions.setInitQuest(quest.id));
  store.dispatch(SubmissionActions.setHeaderAnswer({ 1: 'yes', 2: 'no' }, quest.id));
  store.dispatch(SubmissionActions.setFooterAnswer({ 3: '', 4: 'four' }, quest.id));
  store.dispatch(UserActions.setLocation({ latitude: 19, longitude: -99 }, false));
  await updateQuestInProgressStatus(quest, 'AT_CASHIER', schema);
  expect(put.mock.lastCall?.[1]).toMatchObject({
    additionalData: {
      evidenceEventData: [
        { id: 1, type: 'TEXT_INPUT', title: 'Question 1', value: 'yes' },
        { id: 4, value: 'four' },
      ],
      lastLocation: { latitude: 19, longitude: -99 },
    },
  });
});

test.each([
  ['on success', succeed, true, 1],
  ['not on failure', fail, true, 0],
  ['not before the last of a batch', succeed, false, 0],
])('a milestone refreshes the task list %s', async (_, answer, updateQuestsByUser, times) => {
  jest.mocked(getQuestsByUser).mockClear();
  put.mockResolvedValue(answer);
  await updateQuestInProgressStatus(quest, 'PICKED_OUT', null, null, { updateQuestsByUser });
  expect(getQuestsByUser).toHaveBeenCalledTimes(times);
});
