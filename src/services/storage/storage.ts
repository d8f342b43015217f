import { storedValue } from '@/lib/storedValue';
import { asyncStore } from '@/platform/storage/asyncStore';
import { fastStore } from '@/platform/storage/fastStore';
import { storageKeys } from '@/services/config/storageKeys';

/** The token response, stored whole; the app reads only the two named fields. */
export type OAuthToken = {
  access_token?: string;
  refresh_token?: string;
  [member: string]: unknown;
};

/** Wraps the asynchronous store, and never throws: null means that the call failed. */
class SafeStorage {
  async set(key: string, value: string): Promise<'OK' | null> {
    try {
      await asyncStore.setItem(key, value);
      return 'OK';
    } catch {
      return null;
    }
  }

  /** Undefined when nothing is stored under the key. */
  async get(key: string): Promise<string | null | undefined> {
    try {
      return (await asyncStore.getItem(key)) ?? undefined;
    } catch {
      return null;
    }
  }

  async getAll(): Promise<string[] | null> {
    try {
      return await asyncStore.getAllKeys();
    } catch {
      return null;
    }
  }

  async removeItem(key: string): Promise<void | null> {
    try {
      await asyncStore.removeItem(key);
    } catch {
      return null;
    }
  }
}

export const storage = new SafeStorage();

/** Synchronous storage, encrypted at rest on phones. */
export const kvstorage = fastStore;

export function getOAuthToken(): OAuthToken | null {
  const token = storedValue<OAuthToken>(kvstorage.getString(storageKeys.OAUTH_TOKEN));
  return typeof token === 'object' ? token : null;
}

export const getAccessToken = (): string => getOAuthToken()?.access_token ?? '';

export const getRefreshToken = (): string => getOAuthToken()?.refresh_token ?? '';

export function setOAuthToken<Token extends OAuthToken>(token: Token): Token {
  kvstorage.set(storageKeys.OAUTH_TOKEN, JSON.stringify(token));
  return token;
}

export const removeToken = (): void => kvstorage.delete(storageKeys.OAUTH_TOKEN);
