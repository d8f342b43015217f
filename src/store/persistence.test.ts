import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { pause } from '@/lib/pause';
import { createPersistence, withRehydration } from './persistence';
import { setOwner } from './perWorker';
import { reducers } from './reducers';
import { serializeSlice } from './serializeSlice';
import { actions } from './storeIndex';
import { createSubmissionRecord } from './submission/record';
import { testChecks } from './testChecks';

const { DraftActions, ProductActions, SubmissionActions, UserActions } = actions;

/** A fake storage whose calls resolve when the test decides. */
function fakeDevice(stored: Record<string, string> = {}) {
  let reads: { answer: () => void; fail: () => void }[] = [];
  const device = {
    stored: { ...stored },
    writes: [] as string[],
    isFull: false,
    /** The duration of the next write, in milliseconds. */
    delay: 0,
    inBackground: false,
    endReads: (how: 'answer' | 'fail') => {
      const ending = reads;
      reads = [];
      ending.forEach((read) => read[how]());
    },
    getItem: (key: string) =>
      new Promise<string | null>((resolve, reject) => {
        reads.push({
          answer: () => resolve(device.stored[key] ?? null),
          fail: () => reject(new Error('The storage is busy')),
        });
      }),
    setItem: async (key: string, value: string) => {
      if (device.isFull) throw new Error('The storage is full');
      const { delay } = device;
      device.delay = 0;
      if (delay > 0) await pause(delay);
      device.writes.push(key);
      device.stored[key] = value;
    },
  };
  return device;
}

