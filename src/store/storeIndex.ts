import { CommsActions } from './comms';
import { ProductActions } from './products';
import { QuestsActions } from './quests';
import { reducers } from './reducers';
import { CommsSelector } from './selectors/comms';
import { ProductSelector } from './selectors/products';
import { SubmissionSelector } from './selectors/submission';
import { UserSelector } from './selectors/user';
import { SubmissionActions } from './submission/actions';
import { UserActions } from './user';

export const actions = {
  QuestsActions,
  UserActions,
  SubmissionActions,
  ProductActions,
  CommsActions,
};

export const selectors = { UserSelector, SubmissionSelector, ProductSelector, CommsSelector };

/** Everything a feature needs to read and change the state. */
export const storeIndex = { actions, reducers, selectors };
