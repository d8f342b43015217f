import { logout } from '@/services/api/clients';
import { k } from '@/services/config';
import { initialSession } from '@/services/session';
import { kvstorage, removeToken, storage } from '@/services/storage';
import { type SessionStore } from './sessionStore';

const { SUPERVISE_STORE, USER_ID, USER_PHONE, FILTERS, CHECKIN_RECORD } = k.storageKeys;

export function createLogout(session: SessionStore) {
  return async function clearData(): Promise<number> {
    session.endLogin();
    await logout();
    for (const key of [SUPERVISE_STORE, USER_ID, USER_PHONE, FILTERS, CHECKIN_RECORD]) {
      await storage.removeItem(key);
    }
    removeToken();
    kvstorage.delete(k.storageKeys.QUORVI_LOCALE);
    const { hasInternet } = session.get();
    session.set({ ...initialSession, hasInternet, isAppReady: true });
    return 200;
  };
}
