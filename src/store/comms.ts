/*
 * Keeps the chat messages in one list in the store. The action creators wrap their arguments in a
 * typed payload, and the reducer's handler of the same name turns it into the next state. Messages
 * are found by `uuid` or by task id. An update or removal that matches nothing returns the same
 * state object, so a comparison by reference shows no change.
 */
import { isRecord } from '@/lib/isRecord';
import { type CommsMessage } from '@/model/Comms';
import { cleanMessage } from './cleanMessage';
import { RESTORED } from './persistence';
import { createSliceReducer, thunkCreator } from './slice';

type CommsState = { messages: CommsMessage[] };

/**
 * The payload of each action type, shared by the creators and the handlers so that the two cannot
 * drift apart.
 */
type Payloads = {
  SET_MESSAGE: CommsMessage;
  UPDATE_MESSAGE: { uuid: string; message: CommsMessage };
  UPDATE_MESSAGE_STATUS: { uuid: string; status: string };
  REMOVE_MESSAGES_BY_QUEST: { questId: string };
  SET_SHOWN: { uuid: string; shown: boolean };
  SET_READ: { uuid: string | string[]; read: boolean };
  REMOVE_MESSAGE: { uuid: string };
};

const actionTypes = {
  SET_MESSAGE: 'SET_MESSAGE',
  UPDATE_MESSAGE: 'UPDATE_MESSAGE',
  UPDATE_MESSAGE_STATUS: 'UPDATE_MESSAGE_STATUS',
  REMOVE_MESSAGES_BY_QUEST: 'REMOVE_MESSAGES_BY_QUEST',
  SET_SHOWN: 'SET_SHOWN',
  SET_READ: 'SET_READ',
  REMOVE_MESSAGE: 'REMOVE_MESSAGE',
} as const;

const send = thunkCreator<Payloads>();

export const CommsActions = {
  actionTypes,
  setMessageComms: (message: CommsMessage) => send('SET_MESSAGE', message),
  updateMessageComms: (uuid: string, message: CommsMessage) =>
    send('UPDATE_MESSAGE', { uuid, message }),
  updateStatusMessageComms: (uuid: string, status: string) =>
    send('UPDATE_MESSAGE_STATUS', { uuid, status }),
  removeMessagesByQuest: (questId: string) => send('REMOVE_MESSAGES_BY_QUEST', { questId }),
  setShown: (uuid: string, shown: boolean) => send('SET_SHOWN', { uuid, shown }),
  setRead: (uuid: string | string[], read: boolean) => send('SET_READ', { uuid, read }),
  removeMessage: (uuid: string) => send('REMOVE_MESSAGE', { uuid }),
};

/** The task id is either on the message or in its `data`. */
export const belongsToQuest = (message: CommsMessage, questId: string) =>
  message.questId === questId || message.data?.questId === questId;

/**
 * Changes only the first message with this `uuid`; a later duplicate stays as it is.
 */
function updateFirst(
  state: CommsState,
  uuid: string,
  change: (message: CommsMessage) => CommsMessage,
): CommsState {
  const index = state.messages.findIndex((message) => message.uuid === uuid);
  if (index === -1) return state;
  const messages = state.messages.map((message, at) => (at === index ? change(message) : message));
  return { ...state, messages };
}

function filterMessages(
  state: CommsState,
  predicate: (message: CommsMessage) => boolean,
): CommsState {
  const messages = state.messages.filter(predicate);
  // `filter` makes a new array even if it drops nothing, so the lengths tell whether the state has
  // changed.
  return messages.length === state.messages.length ? state : { ...state, messages };
}

export const CommsReducer = createSliceReducer<CommsState, Payloads & { [RESTORED]: unknown }>(
  { messages: [] },
  {
    // Earlier versions stored messages as they were received.
    [RESTORED]: (state) => ({
      ...state,
      messages: state.messages.filter(isRecord).map(cleanMessage),
    }),
    SET_MESSAGE: (state, message) => ({ ...state, messages: [...state.messages, message] }),
    // Replaces the message as a whole, while the status, shown and read handlers keep its other
    // fields.
    UPDATE_MESSAGE: (state, { uuid, message }) => updateFirst(state, uuid, () => message),
    UPDATE_MESSAGE_STATUS: (state, { uuid, status }) =>
      updateFirst(state, uuid, (message) => ({ ...message, status })),
    SET_SHOWN: (state, { uuid, shown }) =>
      updateFirst(state, uuid, (message) => ({ ...message, shown })),
    SET_READ: (state, { uuid, read }) => {
      // `flat` lets one id and a list of ids take the same path: "a" and ["a"] both give a set
      // holding "a".
      const uuids = new Set([uuid].flat());
      // A message without the flag counts as different from false, so marking it unread does
      // update it.
      const needsUpdate = (message: CommsMessage) =>
        uuids.has(message.uuid) && message.read !== read;
      if (!state.messages.some(needsUpdate)) return state;
      const messages = state.messages.map((message) =>
        needsUpdate(message) ? { ...message, read } : message,
      );
      return { ...state, messages };
    },
    // Removes all messages with this `uuid`, where `updateFirst` stops at one.
    REMOVE_MESSAGE: (state, { uuid }) => filterMessages(state, (message) => message.uuid !== uuid),
    REMOVE_MESSAGES_BY_QUEST: (state, { questId }) =>
      filterMessages(state, (message) => !belongsToQuest(message, questId)),
  },
);
