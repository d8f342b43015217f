import {
  COMMS_ORIGINS,
  type CommsMessage,
  type CommsMessageData,
  SENDER_TYPES,
} from '@/model/Comms';
import { cleanMessage } from '@/store/cleanMessage';
import { CommsActions } from '@/store/comms';
import { CommsSelector } from '@/store/selectors/comms';
import { store } from '@/store/store';
import { channelOf } from './channels';
import { type Session } from './session.types';

export const PUSH_TIMEOUT_MS = 30_000;

export type CommsSession = Pick<Session, 'socketComms' | 'userId' | 'name' | 'lastname1'>;

/** The server assigns `uuid` and `timestamp`. */
export type OutgoingMessage = Omit<CommsMessage, 'uuid'>;

export const commsChannelOf = ({ socketComms, userId }: CommsSession) =>
  channelOf(socketComms, `users:${userId}`);

export const buildChatMessage = (
  { userId, name, lastname1 }: CommsSession,
  questId: string,
  event: string,
  data: CommsMessageData,
): OutgoingMessage => ({
  origin: COMMS_ORIGINS.CHAT,
  userId,
  sender: userId,
  senderName: `${name} ${lastname1}`,
  senderType: SENDER_TYPES.QUORVIRO,
  questId,
  event,
  data,
});

/** Stores a message once. A redelivery keeps its marks, or it would be handled and counted again. */
export function storeMessage(received: CommsMessage): void {
  const message = cleanMessage(received);
  const known = CommsSelector.getMessage(store.getState(), message.uuid);
  if (!known) return store.dispatch(CommsActions.setMessageComms(message));
  const marks = { shown: known.shown || message.shown, read: known.read || message.read };
  store.dispatch(CommsActions.updateMessageComms(message.uuid, { ...message, ...marks }));
}
