/**
 * Provides the English texts for finishing an order: reviewing a batch, comparing what was picked
 * with what was asked for, passing the audit and the cashier, following the orders of a client's
 * app, and cancelling. The object holds no logic, and whichever screen reads a key decides when
 * its text appears. Three entries are functions, for the picked quantities, the payment method and
 * the detail of a failed send. Some plain texts also serve as data, as the notes beside them tell,
 * so rewording one of those changes more than the display.
 */
export const review = {
  // Review of a batch's orders
  start_delivery_after_review_all_the_orders: 'Start delivery after review all the orders.',
  proceed_to_review_return: 'Proceed to review',
  start_the_return_of_all_orders_to_finalize_delivery:
    'Start the return of all orders to finalize delivery.',
  you_must_finish_reviewing_all_orders: 'You must finish reviewing all orders.',
  you_are_ready_to_start_delivery: 'You are ready to start the delivery!',
  order_ready_please_review_other_orders_to_continue:
    'Order ready! Please review the other orders to continue',
  review_the_orders_copy: 'Open each order to review it before you leave the store.',
  start_the_delivery: 'Start the delivery',
  start_the_delivery_copy: 'Once you have reviewed the orders you can go and deliver them.',
  complete_the_evidence: 'Complete the evidence',
  complete_the_evidence_copy: 'Open each order and upload the evidence of its return.',
  orderCompleted: 'Completed',
  orderWithPendings: 'With pendings',
  reviewOrdersScreenSubTitle: 'When completing an order, pass it on for review',

  // Order summary
  customer_comments: 'Customer comments',
  order_product_found: 'Products found',
  order_product_added: 'Products added during ordering',
  order_summary_details: 'Do you need to check the order items?   >',
  audit_warning_title: 'Just one more detail...',
  // Nothing is calculated here, so the four values must already agree with one another. For 10
  // products and a required rate of 90%, the minimum is 9, and (7, 10, '9', 90) gives "7 picked
  // products of 10, but the store requests at least 9 products to continue. (fill rate at least
  // 90%)". The last argument is a percentage and not a fraction: 0.9 would be shown as "0.9%". The
  // minimum is a string and is printed exactly as received, so any rounding has to be done before
  // the call.
  audit_warning_copy: (picked: number, total: number, minimum: string, expected: number) =>
    `This order has ${picked} picked products of ${total}, but the store requests at least ${minimum} products to continue. (fill rate at least ${expected}%)`,
  audit_warning_cta: 'Go to products list',
  audit_warning_cancel: 'I understand, I want to continue to checkout',
  deleted: 'Deleted',
  modified: 'Modified',
  go_to_validate: 'Go to validation',
  replacement_subtitle: 'Products added during the order',
  products_founds: 'Products found',
  // The method lands in the middle of the sentence, after "with" and before the full stop, so it
  // should be a short name without punctuation or a capital it doesn't need: 'cash' gives "Don't
  // forget to charge additional products with cash." It must also be in the language of this text,
  // because it is inserted untranslated. An empty string would leave "with ." on the screen, so
  // call this only once the method is known.
  dont_forget_to_charge_for_additional_products_in: (method: string) =>
    `Don't forget to charge additional products with ${method}.`,

  // Review step
  the_barcode_sync_failed_do_you_want_to_try_again:
    'The barcode sync failed, do you want to try again?',
  // Accepts either a status code or a message, since the template turns both into text: 502 ends
  // the sentence with "(502)" and 'timeout' with "(timeout)". The detail stays in brackets after
  // the question, so the question still reads well whatever the detail says. Pass the code or the
  // message itself and not an error object, which the parameter type rejects. The detail is shown
  // to the worker in full, so a long one makes the whole prompt long.
  upstream_error_retry: (detail: string | number) =>
    `There was an error sending the order, do you want to try again? (${detail})`,
  audit_notice_copy: 'Your picking is complete, however the store asks us to go to Audit',
  audit_notice_cta: 'I have already passed the audit.',
  audit_notice_cancel: 'Go at my orders',
  audit_schedule_title: 'Oops, something went wrong',
  audit_schedule_copy:
    'The store asks us to go back to the picking process and check that everything is OK.',
  audit_schedule_cta: 'Go to picking list',
  audit_waiting_title: 'Everything is ok',
  audit_waiting_copy:
    'The order is ok, you just have to wait a few more minutes while the store internally processes the order.',
  audit_waiting_cta: 'Check status',

  // Cashier
  errorConfirm: 'The task confirmation process has failed, You want to retry?',
  goToTasks: 'Go back to tasks',
  go_to_checkout: 'Go to checkout',
  start_delivery: 'Start delivery',
  you_can_no_longer_modify_the_cart: 'You can no longer modify the cart',
  order_number: 'Order number',
  request_id: 'Request ID',
  cashier: 'Cashier',
  order_has_already_been_invoiced_ask_at_cashier:
    'This order has already been invoiced, ask at cashier.',
  barcode_instruction1: 'When checking out, ask the cashier to scan this code as the',
  barcode_instruction2: 'number of order',
  barcode_instruction3: '(with a gun, not with the scale).',
  select_cashier: 'Select cashier',
  select_a_cashier: 'Select a cashier',
  write_the_cashier_number: 'Write the cashier number',
  select_a_cashier_help:
    'Enter a number of maximum 2 digits that\ncorresponds to one of the cashiers in the store.',
  go_to_e_commerce_cashier: 'Go to e-commerce cashier.',
  change_cashier: 'Change cashier',
  validate: 'Validate',
  validate_order: 'Validate order',
  ask_the_cashier_for_the_verification_pin:
    'Ask the cashier for the verification PIN to validate the availability of the order.',
  pin_has_not_been_entered: 'PIN has not been entered',
  type_the_verification_pin_to_continue: 'Type the verification PIN to continue.',
  incorrect_pin: 'Incorrect PIN',
  please_try_again: 'Please try again.',
  // Also sent to the backend, as the reason why the task ends after too many wrong PINs
  order_is_not_available: 'Order is not available',
  this_order_has_been_cancelled_please_take_a_new_task:
    'This order has been cancelled, please take a new task.',

  // Orders picked in the client's own app. A row is recognised by its status text, so the texts
  // of the statuses, `completed` among them, must differ from one another.
  picking_completed: 'Picking completed',
  pending_delivery: 'Pending delivery',
  pending_evidence: 'Pending evidence',
  without_starting: 'Without starting',
  picking_in_progress: 'Picking in progress',
  cancelled: 'Cancelled',
  items: 'Items',
  item: 'Item',
  order_options: 'Order options',
  welcome_to_batching_bv_copy:
    'Complete two orders per reservation!\n\nNow you can book two orders at the same time, with no penalty and no cancellation for time.',
  access_your_orders_easily: 'Access your orders easily',
  access_your_orders_easily_copy:
    'Open each of your orders from here. The others will not be cancelled meanwhile.',
  order_status: 'Order status',
  order_status_copy: 'Check here how each of your orders is going.',
  cancel_task: 'Cancel task',
  cancel_task_copy: 'If necessary you can cancel the task from here.',
  finished_task: 'Finished task',
  finished_task_copy: 'This circle shows you which orders you have finished.',
  select_one_order_to_start_picking: 'Select one order to start picking',

  // Order drawer
  do_you_have_issues: 'Do you have issues?',
  found_product: 'Product found',
  check_carta_porte: 'Check carta porte',
  carta_porte_error_message: "We couldn't show the carta porte",

  // Cancelling a task
  questCancelled: 'Cancelled!',
  cancelTaskTitle: 'Cancel task',
  instructions: 'Instructions',
  bellvoCancellationInstructionsTitle: 'What do I do now?',
  bellvoCancellationInstructions1: '1. Go to the home-service area.',
  bellvoCancellationInstructions2: '2. Ask for a printed order sheet.',
  bellvoCancellationInstructions3: '3. Finish the order by hand with that sheet.',
  bellvoCancellationInstructions4: '4. Go back to the store and have the order sheet stamped.',
  bellvoCancellationInstructions5:
    '5. Take a photo of the sheet and upload it as evidence in the task.',
  reason_for_cancellation: 'Reason for cancellation\nof the order',
  // Both are sent to analytics verbatim
  for_order_problems: 'For order problems',
  for_personal_motives: 'For personal motives',
  are_you_sure_you_want_to_cancel_this_task: 'Are you sure you want to cancel this task?',
  yes_cancel_task: 'Yes, cancel task',
  you_could_be_reprimanded_if_you_frequently_cancel_tasks:
    'You could be reprimanded if you frequently cancel tasks.',
};
