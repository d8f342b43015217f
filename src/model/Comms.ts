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

/** The fields that the app reads; each event type carries more. */
export type CommsMessageData = Wire<{
  questId: string;
  conversationId: string;
  action: string;
  reason: string;
  source: string;
  hiddenMessage: boolean;
  showInChat: boolean;
}> &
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
  data: CommsMessageData;
}>;
