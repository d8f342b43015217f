import { type CommsMessage, MESSAGE_COMMS_STATUS as STATUS } from '@/model/Comms';
import {
  commsChannelOf,
  type CommsSession,
  type OutgoingMessage,
  PUSH_TIMEOUT_MS,
  storeMessage,
} from '@/services/session/comms';
import { CommsActions } from '@/store/comms';
import { CommsSelector } from '@/store/selectors/comms';
import { store } from '@/store/store';

type Reply = Partial<CommsMessage> | null;

/** `unsent` is the server's copy of a refused message, or ours if it sent none. */
type PushResult = { unsent?: OutgoingMessage };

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

/**
 * Sends a text or photo. The reply can take as long as the timeout, so a local copy stands in for it
 * meanwhile: the worker sees the message, and it survives a killed app.
 */
export async function sendChatMessage(session: CommsSession, message: OutgoingMessage) {
  const localId = storeLocal({ ...message, status: STATUS.PENDING, inFlight: true, read: true });
  const { unsent } = await sendToQrvComms(session, message);
  // If the app was opened again meanwhile, the worker may have sent the message anew.
  const isReplaced = !CommsSelector.getMessage(store.getState(), localId);
  store.dispatch(CommsActions.removeMessage(localId));
  if (!unsent || isReplaced) return;
  storeLocal({ ...unsent, status: unsent.status ?? STATUS.ERROR, read: false });
}

// The worker's own messages are stored as read, as unread ones hold up the delivery. One that failed is
// unread: the worker may have left the chat by then, and has to send it again.

function storeAccepted(message: CommsMessage) {
  // The delivery report can overtake the reply to the push.
  const isDelivered = CommsSelector.getMessages(store.getState()).some(
    ({ data }) => data?.messageId === message.uuid,
  );
  storeMessage({ ...message, status: isDelivered ? STATUS.SENT : STATUS.PENDING, read: true });
}

function storeLocal(message: OutgoingMessage): string {
  const uuid = newLocalId();
  storeMessage({ ...message, uuid, timestamp: nowInSeconds() });
  return uuid;
}

const nowInSeconds = () => Math.floor(Date.now() / 1000);

/** The current time, unless another message was stored in the same millisecond. */
function newLocalId(): string {
  let id = Date.now();
  while (CommsSelector.getMessage(store.getState(), String(id))) id += 1;
  return String(id);
}
