import { type RootState } from '../reducers';

export const UserSelector = { getUser: (state: RootState) => state.user };
