/** The task-list helpers that `utils.ts` re-exports. */
export * from './constants';
export { getFormattedQuestBase } from './cards';
export { debounce } from '@/lib/debounce';
export { onQuestsScreenEventDispatch } from './events';
export { defaultQuestsScreenState } from './listState';
export { formatDeliveryTemporal, formatPickingAndDeliveryTaskReserved } from './orderCards';
export {
  isBatch,
  isPickingOnly,
  questIsPickingAndDeliveryLayout,
  showAssignTask,
} from './taskKinds';
export { filterFormattedQuestsByType, initialQuestsScreenTabs } from './tabs';
export { getDisabledQuestText, getInfoUserTask } from './taskTexts';
