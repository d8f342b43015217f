export const chat = {
  // Calls
  voiceCantConnect: 'Não foi possível conectar, tente novamente',
  /** Spoken to the worker by the telephony service. */
  voiceGreeting: (name: string) => `Oi ${name} um momentos, estamos conectando`,

  // The customer answers the suggested replacements
  messageSuggestedProductSuccessTitle: 'Sugestões enviadas',
  messageSuggestedProductSuccessBody: (offered: number) =>
    `Uma mensagem foi enviada ao cliente com o ${offered} ${
      offered >= 2 ? 'sugestões' : 'sugestão'
    } substituição.`,
  messageSuggestedProductFailedTitle: 'Ocorreu um erro',
  messageClientStartResponseWithDelayTitle: 'O cliente começou a responder',
  messageClientStartResponseWithDelayBody: 'Vamos esperar mais alguns minutos.',
  messageClientStartResponseTitle: (answered: number, offered: number) =>
    `Cliente respondeu ${answered} de ${offered} substituições`,
  messageClientStartResponseBody: (remaining: string) =>
    `Restam apenas ${remaining} para responder as outras substituições.`,
  messageClientNotFinishAnswerTitle: 'O cliente não terminou de responder',
  messageClientNotFinishAnswerBody: (answered: number) =>
    `O cliente só conseguiu responder ${answered} ${
      answered > 1 ? 'sugestões' : 'sugestão'
    } de substituições`,
  messageClientNotResponseBody:
    'Você pode ligar para confirmar ou verificar com a loja se pode remover os produtos.',
  messageClientFinishResponseTitle: 'O cliente terminou de responder',
  messageClientFinishResponseBody: (accepted: number, rejected: number) =>
    `O cliente aceitou ${accepted} ${
      rejected > 0 ? `e rejeitado ${rejected} ` : ''
    }sugestões de substituição.`,

  // Notifications outside the chat, after the sender's name
  we_couldnt_start_the_conversation_try_again:
    'Não conseguimos iniciar a conversa. Tente novamente.',
  has_sent_a_message: 'enviou uma mensagem',
  want_to_add_products_to_your_order: 'quer adicionar produtos ao pedido',

  // Chat
  youre_outside_the_hours_to_send_messages:
    'Você está fora do horário estabelecido para enviar mensagens ao cliente.',
  not_sent_tap_to_try_again: 'Não enviada. Toque para tentar novamente',
  chat_sending: 'Enviando',
  chat_sent: 'Enviada',
  you_started_conversation: 'iniciou a conversa',
  other_started_conversation: 'iniciou a conversa',
  conversation_ended: 'Conversa encerrada',
  you: 'Você',
  we_are_contacting_you_with: 'Estamos entrando em contato com você',
  the_users_number_is_not_registered_in_whatsApp:
    'O número do cliente não está cadastrado no WhatsApp.',
  chat_unavailable: 'Chat indisponível',
  chatOpenPhoto: 'Abrir foto',
  chatOpenLocation: 'Abrir localização',
  open_with: 'Abrir com',
  time_remaining_for_you_to_respond: 'Tempo restante para você responder',

  // Chat footer
  order_delivered_you_cant_send_messages_to_client:
    '<b>Pedido entregue.</b> Você não pode mais enviar mensagens ao cliente.',
  the_chat_will_be_enabled_when_start_route: 'O chat será liberado quando você iniciar a rota.',
  the_chat_will_be_enabled_when_start_delivery:
    'O chat será liberado quando você iniciar a entrega.',
  offer_additional_products: 'Oferecer produto adicional',
  out_of_stock: 'Produto em falta',
  early_delivery: 'Entrega antecipada',
  problems_with_the_address: 'Problemas com o endereço',
  select_an_option_to_start_the_chat: 'Selecione uma opção para iniciar o chat',
  problems_on_the_route: 'Problemas na rota',
  write_here: 'Escreva aqui',
  start_conversation: 'Iniciar conversa',
  resume_conversation: 'Retomar conversa',
  the_client_is_not_available_to_attend_the_chat:
    'O cliente não está disponível para atender o chat. Tente ligar para ele.',
  chat_will_be_reenabled_when_you_reach_destination:
    'O chat será liberado novamente quando você chegar ao destino.',
  chat_will_be_reenabled_when_you_go_to_delivery:
    'O chat será liberado novamente quando você sair para entregar.',
  soon_you_will_have_the_chat_enabled_for_picking:
    'Em breve você terá o chat liberado durante o picking.',
};
