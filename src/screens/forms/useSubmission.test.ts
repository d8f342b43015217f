import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { type Quest } from '@/model/Quest';
import { getRequestApiClient, postForSubmission, putRequest } from '@/services/api/clients';
import { ContextManager, initialSession, idleFunctions } from '@/services/session';
import { actions, store } from '@/store';
import { newRecord } from '@/store/submission/record';
import { inBatchOrder } from './schemaRules';
import { type Progress, useSubmission } from './useSubmission';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/stages', () => ({ STAGES_ERP: {}, updateStageInERP: jest.fn() }));
jest.mock('@/services/presence', () => ({ getCheckinId: jest.fn(), updateUserStatus: jest.fn() }));
jest.mock('@/services/api/clients', () => ({
  ...jest.requireActual<object>('@/services/api/clients'),
  getRequestApiClient: jest.fn(),
  postForSubmission: jest.fn(),
  putRequest: jest.fn(),
}));

const taken = { data: {}, error: null, traceId: 't' };
const refused = { data: null, error: { statusCode: 0, statusText: 'No' }, traceId: 't' } as never;
const recordOf = (id: string) => store.getState().submission.quests[id];

function open(ids: string[], userTypeId = 1) {
  const quests = ids.map((id, batchIndex): Quest => ({
    id,
    type: 'PICKING_SHOPPER',
    status: 'IN_PROGRESS',
    pickingAndDelivery: { quorviOrderId: id },
    batching: { batchIndex },
  }));
  ids.forEach((id, sort) =>
    store.dispatch(actions.SubmissionActions.setNewSubmission({ ...newRecord(id), sort })),
  );
  const batchedQuests = inBatchOrder(quests, ['']);
  const [quest] = batchedQuests;
  if (!quest) throw new Error('No task');
  const session = { ...initialSession, ...idleFunctions, userTypeId };
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(ContextManager.Provider, { value: session }, children);
  const params = { quest, schema: {}, batchedQuests };
  const { result } = renderHook(() => useSubmission(params), { wrapper });
  const ends = (kind: Progress['kind']) =>
    waitFor(() => expect(result.current.progress.kind).toBe(kind));
  const retry = () => act(async () => result.current.onPressRetry());
  return { result, ends, retry };
}

/** What the server holds of the task. */
const keeps = (submission: object | undefined) =>
  jest
    .mocked(getRequestApiClient)
    .mockResolvedValue((submission ? { ...taken, data: submission } : refused) as never);

beforeEach(() => {
  jest.clearAllMocks();
  keeps(undefined);
});

test('a refused task stays open and can be sent again; then the batch goes on', async () => {
  jest.mocked(postForSubmission).mockResolvedValueOnce(refused).mockResolvedValueOnce(taken);
  const { result, ends, retry } = open(['A', 'B']);
  await ends('failed');
  expect(recordOf('A')).toMatchObject({ localState: '', submissionTimestamp: null });

  await retry();
  await ends('done');
  expect(result.current.progress).toMatchObject({ next: { id: 'B' } });
  expect(recordOf('A')?.localState).toBe('SUBMITTED');
  expect(recordOf('A')?.submissionTimestamp).toBeGreaterThan(0);
});

test('a task that the server took is not sent again when only its answer got lost', async () => {
  jest.mocked(postForSubmission).mockResolvedValueOnce(refused);
  const { ends, retry } = open(['L']);
  await ends('failed');
  keeps(jest.mocked(postForSubmission).mock.lastCall?.[1] as object);
  await retry();
  await ends('done');
  expect(postForSubmission).toHaveBeenCalledTimes(1);
  expect(recordOf('L')?.localState).toBe('SUBMITTED');
});

test("a trainee's status that was not saved is saved again, and the task is sent once", async () => {
  jest.mocked(postForSubmission).mockResolvedValue(taken);
  jest.mocked(putRequest).mockResolvedValueOnce(refused).mockResolvedValueOnce(taken);
  const { ends, retry } = open(['T'], 163);
  await ends('failed');
  await retry();
  await ends('done');
  expect(postForSubmission).toHaveBeenCalledTimes(1);
});
