import { type Quest } from '@/model/Quest';
import { openFromPage } from '@/utils';
import { orderedBatchQuests } from './batches';

/** A batch opens on its first order. */
export function goToForm(task: Quest): void {
  const batchedQuests = orderedBatchQuests(task);
  const [quest] = batchedQuests;
  openFromPage('FormScreen', { quest, batchedQuests, origin: 'quests' });
}
