import { useCallback, useEffect, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { type BatchedQuest } from '@/model/routeParams/task';
import { getSchemaResponse } from '@/services/api/clients';
import { workLeft } from '@/services/batch/workLeft';
import { useSession } from '@/services/session';
import { readAttempts } from '@/services/submission/attempts';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { createSubmissionRecord } from '@/store/submission/record';
import { errorTrack, getAnswersObj, k } from '@/utils';
import { type LoadFailure, restoreSubmission } from './restoreSubmission';
import {
  getSchemaParamId,
  getSchemaParams,
  schemaForOrder,
  type SchemaParams,
} from './schemaRules';
import { clearKeptPages } from './shared/questions/keptPages';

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

/** Those of a submission whose response was lost are forgotten with its record. */
function hasAnswers(questId: string): boolean {
  const record = readRecord(questId);
  const sections = record ? Object.values(getAnswersObj(record)) : [];
  return sections.some((answers) => Object.keys(answers ?? {}).length > 0);
}

function isNewCorrection(order: BatchedQuest): boolean {
  const record = readRecord(order.id);
  const isBegun = record?.correctionBegun === order.countSoftReject;
  return !isBegun && workLeft(order, record) === 'correct';
}

/**
 * Loads the task's schemas and, after a soft reject, the rejected answers. This phone's own can be out
 * of date, if the task was submitted or corrected on another one.
 */
export function useTaskForm(orders: BatchedQuest[]) {
  const session = useLatest(useSession());
  // Read before the record is opened, which clears the time.
  const [corrections] = useState(() =>
    orders
      .filter(isNewCorrection)
      .map((order) => ({ order, submittedAt: readRecord(order.id)?.submissionTimestamp })),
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
      corrections.map(async ({ order: { id, index }, submittedAt }) => {
        // A submission whose response was lost is only among the attempts.
        const attempts = await readAttempts(session.current.userId, id);
        const ownTimes = hasAnswers(id) ? [submittedAt, ...attempts.map(({ time }) => time)] : [];
        return restoreSubmission(schemas[index] ?? {}, id, ownTimes);
      }),
    );
    const failure = restored.find((result) => result.failure)?.failure;
    if (failure) return show({ kind: 'failed', failure });
    if (!isLatest()) return;
    corrections.forEach(({ order: { id: questId, countSoftReject } }, position) => {
      const record = restored[position]?.record;
      if (record) clearKeptPages(questId);
      // A submission from an older app version may lack newer fields.
      const complete = { ...createSubmissionRecord(questId), ...(record ?? readRecord(questId)) };
      const correction = { ...complete, questId, correctionBegun: countSoftReject };
      store.dispatch(SubmissionActions.setNewSubmission({ ...correction, updated: Date.now() }));
    });
    show({ kind: 'ready', schemas });
  }, [corrections, loads, orders, session]);

  useEffect(() => void load(), [load]);

  return { form, onPressRetry: () => void load() };
}
