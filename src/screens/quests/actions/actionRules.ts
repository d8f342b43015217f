import { type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { type QuestAction } from '@/services/quests/types';

const T = QUEST_TYPES;

/** Order types that show the cancellation penalty warning before they are reserved. */
export const penaltyTypes: readonly string[] = [
  T.DASTIRO_SHOPPER,
  T.PERLANU_SHOPPER,
  T.DELIVERY_SHOPPER,
  T.PICKING_SHOPPER,
  T.PICKING_DELIVERY_SHOPPER,
];

/** Starting these only updates the server; the worker then opens them from the refreshed card. */
export const serverStartedTypes: readonly string[] = [
  T.BELLVO_SHOPPER,
  T.SHOPPER,
  T.DELIVERY_SHOPPER,
];

/** A popup can pass a full task that is not in this list. */
export const questFromPayload = (payload: QuestAction['payload']): Quest | undefined =>
  'store' in payload && payload.store?.retailer?.name ? (payload as Quest) : undefined;

/** Open, or reserved by this worker. */
export const isFree = ({ status, reservationType }: Quest) =>
  status === QUEST_STATUS.OPEN || (status === QUEST_STATUS.RESERVED && reservationType === 'user');

export const ownShifts = (quests: readonly Quest[]) =>
  quests.filter(
    ({ type, reservationType }) => type === T.RESERVATION && reservationType === 'user',
  );
