import { plainName, shortName } from '../markup';

export const picking = {
  // Picking list
  networkErrorUpdateStatus:
    'Something went wrong syncing state, please check your internet connection andtry again',
  available_units: 'Available units',
  confirm_total_weight: 'Confirm total weight (Kg)',
  scan_product: 'Scan Product',
  add_product: 'Add additional product',
  order_product_modified: 'Replaced',
  order_product_removed: 'Removed',
  you_dont_have_products_in_the_list: "You don't have products in the list.",
  you_dont_have_pending_products: "You don't have pending products.",
  go_to_review: 'Go to review',
  you_cant_modify_the_order_because_its_already_reviewd:
    "You can't modify the order becaus it's already reviewed/at cashier",
  messageNotStockAvailable: 'We have sent some missing products to <b>Pending</b>',
  messageRestoreProduct: (name: string) => `${shortName(name)} was <b>restored</b>`,
  orderAlreadySyncedWarning:
    'The order to which this product belongs has already been synchronized, this product can no longer be modified.',
  suggestedWithOutReplacement: 'No replacement suggested',
  suggestedWithReplacement: 'With suggested replacement',

  // Batches
  select_order: 'Select order',
  welcome_to_batching: 'Welcome to Batching',
  welcome_to_batching_copy:
    'Complete more than one order per reservation!\nWith optimized order groups per route you can be faster, more efficient and increase your income.',
  see_more: 'See more',
  see_all_orders: 'See all orders',
  see_all_orders_copy: 'Select to see all the products at once, sorted by categories.',
  filter_by_customer: 'Filter by customer',
  filter_by_customer_copy: "Select to identify a customer's products.",
  communicate_quicky: 'Communicate quicky',
  communicate_quicky_copy: 'Call customers from the cell phone on the top bar.',
  do_you_need_help: 'Do you need help?',
  do_you_need_help_copy: 'Ask Support for help from the headphones on the top bar.',
  order_details: 'Order details',
  order_details_copy: 'Enter the menu to see payment information, address and customer contact.',
  identify_the_customer_with_colors: 'Identify the customer with colors',
  identify_the_customer_with_colors_copy:
    "Find out who the product belongs to on your list by looking at the color of the dot and comparing it with the customer's color.",
  proceed_to_review: 'Proceed to review',
  proceed_to_review_copy:
    'When you complete the orders proceed to review and here you will have instructions to separate the orders',
  parallelOrdersModalTitle: 'Finalize entire orders while confirming pending products',
  parallelOrdersModalCopy:
    'You can start the review of an order that you have completed having products pending from other tasks.',

  // Product
  add_to_cart: 'Add to cart',
  customer_comments_in_products: 'Customer\ncomments:',
  are_you_sure_you_want_to_remove_this_product: 'Are you sure you want to delete this product?',
  delete: 'Delete',
  add_replacement: 'Add replacement',
  aisle: 'Aisle',
  look_in: 'Look in:',
  without_aisle: 'Without aisle',
  price: 'Price:',
  replacement: 'Replace',
  moveToPending: 'Move to pending',
  modalDeletedProductBody: 'Remember to confirm the removal of the product with the client.',
  showMoreOptions: 'Show more options',
  original: 'Original',
  cancelReplacement: 'Cancel replacement',
  units: 'Units',
  suggestReplacement: 'Suggest replace',
  savedForLate: 'Save to validate',
  modalProductDeleteReplacementTitle: 'Removing the replacement will restore the original product',
  modalProduceDeleteReplacementBody: 'Are you sure you want to cancel the suggestion?',
  deleteReplacement: 'Remove replacement',
  savedReplacement: 'Saved replacement',
  backTo: 'Back',
  showMoreOptionsInstructions1:
    'Here you will find the options to Replace, Move to Pending and Delete the product.',
  showMoreOptionsInstructions2:
    'Here you will find the options to Suggest replacement, Move to Pending and Delete the product.',
  saveReplacementTitle: 'Save replacement to validate',
  saveReplacementInstructions:
    'You can now send the replacement suggestion to Pending to validate with the customer via text message.',
  sendToPendingSuggestion: (name: string) =>
    `We send “${plainName(name)}” to pending for you to validate with the customer.`,

  // Additional products
  additional_product: 'Additional product',
  any_additional_product_will_be_notified_to_the_client_by_chat:
    'Any additional product will be notified to the client by chat.',
  how_did_the_customer_request_the_additional_product:
    'How did the customer request the additional product?',
  op_chat: 'Chat',
  op_call: 'Call',
  op_do_not_validate: 'Do not validate',

  // Scanner
  confirmManually: 'Confirm manually',
  add_manually: 'Search manually',
  code_not_found_try_again: 'Code not found,\ntry again',
  code_not_found_to_add_new_products_first_call_to_customer:
    'Code not found, to add new products, first call the customer',
  scanned_wrong_product_copy: 'This is not the product that you want to add.',
  you_cant_add_the_same_product_as_replacemente: "You can't add the same product as replacement",

  // Replacements that the customer validates
  messageSuggestedProductFailedBody: 'We could not send the suggestions. Try again.',
  messageClientNotResponseTitle: 'Client did not respond',
  verifyReplacementModalTitle: 'All products will be sent once with suggested replacement',
  verifyReplacementModalBody: (suggested: number, pending: number) =>
    `You are going to send ${suggested}/${pending} products on your pending list to the client for validation. Are you sure you want to send the message now?`,
  // In English the countdown puts the time first and omits this part
  remainingTimeCounterReplacements1: 'Remaining: ',
  remainingTimeCounterReplacements2: ' for the customer to',
  accept_or_reject_replacements: (count: number) =>
    `accept or reject ${count} <b>${count > 1 ? 'replacements' : 'replacement'}.</b>`,
  validateReplacements: 'Validate replacements',
  stockoutReplacementTooltipBody:
    'This option sends a message to the customer´s WhatsApp with all the replacement suggestions.',
  validateReplacementDisclaimer:
    'This option will be enabled when there are no products in the list.',
  validateReplacementWithScheduledTime:
    'You are outside the established schedule for sending customer notifications.',
  sending_suggestions: 'Sending suggestions',
  pleaseWaitWhileWeProcessTheSuggestions: 'Please wait while we process the suggestions',
  processingTheSuggestionsWeWillConfirmInAFewSeconds:
    'Processing the suggestions, we will confirm in a few seconds',
  youHaveNoProductsToSendSuggestionsForReplacements:
    'You have no products to send suggestions for replacements',
  toWhomDoYouWantToSendTheMessage: 'To whom do you want to send the message?',
  validatedWithTheCustomer: 'Validated with the customer',
  validatingWithTheCustomer: 'Validating with the customer',
  withListedProducts: 'With listed products',
  withProductsToValidate: 'With products to validate',
  noProductsToValidate: 'No products to validate',

  // Search and reports
  notAvailable: 'Out of stock, search other product',
  checking_stocks: 'Checking stocks',
  reporting: 'Reporting',
  thanks_for_your_report: 'Thanks for you report!',
  search_by_name_or_sku: 'Search by name or SKU',
  you_cant_find_what_youre_looking_for: "You can not find what you're looking for?",
  report: 'Report',
  what_kind_of_problem_did_you_have: 'What kind of problem did you have?',
  the_product_was_successfully_reported: 'The product was successfully reported.',

  // Unread chat
  you_have_messages_to_read: 'You have\nmessages to read',
  check_the_chat_and_answer_the_messages:
    'Check the chat and answer the messages.\n\nRemember that the quality of attention in the chat is evaluated by the customer.',
  open_chat: 'Open Chat',

  // Orders that changed during picking
  dastiro_task_cancelled: 'The task has been cancelled, please check with a coordinator',
  attention: 'Attention',
};
