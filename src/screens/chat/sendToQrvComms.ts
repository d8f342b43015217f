import { type CommsMessage, MESSAGE_COMMS_STATUS as STATUS } from '@/model/Comms';
import {
  commsChannelOf,
  type CommsSession,
  type OutgoingMessage,
  PUSH_TIMEOUT_MS,
  storeMessage,
} from '@/services/session/comms';
import { CommsSelector } from '@/store/selectors/comms';
import { store } from '@/store/store';

type Reply = Partial<CommsMessage> | null;

/** `unsent` is the server's copy of a refused message, or ours if it sent none. */
export type PushResult = { unsent?: OutgoingMessage };

/**
 * Pushes a message and stores it once the server has accepted it. What becomes of one that was not
 * accepted is up to the caller.
 */
export function sendToQrvComms(session: CommsSession, message: OutgoingMessage) {
  return new Promise<PushResult>((resolve) => {
    const channel = commsChannelOf(session);
    // A reconnecting channel would buffer the push and send it after we have reported it as failed.
    if (channel?.state !== 'joined') return resolve({ unsent: message });
    channel
      .push('new_message', message, PUSH_TIMEOUT_MS)
      .receive('ok', (reply: Reply) => {
        const uuid = reply?.uuid ?? newLocalId();
        channel.push('ack', { uuid });
        storeAccepted({ ...message, timestamp: nowInSeconds(), ...reply, uuid });
        resolve({});
      })
      .receive('error', (reply: Reply) =>
        resolve({ unsent: reply?.data ? { ...message, ...reply } : message }),
      )
      .receive('timeout', () => resolve({ unsent: message }));
  });
}

// The worker's own messages are stored as read. The reply can arrive after they have left the chat,
// and unread messages hold up the delivery.

function storeAccepted(message: CommsMessage) {
  // The delivery report can overtake the reply to the push.
  const isDelivered = CommsSelector.getMessages(store.getState()).some(
    ({ data }) => data?.messageId === message.uuid,
  );
  storeMessage({ ...message, status: isDelivered ? STATUS.SENT : STATUS.PENDING, read: true });
}

/** Keeps a message in the chat, where a tap sends it again. */
export function storeUnsent(message: OutgoingMessage): void {
  const status = message.status ?? STATUS.ERROR;
  storeMessage({ ...message, status, uuid: newLocalId(), timestamp: nowInSeconds(), read: true });
}

const nowInSeconds = () => Math.floor(Date.now() / 1000);

/** The current time, unless another message failed in the same millisecond. */
function newLocalId(): string {
  let id = Date.now();
  while (CommsSelector.getMessage(store.getState(), String(id))) id += 1;
  return String(id);
}
