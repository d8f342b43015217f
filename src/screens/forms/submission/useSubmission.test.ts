import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { asyncStore } from '@/platform/storage/asyncStore';
import { getRequestApiClient, postForSubmission, putRequest } from '@/services/api/clients';
import { getQuestById } from '@/services/api/graphqlApi';
import { inBatchOrder } from '@/services/batch/orders';
import { updateQuestInProgressStatus } from '@/services/batch/reports';
import { useOpenTask } from '@/services/batch/useOpenTask';
import { saveTaskStart } from '@/services/checkin/taskStart';
import { ContextManager, initialSession, noopSessionFunctions } from '@/services/session';
import { storage } from '@/services/storage/storage';
import { actions, store } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { type SubmissionProgress, useSubmission } from './useSubmission';

jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/account/stages', () => ({ STAGES_ERP: {}, updateStageInERP: jest.fn() }));
jest.mock('@/services/checkin/presence', () => ({
  getCheckinId: jest.fn(),
  updateUserStatus: jest.fn(),
}));
jest.mock('@/services/batch/reports', () => ({
  updateQuestInProgressStatus: jest.fn(async () => ({ error: null })),
}));
jest.mock('@/services/api/clients', () => ({
  ...jest.requireActual<object>('@/services/api/clients'),
  getRequestApiClient: jest.fn(),
  postForSubmission: jest.fn(),
  putRequest: jest.fn(),
}));
jest.mock('@/services/api/graphqlApi', () => ({
  ...jest.requireActual<object>('@/services/api/graphqlApi'),
  getQuestById: jest.fn(async () => ({ data: null })),
}));

const success = { data: {}, error: null, traceId: 't' };
const failure = { data: null, error: { statusCode: 0, statusText: 'No' }, traceId: 't' } as never;
const recordOf = (id: string) => store.getState().submission.quests[id];

function open(
  ids: string[],
  userTypeId = 1,
  more: Partial<Quest> = {},
  answers: Partial<SubmissionRecord> = {},
) {
  const quests = ids.map((id, batchIndex): Quest => ({
    id,
    type: 'PICKING_SHOPPER',
    status: 'IN_PROGRESS',
    pickingAndDelivery: { quorviOrderId: id },
    batching: { batchIndex },
    ...more,
  }));
  ids.forEach((id, sort) =>
    store.dispatch(
      actions.SubmissionActions.setNewSubmission({
        ...createSubmissionRecord(id),
        ...answers,
        sort,
      }),
    ),
  );
  const batchedQuests = inBatchOrder(quests, ['']);
  const [quest] = batchedQuests;
  if (!quest) throw new Error('No task');
  const session = { ...initialSession, ...noopSessionFunctions, userTypeId };
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(ContextManager.Provider, { value: session }, children);
  const params = { quest, schema: {}, batchedQuests };
  const { result } = renderHook(() => useSubmission(params), { wrapper });
  const ends = (kind: SubmissionProgress['kind']) =>
    waitFor(() => expect(result.current.progress.kind).toBe(kind));
  const retry = () => act(async () => result.current.onPressRetry());
  return { result, ends, retry };
}

/** Mocks the server's copy of the submission. */
const mockServerCopy = (submission: object | undefined) =>
  jest
    .mocked(getRequestApiClient)
    .mockResolvedValue((submission ? { ...success, data: submission } : failure) as never);

beforeEach(() => {
  jest.clearAllMocks();
  mockServerCopy(undefined);
});

test('a failed submission can be retried, and the batch then continues', async () => {
  jest.mocked(postForSubmission).mockResolvedValueOnce(failure).mockResolvedValueOnce(success);
  const { result, ends, retry } = open(['A', 'B']);
  await ends('failed');
  expect(recordOf('A')).toMatchObject({ localState: '', submissionTimestamp: null });

  await retry();
  await ends('done');
  expect(result.current.progress).toMatchObject({ next: { id: 'B' } });
  expect(recordOf('A')?.localState).toBe('SUBMITTED');
  expect(recordOf('A')?.submissionTimestamp).toBeGreaterThan(0);
});

test('sends when this task was begun, and not the one opened last', async () => {
  jest.mocked(postForSubmission).mockResolvedValueOnce(success);
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store: { id: 3 } }));
  const begin = (id: string) => saveTaskStart('', [{ id, type: 'SALES', status: 'OPEN' }]);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(5);
  await begin('begun');
  clock.mockRestore();
  await begin('another');
  await open(['begun']).ends('done');
  const payload = jest.mocked(postForSubmission).mock.lastCall?.[1];
  expect(payload).toMatchObject({ checkinData: { startTask: 5 } });
  await storage.removeItem('CHECKIN_RECORD');
});

