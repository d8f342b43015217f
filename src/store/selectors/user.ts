import { type RootState } from '@/store/reducers';

export const UserSelector = { getUser: (state: RootState) => state.user };
