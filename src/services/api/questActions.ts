import { withTimeout } from '@/lib/withTimeout';
import { strings } from '@/locales';
import { type ProgressStatus } from '@/model/Quest';
import { k } from '@/services/config';
import { type ApiResult, postQuestRequestApiClient, putRequestApiClient } from './clients';

/** Posted to the task itself. Everything else reports its progress. */
const TASK_ACTIONS = [
  'RESERVE',
  'CANCEL_RESERVATION',
  'START',
  'ABORT',
  'CANCEL_DELIVERY',
] as const;

export type QuestStatusAction = (typeof TASK_ACTIONS)[number] | ProgressStatus;

const isTaskAction = (action: QuestStatusAction) => TASK_ACTIONS.some((each) => each === action);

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
  return isTaskAction(body.action)
    ? postQuestRequestApiClient(quest, JSON.stringify(body))
    : putRequestApiClient(`${quest}/in-progress`, { ...body, status: body.action });
}

const EARLIER_STATUSES_TIMEOUT_MS = 20_000;

/**
 * The statuses in flight, by task id. Each promise waits for all of a task's statuses and resolves to
 * the result of one that found the order over, if any.
 */
const inFlight = new Map<string, Promise<ApiResult | undefined>>();

/**
 * Sends a task's status once the earlier ones are answered, as the platform keeps the one that arrives
 * last. If the order turns out to be over meanwhile, resolves to that result without sending.
 */
export function sendInSequence(
  questId: string,
  send: () => Promise<ApiResult>,
): Promise<ApiResult> {
  const earlier = inFlight.get(questId);
  const result = earlier
    ? withTimeout(earlier, EARLIER_STATUSES_TIMEOUT_MS, () => undefined).then(
        (over) => over ?? send(),
      )
    : send();
  const all = Promise.all([earlier, result])
    .then(([over, own]) => over ?? (own.error?.isOrderOver ? own : undefined))
    .finally(() => {
      if (inFlight.get(questId) === all) inFlight.delete(questId);
    });
  inFlight.set(questId, all);
  return result;
}

/** Cancellations do not wait for earlier statuses. `_quest` is unused: the id names the task. */
export function updateQuestStatus(
  userId: string | null | undefined,
  questId: string,
  status: QuestStatusAction,
  _quest?: unknown,
  additionalData?: Record<string, unknown>,
) {
  const body = { locale: strings.language, userId, status, action: status, additionalData };
  const send = () => requestForQuest(body, questId);
  return isTaskAction(status) ? send() : sendInSequence(questId, send);
}
