import { getRandomBytes } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV, existsMMKV } from 'react-native-mmkv';
import { type FastStore } from './fastStore.types';
import { lazyStore } from './lazyStore';

const id = 'quorvi';
const keyName = 'fast-store-key';

/** Background tasks need the token while the phone is locked. */
const keychainOptions = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** Throws if the key exists but the keychain is locked. */
function encryptionKey(): string {
  const storedKey = SecureStore.getItem(keyName, keychainOptions);
  if (storedKey) return storedKey;
  // No key means a first launch, or a backup restored without it, whose data can never be
  // decrypted.
  if (existsMMKV(id)) deleteMMKV(id);
  const key = Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
  SecureStore.setItem(keyName, key, keychainOptions);
  return key;
}

function open(): FastStore | null {
  let key: string;
  try {
    key = encryptionKey();
  } catch {
    return null;
  }
  const store = createMMKV({ id, encryptionKey: key, encryptionType: 'AES-256' });
  return {
    getString: (name) => store.getString(name),
    getNumber: (name) => store.getNumber(name),
    getBoolean: (name) => store.getBoolean(name),
    set: (name, value) => store.set(name, value),
    delete: (name) => void store.remove(name),
  };
}

export const fastStore: FastStore = lazyStore(open);