test('leaves out the photos that a page was given up with, but keeps them on the phone', async () => {
  jest.mocked(postForSubmission).mockResolvedValueOnce(success);
  const photo = (remote: string) => ({ local: `file:${remote}`, remote, meta: {} });
  const [sent, unsent] = [photo('a'), photo('')];
  const entered = { 1: [sent, unsent], 2: [unsent], 3: ['x'], 4: [] };
  const [headerAnswers, separateAnswers, footerAnswers] = [entered, entered, entered];
  const answers = { headerAnswers, separateAnswers, footerAnswers, productAnswers: { p: entered } };
  await open(['P'], 1, {}, answers).ends('done');

  const posted = { 1: [sent], 3: ['x'], 4: [] };
  const payload = jest.mocked(postForSubmission).mock.lastCall?.[1] as SubmissionRecord;
  const { headerAnswers: header, separateAnswers: body, footerAnswers: footer } = payload;
  expect([header, body, footer, payload.productAnswers.p]).toEqual(Array(4).fill(posted));
  expect(recordOf('P')).toMatchObject(answers);
});

test('does not resubmit when only the response was lost', async () => {
  jest.mocked(postForSubmission).mockResolvedValueOnce(failure);
  const { ends, retry } = open(['L']);
  await ends('failed');
  mockServerCopy(jest.mocked(postForSubmission).mock.lastCall?.[1] as object);
  await retry();
  await ends('done');
  expect(postForSubmission).toHaveBeenCalledTimes(1);
  expect(recordOf('L')?.localState).toBe('SUBMITTED');
});

test('finds a submission whose response was lost, also after a refused second attempt', async () => {
  jest.mocked(postForSubmission).mockResolvedValue(failure);
  mockServerCopy(undefined);
  const { ends, retry } = open(['M']);
  await ends('failed');
  const stored = jest.mocked(postForSubmission).mock.lastCall?.[1] as object;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000);
  await retry();
  await waitFor(() => expect(postForSubmission).toHaveBeenCalledTimes(2));
  clock.mockRestore();
  await ends('failed');

  mockServerCopy(stored);
  await retry();
  await ends('done');
  expect(postForSubmission).toHaveBeenCalledTimes(2);
});

test('finds a submission that the server took before the app was killed', async () => {
  const onDisk: string[] = [];
  const write = jest.spyOn(storage, 'set').mockImplementation(async (key, value) => {
    await new Promise((resolve) => setImmediate(resolve));
    await asyncStore.setItem(key, value);
    onDisk.push(value);
    return 'OK';
  });
  let onDiskBefore = '';
  jest.mocked(postForSubmission).mockImplementationOnce(() => {
    onDiskBefore = onDisk.join();
    return new Promise(() => {});
  });
  open(['K']);
  await waitFor(() => expect(postForSubmission).toHaveBeenCalledTimes(1));
  write.mockRestore();
  const taken = jest.mocked(postForSubmission).mock.lastCall?.[1] as SubmissionRecord;
  expect(onDiskBefore).toContain(String(taken.submissionTimestamp));

  mockServerCopy(taken);
  await open(['K']).ends('done');
  expect(postForSubmission).toHaveBeenCalledTimes(1);
  const keys = async () => (await storage.getAll())?.filter((key) => key.endsWith('/K'));
  await waitFor(async () => expect(await keys()).toEqual([]));
});

test.each<[string, Partial<Quest>, object, number]>([
  ['an unchanged cancellation form', { internalType: 'CANCELLATION' }, {}, 1],
  ['a changed cancellation form', { internalType: 'CANCELLATION' }, { footerAnswers: { 9: 1 } }, 2],
  [
    'a changed form that ends the task',
    { internalType: 'MANUALLY' },
    { footerAnswers: { 9: 1 } },
    1,
  ],
  ['a changed submission', {}, { footerAnswers: { 9: 1 } }, 1],
  [
    'a changed submission that may be repeated',
    { pickingAndDelivery: { allowResubmission: true } as Quest['pickingAndDelivery'] },
    { footerAnswers: { 9: 1 } },
    2,
  ],
])('sends %s again only if the server takes it twice', async (_what, more, answers, posts) => {
  jest.mocked(postForSubmission).mockResolvedValue(success).mockResolvedValueOnce(failure);
  const { ends, retry } = open(['R'], 1, more);
  await ends('failed');
  const taken = jest.mocked(postForSubmission).mock.lastCall?.[1] as SubmissionRecord;
  mockServerCopy({ ...taken, ...answers });
  await retry();
  await ends('done');
  expect(postForSubmission).toHaveBeenCalledTimes(posts);
});

test.each<[string, Partial<Quest> | null, object, number]>([
  ['the platform lists it as submitted', { status: 'REVIEWING' }, { separateAnswers: { 9: 1 } }, 1],
  ['it is open again', { status: 'IN_PROGRESS' }, {}, 2],
  ['the platform cannot be asked, and its answers are the same', null, {}, 1],
  ['the platform cannot be asked, but its answers differ', null, { separateAnswers: { 9: 1 } }, 2],
])('a visit whose last response was lost: %s', async (id, listed, answers, posts) => {
  const visit: Partial<Quest> = { type: 'MERCHANDISING', pickingAndDelivery: null };
  jest.mocked(postForSubmission).mockResolvedValue(success).mockResolvedValueOnce(failure);
  await open([id], 1, visit).ends('failed');
  const taken = jest.mocked(postForSubmission).mock.lastCall?.[1] as SubmissionRecord;
  mockServerCopy({ ...taken, ...answers });
  jest.mocked(getQuestById).mockResolvedValueOnce({ data: listed } as never);
  await open([id], 1, visit).ends('done');
  expect(postForSubmission).toHaveBeenCalledTimes(posts);
});

