export const delivery = {
  // Delivery map
  arrived_destination: 'I arrived at destination',
  due_delivery_time: 'Max delivery time: ',
  your_location: 'Your location',
  pickup_the_order_at: 'Pick up the order: ',
  you_must_be_located_at_the_store_address_to_continue_with_the_order:
    'You must be at the store address to continue with the order.',
  arrived_at_the_store: 'I arrived at the store',
  see_full_route: 'See full route',
  back_to_store: 'Back to store',
  returned_order: 'Returned order',
  full_route_instructions: 'Get to know your full route',
  full_route_instructions_copy: 'Here you can see all your deliveries and change their order.',
  carta_porte_tooltip: 'In this menu you can check the carta porte of your order.',
  geofence_tooltip_title: 'Mark your arrival',
  geofence_tooltip_body: 'Press this button when you are at the delivery address.',
  updated: 'Updated',
  incorrect: 'Incorrect',

  // Warnings of the delivery map
  geofence_warning_not_closed_title: 'You did not mark your arrival at destination',
  geofence_warning_not_closed_body: 'Tell us why and continue to complete the task.',
  geofence_warning_far_title: 'You are still far from destiny',
  geofence_warning_far_title_question: 'Are you still far from your destination?',
  geofence_warning_far_navigation:
    'If you are already at the destination, press the "navigate" button first.',
  geofence_warning_far_confirmation_allow:
    'Are you sure you want to continue to close the order away from the destination? You could be penalized',
  continue_away_from_destination: 'Continue away from the destination',
  geofence_warning_far_confirmation:
    'Remember that you can only mark your arrival near the delivery address.\nIs this an error? Report it to support.',
  warning_confirm_address_title: 'Please confirm address',
  warning_confirm_address_body:
    "To confirm the address please place the pin in the correct address of the customer's home.",
  confirm_address: 'Confirm address',
  verificationPin: 'Verification PIN',
  to_deliver_this_order_you_are_required_to_enter_the_PIN_that_the_customer_receives:
    'To deliver this order you are required to enter the PIN that the customer receives.',

  // Early arrivals
  fastTrackTitleModal: "Looks like you've arrived too soon",
  fastTrackBodyModal:
    'Your arrival time was unusual and raised an alert. Press "NAVIGATE" when you start the route so that your delivery time is counted.',
  fastTrackTitleReachedLimitModal: 'You reached maximum alerts',
  fastTrackBodyReachedLimitModal: (limit: number) =>
    `You have delivered ${limit} orders in very short times depending on the distance. This behavior violates the terms and conditions and may result in the cancellation of the registration.`,
  fastTrackTitlePassReachedLimitModal: 'You have exceeded the maximum number of alerts',
  fastTrackBodyPassReachedLimitModal:
    'We are reviewing your registration, because several of your orders were delivered in very short times for the distance.',
  fastTrackAlertText: (current: number, total: number) => `ALERT ${current}/${total}`,
  fastTrackInRevision: 'EN REVISION',

  // Full route
  you_can_reorder_the_route_as_you_prefer: 'You can reorder the route as you prefer',
  see_products: 'See products',
  suggested_route: 'Suggested route',
  suggested_route_copy: 'This is the order we recommend for delivering faster.',
  customize_your_route: 'Customize your route',
  customize_your_route_copy: 'Drag from here to change the order of your deliveries.',

  // Call and navigation
  remember_the_customers_name_is: "Remember, the customer's name is:",
  calling: 'Calling...',
  who_do_you_want_to_call: 'Who do you want to call?',
  select_your_favorite: 'Choose your favorite',

  // Pickup at the store
  payment_type: 'Payment type',
  deliver_to: 'Deliver to',
  call: 'Call',
  pickup_order: 'Pickup order',
  comments_from_: 'Comments from ',
  i_already_have_the_order: 'I already have the order',
  pick_up_the_product_in_store: 'Pick up the product in store',
  unit: 'Unit',
  verify_that_the_terminal_has_at_least_50_battery:
    'Verify that the terminal has\nat least 50% battery.',
  identifies_orders: 'Identify the orders',
  identifies_orders_copy: "Tap each customer's name to see the details of their order.",
  pick_up_orders: 'Pick up the orders',
  pick_up_orders_copy: 'Check "I already have the order" with each customer to continue.',
  oh_no_more_tasks_toast_title: "We can't assign you any more tasks",
  oh_no_more_tasks_toast_text:
    'To comply with the delivery time of the orders you must start the route at this time.',
  delivery_modal_title: 'You can still wait for more orders',
  delivery_modal_text:
    'If you continue you will no longer receive orders on this route. Are you sure you want to start?',
  delivery_modal_iniciar: 'Start route',
  delivery_modal_volver: 'Return',
  batch_modal_title: 'We create a route',
  batch_modal_text:
    'We group the tasks to optimize your delivery route\n\nThe final profit is the calculation of all the tasks of the route.',
  batch_modal_button: 'Understood',
  batch_total_value_toast_title: 'Added task',
  batch_total_value_toast_text: (count: number, total: string) =>
    `You now have a route of ${count} tasks with a total profit of ${total}`,
  this_order_contains: 'This order contains',

  // At the customer's door
  proceed_to_signature: 'Proceed to signature',
  deliver_order: 'Deliver order',
  delivery_address: 'Delivery address',
  enter_pin: 'Enter PIN',
  correct_address: 'Correct address',
  delivery_instructions: 'Delivery instructions',

  // Steps of the delivery
  try_again: 'Try again',
  pickup_in: 'Pick up at',
  go_to_store: 'Go to the store',
  order_collected: 'Order collected',
  destination: 'Destination',
  head_to_your_destination: 'Head to your destination',
  see_address: 'See address',
  go_to_signature: 'Go to signature',
  head_to_the_store_to_complete_the_task: 'Head to the store to complete the task.',
  finalize_order: 'Finish the order',
  go_to_the_order_supervisor_to_finish_the_task: 'Go to the order supervisor to finish the task.',
  reattempts_to: 'Delivery to',

  // Signature
  clear: 'Clear',

  // The customer's PIN
  correct_pin: 'Correct PIN',
  continue_to_complete_the_evidences: 'Continue to complete the evidence.',
  confirm_pin: 'Confirm PIN',
  resend_pin_to_customer: 'Resend PIN to customer',
  problems_with_the_PIN: 'Problems with the PIN?',
  generate_a_new_PIN_to_send_to_the_customer_to_continue_with_your_order:
    'Generate a new PIN to send to the customer and continue with your order.',
  you_can_generate_up_to_2_new_PIN_submissions_to_the_customer:
    'You can generate up to 2 new PIN submissions to the customer.',
  wait_one_minute_while_the_customer_receives_the_PIN:
    'Wait one minute while the customer receives the PIN.',
  pin_instructions_1: 'Ask the customer for the verification PIN and enter it here.',
  pin_instructions_2: 'Confirm the PIN to continue with the delivery.',
  pin_instructions_3: "If the customer doesn't have the PIN, you can send it again.",
  pin_instructions_4: 'If you are unable to enter the PIN, ask support for help.',
  problems_with_pin: 'Problems with PIN?',
  enter_the_verification_PIN_sent_to_the_customers_cell_phone_to_continue:
    "Enter the verification PIN sent to the customer's cell phone to continue.",
  in: 'In',
  sec: (seconds: number) => `${seconds} sec.`,
  you_will_be_able_to_resend_the_PIN: 'you will be able to resend the PIN.',
  pin_expired: 'PIN expired',
  you_must_resend_a_new_PIN: 'You must resend a new PIN.',
  too_many_failed_attempts: 'Too many failed attempts',
  you_have_exceeded_the_attempts_to_enter_the_number_resend_a_new_PIN:
    'You have exceeded the attempts to enter the number. Resend a new PIN.',
  pin_blocked: 'PIN Blocked',
  you_exceeded_the_maximum_number_of_attempts_to_verify_the_PIN:
    'You exceeded the maximum number of attempts to verify the PIN.',
  excessive_resending: 'Excessive resending',
  you_exceeded_the_maximum_number_of_PIN_resendings_you_must_request_a_new_one_from_support:
    'You exceeded the maximum number of PIN resendings. You must request a new one from support.',
  pin_sent: 'PIN sent',
  enter_the_new_PIN_sent_to_the_customer: 'Enter the new PIN sent to the customer.',
  first_try_resending_a_new_PIN_to_the_customer: 'First try resending a new PIN to the customer.',
  login_via_the_go_to_support_button_to_request_a_new_PIN_internally:
    'Log in via the <b>Go to Support</b> button to request a new PIN internally.',
  photo_of_the_facade_and_purchase_ticket: 'Photo of the facade and of the purchase receipt',
  go_to_support: 'Go to Support',
  remember_support_will_ask_you: 'Remember support will ask you:',
  id_copied: 'ID copied',
  copy: 'Copy',

  // Problems, new attempts and the return to the store
  remember_to_ask: 'Remember to ask the store for evidence that you completed the task.',
  return_order: 'Return order',
  solved_problem: 'I solved the problem',
  are_you_ready_to_go_back_to_the_store: 'Are you ready to go back to the store?',
  you_must_take_the_order_back_to_the_store_where_you_picked_it_up:
    'You must take the order back to the store where you picked it up.',
  yes_go_to_store: 'Yes, go to store',
  latest_recommendations: 'Latest recommendations',
  reattempts_evidence: (attempt: number) => `End ${attempt} attempt`,
  reattempts_modal_confirm_title: (attempt: number) =>
    `Do you want to finish the attempt (${attempt})? `,
  reattempts_modal_confirm_body: (left: number) =>
    `You will have to try ${left} more ${left > 1 ? 'times' : 'time'} before finishing your route`,
  yes_finish: 'Yes, finish',
  reattempts_warning: (perDay: number) =>
    `<b>Remember:</b> You must try <b>${perDay} ${perDay > 1 ? 'times' : 'time'}</b> on the same day before returning the order.`,
  reattempt_upload_title: 'You must upload evidence of attempted delivery.',

  // Arrival away from the customer, wrong addresses
  geofence_screen_not_closed_title: 'You marked your arrival at destination away from the customer',
  correct_address_instructions: 'Search for the address',
  correct_address_instructions_copy: "Type the customer's correct address here.",
  correct_delivery_address: 'Corrects the delivery address',
  places_the_pin_in_the_correct_address:
    'Places the pin in the correct address and delivers the order.',
  correct_and_navigate: 'Correct and navigate',
  correct_and_deliver: 'Correct and deliver',
  unprocessable_entity:
    "The location entered does not comply with the store's established limits. Please try again.",
  selected_location: 'Selected location',

  // Orders picked in the client's own app
  cancel_order: 'Cancel order',
};
