import { strings } from '@/locales';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { formatShiftTime } from '@/services/format/dates';

export const isMerchandising = (type: string | null | undefined): boolean =>
  type === QUEST_TYPES.MERCHANDISING || type === QUEST_TYPES.INVENTORY;

/** Whether the customer of the task may be written to. */
export function isChatActive(quest: Quest): boolean {
  const settings = quest.meta?.brand?.cesSettings;
  return !!settings && !!settings.chatActive;
}

/** How a store is labelled on the map, by the kind of its tasks. */
export function getStoreType(type: string | null | undefined): string {
  if (isMerchandising(type)) return strings.promotory;
  if (type === QUEST_TYPES.MYSTERY_SHOPPER) return strings.mysteryShopper;
  if (type === QUEST_TYPES.CONVENIENCE_STORE) return strings.convenienceStore;
  return '';
}

/** A shift is told with its day, which the caller writes. */
export function getDescription(quest: Quest, day: string): string {
  const description = quest.description ?? '';
  return quest.type === QUEST_TYPES.RESERVATION ? `${day}, ${description}` : description;
}

export const isExpress = ({ tags }: Quest): boolean =>
  !!tags?.some(({ name }) => name?.toLowerCase() === 'pronto');

export type ShiftOrder = { expressOrder: boolean; orderId: string | null | undefined };

/** The orders of a batch by the window in which they are delivered. */
export function getBatchShifts(quest: Quest | null | undefined): Record<string, ShiftOrder[]> {
  const shifts: Record<string, ShiftOrder[]> = {};
  for (const member of quest?.batchedQuests ?? []) {
    (shifts[formatShiftTime(member)] ??= []).push({
      expressOrder: isExpress(member),
      orderId: member.pickingAndDelivery?.externalOrderId,
    });
  }
  return shifts;
}
