import { strings } from '@/locales';
import { type ProgressStatus } from '@/model/Quest';
import { k } from '@/services/config';
import { postQuestRequestApiClient, putRequestApiClient } from './clients';

/** Posted to the task itself. Everything else reports its progress. */
const TASK_ACTIONS = [
  'RESERVE',
  'CANCEL_RESERVATION',
  'START',
  'ABORT',
  'CANCEL_DELIVERY',
] as const;

export type QuestStatusAction = (typeof TASK_ACTIONS)[number] | ProgressStatus;

/** The request body of every task action and status change. */
export type QuestStatusRequest = {
  locale: string;
  userId: string | null | undefined;
  action: QuestStatusAction;
  status?: QuestStatusAction;
  additionalData?: Record<string, unknown>;
};

/** Sends an action to the endpoint that takes it. */
export function requestForQuest(body: QuestStatusRequest, questId: string) {
  const quest = k.api.TASK_RESERVATION_BASE_URL + k.api.QUEST + encodeURIComponent(questId);
  return TASK_ACTIONS.some((action) => action === body.action)
    ? postQuestRequestApiClient(quest, JSON.stringify(body))
    : putRequestApiClient(`${quest}/in-progress`, { ...body, status: body.action });
}

/** `_quest` is unused: the id names the task. */
export function updateQuestStatus(
  userId: string | null | undefined,
  questId: string,
  status: QuestStatusAction,
  _quest?: unknown,
  additionalData?: Record<string, unknown>,
) {
  const body = { locale: strings.language, userId, status, action: status, additionalData };
  return requestForQuest(body, questId);
}
