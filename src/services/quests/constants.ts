/** Milliseconds during which a repeated invitation to the same task is suppressed. */
export const MIN_TIME_TO_SHOW_HANDLER_NOTIFICATION = 10_000;

export const OH_INVITATIONS_CYCLE_IN_MINS = 5;

// Keys of the tabs that match a word in the task's title or brand name.
export const VHX_FLAG = 'VHX';
export const SUPERVISOR_FLAG = 'SUPERVISOR';
export const WHATSAPP_FLAG = 'WHATSAPP';

export const DELIVERY = 'DELIVERY';
export const RESERVATION_FLAG = 'RESERVATION';

/** The customer or a carrier collects these orders, so the worker only picks them. */
export const DASTIRO_PICKING_TYPES: readonly string[] = ['RECOGIDA', 'DHL'];
