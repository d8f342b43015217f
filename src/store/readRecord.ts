import { store } from './store';

/** A task's current record, for event handlers and async flows. Rendering uses the selectors. */
export const readRecord = (questId: string) => store.getState().submission.quests[questId];
