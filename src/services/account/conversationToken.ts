import { k } from '@/services/config';
import { kvstorage, storage } from '@/services/storage/storage';

const { SUPPORT_CONVERSATION, USER_ID } = k.storageKeys;

/** Earlier versions kept the token in the unencrypted storage. */
export async function encryptConversationToken(): Promise<void> {
  const token = await storage.get(SUPPORT_CONVERSATION);
  if (!token) return;
  kvstorage.set(SUPPORT_CONVERSATION, token);
  await storage.removeItem(SUPPORT_CONVERSATION);
}

export async function readConversationToken(): Promise<string> {
  await encryptConversationToken();
  return kvstorage.getString(SUPPORT_CONVERSATION) ?? '';
}

/** Ignored once the worker has logged out, or the next one would continue this conversation. */
export async function saveConversationToken(token: string, userId: string): Promise<void> {
  if ((await storage.get(USER_ID)) === String(userId)) kvstorage.set(SUPPORT_CONVERSATION, token);
}
