export const orders = {
  // Check-in and check-out
  userTypeShopper: 'Shopper',
  checkin: 'Check-in',
  you_are_far_from_store: 'Você está longe da loja! Para pegar tarefas, aproxime-se da loja',
  detecting_your_gps_location: 'Detectando sua localização por GPS',
  entry_record_as: 'E n t r o u    c o m o',
  checkout_record: 'R e g i s t r o   d e\ns a í d a',
  date_and_time_of_checkin: 'Data e hora',
  store: 'Loja',
  entry_registration_code: 'Código de registro de entrada',
  checkout_registration_code: 'Código de registro de saída',
  you_will_start_receiving_tasks_in: 'Você vai começar a receber tarefas em',
  when_you_leave_store_you_will_atu_stop_receiving_tasks:
    'Ao sair da loja você deixará de receber tarefas automaticamente',
  you_are_checking_out_of_the_store: 'Você está fazendo check-out fora da loja!',
  your_payment_may_be_affected: 'Seu pagamento pode ser afetado',
  yes_disconnect: 'Sim, desconectar',
  this_sector_includes_the_following_stores: 'Este setor inclui as seguintes lojas:',
  and__more: (count: number) => `E ${count} mais`,
  cluster: 'Setor',
  checkout_warning_title: 'Você ainda está aí?',
  checkout_warning_copy:
    'Algumas tarefas foram ignoradas, faça check-in de novo para receber tarefas.',
  checkout_warning_cancel: 'Quero descansar por enquanto',

  // A store's tasks while the store assigns them
  check_in_to_start_receiving_orders: 'Faça check-in para começar a pegar tarefas',
  you_are_far_from_store_comeback: 'Você está longe da loja! Volte logo',
  tasks_in_progress: 'Tarefas em andamento:',
  waiting_for_more_tasks_from: 'Estamos procurando tarefas para você',
  see_tasks: 'Ver tarefas',
  tasks_ignored: 'tarefas ignoradas',
  you_ignore_consecutive_tasks_you_wont_receive_tasks_until_tomorrow: (count: number) =>
    `Se ignorar ${count} tarefas seguidas não receberá tarefas até amanhã.`,
  restDayTasks: 'Tarefas para o resto do dia',
  nextSlotTasks: 'Tarefas para as próximas duas horas',
  usersOnline: 'Usuários conectados',
  acceptanceRate: 'Taxa de aceitação de hoje',
  auto_assignment_active: 'Atribuição automática ativa',
  auto_assignment_active_copy: 'A partir de agora você voltará a receber atribuições.',
  auto_assignment_inactive: 'Atribuição automática em manutenção',
  auto_assignment_inactive_copy:
    'Avisaremos quando ela estiver ativa de novo. Enquanto isso, você pode pegar tarefas da lista.',
  go_to_start: 'Ir para o início',

  // Invitations and assignments
  however_we_will_try_to_assign_your_task: 'Mesmo assim, tentaremos atribuir sua tarefa',
  taskAlreadyTaken: 'A tarefa já foi pega por outro usuário.',
  disappears_in: 'Desaparece em:',
  new_order: 'Novo pedido',
  order_ids: 'IDs dos pedidos',
  review_the_orders: 'Revise os pedidos',
  assigned_task: 'Tarefa atribuída',
  reject: 'Recusar',
  delivery_window: 'Horário de entrega',
  order_lost: 'Pedido perdido!',
  choose_timeout_reason: 'Selecione o motivo pelo qual você não pegou este pedido.',
  choose_reject_reason: 'Selecione o motivo pelo qual você recusou este pedido.',
  please_choose_one_option: 'Escolha uma opção.',
  // The chosen text itself is the reason that the backend receives and counts.
  invitation_rejected_reason: [
    'Outro Quorviro já traz',
    'Eu vou desconectar',
    'O supervisor me pediu para recusar',
    'Estou com pouca bateria',
    'Outro',
  ],
  invitation_timeout_reasons: [
    'Eu não vi',
    'O tempo passou e eu não consegui',
    'Estou com pouca bateria',
    'Outro',
  ],
  invitationExpired: 'Desculpe, sua resposta falhou porque o convite expirou.',
  forceAssignmentsModalTitle: 'Prepare-se para receber atribuições',
  forceAssignmentsModalCopy:
    'Vamos atribuir tarefas a você automaticamente para aproveitar melhor o seu tempo',

  // Reserved shifts
  taskReservationTabTitle: 'Tarefas',
  shiftReservationTabTitle: 'Turnos',
  dontHaveReserves: 'Você não tem reservas',
  makeReserveToReceiveOrders:
    'Para receber pedidos durante a sua conexão, você precisa ter uma reserva',
  reserveShifts: 'Reservar turnos',
  scheduledShiftsTitle: 'Turnos reservados',
  previousShiftsTitle: 'Anteriores',
  areYouSure: 'Tem certeza?',
  youMayLostThisReserve: 'Outra pessoa pode pegar esta reserva, e você não poderá recuperá-la.',
  turnCancelled: 'Turno cancelado',
  yourTurnWasCancelled: 'Seu turno foi cancelado.',

  // Booking calendar
  selectStore: 'Selecione uma loja',
  reserve: 'Reservar',
  noReservationsAvailable: 'Os turnos desta loja estão esgotados.',
  bookInAdvance: 'Recomendamos reservar com antecedência da próxima vez.',
  confirmBooking: 'Confirmar reserva',
  bookingInStoreNamed: (store: string) =>
    `Você vai reservar o espaço para o próximo turno em ${store}`,
  cancelBookingWarning:
    'Caso você não possa comparecer, pedimos cancelar com pelo menos 24 horas de antecedência. Se você confirmar e não chegar a tempo, cancelamos seu turno.',
  slotNotAvailable: 'Turno não disponível',
  slotNotAvailableMessage: 'Desculpe, o horário que você quer reservar não está disponível.',
  bookingLimitReached: 'Você atingiu o limite de reservas',
  bookingLimitReachedMessage: 'Por enquanto você não pode reservar mais turnos.',
  slotInformativeMessage:
    'Você vai receber tarefas nesta faixa de horário, mas pode concluí-las fora do horário da sua reserva',
  turnReserved: 'Reservado',
  yourTurnWasReserved: (slot: string) => `Você reservou para ${slot}`,
  youCannotReserveThisTurn: 'Você não pode reservar este turno',
  thisTurnIsInConflit: 'Você já tem um turno que coincide com este horário',

  // Reserved tasks and reservation fulfilment
  emptyReservations:
    'Você ainda não reservou tarefas.\nVá para o mapa, escolha uma loja e reserve.',
  goToMap: 'Voltar para o mapa',
  not_fulfilled_reservations: 'Você não cumpriu suas reservas',
  cant_reserve_until: 'Você não poderá reservar até domingo às 21:00',
  reservation_fulfillment: 'VER O CUMPRIMENTO DAS MINHAS RESERVAS',
  maximum_reserve: 'Reserva\nMáxima',
  current_reserves: 'Reservas\nAtuais',
  reservations_fulfilled: 'Reservas\nCumpridas',
  fulfilled: 'Cumpridas',
  not_fulfilled: 'Não cumpridas',
};
