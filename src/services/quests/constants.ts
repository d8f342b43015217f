/** Milliseconds in which an invitation to the same task is not shown twice. */
export const MIN_TIME_TO_SHOW_HANDLER_NOTIFICATION = 10_000;

export const OH_INVITATIONS_CYCLE_IN_MINS = 5;

// Keys of tabs that go by a word in the task's title or in its brand's name.
export const VHX_FLAG = 'VHX';
export const SUPERVISOR_FLAG = 'SUPERVISOR';
export const WHATSAPP_FLAG = 'WHATSAPP';

export const DELIVERY = 'DELIVERY';
export const RESERVATION_FLAG = 'RESERVATION';

/** Orders of these kinds are picked up by the customer or a carrier: the worker only picks them. */
export const DASTIRO_PICKING_TYPES: readonly string[] = ['RECOGIDA', 'DHL'];
