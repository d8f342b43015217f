import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { createPersistence, restorable } from './persistence';
import { reducers } from './reducers';
import { stateText } from './stateText';
import { actions } from './storeIndex';

const { SubmissionActions, UserActions } = actions;

/** A device whose storage answers when the test says so. */
function fakeDevice(stored: string | null = null) {
  const reads: { answer: () => void; fail: () => void }[] = [];
  const device = {
    stored,
    writes: 0,
    isFull: false,
    inBackground: false,
    reads,
    getItem: () =>
      new Promise<string | null>((resolve, reject) => {
        reads.push({
          answer: () => resolve(device.stored),
          fail: () => reject(new Error('The storage is busy')),
        });
      }),
    setItem: async (_key: string, value: string) => {
      if (device.isFull) throw new Error('The storage is full');
      device.writes += 1;
      device.stored = value;
    },
  };
  return device;
}

function startApp(device: ReturnType<typeof fakeDevice>) {
  const persistence = createPersistence(device, () => device.inBackground);
  const store = configureStore({
    reducer: restorable(combineReducers(reducers)),
    middleware: (defaults) => defaults().concat(persistence.middleware),
  });
  return { store, persistor: persistence.start(store) };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

async function startedApp(device: ReturnType<typeof fakeDevice>) {
  const app = startApp(device);
  device.reads.at(-1)?.answer();
  await app.persistor.restored;
  return app;
}

test('what was written is found again, and a missing slice starts afresh', async () => {
  const device = fakeDevice();
  const { store } = await startedApp(device);
  store.dispatch(SubmissionActions.setQuestId('q1'));
  store.dispatch(SubmissionActions.setHeaderAnswer({ 1: 'O"Brien', 2: ['a'] }));
  await jest.advanceTimersByTimeAsync(1000);
  expect(device.writes).toBe(1);
  expect((await startedApp(device)).store.getState()).toEqual(store.getState());

  device.stored = JSON.stringify({ submission: store.getState().submission, gone: { a: 1 } });
  expect((await startedApp(device)).store.getState()).toEqual(store.getState());
});

test('a slow and failing read is waited for, and nothing is written over it', async () => {
  const full = stateText({ user: { lastLocation: {}, geolocationFallback: '17' } });
  const device = fakeDevice(full);
  const { store, persistor } = startApp(device);
  store.dispatch(SubmissionActions.setQuestId('q1'));
  store.dispatch(SubmissionActions.addHistorySubmission('q1'));
  await jest.advanceTimersByTimeAsync(60_000);
  device.reads[0]?.fail();
  await jest.advanceTimersByTimeAsync(60_000);
  await persistor.flush();
  expect(persistor.isRestored()).toBe(false);
  expect(device.stored).toBe(full);

  device.reads[1]?.answer();
  await persistor.restored;
  // What happened meanwhile stands on top of what was stored, once.
  expect(store.getState().user.geolocationFallback).toBe('17');
  expect(store.getState().submission.historySubmissions).toEqual(['q1']);
  await jest.advanceTimersByTimeAsync(1000);
  expect(device.stored).toBe(JSON.stringify(store.getState()));
});

test('a full device is tried again, a hidden app writes at once', async () => {
  const device = fakeDevice();
  const { store, persistor } = await startedApp(device);
  device.isFull = true;
  store.dispatch(UserActions.setGeolocationFallback('1'));
  await jest.advanceTimersByTimeAsync(5000);
  expect(device.writes).toBe(0);
  device.isFull = false;
  await jest.advanceTimersByTimeAsync(1000);
  expect(device.writes).toBe(1);

  store.dispatch(UserActions.setGeolocationFallback('2'));
  await persistor.flush();
  expect(device.stored).toContain('"2"');
  device.inBackground = true;
  store.dispatch(UserActions.setGeolocationFallback('3'));
  await jest.advanceTimersByTimeAsync(0);
  expect(device.stored).toContain('"3"');
});

test('the joined text is the text of the whole, before and after a change', () => {
  const record = { a: [1, undefined], b: undefined, 'c"d': null, e: { f: 'ü' } };
  const state = { s: { quests: { q1: record, q2: undefined }, list: [record, null], id: 'x' } };
  expect(stateText(state)).toBe(JSON.stringify(state));
  const next = { s: { ...state.s, quests: { q1: { ...record, a: [2] } } } };
  expect(stateText(next)).toBe(JSON.stringify(next));
});
