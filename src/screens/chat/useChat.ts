import { useEffect } from 'react';
import { useStable } from '@/lib/useStable';
import { COMMS_ORIGINS, type CommsMessageData, CONVERSATION_EVENTS as EVENTS } from '@/model/Comms';
import { SUBMISSION_FLAGS as FLAGS } from '@/model/Submission';
import { useSession } from '@/services/session';
import { buildChatMessage } from '@/services/session/comms';
import { actions, selectors, store, useAppSelector } from '@/store';
import { readRecord } from '@/store/readRecord';
import { showStartFailedToast } from './dispatcher/chatToasts';
import { type ChatStartOption } from './footerRules';
import { type ChatItem } from './messages/chatItem';
import { sendChatMessage, sendToQrvComms } from './sendToQrvComms';

const { CommsActions, SubmissionActions } = actions;
const { getChatMessages } = selectors.CommsSelector;
const { getSubmission } = selectors.SubmissionSelector;

/** Lets a new row lay out before the list scrolls to it. */
const SETTLE_MS = 200;

/** The events that answer a start or resume request. */
const answers: string[] = [
  EVENTS.CONVERSATION_CREATED,
  EVENTS.CONVERSATION_STARTED,
  EVENTS.FAILED_SENT_MESSAGE,
  EVENTS.INVALID_PHONE_NUMBER,
];

const countAnswers = (questId: string) =>
  selectors.CommsSelector.getMessages(store.getState()).filter(
    (message) =>
      message.questId === questId &&
      message.origin === COMMS_ORIGINS.CHAT &&
      answers.includes(message.event),
  ).length;

export type ChatContent = { type: string | undefined; value: string };

function updateUnreadMessages(questId: string) {
  const unread = getChatMessages(store.getState(), questId).filter(({ read }) => !read);
  if (unread.length > 0)
    store.dispatch(
      CommsActions.setRead(
        unread.map(({ uuid }) => uuid),
        true,
      ),
    );
}

/** One order's conversation. `scrollToEnd` must be stable. */
export function useChat(questId: string, scrollToEnd: () => void) {
  const session = useSession();
  const messages = useAppSelector((state) => getChatMessages(state, questId));
  const flags = useAppSelector((state) => getSubmission(state, questId)?.flags);

  // Status changes and read marks must not pull the worker away from an older message.
  const lastId = messages.at(-1)?.uuid;
  useEffect(() => {
    if (!lastId) return;
    const timer = setTimeout(() => {
      scrollToEnd();
      updateUnreadMessages(questId);
    }, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [lastId, questId, scrollToEnd]);
  useEffect(() => () => updateUnreadMessages(questId), [questId]);

  function send(content: ChatContent, messageId?: string) {
    const message = buildChatMessage(session, questId, EVENTS.SEND_FROM_APP, {
      conversationId: readRecord(questId)?.conversationId ?? '',
      action: 'new_message',
      ...content,
      ...(messageId && { messageId }),
      params: content,
    });
    return sendChatMessage(session, message);
  }

  async function requestConversation(event: string, data: CommsMessageData) {
    const isRequested = () => readRecord(questId)?.flags.includes(FLAGS.CHAT_REQUESTED);
    // The options sheet still takes presses while it closes.
    if (isRequested()) return;
    const earlierAnswers = countAnswers(questId);
    store.dispatch(SubmissionActions.setQuestStatusFlag(FLAGS.CHAT_REQUESTED, questId));
    store.dispatch(SubmissionActions.clearChatRequestTimestamp(questId));
    const message = buildChatMessage(session, questId, event, { ...data, hiddenMessage: true });
    const { unsent } = await sendToQrvComms(session, message);
    // Only the reply to the push may have been lost.
    const isAnswered = countAnswers(questId) > earlierAnswers;
    if (!unsent || isAnswered || !isRequested()) return;
    store.dispatch(SubmissionActions.removeQuestStatusFlag(FLAGS.CHAT_REQUESTED, questId));
    showStartFailedToast();
  }

  const handlers = useStable({
    handleSendMessage: (content: ChatContent) => void send(content),
    handleStartConversation: (option: ChatStartOption) =>
      void requestConversation(EVENTS.OPEN_FROM_APP, { action: 'open', option }),
    handleResumeConversation: (conversationId: string) =>
      void requestConversation(EVENTS.RESUME_FROM_APP, { action: 'reopen', conversationId }),
    handleError({ error, messageId, type, message }: ChatItem) {
      // A second tap can arrive before the row has gone.
      if (!error || !selectors.CommsSelector.getMessage(store.getState(), messageId)) return;
      store.dispatch(CommsActions.removeMessage(messageId));
      void send({ type, value: message }, messageId);
    },
  });

  return {
    ...handlers,
    messages,
    userId: session.userId,
    isConnecting: !!flags?.includes(FLAGS.CHAT_REQUESTED),
    hasInvalidNumber: !!flags?.includes(FLAGS.INVALID_PHONE_NUMBER),
  };
}
