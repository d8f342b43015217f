import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { getRequestApiClient, getSchemaResponse } from '@/services/api/clients';
import { useOpenTask } from '@/services/batch/useOpenTask';
import { storeAttempts } from '@/services/submission/attempts';
import { actions, store } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { useTaskForm } from './useTaskForm';

jest.mock('@/services/api/clients', () => ({
  getRequestApiClient: jest.fn(),
  getSchemaResponse: jest.fn(),
}));

const { setNewSubmission, setQuestId, setSeparateAnswer } = actions.SubmissionActions;
/** A record from an older app version, without the newer fields. */
const kept = {
  questId: 'Q',
  separateAnswers: { 1: 'sent' },
  currentStep: 'FormFooter',
  submissionTimestamp: 7,
};
const recordOf = (id: string) => store.getState().submission.quests[id];

const respondWith = (statusCode: number) =>
  jest
    .mocked(getRequestApiClient)
    .mockResolvedValue(
      (statusCode === 200
        ? { data: kept, error: null, traceId: 't' }
        : { data: null, error: { statusCode, statusText: 'No' }, traceId: 't' }) as never,
    );

function useTask(batch: Quest[]) {
  const { orders, isOver } = useOpenTask(batch);
  return { ...useTaskForm(orders), orders, isOver };
}

async function open(id: string, countSoftReject = 1) {
  const quest: Quest = { id, type: 'MERCHANDISING', status: 'IN_PROGRESS', countSoftReject };
  const { result } = renderHook(() => useTask([quest]));
  await waitFor(() => expect(result.current.form.kind).not.toBe('loading'));
  return result;
}

beforeEach(() => {
  jest.clearAllMocks();
  const schema = { data: { questions: [] }, error: null, traceId: 't' };
  jest.mocked(getSchemaResponse).mockResolvedValue(schema as never);
});

test('restores a soft-rejected task before it opens, whichever task was current', async () => {
  respondWith(200);
  store.dispatch(
    setNewSubmission({ ...createSubmissionRecord('other'), headerAnswers: { 1: 'x' } }),
  );
  store.dispatch(setQuestId('other'));
  store.dispatch(setQuestId('A'));
  const form = await open('A');
  expect(form.current.form.kind).toBe('ready');
  expect(recordOf('A')).toMatchObject({
    questId: 'A',
    separateAnswers: { 1: 'sent' },
    productStatus: {},
    currentStep: '',
    submissionTimestamp: null,
  });
});

test.each([
  [500, 404],
  [401, 403],
  [408, 410],
  [429, 400],
])(
  'a restore that fails with %s can be retried; a %s falls back to the local record',
  async (lost, refused) => {
    respondWith(lost);
    const form = await open(String(lost));
    expect(form.current.form).toMatchObject({ kind: 'failed', failure: { traceId: 't' } });
    respondWith(refused);
    await act(async () => form.current.onPressRetry());
    await waitFor(() => expect(form.current.form.kind).toBe('ready'));
    expect(recordOf(String(lost))?.separateAnswers).toEqual({});
  },
);

test.each<[string, Partial<SubmissionRecord>, number, string]>([
  ['submitted here', { submissionTimestamp: 7 }, 0, 'mine'],
  ['submitted here, though the response was lost', {}, 7, 'mine'],
  ['submitted here, but is forgotten since', { separateAnswers: {} }, 7, 'sent'],
  ['submitted on another phone', {}, 0, 'sent'],
  ['submitted on another phone before this one tried', { submissionTimestamp: 8 }, 6, 'sent'],
  ['being corrected here', { correctionBegun: 2 }, 0, 'mine'],
  ['corrected here before, and then on another phone', { correctionBegun: 1 }, 0, 'sent'],
])('a rejected task that was %s', async (name, progress, attempt, expected) => {
  respondWith(200);
  if (attempt) {
    await storeAttempts('', name, [{ time: attempt, type: 'MERCHANDISING', countSoftReject: 1 }]);
  }
  const mine = { separateAnswers: { 1: 'mine' }, currentStep: 'FormDeliveryMap' as const };
  store.dispatch(setNewSubmission({ ...createSubmissionRecord(name), ...mine, ...progress }));
  const draft = { answers: { 1: 'typed' } };
  store.dispatch(actions.DraftActions.setDraft(name, 'separateAnswers', draft));
  await open(name, 2);
  const drafts = store.getState().drafts.tasks[name];
  expect(drafts).toEqual(expected === 'mine' ? { separateAnswers: draft } : undefined);
  expect(recordOf(name)).toMatchObject({
    separateAnswers: { 1: expected },
    submissionTimestamp: null,
    currentStep: '',
  });

  store.dispatch(setSeparateAnswer({ 1: 'corrected' }));
  await open(name, 2);
  expect(recordOf(name)?.separateAnswers).toEqual({ 1: 'corrected' });
});

test('a batch opens without its cancelled order, and not at all when none is left', async () => {
  const order = (id: string, status: Quest['status']): Quest => ({
    id,
    type: 'SHOPPER',
    status,
    pickingAndDelivery: { quorviOrderId: id },
  });
  const schemaFor = (_: string, { params }: { params: { order_id: string } }) =>
    Promise.resolve({ data: { questions: [], provider_id: params.order_id }, error: null });
  jest.mocked(getSchemaResponse).mockImplementation(schemaFor as never);
  const openBatch = async (...batch: Quest[]) => {
    const { result } = renderHook(() => useTask(batch));
    await act(async () => {});
    return result.current;
  };

  const { form, orders } = await openBatch(
    order('D', 'IN_PROGRESS'),
    order('E', 'CANCELLED'),
    order('F', 'IN_PROGRESS'),
  );
  if (form.kind !== 'ready') throw new Error(form.kind);
  const forms = orders.map(({ id, index }) => [id, form.schemas[index]?.provider_id]);
  expect(forms).toEqual([
    ['D', 'D'],
    ['F', 'F'],
  ]);
  expect(recordOf('E')).toBeUndefined();

  store.dispatch(
    setNewSubmission({
      ...createSubmissionRecord('D'),
      localState: 'SUBMITTED',
      submissionTimestamp: 1,
    }),
  );
  const over = await openBatch(order('D', 'REVIEWING'), order('E', 'CANCELLED'));
  expect(over.isOver).toBe(true);
});
