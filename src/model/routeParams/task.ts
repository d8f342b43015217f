import { type FormSchema } from '../Form';
import { type Quest } from '../Quest';

/** An order with its position and colour in the batch; a single task is a batch of one. */
export type BatchedQuest = Quest & { index: number; color: string };

/** Set by the deep link that opened the task. */
export type TaskLinkParams = {
  /** The order whose chat opens over the task. */
  chatWith?: Quest;
  tabIndex?: number;
};

/** The params that every step of a task passes on to the next. */
export type TaskPageParams = {
  quest: Quest;
  schema: FormSchema;
  batchedQuests?: BatchedQuest[];
  /** Indexed by `order.index`, not by the position in a sorted or filtered list. */
  schemas?: FormSchema[];
  batchFlow?: boolean;
  customParams?: TaskLinkParams;
  onGoBack?: () => void;
  onNavigateBack?: unknown;
  /** Only the questions of the split flow are asked. */
  splittedFlow?: boolean;
};

/** What a picking or delivery step can tell its header and its drawer through `setParams`. */
export type StepHeaderParams = {
  title?: string;
  /** Replaces the back arrow's navigation. */
  customGoBack?: () => void;
  /** The back arrow pops one screen instead of returning to the task's first. */
  ignorePopToTop?: boolean;
  toggleDrawer?: () => void;
  /** The order of the batch that is on screen. The drawer opens with it. */
  shownOrderId?: string;
};

export type OrderStepParams = TaskPageParams & StepHeaderParams;
