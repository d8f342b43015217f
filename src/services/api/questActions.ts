import { strings } from '@/locales';
import { k } from '@/services/config';
import { postQuestRequestApiClient, putRequestApiClient } from './clients';

/** The request body of every task action and status change. */
export type QuestStatusRequest = {
  locale: string;
  userId: string | null | undefined;
  action: string;
  status?: string;
  additionalData?: Record<string, unknown>;
};

export const IN_PROGRESS = '/in-progress';

export function requestForQuest(
  body: QuestStatusRequest,
  questId: string,
  method: 'post' | 'put' = 'post',
  suffix = '',
) {
  const quest = k.api.TASK_RESERVATION_BASE_URL + k.api.QUEST + encodeURIComponent(questId);
  return method === 'post'
    ? postQuestRequestApiClient(quest + suffix, JSON.stringify(body))
    : putRequestApiClient(quest + suffix, body);
}

/** These statuses release the task; all others are in-progress updates. */
const RELEASING_STATUSES = ['ABORT', 'CANCEL_DELIVERY'];

/** `_quest` is unused: the id names the task. */
export function updateQuestStatus(
  userId: string | null | undefined,
  questId: string,
  status: string,
  _quest?: unknown,
  additionalData?: Record<string, unknown>,
) {
  const body = { locale: strings.language, userId, status, action: status, additionalData };
  return RELEASING_STATUSES.includes(status)
    ? requestForQuest(body, questId)
    : requestForQuest(body, questId, 'put', IN_PROGRESS);
}
