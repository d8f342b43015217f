import { strings } from '@/locales';
import { type Answers, type FormQuestion, type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { k } from '@/services/config';
import { isChatActive } from '@/services/quests/questRules';
import { store } from '@/store/store';
import { postQuestRequestApiClient, putRequestApiClient } from './clients';
import { getQuestsByUser } from './graphqlApi';

/** The request body of every task action and status change. */
export type QuestStatusRequest = {
  locale: string;
  userId: string | null | undefined;
  action: string;
  status?: string;
  additionalData?: Record<string, unknown>;
};

const IN_PROGRESS = '/in-progress';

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

/** `_quest` is passed by every caller but unused. */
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

/**
 * Reports a picking or delivery milestone with the form answers marked for it, then refreshes the
 * worker's task list. For a batch, pass `updateQuestsByUser: false` for all but the last task.
 */
export async function updateQuestInProgressStatus(
  quest: Quest,
  status: string,
  schema?: FormSchema | null,
  extraData?: Record<string, unknown> | null,
  { updateQuestsByUser = true }: { updateQuestsByUser?: boolean } = {},
) {
  const userId = quest.reservation?.userId;
  const additionalData = { ...extraData, ...milestoneData(quest, status, schema) };
  const result = await requestForQuest(
    { locale: strings.language, userId, status, action: status, additionalData },
    quest.id,
    'put',
    IN_PROGRESS,
  );
  if (!result.error && updateQuestsByUser && userId) void getQuestsByUser({ userId });
  return result;
}

function milestoneData(quest: Quest, status: string, schema?: FormSchema | null) {
  const { submission, user } = store.getState();
  const record = submission.quests[quest.id];
  const evidenceEventData = [
    ...evidence(schema?.header_questions, record?.headerAnswers, status),
    ...evidence(schema?.footer_questions, record?.footerAnswers, status),
  ];
  const { latitude, longitude } = user.lastLocation;
  return {
    ...(evidenceEventData.length > 0 && { evidenceEventData }),
    ...(latitude && { lastLocation: { latitude, longitude } }),
    ...(record?.addressSuggested.dropOffLocation && {
      addressSuggested: true,
      countAddressSuggested: record.numberAddressSuggested,
    }),
    features: { chat: isChatActive(quest) },
  };
}

const isAnswered = (answer: unknown) =>
  answer !== undefined &&
  answer !== null &&
  answer !== '' &&
  !(Array.isArray(answer) && !answer.length);

function evidence(
  questions: FormQuestion[] | null | undefined,
  answers: Answers | undefined,
  status: string,
) {
  return (questions ?? [])
    .filter(
      ({ id, meta }) => meta?.sendInProgressStatus?.includes(status) && isAnswered(answers?.[id]),
    )
    .map(({ id, response_type: type, title }) => ({ id, type, title, value: answers?.[id] }));
}
