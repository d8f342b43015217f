import { type Quest } from '@/model/Quest';
import { createSliceReducer } from './slice';

type QuestsState = { reservations: Quest[] };

type Payloads = {
  /** The worker's own tasks; anything but an array clears the list. */
  GET_QUESTS_BY_USER: Quest[] | null | undefined;
};

const actionTypes = { GET_QUESTS_BY_USER: 'GET_QUESTS_BY_USER' } as const;

/** No action creator: `saveReservations` dispatches this action directly. */
export const QuestsActions = { actionTypes };

export const QuestsReducer = createSliceReducer<QuestsState, Payloads>(
  { reservations: [] },
  {
    GET_QUESTS_BY_USER: (state, quests) => ({
      ...state,
      reservations: Array.isArray(quests) ? quests : [],
    }),
  },
);
