import { useCallback, useEffect, useState } from 'react';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { type BatchedQuest } from '@/model/routeParams/task';
import { getSchemaResponse } from '@/services/api/clients';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { createSubmissionRecord } from '@/store/submission/record';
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
  | { kind: 'ready'; schemas: FormSchema[] };

const { SubmissionActions } = actions;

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

/** Loads the task's schemas and, after a soft reject, its previous answers. */
export function useTaskForm(orders: BatchedQuest[]) {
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

  useEffect(() => void load(), [load]);

  return { form, onPressRetry: () => void load() };
}
