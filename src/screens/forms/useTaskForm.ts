import { useCallback, useEffect, useState } from 'react';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { type BatchedQuest } from '@/model/routeParams/task';
import { getSchemaResponse } from '@/services/api/clients';
import { inBatchOrder, nextOpenOrder } from '@/services/batch/orders';
import { renumberStops } from '@/services/batch/stops';
import { workingOrders } from '@/services/batch/workingOrders';
import { removeDropOffFences } from '@/services/fences/dropOffFences';
import { useSession } from '@/services/session';
import { setBrandDomainByQuest } from '@/store/domain';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';
import { createSubmissionRecord } from '@/store/submission/record';
import { color } from '@/theme/color';
import { errorTrack, isSoftReject, k } from '@/utils';
import { type LoadFailure, restoreSubmission } from './restoreSubmission';
import {
  getSchemaParamId,
  getSchemaParams,
  hasAnswers,
  schemaForOrder,
  type SchemaParams,
} from './schemaRules';

type TaskForm =
  | { kind: 'loading' }
  | { kind: 'failed'; failure: LoadFailure }
  /** Orders were cancelled, and none is left to work on. */
  | { kind: 'cancelled' }
  | { kind: 'ready'; schemas: FormSchema[] };

const { SubmissionActions } = actions;
const { getSubmissions } = selectors.SubmissionSelector;

type Loaded<Value> = { value: Value; failure?: undefined } | { failure: LoadFailure };

async function getSchema(params: SchemaParams): Promise<Loaded<FormSchema>> {
  const { data, error, traceId } = await getSchemaResponse<FormSchema>(k.api.FORM_SCHEMA, {
    params,
  });
  if (!error) return { value: data };
  errorTrack(new Error('get-schema-form-screen'), { error, params, traceId });
  return { failure: { ...error, traceId } };
}

/** Fetches every order's schema, with one request per distinct schema. */
async function getSchemas(orders: BatchedQuest[]): Promise<Loaded<FormSchema[]>> {
  const [head] = orders;
  if (!head) return { value: [] };
  const requests = new Map<string, Promise<Loaded<FormSchema>>>();
  const results = await Promise.all(
    orders.map((order) => {
      const params = getSchemaParams(head, order);
      const key = getSchemaParamId(params);
      const request = requests.get(key) ?? getSchema(params);
      requests.set(key, request);
      return request;
    }),
  );
  const schemas: FormSchema[] = Array.from(
    { length: (orders.at(-1) ?? head).index + 1 },
    () => ({}),
  );
  for (const [position, result] of results.entries()) {
    if (result.failure) return result;
    const order = orders[position] as BatchedQuest;
    const schema = schemaForOrder(result.value, head, order);
    if (!schema) {
      return { failure: { statusCode: 0, statusText: strings.incorrectForm, traceId: 'n/a' } };
    }
    schemas[order.index] = schema;
  }
  return { value: schemas };
}

/** Makes the first order the current task and creates a record for each order. */
function openRecords(orders: BatchedQuest[]) {
  const [head] = orders;
  if (!head) return;
  store.dispatch(SubmissionActions.setQuestId(head.id));
  // A task opened by a link must not run with the settings of the last task's brand.
  store.dispatch(setBrandDomainByQuest(head.meta?.brand ?? {}));
  orders.forEach(({ id }, index) => {
    store.dispatch(SubmissionActions.setInitQuest(id, index, orders[index - 1]?.id ?? null));
    // Reserved again after its cancellation.
    if (readRecord(id)?.cancelledReservation !== undefined) {
      store.dispatch(SubmissionActions.setCancelledReservation(undefined, id));
    }
    if (!isSoftReject(head.countSoftReject)) return;
    // A soft-rejected task is open again: its record must not be pruned as submitted, nor resume at
    // the step where its batch ended.
    store.dispatch(SubmissionActions.setSubmissionTimestamp(null, id));
    store.dispatch(SubmissionActions.setCurrentStep('', id));
  });
  store.dispatch(SubmissionActions.setQuestBatchId(head.batching?.batchId ?? ''));
}

/** Loads the task's schemas and, after a soft reject, its previous answers. */
export function useTaskForm(batchedQuests: Quest[]) {
  const { userId, removeGeoFence } = useSession();
  const [batch] = useState(() => inBatchOrder(batchedQuests, color.Orders));
  const [orders] = useState(() =>
    // Bellvo's list also shows the orders that have ended.
    batch[0]?.type === QUEST_TYPES.BELLVO_SHOPPER
      ? batch
      : workingOrders(batch, getSubmissions(store.getState()), userId),
  );
  // Read before `openRecords` creates the empty records.
  const [ordersToRestore] = useState(() =>
    isSoftReject(orders[0]?.countSoftReject)
      ? orders.filter(({ id }) => !hasAnswers(readRecord(id)))
      : [],
  );
  const [form, setForm] = useState<TaskForm>({ kind: 'loading' });
  const loads = useLatestRequest();

  const load = useCallback(async () => {
    const isLatest = loads.begin();
    const show = (next: TaskForm) => {
      if (isLatest()) setForm(next);
    };
    show({ kind: 'loading' });
    const loaded = await getSchemas(orders);
    if (loaded.failure) return show({ kind: 'failed', failure: loaded.failure });

    const schemas = loaded.value;
    const restored = await Promise.all(
      ordersToRestore.map(({ id, index }) => restoreSubmission(schemas[index] ?? {}, id)),
    );
    const failure = restored.find((result) => result.failure)?.failure;
    if (failure) return show({ kind: 'failed', failure });
    if (!isLatest()) return;
    restored.forEach(({ record }, position) => {
      const questId = ordersToRestore[position]?.id ?? '';
      if (!record) return;
      // A submission from an older app version may lack newer fields.
      const complete = { ...createSubmissionRecord(questId), ...record, questId };
      store.dispatch(SubmissionActions.setNewSubmission(complete));
    });
    show({ kind: 'ready', schemas });
  }, [loads, orders, ordersToRestore]);

  const { onOpen } = useStable({
    onOpen() {
      openRecords(orders);
      const ended = batch.filter((order) => !orders.includes(order));
      for (const order of ended) void removeDropOffFences(order, removeGeoFence);
      if (ended.length > 0) renumberStops(orders);
      const isOver = ended.length > 0 && !nextOpenOrder(orders, getSubmissions(store.getState()));
      if (isOver) setForm({ kind: 'cancelled' });
      else void load();
    },
  });
  useEffect(() => onOpen(), [onOpen]);

  return { form, orders, onPressRetry: () => void load() };
}
