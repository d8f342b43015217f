/*
 * Builds the body of a milestone report from the quest, the stored answers and the last position,
 * and sends it in the order's own sequence. The body is complete before the report starts to wait,
 * so it describes the moment of the milestone. Afterwards the response goes through
 * `endIfRefused`, and callers get that result.
 */
import { strings } from '@/locales';
import { type Answers, type FormQuestion, type FormSchema } from '@/model/Form';
import { type ProgressStatus, type Quest } from '@/model/Quest';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { requestForQuest, sendInSequence } from '@/services/api/questActions';
import { isChatActive } from '@/services/quests/questRules';
import { store } from '@/store/store';
import { endIfRefused } from './refusals';

/**
 * Reports a picking or delivery milestone with the form answers marked for it, then refreshes the
 * worker's task list. For a batch, pass `updateQuestsByUser: false` for all but the last task.
 */
export async function updateQuestInProgressStatus(
  quest: Quest,
  status: ProgressStatus,
  schema?: FormSchema | null,
  extraData?: Record<string, unknown> | null,
  { updateQuestsByUser = true }: { updateQuestsByUser?: boolean } = {},
) {
  const userId = quest.reservation?.userId;
  // Stored data wins over `extraData` where both have the same key.
  const additionalData = { ...extraData, ...milestoneData(quest, status, schema) };
  const body = { locale: strings.language, userId, action: status, additionalData };
  return sendInSequence(quest.id, async () => {
    const result = await requestForQuest(body, quest.id);
    // Not awaited, so a slow list does not hold up the result.
    if (!result.error && updateQuestsByUser && userId) void getQuestsByUser({ userId });
    return endIfRefused(quest, result);
  });
}

function milestoneData(quest: Quest, status: string, schema?: FormSchema | null) {
  const { submission, user } = store.getState();
  const record = submission.quests[quest.id];
  const evidenceEventData = [
    ...evidence(schema?.header_questions, record?.headerAnswers, status),
    ...evidence(schema?.footer_questions, record?.footerAnswers, status),
  ];
  const { latitude, longitude } = user.lastLocation;
  // Spreading a falsy value adds nothing, so a key without data is absent from the report instead
  // of empty.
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

/**
 * Zero and `false` are answers. An empty string or an empty list is not.
 */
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
  // For AT_CASHIER, a question marked only for DELIVERED is skipped even if it has an answer.
  return (questions ?? [])
    .filter(
      ({ id, meta }) => meta?.sendInProgressStatus?.includes(status) && isAnswered(answers?.[id]),
    )
    .map(({ id, response_type: type, title }) => ({ id, type, title, value: answers?.[id] }));
}
