export const chat = {
  // Calls
  voiceCantConnect: 'Could not connect, try again',
  /** Spoken to the worker by the telephony service. */
  voiceGreeting: (name: string) => `Hello ${name}, wait, we are connecting you`,

  // The customer answers the suggested replacements
  messageSuggestedProductSuccessTitle: 'Suggestions sent',
  messageSuggestedProductSuccessBody: (offered: number) =>
    `A message was sent to the client with the ${offered} replacement ${
      offered >= 2 ? 'suggestions' : 'suggestion'
    }.`,
  messageSuggestedProductFailedTitle: 'An error occurred',
  messageClientStartResponseWithDelayTitle: 'Client started responding',
  messageClientStartResponseWithDelayBody: 'Let´s wait a few more minutes.',
  messageClientStartResponseTitle: (answered: number, offered: number) =>
    `Client responded ${answered} of ${offered} replacements`,
  messageClientStartResponseBody: (remaining: string) =>
    `Has ${remaining} to answer the other replacements.`,
  messageClientNotFinishAnswerTitle: 'Client did not finish answering',
  messageClientNotFinishAnswerBody: (answered: number) =>
    `The client was able to respond ${answered} replacement ${
      answered > 1 ? 'suggestions' : 'suggestion'
    }.`,
  messageClientNotResponseBody:
    'You can call to confirm or validate with the store if you can remove the products.',
  messageClientFinishResponseTitle: 'Client finished answering',
  messageClientFinishResponseBody: (accepted: number, rejected: number) =>
    `Client accepted ${accepted} ${
      rejected > 0 ? `and rejected ${rejected} ` : ''
    }replacement suggestions.`,

  // Notifications outside the chat, after the sender's name
  we_couldnt_start_the_conversation_try_again: "We couldn't start the conversation. Try again.",
  has_sent_a_message: 'has sent a message',
  want_to_add_products_to_your_order: 'want to add products to your order',

  // Chat
  youre_outside_the_hours_to_send_messages:
    'You are outside the established hours to send messages to the client.',
  not_sent_tap_to_try_again: 'Not sent. Tap to try again',
  chat_sending: 'Sending',
  chat_sent: 'Sent',
  you_started_conversation: 'started a conversation',
  other_started_conversation: 'started a conversation',
  conversation_ended: 'Conversation ended',
  you: 'You',
  we_are_contacting_you_with: 'We are contacting you with',
  the_users_number_is_not_registered_in_whatsApp:
    "The customer's number is not registered in WhatsApp.",
  chat_unavailable: 'Chat unavailable',
  chatOpenPhoto: 'Open photo',
  chatOpenLocation: 'Open location',
  open_with: 'Open with',
  time_remaining_for_you_to_respond: 'Time remaining for you to respond',

  // Chat footer
  order_delivered_you_cant_send_messages_to_client:
    "<b>Order delivered.</b> You can't send any more messages to the client.",
  the_chat_will_be_enabled_when_start_route: 'The chat will be enabled when you start the route.',
  the_chat_will_be_enabled_when_start_delivery:
    'The chat will be enabled when you start the delivery.',
  offer_additional_products: 'Offer additional product',
  out_of_stock: 'Out of stock',
  early_delivery: 'Early delivery',
  problems_with_the_address: 'Problems with the address',
  select_an_option_to_start_the_chat: 'Select an option to start the chat',
  problems_on_the_route: 'Problems on the route',
  write_here: 'Write here',
  start_conversation: 'Start conversation',
  resume_conversation: 'Resume conversation',
  the_client_is_not_available_to_attend_the_chat:
    'The client is not available to attend the chat. Try calling him.',
  chat_will_be_reenabled_when_you_reach_destination:
    'The chat will be enabled again when you reach the destination.',
  chat_will_be_reenabled_when_you_go_to_delivery:
    'The chat will be enabled again when you go out to deliver.',
  soon_you_will_have_the_chat_enabled_for_picking:
    'Soon you will have the chat enabled for picking.',
};
