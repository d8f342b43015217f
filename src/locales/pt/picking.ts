/*
 * Supplies the Portuguese texts for the picking part of the app, from the product list and batches
 * to scanning, replacements and chat reminders. Most entries are finished strings, created once
 * when the module loads. Four are functions, because their wording depends on a product name or a
 * count known only at the moment of display. Two of those four pass the name through a helper from
 * the markup module before placing it in the sentence. Nothing here keeps state, so entries can be
 * read in any order and as often as needed.
 */
import { plainName, shortName } from '../markup';

/**
 * The keys are the contract with the screens and the values are free to be reworded, within a few
 * limits. Some values carry <b> tags, which must stay balanced and need a renderer that
 * understands them. Others contain \n, a real line break that fixes where the text wraps. A
 * leading or trailing space marks a fragment meant to touch a neighbour: 'Restam ' and ' para que
 * o cliente' leave room for a value between them, and trimming either one would glue that value to
 * a word.
 */
export const picking = {
  // Picking list
  networkErrorUpdateStatus:
    'Houve um erro ao sincronizar o status, verifique a sua conexão com a internet e tente novamente',
  available_units: 'Quantidade disponível',
  confirm_total_weight: 'Confirme o peso total (KG)',
  scan_product: 'Escanear produto',
  add_product: 'Adicionar produto extra',
  order_product_modified: 'Substituídos',
  order_product_removed: 'Removidos',
  you_dont_have_products_in_the_list: 'Você não tem produtos na lista.',
  you_dont_have_pending_products: 'Você não tem produtos pendentes.',
  go_to_review: 'Ir para a revisão',
  you_cant_modify_the_order_because_its_already_reviewd:
    'Você não pode alterar o pedido porque ele já foi revisado ou está no caixa',
  messageNotStockAvailable: 'Enviamos alguns produtos em falta para <b>Pendente</b>',
  // The <b> tags belong to this template and surround the verb, not the name, so the product name
  // appears in normal weight. The name goes through shortName first, while
  // sendToPendingSuggestion, whose text has no tags, uses plainName. Keep that difference in mind
  // when copying one entry to make another, since the two helpers are separate functions and not
  // aliases declared here.
  messageRestoreProduct: (name: string) => `${shortName(name)} foi <b>restaurado</b>`,
  orderAlreadySyncedWarning:
    'O pedido deste produto já foi sincronizado, não é mais possível alterar o produto.',
  suggestedWithOutReplacement: 'Sem substituição sugerida',
  suggestedWithReplacement: 'Com substituição sugerida',

  // Batches
  select_order: 'Selecione um pedido',
  welcome_to_batching: 'Boas-vindas ao Batching',
  welcome_to_batching_copy:
    'Conclua mais de um pedido por reserva! \nCom grupos de pedidos otimizados por rota, você pode ser mais rápido, mais eficiente e aumentar a sua renda.',
  see_more: 'Ver mais',
  see_all_orders: 'Veja todos os pedidos',
  see_all_orders_copy:
    'Selecione para ver todos os produtos de uma vez, organizados por categorias.',
  filter_by_customer: 'Filtre por cliente',
  filter_by_customer_copy: 'Selecione um cliente para identificar os produtos dele.',
  communicate_quicky: 'Comunique-se rapidamente',
  communicate_quicky_copy: 'Ligue para os clientes pelo ícone de celular da barra superior.',
  do_you_need_help: 'Precisa de ajuda?',
  do_you_need_help_copy: 'Peça ajuda ao Suporte pelo ícone de fone de ouvido da barra superior.',
  order_details: 'Detalhes do pedido',
  order_details_copy:
    'Abra o menu para ver os dados do pagamento, o endereço e o contato do cliente.',
  identify_the_customer_with_colors: 'Identifique o cliente pelas cores',
  identify_the_customer_with_colors_copy:
    'Para saber de quem é um produto da sua lista, compare a cor do ponto com a cor do cliente.',
  proceed_to_review: 'Passe para a revisão',
  proceed_to_review_copy:
    'Quando concluir os pedidos, passe para a revisão. Lá você terá instruções para separá-los',
  parallelOrdersModalTitle: 'Finalize pedidos completos enquanto confirma produtos pendentes',
  parallelOrdersModalCopy:
    'Você pode iniciar a revisão de um pedido já concluído mesmo com produtos pendentes de outras tarefas.',

  // Product
  add_to_cart: 'Adicionar ao carrinho',
  customer_comments_in_products: 'Comentários\ndo cliente:',
  are_you_sure_you_want_to_remove_this_product: 'Tem certeza de que quer excluir este produto?',
  delete: 'Excluir',
  add_replacement: 'Adicionar substituição',
  aisle: 'Corredor',
  look_in: 'Procure em:',
  without_aisle: 'Sem corredor',
  price: 'Preço:',
  replacement: 'Substituir',
  moveToPending: 'Mover para pendente',
  modalDeletedProductBody: 'Lembre-se de confirmar com o cliente a exclusão do produto.',
  showMoreOptions: 'Ver mais opções',
  original: 'Original',
  cancelReplacement: 'Cancelar substituição',
  units: 'Unidades',
  suggestReplacement: 'Sugerir substituição',
  savedForLate: 'Salvar para validar',
  modalProductDeleteReplacementTitle: 'Ao excluir a substituição, o produto original volta',
  modalProduceDeleteReplacementBody: 'Tem certeza de que quer cancelar a sugestão?',
  deleteReplacement: 'Excluir substituição',
  savedReplacement: 'Substituição salva',
  backTo: 'Voltar',
  showMoreOptionsInstructions1:
    'Aqui você encontra as opções para Substituir, Mover para pendente e Excluir o produto.',
  showMoreOptionsInstructions2:
    'Aqui você encontra as opções para Sugerir substituição, Mover para pendente e Excluir o produto.',
  saveReplacementTitle: 'Salve a substituição para validar',
  saveReplacementInstructions:
    'Agora você pode enviar a sugestão de substituição para Pendente e validá-la com o cliente por mensagem de texto.',
  // Takes the raw product name and lets plainName prepare it, so callers should not prepare it
  // themselves beforehand. The curly quotes are part of the template: if plainName returns Leite,
  // the message begins with Enviamos “Leite” para o pendente. A name that already arrives in
  // quotes would show them doubled unless the helper removes them.
  sendToPendingSuggestion: (name: string) =>
    `Enviamos “${plainName(name)}” para o pendente para que você possa validar com o cliente.`,

  // Additional products
  additional_product: 'Produto adicional',
  any_additional_product_will_be_notified_to_the_client_by_chat:
    'O cliente será avisado pelo chat sobre qualquer produto adicional.',
  how_did_the_customer_request_the_additional_product: 'Como o cliente pediu o produto adicional?',
  op_chat: 'Pelo chat',
  op_call: 'Por ligação',
  op_do_not_validate: 'Não validei',

  // Scanner
  confirmManually: 'Confirmar manualmente',
  add_manually: 'Procurar manualmente',
  code_not_found_try_again: 'Código não encontrado,\ntente novamente',
  code_not_found_to_add_new_products_first_call_to_customer:
    'Código não encontrado,\npara adicionar novos produtos, ligue antes para o cliente',
  scanned_wrong_product_copy: 'Este não é o produto que você quer adicionar.',
  you_cant_add_the_same_product_as_replacemente:
    'Você não pode adicionar o mesmo produto como substituição',

  // Replacements that the customer validates
  messageSuggestedProductFailedBody: 'Não conseguimos enviar as sugestões. Tente novamente.',
  messageClientNotResponseTitle: 'O cliente não respondeu',
  verifyReplacementModalTitle:
    'Todos os produtos com substituição sugerida serão enviados uma única vez',
  // The first number is how many products carry a suggestion and the second is how many are
  // pending, so 3 and 5 read as 3/5 produtos. Both parameters are numbers, which means the
  // compiler accepts them in the wrong order and the dialog would then claim 5/3. No arithmetic or
  // limit is applied here: the caller must count both from the same list, at the same moment, for
  // the fraction to make sense.
  verifyReplacementModalBody: (suggested: number, pending: number) =>
    `Você está prestes a enviar ${suggested}/${pending} produtos em sua lista de pendências ao cliente para validação. Tem certeza de que deseja enviar a mensagem para ele agora?`,
  remainingTimeCounterReplacements1: 'Restam ',
  remainingTimeCounterReplacements2: ' para que o cliente',
  // Picks the noun by count: above 1 it is substituições, otherwise substituição. So 2 gives
  // aceite ou rejeite 2 <b>substituições.</b>, 1 gives the singular, and 0 takes the singular as
  // well. The sentence starts in lower case because it continues the remaining time fragments
  // above: Restam, a time, para que o cliente, then this text. The second fragment has no space at
  // its end, so whoever joins them has to supply a space or a line break. The full stop sits
  // inside the bold tags and closes the whole sentence.
  accept_or_reject_replacements: (count: number) =>
    `aceite ou rejeite ${count} <b>${count > 1 ? 'substituições' : 'substituição'}.</b>`,
  validateReplacements: 'Validar substituições',
  stockoutReplacementTooltipBody:
    'Esta opção envia uma mensagem para o WhatsApp do cliente com todas as sugestões de substituição.',
  validateReplacementDisclaimer:
    'Esta opção será liberada quando não houver mais produtos na lista.',
  validateReplacementWithScheduledTime:
    'Você está fora do horário estabelecido para enviar notificações ao cliente.',
  sending_suggestions: 'Enviando sugestões',
  pleaseWaitWhileWeProcessTheSuggestions: 'Aguarde enquanto processamos as sugestões',
  processingTheSuggestionsWeWillConfirmInAFewSeconds:
    'Processando as sugestões, confirmaremos em alguns segundos',
  youHaveNoProductsToSendSuggestionsForReplacements:
    'Você não tem produtos para enviar sugestões de substituição',
  toWhomDoYouWantToSendTheMessage: 'Para quem você quer enviar a mensagem?',
  validatedWithTheCustomer: 'Validado com o cliente',
  validatingWithTheCustomer: 'Validando com o cliente',
  withListedProducts: 'Com produtos na lista',
  withProductsToValidate: 'Com produtos para validar',
  noProductsToValidate: 'Sem produtos para validar',

  // Search and reports
  notAvailable: 'Esgotado temporariamente',
  checking_stocks: 'Consultando o estoque',
  reporting: 'Enviando relato',
  thanks_for_your_report: 'Obrigado pelo seu relato!',
  search_by_name_or_sku: 'Procure por nome ou SKU',
  you_cant_find_what_youre_looking_for: 'Não encontra o que procura?',
  report: 'Relatar',
  what_kind_of_problem_did_you_have: 'Que tipo de problema você teve?',
  the_product_was_successfully_reported: 'O problema do produto foi relatado.',

  // Unread chat
  you_have_messages_to_read: 'Você tem\nmensagens para ler',
  check_the_chat_and_answer_the_messages:
    'Confira o chat e responda às mensagens.\n\nLembre-se de que o cliente avalia a qualidade do atendimento no chat.',
  open_chat: 'Abrir o chat',

  // Orders that changed during picking
  dastiro_task_cancelled: 'A tarefa foi cancelada, por favor, fale com um coordenador',
  attention: 'Atenção',
};
