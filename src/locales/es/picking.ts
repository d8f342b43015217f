/*
 * Supplies the Spanish wording for picking an order: the product list, batches, replacements, the
 * scanner, product search and chat reminders. Values are strings read by key, except where a
 * product name or a count has to be inserted, and those entries are functions. Product names pass
 * through one of the two imported helpers before they enter a sentence, while counts are inserted
 * directly. Some texts carry inline b tags, so they need a display that interprets tags, or the
 * tags would appear as plain characters.
 */
import { plainName, shortName } from '../markup';

/**
 * Several entries are pieces of a longer sentence and cannot be reworded alone. The countdown
 * reads remainingTimeCounterReplacements1, the time left, remainingTimeCounterReplacements2, then
 * accept_or_reject_replacements: "Queda 05:00 para que el cliente acepte o rechace 2 reemplazos."
 * The spaces around the time belong to the first two pieces, so trimming them would glue the time
 * to its neighbours. Between "cliente" and "acepte" neither piece has a space, so that gap must
 * come from the place that joins them. The line breaks inside other strings are part of the text
 * too.
 */
export const picking = {
  // Picking list
  networkErrorUpdateStatus:
    'Hubo un error al sincronizar el estado, por favor revisa tu conexión a internet e intenta de nuevo',
  available_units: 'Unidades disponibles',
  confirm_total_weight: 'Confirma peso total (Kg)',
  scan_product: 'Escanear producto',
  add_product: 'Agregar producto adicional',
  order_product_modified: 'Reemplazados',
  order_product_removed: 'Eliminados',
  you_dont_have_products_in_the_list: 'No tienes productos en la lista.',
  you_dont_have_pending_products: 'No tienes productos pendientes.',
  go_to_review: 'Ir a revisión',
  you_cant_modify_the_order_because_its_already_reviewd:
    'No puedes modificar el pedido porque ya fue revisado o está en caja',
  messageNotStockAvailable: 'Enviamos algunos productos faltantes a <b>pendientes</b>',
  // The name is put into a string that also carries b tags, and whatever interprets those tags
  // reads the name along with them. For that reason the name should keep going through shortName
  // and not be inserted raw. Only the word "restaurado" is inside the tags, so the name itself is
  // not marked bold.
  messageRestoreProduct: (name: string) => `${shortName(name)} fue <b>restaurado</b>`,
  orderAlreadySyncedWarning:
    'El pedido al que pertenece este producto ya fue sincronizado, ya no puedes modificar este producto.',
  suggestedWithOutReplacement: 'Sin reemplazo sugerido',
  suggestedWithReplacement: 'Con reemplazo sugerido',

  // Batches
  select_order: 'Selecciona un pedido',
  welcome_to_batching: 'Te damos la bienvenida a Batching',
  welcome_to_batching_copy:
    '¡Completa más de un pedido por reserva! \nCon grupos de pedidos optimizados por ruta puedes ser más rápido, más eficiente y aumentar tus ingresos.',
  see_more: 'Ver más',
  see_all_orders: 'Ve todos los pedidos',
  see_all_orders_copy:
    'Selecciona aquí para ver todos los productos a la vez, ordenados por categorías.',
  filter_by_customer: 'Filtra por cliente',
  filter_by_customer_copy: 'Selecciona un cliente para identificar sus productos.',
  communicate_quicky: 'Comunícate rápido',
  communicate_quicky_copy: 'Llama a los clientes con el ícono de celular de la barra superior.',
  do_you_need_help: '¿Necesitas ayuda?',
  do_you_need_help_copy: 'Pide ayuda a Soporte con el ícono de audífonos de la barra superior.',
  order_details: 'Detalles del pedido',
  order_details_copy:
    'Entra al menú para ver la información de pago, la dirección y el contacto del cliente.',
  identify_the_customer_with_colors: 'Identifica al cliente por colores',
  identify_the_customer_with_colors_copy:
    'Para saber de quién es un producto de tu lista, compara el color de su punto con el color del cliente.',
  proceed_to_review: 'Pasa a revisión',
  proceed_to_review_copy:
    'Cuando completes los pedidos pasa a revisión, ahí tendrás instrucciones para separarlos',
  parallelOrdersModalTitle: 'Finaliza pedidos completos mientras confirmas productos pendientes',
  parallelOrdersModalCopy:
    'Puedes iniciar la revisión de un pedido que ya completaste aunque tengas productos pendientes de otras tareas.',

  // Product
  add_to_cart: 'Agregar al carrito',
  customer_comments_in_products: 'Comentarios\ndel cliente:',
  are_you_sure_you_want_to_remove_this_product: '¿Seguro que quieres eliminar este producto?',
  delete: 'Eliminar',
  add_replacement: 'Agregar reemplazo',
  aisle: 'Pasillo',
  look_in: 'Búscalo en:',
  without_aisle: 'Sin pasillo',
  price: 'Precio:',
  replacement: 'Reemplazar',
  moveToPending: 'Mover a pendientes',
  modalDeletedProductBody: 'Recuerda confirmar con el cliente la eliminación del producto.',
  showMoreOptions: 'Ver más opciones',
  original: 'Original',
  cancelReplacement: 'Cancelar reemplazo',
  units: 'Unidades',
  suggestReplacement: 'Sugerir reemplazo',
  savedForLate: 'Guardar para validar',
  modalProductDeleteReplacementTitle: 'Al eliminar el reemplazo volverá el producto original',
  modalProduceDeleteReplacementBody: '¿Seguro que quieres cancelar la sugerencia?',
  deleteReplacement: 'Eliminar reemplazo',
  savedReplacement: 'Reemplazo guardado',
  backTo: 'Volver',
  showMoreOptionsInstructions1:
    'Aquí encontrarás las opciones para Reemplazar, Mover a pendientes y Eliminar el producto.',
  showMoreOptionsInstructions2:
    'Aquí encontrarás las opciones para Sugerir reemplazo, Mover a pendientes y Eliminar el producto.',
  saveReplacementTitle: 'Guarda el reemplazo para validarlo',
  saveReplacementInstructions:
    'Ahora puedes enviar la sugerencia de reemplazo a Pendientes para validarla con el cliente por mensaje de texto.',
  // Uses plainName where the restored message uses shortName, and this sentence carries no tags of
  // its own. The curly quotation marks belong to the template, so the name should come without
  // any. For a name that the helper leaves as Leche the result is: Enviamos “Leche” a pendientes
  // para que valides con el cliente.
  sendToPendingSuggestion: (name: string) =>
    `Enviamos “${plainName(name)}” a pendientes para que valides con el cliente.`,

  // Additional products
  additional_product: 'Producto adicional',
  any_additional_product_will_be_notified_to_the_client_by_chat:
    'Le avisaremos al cliente por chat de cualquier producto adicional.',
  how_did_the_customer_request_the_additional_product:
    '¿Cómo pidió el cliente el producto adicional?',
  op_chat: 'Por chat',
  op_call: 'Por llamada',
  op_do_not_validate: 'No lo validé',

  // Scanner
  confirmManually: 'Confirmar manualmente',
  add_manually: 'Buscar manualmente',
  code_not_found_try_again: 'Código no encontrado,\nintenta de nuevo',
  code_not_found_to_add_new_products_first_call_to_customer:
    'Código no encontrado, para agregar productos nuevos primero llama al cliente',
  scanned_wrong_product_copy: 'Este no es el producto que quieres agregar.',
  you_cant_add_the_same_product_as_replacemente:
    'No puedes agregar el mismo producto como reemplazo',

  // Replacements that the customer validates
  messageSuggestedProductFailedBody: 'No pudimos enviar las sugerencias. Intenta de nuevo.',
  messageClientNotResponseTitle: 'El cliente no respondió',
  verifyReplacementModalTitle:
    'Se enviarán una sola vez todos los productos con reemplazo sugerido',
  // The first number is how many products have a suggestion and the second how many are pending,
  // so 2 and 5 print "2/5 productos". Both are plain numbers, so swapping them compiles and shows
  // "5/2". This is the question asked before the message goes out, and the title above warns that
  // the suggestions are sent a single time, so the figures should be current when the dialog
  // opens.
  verifyReplacementModalBody: (suggested: number, pending: number) =>
    `Estás por enviar ${suggested}/${pending} productos en tu lista de pendiente al cliente para su validación. ¿Seguro quieres enviarle el mensaje ya? `,
  remainingTimeCounterReplacements1: 'Queda ',
  remainingTimeCounterReplacements2: ' para que el cliente',
  // Starts in lower case because it continues the countdown sentence. The noun follows the count:
  // 2 gives "reemplazos" and 1 gives "reemplazo". The test is greater than one, so zero also takes
  // the singular. The count stays outside the b tags while the noun and the final full stop are
  // inside them, so the tags must stay around the whole conditional expression to cover both
  // forms.
  accept_or_reject_replacements: (count: number) =>
    `acepte o rechace ${count} <b>${count > 1 ? 'reemplazos' : 'reemplazo'}.</b>`,
  validateReplacements: 'Validar reemplazos',
  stockoutReplacementTooltipBody:
    'Esta opción envía un mensaje al WhatsApp del cliente con todas las sugerencias de reemplazo.',
  validateReplacementDisclaimer:
    'Esta opción se habilitará cuando no queden productos en la lista.',
  validateReplacementWithScheduledTime:
    'Estás fuera del horario establecido para enviar notificaciones al cliente.',
  sending_suggestions: 'Enviando sugerencias',
  pleaseWaitWhileWeProcessTheSuggestions: 'Por favor espera mientras procesamos las sugerencias',
  processingTheSuggestionsWeWillConfirmInAFewSeconds:
    'Procesando las sugerencias, te confirmaremos en unos segundos',
  youHaveNoProductsToSendSuggestionsForReplacements:
    'No tienes productos para enviar sugerencias de reemplazo',
  toWhomDoYouWantToSendTheMessage: '¿A quién quieres enviarle el mensaje?',
  validatedWithTheCustomer: 'Validado con el cliente',
  validatingWithTheCustomer: 'Validando con el cliente',
  withListedProducts: 'Con productos en lista',
  withProductsToValidate: 'Con productos por validar',
  noProductsToValidate: 'Sin productos por validar',

  // Search and reports
  notAvailable: 'Agotado temporalmente, busca otro producto',
  checking_stocks: 'Consultando existencias',
  reporting: 'Reportando',
  thanks_for_your_report: '¡Gracias por tu reporte!',
  search_by_name_or_sku: 'Busca por nombre o SKU',
  you_cant_find_what_youre_looking_for: '¿No encuentras lo que buscas?',
  report: 'Reportar',
  what_kind_of_problem_did_you_have: '¿Qué tipo de problema tuviste?',
  the_product_was_successfully_reported: 'El producto se reportó con éxito.',

  // Unread chat
  you_have_messages_to_read: 'Tienes mensajes\npendientes por leer',
  check_the_chat_and_answer_the_messages:
    'Revisa el chat y responde los mensajes.\n\nRecuerda que el cliente califica la calidad de la atención en el chat.',
  open_chat: 'Abrir chat',

  // Orders that changed during picking
  dastiro_task_cancelled: 'La tarea fue cancelada, por favor consulta con un coordinador',
  attention: 'Atención',
};
