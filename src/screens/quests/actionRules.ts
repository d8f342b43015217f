import { type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { type QuestAction } from '@/services/quests/types';

const T = QUEST_TYPES;

/** Orders whose worker is told first what it costs not to keep them. */
export const withPenalty: readonly string[] = [
  T.DASTIRO_SHOPPER,
  T.PERLANU_SHOPPER,
  T.DELIVERY_SHOPPER,
  T.PICKING_SHOPPER,
  T.PICKING_DELIVERY_SHOPPER,
];

/** The server starts them, and the worker opens them from the card that they then have. */
export const startedByServer: readonly string[] = [T.BELLVO_SHOPPER, T.SHOPPER, T.DELIVERY_SHOPPER];

/** A popup may bring a task that this list does not hold. */
export const wholeTask = (payload: QuestAction['payload']): Quest | undefined =>
  'store' in payload && payload.store?.retailer?.name ? (payload as Quest) : undefined;

/** Nobody has the task, or this worker has reserved it. */
export const isFree = ({ status, reservationType }: Quest) =>
  status === QUEST_STATUS.OPEN || (status === QUEST_STATUS.RESERVED && reservationType === 'user');

export const ownShifts = (quests: readonly Quest[]) =>
  quests.filter(
    ({ type, reservationType }) => type === T.RESERVATION && reservationType === 'user',
  );

/** Without those that were handed in since then. One that was sent back later counts again. */
export const notHandedInSince = (
  time: number,
  quests: readonly Quest[],
  records: Readonly<Record<string, SubmissionRecord | undefined>>,
) =>
  quests.filter((quest) => {
    const members = quest.batchedQuests?.length ? quest.batchedQuests : [quest];
    return members.some(({ id }) => (records[id]?.submissionTimestamp ?? 0) < time);
  });
