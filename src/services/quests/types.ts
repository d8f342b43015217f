import { type Quest } from '@/model/Quest';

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
