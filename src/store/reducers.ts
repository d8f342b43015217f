import { type SubmissionState } from '@/store/submission/record';
import { SubmissionReducer } from '@/store/submission/reducer';
import { CommsReducer } from './comms';
import { domainReducer } from './domain';
import { DraftsReducer, type DraftsState } from './drafts';
import { perWorker } from './perWorker';
import { ProductReducer, type ProductsState } from './products';
import { QuestsReducer } from './quests';
import { UserReducer } from './user';

export const reducers = {
  quests: QuestsReducer,
  user: UserReducer,
  submission: perWorker<SubmissionState>(SubmissionReducer),
  products: perWorker<ProductsState>(ProductReducer),
  drafts: perWorker<DraftsState>(DraftsReducer),
  domain: domainReducer,
  comms: CommsReducer,
};

export type RootState = { [Slice in keyof typeof reducers]: ReturnType<(typeof reducers)[Slice]> };
