/**
 * What a kit component hands to its owner when the worker acts: it never carries the action out
 * itself. An owner ignores the types that it does not handle.
 */
export type ComponentAction<Type extends string = string, Payload = unknown> = {
  type: Type;
  payload: Payload;
};

export const TASK_STATUS = {
  disabled: 'DISABLED',
  reserved: 'RESERVED',
  reservedByMe: 'RESERVED_BY_ME',
  reservedByOther: 'RESERVED_BY_OTHER',
  justReservedByOther: 'JUST_RESERVED_BY_OTHER',
  limit: 'LIMIT',
  bellvo: 'BELLVO',
  limitBellvo: 'LIMIT_BELLVO',
  shopper: 'SHOPPER',
  shopperReservedByMe: 'SHOPPER_RESERVED_BY_ME',
  dastiroShopper: 'DASTIRO_SHOPPER',
  perlanuShopper: 'PERLANU_SHOPPER',
  /** Arrives as the stack type of a card, not as its status. */
  withCourses: 'mandatoryCourses',
} as const;

/** Where the order of a picking or delivery card stands. */
export const SHOPPER_STATUS = {
  Open: 'SHOPPER_OPEN',
  Started: 'SHOPPER_STARTED',
  InProgress: 'SHOPPER_IN_PROGRESS',
  Delivered: 'SHOPPER_DELIVERED',
  Canceled: 'SHOPPER_CANCELED',
  ContinueBatch: 'CONTINUE_BATCH',
} as const;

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

/** What a worker can ask for on a task card. */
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
