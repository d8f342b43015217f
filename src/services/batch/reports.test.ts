/*
 * Checks what a milestone report carries, when it refreshes the task list and how reports about
 * the same order queue up. The HTTP clients and the task list query are mocked, while the store
 * and the functions of `questActions` are the real ones, so the assertions read the request that
 * would leave the phone. The store is shared: the first test relies on finding no answers or
 * position in it, and what it stores stays there for the tests after it.
 */
import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { postQuestRequestApiClient, putRequestApiClient } from '@/services/api/clients';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { updateQuestStatus } from '@/services/api/questActions';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { UserActions } from '@/store/user';
import { updateQuestInProgressStatus } from './reports';

jest.mock('@/services/api/clients', () => ({
  postQuestRequestApiClient: jest.fn(),
  putRequestApiClient: jest.fn(),
}));
jest.mock('@/services/api/graphqlApi', () => ({ getQuestsByUser: jest.fn() }));

const put = jest.mocked(putRequestApiClient);
const succeed = { data: {}, error: null, traceId: '1' };
const fail = { data: null, error: { statusCode: 500 }, traceId: '1' } as never;

/**
 * The slash in the id shows that it is percent-encoded in the URL, as `Q%2F1`. The user id is
 * needed too, because the list is refreshed only for a known user.
 */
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
  // Nothing is stored yet, so `additionalData` must equal the extra data plus the chat flag, with
  // no evidence and no position.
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
  // The array has to match in length, so this also proves what is left out: question 2 is marked
  // for another status, and question 3 has an empty answer.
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
  // Calls add up over the rows, and the one from the successful row would spoil the zeros expected
  // after it.
  jest.mocked(getQuestsByUser).mockClear();
  put.mockResolvedValue(answer);
  await updateQuestInProgressStatus(quest, 'PICKED_OUT', null, null, { updateQuestsByUser });
  expect(getQuestsByUser).toHaveBeenCalledTimes(times);
});

test("an order's statuses wait for each other, but not for long", async () => {
  jest.useFakeTimers();
  // Requests stay unanswered by default, and the reset also drops the calls of earlier tests,
  // which `sent` would list. Only the first request gets a response that the test can trigger.
  put.mockReset().mockReturnValue(new Promise(() => {}));
  const sent = () => put.mock.calls.map(([, body]) => (body as { status: string }).status);
  let respond = () => {};
  const response = new Promise<typeof succeed>((resolve) => (respond = () => resolve(succeed)));
  put.mockReturnValueOnce(response);
  const at = (latitude: number) =>
    store.dispatch(UserActions.setLocation({ latitude, longitude: -99 }, false));

  void updateQuestInProgressStatus(quest, 'READY_FOR_DELIVERY');
  at(20);
  void updateQuestInProgressStatus(quest, 'ENROUTE_TO_DROPOFF');
  at(21);
  void updateQuestStatus('7', quest.id, 'CALLED_CUSTOMER');
  void updateQuestStatus('7', quest.id, 'ABORT');
  void updateQuestInProgressStatus({ ...quest, id: 'other' }, 'AT_DROPOFF');
  await jest.advanceTimersByTimeAsync(0);
  // The second and third status of `Q/1` wait for the first, while the other order has a queue of
  // its own. ABORT does not wait: it is the one POST, sent while the first status is still
  // unanswered.
  expect(sent()).toEqual(['READY_FOR_DELIVERY', 'AT_DROPOFF']);
  expect(postQuestRequestApiClient).toHaveBeenCalledTimes(1);

  respond();
  await jest.advanceTimersByTimeAsync(19_999);
  expect(sent().slice(2)).toEqual(['ENROUTE_TO_DROPOFF']);
  // The position is the one from when the status was reported. By the time it was sent, the store
  // already held latitude 21.
  expect(put.mock.lastCall?.[1]).toMatchObject({
    additionalData: { lastLocation: { latitude: 20 } },
  });
  // ENROUTE_TO_DROPOFF never gets a response, so the next status goes out after 20,000 ms without
  // one.
  await jest.advanceTimersByTimeAsync(1);
  expect(sent().slice(3)).toEqual(['CALLED_CUSTOMER']);
  jest.useRealTimers();
});
