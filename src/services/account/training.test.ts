/*
 * Runs the training report against a simulated backend, from a submitted task whose report failed
 * to its later completion. The cases follow the copy of the task kept on the phone: it must
 * survive failures, be used once, and be dropped when the profile no longer matches.
 */
import { waitFor } from '@testing-library/react-native';
import { type UserProfile } from '@/model/User';
import { alerts, backend, logInAs, pressAlertButton } from '@/testing';
import { completeTraining, resumeTraining, storeTrainingTask } from './training';

const task = { id: '1-training', store: { id: 1 } };
const atStore = { trainingStatus: 'IN_STORE', trainingStoreId: 1 };

/**
 * Makes the next `times` settings reports fail with a 500; later ones succeed.
 */
const failReports = (times: number) =>
  backend.world.outages.push({ path: 'settings', method: 'PUT', answer: 500, times });
const reports = () => backend.world.asked.filter(({ method }) => method === 'PUT').length;

/** A trainee whose task was submitted, but whose report failed. */
async function submitWithoutReport(): Promise<UserProfile & { userId: string }> {
  const profile = await logInAs('+525510000006');
  const userId = String(profile.userId);
  failReports(1);
  expect(await completeTraining(userId, task)).toBeDefined();
  // Forgets the failed report, so that `reports()` counts only what the resuming sends.
  backend.world.asked.length = 0;
  return { ...profile, userId, settings: atStore };
}

test('a failed report is repeated once, for the worker whose training it was', async () => {
  const trainee = await submitWithoutReport();
  // The stored task is keyed by worker, so another worker finds none and nothing is sent.
  expect(await resumeTraining({ ...trainee, userId: '1001' })).toBe(false);
  expect(reports()).toBe(0);

  // The second call starts while the first is running and shares its promise, hence two results
  // but one report.
  const atOnce = [resumeTraining(trainee), resumeTraining(trainee)];
  expect(await Promise.all(atOnce)).toEqual([true, true]);
  // Success removed the stored task, so nothing is left to resume.
  expect(await resumeTraining(trainee)).toBe(false);
  expect(reports()).toBe(1);
  expect(backend.world.workers.get(trainee.userId)?.profile.settings).toMatchObject({
    trainingStatus: 'SUBMITTED_TASK',
    trainingStoreId: 1,
    trainingTaskId: '1-training',
  });
  // The stage is sent only after a successful report, so the failed first attempt added none.
  expect(backend.world.stages.map(({ stage }) => stage)).toEqual(['Dummy completed']);
});

test.each<[string, Partial<UserProfile>]>([
  ['is reported', { settings: { ...atStore, trainingStatus: 'SUBMITTED_TASK' } }],
  ['starts again', { settings: { trainingStatus: 'SELECT_STORE', trainingStoreId: 0 } }],
  ['is at another store', { settings: { ...atStore, trainingStoreId: 8 } }],
  ['is over', { userTypeId: 16 }],
])('the report is dropped if by the profile the training %s', async (_, changes) => {
  // Each change makes the profile fail the `isTrainingAt` check, which deletes the stored task.
  // That is why the second call, with the matching profile, finds nothing either.
  const trainee = await submitWithoutReport();
  expect(await resumeTraining({ ...trainee, ...changes })).toBe(false);
  expect(await resumeTraining(trainee)).toBe(false);
  expect(reports()).toBe(0);
});

test('a submission without a response counts once the backend says that it has it', async () => {
  const trainee = await logInAs('+525510000006');
  const userId = String(trainee.userId);
  const resume = () => resumeTraining({ ...trainee, userId, settings: atStore });
  const { tasks } = backend.world;
  tasks.start(task.id, userId);
  // Stored as unconfirmed, so resuming first asks the backend about the task.
  await storeTrainingTask(userId, task, true);
  // The quest is not in review yet. The answer is no, but the task stays stored for the next
  // attempt.
  expect(await resume()).toBe(false);
  tasks.finish(task.id, 'REVIEWING');
  // A failed lookup is not taken as a no: it asks the trainee, and retrying repeats the lookup.
  backend.world.outages.push({ path: '/quests/graphql', answer: 503, times: 1 });
  const resumed = resume();
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(1));
  await pressAlertButton('Reintentar');
  expect(await resumed).toBe(true);
});

test('a report that fails again can be retried at once or later', async () => {
  const trainee = await submitWithoutReport();
  // Covers the first attempt and the retry; the report after closing the alert gets through.
  failReports(2);
  const resumed = resumeTraining(trainee);
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(1));
  await pressAlertButton('Reintentar');
  await waitFor(() => expect(alerts).toHaveBeenCalledTimes(2));
  await pressAlertButton('Cerrar');
  // Closing gives up for now but keeps the stored task, which the next call then completes.
  expect(await resumed).toBe(false);
  expect(await resumeTraining(trainee)).toBe(true);
});
