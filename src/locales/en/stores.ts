/**
 * Gives the English texts for finding and taking work at a store: the map, the tabs and search,
 * check-in and shifts, task cards, the dialogs for acting on a task, and the script for calling a
 * customer. Some entries end in a space because a value or another text is meant to follow, such
 * as receive_orders_from_stores_in_all_, endOfPicking and voiceLine1; without that space the two
 * would run together. The functions cover the cases where the value belongs inside one template.
 */
export const stores = {
  // Map and list of stores
  noTasksMessage:
    'There are no tasks available in your area, please move your location on the map to find tasks.',
  ops: 'Ops! ',
  blocked: 'Blocked',
  you_are_offline: 'You are offline',
  select_a_store_on_the_map: 'Select a store on the map to connect and receive tasks',
  receive_orders_from_stores_in_all_: 'Receive orders from stores in all ',
  // The amount may be a string, so a caller can pass one it has already formatted: ('1,500',
  // 'MXN', '$') gives "Earn up to $1,500 MXN extra", while the number 1500 is printed without the
  // comma. The code comes before the symbol in the parameters, the reverse of their order in the
  // text.
  referralInAppMessage: (amount: number | string, currencyCode: string, currencySymbol: string) =>
    `Earn up to ${currencySymbol}${amount} ${currencyCode} extra by sharing your referral code`,
  referralInAppMessageCTA: 'Check the referral plan',
  filterBy: 'Filter by:',

  // Tabs and search of a store's tasks
  inventory: 'Inventory',
  shopper: 'Picking + Delivery',
  sales: 'Sales',
  luro_referral: 'LURO Referral',
  others: 'Others',
  reservation: 'Bookings',
  noTasksAtStore: 'There are no tasks for you at this store right now',
  search_by_order_id: 'Search by Order ID',
  you_are_at: "You're at",
  // Also data: matched against brand names to pick this tab's tasks.
  whatsapp: 'Whatsapp',
  supervisor: 'Supervisor',

  // Check-in and shifts
  reserveShift: 'Reserve shift',
  carousel_check_in: 'Connect to receive tasks and disconnect when you want to finish your day',
  carousel_check_in_substitution: "Offer substitutes when you can't find a product",
  carousel_check_in_good_picking: 'Select the products with love and good quality!',
  checkin_required_title: 'One step more...',
  checkin_required_copy: 'To continue you have to check in, the button is in the top right side.',
  waiting_for_tasks_from: 'We are looking for tasks for you',
  reservationsOverlapCopy:
    'You have already reserve a slot in a similar time window, please choose another one',
  // The store name closes the sentence and no full stop follows, so a name that ends in an
  // abbreviation doesn't get a second one.
  youStartShiftAt: (store: string) => `You started shift at ${store}`,
  // Expects the slot as finished text, for example '10:00 - 12:00', which gives "Shift in
  // progress: 10:00 - 12:00". Time zone and hour format have to be settled before the call.
  shiftInProgress: (slot: string) => `Shift in progress: ${slot}`,
  reserveToRecieveOrders: 'Reserve to receive orders during your connection.',
  watchShifts: 'See shifts',
  reserveToTakeAnOrder: 'Reserve to be able to take the order',
  bannerBookShifts: 'Book your shifts',
  bannerBookShiftsDescription:
    'Reserve the hours in which you want to receive tasks in this store.',
  bannerBookShiftsLink: 'See available shifts >',

  // Task cards
  startTask: 'Begin task',
  deliveries: 'Deliveries',
  questDisabledDefault: 'Exclusive task for VIP promoters',
  questDisabledMysteryShopper: 'Exclusive task for store auditors',
  questDisabledPicking: 'Exclusive task for shoppers',
  domiciles: 'Domiciles',
  pickup: 'Pickup',
  bellvoConfirmation:
    'As soon as we receive confirmation from Bellvo, you will be able to upload evidence of your task',
  shopperPenaltyMessage: 'Your reservation has been canceled\ndue to inactivity',
  shopperPunishmentPeriod: 'You will not be able to use the app today and tomorrow',
  endOfPicking: 'End of picking: ',
  picking_unstarted: 'Picking unstarted',
  // Names who holds the task without saying that work has begun; picking_by and in_chashier_by do
  // say so. The caller picks among the three by the state of the task.
  assigned_to: (worker: string) => `Assigned to ${worker}`,
  // For a task whose products are being collected at the moment. The worker's name is inserted as
  // given, so an empty one would leave the label ending in "by ".
  picking_by: (worker: string) => `Picking by ${worker}`,
  // Covers the step at the cashier, so switching to it from picking_by tells readers of the card
  // that collecting is over. All three labels take the same single argument, which lets a caller
  // choose the function first and pass the worker afterwards.
  in_chashier_by: (worker: string) => `In cashier by ${worker}`,
  dummyTaskCta: 'Begin',

  // Actions on a task
  yes_cancel: 'Yes, cancel',
  cancel_reservation_title: 'Cancel reservation',
  cancel_task_title: 'Cancel task',
  cancel_reservation_message: 'Are you sure you want to cancel your reservation of ',
  missingDataTitle: 'Incomplete information',
  errorInProgressLimitReached: 'You have a task in progress',
  cancelTaskButton: 'Cancel task',
  pleaseChooseTheReason: 'Please select the reason for canceling this task.',
  will_you_complete_the_task: 'Will you complete the task?',
  will_you_complete_the_task_yes: 'Yes, I will do it manually',
  will_you_complete_the_task_no: 'No, I just want to cancel it',
  will_you_complete_the_task_warning:
    "If you don't complete the task manually, you could receive a penalty",
  alert_refresh_reservation: 'This batch is not available anymore.',
  assign_task: 'Assign task',
  assign_task_copy:
    'Enter the phone number of the person who will receive the task. The number must include the country code. Example +525512345678',
  carta_porte_modal_title: 'Carta porte required',
  carta_porte_modal_body:
    'Mexican law requires the bill of lading to move merchandise.\n\nYou can check it in the menu of each order.',
  modal_is_delivery_user_header: 'Will you deliver the order as well?',
  modal_is_delivery_user_body: 'Your payment could be modified if you do the two tasks',
  modal_is_delivery_user_yes: 'Yes, I will deliver',
  modal_is_delivery_user_no: 'No, only the picking',

  // Tasks on an external page, and the script for calling the customer
  exitTaskTitle: 'Do you really want to exit from the Task?',
  exitTaskMessage: 'You will lose all the filled data',
  voiceTitle: 'Instructions to\nCall the client',
  voiceHeader: 'Call the client and introduce yourself this way',
  voiceLine1: 'Hello my name is ... and I prepare orders in ',
  voiceLine2:
    'I am calling about your order.\nWe already have everything you asked for and wanted to know if you need to add anything else.',
  voiceLabel: 'Enter the phone number of the client, you will find it in the order sheet',
  voiceReturn: 'Go back',
};
