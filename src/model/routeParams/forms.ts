import { type FormSchema } from '../Form';
import { type Quest } from '../Quest';
import { type TaskLinkParams, type TaskPageParams } from './task';

export type FormScreenParams = {
  quest?: Quest;
  batchedQuests?: Quest[];
  origin?: string;
  customParams?: TaskLinkParams;
  onNavigateBack?: () => void;
};

export type SubmissionParams = Pick<
  TaskPageParams,
  'quest' | 'schema' | 'batchedQuests' | 'schemas' | 'batchFlow' | 'onNavigateBack'
> & {
  /**
   * Reports the order's last status, after a request for it failed. Runs before the submission, which
   * waits for it: if it resolves to an error text, the screen shows that, and a retry repeats it.
   */
  reportStatus?: () => Promise<string | undefined>;
  /** Moves the stack on to the batch's next order. */
  onPendingBatch?: (quest: Quest, schema: FormSchema | undefined) => void;
  /**
   * Runs once the server has the submission. If it resolves to an error text, the screen shows
   * that, and a retry repeats only this callback.
   */
  onSubmitted?: () => Promise<string | undefined> | void;
};

export type SignatureParams = { questId?: string; onGoBack?: (file: string) => void };

export type FormBarcodeScanParams = { onReadCode: (code: string) => void };

export type FormRouteParams = {
  FormScreen: FormScreenParams;
  FormBody: TaskPageParams;
  FormSeparate: TaskPageParams;
  FormFooter: TaskPageParams;
  FormSubmission: SubmissionParams;
  FormDeliverySignature: SignatureParams;
  FormBarcodeScan: FormBarcodeScanParams;
};
