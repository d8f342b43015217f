/**
 * What a kit component passes to its parent's handler; it never performs the action itself. A
 * parent ignores the types that it does not handle.
 */
export type ComponentAction<Type extends string = string, Payload = unknown> = {
  type: Type;
  payload: Payload;
};

export { SHOPPER_STATUS, TASK_STATUS } from '@/model/cardStatus';

export const TASK_TYPE = { reservation: 'RESERVATION' } as const;

export const isReservationTask = (type: string | undefined) => type === TASK_TYPE.reservation;

export const VARIANTS = {
  DEFAULT: 'default',
  INFORMATIVE: 'informative',
  POSITIVE: 'positive',
  WARNING: 'warning',
  NEGATIVE: 'negative',
} as const;

export const PRODUCT_STATE = {
  InList: 'IN_LIST',
  NotAvailable: 'NOT_AVAILABLE',
  InCart: 'IN_CART',
} as const;

export const OPEN_DEEP_LINK = 'OPEN_DEEP_LINK';

/** The actions available on a task card. */
export type TaskActionType =
  | 'RESERVE'
  | 'START'
  | 'CANCEL'
  | 'MANUAL_END'
  | typeof OPEN_DEEP_LINK
  | 'ASSIGN'
  | 'GO_TO_TRAINING'
  | 'CONTINUE_BATCH'
  | 'UPLOAD_EVIDENCE';

export type TaskData = {
  /** A task's id, or a batch's, which begins with "BTCH". */
  id?: string;
  title?: string;
  product?: string;
  reward?: string | number | false | null;
  status?: string;
  store?: string;
  brandId?: string | number;
};

export type TaskAction = ComponentAction<TaskActionType, TaskData>;
