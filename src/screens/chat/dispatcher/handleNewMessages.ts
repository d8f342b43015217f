import {
  COMMS_ORIGINS,
  type CommsMessage,
  CONVERSATION_EVENTS,
  MESSAGE_COMMS_STATUS,
} from '@/model/Comms';
import { SUBMISSION_FLAGS } from '@/model/Submission';
import { CommsActions } from '@/store/comms';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { handleChat } from './handleChat';
import { handleStockoutsReplacement } from './handleStockoutsReplacement';

const { dispatch, getState } = store;

function handleMessage(message: CommsMessage) {
  const questId = message.questId || message.data?.questId || '';
  if (message.event === CONVERSATION_EVENTS.INVALID_PHONE_NUMBER) {
    dispatch(SubmissionActions.setQuestStatusFlag(SUBMISSION_FLAGS.INVALID_PHONE_NUMBER, questId));
  }
  if (message.origin === COMMS_ORIGINS.STOCKOUT_REPLACEMENT) {
    handleStockoutsReplacement(dispatch, message);
  } else if (message.origin === COMMS_ORIGINS.CHAT) {
    handleChat(dispatch, message, getState().submission.quests[questId]);
  }
}

/** Handles every message once, in arrival order. */
export function handleNewMessages(): void {
  for (const message of getState().comms.messages.filter(({ shown }) => !shown)) {
    dispatch(CommsActions.setShown(message.uuid, true));
    try {
      handleMessage(message);
    } catch {
      // A malformed message must not take down the app or block those after it.
    }
  }
}

/** A push that was in flight when the app was closed gets no reply: a tap can send it again. */
export function failInterruptedMessages(): void {
  for (const { inFlight, ...message } of getState().comms.messages) {
    if (!inFlight) continue;
    const failed = { ...message, status: MESSAGE_COMMS_STATUS.ERROR, read: false };
    dispatch(CommsActions.updateMessageComms(message.uuid, failed));
  }
}

/** A request without a deadline never reached the server before the app was closed. */
export function dropStaleChatRequests(): void {
  const { CHAT_REQUESTED } = SUBMISSION_FLAGS;
  for (const [questId, record] of Object.entries(getState().submission.quests)) {
    if (record.flags?.includes(CHAT_REQUESTED) && !record.chatRequestTimeStamp) {
      dispatch(SubmissionActions.removeQuestStatusFlag(CHAT_REQUESTED, questId));
    }
  }
}