function startApp(device: ReturnType<typeof fakeDevice>) {
  const persistence = createPersistence(device, () => device.inBackground);
  const store = configureStore({
    reducer: withRehydration(combineReducers(reducers)),
    middleware: (defaults) => defaults(testChecks).concat(persistence.middleware),
  });
  return { store, persistor: persistence.start(store) };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

async function startedApp(device: ReturnType<typeof fakeDevice>) {
  const app = startApp(device);
  device.endReads('answer');
  await app.persistor.restored;
  return app;
}

test('rehydrates what was written, and writes only changed slices', async () => {
  const device = fakeDevice();
  const { store } = await startedApp(device);
  store.dispatch(SubmissionActions.setQuestId('q1'));
  store.dispatch(SubmissionActions.setHeaderAnswer({ 1: 'O"Brien', 2: ['a'] }));
  await jest.advanceTimersByTimeAsync(1000);
  store.dispatch(UserActions.setGeolocationFallback('17'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(device.writes).toEqual(['root/submission', 'root/user']);
  expect((await startedApp(device)).store.getState()).toEqual(store.getState());
});

test('retries a slow or failing read, and writes nothing meanwhile', async () => {
  const user = JSON.stringify({ lastLocation: {}, geolocationFallback: '17' });
  const device = fakeDevice({ 'root/user': user });
  const { store, persistor } = startApp(device);
  store.dispatch(SubmissionActions.setQuestId('q1'));
  store.dispatch(SubmissionActions.addHistorySubmission('q1'));
  await jest.advanceTimersByTimeAsync(60_000);
  device.endReads('fail');
  await jest.advanceTimersByTimeAsync(60_000);
  await persistor.flush();
  expect(persistor.isRestored()).toBe(false);
  expect(device.writes).toEqual([]);

  device.endReads('answer');
  await persistor.restored;
  // Early actions are replayed once on top of the stored state.
  expect(store.getState().user.geolocationFallback).toBe('17');
  expect(store.getState().submission.historySubmissions).toEqual(['q1']);
  await jest.advanceTimersByTimeAsync(1000);
  expect((await startedApp(device)).store.getState()).toEqual(store.getState());
});

test('retries a failed write, and writes immediately in the background', async () => {
  const device = fakeDevice();
  const { store, persistor } = await startedApp(device);
  device.isFull = true;
  store.dispatch(UserActions.setGeolocationFallback('1'));
  await jest.advanceTimersByTimeAsync(5000);
  device.isFull = false;
  await jest.advanceTimersByTimeAsync(1000);
  expect(device.stored['root/user']).toContain('"1"');

  store.dispatch(UserActions.setGeolocationFallback('2'));
  await persistor.flush();
  expect(device.stored['root/user']).toContain('"2"');
  device.inBackground = true;
  store.dispatch(UserActions.setGeolocationFallback('3'));
  await jest.advanceTimersByTimeAsync(0);
  expect(device.stored['root/user']).toContain('"3"');
});

test('a slow write neither blocks nor overwrites a newer one', async () => {
  const device = fakeDevice();
  const { store, persistor } = await startedApp(device);
  device.delay = 3000;
  store.dispatch(UserActions.setGeolocationFallback('old'));
  void persistor.flush();
  await jest.advanceTimersByTimeAsync(0);
  store.dispatch(UserActions.setGeolocationFallback('new'));
  const written = persistor.flush();
  // The page may be closing.
  await jest.advanceTimersByTimeAsync(0);
  expect(device.stored['root/user']).toContain('"new"');
  await jest.advanceTimersByTimeAsync(5000);
  await written;
  expect(device.stored['root/user']).toContain('"new"');
});

test('a change counts as saved only once it is on disk, and one write serves many', async () => {
  const device = fakeDevice();
  const { store, persistor } = startApp(device);
  const saved: string[] = [];
  const change = (value: string) => {
    store.dispatch(UserActions.setGeolocationFallback(value));
    void persistor.saved().then(() => saved.push(value));
  };
  change('early');
  await persistor.flush();
  expect(saved).toEqual([]);
  device.endReads('answer');
  await persistor.restored;

  device.isFull = true;
  change('1');
  await jest.advanceTimersByTimeAsync(5000);
  await persistor.flush();
  expect(saved).toEqual([]);
  device.isFull = false;
  change('2');
  await jest.advanceTimersByTimeAsync(1000);
  expect(saved).toEqual(['early', '1', '2']);
  expect(device.writes).toEqual(['root/user']);

  // The older of two writes ends last and overwrites the newer.
  device.delay = 3000;
  change('3');
  void persistor.flush();
  await jest.advanceTimersByTimeAsync(0);
  change('4');
  await jest.advanceTimersByTimeAsync(1000);
  expect(saved).not.toContain('4');
  await jest.advanceTimersByTimeAsync(5000);
  expect(saved.slice(3)).toEqual(['3', '4']);
  expect(device.stored['root/user']).toContain('"4"');
});

test('serializeSlice equals JSON.stringify, before and after a change', () => {
  const record = { a: [1, undefined], b: undefined, 'c"d': null, e: { f: 'ü' } };
  const slice = { quests: { q1: record, q2: undefined }, list: [record, null], none: [], id: 'x' };
  expect(serializeSlice(slice)).toBe(JSON.stringify(slice));
  const next = { ...slice, quests: { q1: { ...record, a: [2] } } };
  expect(serializeSlice(next)).toBe(JSON.stringify(next));
});

test('a field that a stored slice lacks takes its initial value', async () => {
  const submission = '{"currentQuestId":"q1","quests":null,"otherWorkers":{"diego":null}}';
  const device = fakeDevice({ 'root/submission': submission, 'root/comms': '"x"' });
  const { store } = await startedApp(device);
  store.dispatch(SubmissionActions.removeExpiredSubmissions());
  expect(store.getState().submission).toMatchObject({ currentQuestId: 'q1', quests: {} });
  expect(store.getState().comms).toEqual({ messages: [] });
});

test('records of another app version are completed, and what is no record is dropped', async () => {
  const quests = {
    older: { questId: 'older', headerAnswers: { 1: 'x' }, currentStep: 'FormPickingProductList' },
    newer: { ...createSubmissionRecord('newer'), currentStep: 'FormOfTomorrow' },
    none: null,
  };
  const submission = { quests, ownerId: 'ana', otherWorkers: { diego: { quests } } };
  const { store } = await startedApp(
    fakeDevice({
      'root/submission': JSON.stringify(submission),
      'root/comms': '{"messages":[null]}',
    }),
  );
  for (const userId of ['ana', 'diego']) {
    store.dispatch(setOwner(userId));
    store.dispatch(SubmissionActions.removeExpiredSubmissions());
    expect(store.getState().submission.quests).toEqual({
      older: { ...createSubmissionRecord('older'), ...quests.older },
      newer: createSubmissionRecord('newer'),
    });
  }
  expect(store.getState().comms.messages).toEqual([]);
});

test('each worker on a phone has records, picking logs and drafts of their own', async () => {
  const device = fakeDevice();
  const first = await startedApp(device);
  first.store.dispatch(SubmissionActions.setQuestId('q1'));
  first.store.dispatch(SubmissionActions.setFooterAnswer({ 1: 'signed' }));
  first.store.dispatch(ProductActions.createPickingList('PICKING_LIST', ['milk'], 'q1'));
  const draft = { answers: { 2: 'typed' } };
  first.store.dispatch(DraftActions.setDraft('q1', 'footerAnswers', draft));
  first.store.dispatch(DraftActions.setDraft('old', 'footerAnswers', draft));
  first.store.dispatch(SubmissionActions.setInitQuest('old'));
  first.store.dispatch(SubmissionActions.setSubmissionTimestamp(1, 'old'));
  // Ana inherits what had no owner.
  first.store.dispatch(setOwner('ana'));
  await first.persistor.flush();

  const { store } = await startedApp(device);
  const progressOf = (userId: string) => {
    store.dispatch(setOwner(userId));
    store.dispatch(SubmissionActions.setQuestId('q1'));
    const { submission, products, drafts } = store.getState();
    return [submission.quests.q1?.footerAnswers, products.pickingLists.q1, drafts.tasks];
  };
  expect(progressOf('diego')).toEqual([{}, undefined, {}]);
  store.dispatch(SubmissionActions.removeExpiredSubmissions());
  const drafts = { q1: { footerAnswers: draft }, old: { footerAnswers: draft } };
  expect(progressOf('ana')).toEqual([{ 1: 'signed' }, ['milk'], drafts]);
  expect(store.getState().submission.quests).not.toHaveProperty('old');
  // They go with their task's record.
  store.dispatch(SubmissionActions.removeExpiredSubmissions());
  expect(Object.keys(store.getState().drafts.tasks)).toEqual(['q1']);
});
