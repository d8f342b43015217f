import { k } from '@/services/config';
import { storage } from '@/services/storage/storage';

const { SUPPORT_CONVERSATION, USER_ID } = k.storageKeys;

export const readConversationToken = async () => (await storage.get(SUPPORT_CONVERSATION)) ?? '';

/** Ignored once the worker has logged out, or the next one would continue this conversation. */
export async function saveConversationToken(token: string, userId: string) {
  if ((await storage.get(USER_ID)) === String(userId))
    await storage.set(SUPPORT_CONVERSATION, token);
}
