/**
 * Supplies the Portuguese texts for the end of an order: reviewing it, passing audit and cashier,
 * starting delivery or cancelling the task. Three entries are functions that insert figures, a
 * payment method or an error detail; the rest are constant strings. A few strings do more than
 * appear on screen, and the comments beside them say so, which makes rewording them a change in
 * behaviour too. The three barcode_instruction texts form one sentence in order, without spaces at
 * their ends, so they need separate lines or added separators. The cancellation steps contain
 * their own numbers, so reordering them means renumbering the text.
 */
export const review = {
  // Review of a batch's orders
  start_delivery_after_review_all_the_orders:
    'Inicie a entrega depois de revisar todos os pedidos.',
  proceed_to_review_return: 'Prossiga para a revisão',
  start_the_return_of_all_orders_to_finalize_delivery:
    'Inicie a devolução de todos os pedidos para finalizar a entrega.',
  you_must_finish_reviewing_all_orders: 'Você precisa terminar de revisar todos os pedidos.',
  you_are_ready_to_start_delivery: 'Você já pode iniciar a entrega!',
  order_ready_please_review_other_orders_to_continue:
    'Pedido pronto! Por favor, revise os outros pedidos para continuar',
  review_the_orders_copy: 'Abra cada pedido para revisar antes de sair da loja.',
  start_the_delivery: 'Inicie a entrega',
  start_the_delivery_copy: 'Quando terminar de revisar os pedidos, você pode sair para entregar.',
  complete_the_evidence: 'Complete a evidência',
  complete_the_evidence_copy: 'Abra cada pedido e envie a evidência da devolução.',
  orderCompleted: 'Concluído',
  orderWithPendings: 'Com pendências',
  reviewOrdersScreenSubTitle: 'Ao concluir um pedido, passe-o para revisão',

  // Order summary
  customer_comments: 'Comentários do cliente',
  order_product_found: 'Produtos encontrados',
  order_product_added: 'Produtos adicionados durante o pedido',
  order_summary_details: 'Precisa consultar a lista de produtos?',
  audit_warning_title: 'Só mais um detalhe...',
  // Only formats; the caller must supply figures that agree with one another. For an order of 20
  // products with 17 picked and a required rate of 90, the matching minimum is '18', and the text
  // then shows 17 of 20, at least 18, and 90%. The minimum is a string, so it arrives already
  // rounded and formatted. The expected rate is a percentage and not a fraction, since the % sign
  // is appended directly: 0.9 would read 0.9%. The other three parameters are all numbers, so
  // their order is not protected by the types.
  audit_warning_copy: (picked: number, total: number, minimum: string, expected: number) =>
    `Este pedido tem ${picked} produtos selecionados de ${total}, mas a loja solicita pelo menos ${minimum} produtos para continuar. (taxa de preenchimento de pelo menos ${expected}%)`,
  audit_warning_cta: 'Ir para a lista de produtos',
  audit_warning_cancel: 'Entendi, quero continuar para o caixa',
  deleted: 'Excluídos',
  modified: 'Alterados',
  go_to_validate: 'Ir para a validação',
  replacement_subtitle: 'Produtos incluídos durante o pedido',
  products_founds: 'Produtos encontrados',
  // The argument is the readable name of the payment method in the user's language, not an
  // internal identifier, because it is printed unchanged after Forma de pagamento. The template
  // adds the final full stop, so the name should come without one: 'Cartão' produces Forma de
  // pagamento: Cartão. An empty string would leave the label with nothing but that full stop after
  // it.
  dont_forget_to_charge_for_additional_products_in: (method: string) =>
    `Não se esqueça de cobrar os produtos adicionais. Forma de pagamento: ${method}.`,

  // Review step
  the_barcode_sync_failed_do_you_want_to_try_again:
    'A sincronização do código de barras falhou, quer tentar novamente?',
  // Accepts either a message or a numeric code, and puts it in brackets after the question so that
  // the user can quote it when asking for help. A value of 503 gives (503) and 'timeout' gives
  // (timeout). The detail is inserted without a truth test, so 0 still appears as (0) and an empty
  // string leaves an empty pair of brackets. Callers therefore need to choose a meaningful detail
  // first, and a short one, since it lands inside a dialog sentence and is not cut here.
  upstream_error_retry: (detail: string | number) =>
    `O envio do pedido falhou, quer tentar novamente? (${detail})`,
  audit_notice_copy: 'Você concluiu o picking, mas a loja pede que passemos pela Auditoria',
  audit_notice_cta: 'Já passei pela auditoria.',
  audit_notice_cancel: 'Ir para os meus pedidos',
  audit_schedule_title: 'Ops, algo deu errado',
  audit_schedule_copy:
    'A loja pede que voltemos ao processo de picking para conferir se está tudo certo.',
  audit_schedule_cta: 'Ir para a lista de picking',
  audit_waiting_title: 'Está tudo certo',
  audit_waiting_copy:
    'O pedido está certo, só é preciso esperar mais alguns minutos enquanto a loja o processa internamente.',
  audit_waiting_cta: 'Consultar status',

  // Cashier
  errorConfirm: 'O processo de confirmação da tarefa falhou. Quer tentar novamente?',
  goToTasks: 'Voltar para as tarefas',
  go_to_checkout: 'Ir para o caixa',
  start_delivery: 'Iniciar entrega',
  you_can_no_longer_modify_the_cart: 'Você não poderá mais alterar o carrinho',
  order_number: 'Número do pedido',
  request_id: 'ID da solicitação',
  cashier: 'Caixa',
  order_has_already_been_invoiced_ask_at_cashier: 'Este pedido já foi faturado, pergunte no caixa.',
  barcode_instruction1: 'Ao pagar, peça no caixa para escanearem este código como',
  barcode_instruction2: 'número do pedido',
  barcode_instruction3: '(com o leitor de mão, não com a balança)',
  select_cashier: 'Escolher caixa',
  select_a_cashier: 'Selecione um caixa',
  write_the_cashier_number: 'Digite o número do caixa',
  select_a_cashier_help:
    'Digite um número de no máximo 2 dígitos que\ncorresponda ao número de um dos caixas da loja.',
  go_to_e_commerce_cashier: 'Ir para o caixa de e-commerce.',
  change_cashier: 'Trocar de caixa',
  validate: 'Validar',
  validate_order: 'Validar o pedido',
  ask_the_cashier_for_the_verification_pin:
    'Peça no caixa o PIN de verificação para validar a disponibilidade do pedido.',
  pin_has_not_been_entered: 'O PIN não foi digitado',
  type_the_verification_pin_to_continue: 'Digite o PIN de verificação para continuar.',
  incorrect_pin: 'PIN incorreto',
  please_try_again: 'Por favor, tente novamente.',
  // Also sent to the backend, as the reason why the task ends after too many wrong PINs
  order_is_not_available: 'O pedido não está disponível',
  this_order_has_been_cancelled_please_take_a_new_task:
    'Este pedido foi cancelado, por favor, pegue uma nova tarefa.',

  // Orders picked in the client's own app. A row is recognised by its status text, so the texts
  // of the statuses, `completed` among them, must differ from one another.
  picking_completed: 'Picking concluído',
  pending_delivery: 'Entrega pendente',
  pending_evidence: 'Evidência pendente',
  without_starting: 'Não iniciado',
  picking_in_progress: 'Picking em andamento',
  cancelled: 'Cancelado',
  items: 'Itens',
  item: 'Item',
  order_options: 'Opções do pedido',
  welcome_to_batching_bv_copy:
    'Complete dois pedidos por reserva!\n\nAgora você pode reservar dois pedidos ao mesmo tempo.',
  access_your_orders_easily: 'Acesse seus pedidos facilmente',
  access_your_orders_easily_copy: 'Por aqui você abre cada um dos seus pedidos.',
  order_status: 'Status do pedido',
  order_status_copy: 'Veja aqui como está cada um dos seus pedidos.',
  cancel_task: 'Cancele a tarefa',
  cancel_task_copy: 'Se for necessário, você pode cancelar a tarefa por aqui.',
  finished_task: 'Tarefa concluída',
  finished_task_copy: 'Este círculo mostra quais pedidos você já concluiu.',
  select_one_order_to_start_picking: 'Selecione um pedido para iniciar o picking',

  // Order drawer
  do_you_have_issues: 'Está com problemas?',
  found_product: 'Produto encontrado',
  check_carta_porte: 'Consultar a carta porte',
  carta_porte_error_message: 'Não conseguimos mostrar a carta porte',

  // Cancelling a task
  questCancelled: 'Cancelada!',
  cancelTaskTitle: 'Cancelar tarefa',
  instructions: 'Instruções',
  bellvoCancellationInstructionsTitle: 'O que eu faço agora?',
  bellvoCancellationInstructions1: '1. Vá até a área de entregas em domicílio.',
  bellvoCancellationInstructions2: '2. Peça uma folha de pedido impressa.',
  bellvoCancellationInstructions3: '3. Termine o pedido manualmente com essa folha.',
  bellvoCancellationInstructions4: '4. Volte à loja e peça para carimbarem a folha do pedido.',
  bellvoCancellationInstructions5: '5. Tire uma foto da folha e envie como evidência na tarefa.',
  reason_for_cancellation: 'Motivo do cancelamento',
  // Both are sent to analytics verbatim
  for_order_problems: 'Por problemas com o pedido',
  for_personal_motives: 'Por motivos pessoais',
  are_you_sure_you_want_to_cancel_this_task: 'Tem certeza de que quer cancelar esta tarefa?',
  yes_cancel_task: 'Sim, cancelar tarefa',
  you_could_be_reprimanded_if_you_frequently_cancel_tasks:
    'Você pode ser advertido se cancelar tarefas com frequência.',
};
