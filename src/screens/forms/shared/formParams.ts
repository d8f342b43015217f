import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';

/** An order of the batch with its place and colour in it; a task alone is a batch of one. */
export type BatchedQuest = Quest & { index: number; color: string };

/** What the form's route is opened with. */
export type FormScreenParams = {
  quest?: Quest;
  batchedQuests?: Quest[];
  origin?: string;
  /** Values of the link that led here. */
  customParams?: object;
};

/** What the pages of a task hand on to each other. */
export type TaskPageParams = {
  quest: Quest;
  schema: FormSchema;
  batchedQuests?: BatchedQuest[];
  /** By order index. */
  schemas?: FormSchema[];
  batchFlow?: boolean;
  customParams?: object;
  onGoBack?: () => void;
  onNavigateBack?: unknown;
  /** Only the questions of the split flow are asked. */
  splittedFlow?: boolean;
};

export type SubmissionParams = Pick<
  TaskPageParams,
  'quest' | 'schema' | 'batchedQuests' | 'schemas' | 'batchFlow' | 'onNavigateBack'
> & {
  /** Takes the stack on to the batch's next order. */
  onPendingBatch?: (quest: Quest, schema: FormSchema | undefined) => void;
  onSubmitted?: () => void;
};
