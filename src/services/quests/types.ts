import { type Quest } from '@/model/Quest';

/** The actions that a card, notice or popup sends to the task list screen. */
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
  /** The task is looked up by id; pass a whole task if it is not in the list. */
  payload: { id?: string; product?: string; brandId?: string | number } | Quest;
};
