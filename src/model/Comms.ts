import { type Wire } from './wire';

export const CONVERSATION_EVENTS = {
  CONVERSATION_CREATED: 'CONVERSATION_CREATED',
  FAILED_SENT_MESSAGE: 'FAILED_SENT_MESSAGE',
  CONVERSATION_STARTED: 'CONVERSATION_STARTED',
  CONVERSATION_UPDATED: 'CONVERSATION_UPDATED',
  CONVERSATION_TIMEOUT: 'CONVERSATION_TIMEOUT',
  CONVERSATION_FINISHED: 'CONVERSATION_FINISHED',
  SUCCESSFUL_SENT_MESSAGE: 'SUCCESSFUL_SENT_MESSAGE',
  INVALID_PHONE_NUMBER: 'INVALID_PHONE_NUMBER',
  SEND_FROM_APP: 'SEND_FROM_APP',
  OPEN_FROM_APP: 'OPEN_FROM_APP',
  RESUME_FROM_APP: 'RESUME_FROM_APP',
  CLOSE_FROM_APP: 'CLOSE_FROM_APP',
} as const;

export const COMMS_ORIGINS = {
  STOCKOUT_REPLACEMENT: 'stockout_replacement',
  CHAT: 'chat',
} as const;

export const MESSAGE_COMMS_STATUS = { PENDING: 'pending', SENT: 'sent', ERROR: 'error' } as const;

export const SENDER_TYPES = {
  CLIENT: 'client',
  QUORVI_BOT: 'quorvi_bot',
  QUORVIRO: 'quorviro',
} as const;

export const SUB_FLOWS = { UPSELLING: 'upselling' } as const;

export type ChatEventData = Wire<{
  questId: string;
  conversationId: string;
  /** In a delivery report, the `uuid` of the worker's message. */
  messageId: string;
  /** "not_available", "timeout", "closed_chat_nps" or another reason. */
  reasonClose: string;
  /** Seconds that the customer has to take up the conversation. */
  settings: Wire<{ timeoutValue: number }>;
  botMessage: string;
  subFlow: string;
  paymentMethod: string;
  customerName: string;
  icon: string;
  /** "text", "image" or "location". */
  type: string;
  value: string;
  /** Neither listed nor counted as unread. */
  hiddenMessage: boolean;
  /** Listed in the chat whatever the message's origin. */
  showInChat: boolean;
}>;

/** Durations are in seconds. */
export type StockoutReplacementEventData = Wire<{
  questId: string;
  totalProducts: number;
  /** Suggestions answered so far. */
  currentProduct: number;
  /** Suggestions answered when the time ran out. */
  totalAnswered: number;
  conversationTimeout: number;
  /** Granted when the customer starts answering late. */
  extraTimeConversation: number;
  acceptedProducts: number;
  rejectedProducts: number;
  suggestedProduct: { sku?: string };
  /** "accepted_product", "rejected_all" or another response. */
  messageResponse: string;
  replacements: { sku?: string }[];
}>;

/** The fields that the app reads; each event type carries more. */
export type CommsMessageData = ChatEventData &
  StockoutReplacementEventData &
  Record<string, unknown>;

export type CommsMessage = { uuid: string; origin: string; event: string } & Wire<{
  userId: string;
  sender: string;
  senderName: string;
  senderType: string;
  questId: string;
  status: string;
  /** Seconds since the epoch. */
  timestamp: number;
  read: boolean;
  shown: boolean;
  /** Local only: the worker's message, while its push awaits the server's reply. */
  inFlight: boolean;
  data: CommsMessageData;
}>;
