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
  /** Arrives as a card's `stackType`, not as its `status`. */
  withCourses: 'mandatoryCourses',
} as const;

/** The order status shown on a picking or delivery card. */
export const SHOPPER_STATUS = {
  Open: 'SHOPPER_OPEN',
  Started: 'SHOPPER_STARTED',
  InProgress: 'SHOPPER_IN_PROGRESS',
  Delivered: 'SHOPPER_DELIVERED',
  Canceled: 'SHOPPER_CANCELED',
  ContinueBatch: 'CONTINUE_BATCH',
} as const;
