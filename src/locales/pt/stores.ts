/**
 * Supplies the Portuguese texts for finding a store, checking in, reserving shifts and taking or
 * cancelling tasks there. Six entries are functions that insert a reward, a store, a time slot or
 * a worker; the rest are constants. Several constants end in a space, such as 'Fim da coleta: '
 * and the question in cancel_reservation_message, because a value follows them directly, so that
 * space must survive editing. The whatsapp entry also serves as a matching value, so translating
 * or restyling it would affect which tasks its tab finds.
 */
export const stores = {
  // Map and list of stores
  noTasksMessage:
    'Não há tarefas disponíveis na sua região, mova sua localização no mapa para encontrar tarefas.',
  ops: 'Ops! ',
  blocked: 'Bloqueada',
  you_are_offline: 'Você está offline',
  select_a_store_on_the_map: 'Selecione uma loja no mapa para se conectar e receber tarefas',
  receive_orders_from_stores_in_all_: 'Receba pedidos de lojas em todo(a) ',
  // The amount may be a string, so a caller can pass a figure that is already formatted: '1.500'
  // with 'BRL' and 'R$' gives R$1.500 BRL, while the number 1500 gives R$1500 BRL. The code comes
  // before the symbol in the call but after it in the text. As both are strings, exchanging them
  // compiles and prints BRL1500 R$.
  referralInAppMessage: (amount: number | string, currencyCode: string, currencySymbol: string) =>
    `Ganhe até ${currencySymbol}${amount} ${currencyCode} extra compartilhando seu código de referência`,
  referralInAppMessageCTA: 'Consulte o plano de indicações',
  filterBy: 'Filtrar por:',

  // Tabs and search of a store's tasks
  inventory: 'Inventário',
  shopper: 'Picking + Entrega',
  sales: 'Vendas',
  luro_referral: 'NA',
  others: 'Outros',
  reservation: 'Reservas',
  noTasksAtStore: 'No momento não há tarefas para você nesta loja',
  search_by_order_id: 'Busque pelo ID do pedido',
  you_are_at: 'Está em',
  // Also data: matched against brand names to pick this tab's tasks.
  whatsapp: 'Whatsapp',
  supervisor: 'Supervisor',

  // Check-in and shifts
  reserveShift: 'Reservar turno',
  carousel_check_in:
    'Conecte-se para receber tarefas e desconecte-se quando quiser encerrar seu dia',
  carousel_check_in_substitution: 'Ofereça substitutos quando não encontrar um produto',
  carousel_check_in_good_picking: 'Escolha os produtos com carinho e boa qualidade!',
  checkin_required_title: 'Só mais um passo...',
  checkin_required_copy:
    'Para continuar você precisa fazer o check-in, o botão está no canto superior direito.',
  waiting_for_tasks_from: 'Estamos buscando tarefas para você',
  reservationsOverlapCopy:
    'Você já reservou um turno em um horário parecido, por favor escolha outro',
  // Takes the store's display name, since it is printed unchanged: 'Centro' gives Você começou o
  // turno em Centro.
  youStartShiftAt: (store: string) => `Você começou o turno em ${store}`,
  // The slot arrives as finished text, for example '08:00 - 12:00'. No date handling takes place
  // here, so time zone and hour format must be settled before the call.
  shiftInProgress: (slot: string) => `Turno em andamento: ${slot}`,
  reserveToRecieveOrders: 'Reserve para receber pedidos durante a sua conexão.',
  watchShifts: 'Ver turnos',
  reserveToTakeAnOrder: 'Reserve para pegar este pedido',
  bannerBookShifts: 'Reserve seus turnos',
  bannerBookShiftsDescription: 'Reserve os horários em que você quer receber tarefas nesta loja.',
  bannerBookShiftsLink: 'Ver horários disponíveis >',

  // Task cards
  startTask: 'Começar tarefa',
  deliveries: 'Entregas',
  questDisabledDefault: 'Tarefas exclusivas para Entregador(es)',
  questDisabledMysteryShopper: 'Tarefa exclusiva para auditores de loja',
  questDisabledPicking: 'Tarefas exclusivas para Separador(es)',
  domiciles: 'Entregas em domicílio',
  pickup: 'Retirada',
  bellvoConfirmation: 'NA',
  shopperPenaltyMessage: 'Sua reserva foi cancelada por inatividade',
  shopperPunishmentPeriod: 'Você não poderá usar o app hoje nem amanhã',
  endOfPicking: 'Fim da coleta: ',
  picking_unstarted: 'Picking não iniciado',
  // First of three labels that tell who holds a task and how far it is: assigned, being picked, at
  // the cashier. They share one parameter, so a caller can switch between them by status. The
  // worker's name closes the sentence, and an empty one would leave it hanging after the
  // preposition.
  assigned_to: (worker: string) => `Atribuído a ${worker}`,
  // Used once picking has a worker, so 'Ana' gives Em Picking por Ana. The label picking_unstarted
  // takes no name and covers the time before that.
  picking_by: (worker: string) => `Em Picking por ${worker}`,
  // Same shape for the cashier stage: 'Ana' gives Em caixa por Ana. The key is spelled
  // in_chashier_by, and lookups must use exactly that spelling.
  in_chashier_by: (worker: string) => `Em caixa por ${worker}`,
  dummyTaskCta: 'Comecar',

  // Actions on a task
  yes_cancel: 'Sim, cancelar',
  cancel_reservation_title: 'Cancelar reserva',
  cancel_task_title: 'Cancelar tarefa',
  cancel_reservation_message: 'Tem certeza que quer cancelar sua reserva de ',
  missingDataTitle: 'Informações incompletas',
  errorInProgressLimitReached: 'Você tem uma tarefa em andamento',
  cancelTaskButton: 'Cancelar tarefa',
  pleaseChooseTheReason: 'Selecione o motivo para cancelar esta tarefa.',
  will_you_complete_the_task: 'Você vai concluir a tarefa?',
  will_you_complete_the_task_yes: 'Sim, vou fazer manualmente',
  will_you_complete_the_task_no: 'Não, só quero cancelá-la',
  will_you_complete_the_task_warning:
    'Se você não concluir a tarefa manualmente, poderá receber uma penalidade',
  alert_refresh_reservation: 'Este lote não está mais disponível.',
  assign_task: 'Atribuir tarefa',
  assign_task_copy:
    'Digite o número de telefone da pessoa que vai receber a tarefa. O número deve incluir o código do país. Exemplo +551123456789',
  carta_porte_modal_title: 'Carta porte obrigatória',
  carta_porte_modal_body:
    'A lei mexicana exige a carta porte para transportar mercadorias.\n\nVocê pode consultá-la no menu de cada pedido.',
  modal_is_delivery_user_header: 'Você também vai fazer a entrega?',
  modal_is_delivery_user_body: 'O pagamento pode mudar se você fizer as duas tarefas',
  modal_is_delivery_user_yes: 'Sim, vou fazer a entrega',
  modal_is_delivery_user_no: 'Não, só o picking',

  // Tasks on an external page, and the script for calling the customer
  exitTaskTitle: 'Quer sair da tarefa?',
  exitTaskMessage: 'Você perderá todas as informações que preencheu',
  voiceTitle: 'Instruções para ligar para o cliente',
  voiceHeader: 'Ligue para o cliente e se apresente assim',
  voiceLine1: 'Oi, meu nome é SEU NOME e estou separando seu pedido da LOJA',
  voiceLine2:
    'Estou ligando sobre o seu pedido. Já temos tudo o que você pediu e queríamos saber se precisa incluir mais alguma coisa.',
  voiceLabel: 'Digite o número de telefone do cliente, ele está na folha do pedido',
  voiceReturn: 'Voltar',
};
