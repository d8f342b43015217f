import { type Brand, type Quest, type Store } from '@/model/Quest';
import { type Coordinates } from '@/model/wire';

/** Parameters of "QuestsScreen", the task list of one store. */
export type QuestsScreenParams = {
  store: Store;
  /** Of the store. */
  location?: Coordinates | null;
  /** Kind of the store's tasks. */
  type?: string | null;
  userId: string;
  userTypeId: number;
  brand?: Brand | null;
  tabIndex?: number;
  /** An invitation to show at once. */
  popupQuest?: Quest | null;
  /** An order that was given to the worker without asking, to show at once. */
  forceAssignedQuest?: Quest | null;
  /** A new worker's training at the store: the only way out is to leave the app's sign-up. */
  isDummyTaskType?: boolean;
  /** Read by the tab bar, which otherwise hides under everything but the first screen. */
  forceTabBar?: boolean;
};

/** What a card, a notice or a popup asks of the screen that owns the task. */
export type QuestActionType =
  | 'RESERVE'
  | 'ACCEPT_AND_RESERVE'
  | 'START'
  | 'CANCEL'
  | 'MANUAL_END'
  | 'ASSIGN'
  | 'GO_TO_TRAINING'
  | 'OPEN_DEEP_LINK'
  | 'UPLOAD_EVIDENCE'
  | 'CONTINUE_BATCH'
  | 'DUMMY_START';

export type QuestAction = {
  type: QuestActionType;
  /** The task is found by its id; a whole task may stand in for one that is not listed. */
  payload: { id?: string; product?: string; brandId?: string | number } | Quest;
};
