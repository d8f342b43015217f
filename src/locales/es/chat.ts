export const chat = {
  // Calls
  voiceCantConnect: 'No se pudo conectar, intenta de nuevo',
  /** Spoken to the worker by the telephony service. */
  voiceGreeting: (name: string) => `Hola ${name}, espera, te estamos conectando`,

  // The customer answers the suggested replacements
  messageSuggestedProductSuccessTitle: 'Sugerencias enviadas',
  messageSuggestedProductSuccessBody: (offered: number) =>
    offered >= 2
      ? `Se envió un mensaje al cliente con las ${offered} sugerencias de reemplazo.`
      : `Se envió un mensaje al cliente con la ${offered} sugerencia de reemplazo.`,
  messageSuggestedProductFailedTitle: 'Ocurrió un error',
  messageClientStartResponseWithDelayTitle: 'El cliente empezó a responder',
  messageClientStartResponseWithDelayBody: 'Esperemos unos minutos más.',
  messageClientStartResponseTitle: (answered: number, offered: number) =>
    `Cliente respondió ${answered} de ${offered} reemplazos`,
  messageClientStartResponseBody: (remaining: string) =>
    `Le quedan ${remaining} para responder los demás reemplazos.`,
  messageClientNotFinishAnswerTitle: 'El cliente no terminó de responder',
  messageClientNotFinishAnswerBody: (answered: number) =>
    `El cliente solo alcanzó a responder ${answered} ${
      answered > 1 ? 'sugerencias' : 'sugerencia'
    } de reemplazos`,
  messageClientNotResponseBody:
    'Puedes llamarlo para confirmar o validar con la tienda si puedes eliminar los productos.',
  messageClientFinishResponseTitle: 'El cliente terminó de responder',
  messageClientFinishResponseBody: (accepted: number, rejected: number) =>
    `El cliente aceptó ${accepted} ${
      rejected > 0 ? `y rechazó ${rejected} ` : ''
    }sugerencias de reemplazos.`,

  // Notifications outside the chat, after the sender's name
  we_couldnt_start_the_conversation_try_again:
    'No pudimos iniciar la conversación. Intenta de nuevo.',
  has_sent_a_message: 'ha enviado un mensaje',
  want_to_add_products_to_your_order: 'quiere agregar productos a su orden',

  // Chat
  youre_outside_the_hours_to_send_messages:
    'Estás fuera del horario establecido para enviar mensajes al cliente.',
  not_sent_tap_to_try_again: 'No enviado. Toca para intentar de nuevo',
  chat_sending: 'Enviando',
  chat_sent: 'Enviado',
  you_started_conversation: 'iniciaste conversación',
  other_started_conversation: 'inició conversación',
  conversation_ended: 'Se finalizó la conversación',
  you: 'Tú',
  we_are_contacting_you_with: 'Te estamos contactando con',
  the_users_number_is_not_registered_in_whatsApp:
    'El número del cliente no está registrado en WhatsApp.',
  chat_unavailable: 'Chat no disponible',
  chatOpenPhoto: 'Abrir foto',
  chatOpenLocation: 'Abrir ubicación',
  open_with: 'Abrir con',
  time_remaining_for_you_to_respond: 'Tiempo restante para que responda',

  // Chat footer
  order_delivered_you_cant_send_messages_to_client:
    '<b>Orden entregada.</b> Ya no puedes enviarle más mensajes al cliente.',
  the_chat_will_be_enabled_when_start_route: 'El chat se habilitará cuando inicies la ruta.',
  the_chat_will_be_enabled_when_start_delivery: 'El chat se habilitará cuando inicies la entrega.',
  offer_additional_products: 'Ofrecer producto adicional',
  out_of_stock: 'Producto agotado',
  early_delivery: 'Entrega anticipada',
  problems_with_the_address: 'Problemas con la dirección',
  select_an_option_to_start_the_chat: 'Selecciona una opción para iniciar el chat',
  problems_on_the_route: 'Problemas en la ruta',
  write_here: 'Escribe aquí',
  start_conversation: 'Iniciar conversación',
  resume_conversation: 'Retomar conversación',
  the_client_is_not_available_to_attend_the_chat:
    'El cliente no está disponible para atender el chat. Intenta llamarlo.',
  chat_will_be_reenabled_when_you_reach_destination:
    'El chat se habilitará de nuevo cuando llegues a destino.',
  chat_will_be_reenabled_when_you_go_to_delivery:
    'El chat se habilitará de nuevo cuando vayas a entregar.',
  soon_you_will_have_the_chat_enabled_for_picking:
    'Pronto tendrás el chat habilitado durante el picking.',
};
