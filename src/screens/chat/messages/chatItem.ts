import dayjs from 'dayjs';
import { plainName, strings } from '@/locales';
import {
  COMMS_ORIGINS,
  type CommsMessage,
  CONVERSATION_EVENTS as EVENTS,
  MESSAGE_COMMS_STATUS as STATUS,
  SENDER_TYPES,
} from '@/model/Comms';
import { color } from '@/theme/color';

/** One row of the chat. */
export type ChatItem = {
  messageId: string;
  /** "text", "image", "location", or "conversation" for the start and end notices. */
  type: string | undefined;
  title: string;
  message: string;
  direction: 'incoming' | 'outgoing';
  titleColor: string;
  senderType: string | undefined;
  status: string;
  time: string;
  error: boolean;
  hideTitle: boolean;
};

export const firstWord = (name: string | null | undefined): string =>
  name?.trim().split(' ')[0] ?? '';

const isFromBot = ({ senderType }: CommsMessage) => senderType === SENDER_TYPES.QUORVI_BOT;

/** The server sends ids as numbers or as strings. */
const isSameSender = (first: unknown, second: unknown) => String(first) === String(second);

function statusLine({ status }: CommsMessage): string {
  if (status === STATUS.SENT) return strings.chat_sent;
  return status === STATUS.PENDING ? `${strings.chat_sending}...` : '';
}

function noticeOf({ origin, event }: CommsMessage, { direction, title, time }: ChatItem) {
  if (origin !== COMMS_ORIGINS.CHAT) return undefined;
  if (event === EVENTS.CONVERSATION_FINISHED) return `${strings.conversation_ended} · ${time}`;
  if (event !== EVENTS.CONVERSATION_STARTED) return undefined;
  return direction === 'outgoing'
    ? `<b>${title}</b> ${strings.you_started_conversation} · ${time}`
    : `<b>${plainName(firstWord(title))}</b> ${strings.other_started_conversation} · ${time}`;
}

export type RowContext = {
  previous: CommsMessage | undefined;
  isLast: boolean;
  userId: string;
  orderColor: string;
};

export function normalizeChatItem(
  message: CommsMessage,
  { previous, isLast, userId, orderColor }: RowContext,
): ChatItem {
  const { data, sender, senderType, timestamp } = message;
  const isOutgoing = isSameSender(sender, userId);
  const item: ChatItem = {
    messageId: message.uuid,
    type: data?.type ?? undefined,
    title: isOutgoing ? strings.you : (message.senderName ?? ''),
    message: String((isFromBot(message) ? data?.botMessage : data?.value) ?? ''),
    direction: isOutgoing ? 'outgoing' : 'incoming',
    titleColor: senderType === SENDER_TYPES.CLIENT ? orderColor : color.brand.primary,
    senderType: senderType ?? undefined,
    status: isLast && isOutgoing ? statusLine(message) : '',
    time: timestamp ? dayjs.unix(timestamp).format('hh:mm a') : '',
    error: message.status === STATUS.ERROR,
    hideTitle:
      !!previous &&
      isSameSender(previous.sender, sender) &&
      previous.event !== EVENTS.CONVERSATION_STARTED &&
      !isFromBot(previous),
  };
  const notice = noticeOf(message, item);
  return notice ? { ...item, type: 'conversation', message: notice } : item;
}
