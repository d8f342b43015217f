import { strings } from '@/locales';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { formatShiftTime } from '@/services/format/dates';

export const isMerchandising = (type: string | null | undefined): boolean =>
  type === QUEST_TYPES.MERCHANDISING || type === QUEST_TYPES.INVENTORY;

/** The customer or a carrier collects the order at the store. */
export const isPickupOrder = ({ pickingAndDelivery }: Quest): boolean =>
  ['RECOGIDA', 'DHL'].includes(pickingAndDelivery?.deliveryType ?? '');

/** Whether customer chat is enabled for the task. */
export function isChatActive(quest: Quest): boolean {
  const settings = quest.meta?.brand?.cesSettings;
  return !!settings && !!settings.chatActive;
}

/** The platform sends a worker's id as text or as a number. */
export const isReservedBy = (
  { reservation }: Pick<Quest, 'reservation'>,
  userId: string | null | undefined,
): boolean => !!reservation?.userId && String(reservation.userId) === String(userId);

/** A store's label on the map, by task type. */
export function getStoreType(type: string | null | undefined): string {
  if (isMerchandising(type)) return strings.promotory;
  if (type === QUEST_TYPES.MYSTERY_SHOPPER) return strings.mysteryShopper;
  if (type === QUEST_TYPES.CONVENIENCE_STORE) return strings.convenienceStore;
  return '';
}

/** A shift's description is prefixed with its formatted day. */
export function getDescription(quest: Quest, day: string): string {
  const description = quest.description ?? '';
  return quest.type === QUEST_TYPES.RESERVATION ? `${day}, ${description}` : description;
}

export const isExpress = ({ tags }: Quest): boolean =>
  !!tags?.some(({ name }) => name?.toLowerCase() === 'pronto');

type ShiftOrder = { expressOrder: boolean; orderId: string | null | undefined };

/** A batch's orders grouped by delivery window. */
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
