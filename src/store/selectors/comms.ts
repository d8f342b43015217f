import { shallowEqual } from 'react-redux';
import { weakMapMemoize } from 'reselect';
import { COMMS_ORIGINS, SENDER_TYPES, type CommsMessage } from '@/model/Comms';
import { belongsToQuest } from '@/store/comms';
import { type RootState } from '@/store/reducers';

type QuestIds = string | readonly string[];

const listOf = (questIds: QuestIds): readonly string[] =>
  typeof questIds === 'string' ? [questIds] : questIds;

const isChatMessage = ({ origin, data }: CommsMessage) =>
  origin === COMMS_ORIGINS.CHAT && !data?.hiddenMessage;

/** Bot messages are shown but never counted. */
const isCounted = (message: CommsMessage) =>
  isChatMessage(message) && message.senderType !== SENDER_TYPES.QUORVI_BOT;

const isUnread = (message: CommsMessage) => isCounted(message) && !message.read;

const count = (
  messages: CommsMessage[],
  questIds: QuestIds,
  predicate: (message: CommsMessage) => boolean,
) => {
  const ids = listOf(questIds);
  return messages.filter(
    (message) => predicate(message) && ids.some((id) => belongsToQuest(message, id)),
  ).length;
};

/** Keeps a chat's result referentially stable when a message arrives in another chat. */
const stableResult = { resultEqualityCheck: shallowEqual };

const chatMessagesOf = weakMapMemoize(
  (messages: CommsMessage[], questId: string) =>
    messages.filter(
      (message) =>
        belongsToQuest(message, questId) && (isChatMessage(message) || message.data?.showInChat),
    ),
  stableResult,
);

/** Takes the ids as separate arguments, because callers build a new array on every render. */
const unreadCountsOf = weakMapMemoize(
  (messages: CommsMessage[], ...questIds: string[]) =>
    Object.fromEntries(questIds.map((id) => [id, count(messages, id, isUnread)])),
  stableResult,
);

export const CommsSelector = {
  getMessages: (state: RootState) => state.comms.messages,
  getChatMessages: (state: RootState, questId: string): CommsMessage[] =>
    chatMessagesOf(state.comms.messages, questId),
  getUnreadMessagesCount: (state: RootState, questIds: QuestIds): number =>
    count(state.comms.messages, questIds, isUnread),
  getUnreadMessagesCounts: (state: RootState, questIds: QuestIds): Record<string, number> =>
    unreadCountsOf(state.comms.messages, ...listOf(questIds)),
  getMessagesCount: (state: RootState, questIds: QuestIds): number =>
    count(state.comms.messages, questIds, isCounted),
  getMessage: (state: RootState, uuid: string): CommsMessage | undefined =>
    state.comms.messages.find((message) => message.uuid === uuid),
};
