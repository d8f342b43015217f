import { type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { isBatchReference, batchQuestIds } from '@/model/references';
import { workLeft } from '@/services/batch/workLeft';
import { formatShiftDate } from '@/services/format/dates';
import { getBatchShifts, isReservedBy } from '@/services/quests/questRules';
import { isSoftReject } from '@/services/quests/taskKinds';

const batchIdOf = (quest: Quest) => quest.batching?.batchId ?? '';

/** Ids of batch members that are missing from the list. */
export function missingMembers(quests: readonly Quest[]): string[] {
  const listed = new Set(quests.map(({ id }) => id));
  const named = quests
    .filter((quest) => !isSoftReject(quest.countSoftReject))
    .flatMap((quest) => batchQuestIds(batchIdOf(quest)));
  return [...new Set(named)].filter((id) => !listed.has(id));
}

/** Adds the fetched members that the worker holds, and cancelled Bellvo ones. */
export function addMembers(
  quests: readonly Quest[],
  fetched: readonly Quest[],
  userId: string,
): Quest[] {
  const all = [...quests];
  for (const member of fetched) {
    if (all.some(({ id }) => id === member.id)) continue;
    if (isReservedBy(member, userId)) all.push(member);
    else if (
      member.status === QUEST_STATUS.CANCELLED &&
      member.type === QUEST_TYPES.BELLVO_SHOPPER
    ) {
      const batchId = all.map(batchIdOf).find((id) => batchQuestIds(id).includes(member.id));
      if (batchId) all.push({ ...member, batching: { batchId } });
    }
  }
  return all;
}

const ungroupedStatuses: readonly string[] = [
  QUEST_STATUS.REJECTED,
  QUEST_STATUS.EXPIRED,
  QUEST_STATUS.ARCHIVED,
];

type BatchRules = {
  isMember: (quest: Quest) => boolean;
  /** Members in these statuses add nothing to the batch's reward. */
  unpaidStatuses: readonly string[];
};

/** Groups a store's tasks, among which a batch reference stands for a whole batch on offer. */
export function groupBatches(quests: readonly Quest[]): Quest[] {
  const all = groupBy(quests, {
    isMember: ({ id }) => !isBatchReference(id),
    unpaidStatuses: [QUEST_STATUS.CANCELLED],
  });
  return all.filter((quest) => !isStaleOffer(quest, all));
}

/**
 * Groups the worker's own tasks. An open member is no longer the worker's. A batch that is listed beside
 * its orders is left out, as it would count as one of them.
 */
export function groupHeldBatches(quests: readonly Quest[]): Quest[] {
  const orders = quests.filter(({ id }) => !isBatchReference(id));
  const isListedByOrder = ({ id }: Quest) =>
    orders.some((order) => batchIdOf(order) === id || batchQuestIds(id).includes(order.id));
  const isMember = () => true;
  return groupBy(
    quests.filter((quest) => !isBatchReference(quest.id) || !isListedByOrder(quest)),
    { isMember, unpaidStatuses: [QUEST_STATUS.CANCELLED, QUEST_STATUS.OPEN] },
  );
}

/** Replaces each batch with one task. Batches come before unbatched tasks. */
function groupBy(quests: readonly Quest[], { isMember, unpaidStatuses }: BatchRules): Quest[] {
  const heads = new Map<string, { first: Quest; members: Quest[] }>();
  const unbatched: Quest[] = [];
  for (const quest of quests) {
    const key = batchIdOf(quest);
    const isRejected = isSoftReject(quest.countSoftReject);
    if (key && !isRejected && !ungroupedStatuses.includes(quest.status)) {
      const group = heads.get(key) ?? { first: quest, members: [] };
      heads.set(key, group);
      if (isMember(quest)) group.members.push(quest);
    } else if (
      key ? workLeft(quest, undefined) !== 'nothing' : quest.status !== QUEST_STATUS.CANCELLED
    ) {
      unbatched.push(quest);
    }
  }
  return [...[...heads.values()].map((group) => headOf(group, unpaidStatuses)), ...unbatched];
}

function headOf(
  { first, members }: { first: Quest; members: Quest[] },
  unpaidStatuses: readonly string[],
): Quest {
  if (members.length === 0) return { ...first, batchedQuests: members };
  const pickingAndDelivery = {
    ...first.pickingAndDelivery,
    batchId: members.map((member) => member.pickingAndDelivery?.externalOrderId ?? '').join(','),
  };
  // The form opens the members and not the head, so the first one needs the order ids too.
  const batchedQuests = members.map((member) =>
    member === first ? { ...first, pickingAndDelivery: { ...pickingAndDelivery } } : member,
  );
  const head: Quest = { ...first, pickingAndDelivery, batchedQuests };
  const cents = members
    .filter(({ status }) => !unpaidStatuses.includes(status))
    .reduce((sum, { rewardAmount }) => sum + Math.round(Number(rewardAmount ?? 0) * 100), 0);
  return {
    ...head,
    rewardAmount: cents / 100,
    shifts: getBatchShifts(head),
    shiftDate: formatShiftDate(first.pickingAndDelivery?.deliveryWindowStartTime),
  };
}

/** A batch of one whose task is now also listed unbatched. */
function isStaleOffer({ id }: Quest, all: readonly Quest[]): boolean {
  if (!isBatchReference(id)) return false;
  const [, only, ...more] = id.split(',');
  return !more.length && all.some((quest) => quest.id === only && !quest.batching);
}

/** The batch's members by `batchIndex`, or just the task if it is not a batch. */
export function orderedBatchQuests(quest: Quest): [Quest, ...Quest[]] {
  const members = [...(quest.batchedQuests ?? [])];
  if (batchIdOf(quest)) {
    members.sort((a, b) => (a.batching?.batchIndex ?? 0) - (b.batching?.batchIndex ?? 0));
  }
  const [first, ...others] = members;
  return first ? [first, ...others] : [quest];
}

/** Finds the listed task for a batch reference or for the id of a member. */
export function findByReference(quests: readonly Quest[], reference: string): Quest | undefined {
  const [first, member = first] = reference.split(',');
  return quests.find(
    (quest) =>
      quest.id === member ||
      batchIdOf(quest) === reference ||
      quest.batchedQuests?.some(({ id }) => id === member),
  );
}
