import { type UnknownAction } from '@reduxjs/toolkit';

/** A thunk that dispatches one plain action. */
export type Thunk = (dispatch: (action: UnknownAction) => unknown) => void;

/** Builds a slice's thunks, with each action type's payload checked against its reducer. */
export const thunkCreator =
  <Payloads>() =>
  <Type extends keyof Payloads & string>(type: Type, payload: Payloads[Type]): Thunk =>
  (dispatch) => {
    dispatch({ type, payload });
  };

type Handlers<State, Payloads> = {
  [Type in keyof Payloads]: (state: State, payload: Payloads[Type]) => State;
};

/**
 * Builds a reducer from one handler per action type. Not Redux Toolkit's `createSlice`: Immer
 * freezes what it is given, and task lists are shared with the screens that loaded them.
 */
export function createSliceReducer<State, Payloads>(
  initial: State,
  handlers: Handlers<State, Payloads>,
): (state: State | undefined, action: UnknownAction) => State {
  const byType = new Map(Object.entries(handlers)) as Map<
    string,
    (state: State, payload: unknown) => State
  >;
  return (state = initial, action) => {
    const handler = byType.get(action.type);
    return handler ? handler(state, action.payload) : state;
  };
}
