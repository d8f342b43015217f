import { type Quest } from '@/model/Quest';
import { openFromPage } from '@/utils';
import { orderedBatchQuests } from './batches';

/** Any other form type is an external web form. */
export const hasInAppForm = ({ formType }: Quest) => formType === 'QUORVI';

/** A batch opens on its first order. */
export function goToForm(task: Quest): void {
  const batchedQuests = orderedBatchQuests(task);
  const [quest] = batchedQuests;
  openFromPage('FormScreen', { quest, batchedQuests, origin: 'quests' });
}
