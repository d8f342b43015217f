import { CommsSelector } from '@/store/selectors/comms';
import { ProductSelector } from '@/store/selectors/products';
import { SubmissionSelector } from '@/store/selectors/submission';
import { UserSelector } from '@/store/selectors/user';
import { SubmissionActions } from '@/store/submission/actions';
import { CommsActions } from './comms';
import { DraftActions } from './drafts';
import { ProductActions } from './products';
import { QuestsActions } from './quests';
import { reducers } from './reducers';
import { UserActions } from './user';

export const actions = {
  QuestsActions,
  UserActions,
  SubmissionActions,
  ProductActions,
  DraftActions,
  CommsActions,
};

export const selectors = { UserSelector, SubmissionSelector, ProductSelector, CommsSelector };

export const storeIndex = { actions, reducers, selectors };