test.each<[string, object, SubmissionProgress]>([
  ['counts as sent if the platform has it', {}, { kind: 'done' }],
  [
    'is refused if the platform still has the rejected submission',
    { countSoftReject: 0, submissionTimestamp: 1 },
    { kind: 'failed', text: strings.please_correct_submission },
  ],
])('a correction whose response and look-up were lost %s', async (id, copy, outcome) => {
  const visit: Partial<Quest> = { type: 'MERCHANDISING', pickingAndDelivery: null };
  jest.mocked(postForSubmission).mockResolvedValueOnce(failure);
  const { result, ends, retry } = open([id], 1, { ...visit, countSoftReject: 1 });
  await ends('failed');
  const sent = jest.mocked(postForSubmission).mock.lastCall?.[1] as SubmissionRecord;
  mockServerCopy({ ...sent, ...copy });
  jest.mocked(getRequestApiClient).mockResolvedValueOnce(failure);
  await retry();
  await waitFor(() => expect(result.current.progress).toMatchObject(outcome));
  expect(postForSubmission).toHaveBeenCalledTimes(1);
});

test.each([
  ['somebody else holds says so', 'IN_PROGRESS', strings.taskAlreadyTaken],
  ['is offered again shows the error', 'OPEN', 'Refused'],
])('a refused visit that %s', async (id, status, text) => {
  const error = { statusCode: 409, statusText: 'Refused' };
  jest.mocked(postForSubmission).mockResolvedValueOnce({ error } as never);
  const data = { status, reservation: { userId: '8' } };
  jest.mocked(getQuestById).mockResolvedValueOnce({ data } as never);
  const { result, ends } = open([id], 1, { type: 'MERCHANDISING', pickingAndDelivery: null });
  await ends('failed');
  expect(result.current.progress).toMatchObject({ text: expect.stringContaining(text) as string });
});

test('retries a failed trainee status update without resubmitting the task', async () => {
  jest.mocked(postForSubmission).mockResolvedValue(success);
  jest.mocked(putRequest).mockResolvedValueOnce(failure).mockResolvedValueOnce(success);
  const { ends, retry } = open(['T'], 163);
  await ends('failed');
  await retry();
  await ends('done');
  expect(postForSubmission).toHaveBeenCalledTimes(1);
});

test('submits an order once and clears its chat messages', async () => {
  jest.mocked(postForSubmission).mockResolvedValue(success);
  const message = { uuid: 'm', origin: 'chat', event: 'SUCCESSFUL_SENT_MESSAGE', questId: 'H' };
  store.dispatch(actions.CommsActions.setMessageComms(message));
  await open(['H']).ends('done');
  expect(store.getState().comms.messages).toEqual([]);
  await open(['I']).ends('done');
  await open(['H']).ends('failed');
  expect(postForSubmission).toHaveBeenCalledTimes(2);
});

test('an order can be submitted again once it was taken again', async () => {
  jest.mocked(postForSubmission).mockResolvedValue(success);
  const reservedOn = (date: string) => ({ reservation: { userId: '7', date } });
  await open(['G'], 1, reservedOn('Monday')).ends('done');
  const quest = { id: 'G', type: 'PICKING_SHOPPER', status: 'IN_PROGRESS' } as const;
  renderHook(() => useOpenTask([{ ...quest, ...reservedOn('Tuesday') }]));
  store.dispatch(actions.SubmissionActions.setDeliveredReservation('Tuesday', 'G'));
  await open(['G'], 1, reservedOn('Tuesday')).ends('done');
});

test('reports READY_FOR_DELIVERY once across retries', async () => {
  jest.mocked(postForSubmission).mockResolvedValueOnce(failure).mockResolvedValueOnce(success);
  const { ends, retry } = open(['S'], 1, { pickingAndDelivery: { splittedFlow: true } });
  await ends('failed');
  await retry();
  await ends('done');
  expect(updateQuestInProgressStatus).toHaveBeenCalledTimes(1);
});

test('an order aborted with a form can be taken again and submitted', async () => {
  jest.mocked(postForSubmission).mockResolvedValue(success);
  await open(['C'], 1, { internalType: 'CANCELLATION' }).ends('done');
  expect(recordOf('C')).toMatchObject({
    localState: '',
    currentFlowStatus: '',
    submissionTimestamp: null,
  });
  await open(['C']).ends('done');
  expect(postForSubmission).toHaveBeenCalledTimes(2);
});
