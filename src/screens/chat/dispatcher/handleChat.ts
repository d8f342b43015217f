/*
 * Turns the events of an order's chat into writes to that order's record and, where the worker
 * should know, a toast. Flags hold the state: a request is marked CHAT_REQUESTED, a running chat
 * CHAT_HAS_INITIALIZED, and an ended one gains CHAT_FINISHED. The record passed in was read before
 * the message was applied, so its flags tell what the event met. Writes to the order go through
 * orderWriter, which drops them when no order is named.
 */
import { plainName, strings } from '@/locales';
import {
  type ChatEventData,
  type CommsMessage,
  CONVERSATION_EVENTS as EVENTS,
  MESSAGE_COMMS_STATUS,
  SUB_FLOWS,
} from '@/model/Comms';
import { SUBMISSION_FLAGS as FLAGS, type SubmissionRecord } from '@/model/Submission';
import { CommsActions } from '@/store/comms';
import { type AppDispatch } from '@/store/store';
import { SubmissionActions as actions } from '@/store/submission/actions';
import { showChatToast, showStartFailedToast } from './chatToasts';
import { orderWriter } from './orderWriter';

/** Applies an event of the conversation between the worker and the customer. */
export function handleChat(
  dispatch: AppDispatch,
  message: CommsMessage,
  record: SubmissionRecord | undefined,
): void {
  const data: ChatEventData = message.data ?? {};
  const questId = message.questId ?? '';
  const conversationId = data.conversationId ?? '';
  const { write, setFlag, removeFlag } = orderWriter(dispatch, questId);

  function reopen() {
    removeFlag(FLAGS.CHAT_HAS_INITIALIZED);
    removeFlag(FLAGS.CHAT_FINISHED);
  }

  // The name ends up inside markup, so it goes through plainName first: a customer called "</b>x"
  // must not end the bold text early.
  const announce = (name: string | null | undefined, text: string) =>
    showChatToast(questId, record, `<b>${plainName(name ?? '')}</b> ${text}`, data.icon);

  switch (message.event) {
    case EVENTS.CONVERSATION_CREATED:
      // The old chat's flags would otherwise make the new conversation count as finished from the
      // start.
      if (record?.flags.includes(FLAGS.CHAT_FINISHED)) reopen();
      // Only an outstanding request gets a deadline. The timeout is in seconds, so 60 gives a time
      // 60,000 ms ahead.
      if (record?.flags.includes(FLAGS.CHAT_REQUESTED)) {
        write(actions.setChatRequestTimestamp(questId, data.settings?.timeoutValue));
      }
      write(actions.setConversationId(conversationId, questId));
      // Survives the end of the chat, which empties the current id, so that the footer can still
      // offer to resume.
      return write(actions.setPrevConversationId(conversationId, questId));

    case EVENTS.CONVERSATION_STARTED:
      setFlag(FLAGS.CHAT_HAS_INITIALIZED);
      removeFlag(FLAGS.CHAT_REQUESTED);
      write(actions.setConversationId(conversationId, questId));
      if (data.botMessage) showChatToast(questId, record, data.botMessage);
      return;

    case EVENTS.FAILED_SENT_MESSAGE:
      showStartFailedToast();
      return removeFlag(FLAGS.CHAT_REQUESTED);

    case EVENTS.CONVERSATION_FINISHED:
    case EVENTS.CONVERSATION_TIMEOUT:
      if (data.reasonClose === 'not_available' || data.reasonClose === 'timeout') {
        setFlag(FLAGS.CLIENT_NOT_AVAILABLE);
      }
      if (data.reasonClose === 'closed_chat_nps') setFlag(FLAGS.CLOSED_CHAT_NPS);
      // A chat can end before it has started, and a request left standing would keep the footer's
      // button disabled.
      removeFlag(FLAGS.CHAT_REQUESTED);
      setFlag(FLAGS.CHAT_FINISHED);
      return write(actions.setConversationId('', questId));

    // With a `messageId` this is a delivery report, without one a message from the customer.
    case EVENTS.SUCCESSFUL_SENT_MESSAGE:
      if (data.messageId) {
        return dispatch(
          CommsActions.updateStatusMessageComms(data.messageId, MESSAGE_COMMS_STATUS.SENT),
        );
      }
      if (data.subFlow !== SUB_FLOWS.UPSELLING) {
        return announce(message.senderName, strings.has_sent_a_message);
      }
      write(actions.setUpsellingPaymentMethod(data.paymentMethod ?? null, questId));
      return announce(data.customerName, strings.want_to_add_products_to_your_order);

    // The reply to a resume request, which the server's own events can overtake.
    case EVENTS.RESUME_FROM_APP:
      // CHAT_REQUESTED goes when the conversation starts, so a reply that comes after the start
      // leaves the running chat's flags alone.
      if (record?.flags.includes(FLAGS.CHAT_REQUESTED)) reopen();
      return;
  }
}
