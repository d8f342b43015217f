import { type Answers } from '@/model/Form';
import { type ImageAnswer } from '@/model/Photo';
import { PRODUCT_STATUS } from '@/model/Submission';
import { createSliceReducer, thunkCreator } from './slice';
import { type SubmissionPayloads } from './submission/payloads';

/** What was entered on a task's pages but not accepted yet. Null stands for an emptied answer. */
export type Draft = {
  answers: Answers;
  /** The order line that the product was to replace, if any. */
  lineId?: string;
};

/** The photos of a new worker's documents, until they are saved. */
export type DocumentsDraft = {
  /** Some of the photos are of this vehicle's papers. */
  vehicleType: string;
  photos: Record<string, ImageAnswer>;
  /** The ids of the photos that have been uploaded, by their `local`. */
  fileIds: Record<string, string>;
};

export type DraftsState = {
  /** By task id, then by product id or, for other pages, by the record's field. */
  tasks: Record<string, Record<string, Draft>>;
  documents?: DocumentsDraft;
};

type DraftPayloads = {
  /** Without a draft, the stored one is removed. */
  SET_DRAFT: { questId: string; scope: string; draft?: Draft };
  REMOVE_DRAFTS: { questId: string };
  SET_DOCUMENTS: DocumentsDraft | undefined;
};

type Payloads = DraftPayloads &
  Pick<SubmissionPayloads, 'SET_PRODUCT_ANSWERS' | 'REMOVE_PRODUCT_REPLACEMENT'>;

const send = thunkCreator<DraftPayloads>();

export const DraftActions = {
  setDraft: (questId: string, scope: string, draft?: Draft) =>
    send('SET_DRAFT', { questId, scope, draft }),
  removeDrafts: (questId: string) => send('REMOVE_DRAFTS', { questId }),
  setDocuments: (documents?: DocumentsDraft) => send('SET_DOCUMENTS', documents),
};

function withoutTask(state: DraftsState, questId: string): DraftsState {
  if (!state.tasks[questId]) return state;
  const { [questId]: _removed, ...tasks } = state.tasks;
  return { ...state, tasks };
}

function withoutDraft(state: DraftsState, questId: string, scope: string): DraftsState {
  const { [scope]: removed, ...rest } = state.tasks[questId] ?? {};
  if (!removed) return state;
  return Object.keys(rest).length > 0
    ? { ...state, tasks: { ...state.tasks, [questId]: rest } }
    : withoutTask(state, questId);
}

export const DraftsReducer = createSliceReducer<DraftsState, Payloads>(
  { tasks: {} },
  {
    SET_DRAFT: (state, { questId, scope, draft }) =>
      draft
        ? {
            ...state,
            tasks: { ...state.tasks, [questId]: { ...state.tasks[questId], [scope]: draft } },
          }
        : withoutDraft(state, questId, scope),
    REMOVE_DRAFTS: (state, { questId }) => withoutTask(state, questId),
    SET_DOCUMENTS: (state, documents) => ({ ...state, documents }),
    // An open product is one whose answers have changed since it was stored.
    SET_PRODUCT_ANSWERS: (state, { questId, productId, status }) =>
      status === PRODUCT_STATUS.CLOSED ? withoutDraft(state, questId ?? '', productId) : state,
    REMOVE_PRODUCT_REPLACEMENT: (state, { questId, productId }) =>
      withoutDraft(state, questId ?? '', productId),
  },
);
