import { cleanup } from '@testing-library/react-native';
import { Toast } from '@/app-components/toast/Toast';
import { type UserProfile } from '@/model/User';
import { asyncStore } from '@/platform/storage/asyncStore';
import { k } from '@/services/config';
import { setOAuthToken, storage } from '@/services/storage/storage';
import { RESTORED } from '@/store/persistence';
import { store, storeReady } from '@/store/store';
import { type Backend, startBackend } from '../../backend/server';
import { workerByPhone } from '../../backend/world/world';
import { dropResponses, requestsSettled, routeRequestsTo } from './network';

// Importing this file gives each test a new stand-in backend, an empty store and empty storage.

export let backend: Backend;

beforeEach(async () => {
  backend = await startBackend({ quiet: true });
  routeRequestsTo(backend.url);
  // A toast outlives its test, and the next one would find its text at once.
  Toast.hide();
  await storeReady;
  store.dispatch({ type: RESTORED, payload: {} });
  localStorage.clear();
  await Promise.all((await asyncStore.getAllKeys()).map((key) => asyncStore.removeItem(key)));
});

afterEach(async () => {
  cleanup();
  jest.useRealTimers();
  // A late response would open a screen or an alert in the next test.
  await requestsSettled();
  routeRequestsTo(undefined);
  await backend.close();
});

afterAll(dropResponses);

/** Stores what a login leaves on the phone, for Ana by default. Returns the worker's profile. */
export async function logInAs(phone = '+525510000001'): Promise<UserProfile> {
  const worker = workerByPhone(backend.world, phone);
  if (!worker) throw new Error(`No worker has the number ${phone}`);
  setOAuthToken(backend.world.sessions.logIn(worker, 'test'));
  await storage.set(k.storageKeys.USER_ID, worker.profile.userId);
  await storage.set(k.storageKeys.USER_PHONE, phone);
  // A copy, as over the network: later changes to the world must not leak into the app.
  return JSON.parse(JSON.stringify(worker.profile)) as UserProfile;
}
