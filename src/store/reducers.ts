import { SubmissionReducer } from '@/store/submission/reducer';
import { CommsReducer } from './comms';
import { domainReducer } from './domain';
import { ProductReducer } from './products';
import { QuestsReducer } from './quests';
import { UserReducer } from './user';

export const reducers = {
  quests: QuestsReducer,
  user: UserReducer,
  submission: SubmissionReducer,
  products: ProductReducer,
  domain: domainReducer,
  comms: CommsReducer,
};

export type RootState = { [Slice in keyof typeof reducers]: ReturnType<(typeof reducers)[Slice]> };
