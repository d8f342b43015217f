import { type UnknownAction } from '@reduxjs/toolkit';

/** What a creator returns: the store runs it at once, and it dispatches one plain action. */
export type Thunk = (dispatch: (action: UnknownAction) => unknown) => void;

/** Makes creators for the actions of a slice, each with the payload that its reducer expects. */
export const thunkCreator =
  <Payloads>() =>
  <Type extends keyof Payloads & string>(type: Type, payload: Payloads[Type]): Thunk =>
  (dispatch) => {
    dispatch({ type, payload });
  };

type Changes<State, Payloads> = {
  [Type in keyof Payloads]: (state: State, payload: Payloads[Type]) => State;
};

/**
 * A reducer from one function per action type. States are copied by hand, not through drafts:
 * drafts freeze what they are given, and a list of tasks belongs to its screen as well.
 */
export function createSliceReducer<State, Payloads>(
  initial: State,
  changes: Changes<State, Payloads>,
): (state: State | undefined, action: UnknownAction) => State {
  const byType = new Map(Object.entries(changes)) as Map<
    string,
    (state: State, payload: unknown) => State
  >;
  return (state = initial, action) => {
    const change = byType.get(action.type);
    return change ? change(state, action.payload) : state;
  };
}
