import { type UnknownAction } from '@reduxjs/toolkit';

const SET_OWNER = 'SET_OWNER';

/** Dispatched as soon as a worker's profile is known, before they can open a task. */
export const setOwner = (userId: string) => ({ type: SET_OWNER, payload: userId });

export type PerWorker<State> = State & {
  /** Whose state this is. Without an owner, it goes to the next worker whose profile loads. */
  ownerId?: string;
  /** The state of the other workers who have used this phone, by user id. */
  otherWorkers?: Record<string, State>;
};

/**
 * Keeps a slice apart for each worker. Progress survives a logout, but the next worker to take the
 * same task must not get the previous one's answers or the customer's signature.
 */
export function perWorker<State extends object>(
  reducer: (state: PerWorker<State> | undefined, action: UnknownAction) => PerWorker<State>,
): typeof reducer {
  return (previous, action) => {
    const state = reducer(previous, action);
    if (action.type !== SET_OWNER) return state;
    const userId = action.payload as string;
    const { ownerId, otherWorkers = {}, ...owned } = state;
    if (ownerId === userId) return state;
    if (!ownerId) return { ...state, ownerId: userId };
    const { [userId]: restored, ...others } = otherWorkers;
    return {
      ...reducer(undefined, action),
      ...restored,
      ownerId: userId,
      otherWorkers: { ...others, [ownerId]: owned as State },
    };
  };
}
