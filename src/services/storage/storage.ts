import { storedValue } from '@/lib/storedValue';
import { asyncStore } from '@/platform/storage/asyncStore';
import { fastStore } from '@/platform/storage/fastStore';
import { storageKeys } from '@/services/config/storageKeys';

/** The answer of the token service, kept whole; the app reads the two named members. */
export type OAuthToken = {
  access_token?: string;
  refresh_token?: string;
  [member: string]: unknown;
};

/** The asynchronous store for callers that never want an exception: null says that it failed. */
class Data {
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

export const storage = new Data();

/** Encrypted at rest on phones. */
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
