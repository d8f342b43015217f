export const delivery = {
  // Delivery map
  arrived_destination: 'Cheguei ao destino',
  due_delivery_time: 'Hora máxima de entrega: ',
  your_location: 'Sua localização',
  pickup_the_order_at: 'Pegue o pedido: ',
  you_must_be_located_at_the_store_address_to_continue_with_the_order:
    'Você precisa estar no endereço da loja para continuar com o pedido.',
  arrived_at_the_store: 'Cheguei à loja',
  see_full_route: 'Ver rota completa',
  back_to_store: 'Voltar para a loja',
  returned_order: 'Pedido devolvido',
  full_route_instructions: 'Conheça a sua rota completa',
  full_route_instructions_copy: 'Aqui você vê todas as suas entregas e pode mudar a ordem delas.',
  carta_porte_tooltip: 'Neste menu você pode consultar a carta porte do seu pedido.',
  geofence_tooltip_title: 'Marque a sua chegada',
  geofence_tooltip_body: 'Aperte este botão quando estiver no endereço de entrega.',
  updated: 'Atualizado',
  incorrect: 'Incorreto',

  // Warnings of the delivery map
  geofence_warning_not_closed_title: 'Você não marcou a sua chegada ao destino',
  geofence_warning_not_closed_body: 'Conte por quê e continue para concluir a tarefa.',
  geofence_warning_far_title: 'Você ainda está longe do destino',
  geofence_warning_far_title_question: 'Você ainda está longe do destino?',
  geofence_warning_far_navigation: 'Se você já está no destino, aperte primeiro o botão “navegar”.',
  geofence_warning_far_confirmation_allow:
    'Tem certeza de que quer encerrar o pedido longe do destino? Você pode ser penalizado',
  continue_away_from_destination: 'Continuar longe do destino',
  geofence_warning_far_confirmation:
    'Lembre-se de que você só pode marcar a chegada perto do endereço de entrega.\nÉ um erro? Avise o suporte.',
  warning_confirm_address_title: 'Por favor, confirme o endereço',
  warning_confirm_address_body:
    'Para confirmar o endereço, coloque o pino no local correto da casa do cliente.',
  confirm_address: 'Confirmar endereço',
  verificationPin: 'PIN de verificação',
  to_deliver_this_order_you_are_required_to_enter_the_PIN_that_the_customer_receives:
    'Para entregar este pedido, você precisa digitar o PIN que o cliente recebe.',

  // Early arrivals
  fastTrackTitleModal: 'Parece que você chegou cedo demais',
  fastTrackBodyModal:
    'O seu tempo de chegada foi incomum e gerou um alerta. Aperte “NAVEGAR” ao iniciar a rota para que o seu tempo de entrega seja contado.',
  fastTrackTitleReachedLimitModal: 'Você atingiu o máximo de alertas',
  fastTrackBodyReachedLimitModal: (limit: number) =>
    `Você entregou ${limit} pedidos em tempos muito curtos, dependendo da distância. Esse comportamento viola os termos e condições e pode resultar no cancelamento do cadastro.`,
  fastTrackTitlePassReachedLimitModal: 'Você ultrapassou o número máximo de alertas',
  fastTrackBodyPassReachedLimitModal:
    'Estamos analisando o seu cadastro, porque vários dos seus pedidos foram entregues em tempos muito curtos para a distância.',
  fastTrackAlertText: (current: number, total: number) => `ALERT ${current}/${total}`,
  fastTrackInRevision: 'EM REVISÃO',

  // Full route
  you_can_reorder_the_route_as_you_prefer: 'Você pode reordenar a rota como preferir',
  see_products: 'Ver produtos',
  suggested_route: 'Rota sugerida',
  suggested_route_copy: 'Esta é a ordem que recomendamos para você entregar mais rápido.',
  customize_your_route: 'Personalize a sua rota',
  customize_your_route_copy: 'Arraste por aqui para mudar a ordem das suas entregas.',

  // Call and navigation
  remember_the_customers_name_is: 'Lembre-se, o nome do cliente é:',
  calling: 'Ligando...',
  who_do_you_want_to_call: 'Para quem você quer ligar?',
  select_your_favorite: 'Escolha o seu favorito',

  // Pickup at the store
  payment_type: 'Tipo de pagamento',
  deliver_to: 'Entregar para',
  call: 'Ligar',
  pickup_order: 'Retirar pedido',
  comments_from_: 'Comentários de ',
  i_already_have_the_order: 'Já estou com o pedido',
  pick_up_the_product_in_store: 'Retire o produto na loja',
  unit: 'Unidade',
  verify_that_the_terminal_has_at_least_50_battery:
    'Verifique se o terminal tem\nal menos 50% de bateria.',
  identifies_orders: 'Identifique os pedidos',
  identifies_orders_copy: 'Toque no nome de cada cliente para ver os dados do pedido.',
  pick_up_orders: 'Retire os pedidos',
  pick_up_orders_copy: 'Marque “Já estou com o pedido” para cada um dos clientes para continuar.',
  oh_no_more_tasks_toast_title: 'Não podemos atribuir mais tarefas a você',
  oh_no_more_tasks_toast_text:
    'Para cumprir o horário de entrega dos pedidos, você precisa iniciar a rota agora.',
  delivery_modal_title: 'Você ainda pode esperar mais pedidos',
  delivery_modal_text:
    'Se continuar, você não vai mais receber pedidos nesta rota. Tem certeza de que quer iniciar?',
  delivery_modal_iniciar: 'Iniciar rota',
  delivery_modal_volver: 'Voltar',
  batch_modal_title: 'Criamos uma rota',
  batch_modal_text:
    'Agrupamos as tarefas para otimizar a sua rota de entrega\n\nO ganho final é o cálculo de todas as tarefas da rota.',
  batch_modal_button: 'Entendi',
  batch_total_value_toast_title: 'Tarefa adicionada',
  batch_total_value_toast_text: (count: number, total: string) =>
    `Agora você tem uma rota de ${count} tarefas com um lucro total de ${total}`,
  this_order_contains: 'Este pedido contém',

  // At the customer's door
  proceed_to_signature: 'Continuar para a assinatura',
  deliver_order: 'Entregar pedido',
  delivery_address: 'Endereço de entrega',
  enter_pin: 'Digitar PIN',
  correct_address: 'Corrigir endereço',
  delivery_instructions: 'Instruções de entrega',

  // Steps of the delivery
  try_again: 'Tentar novamente',
  pickup_in: 'Retirar em',
  go_to_store: 'Vá para a loja',
  order_collected: 'Pedido retirado',
  destination: 'Destino',
  head_to_your_destination: 'Siga para o seu destino',
  see_address: 'Ver endereço',
  go_to_signature: 'Ir para a assinatura',
  head_to_the_store_to_complete_the_task: 'Vá até a loja para concluir a tarefa.',
  finalize_order: 'Finalizar o pedido',
  go_to_the_order_supervisor_to_finish_the_task:
    'Procure o supervisor de pedidos para terminar a tarefa.',
  reattempts_to: 'Entrega a',

  // Signature
  clear: 'Limpar',

  // The customer's PIN
  correct_pin: 'PIN correto',
  continue_to_complete_the_evidences: 'Continue para completar as evidências.',
  confirm_pin: 'Confirmar o PIN',
  resend_pin_to_customer: 'Reenviar PIN ao cliente',
  problems_with_the_PIN: 'Problemas com o PIN?',
  generate_a_new_PIN_to_send_to_the_customer_to_continue_with_your_order:
    'Gere um novo PIN para enviar ao cliente e continuar com o seu pedido.',
  you_can_generate_up_to_2_new_PIN_submissions_to_the_customer:
    'Você pode gerar até 2 novos envios do PIN ao cliente.',
  wait_one_minute_while_the_customer_receives_the_PIN:
    'Aguarde um minuto enquanto o cliente recebe o PIN.',
  pin_instructions_1: 'Peça ao cliente o PIN de verificação e digite-o aqui.',
  pin_instructions_2: 'Confirme o PIN para continuar com a entrega.',
  pin_instructions_3: 'Se o cliente não tiver o PIN, você pode reenviá-lo.',
  pin_instructions_4: 'Se você não conseguir digitar o PIN, peça ajuda ao suporte.',
  problems_with_pin: 'Está com problemas com o PIN?',
  enter_the_verification_PIN_sent_to_the_customers_cell_phone_to_continue:
    'Digite o PIN de verificação enviado ao celular do cliente para continuar.',
  in: 'Em',
  sec: (seconds: number) => `${seconds} seg.`,
  you_will_be_able_to_resend_the_PIN: 'você poderá reenviar o PIN.',
  pin_expired: 'PIN expirado',
  you_must_resend_a_new_PIN: 'Você precisa reenviar um novo PIN.',
  too_many_failed_attempts: 'Muitas tentativas incorretas',
  you_have_exceeded_the_attempts_to_enter_the_number_resend_a_new_PIN:
    'Você ultrapassou as tentativas de digitar o número. Reenvie um novo PIN.',
  pin_blocked: 'PIN bloqueado',
  you_exceeded_the_maximum_number_of_attempts_to_verify_the_PIN:
    'Você ultrapassou o número máximo de tentativas de verificar o PIN.',
  excessive_resending: 'Muitos reenvios',
  you_exceeded_the_maximum_number_of_PIN_resendings_you_must_request_a_new_one_from_support:
    'Você ultrapassou o número máximo de reenvios do PIN. Peça um novo ao suporte.',
  pin_sent: 'PIN enviado',
  enter_the_new_PIN_sent_to_the_customer: 'Digite o novo PIN enviado ao cliente.',
  first_try_resending_a_new_PIN_to_the_customer: 'Primeiro, tente reenviar um novo PIN ao cliente.',
  login_via_the_go_to_support_button_to_request_a_new_PIN_internally:
    'Entre pelo botão <b>Ir para Suporte</b> para solicitar um novo PIN internamente.',
  photo_of_the_facade_and_purchase_ticket: 'Foto da fachada e da nota da compra',
  go_to_support: 'Ir para Suporte',
  remember_support_will_ask_you: 'Lembre-se de que o suporte vai pedir:',
  id_copied: 'ID copiado',
  copy: 'Copiar',

  // Problems, new attempts and the return to the store
  remember_to_ask: 'Lembre-se de pedir à loja a evidência de que você concluiu a tarefa.',
  return_order: 'Devolver o pedido',
  solved_problem: 'Já resolvi o problema',
  are_you_ready_to_go_back_to_the_store: 'Tudo pronto para voltar à loja?',
  you_must_take_the_order_back_to_the_store_where_you_picked_it_up:
    'Você precisa levar o pedido de volta à loja onde o retirou.',
  yes_go_to_store: 'Sim, ir para a loja',
  latest_recommendations: 'Últimas recomendações',
  reattempts_evidence: (attempt: number) => `Finalizar ${attempt} intento`,
  reattempts_modal_confirm_title: (attempt: number) =>
    `Você quer terminar a tentativa (${attempt})? `,
  reattempts_modal_confirm_body: (left: number) =>
    `Você vai ter que tentar ${left} ${left > 1 ? 'vezes' : 'vez'} antes de finalizar tu ruta`,
  yes_finish: 'Sim, finalizar',
  reattempts_warning: (perDay: number) =>
    `<b>Lembre-se:</b> Você deve tentar <b>${perDay} ${perDay > 1 ? 'vezes' : 'vez'}</b> no mesmo dia antes de devolver o pedido.`,
  reattempt_upload_title: 'Você precisa enviar a evidência da tentativa de entrega.',

  // Arrival away from the customer, wrong addresses
  geofence_screen_not_closed_title: 'Você marcou a sua chegada ao destino longe do cliente',
  correct_address_instructions: 'Procure o endereço',
  correct_address_instructions_copy: 'Digite aqui o endereço correto do cliente.',
  correct_delivery_address: 'Corrija o endereço de entrega',
  places_the_pin_in_the_correct_address: 'Coloque o pino no endereço correto e entregue o pedido.',
  correct_and_navigate: 'Corrigir e navegar',
  correct_and_deliver: 'Corrigir e entregar',
  unprocessable_entity:
    'A localização informada não respeita os limites estabelecidos da loja. Tente novamente.',
  selected_location: 'Local selecionado',

  // Orders picked in the client's own app
  cancel_order: 'Cancelar pedido',
};
