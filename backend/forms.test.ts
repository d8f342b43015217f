/** @jest-environment-options {"customExportConditions": ["node"]} */
import { RESPONSE_TYPES, type FormSchema } from '../src/model/Form';
import { startBackend, type Backend } from './server';
import { sendRequest, logIn, type LoggedIn } from './testing';
import { formIds } from './world/defaultTasks';

let backend: Backend;
let worker: LoggedIn;
// Both tests use this backend and worker; only the second changes the state of the audit task.
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  worker = await logIn(backend, '+525510000001');
});
afterAll(() => backend.close());

const questId = '1-audit';

/**
 * `overrides` go inside the submission, not beside it, so a test can add answers or replace the
 * quest and user ids.
 */
const submit = (overrides: object = {}) =>
  sendRequest(backend, 'POST', '/api/submissions', {
    auth: worker.auth,
    body: { submission: { questId, userId: worker.userId, ...overrides }, schema: {} },
  });

const dev = (name: string, body: object) => sendRequest(backend, 'POST', `/dev/${name}`, { body });

test('the forms cover every question type, with unique ids', async () => {
  const kinds = new Set<string>();
  for (const correlative of Object.values(formIds)) {
    // An order's form is looked up through an order, the others directly by their correlative.
    const query = correlative === formIds.order ? 'order_id=70501' : `correlative=${correlative}`;
    const { body } = await sendRequest<FormSchema>(backend, 'GET', `/kelo/form-schemas?${query}`);
    const questions = [body.header_questions, body.questions, body.footer_questions].flatMap(
      (list) => list ?? [],
    );
    questions.forEach((question) => kinds.add(question.response_type));
    // A set drops duplicates, so the sizes match only if no id repeats across the header, body and
    // footer of one form.
    expect(new Set(questions.map(({ id }) => id)).size).toBe(questions.length);
    // Header and footer pages start at one of these; earlier questions would never render,
    // except in an order's footer: those are asked at the cashier.
    const footer = correlative === formIds.order ? [] : body.footer_questions;
    for (const first of [body.header_questions?.[0], footer?.[0]]) {
      if (first) expect(['HTML', 'SIGNATURE_PAD']).toContain(first.response_type);
    }
  }
  // Compares in both directions: a type that no form uses fails, and so does a type missing from
  // `RESPONSE_TYPES`.
  expect([...kinds].sort()).toEqual(Object.values(RESPONSE_TYPES).sort());
});

test('a task is submitted once, reopens on a soft reject, and is paid on approval', async () => {
  const { tasks } = backend.world;
  // While another worker holds the task, submitting gives 409. It must be released before the
  // later steps can succeed.
  tasks.reserve(questId, '1002');
  expect((await submit()).status).toBe(409);
  tasks.release(questId, '1002');
  // The answer names a remote file that was never uploaded. The 422 does not use up the
  // submission, so the next attempt is accepted.
  const neverUploaded = { footerAnswers: { 202: [{ local: 'a.jpg', remote: 'gone', meta: {} }] } };
  expect((await submit(neverUploaded)).status).toBe(422);
  expect((await submit({ separateAnswers: { 1: 12 } })).status).toBe(200);
  expect((await submit()).body.errors).toMatchObject({ errorCode: 'ALREADY_SUBMITTED' });

  // The soft reject reopens the task but keeps its answers: 12 is still there to be corrected to
  // 14.
  await dev('soft-reject', { questId });
  const kept = await sendRequest(backend, 'GET', `/api/submissions/${questId}`, {
    auth: worker.auth,
  });
  expect(kept.body).toMatchObject({ separateAnswers: { 1: 12 } });
  expect((await submit({ separateAnswers: { 1: 14 } })).status).toBe(200);

  // Returns the balance, not the profile. Comparing before and after makes the payment of 60
  // independent of the starting amount.
  const profile = () => backend.world.workers.get(worker.userId)?.profile.balance ?? 0;
  const before = profile();
  await dev('finish-task', { questId });
  expect(profile() - before).toBe(60);
});
